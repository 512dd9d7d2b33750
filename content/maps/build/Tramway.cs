using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Cars that wait on their turntables at both ends of a line, and the rails up to the street, whose own paint shows the others.</summary>
public sealed class Tramway(Site site)
{
    /// <summary>Written on the cars.</summary>
    public const string Name = "HILL & BAY";

    const float Gauge = 0.54f, BesideMiddle = 1.6f, Above = 0.014f, Step = 5, Disc = 5.4f, Merge = 16, Aside = 6.6f;

    static readonly Facing Rails = new(Matter.Asphalt, Facing.Rgb(0xE0E0E0), P3: WornCrossing.RailsAhead), Rail = Facing.Plain(0x94979A, 0.85f), Slot = Facing.Plain(0x2B2D30), Plate = Facing.Plain(0x6A6E70, 0.35f),
        Rim = Facing.Plain(0xB9AF9C);

    public void Build()
    {
        foreach (var line in site.Plan.Rails)
        {
            foreach (int track in (ReadOnlySpan<int>)[-1, 1]) Track(line, track * BesideMiddle);
            Turntable(line[0], Vector2.Normalize(line[1] - line[0]));
            Turntable(line[^1], Vector2.Normalize(line[^2] - line[^1]));
        }
    }

    /// <summary>Two tracks become one before they end. Those in the street are part of its own paint.</summary>
    void Track(Vector2[] line, float beside)
    {
        const float half = 0.86f;
        float length = Lines.Length(line), up = RoadSizes.KerbHeight + Above + (beside > 0 ? 0.004f : 0);
        for (float at = Disc; at < length - Disc - 0.1f;)
        {
            float end = MathF.Min(at + (MathF.Min(at, length - at) < Disc + Merge + Step ? 1 : Step), length - Disc);
            // Over the kerb they rise on a small ramp.
            if (IsPaved(at) != IsPaved(end)) end = MathF.Min(at + 1, end);
            if (IsPaved(at) || IsPaved(end)) site.Detail.Quad(On(at, -half), On(at, half), On(end, half), On(end, -half), Rails, new(BesideMiddle - half, at), new(BesideMiddle + half, end));
            at = end;
        }

        Vector3 On(float along, float off)
        {
            var (middle, ahead) = Lines.At(line, along);
            float apart = Math.Clamp((MathF.Min(along, length - along) - Disc) / Merge, 0, 1);
            return site.Mesh.On(middle + new Vector2(ahead.Y, -ahead.X) * (beside * apart * apart * (3 - 2 * apart) + off), IsPaved(along) ? up : Above);
        }

        // Squares and pavements lie a kerb higher than roads.
        bool IsPaved(float along)
        {
            const float before = 1.05f;
            var p = Lines.At(line, along).Position;
            foreach (var edge in site.Network.Layout.Graph.Edges)
                if (Lines.Nearest(edge.Path, p).Away < RoadSizes.HalfWidth(edge) - before) return false;
            return true;
        }
    }

    /// <summary>Where the car is turned by hand, it waits for its next ride.</summary>
    void Turntable(Vector2 middle, Vector2 towards)
    {
        const float rim = 0.3f, ring = 2, plank = 0.9f;
        var right = new Vector2(towards.Y, -towards.X);
        var foot = site.Mesh.On(middle, RoadSizes.KerbHeight);
        float heading = MathF.Atan2(towards.X, towards.Y);
        PropPen pen = new(site.Mesh, foot, heading), fine = new(site.Detail, foot, heading);
        pen.Lathe(0, 0, 40, Rim, (Disc + rim, 0), (Disc + rim, 0.03f), (Disc, 0.03f));
        pen.Lathe(0, 0, 40, Plate, (Disc, 0.03f), (0, 0.035f));
        for (float x = -5.5f * plank; x < Disc; x += plank)
        {
            float half = MathF.Sqrt(Disc * Disc - x * x);
            fine.Thread(0.02f, Slot, [new(x, 0.036f, -half), new(x, 0.036f, half)]);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * Gauge, 0.03f, 0, 0.08f, 0.03f, 2 * Disc - 0.4f, Rail);
        Cobbles(middle, Disc + rim, Disc + rim + ring);
        site.Props.Add(CableCar.Kind, foot + 0.035f * Vector3.UnitY, heading, variant: site.Signs.Variant(Name));

        site.AddShelter(At(Aside, 0), heading - MathF.PI / 2);
        Put(StreetThings.Bin, Aside, 3);
        Put(StreetThings.Kiosk, Aside + 3, -6, 0, 0xB8412F);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(StreetThings.Bench, -Aside, end * 1.6f, 1);
            Put(StreetThings.Tub, -Aside, end * 3.4f, 0, 0xF0B840);
            Put(StreetLights.Lantern, end * Aside, end * 5);
        }

        Vector3 At(float aside, float ahead) => site.Mesh.On(middle + right * aside + towards * ahead, RoadSizes.KerbHeight);
        void Put(PropKind kind, float aside, float ahead, int turns = 0, int tint = 0xFFFFFF) =>
            site.Props.Add(kind, At(aside, ahead), heading + turns * MathF.PI / 2, 1, tint);
    }

    /// <summary>A ring of small stones round a place.</summary>
    void Cobbles(Vector2 middle, float from, float to)
    {
        const int parts = 48;
        for (int i = 0; i < parts; i++)
        {
            Vector3 a = On(i, from), b = On(i, to), c = On(i + 1, to), d = On(i + 1, from);
            site.Detail.Quad(a, b, c, d, Paving.Cobbles.Look, new(i, 0), new(i, 1), new(i + 1, 1), new(i + 1, 0));
        }

        Vector3 On(int i, float away)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            return site.Mesh.On(middle + away * new Vector2(cos, sin), RoadSizes.KerbHeight + 0.004f);
        }
    }
}
