using System.Collections;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>High grass and flowers on meadows, reeds where these end at water, and what grows and lies under trees. Only those round the eye exist.</summary>
sealed class WildGrass(WorldLayout layout, Task<OpenLand> land)
{
    public const float Step = 1.5f;
    const float Reach = 38;

    /// <summary>Metres over the water: where sand ends, and between which reeds stand.</summary>
    const float Dry = 1.2f, Wet = -0.35f, Bank = 0.25f;

    /// <summary>How much thicker it stands along the ditches between two meadows.</summary>
    const float Unmown = 0.8f;

    /// <summary>Ground that rises more, eastwards and northwards together, is rock.</summary>
    const float Sheer = 1;

    /// <summary>Metres that stay free round a place that was set by hand, and beside a road.</summary>
    const float Around = 14, Beside = 1.5f, Fronds = 0.9f, Paved = 20;

    static readonly int[] ferns = [0x5F7A40, 0x698448, 0x57703A];

    readonly Tideline tideline = new(layout);
    readonly DryFloor dryFloor = new(layout);
    readonly Lazy<BitArray> roads = new(() => RoadsOf(layout));
    readonly Lazy<List<(Vector2[] Path, float Half, float Beside, Bounds Around)>> edges = new(() => EdgesOf(layout));

    public static Undergrowth On(WorldLayout layout, Task<OpenLand> land) => new([CountryThings.Tuft, CountryThings.Fern, CountryThings.Litter, FlowerThings.Wild, StoneThings.Boulder, .. Tideline.Kinds, .. DryFloor.Kinds], Step, Reach, new WildGrass(layout, land).At);

    public Copy? At(int x, int z)
    {
        var cell = Step * new Vector2(x, z);
        var quarter = layout.Plan.QuarterAt(cell);
        if (Tideline.IsBeach(quarter)) return tideline.At(cell, Step, Chance) is { Position: var at } thing && IsFree(new(at.X, at.Z)) ? thing : null;
        if (DryFloor.IsDry(quarter)) return dryFloor.At(cell, Step, Chance) is { Position: var dry } bit && IsFree(new(dry.X, dry.Z)) && layout.Plan.Anchors.All(place => Vector2.Distance(place.Position, cell) > Around) ? bit : null;
        // In company, with short grass between.
        float thick = Worn.At(cell, 13, 6) + 0.6f * Worn.At(cell, 4, 7) + Unmown * Draft.Smooth(1.6f - Parcels.ToBorder(cell) / 1.5f), over = layout.Ground(cell) - WorldPlan.WaterLevel;
        bool isReed = over is > Wet - 0.1f and < Bank + 0.1f;
        var wood = quarter is BuiltQuarter own && (own == Quarters.Forest || own == Quarters.MountainWood || own == Quarters.Wood) ? own : null;
        // Reeds stand in thick groups. Between them, and up to the grass, the shore lies open.
        bool isBank = over is > -0.15f and < Dry && !(isReed && thick > -0.05f);
        if (wood is null && !isBank && thick < -0.1f) return null;
        var p = cell + Step * new Vector2(Chance(11), Chance(12));
        if (wood is not null) return Grows(p, wood.Land, besideTracks: true) ? Forest(p, Worn.At(p, 6, 6) + 0.6f * Worn.At(p, 2.2f, 7), wood == Quarters.Wood ? float.MaxValue : -0.2f) : null;
        if (!IsMeadow(p)) return null;
        float ground = layout.Ground(p);
        over = ground - WorldPlan.WaterLevel;
        if (isBank) return Drifted();
        if (isReed ? over is < Wet or > Bank : over < Dry) return null;
        if (MathF.Abs(layout.Ground(p + Vector2.UnitX) - ground) + MathF.Abs(layout.Ground(p + Vector2.UnitY) - ground) > Sheer) return null;
        bool blooms = !isReed && thick > 0.3f && Worn.At(p, 9, 8) > 0.3f;
        int colour = blooms ? FlowerThings.WildColours[(int)(3.99f * Chance(13))] : CountryThings.Greens[(int)(4.99f * Chance(14))];
        Vector3 size = isReed ? new(1 + Chance(17), 1.4f + 1.9f * Math.Clamp(1.5f * thick, 0, 1) + 1.1f * Chance(15), 1.2f + 0.8f * Chance(18)) : blooms ? new(0.8f + 0.5f * Chance(15)) : new(1 + 0.6f * Chance(15), 0.45f + 0.8f * Math.Clamp(thick, 0, 1), 1);
        return Stands(blooms ? FlowerThings.Wild : CountryThings.Tuft, p, ground, size, colour);

        float Chance(int layer) => 0.5f + 0.5f * Worn.At(new(x, z), 1, layer);

        // Stones in company, and what the water has brought.
        Copy? Drifted()
        {
            float stony = Worn.At(p, 9, 9) + 0.5f * Worn.At(p, 3, 10);
            if (over < -0.15f || Chance(17) > (stony > 0.1f ? 0.7f : 0.04f)) return null;
            if (stony > 0.3f && Chance(18) > 0.5f) return Stands(StoneThings.Boulder, p, ground - 0.04f, new(0.25f + 0.35f * Chance(15)), 0xFFFFFF);
            return stony <= 0.1f && Chance(18) > 0.5f ? Stands(BeachThings.Driftwood, p, ground, new(0.7f + 0.6f * Chance(15)), 0xC0B8A8) : Stands(BeachThings.Pebbles, p, ground, new(1.2f + Chance(15)), 0xFFFFFF);
        }

        Copy Stands(PropKind kind, Vector2 p, float ground, Vector3 size, int colour) => new(kind, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(6 * Chance(16))
            * Matrix4x4.CreateTranslation(p.X, ground + RoadSizes.KerbHeight, p.Y), Facing.Light(colour));

        // Ferns in company where it is damp and nobody mows, grass where some light falls, and wood and cones everywhere between.
        Copy? Forest(Vector2 p, float thick, float damp)
        {
            bool isFern = thick > damp, isLight = thick < -0.4f;
            // On the lawns between groves it would lie there like rubbish.
            if (!isFern && !isLight && wood == Quarters.Wood) return null;
            if (Chance(17) > (isFern ? 0.9f : isLight ? 0.95f : 0.6f)) return null;
            var kind = isFern ? CountryThings.Fern : isLight ? CountryThings.Tuft : CountryThings.Litter;
            int colour = isFern ? ferns[(int)(2.99f * Chance(14))] : isLight ? CountryThings.Greens[(int)(4.99f * Chance(14))] : 0xFFFFFF;
            return Stands(kind, p, layout.Ground(p), new((isFern ? 0.8f : 0.9f) + 0.7f * Chance(15)), colour);
        }
    }

