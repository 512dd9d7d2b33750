using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rides on both sides of a big wheel, booths behind them, and strings of bulbs.</summary>
public sealed class Fair(Site site)
{
    public static readonly string[] Words = ["WIN A BEAR", "CANDY FLOSS", "LUCKY CANS", "POPCORN"];

    /// <summary>Across the wheel and along it, as seen from its hub.</summary>
    static readonly (PropKind Kind, float Across, float Along, int Tint)[] rides =
    [
        (FairRides.Carousel, -19, 14, 0xC23B30), (FairRides.Slide, -18, -14, 0x2E7FA8), (FairRides.Swings, 19, -12, 0x3F8F6A), (FairRides.Ship, 18, 14, 0xB5482F),
    ];
    static readonly int[] paints = [0xC0392B, 0x2E6E8E, 0xD08A2E, 0x7A4A8A, 0x3F7F4F];

    public void Furnish(PathsD area)
    {
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Wheel" && area.Contains(place.Position)) is not { } wheel) return;
        float heading = wheel.Heading * MathF.PI / 180;
        Vector2 across = new(MathF.Sin(heading), MathF.Cos(heading)), along = new(across.Y, -across.X);
        foreach (var (kind, right, ahead, tint) in rides) Put(kind, right, ahead, tint);
        for (int i = 0; i < 8; i++)
        {
            int side = i % 2 * 2 - 1;
            float ahead = (i / 2 - 1.5f) * 13 + 0.5f;
            Put(FairThings.Booths[(i + i / 2) % 2], side * 30.5f, ahead, paints[i % paints.Length], site.Signs.Variant(Words[(i + i / 2) % 2 + i / 4 * 2]));
            if (i % 3 == 0) Put(FairThings.Balloons, side * 10, ahead + 4);
            else Put(StreetThings.Bench, side * 10.5f, ahead + 4);
            Put(StreetLights.Lantern, side * 9, ahead - 3);
            Put(StreetThings.Bin, side * 27, ahead + 5);
        }
        foreach (float ahead in (ReadOnlySpan<float>)[-30, 30, 43])
            foreach (float right in (ReadOnlySpan<float>)[-26, -11, 11, 26])
            {
                Put(StreetThings.Bed, right, ahead);
                if (Place(right, ahead) is var p && area.Contains(p)) site.Props.Plant(TreeKind.Palm, Ground(p), 7 + 2 * site.Dice.NextSingle(), site.Dice);
            }

        Vector2 Place(float right, float ahead) => wheel.Position + across * right + along * ahead;
        Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);

        // All look at the wheel.
        void Put(PropKind kind, float right, float ahead, int tint = 0xFFFFFF, float variant = 0)
        {
            if (Place(right, ahead) is var p && area.Contains(p)) site.Props.Add(kind, Ground(p), heading + (right > 0 ? MathF.PI : 0), 1, tint, variant);
        }
    }
}
