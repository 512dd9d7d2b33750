using Clipper2Lib;

namespace Quarv.Content;

/// <summary>A kind of quarter as it is built and drawn. Each has a file of its own beside this one.</summary>
public abstract record BuiltQuarter : Quarter
{
    /// <summary>What country roads run out into.</summary>
    public Paving Land { get; init; } = Paving.Grass;

    /// <summary>Along its streets; none where nothing grows.</summary>
    public TreeKind? Tree { get; init; } = TreeKind.Plane;

    /// <summary>Along its avenues; the same as in its streets without one.</summary>
    public TreeKind? AvenueTree { get => field ?? Tree; init; }

    public IReadOnlyList<StreetItem?> Furniture { get; init; } = StreetItem.Town;
    public Bank Bank { get; init; }

    /// <summary>Of their own, on the pavements of its streets.</summary>
    public bool HasCycleWays { get; init; }

    /// <summary>Its colours in pictures from high above; without any it is a sea of roofs in the colour of its walls.</summary>
    public MapInk? OnMap { get; init; }

    public abstract void Build(Blocks blocks, Block block);
}

/// <summary>Land on which something else than houses stands.</summary>
/// <param name="Fill">Lays the ground and sets down what belongs there.</param>
public sealed record OpenQuarter(Action<Blocks, PathsD> Fill) : BuiltQuarter
{
    public override void Build(Blocks blocks, Block block) => Fill(blocks, block.Area);
}

/// <summary>Houses round their yards or gardens.</summary>
/// <param name="Mix">Styles, each with its share in a hundred houses.</param>
public sealed record HouseQuarter(params (int Share, HouseStyle Style)[] Mix) : BuiltQuarter
{
    /// <summary>Old towns have narrow fronts.</summary>
    public float LongestFront { get; init; } = 24;

    /// <summary>Of most houses of a block, from the fewest to one more than the most: rooflines of grown streets differ little.</summary>
    public (int From, int To) Floors { get; init; } = (3, 6);

    /// <summary>Metres of garden round each house; without any they stand wall to wall.</summary>
    public float Garden { get; init; }

    /// <summary>Share of the lots on which no house stands.</summary>
    public float Gaps { get; init; }

    /// <summary>They stand on open, paved ground.</summary>
    public bool OnSquares { get; init; }

    /// <summary>No lawns and hedges: the land goes on between the houses.</summary>
    public bool IsBare { get; init; }

    /// <summary>Deep blocks have a second row of houses round an inner court.</summary>
    public bool HasCourts { get; init; }

    public override void Build(Blocks blocks, Block block) => blocks.Houses(block.Area, this, block.Walls);

    public HouseStyle Pick(Random dice)
    {
        if (Mix.Length == 1) return Mix[0].Style;
        float chance = 100 * dice.NextSingle();
        foreach (var (share, style) in Mix)
            if ((chance -= share) < 0) return style;
        return Mix[^1].Style;
    }

    public int UsualFloors(Random dice) => Floors.To - Floors.From < 2 ? Floors.From : dice.Next(Floors.From, Floors.To);
}

/// <summary>Something small on the pavement.</summary>
/// <param name="Aside">Metres from the row of trees towards the houses.</param>
public sealed record StreetItem(PropKind Kind, float Aside = 0)
{
    static readonly StreetItem bench = new(StreetThings.Bench, 0.3f), bin = new(StreetThings.Bin);

    /// <summary>Each place between trees and lamps gets one of these, or stays free.</summary>
    public static readonly IReadOnlyList<StreetItem?> Town = [bench, bench, bench, bin, new(StreetThings.Cabinet, 0.2f), new(StreetThings.Tub), new(CycleThings.Stand, 0.2f),
        new(StreetThings.Hydrant, -0.2f), new(StreetThings.Mail, 0.1f)];
}

/// <summary>What runs along the edge where the land meets water.</summary>
public enum Bank { Railing, Promenade, Moorings, Bare, River, Steps }

public enum MapCover { None, Trees, Roofs, Strips }

public readonly record struct MapInk(int Day, int Night, MapCover Cover = MapCover.None)
{
    public static readonly MapInk Green = new(0x7E9A5A, 0x12261F, MapCover.Trees), Pale = new(0xF0D9AE, 0x2A2C3C),
        Works = new(0xA89C98, 0x1A2136, MapCover.Roofs);
}
