using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public sealed partial class Streetside
{
    /// <summary>For whoever drives with the pavement on the right.</summary>
    void Signs()
    {
        if (strip.IsOneWay && edge.Kind == RoadKind.Street) { OneWay(); return; }
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var end = side > 0 ? strip.End : strip.Start;
            string node = side > 0 ? edge.To : edge.From;
            if (end == Control.Lights) Put(StreetSigns.Signal, 0.3f, side, 0.5f, 3);
            if (strip.Length < 25 || edge.Kind >= RoadKind.Alley) continue;
            if (Limit is { } limit) Put(limit, strip.Length - 9, side);
            switch (end)
            {
                case Control.Lights: Put(TrafficSign.Crossing, 7.5f, side); break;
                case Control.Roundabout: Put(TrafficSign.Roundabout, 22, side); Put(TrafficSign.GiveWay, 4, side); break;
                case Control.Stop:
                    // In towns a lamp stands at the corner: neither must hide the other.
                    Put(!GivesWay(side) ? TrafficSign.Priority : edge.Kind == RoadKind.Street ? TrafficSign.Stop : TrafficSign.GiveWay,
                        edge.Kind.IsRural() ? 3.5f : Approach.StopLine + 2, side, edge.Kind.IsRural() ? 0.45f : FromKerb);
                    break;
            }
            // Where lights stand, their post carries the name, too.
            bool isShared = end == Control.Lights;
            if (end != Control.None) Put(StreetSigns.Names, isShared ? 0.3f : 1.2f, side, isShared ? 0.5f : 0.7f, site.Signs.Variant(edge.Street), MathF.PI / 2);
            // Over a roundabout one would see the backs of those for all other ways.
            if (edge.Kind == RoadKind.Avenue && strip.Length > 75 && edge.Over == Over.Ground && end != Control.Roundabout) Boards(node, side);
        }
    }

    TrafficSign? Limit => edge.Limit switch { 30 => TrafficSign.Limit30, 50 => TrafficSign.Limit50, 70 => TrafficSign.Limit70,
        80 => TrafficSign.Limit80, 120 => TrafficSign.Limit120, _ => null };

    void Put(TrafficSign sign, float before, int side, float beyond = 0.45f)
    {
        // Whoever gives way reads it where he stops.
        bool stays = sign is TrafficSign.Stop or TrafficSign.GiveWay or TrafficSign.Priority;
        float along = side > 0 ? strip.Length - before : before;
        if (!stays) before = side > 0 ? strip.Length - Clear(along, side, beyond) : Clear(along, side, beyond);
        Put(StreetSigns.For(sign), before, side, beyond, -1 - (int)sign);
    }

    /// <summary>The nearest place along the kerb that is free of trunks, crowns and lamps.</summary>
    float Clear(float along, int side, float beyond)
    {
        const float step = 0.5f, farthest = 5, fromPost = 1.6f;
        tall ??= [.. props.Copies.Where(copy => copy.Model is PropKind { Size.Y: > 2.2f }).Select(copy =>
            (new Vector2(copy.Position.X, copy.Position.Z), ((PropKind)copy.Model).Yields == 1 && ((PropKind)copy.Model).Lamp is null ? PropList.FromTrunk : fromPost))];
        for (float off = 0; off <= farthest; off += step)
            foreach (float s in (ReadOnlySpan<float>)[along + off, along - off])
            {
                var p = strip.At(s, side * (strip.HalfWidth + beyond)).Position;
                if (s < 2 || s > strip.Length - 2 || tall.Exists(thing => Vector2.DistanceSquared(thing.Foot, p) < thing.Room * thing.Room)) continue;
                tall.Add((p, PropList.FromTrunk));
                return s;
            }
        return along;
    }

    List<(Vector2 Foot, float Room)>? tall;

    bool GivesWay(int side) => network.Layout.PriorityOf(network.Layout.Approaches.First(arm => arm.Strip == strip
        && arm.Way == side)) == Priority.Last;

    /// <param name="before">Metres before the end that one drives towards.</param>
    Matrix4x4 Post(float before, int side, float beyond, float turn = 0)
    {
        float along = side > 0 ? strip.Length - before : before;
        var (p, forward) = strip.At(along, side * (strip.HalfWidth + beyond));
        return Matrix4x4.CreateRotationY(MathF.Atan2(forward.X * side, forward.Y * side) + turn)
            * Matrix4x4.CreateTranslation(mesh.On(strip, along, p, edge.Kind.IsRural() ? 0 : RoadSizes.KerbHeight));
    }

    void Put(PropKind kind, float before, int side, float beyond, float variant, float turn = 0) =>
        props.Add(kind, Post(before, side, beyond, turn), variant: variant);

    /// <summary>What lies ahead and to both sides of the next junction, over the lanes.</summary>
    void Boards(string node, int side)
    {
        var (at, forward) = strip.At(side > 0 ? strip.Length : 0, 0);
        forward *= side;
        Vector2 right = new(forward.Y, -forward.X);
        Dictionary<string, (bool Ahead, bool Left, bool Right)> ways = [];
        foreach (var other in network.Layout.Graph.Meeting(node))
        {
            if (other == edge || other.Kind > RoadKind.Street) continue;
            var way = other.From == node ? Lines.At(other.Path, 20).Position - other.Path[0]
                : Lines.At(other.Path, MathF.Max(0, Lines.Length(other.Path) - 20)).Position - other.Path[^1];
            float ahead = Vector2.Dot(way, forward), aside = Vector2.Dot(way, right);
            bool isAhead = ahead > MathF.Abs(aside);
            var known = ways.GetValueOrDefault(other.Street);
            ways[other.Street] = (known.Ahead || isAhead, known.Left || !isAhead && aside <= 0, known.Right || !isAhead && aside > 0);
        }
        // One line for each street, however many ways lead into it.
        List<string> words = [.. ways.Select(way => way.Value switch
        {
            { Ahead: true } => SignBook.Ahead(way.Key),
            { Left: true, Right: true } => SignBook.Both(way.Key),
            { Left: true } => SignBook.Left(way.Key),
            _ => SignBook.Right(way.Key),
        })];
        if (words.Count == 0 || words.Count == 1 && !ways.Values.First().Left) return;
        var post = Post(26, side, 0.5f);
        // No crown hides the words from whoever comes.
        if (Matrix4x4.Invert(post, out var seen))
            props.Copies.RemoveAll(copy => (copy.Model == StreetThings.TreePit || copy.Model is PropKind { Yields: 1, Size.Y: > 2.5f, Lamp: null })
                && Vector3.Transform(copy.Position, seen) is { X: > -10 and < 1.5f, Z: > -18 and < 1 });
        props.Add(StreetSigns.Gantry, post);
        // Ahead hangs on top.
        var order = words.OrderBy(word => word[0] == '↑').ToList();
        for (int i = 0; i < Math.Min(order.Count, 3); i++)
            props.Add(StreetSigns.Board, Matrix4x4.CreateTranslation(-3.75f, 5 + i * (StreetSigns.BoardHigh + 0.05f), 0) * post, variant: site.Signs.Variant(order[i]));
    }
}
