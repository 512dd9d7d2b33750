using System.Numerics;

namespace Quarv.Content;

public sealed partial class Streetside
{
    /// <summary>What stands where one pulls over; all else is cleared away there first.</summary>
    readonly List<Action> rests = [];

    /// <summary>No lamps and nobody on foot: posts that shine back, stones, wood, and a fence where a meadow lies.</summary>
    void Countryside()
    {
        if (site.Plan.IsBarren) { Desert(); return; }
        float wide = strip.HalfWidth + RoadSizes.PavementOf(edge.Kind);
        if (edge.Kind.IsOpenRoad())
        {
            for (float s = 12; s < strip.Length - 6; s += 24)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                {
                    props.Add(CountryThings.Reflector, OnVerge(s, side * (strip.HalfWidth + 0.5f)), strip.Heading(s), 1, side > 0 ? 0xF0A030 : 0xF4F4F0);
                    // No mower comes close to a post.
                    for (int i = -1; i < 2; i++) props.Add(CountryThings.Tuft, OnVerge(s + 0.22f * i, side * (strip.HalfWidth + 0.85f + 0.1f * i)), 6 * dice.NextSingle(), new Vector3(0.7f, 0.6f + 0.2f * i, 0.7f), CountryThings.Greens[dice.Next(CountryThings.Greens.Length)]);
                }
            Fence(wide + 0.6f);
            TownLamps(0.4f - wide);
        }
        const float high = 60;
        for (float s = 8; edge.Kind == RoadKind.Gravel && s < strip.Length - 6; s += 16)
            if (mesh.Ground(strip.At(s, 0).Position) > high)
                foreach (int side in (ReadOnlySpan<int>)[1, -1]) props.Add(CountryThings.SnowPole, OnVerge(s, side * (strip.HalfWidth + 1)));
        var aprons = Aprons(wide);
        if (edge.Kind.IsOpenRoad()) Bends();
        if (edge.Over == Over.Ground) new Wayside(site, strip).Compose();
        // Thickest along the fence, in company on the verge, and short beside the road.
        bool hasFence = edge.Kind.IsOpenRoad();
        for (float s = 3, apart = 0.62f * Tufts(); s < strip.Length - 3; s += apart)
        {
            float deep = dice.NextSingle(), side = dice.Next(2) * 2 - 1, away = hasFence && dice.Next(5) < 2 ? wide + 0.3f + 0.75f * deep : strip.HalfWidth + 1.1f + 9 * MathF.Pow(deep, 1.4f), out_ = away * side;
            var there = new Vector2(s, out_ + 7 * strip.Path[0].X);
            if (away < wide + 0.2f || away > wide + 1.1f)
                if (Worn.At(there, 5.5f, 31) + 0.5f * Worn.At(there, 1.9f, 32) < 0.45f - 0.14f * MathF.Min(away - strip.HalfWidth, 4)) continue;
            // Beside a field all of it stands where the plough turns.
            if (MathF.Abs(out_) > wide && network.QuarterAt(strip.At(s, out_).Position) == Quarters.Fields) out_ = MathF.CopySign(wide - 0.7f + 1.5f * deep, out_);
            if (strip.At(s, out_).Position is var p && !network.IsRoad(p) && (MathF.Abs(out_) < wide || network.QuarterAt(p) is not GardenQuarter))
                props.Add(CountryThings.Tuft, OnVerge(s, out_), 6 * dice.NextSingle(),
                new Vector3(0.8f + 0.5f * dice.NextSingle(), 0.5f + 0.8f * dice.NextSingle(), 0.8f), CountryThings.Greens[dice.Next(CountryThings.Greens.Length)]);
        }
        for (float s = 14; s < strip.Length - 10; s += 11 + 16 * dice.NextSingle())
        {
            int side = dice.Next(2) * 2 - 1;
            float off = side * (wide + 0.5f + 1.6f * dice.NextSingle());
            switch (dice.Next(edge.Kind.IsTrack() ? 6 : 12))
            {
                case 0 or 1: props.Add(StoneThings.Boulder, OnVerge(s, off), 6 * dice.NextSingle(),
                    new Vector3(0.7f + dice.NextSingle(), 0.6f + 0.8f * dice.NextSingle(), 0.7f + dice.NextSingle()), Grey); break;
                case 2 or 3: props.Plant(TreeKind.Bush, OnVerge(s, off + side), 0.7f + 0.8f * dice.NextSingle(), dice); break;
                case 4 when dice.Next(3) == 0: props.Add(CountryThings.Logs, OnVerge(s, off + side * 4.5f), strip.Heading(s)); break;
            }
        }
        Vector2[][] terraces = [.. aprons, .. site.Plan.Districts.Where(district => district.Quarter == Quarters.Viewpoint || district.Quarter == Quarters.Forecourt).Select(district => district.Area)];
        props.Copies.RemoveAll(copy => network.Layout.IsDrive(copy.Position)
            || Array.Exists(terraces, area => Lines.Encloses(area, new(copy.Position.X, copy.Position.Z))));
        foreach (var rest in rests) rest();
    }

