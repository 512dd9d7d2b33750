using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The factory colours of a car.</summary>
static class CarFinishes
{
    static readonly Vector3[] calipers = [new(0.55f, 0.02f, 0.015f), new(0.62f, 0.40f, 0.01f), new(0.01f, 0.07f, 0.36f), new(0.50f, 0.10f, 0.01f),
        new(0.55f, 0.02f, 0.015f)];
    static readonly Vector3[] leathers = [new(0.022f, 0.022f, 0.024f), new(0.20f, 0.085f, 0.035f), new(0.16f, 0.012f, 0.012f),
        new(0.42f, 0.36f, 0.28f), new(0.10f, 0.10f, 0.105f)];

    public static Finishes Of(CarPiece piece, CarRow car)
    {
        Finishes finishes = new() { Pictures = piece switch {
            CarPiece.Plates => CarPictures.ParkedPlates, CarPiece.Cabin => CarPictures.Cabin,
            CarPiece.Body => MakerNames.Sheet, _ => null } };
        var slots = CarRows.Of(piece, car.Id);
        for (int row = 0; row < slots.Length; row++) finishes.Set(row, Stock(slots[row], car));
        int paint = Array.IndexOf(slots, CarSlot.Paint);
        // A hood of its own comes in black.
        if (piece == CarPiece.Hood) finishes.Set(paint, Stock(CarSlot.Gloss, car));
        if (paint < 0) return finishes;
        finishes.Shade(Array.IndexOf(slots, CarSlot.Seam), paint, 0.32f);
        finishes.Shade(Array.IndexOf(slots, CarSlot.SeamEdge), paint, 0.6f);
        finishes.Shade(Array.IndexOf(slots, CarSlot.SeamLight), paint, 1.3f);
        finishes.Shade(Array.IndexOf(slots, CarSlot.SecondSeam), Array.IndexOf(slots, CarSlot.SecondPaint), 0.32f);
        if (piece != CarPiece.Body) return finishes;
        // The name of the maker stands on the dark panel between the lamps, if there is one.
        int ground = Faces.Of(car).TailPanel is not null ? Array.IndexOf(slots, CarSlot.Gloss) : paint;
        finishes.Letter(Array.IndexOf(slots, CarSlot.Letter), ground, MakerNames.RowOf(car.Maker));
        return finishes;
    }

    /// <summary>Gives plates one of the known numbers.</summary>
    public static void Number(Finishes plates, CarRow car, int number)
    {
        var rows = CarRows.Of(CarPiece.Plates, car.Id);
        foreach (var slot in (ReadOnlySpan<CarSlot>)[CarSlot.Plate, CarSlot.PlateBand])
            plates.Set(Array.IndexOf(rows, slot), Stock(slot, car) with { Picture = 1 + number });
    }

