using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What lies on the asphalt of one piece of road: mended holes, tar in its seams, covers, rubber, numbers, stops of buses, leaves and sand.</summary>
public sealed class RoadWear(Site site, Strip strip)
{
    const float Above = 0.03f, Ends = 7;

    readonly CityMesh mesh = site.Detail;
    readonly Random dice = site.Dice;
    readonly Edge edge = strip.Edge;

    public void Build()
    {
        if (edge.Kind is >= RoadKind.Alley or RoadKind.Slip || edge.Over == Over.Tunnel || strip.Length < 4 * Ends) return;
        foreach (int way in (ReadOnlySpan<int>)[1, -1])
        {
            for (int lane = 0; lane < strip.Lanes(way); lane++) Driven(lane, way);
            if (edge.Kind.IsRural()) Drifts(way);
            else if (edge.Over == Over.Ground) Gutter(way);
        }
        // Paint lies over what it was painted on.
        foreach (int way in (ReadOnlySpan<int>)[1, -1])
        {
            for (int lane = 0; lane < strip.Lanes(way); lane++)
                foreach (var (picture, driven, wide, length) in Words(lane, way)) Lay(picture, From(way, driven), strip.Lane(lane, way), wide, length, way);
            if (HasStops && strip.Lanes(way) > 0) Stop(way);
        }
    }

    bool HasStops => edge is { Kind: RoadKind.Avenue, Over: Over.Ground } && strip.Length > 70;

    float Any(float from, float to) => from + (to - from) * dice.NextSingle();

    /// <summary>One lane, from end to end. Few things lie on it, so that it stays a road.</summary>
    void Driven(int number, int way)
    {
        bool town = !edge.Kind.IsRural();
        float lane = RoadSizes.Lane(edge.Kind), middle = strip.Lane(number, way);
        (float From, float To)[] painted = [.. Painted(number, way)];
        for (float s = Ends + Any(0, 24); s < strip.Length - Ends;)
        {
            int chance = dice.Next(100);
            float length = 1;
            // Where arrows lie, only seams are in company.
            if (chance < 24 && (way > 0 ? strip.Length - s : s) > 24)
            {
                float wide = Any(1.1f, lane - 0.7f);
                length = Any(2.5f, 9);
                float aside = Any(-0.5f, 0.5f) * (lane - 0.5f - wide);
                int grey = Grey(0.72f, 1.12f);
                if (!IsPainted(s, s + length)) Lay(RoadPicture.Mended, s + length / 2, middle + aside, wide, length, way, grey);
            }
            else if (chance < 42 && s + 22 < strip.Length - Ends) Lay(RoadPicture.Sealed, s + (length = Any(12, 22)) / 2, middle + 0.4f * lane * way, 1.1f, length, way);
            // Wheels run there.
            else if (chance < 60) Lay(RoadPicture.Split, s + (length = Any(2.2f, 4.5f)) / 2, middle + 0.8f * (dice.Next(2) * 2 - 1), 1.2f, length, dice.Next(2) * 2 - 1);
            else if (chance < 76)
            {
                float aside = Any(-0.2f, 0.2f);
                length = Any(18, 30);
                // Few brake there.
                if (chance < 62) Lay(RoadPicture.Skids, s + length / 2, middle + aside, 1.75f, length, way);
            }
            else if (town)
            {
                float aside = Any(-0.45f, 0.45f);
                if (!IsPainted(s, s)) Lay(chance < 96 ? RoadPicture.Cover : RoadPicture.Lid, s, middle + aside, 0.64f, 0.64f, way);
            }
            s += length + Any(6, town ? 26 : 34);
        }
        // Who brakes late leaves rubber, and who waits leaves oil.
        if ((way > 0 ? strip.CrossingAtEnd : strip.CrossingAtStart) && strip.Length > 40)
        {
            if (dice.Next(3) == 0) Lay(RoadPicture.Skids, From(way, strip.Length - 14), middle + Any(-0.15f, 0.15f), 1.75f, Any(11, 15), way);
            Lay(RoadPicture.Drips, From(way, strip.Length - 8.2f), middle, 1.5f, 2.2f, way);
        }

        bool IsPainted(float from, float to)
        {
            float a = From(way, from), b = From(way, to);
            return Array.Exists(painted, paint => MathF.Max(a, b) > paint.From - 0.6f && MathF.Min(a, b) < paint.To + 0.6f);
        }
    }

    /// <summary>Metres along the strip for whoever has driven so far on it.</summary>
    float From(int way, float driven) => way > 0 ? driven : strip.Length - driven;