    /// <summary>Between fields only their rims are left to it.</summary>
    bool IsMeadow(Vector2 p) => (layout.Plan.QuarterAt(p) is not { } quarter || quarter.IsPasture && quarter != Quarters.Heath && (quarter != Quarters.Fields || Parcels.ToBorder(p) < Acres.Rim)) && Grows(p, Paving.Grass);

    /// <param name="besideTracks">Also in the cells through which only tracks lead: other roads have pavements.</param>
    bool Grows(Vector2 p, Paving soil, bool besideTracks = false)
    {
        if (!IsFree(p)) return false;
        // Level land is cut to shape in large pieces, which no cell knows.
        return land.Result.At(p) is { } paving ? paving == soil
            : !layout.Plan.IsBarren && NumberOf(layout.Plan, p) is >= 0 and var number && number < roads.Value.Count && (!roads.Value[number] || besideTracks && !edges.Value.Exists(edge => edge.Around.Contains(p) && Lines.Nearest(edge.Path, p).Away < edge.Half + edge.Beside)) && layout.Plan.Anchors.All(place => Vector2.Distance(place.Position, p) > Around);
    }

    bool IsFree(Vector2 p) => layout.Plan.IsLand(p) && !layout.IsDrive(p) && !IsRoad(p);

    /// <summary>No cells follow a sharp bend.</summary>
    bool IsRoad(Vector2 p) => edges.Value.Exists(edge => edge.Around.Contains(p) && Lines.Nearest(edge.Path, p).Away < edge.Half);

    static List<(Vector2[] Path, float Half, float Beside, Bounds Around)> EdgesOf(WorldLayout layout) =>
    [
        .. from edge in layout.Graph.Edges
           // Nor on the pavement of a bridge, whose banks lie close below it.
           let half = RoadSizes.HalfWidth(edge) + (edge.Over == Over.Bridge ? RoadSizes.WalkOf(edge) : 0)
           let beside = edge.Kind.IsTrack() ? Fronds : Paved
           let around = Bounds.Of(edge.Path)
           select (edge.Path, half, beside, new Bounds(around.Low - new Vector2(half + beside), around.High + new Vector2(half + beside))),
    ];

    /// <summary>Cells of the height map over which roads lead.</summary>
    static BitArray RoadsOf(WorldLayout layout)
    {
        const float corner = 8, step = OpenLand.Cell / 2;
        BitArray cells = new(NumberOf(layout.Plan, layout.Plan.Size / 2) + 1);
        foreach (var edge in layout.Graph.Edges)
        {
            float half = RoadSizes.HalfWidth(edge) + RoadSizes.PavementOf(edge.Kind) + Beside, length = Lines.Length(edge.Path);
            for (float s = 0; s < length; s += step)
            {
                var (at, forward) = Lines.At(edge.Path, s);
                for (float right = -half; right < half + step; right += step) Take(at + MathF.Min(right, half) * new Vector2(forward.Y, -forward.X));
            }
        }
        foreach (var node in layout.Graph.Nodes)
        {
            float reach = node.Control == Control.Roundabout ? RoadSizes.RoundaboutOuter + Beside : layout.Graph.Meeting(node.Name).Max(RoadSizes.HalfWidth) + corner;
            for (float x = -reach; x <= reach; x += step)
                for (float z = -reach; z <= reach; z += step)
                    if (x * x + z * z < reach * reach) Take(node.Position + new Vector2(x, z));
        }
        return cells;

        void Take(Vector2 at)
        {
            if (NumberOf(layout.Plan, at) is >= 0 and var number && number < cells.Count) cells[number] = true;
        }
    }

    static int NumberOf(WorldPlan plan, Vector2 p)
    {
        var cell = (p + plan.Size / 2) / OpenLand.Cell;
        return (int)cell.Y * ((int)(plan.Size.X / OpenLand.Cell) + 1) + (int)cell.X;
    }
}
