namespace Quarv.Content;

/// <summary>By what one knows a tower from afar.</summary>
public enum Skyline { None, Blade, Stack, Lantern }

public sealed partial record HouseStyle
{
    public Skyline Skyline { get; init; }

    static readonly int[] Bronze = [0x8A7054, 0x9C8468, 0x7A6A5C], Sea = [0x5E8C94, 0x6E9CA8, 0x52808C], Ink = [0x5A6C80, 0x6C7E92, 0x4E5E74], Milk = [0xD8DEE0, 0xC8D2D6];

    /// <summary>Glass tubes hang on their fronts.</summary>
    public static readonly HouseStyle BrightTown = Town with { HasNeon = true, Lit = 0.5f }, BrightOffice = Office with { HasNeon = true, Lit = 0.5f };

    /// <summary>Cut off at a slant; boxes on boxes with gardens between them; eight sides and a crown of light.</summary>
    public static readonly HouseStyle Blade = new(CellRow.Curtain, 3.2f, 3.5f, 12, 46, Roof.Tower, 0.9f, 0, 0.34f, [.. Ink, .. Sea]) { Skyline = Skyline.Blade },
        Stack = new(CellRow.Curtain, 3.2f, 3.5f, 12, 36, Roof.Tower, 0.9f, 0, 0.4f, [.. Bronze, .. Milk]) { Skyline = Skyline.Stack },
        Lantern = new(CellRow.Curtain, 3.2f, 3.5f, 14, 42, Roof.Tower, 0.9f, 0, 0.36f, [.. Sea, .. Milk, .. Ink]) { Skyline = Skyline.Lantern };
}
