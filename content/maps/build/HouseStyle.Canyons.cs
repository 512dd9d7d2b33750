namespace Quarv.Content;

public sealed partial record HouseStyle
{
    /// <summary>Floors that rise straight from the pavement; what is higher stands back from the street.</summary>
    public int StreetWall { get; init; } = 1000;

    /// <summary>Iron stairs lead down its front.</summary>
    public bool HasStairs { get; init; }

    /// <summary>Bars and theatres below, and their signs up to the fourth floor.</summary>
    public bool HasNeon { get; init; }

    static readonly int[] Bricks = [0x9C4A36, 0x84402F, 0xA65C40, 0x6E3A30, 0xB5754C, 0xC29A6C, 0x8C5844, 0x7A4B3C],
        Browns = [0x7A5140, 0x8A5E48, 0x6B4A3E, 0x9A6E54, 0xA98868], Lime = [0xD8CDB8, 0xCABFA8, 0xE2D8C4, 0xBDB2A0, 0xC9B08C, 0xB89A7C],
        Crafted = [0xCFC4B0, 0xB8A68C, 0xD9CCB2, 0xA88E74, 0x9C7C66, 0xC4B8A6, 0xE0D6C4];

    public static readonly HouseStyle Loft = new(CellRow.Loft, 2.6f, 3.5f, 4, 8, Roof.Steps, 0.8f, 0, 0.35f, Bricks) { HasStairs = true };
    public static readonly HouseStyle Row = new(CellRow.Loft, 2.2f, 3.1f, 2, 4, Roof.Steps, 0.15f, 0, 0.45f, Browns) { HasStairs = false };
    public static readonly HouseStyle Block = new(CellRow.Stone, 2.7f, 3.5f, 7, 20, Roof.Steps, 0.95f, 0, 0.35f, Lime) { StreetWall = 9 };
    public static readonly HouseStyle Crown = new(CellRow.Deco, 2.9f, 3.6f, 12, 60, Roof.Steps, 0.95f, 0, 0.38f, Crafted) { StreetWall = 11 };

    public static readonly HouseStyle Theatre = Block with { FewestFloors = 9, HasNeon = true, Lit = 0.5f }, Showy = Crown with { HasNeon = true, Lit = 0.5f };
}
