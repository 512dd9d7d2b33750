using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Rows of the picture sheet, eight cells each: fronts, then grounds, traffic signs (two rows) and words. The shader asks the numbers of
/// shops and offices.</summary>
public enum CellRow { Shop, Stone, Office, Curtain, Modern, Warehouse, Mansard, Plaster, Entrance, Blank, Loft, Deco, Ground = FrontSheet.Grounds, Traffic = FrontSheet.Signs, Sign = FrontSheet.Words }

/// <summary>What a piece of the city is made of. The last three numbers mean something else for each material.</summary>
public readonly record struct Facing(Matter Matter, Color Colour, float P1 = 0, float P2 = 0, float P3 = 0)
{
    public static Facing Plain(int rgb, float gloss = 0, float glow = 0) => new(Matter.Plain, Rgb(rgb), glow, gloss);

    /// <summary>A light that shines by day and night, but only in copies of this variant.</summary>
    public static Facing Signal(int rgb, int variant) => new(Matter.Plain, Rgb(rgb), -4, -variant);

    /// <summary>Bark or earth.</summary>
    public static Facing Rough(int rgb) => Plain(rgb) with { P3 = -1 };

    /// <summary>Neither rain nor snow comes there.</summary>
    public Facing Sheltered => this with { P3 = P3 + 0.25f };

    /// <summary>On copies, only there while snow lies.</summary>
    public Facing InSnow => this with { P3 = P3 + 16 };

    /// <summary>On copies, gone while snow lies.</summary>
    public Facing InSummer => this with { P3 = P3 + 32 };

    /// <summary>On copies, only there in dry weather.</summary>
    public Facing InDry => this with { P3 = P3 + 48 };

    /// <summary>On copies, only there while it rains.</summary>
    public Facing InRain => this with { P3 = P3 + 128 };

    /// <summary>On copies, leaves that have no green of their own while snow lies.</summary>
    public Facing Falling => this with { P3 = P3 + 64 };

    public static Presence When(Matter matter, Vertex corner) =>
        matter is Matter.Plain or Matter.Grass or Matter.Leaves or Matter.Lattice or Matter.Thread ? Season((int)MathF.Floor((corner.Parameters.W + 2) / 16)) : Presence.Always;

    static Presence Season(int number) => number > 7 ? Presence.InRain : (Presence)(number & 3);

    /// <summary>A repeated picture: every cell picks its own variant, and <paramref name="lit"/> of the windows shine at night.</summary>
    public static Facing Cells(CellRow row, Color tint, float seed, float lit = 0) => new(Matter.Cell, tint, (int)row, seed, lit);

    /// <summary>A wall of glass that has posts at both ends, with so many windows between them.</summary>
    public Facing Between(float windows) => Matter == Matter.Cell && P1 == (int)CellRow.Curtain && P3 is >= 0 and < 1 ? this with { P3 = P3 + MathF.Round(windows) } : this;

    /// <summary>Hangs on a wall, and keeps its colour by night as that does.</summary>
    public Facing OnWall => this with { P1 = P1 + 0.001f };

    /// <param name="seed">Between 0.01 and 0.98. It picks the house's second colour, and who is at home.</param>
    public static Facing Picture(CellRow row, int variant, Color tint, float lit = 0, float seed = 0) => new(Matter.Cell, tint, (int)row, -1 - variant - seed, lit);

    /// <summary>The front of a shop that sells this.</summary>
    public static Facing Shop(Wares wares, Color tint, float lit) => Picture(CellRow.Shop, PictureSheet.ShopPicture(wares), tint, lit);

    /// <summary>Lamps at its foot light it by night, as one does with what a town is proud of.</summary>
    public Facing Floodlit(float strength) => Matter == Matter.Cell ? this with { P3 = -strength } : this with { P1 = strength };

    /// <summary>The same, with the colour of each copy laid over it; cells always take it.</summary>
    public Facing Tinted => this with { P3 = 1 };

    /// <summary>As parts of full light.</summary>
    public static Vector3 Light(int rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    public static Color Rgb(int rgb) => Colours.Hex(rgb);

    public Vector4 Parameters => new((float)Matter, P1, P2, P3);
}
