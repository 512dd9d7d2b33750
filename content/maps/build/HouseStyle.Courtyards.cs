namespace Quarv.Content;

public sealed partial record HouseStyle
{
    static readonly int[] Cheerful = [0xF2C14E, 0xE98A5B, 0xF6EDDC, 0x8FBFA8, 0xF3D9C0, 0x7FA7C4, 0xEFE6D0, 0xD9756A], Linen = [0xF7F3EA, 0xEFE9DC, 0xFBF8F2, 0xE4EDEA],
        Clay = [0xC26A44, 0xB85C3C, 0xA8563E];

    /// <summary>Low houses of a town that is not old yet: gables in strong colours, and white cubes with roof gardens.</summary>
    public static readonly HouseStyle Gable = new(CellRow.Plaster, 2.9f, 2.9f, 1, 3, Roof.Tiles, 0.14f, 0.45f, 0.5f, Cheerful, 0.8f, Clay),
        Cube = new(CellRow.Modern, 3.4f, 3f, 1, 3, Roof.Attic, 0.2f, 0.75f, 0.5f, Linen);
}
