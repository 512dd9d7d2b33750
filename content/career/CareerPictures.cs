using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Pictures of the series that no mode has already.</summary>
static class CareerPictures
{
    public static readonly Artwork Clock = ModePictures.Draw(0xA8662A, 0x4E2417, at =>
    {
        at.Trees(16, 8);
        at.Road("M-90 88C0 96 20 60 50 52S100 60 120 40 150 4 230 8", 20);
        foreach (var (x, y) in ((float, float)[])[(22, 76), (66, 51), (112, 46)]) at.Zone(x, y, 11);
        at.Car(44, 56, -22, 0xFFFFFF, 20);
    });

    public static readonly Artwork Night = ModePictures.Draw(0x34307A, 0x0E1230, at =>
    {
        at.Blocks();
        foreach (int x in (int[])[-22, 28, 78, 128, 178]) at.Road($"M{x} -10V110", 13);
        foreach (int y in (int[])[24, 74]) at.Road($"M-90 {y}H230", 13);
        at.Route("M-90 74H78V24H230");
        at.Car(52, 77, 0, 0xF2B52B);
        at.Car(104, 21, 180, 0x8A4BE8);
    });
}