    /// <summary>Where a lane has words, arrows or the field of a stop, in metres driven: paint would cut a cover in two, and a mended hole would hide part of a number.</summary>
    IEnumerable<(float From, float To)> Painted(int lane, int way)
    {
        foreach (var (_, driven, _, length) in Words(lane, way)) yield return (driven - length / 2, driven + length / 2);
        foreach (var arrow in JunctionPaint.Arrows(strip, way)) yield return arrow;
        if (HasStops && lane == strip.Lanes(way) - 1) yield return (StopFrom(way), StopFrom(way) + StopLength);
    }

    /// <summary>The limit after a crossing, and bicycles where one drives slowly.</summary>
    IEnumerable<(RoadPicture Picture, float Driven, float Wide, float Length)> Words(int lane, int way)
    {
        RoadPicture? limit = edge.Limit switch { 30 => RoadPicture.Thirty, 50 => RoadPicture.Fifty, 70 => RoadPicture.Seventy, 80 => RoadPicture.Eighty, _ => null };
        bool begins = (way > 0 ? strip.Start : strip.End) != Control.None, crossed = way > 0 ? strip.CrossingAtEnd : strip.CrossingAtStart,
            isLast = lane == strip.Lanes(way) - 1;
        if (begins && limit is { } number && strip.Length > 60) yield return (number, 22, 1.6f, 5.4f);
        // Seen from the other lane they would stand on their heads.
        if (strip is { IsOneWay: true, Length: > 110 } && edge.Kind == RoadKind.Street && isLast) yield return (RoadPicture.Bicycle, strip.Length / 2 + 6, 1.2f, 2.8f);
        // Where buses stop, the red field lies.
        if (crossed && !(HasStops && isLast) && (way > 0 ? strip.End : strip.Start) != Control.Lights && strip.Length > 80) yield return (RoadPicture.Slow, strip.Length - 30, 1.8f, 5.2f);
    }

    /// <summary>From the middle of one gap in a lane line to the middle of the next, as the road's shader paints it.</summary>
    const float Dash = 7.5f;

    const float StopLength = 3 * Dash;

    /// <summary>
    /// Metres driven. Beside the shelter, but either between the arrows that lie before a crossing or before both; and both ends lie in gaps of the lane line.
    /// </summary>
    float StopFrom(int way)
    {
        const float between = 39.6f, slack = 1.7f, before = 52;
        float at = strip.Length * 0.7f;
        bool isBetween = strip.Length - at < between + slack + 2;
        float from = isBetween ? strip.Length - between : MathF.Min(at - StopLength / 2, strip.Length - before - StopLength - Dash / 2), room = isBetween ? slack : Dash / 2;
        return from - way * Math.Clamp(MathF.IEEERemainder(From(way, from), Dash), -room, room);
    }

