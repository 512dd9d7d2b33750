using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the sea and walkers leave on a beach, and the grass of its dunes.</summary>
sealed class Tideline(WorldLayout layout)
{
    /// <summary>Metres over the water: of the weed that the last tide left, of the firm sand on which one walks, and between which dune grass grows.</summary>
    const float Weed = 0.72f, Walk = 1.02f, Dunes = 1.55f, Lawn = 2.5f;

    /// <summary>Metres from the middle of a boardwalk to the grass.</summary>
    const float Beside = 1.3f;

    public static readonly PropKind[] Kinds = [BeachThings.Weed, BeachThings.Steps, BeachThings.Pebbles, BeachThings.Driftwood];

    static readonly int[] dry = [0xA8A27A, 0x9C9A70, 0xB2A880], green = [0x7E8A54, 0x868C56, 0x78844F], weeds = [0x9A8A5C, 0x8A8454, 0xA48E60];

    readonly (Place At, Vector2[] Walk)[] jetties = [.. from place in layout.Plan.Anchors where place.Kind == "Jetty" select (place, Landmarks.BoardwalkOf(place))];

    /// <summary>The colour of the land at a place.</summary>
    public static int Ground(WorldPlan plan, Func<Vector2, float> ground, Vector2 p)
    {
        var land = (plan.QuarterAt(p) as BuiltQuarter)?.Land ?? Paving.Grass;
        var own = land.Look.Colour;
        var tone = 255 * LandForm.Tone(new Vector3(own.R, own.G, own.B) / 255, p, ground(p), land == Paving.Shore);
        return (int)tone.X << 16 | (int)tone.Y << 8 | (int)tone.Z;
    }

    /// <summary>Towns rake theirs, and only steps remain.</summary>
    public static bool IsBeach(Quarter? quarter) => quarter == Quarters.Shore || quarter == Quarters.Beach;

    /// <summary>Whether nothing but sand and grass lies within a step.</summary>
    bool IsOpen(Vector2 p)
    {
        const float step = 0.7f;
        return Array.TrueForAll<Vector2>([new(step, 0), new(-step, 0), new(0, step), new(0, -step)], off => IsBeach(layout.Plan.QuarterAt(p + off)));
    }

    /// <param name="cell">The lower corner of a square of so many metres.</param>
    /// <param name="chance">Between 0 and 1, another one for each number.</param>
    public Copy? At(Vector2 cell, float side, Func<int, float> chance) => Left(cell, side, chance) is { Position: var at } thing && IsOpen(new(at.X, at.Z)) ? thing : null;

    Copy? Left(Vector2 cell, float side, Func<int, float> chance)
    {
        var middle = cell + new Vector2(side / 2);
        float over = Over(middle);
        if (over < 0.4f) return null;
        if (OnContour(Weed + 0.1f * Worn.At(middle, 7, 21)) is { } tide && chance(22) < 0.5f)
            // In loose heaps: one straight line would look like a cable.
            return Lies(BeachThings.Weed, tide.Place + 0.9f * new Vector2(chance(31) - 0.5f, chance(32) - 0.5f), tide.Along + 1.5f * (chance(33) - 0.5f), weeds[(int)(2.99f * chance(23))], new(0.5f + 0.7f * chance(24), 1, 0.3f + 0.5f * chance(25)));
        if (OnContour(Walk + 0.12f * Worn.At(middle, 19, 26)) is { } walk && Worn.At(middle, 23, 27) > -0.5f)
            return Lies(BeachThings.Steps, walk.Place, walk.Along, Ground(layout.Plan, layout.Ground, walk.Place), Vector3.One);
        var p = cell + side * new Vector2(chance(11), chance(12));
        bool isTown = layout.Plan.QuarterAt(p) == Quarters.Beach;
        if (over < Dunes || isTown)
            return chance(28) switch
            {
                < 0.14f when !isTown => Lies(BeachThings.Pebbles, p, 6 * chance(13), 0xFFFFFF, new(0.7f + 0.8f * chance(14))),
                < 0.16f when !isTown => Lies(BeachThings.Driftwood, p, 6 * chance(13), 0xFFFFFF, new(0.6f + 0.7f * chance(14))),
                < 0.26f => Lies(BeachThings.Steps, p, 6 * chance(13), Ground(layout.Plan, layout.Ground, p), Vector3.One),
                _ => null,
            };
        // Dense where sand turns to soil, and in company on the lawn behind.
        float thick = Worn.At(p, 8, 29) + 0.7f * Worn.At(p, 3, 30);
        if (thick < (over < Lawn ? -0.25f : 0.25f) || Array.Exists(jetties, jetty => Lines.Nearest(jetty.Walk, p).Away < Beside || Landmarks.IsTaken(jetty.At, p))) return null;
        bool isDune = over < Lawn + 0.3f * thick;
        int[] colours = isDune ? dry : green;
        return Lies(CountryThings.Tuft, p, 6 * chance(13), colours[(int)(2.99f * chance(14))],
            isDune ? new(1.1f + 0.7f * chance(15), 1 + 1.1f * chance(16), 1.1f) : new(1 + 0.6f * chance(15), 0.4f + 0.5f * chance(16), 1));

        // Where a line of one height crosses this square, and its way there.
        (Vector2 Place, float Along)? OnContour(float height)
        {
            const float step = 0.5f;
            Vector2 rise = new(Over(middle + new Vector2(step, 0)) - over, Over(middle + new Vector2(0, step)) - over);
            rise /= step;
            float steep = rise.LengthSquared();
            if (steep < 1e-4f) return null;
            var off = (height - over) / steep * rise;
            return MathF.Max(MathF.Abs(off.X), MathF.Abs(off.Y)) < side / 2 ? (middle + off, MathF.Atan2(rise.Y, -rise.X)) : null;
        }
    }

    float Over(Vector2 p) => layout.Ground(p) - WorldPlan.WaterLevel;

    Copy Lies(PropKind kind, Vector2 p, float heading, int tint, Vector3 size) => new(kind, Matrix4x4.CreateScale(size) * CityMesh.Lying(layout.Ground, p, heading), Facing.Light(tint));
}
