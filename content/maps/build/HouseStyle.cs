namespace Quarv.Content;

public enum Roof { Tiles, Terrace, Mansard, Attic, Tower, Steps }

/// <summary>The numbers and colours that make houses of one kind look related.</summary>
public sealed partial record HouseStyle(CellRow Upper, float WindowSpacing, float FloorHeight, int FewestFloors, int MostFloors,
    Roof Roof, float Shops, float Balconies, float Lit, int[] Walls, float Pitch = 0.42f, int[]? OwnTiles = null)
{
    public const float GroundFloor = 4.2f, ShopWidth = 4.4f;

    /// <summary>Windows stand out from the front, and stairs lead to a door beside the garage.</summary>
    public bool HasBays { get; init; }

    static readonly int[] Terracotta = [0xB9653F, 0xC4744A, 0xA9583A], Weathered = [0x9C5A42, 0x8A5646, 0x7C5C50, 0xA66A4A, 0x6F6866, 0x935040],
        Soot = [0x4A4648, 0x56494A, 0x3F454C];

    public int[] Tiles => OwnTiles ?? Terracotta;

    static readonly int[] Pastel = [0xF0D9A8, 0xE8B98A, 0xF3E7CF, 0xD99A78, 0xE9C4B0, 0xF6EFE0, 0xCFD8C0, 0xE6CF8E];
    static readonly int[] Painted = [0x9CC4C0, 0xE7B7A0, 0xF1D58C, 0xB7A6CF, 0xF4EDE0, 0x8FB08A, 0xD98C84, 0x8FA9CE, 0xE9D9B8, 0xC9D9A4];
    static readonly int[] Pale = [0xFAF7EF, 0xF3EDE0, 0xE9E6DE, 0xF6E9D6];
    static readonly int[] Stone = [0xE3D7BF, 0xD8CBB2, 0xCFC6B6, 0xE6DECF];
    static readonly int[] Cool = [0xDDE3E6, 0xC9D2D6, 0xEDEBE6, 0xB9C4C9];
    static readonly int[] Glass = [0x9FC4D4, 0x8FB4B0, 0xB8CCD8, 0x7E9CB4, 0xC8B890, 0xA8B8C8];
    static readonly int[] Brick = [0xB5694C, 0xA85E47, 0xC07F5C, 0xD6CDBF];
    static readonly int[] Timber = [0xF2E4C6, 0xE8D3AE, 0xDDB98E, 0xEFE6D4, 0xC98F6A, 0xD9CFAE, 0xE5C39A];
    static readonly int[] Sooty = [0x7E4E40, 0x6E4638, 0x84604E, 0x5F4A44, 0x8E6A54];

    public static readonly HouseStyle Old = new(CellRow.Plaster, 2.9f, 3.2f, 3, 6, Roof.Tiles, 0.6f, 0.5f, 0.35f, Pastel);
    public static readonly HouseStyle Flats = new(CellRow.Modern, 3.4f, 3.1f, 3, 7, Roof.Attic, 0.5f, 0.6f, 0.4f, Pale);
    public static readonly HouseStyle Town = new(CellRow.Stone, 2.8f, 3.6f, 3, 8, Roof.Terrace, 0.9f, 0.35f, 0.35f, Stone);
    public static readonly HouseStyle Palace = new(CellRow.Stone, 2.8f, 3.7f, 3, 6, Roof.Mansard, 0.85f, 0.6f, 0.35f, Stone);
    public static readonly HouseStyle Office = new(CellRow.Office, 3.2f, 3.5f, 6, 14, Roof.Terrace, 0.8f, 0, 0.3f, Cool);
    public static readonly HouseStyle Hotel = new(CellRow.Modern, 3.4f, 3.1f, 4, 9, Roof.Attic, 0.8f, 0.95f, 0.5f, Pale);
    public static readonly HouseStyle Shed = new(CellRow.Warehouse, 4.2f, 4.2f, 1, 2, Roof.Terrace, 0, 0, 0.15f, Brick);
    public static readonly HouseStyle Gabled = new(CellRow.Plaster, 2.7f, 2.9f, 1, 3, Roof.Tiles, 0.55f, 0.05f, 0.4f, Timber, 0.95f, Weathered);
    public static readonly HouseStyle Tower = new(CellRow.Curtain, 3.2f, 3.5f, 8, 30, Roof.Tower, 0.9f, 0, 0.3f, Glass);
    public static readonly HouseStyle Slab = new(CellRow.Office, 3.2f, 3.5f, 8, 20, Roof.Tower, 0.9f, 0, 0.28f, Cool);
    public static readonly HouseStyle Villa = new(CellRow.Plaster, 3, 3, 0, 1, Roof.Tiles, 0, 0.3f, 0.5f, Pastel, 0.5f);
    public static readonly HouseStyle Cottage = new(CellRow.Plaster, 2.8f, 2.8f, 0, 1, Roof.Tiles, 0.28f, 0, 0.5f, Timber, 0.9f, Weathered);
    public static readonly HouseStyle Works = new(CellRow.Warehouse, 4.2f, 4.2f, 1, 4, Roof.Tiles, 0, 0, 0.3f, Sooty, 0.6f, Soot);
    public static readonly HouseStyle Tenement = new(CellRow.Stone, 2.8f, 3.2f, 2, 4, Roof.Tiles, 0.2f, 0, 0.35f, Sooty, 0.7f, Soot);

    public static readonly HouseStyle Wooden = new(CellRow.Plaster, 2.5f, 3.1f, 1, 3, Roof.Attic, 0.12f, 0, 0.45f, Painted) { HasBays = true };

    /// <summary>Small and made of boards, none like its neighbour.</summary>
    public static readonly HouseStyle Boarded = new(CellRow.Plaster, 2.8f, 2.8f, 0, 1, Roof.Tiles, 0, 0, 0.45f, Painted, 0.75f, [0xB0593A, 0xA04F38, .. Weathered]);

    static readonly int[] Earth = [0xD8A878, 0xC98F62, 0xE6C49A, 0xEAD8B8, 0xB97C56, 0x9FB8AC];

    /// <summary>Thick walls of earth under flat roofs.</summary>
    public static readonly HouseStyle Adobe = new(CellRow.Plaster, 3.6f, 3, 0, 0, Roof.Terrace, 0, 0, 0.4f, Earth);

    /// <summary>Only towers stand out from their neighbours.</summary>
    public int Extra(Random dice) => Roof == Roof.Tower ? dice.Next(-5, 14) : Upper == CellRow.Office ? dice.Next(2, 6) : 0;
}