    /// <summary>A red field before the shelter, on which only buses stand. Its rim takes the place of the lines on both sides of the lane.</summary>
    void Stop(int way)
    {
        const float rim = 0.24f, inside = 0.21f, piece = (StopLength - 2 * inside) / 4;
        float first = StopFrom(way), last = first + StopLength, lane = RoadSizes.Lane(edge.Kind), middle = strip.Lane(strip.Lanes(way) - 1, way);
        // Near chunks are drawn first: a field in the next one would cover its own letters.
        mesh.Together = strip.At(From(way, first + StopLength / 2), middle).Position;
        for (int i = 0; i < 4; i++) Lay(RoadPicture.Field, From(way, first + inside + (i + 0.5f) * piece), middle, lane - rim, piece, way, 0x8A4636);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1]) Rim(first, last, middle + side * lane / 2, rim);
        foreach (float end in (ReadOnlySpan<float>)[first, last - rim]) Rim(end, end + rim, middle, lane - rim);
        foreach (float from in (ReadOnlySpan<float>)[first + 4, last - 5]) Lay(RoadPicture.Bus, From(way, from), middle, 2, 3.2f, way);
        mesh.Together = null;

        // Solid: through a wet picture one would see the white line below. Grates and leaves lie on it.
        void Rim(float from, float to, float right, float wide)
        {
            const float longest = 2.6f, above = Above - 0.006f;
            int pieces = (int)MathF.Ceiling((to - from) / longest);
            (from, to) = way > 0 ? (from, to) : (From(way, to), From(way, from));
            for (int i = 0; i < pieces; i++)
            {
                float near = float.Lerp(from, to, i / (float)pieces), far = float.Lerp(from, to, (i + 1f) / pieces);
                mesh.Quad(mesh.On(strip, near, right - wide / 2, above), mesh.On(strip, near, right + wide / 2, above),
                    mesh.On(strip, far, right + wide / 2, above), mesh.On(strip, far, right - wide / 2, above), JunctionPaint.Yellow);
            }
        }
    }

    /// <summary>Grates, leaves below the trees, and setts where cars stand in old towns.</summary>
    void Gutter(int way)
    {
        float kerb = way * strip.HalfWidth;
        var quarter = site.Network.QuarterAt(strip.At(strip.Length / 2, kerb + way * 12).Position);
        if (site.Plan.HasSetts && strip.Parking)
            for (float bay = 9; bay + 6 < strip.Length - 8; bay += 6)
                foreach (float half in (ReadOnlySpan<float>)[1.54f, 4.46f]) Lay(RoadPicture.Setts, bay + half, kerb - way * 1.08f, 2.02f, 2.92f, way, Grey(0.70f, 0.84f));
        if (site.Plan.Setts is { } colour) Edge(way, colour);
        for (float s = 12; s < strip.Length - 8; s += 24) Lay(RoadPicture.Grate, s, kerb - way * 0.3f, 0.5f, 0.62f, way);
        if (quarter.Tree is null) return;
        for (float s = Any(4, 9); s < strip.Length - 4; s += Any(4, 13)) Lay(RoadPicture.Leaves, s, kerb - way * 0.47f, 0.95f, Any(1.8f, 3.6f), way);
    }

    /// <summary>Small stones on the pavement, where trees, lamps and benches stand. On steep streets slabs reach the kerb.</summary>
    void Edge(int way, int colour)
    {
        const float long_ = 2.92f, wide = 1.3f, beyond = 0.95f;
        const int fewest = 5;
        List<float> row = [];
        for (float s = Ends; s + long_ < strip.Length - Ends; s += long_)
            if (IsEven(s)) row.Add(s); else Lay();
        Lay();

        // A few alone would look like a patch.
        void Lay()
        {
            if (row.Count >= fewest)
                foreach (float s in row) this.Lay(RoadPicture.Setts, s + long_ / 2, way * (strip.HalfWidth + beyond), wide, long_, way, colour, RoadSizes.KerbHeight + 0.012f);
            row.Clear();
        }

        bool IsEven(float s)
        {
            Vector2 from = strip.At(s - 3, way * (strip.HalfWidth + beyond)).Position, to = strip.At(s + long_ + 3, way * (strip.HalfWidth + beyond)).Position;
            // Slabs keep less closely to the ground than these: where it bends, they would cover some of them.
            return Array.TrueForAll<float>([0, beyond, 2 * beyond], off => mesh.IsStraight(strip.At(s - 7, way * (strip.HalfWidth + off)).Position, strip.At(s + long_ + 7, way * (strip.HalfWidth + off)).Position, 0.006f))
                && !site.Network.Layout.IsDrive(from) && !site.Network.Layout.IsDrive(to) && !site.Network.IsUnderDeck(from);
        }
    }

    /// <summary>The wind carries earth onto the road; in the desert sand lies there anyway.</summary>
    void Drifts(int way)
    {
        for (float s = Any(8, 20); s < strip.Length - 12 && !site.Plan.IsBarren; s += Any(7, 34))
        {
            float wide = Any(0.9f, 1.6f);
            Lay(RoadPicture.Dust, s, way * (strip.HalfWidth + 0.1f - wide / 2), wide, Any(6, 13), way);
        }
    }

    int Grey(float from, float to) => 0x010101 * (int)Math.Clamp(225 * Any(from, to), 0, 255);

    /// <param name="along">Of its middle.</param>
    /// <param name="way">Whoever drives that way sees it upright.</param>
    void Lay(RoadPicture picture, float along, float right, float wide, float length, int way, int tint = 0xFFFFFF, float above = Above)
    {
        if (along - length / 2 < 0 || along + length / 2 > strip.Length) return;
        const float piece = 2.6f;
        bool even = length <= piece || mesh.IsStraight(strip.At(along - length / 2, right).Position, strip.At(along + length / 2, right).Position, 0.012f)
            && Vector2.Dot(strip.At(along - length / 2, 0).Forward, strip.At(along + length / 2, 0).Forward) > 0.9995f;
        int pieces = even ? 1 : (int)MathF.Ceiling(length / piece);
        // The last number tells the shader that wheels and weather pass over it, or only people, and whether it has a shape to keep.
        Facing look = new(Matter.Lattice, Facing.Rgb(tint), picture <= RoadPicture.Slow ? -1 : 0, P3: above > RoadSizes.KerbHeight ? 0.6f : picture is RoadPicture.Setts or RoadPicture.Leaves ? 0.75f : 1);
        for (int i = 0; i < pieces; i++)
        {
            float near = 1 - i / (float)pieces, far = 1 - (i + 1f) / pieces;
            mesh.Quad(On(0, near), On(1, near), On(1, far), On(0, far), look,
                CutoutSheet.At(picture, 0, near), CutoutSheet.At(picture, 1, near), CutoutSheet.At(picture, 1, far), CutoutSheet.At(picture, 0, far));
        }

        Vector3 On(float x, float y) => mesh.On(strip, along + way * length * (0.5f - y), right + way * wide * (x - 0.5f), above);
    }
}
