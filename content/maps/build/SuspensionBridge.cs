using System.Numerics;

namespace Quarv.Content;

/// <summary>Two red towers, a cable on each side that swings from one to the other, and a hanger every few metres. Towards the banks the cables spread:
/// whoever drives up to the bridge sees them on both sides of the towers, not behind one another.</summary>
public sealed class SuspensionBridge(Site site, Strip strip)
{
    const float Tall = 92, Bed = -8, Dry = 1.2f, Low = 4, Every = 14, Share = 0.19f, Held = 3.4f;

    /// <summary>Metres from the end of the deck to the blocks that hold the cables, and from its edge.</summary>
    const float Inland = 26, Spread = 34;

    /// <summary>Hangers from one lamp on a cable to the next.</summary>
    const int Between = 2;

    /// <summary>What the edge of the deck and its underside look like.</summary>
    internal static readonly Facing Girder = Facing.Plain(0xA23422), Below = Facing.Plain(0x7A3024);

    static readonly Facing Red = Facing.Plain(0xB43A26, 0.2f), Lit = Facing.Plain(0xB43A26, 0, 0.3f), Concrete = Facing.Plain(0xBDB7AB),
        Masonry = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC4BBAA));

    /// <summary>Steps of a tower, each narrower than the one below. Floodlights stand on the deck, so their light fades upwards.</summary>
    static readonly (float From, float To, float Wide, float Lit)[] steps =
        [(-0.5f, 0, 5.4f, 0.1f), (0, 0.3f, 5.2f, 1), (0.3f, 0.53f, 4.6f, 0.55f), (0.53f, 0.76f, 4.0f, 0.32f), (0.76f, 1, 3.4f, 0.2f)];

    /// <summary>A small lamp that sits on a cable.</summary>
    public static readonly PropKind Bead = new("cable lamp",
        [.. Prop.Parts(new Form(500, pen => pen.Box(0, 0.4f, 0, 0.5f, 0.5f, 0.5f, Facing.Plain(0xFFE2B0, 0, 6), bottom: true))), Prop.Halo(new(0, 0.7f, 0), 3000)]);

    readonly CityMesh mesh = site.Mesh;
    readonly PropPen pen = new(site.Mesh, Vector3.Zero);
    readonly float edge = strip.HalfWidth + RoadSizes.Pavement + 0.9f, first = float.Lerp(strip.Span.From, strip.Span.To, Share),
        last = float.Lerp(strip.Span.To, strip.Span.From, Share);

    float Deck(float along) => strip.Height(along, mesh.Ground(strip.At(along, 0).Position));
    float Top => Deck((first + last) / 2) + Tall;
    Vector3 P(float along, float right, float up) => CityMesh.Up(strip.At(along, right).Position, up);

    /// <summary>Where the cable of a side hangs: in a curve between the towers, and nearly straight down to each bank.</summary>
    Vector3 Cable(float along, int side)
    {
        if (along >= first && along <= last)
        {
            float t = 2 * (along - first) / (last - first) - 1, sag = Deck((first + last) / 2) + Low;
            return P(along, side * edge, sag + (Top - sag) * t * t);
        }
        float tower = along < first ? first : last, part = MathF.Abs((along - tower) / (Bank(along) - tower)), high = 1 - part;
        var foot = Foot(Bank(along), side);
        return Beyond(along, side * (edge + Spread * MathF.Pow(part, 1.3f)), float.Lerp(foot.Y, Top, high * (0.8f + 0.2f * high)));
    }

    float Bank(float along) => along < first ? strip.Span.From - Inland : strip.Span.To + Inland;

    /// <summary>The place of a cable's end on land.</summary>
    Vector3 Foot(float bank, int side)
    {
        var at = Beyond(bank, side * (edge + Spread), 0);
        return at with { Y = MathF.Max(mesh.Ground(new(at.X, at.Z)), Dry) + Held };
    }

    /// <summary>The same as <see cref="P"/>, also past the ends of the deck.</summary>
    Vector3 Beyond(float along, float right, float up)
    {
        float on = Math.Clamp(along, strip.Span.From, strip.Span.To);
        var (at, ahead) = strip.At(on, right);
        return CityMesh.Up(at + ahead * (along - on), up);
    }

    public void Build()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Hang(side);
            foreach (float bank in (ReadOnlySpan<float>)[Bank(first - 1), Bank(last + 1)]) Hold(bank, side);
        }
        foreach (float at in (ReadOnlySpan<float>)[first, last]) Tower(at);
        Fairway();
        Anchor(strip.Span.From, 1);
        Anchor(strip.Span.To, -1);
    }

    /// <summary>A block of masonry that holds the cables, from where the land ends under the road to where the road meets it.</summary>
    void Anchor(float end, int way)
    {
        const float step = 4, under = 1.2f;
        float shore = end;
        while (mesh.Ground(strip.At(shore, 0).Position) > WorldPlan.WaterLevel - 1) shore += step * way;
        var (middle, ahead) = strip.At((shore + end) / 2, 0);
        float top = MathF.Min(Deck(shore), Deck(end)) - under, wide = 2 * edge + 5, length = MathF.Abs(shore - end) + 2, heading = MathF.Atan2(ahead.X, ahead.Y);
        var block = new PropPen(mesh, CityMesh.Up(middle, 0), heading);
        block.Box(0, Bed, 0, wide, top - Bed, length, Masonry);
        block.Box(0, top - 2.5f, 0, wide + 1.2f, 1.1f, length + 1.2f, Concrete, bottom: true);
        for (int i = -2; i <= 2; i++) block.Box(i * wide * 0.24f, Bed, 0, 2.2f, top - 2.5f - Bed, length + 1.4f, Concrete);
        site.Block(middle, heading, wide, length, Bed, top - 1);
    }

    /// <summary>Red buoys lead ships past one tower, green ones past the other.</summary>
    void Fairway()
    {
        const float offshore = 65, fromPier = 45;
        foreach (float right in (ReadOnlySpan<float>)[-offshore, offshore])
            foreach (var (at, tint) in (ReadOnlySpan<(float, int)>)[(first + fromPier, 0xC8362C), (last - fromPier, 0x2C8A4E)])
                site.Props.Add(PortThings.Buoy, P(at, right, WorldPlan.WaterLevel), 0, 1, tint);
    }

    /// <summary>A wedge of concrete on the land that the cable pulls at.</summary>
    void Hold(float bank, int side)
    {
        const float wide = 8, length = 15, deep = 4;
        Vector3 end = Foot(bank, side), before = Cable(float.Lerp(bank, bank < first ? first : last, 0.04f), side);
        float heading = MathF.Atan2(before.X - end.X, before.Z - end.Z);
        var block = new PropPen(mesh, end with { Y = end.Y - Held }, heading);
        block.Box(0, -deep, -length * 0.3f, wide, deep + Held + 1.4f, length, Concrete, 0.86f, 0.6f, shiftZ: -length * 0.12f);
        block.Box(0, -deep, -length * 0.3f, wide + 2, deep + 0.8f, length + 2, Masonry);
        block.Lathe(new Vector3(0, Held - 0.5f, -1.5f), Vector3.Normalize(new(0, before.Y - end.Y, Vector2.Distance(new(before.X, before.Z), new(end.X, end.Z)))), 10, Girder, (1.5f, 0), (1.5f, 2.2f), (0.9f, 4.4f), (0.7f, 4.4f));
        site.Block(new Vector2(end.X, end.Z) - length * 0.3f * new Vector2(MathF.Sin(heading), MathF.Cos(heading)), heading, wide + 2, length + 2, end.Y - Held - deep, end.Y + 1);
    }

    void Hang(int side)
    {
        float right = side * edge;
        var (from, to) = strip.Span;
        int pieces = (int)((to - from) / Every);
        float[] stops = [.. Enumerable.Range(0, pieces + 1).Select(i => float.Lerp(from, to, i / (float)pieces))];
        foreach (var (start, end) in (ReadOnlySpan<(float, float)>)[(Bank(first - 1), first), (first, last), (last, Bank(last + 1))])
        {
            int parts = (int)((end - start) / Every);
            pen.Thread(1.7f, Lit, [.. Enumerable.Range(0, parts + 1).Select(i => Cable(float.Lerp(start, end, i / (float)parts), side))]);
        }
        for (int i = 1; i <= pieces; i++)
        {
            float a = stops[i - 1], b = stops[i];
            pen.Bar(P(a, right, Deck(a) - 3), P(b, right, Deck(b) - 3), 1.1f, Girder);
            pen.Thread(0.5f, Girder, [P(a, right, Deck(a) - 3), P((a + b) / 2, right, Deck((a + b) / 2) - 0.4f), P(b, right, Deck(b) - 3)]);
            Vector3 cable = Cable(b, side), deck = P(b, right, Deck(b));
            float high = cable.Y - deck.Y;
            // Close to the bank a hanger would lie rather than hang.
            if (high < 3 || Vector3.Distance(cable, deck) > 1.4f * high) continue;
            pen.Thread(0.36f, Lit, [deck, cable]);
            if (i % Between == 0) site.Props.Add(Bead, cable);
        }
    }

    void Tower(float at)
    {
        var (middle, ahead) = strip.At(at, 0);
        float deck = Deck(at), heading = MathF.Atan2(ahead.X, ahead.Y), high = Top - deck;
        PropPen tower = new(mesh, CityMesh.Up(middle, deck), heading), fine = new(site.Detail, CityMesh.Up(middle, deck), heading);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * edge;
            foreach (var (from, to, wide, lit) in steps)
            {
                float low = MathF.Max(high * from, 4 - deck), tall = high * to - low;
                // Ribs run up each side: three boxes, one through the other.
                foreach (var (across, along) in (ReadOnlySpan<(float, float)>)[(1, 0.62f), (0.62f, 1), (0.86f, 0.86f)])
                    tower.Box(x, low, 0, wide * across, tall, wide * 1.15f * along, Red with { P1 = lit });
                if (from >= 0) tower.Box(x, high * to - 0.9f, 0, wide * 1.08f, 0.9f, wide * 1.24f, Red with { P1 = lit * 0.7f }, bottom: true);
            }
            // Plates are riveted together; one sees it from the road.
            for (float y = 1.6f; y < high * steps[1].To - 2; y += 3.1f)
                foreach (var (across, along) in (ReadOnlySpan<(float, float)>)[(1, 0.62f), (0.62f, 1), (0.86f, 0.86f)])
                    fine.Box(x, y, 0, steps[1].Wide * across + 0.12f, 0.24f, steps[1].Wide * 1.15f * along + 0.12f, Girder with { P1 = steps[1].Lit }, bottom: true);
            tower.Box(x, high, 0, 2.4f, 2.2f, 3, Red with { P1 = 0.3f }, 0.7f, 0.7f);
            tower.Box(x, high + 2.2f, 0, 0.9f, 1.2f, 0.9f, Facing.Plain(0xFF5A46, 0, 3));
            tower.Box(x, Bed - deck, 0, 10, 5 - Bed, 13, Concrete, 0.94f, 0.94f);
            site.Block(strip.At(at, x).Position, heading, 5, 5, Bed, deck + 20);
        }

        // Both legs stand on one pier, which ships may hit.
        Vector2 pier = new(2 * edge + 18, 22);
        tower.Box(0, Bed - deck, 0, pier.X, Dry - Bed, pier.Y, Concrete);
        site.Block(middle, heading, pier.X, pier.Y, Bed, Dry);
        new Waters(site).Wash(middle, heading, pier.X, pier.Y);

        // Beams from leg to leg, each with a band of panels; below the road two cross.
        foreach (var (_, to, wide, lit) in steps.Skip(1))
        {
            float beam = to < 1 ? 5.5f : 4.2f, low = high * to - beam - 1;
            tower.Box(0, low, 0, 2 * edge, beam, wide * 0.7f, Red with { P1 = lit * 0.8f }, bottom: true);
            for (int i = -3; i <= 3; i++) tower.Box(i * edge * 0.23f, low + 0.8f, 0, edge * 0.13f, beam - 1.6f, wide * 0.7f + 0.7f, Red with { P1 = lit * 0.5f });
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) tower.Bar(new(side * edge, low - 4, 0), new(side * (edge - 6), low + 0.6f, 0), 1.8f, Red with { P1 = lit });
        }
        tower.Box(0, -6.2f, 0, 2 * edge, 3, 4, Girder, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) tower.Bar(new(side * edge, 5 - deck, 0), new(-side * edge, -6, 0), 1.7f, Girder);
    }
}
