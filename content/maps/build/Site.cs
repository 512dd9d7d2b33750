using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One part of a world in the making: what it adds, and dice of its own, so that parts can be made side by side.</summary>
public sealed class Site
{
    public RoadNetwork Network { get; }
    public WorldPlan Plan => Network.Plan;
    public SignBook Signs { get; }
    public Random Dice { get; }

    /// <summary>Seen from everywhere.</summary>
    public CityMesh Mesh { get; }

    /// <summary>What lies under all the rest.</summary>
    public CityMesh Earth { get; }

    /// <summary>Parapets and bay windows: from the other end of a town they are less than a point of the picture.</summary>
    public CityMesh Trim { get; }

    /// <summary>Ledges and the like, seen from the same streets only.</summary>
    public CityMesh Detail { get; }

    public PropList Props { get; } = new();

    /// <summary>Numbers of the shops that were named last.</summary>
    public List<(Vector2 At, int Name)> ShopsBefore { get; } = [];

    public List<Vector2> Awnings { get; } = [];

    /// <summary>Yards and the ways to them: what other parts have planted there goes.</summary>
    public List<(Vector2 At, float Room)> Yards { get; } = [];

    /// <summary>Where cars stand already, which they are, their paint and their number plate.</summary>
    internal List<(Vector3 Place, PropKind Kind, int Paint, int Plate)> Parked { get; } = [];

    /// <summary>Light that falls out of shops and doors.</summary>
    public List<Lamp> Lamps { get; } = [];

    /// <summary>Outlines of what one cannot drive through, with the height of its top.</summary>
    public List<Solid> Solids { get; } = [];

    public Site(RoadNetwork network, SignBook signs, int number)
    {
        (Network, Signs) = (network, signs);
        Dice = new(Plan.Seed * 7919 + number);
        Mesh = new(128, network.Layout.Ground, Plan.Size);
        Earth = new(320, network.Layout.Ground, Plan.Size);
        Trim = new(128, network.Layout.Ground, Plan.Size, 1000);
        Detail = new(64, network.Layout.Ground, Plan.Size, 240);
    }

    /// <summary>An upright block that cars cannot drive through; its width lies across the heading.</summary>
    public void Block(Vector2 middle, float heading, float width, float depth, float low, float high)
    {
        Vector2 forward = new Vector2(MathF.Sin(heading), MathF.Cos(heading)) * depth / 2,
            right = new Vector2(MathF.Cos(heading), -MathF.Sin(heading)) * width / 2;
        Solids.Add(new([middle - right - forward, middle + right - forward, middle + right + forward, middle - right + forward], low, high));
    }

    /// <summary>Takes over all that the parts have made, in their order.</summary>
    public void Take(IReadOnlyList<Site> parts) => Parallel.Invoke(
        () => Mesh.Take([.. parts.Select(part => part.Mesh)]),
        () => Earth.Take([.. parts.Select(part => part.Earth)]),
        () => Trim.Take([.. parts.Select(part => part.Trim)]),
        () => Detail.Take([.. parts.Select(part => part.Detail)]),
        () =>
        {
            foreach (var part in parts)
            {
                Props.Copies.AddRange(part.Props.Copies);
                Lamps.AddRange(part.Lamps);
                Solids.AddRange(part.Solids);
            }
        });
}

/// <summary>An upright body over an outline that runs anticlockwise.</summary>
public readonly record struct Solid(Vector2[] Outline, float Low, float High)
{
    /// <summary>Metres from window to window along its fronts, or from column to column.</summary>
    public float Windows { get; init; }
}
