using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What covers a piece of land: how it looks, and how it drives.</summary>
/// <param name="Tile">Metres after which the picture repeats.</param>
/// <param name="Slack">How far the ground may bend away before an edge is halved.</param>
public sealed record Paving(Facing Look, GroundKind Ground, float Tile = 1, float Slack = 0.035f)
{
    /// <summary>What the shader draws where little grows: none, stones, sand or clay.</summary>
    public Soil Soil { get; init; }

    /// <summary>Whether nobody mows it: high grass stands in company, and steep ground shows the earth.</summary>
    public bool IsWild { get; init; }

    /// <summary>From the world to the picture that lies there.</summary>
    public Matrix3x2 Lies { get; init; } = Matrix3x2.Identity;

    public Vector2 Texture(Vector2 place) => Vector2.Transform(place, Lies) / Tile;

    public static readonly Paving Asphalt = new(new Facing(Matter.Asphalt, Color.White), GroundKind.Asphalt);

    /// <summary>Two rows of bays, head to head along the middle of what it covers.</summary>
    public static readonly Paving Lot = Asphalt with { Look = Asphalt.Look with { P3 = 256 } };

    public static readonly Paving Cobbles = new(Picture(5, 0x8E8579), GroundKind.Cobbles, 1.15f);
    /// <summary>The same stones laid evenly, as patterns on squares.</summary>
    public static readonly Paving Setts = Cobbles with { Ground = GroundKind.Concrete };

    public static readonly Paving KerbStone = new(Facing.Plain(0xB4AFA5) with { P3 = 2 }, GroundKind.Concrete);
    public static readonly Paving Trodden = new(Facing.Plain(0xB4784C), GroundKind.DryEarth);
    public static readonly Paving Slabs = new(Picture(0, 0xAEA699), GroundKind.Concrete, 2.4f);
    public static readonly Paving Yard = new(Picture(0, 0xA8A294), GroundKind.Concrete, 2.4f, 0.08f);
    public static readonly Paving Forecourt = new(Picture(4, 0xB4A58E), GroundKind.Concrete, 5);
    public static readonly Paving Square = new(Picture(1, 0x9E9484), GroundKind.Concrete, 2.7f);
    public static readonly Paving Promenade = new(Picture(1, 0xBCB09A), GroundKind.Concrete, 3);
    public static readonly Paving Dock = new(Picture(4, 0x9C9A94), GroundKind.Concrete, 6);
    public static readonly Paving Path = new(Picture(1, 0xE2D2AE), GroundKind.Gravel, 3);
    /// <summary>Without joints, for narrow ways that lead anywhere.</summary>
    public static readonly Paving Gravel = new(Facing.Rough(0xCDBE9E), GroundKind.Gravel);
    public static readonly Paving Turf = new(new Facing(Matter.Grass, Facing.Rgb(0x5E8A42)), GroundKind.Grass), DarkTurf = new(new Facing(Matter.Grass, Facing.Rgb(0x4E7A38)), GroundKind.Grass);
    public static readonly Paving Lawn = new(new Facing(Matter.Grass, Facing.Rgb(0x607240), P3: 1), GroundKind.Grass, Slack: 0.08f), DryLawn = new(new Facing(Matter.Grass, Facing.Rgb(0x6C7049)), GroundKind.Grass, Slack: 0.08f);
    public static readonly Paving Ballast = new(Picture(4, 0x6E665C), GroundKind.Gravel, 4);
    public static readonly Paving Grass = new(new Facing(Matter.Grass, Facing.Rgb(0x626D45)), GroundKind.Grass, Slack: 0.08f) { IsWild = true };
    public static readonly Paving Woods = new(new Facing(Matter.Grass, Facing.Rgb(0x5C6640)), GroundKind.Grass, Slack: 0.13f) { IsWild = true };
    public static readonly Paving Field = new(new Facing(Matter.Grass, Facing.Rgb(0xA08A5C)), GroundKind.Grass, Slack: 0.12f);
    public static readonly Paving Sand = new(new Facing(Matter.Grass, Facing.Rgb(0xF0DDB0)), GroundKind.Sand, Slack: 0.08f);

    /// <summary>Sand beside water, and the grass that it runs out into higher up.</summary>
    public static readonly Paving Shore = Grass with { Ground = GroundKind.Sand };

    public static readonly Paving Needles = Earth(0x56563A), Scree = Earth(0x74725A) with { IsWild = true }, Trampled = Earth(0x728040);
    public static readonly Paving Wheat = Sown(0xBFA55E), Rape = Sown(0xA8A044), Ploughed = Sown(0x6B5440, 2), Clover = Sown(0x5C7A40, 3), Stubble = Sown(0xA8966A);

    /// <summary>What grows in fields; the second ones have their rows along z.</summary>
    public static readonly Paving[] Crops = [Wheat, Clover, Rape, Stubble, Ploughed, Grass], Across = [.. Crops.Select(crop => crop with { Look = crop.Look with { P2 = -crop.Look.P2 } })];

    /// <summary>Of the desert.</summary>
    public static readonly Paving Flats = Earth(0xBF8C64) with { Soil = Soil.Stones, Ground = GroundKind.DryEarth }, RedEarth = Earth(0xB26A45) with { Soil = Soil.Stones, Ground = GroundKind.DryEarth },
        Dune = new(new Facing(Matter.Grass, Facing.Rgb(0xDFA66C)), GroundKind.Sand, Slack: 0.08f) { Soil = Soil.Sand }, Clay = Earth(0xDCCAA8) with { Soil = Soil.Clay, Ground = GroundKind.Clay };

    public static readonly Paving Silt = Flats with { Look = new(Matter.Grass, Facing.Rgb(0xCFAE84)) }, Ruddy = Flats with { Look = new(Matter.Grass, Facing.Rgb(0xB97B54)) };

    /// <summary>What covers open land; the number of each is its place here.</summary>
    public static readonly Paving[] Soft = [Grass, Woods, Field, Sand, Needles, Scree, Trampled, Wheat, Rape, Ploughed, Clover, Stubble, Flats, RedEarth, Dune, Clay, Silt, Shore, Lawn, .. Across[..^1], Ruddy];

    /// <param name="how">Drilled, ploughed, or mown to and fro.</param>
    static Paving Sown(int colour, int how = 1) => new(new Facing(Matter.Grass, Facing.Rgb(colour), 0, how), GroundKind.Grass, Slack: 0.08f);

    static Paving Earth(int colour) => new(new Facing(Matter.Grass, Facing.Rgb(colour)), GroundKind.Grass, Slack: 0.08f);

    /// <summary>As the corners of open land carry it: how stony or sandy, and how much is clay; less than nothing where grass grows wild.</summary>
    public Vector2 Bareness => IsWild ? new(-1, 0) : Soil switch { Soil.Stones => new(1, 0), Soil.Sand => new(2, 0), Soil.Clay => new(1, 1), _ => default };

    static Facing Picture(int variant, int colour) => Facing.Picture(CellRow.Ground, variant, Facing.Rgb(colour));
}

public enum Soil { Grown, Stones, Sand, Clay }