    /// <summary>In sight of a town's houses its lamps begin: whoever comes by night sees them from afar, and drives from one pool of light to the next.</summary>
    void TownLamps(float left)
    {
        const float apart = 33, sight = 200, look = 40;
        // A park between two rows of houses leaves no gap.
        bool[] seen = [.. Enumerable.Range(0, (int)(strip.Length / look) + 1).Select(i => SeesHouses(i * look))];
        for (float s = apart / 2; s < strip.Length - 6; s += apart)
        {
            int at = (int)(s / look);
            var p = strip.At(s, left).Position;
            if (!Array.Exists(seen[Math.Max(at - 2, 0)..Math.Min(at + 4, seen.Length)], here => here) || network.IsRoad(p) || network.Layout.IsDrive(p) || network.IsUnderDeck(p)) continue;
            var forward = strip.At(s, 0).Forward;
            props.Add(StreetLights.Avenue, OnVerge(s, left), MathF.Atan2(forward.Y, -forward.X));
        }

        bool SeesHouses(float along)
        {
            for (float off = look; off <= sight; off += look)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                    if (network.QuarterAt(strip.At(along, side * off).Position) is HouseQuarter or GardenQuarter) return true;
            return false;
        }
    }

    /// <summary>From the road onto ground where one stops beside it.</summary>
    /// <returns>Where nothing may grow.</returns>
    List<Vector2[]> Aprons(float wide)
    {
        List<Vector2[]> paved = [];
        const float half = 5, over = 0.05f, apart = 9;
        foreach (var place in site.Plan.Anchors.Where(place => PlaceKinds.HasForecourt(place) || place.Kind == "FuelStop"))
        {
            var (away, along) = Lines.Nearest(strip.Path, place.Position);
            if (away > 30 || along < half || along > strip.Length - half || network.Layout.StripAt(mesh.On(place.Position, 0)).Strip != strip) continue;
            var (middle, forward) = strip.At(along, 0);
            int side = Vector2.Dot(place.Position - middle, new(forward.Y, -forward.X)) > 0 ? 1 : -1;
            if (place.Kind == "LayBy")
            {
                if (!site.Plan.IsBarren) PullOff(along, side, away - strip.HalfWidth);
                continue;
            }
            // Fuel has a way in and a way out, and its sign between them.
            foreach (float at in (ReadOnlySpan<float>)(place.Kind == "FuelStop" ? [along - apart, along + apart] : [along]))
            {
                Vector3 P(float s, float right, float up) => mesh.On(strip.At(at + s, side * right).Position, up + over);
                Vector3 a = P(-half - 2, strip.HalfWidth, 0), b = P(half + 2, strip.HalfWidth, 0), c = P(half, wide + 0.6f, RoadSizes.KerbHeight),
                    d = P(-half, wide + 0.6f, RoadSizes.KerbHeight);
                Vector3[] slab = side > 0 ? [a, d, c, b] : [b, c, d, a];
                mesh.Quad(slab[0], slab[1], slab[2], slab[3], Paving.Forecourt.Look, default, new(0.7f, 2.4f));
                // Its edges slope into the ground: cut off, it would float on its own shadow.
                var heart = (a + b + c + d) / 4;
                Vector3 Foot(Vector3 corner) => corner + Vector3.Normalize(corner - heart) * 0.35f - new Vector3(0, 0.12f, 0);
                for (int i = 0; i < 3; i++) mesh.Quad(Foot(slab[i]), Foot(slab[i + 1]), slab[i + 1], slab[i], Paving.Forecourt.Look, default, new(0.7f, 0.1f));
                paved.Add([new(a.X, a.Z), new(b.X, b.Z), new(c.X, c.Z), new(d.X, d.Z)]);
            }
        }
        return paved;
    }

    /// <summary>Gravel round a strip of grass; on it stand the sign that tells the place, a bench and a bin.</summary>
    void PullOff(float along, int side, float away)
    {
        LooseGround gravel = new(site, strip, side, along);
        gravel.PullOff(away);
        float heading = strip.Heading(along);
        Vector3 On(float x, float y) => mesh.On(gravel.At(new(x, y)), RoadSizes.KerbHeight);
        rests.Add(() =>
        {
            props.Add(StreetSigns.For(TrafficSign.Parking), On(-5 * side, 3.4f), heading + (side > 0 ? 0 : MathF.PI), variant: -1 - (int)TrafficSign.Parking);
            props.Add(StreetThings.Bench, On(0, away + 4.4f), heading + side * MathF.PI / 2);
            props.Add(StreetThings.Bin, On(2.2f, away + 4.6f), heading);
            props.Plant(TreeKind.Plane, On(6, away + 6), 8, new((int)along));
        });
    }

