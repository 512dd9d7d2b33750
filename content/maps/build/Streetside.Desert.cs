using System.Numerics;

namespace Quarv.Content;

public sealed partial class Streetside
{
    /// <summary>Behind the places where one pulls over.</summary>
    const float FromRoad = 29, FromGate = 15, FromPoleToPole = 46;

    /// <summary>Straw and stones, and along the highway a line of poles that leads to the horizon.</summary>
    void Desert()
    {
        float wide = strip.HalfWidth + RoadSizes.PavementOf(edge.Kind);
        var wilds = new Wilds(site);
        for (float s = 4; s < strip.Length - 4; s += edge.Kind.IsTrack() ? 5 : 3.2f)
        {
            float deep = dice.NextSingle(), off = (wide + strip.FlareAt(s) - 0.7f + 9 * deep * deep) * (dice.Next(2) * 2 - 1);
            var p = strip.At(s, off).Position;
            if (network.IsRoad(p) || network.QuarterAt(p) is var quarter && (quarter == Quarters.Rock || quarter == Quarters.Clay || quarter == Quarters.Dunes && dice.Next(4) > 0)) continue;
            if (dice.Next(7) == 0) wilds.Stone(p, 0.3f + 0.6f * dice.NextSingle());
            else wilds.Low(p);
        }
        if (edge.Kind == RoadKind.Country) Bends();
        if (edge.Kind.IsTrack())
            for (float s = 7; s < strip.Length - 7; s += 3.4f)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    if (strip.At(s, side * (strip.HalfWidth + 0.1f + 0.9f * dice.NextSingle())) is var (p, ahead) && dice.Next(4) > 0 && Worn.At(p, 11, 4) > -0.15f && !network.IsRoad(p) && network.QuarterAt(p) != Quarters.Dunes)
                        props.Add(DesertThings.Strewn, mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(ahead.X, ahead.Y) + dice.Next(2) * MathF.PI, 0.8f + 0.5f * dice.NextSingle());
        if (edge.Kind.IsTrack()) PushedAside();
        if (edge.Over == Over.Ground) new Wayside(site, strip).Compose(hasWays: edge.Kind.IsOpenRoad());
        Vector2[][] aprons = edge.Kind.IsOpenRoad() ? [.. Aprons(wide + 1)] : [];
        props.Copies.RemoveAll(copy => new Vector2(copy.Position.X, copy.Position.Z) is var p && (network.Layout.IsDrive(p) || network.QuarterAt(p) == Quarters.Forecourt || Lines.Encloses(aprons, p)));
        if (edge.Kind == RoadKind.Highway) Poles(FromRoad);
    }

    /// <summary>Wheels push stones to both edges of a track, where there were some: all along it they would be a kerb.</summary>
    void PushedAside()
    {
        const float ends = 6, apart = 2.6f;
        for (float s = ends; s < strip.Length - ends; s += apart)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                if (strip.At(s, side * (strip.HalfWidth + 0.3f + 0.5f * Worn.At(strip.At(s, side).Position, 5, 23))) is var (p, ahead) && Worn.At(p, 13, 21) > 0.1f && !network.IsRoad(p) && network.QuarterAt(p) != Quarters.Dunes)
                    props.Add(DesertThings.Strewn, mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(ahead.X, ahead.Y) + 0.5f * Worn.At(p, 3, 24) + (Worn.At(p, 1, 22) > 0 ? MathF.PI : 0), new Vector3(0.8f, 0.9f, 0.9f));
    }

    /// <summary>Counted from the start of the world, so that they go on over the junctions: none stands on a road that leads away there, and no wire ends in the air.</summary>
    void Poles(float beside)
    {
        float start = strip.Path[0].X;
        var next = network.Strips.Where(other => other.Edge.Street == edge.Street && other.Path[0].X > strip.Path[^1].X).MinBy(other => other.Path[0].X);
        float end = next?.Path[0].X ?? start + strip.Length;
        for (float x = MathF.Ceiling(start / FromPoleToPole) * FromPoleToPole; x < end; x += FromPoleToPole)
        {
            if (!Stands(x)) continue;
            Vector3 foot = Foot(x - start);
            props.Add(DesertThings.Pole, foot, strip.Heading(MathF.Min(x - start, strip.Length - 0.1f)));
            float to = x + FromPoleToPole;
            while (next is not null && !Stands(to)) to += FromPoleToPole;
            if (next is null && to >= end) break;
            var far = Foot(to - start);
            const int parts = 6;
            var last = Wire(0);
            for (int i = 1; i <= parts; i++)
            {
                var piece = Wire(i / (float)parts);
                props.Row(DesertThings.Wires, last, piece, 100);
                last = piece;
            }

            Vector3 Wire(float t) => Vector3.Lerp(foot, far, t) + new Vector3(0, DesertThings.PoleHigh - 4.4f * t * (1 - t), 0);
        }

        bool Stands(float x) => Foot(x - start) is var foot && !network.IsRoad(new(foot.X, foot.Z));

        Vector3 Foot(float along)
        {
            // The wires lead through an arch as the road does.
            bool gate = Array.Exists(site.Plan.Arches, arch => Vector2.Distance((arch.From + arch.To) / 2, strip.At(MathF.Min(along, strip.Length), 0).Position) < 60);
            var (end, forward) = strip.At(MathF.Min(along, strip.Length), gate ? FromGate : beside);
            return mesh.On(end + forward * MathF.Max(0, along - strip.Length), RoadSizes.KerbHeight);
        }
    }
}
