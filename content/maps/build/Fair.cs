using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rides on both sides of a big wheel, booths behind them, and strings of bulbs.</summary>
public sealed class Fair(Site site)
{
    public static readonly string[] Words = ["WIN A BEAR", "CANDY FLOSS", "LUCKY CANS", "POPCORN"];

    /// <summary>Metres east and south of the wheel.</summary>
    static readonly (PropKind Kind, float East, float South, int Tint)[] rides =
    [
        (FairRides.Carousel, -19, 17, 0xC23B30), (FairRides.Slide, -18, -17, 0x2E7FA8), (FairRides.Swings, 19, -17, 0x3F8F6A), (FairRides.Ship, 18, 17, 0xB5482F),
    ];
    static readonly int[] paints = [0xC0392B, 0x2E6E8E, 0xD08A2E, 0x7A4A8A, 0x3F7F4F];

    public void Furnish(PathsD area)
    {
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Wheel" && area.Contains(place.Position)) is not { } wheel) return;
        foreach (var (kind, east, south, tint) in rides) Put(kind, east, south, tint);
        for (int i = 0; i < 8; i++)
        {
            int side = i % 2 * 2 - 1;
            float south = (i / 2 - 1.5f) * 13 + 0.5f, clear = south + 6 * MathF.Sign(south);
            Put(FairThings.Booths[(i + i / 2) % 2], side * 30.5f, south, paints[i % paints.Length], site.Signs.Variant(Words[(i + i / 2) % 2 + i / 4 * 2]));
            if (i % 3 == 0) Put(FairThings.Balloons, side * 10, clear);
            else Put(StreetThings.Bench, side * 10.5f, clear);
            Put(StreetLights.Lantern, side * 8, clear + 2.5f * MathF.Sign(south));
            Put(StreetThings.Bin, side * 27, south + 5);
        }
        foreach (float south in (ReadOnlySpan<float>)[-30, 30, 43])
            foreach (float east in (ReadOnlySpan<float>)[-26, -11, 11, 26])
            {
                Put(StreetThings.Bed, east, south);
                if (Place(east, south) is var p && area.Contains(p)) site.Props.Plant(TreeKind.Palm, Ground(p), 7 + 2 * site.Dice.NextSingle(), site.Dice);
            }

        Vector2 Place(float east, float south) => wheel.Position + new Vector2(east, -south);
        Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);

        // All look at the way in the middle.
        void Put(PropKind kind, float east, float south, int tint = 0xFFFFFF, float variant = 0)
        {
            if (Place(east, south) is var p && area.Contains(p)) site.Props.Add(kind, Ground(p), east > 0 ? -MathF.PI / 2 : MathF.PI / 2, 1, tint, variant);
        }
    }
}