    /// <summary>Outside of sharp bends arrows lead round, and a wall holds who misses them.</summary>
    void Bends()
    {
        const float piece = 4, look = 9, sharp = 46;
        float beside = strip.HalfWidth + 1.5f;
        int last = 0, before = 0, count = (int)MathF.Ceiling((strip.Length - 2 * look) / piece);
        for (int i = 0; i <= count; i++)
        {
            float s = look + i * piece;
            int side = Outside(i);
            // It goes on where the next part is near.
            for (int next = 1; side == 0 && before != 0 && next < 5; next++) side = Outside(i + next) == before ? before : 0;
            if (side != before)
            {
                End(s - piece / 2, before, 1);
                End(s - piece / 2, side, -1);
                (before, last) = (side, 0);
            }
            if (side == 0) continue;
            Vector3 a = OnVerge(s - piece / 2, side * beside), b = OnVerge(s + piece / 2, side * beside);
            props.Row(Fences.BendWall, a, b, 2);
            if (last++ % 3 == 1) props.Add(StreetSigns.Chevron, OnVerge(s, side * (beside + 0.5f)), strip.Heading(s) + (side > 0 ? 0 : MathF.PI));
        }

        // Positive turns lead left.
        int Outside(int i)
        {
            if (i >= count) return 0;
            float s = look + i * piece;
            Vector2 into = strip.At(s - look, 0).Forward, after = strip.At(s + look, 0).Forward;
            float turn = into.X * after.Y - into.Y * after.X;
            return MathF.Abs(turn) < 2 * look / sharp ? 0 : MathF.Sign(turn);
        }

        // Turns away to the fence, and ends at a pillar there.
        void End(float from, int side, int way)
        {
            const int parts = 4;
            const float part = 1.7f;
            if (side == 0) return;
            float fence = strip.HalfWidth + RoadSizes.PavementOf(edge.Kind);
            Vector3 At(int i) => mesh.On(strip.At(Math.Clamp(from + way * part * i, 0, strip.Length), side * float.Lerp(beside, fence, i * i / (float)(parts * parts))).Position, 0);
            for (int i = 0; i < parts; i++) props.Row(Fences.BendWall, way > 0 ? At(i) : At(i + 1), way > 0 ? At(i + 1) : At(i), part);
            Vector3 end = At(parts), along = end - At(parts - 1);
            props.Add(Fences.BendPillar, end, MathF.Atan2(along.X, along.Z));
        }
    }

    /// <summary>High grass where the pavement of a town ends at a meadow.</summary>
    void Meadows()
    {
        const float piece = 6;
        const int tufts = 18;
        float behind = strip.HalfWidth + RoadSizes.PavementOf(edge.Kind) + 0.6f;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = 0; s < strip.Length - piece; s += piece)
                for (int i = 0; i < tufts && IsMeadow(s + piece / 2, side * behind); i++)
                {
                    float deep = dice.NextSingle();
                    var p = strip.At(s + piece * dice.NextSingle(), side * (behind + 15 * deep * deep)).Position;
                    if (!network.Layout.IsDrive(p) && !network.IsRoad(p)) props.Add(CountryThings.Tuft, mesh.On(p, RoadSizes.KerbHeight), 6 * dice.NextSingle(),
                        new Vector3(0.8f + 0.6f * dice.NextSingle(), 0.5f + 0.8f * dice.NextSingle(), 0.8f), CountryThings.Greens[dice.Next(CountryThings.Greens.Length)]);
                }
    }

    /// <summary>Metres between two tufts of grass; wide land has no more of them than a city's hills.</summary>
    float Tufts()
    {
        const float closest = 0.07f;
        const int most = 100000;
        return MathF.Max(closest, network.Strips.Where(strip => strip.Edge.Kind.IsRural()).Sum(strip => strip.Length) / most);
    }

    int Grey => ((int[])[0xFFFFFF, 0xF0E4D0, 0xDAD6CC])[dice.Next(3)];

    /// <summary>Along open land only.</summary>
    void Fence(float off)
    {
        const float piece = 6;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = 15; s < strip.Length - 15 - piece; s += piece)
                if (IsMeadow(s, side * off) && IsMeadow(s + piece, side * off) && !Landmarks.IsFestive(site.Plan, strip.At(s, 0).Position))
                    props.Row(CountryThings.Paddock, OnVerge(s, side * off), OnVerge(s + piece, side * off), 2);
    }

    bool IsMeadow(float along, float right) => network.QuarterAt(strip.At(along, right + MathF.Sign(right)).Position) == Quarters.Meadow;

    Vector3 OnVerge(float along, float right) =>
        mesh.On(strip.At(along, right).Position, MathF.Abs(right) > strip.HalfWidth + 2 ? RoadSizes.KerbHeight : 0);
}
