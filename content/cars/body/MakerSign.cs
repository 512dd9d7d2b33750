using System.Globalization;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The round sign of a maker, on nose, tail and steering wheel.</summary>
static class MakerSign
{
    public const float Radius = 0.036f;

    const string plain = "0,-18 70,-18 70,18 0,18";

    // Bright pieces of four corners each, "x,y" in percent of the radius; the left half mirrors the right one.
    static readonly Dictionary<Maker, string[]> signs = new()
    {
        [Makers.Okapi] = ["0,30 58,30 46,54 0,54", "0,-10 72,-10 70,14 0,14", "0,-54 46,-54 60,-30 0,-30"],
        [Makers.Severa] = ["0,62 0,18 34,-34 62,-34", "0,0 0,-34 22,-34 22,-34"],
        [Makers.Soraki] = ["0,72 0,0 16,16 16,16", "0,0 16,-16 72,0 16,16", "0,-72 16,-16 16,-16 0,0"],
        [Makers.Tenkai] = ["0,66 0,26 40,-26 62,-26", "0,-38 66,-38 58,-56 0,-56"],
        [Makers.Brannor] = ["0,-60 24,-20 24,10 0,10", "24,-20 72,30 52,52 24,10"],
        [Makers.Norvik] = ["0,74 0,-74 14,0 14,0", "22,-8 70,-8 70,8 22,8"],
        [Makers.Varden] = ["0,-70 0,-20 34,50 64,50"],
        [Makers.Kronberg] = ["0,-46 52,-46 52,-24 0,-24", "0,-14 16,-14 0,56 0,56", "20,-14 52,-14 60,36 60,36"],
        [Makers.Aldwin] = ["0,-40 12,-40 12,40 0,40", "18,10 78,22 64,40 18,30", "18,-14 70,-2 74,14 18,4", "18,-36 52,-26 64,-10 18,-20"],
        [Makers.Monteva] = ["0,-10 46,56 46,14 0,-48", "52,56 52,-48 66,-48 66,30"],
        [Makers.Zaffiro] = ["0,26 58,26 36,54 0,54", "0,-62 14,18 0,18 0,18", "6,-62 56,18 20,18 6,-62"],
        [Makers.Solvane] = ["0,-30 44,-30 30,4 0,16", "0,28 8,28 8,70 0,70", "24,22 32,16 58,46 50,54", "48,-4 52,-14 76,2 70,10"],
        [Makers.Lumen] = ["0,-7 76,-7 76,7 0,7"],
        [Makers.Gantor] = ["0,22 40,22 60,52 0,52", "0,-16 66,-16 66,12 0,12", "0,-54 58,-54 66,-26 0,-26"],
    };

    /// <param name="across">To the right of one who looks at it.</param>
    public static void Add(CarModel model, Maker? maker, Vector3 middle, Vector3 across, Vector3 up, CarPiece? piece = null)
    {
        Vector3 outwards = Vector3.Cross(up, across);
        SurfacePoint Placed(SurfacePoint p)
        {
            Vector3 On(Vector3 v) => across * v.X + up * v.Y + outwards * v.Z;
            return new(middle + On(p.Position), On(p.Normal));
        }
        // A lathe turns about x.
        Patch Facing(Patch patch) => patch.Map(p =>
            Placed(new(new(p.Position.Z, p.Position.Y, p.Position.X), new(p.Normal.Z, p.Normal.Y, p.Normal.X))));
        model.Add(CarSlot.Chrome, Facing(Solids.Lathe(28, true, (Radius * 0.80f, 0.002f), (Radius * 0.86f, 0.007f), (Radius * 0.94f, 0.0075f),
            (Radius, 0.004f), (Radius, -0.006f))), piece);
        model.Add(CarSlot.Gloss, Facing(Solids.Lathe(20, false, (0.0005f, 0.003f), (Radius * 0.82f, 0.003f))), piece);
        Patch figure = new();
        foreach (string corners in maker is null ? [plain] : signs[maker])
        {
            SurfacePoint[] at = [.. corners.Split(' ').Select(point => point.Split(','))
                .Select(point => new SurfacePoint(new(Percent(point[0]), Percent(point[1]), 0.005f), new(0, 0.2f, 0.98f)))];
            Vector3 first = at[2].Position - at[0].Position, second = at[3].Position - at[1].Position;
            if (first.X * second.Y < first.Y * second.X) figure.Quad(at[0], at[1], at[2], at[3]);
            else figure.Quad(at[3], at[2], at[1], at[0]);
        }
        figure.Add(figure.Mirrored());
        model.Add(CarSlot.Chrome, figure.Map(Placed), piece);
    }

    static float Percent(string number) => float.Parse(number, CultureInfo.InvariantCulture) / 100 * Radius * 0.85f;
}
