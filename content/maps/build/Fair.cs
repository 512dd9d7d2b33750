using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Rides on both sides of a big wheel, booths behind them, a roller coaster at their back, and strings of flags over the way in the middle.</summary>
public sealed class Fair(Site site)
{
    public static readonly string[] Words = ["WIN A BEAR", "CANDY FLOSS", "LUCKY CANS", "POPCORN", "DODGEMS", "GHOST TRAIN"];

    /// <summary>Metres east and south of the wheel.</summary>
    static readonly (PropKind Kind, float East, float South, int Tint, string Word)[] rides =
    [
        (FairRides.Carousel, -19, 17, 0xC23B30, ""), (FairRides.Slide, -18, -16.5f, 0x2E7FA8, ""), (FairRides.Swings, 19, -16.5f, 0x3F8F6A, ""), (FairRides.Ship, 18, 17, 0xB5482F, ""),
        (FairHalls.Dodgems, -21.5f, 35.5f, 0x2E6E8E, "DODGEMS"), (FairHalls.Ghosts, 21, 36, 0x7A3A6A, "GHOST TRAIN"),
    ];

    /// <summary>Where one rests between them.</summary>
    static readonly (PropKind Kind, float East, float South, int Tint)[] between =
    [
        (MarketThings.IceCart, 2.5f, 15, 0xE88AA0), (StreetThings.Bin, 5.4f, 13.6f, 0xFFFFFF), (StreetThings.Tub, -3.4f, 14.6f, 0xE0484A), (StreetThings.Tub, -4.6f, 14.6f, 0xE0484A), (StreetThings.Bin, -11.6f, 24, 0xFFFFFF), (StreetThings.Bin, 12, 26, 0xFFFFFF), (FairThings.Balloons, -1, 30, 0xFFFFFF),
        (StreetThings.Bench, -11.8f, 27.5f, 0xFFFFFF), (StreetThings.Bench, -11.8f, 43, 0xFFFFFF), (StreetThings.Bench, 12.4f, 43, 0xFFFFFF), (StreetThings.Tub, -11.8f, 30, 0xE0484A), (StreetThings.Tub, 12.4f, 30, 0xE0484A), (StreetThings.Cabinet, -13.6f, 23.6f, 0xFFFFFF), (StreetThings.Cabinet, 13.6f, 24.4f, 0xFFFFFF),
    ];
    static readonly int[] paints = [0xC0392B, 0x2E6E8E, 0xD08A2E, 0x7A4A8A, 0x3F7F4F];

    public void Furnish(PathsD area)
    {
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Wheel" && area.Contains(place.Position)) is not { } wheel) return;
        foreach (var (kind, east, south, tint, word) in rides) Put(kind, east, south, tint, word == "" ? 0 : site.Signs.Variant(word));
        foreach (var (kind, east, south, tint) in between) Put(kind, east, south, tint);
        for (int i = 0; i < 8; i++)
        {
            int side = i % 2 * 2 - 1;
            float south = (i / 2 - 1.5f) * 13 + 0.5f, clear = south + 6 * MathF.Sign(south);
            Put(FairThings.Booths[(i + i / 2) % 2], side * 30.5f, south, paints[i % paints.Length], site.Signs.Variant(Words[(i + i / 2) % 2 + i / 4 * 2]));
            if (i % 3 == 0) Put(FairThings.Balloons, side * 10, clear);
            else Put(StreetThings.Bench, side * 10.5f, clear);
            Put(StreetLights.Lantern, side * 8, clear + 2.5f * MathF.Sign(south));
            Put(StreetThings.Bin, side * 27, south + 5);
            // Whoever bought something to eat sits between fair and market.
            for (int k = 0; k < 2; k++) Put(StreetThings.Cafe, side * (13 + 4.2f * (i / 2)), 47.8f + 3.4f * k, (i / 2 + k) % 2 == 0 ? 0xF0ECE0 : paints[i / 2]);
        }
        Coaster.Build(site, Place(0, -28));
        Flags();
        // From the cabinets to the rides beside them: none lies across the way.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) site.Props.Row(FairThings.Cable, Ground(Place(side * 14.3f, 24)), Ground(Place(side * 17.6f, 21.2f)), 1);
        for (int i = 0; i < 90; i++)
            if (Place(30 * (2 * site.Dice.NextSingle() - 1), 52 * site.Dice.NextSingle()) is var p && area.Contains(p)) site.Props.Add(FairThings.Litter, Ground(p), 6 * site.Dice.NextSingle());

        // To and fro over the way, from pole to pole.
        void Flags()
        {
            const float aside = 9.4f, apart = 14.4f, first = 14.5f;
            const int rows = 3;
            var up = FestivalThings.PoleHeight * Vector3.UnitY;
            for (int i = 0; i < rows; i++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    float south = first + apart * i;
                    Put(FestivalThings.Pole, side * aside, south);
                    if (side < 0) Hang(-aside, south, aside, south, i);
                    if (i + 1 < rows) Hang(side * aside, south, -side * aside, south + apart, i + 1);
                }

            void Hang(float east, float south, float toEast, float toSouth, int bulbs) =>
                site.Props.Hang(Ground(Place(east, south)) + up, Ground(Place(toEast, toSouth)) + up, 0.7f, i => i % 4 == 3 ? FestivalThings.Bulbs[bulbs % 4] : FestivalThings.Pennants);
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