    public static Finish Stock(CarSlot slot, CarRow car) => slot switch
    {
        CarSlot.Paint => Painted(car.FactoryPaint.Colour()),
        CarSlot.SecondPaint => new(SecondColour.Of(car), 1, 0.2f, 0.3f),
        CarSlot.Trim => new(new(0.018f), 0.10f),
        CarSlot.Gap => new(new(0.003f)),
        CarSlot.Seam or CarSlot.SecondSeam => new(default),
        CarSlot.SeamLight => new(default, 0.2f),
        CarSlot.SeamEdge => new(default, 0.08f), // Thinner than a point from afar, it must not flash.
        CarSlot.Chrome => new(new(0.80f, 0.82f, 0.85f), 1, 0.95f, 0.05f),
        CarSlot.Mirror => new(new(0.15f, 0.16f, 0.18f), 1, 0.9f, 0.02f),
        CarSlot.Gloss => new(new(0.005f), 1),
        CarSlot.Letter => new(default),
        CarSlot.Interior => new(new(0.043f, 0.042f, 0.043f), 0.06f),
        CarSlot.Lining => new(new(0.20f, 0.207f, 0.215f)),
        CarSlot.LampBowl => new(new(0.022f, 0.024f, 0.028f), 0.5f, 0.15f, 0.1f),
        CarSlot.HeadLamp => new(new(0.66f, 0.69f, 0.74f), 1, 0.5f, 0.1f, Glow: new(0.10f)),
        CarSlot.Blinker or CarSlot.BlinkerLeft => new(new(0.45f, 0.22f, 0.04f), 1, 0.3f, 0.1f),
        CarSlot.Beacon => new(new(0.01f, 0.05f, 0.6f), 1, 0.2f, Glow: new(0.01f, 0.04f, 0.5f)),
        CarSlot.BeaconRed => new(new(0.6f, 0.02f, 0.01f), 1, 0.2f, Glow: new(0.35f, 0.005f, 0.005f)),
        CarSlot.DarkGlass => new(new(0.010f, 0.012f, 0.014f), 1, Cover: 0.98f), // No snow lies on it.
        CarSlot.TailLens => new(new(0.05f, 0.001f, 0.002f), 0.5f),
        CarSlot.TailLamp => new(new(0.42f, 0.008f, 0.008f), 0.5f, Glow: new(0.20f, 0.003f, 0.003f)),
        CarSlot.BrakeLamp => new(new(0.15f, 0.003f, 0.003f), 0.5f, Glow: new(0.03f, 0, 0)),
        CarSlot.Reverse => new(new(0.15f, 0.13f, 0.13f), 0.5f),
        CarSlot.TailBlinker or CarSlot.TailBlinkerLeft => new(new(0.20f, 0.040f, 0.006f), 1),
        CarSlot.Glass => new(new(0.006f, 0.008f, 0.009f), 1, Cover: 0.64f),
        CarSlot.LampGlass => new(new(0.02f), 0.6f, Cover: 0.03f),
        CarSlot.Plate or CarSlot.PlateBand => new(new(0.9f), 0.5f, Picture: 1 + Shapes.Hash(car.Id, 32) % 8),
        CarSlot.Rim => new(new(0.36f, 0.37f, 0.39f), 0.6f, 0.7f, 0.25f),
        CarSlot.DarkRim => new(new(0.025f, 0.026f, 0.028f), 0.7f, 0.5f, 0.2f),
        CarSlot.Tyre => new(new(0.024f, 0.024f, 0.026f)),
        CarSlot.WhiteWall => new(new(0.62f, 0.61f, 0.58f), 0.1f),
        CarSlot.Disc => new(new(0.16f), 0.2f, 0.5f, 0.3f),
        CarSlot.Caliper => new(car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? calipers[Shapes.Hash(car.Id, 30) % calipers.Length]
            : new(0.12f, 0.125f, 0.13f), 0.6f),
        CarSlot.Leather => new(car.Year < 1990 && car.TrimLevel == TrimLevel.Plain ? leathers[0]
            : leathers[Shapes.Hash(car.Id, 31) % leathers.Length], 0.12f),
        CarSlot.Wood => new(new(0.42f, 0.27f, 0.13f)),
        CarSlot.Bark => new(new(0.085f, 0.055f, 0.036f)),
        CarSlot.Cloth => new(new(0.05f, 0.05f, 0.053f)),
        CarSlot.Accent => car.TrimLevel switch
        {
            TrimLevel.Smart or TrimLevel.TwoTone or TrimLevel.Classic => new(new(0.13f, 0.05f, 0.018f), 0.9f),
            TrimLevel.Sport or TrimLevel.Tuned => new(new(0.03f, 0.032f, 0.035f), 1, 0.3f, 0.2f),
            _ => new(new(0.30f, 0.31f, 0.32f), 0.4f, 0.6f, 0.35f),
        },
        CarSlot.Screen => new(new(0.004f), 1, Glow: new(0.8f), Picture: CarPictures.ScreenOf(car)),
        _ => new(new(0.85f), 0.6f, Glow: new(0.8f), Picture: CarPictures.DialsOf(car)),
    };

    public static Finish Painted(Vector3 colour) => new(colour, 1, 0.28f, 0.30f);
}
