using Quarv.Engine;
using BodyRear = Quarv.Content.Rear;

namespace Quarv.Content;

/// <summary>From a row of the table to the numbers that the car builder wants.</summary>
public static class Shapes
{
    public static CarShape Of(CarRow car)
    {
        var pattern = Patterns.Of(car.BodyStyle);
        float length = (float)car.Length, width = (float)car.Width, height = (float)car.Height, wheelbase = (float)car.Wheelbase, radius = (float)car.WheelRadius;
        float up = height / pattern.Height, along = length / (pattern.Nose - pattern.End), between = wheelbase / pattern.Wheelbase;
        bool cargo = pattern.Rear == BodyRear.Cargo;
        float frontShare = pattern.FrontOverhang / (pattern.FrontOverhang + (cargo ? pattern.CargoOverhang : pattern.RearOverhang));
        float front = (length - wheelbase) * frontShare, back = length - wheelbase - front;
        var shape = pattern with
        {
            Name = car.Id, Doors = car.Type <= BodyType.Pickup ? car.Doors : pattern.Doors,
            Wheelbase = wheelbase, FrontOverhang = front, Width = width, Height = height,
            RearOverhang = cargo ? pattern.RearOverhang + pattern.Wheelbase - wheelbase : back, CargoOverhang = cargo ? back : 0,
            WheelRadius = radius, Clearance = pattern.Clearance * MathF.Min(up, 1.15f),
            TyreWidth = pattern.TyreWidth * (car.Power > 500 ? 1.12f : car.Year < 1975 ? 0.8f : 1),
            NoseHeight = pattern.NoseHeight * up, CowlHeight = pattern.CowlHeight * up, BeltHeight = pattern.BeltHeight * up, TailHeight = pattern.TailHeight * up,
            CowlBehindAxle = pattern.CowlBehindAxle * (pattern.CowlBehindAxle > 0 ? between : front / pattern.FrontOverhang),
            ScreenRun = pattern.ScreenRun * MathF.Sqrt(up * along), BackRun = pattern.BackRun * along, BackFromTail = pattern.BackFromTail * along,
            CarFace = Faces.Of(car),
        };
        return Wheels.Fit(Styled(Drawn(Aged(KeepRoofUp(shape), car), car.Maker), car), car);
    }

    /// <summary>The roof line runs on over a long rear window; with too much drop that window would sink into the boot.</summary>
    private static CarShape KeepRoofUp(CarShape shape)
    {
        float front = shape.CowlZ - shape.ScreenRun * 1.11f, back = shape.BackZ + shape.BackRun, peak = front + (back - front) * (0.35f + shape.RoofPeak);
        float share = (peak - shape.BackZ) / MathF.Max(peak - back, 0.05f);
        return shape with { RoofDrop = MathF.Min(shape.RoofDrop, (shape.Height - shape.TailHeight) * 0.22f / MathF.Max(2 * share - 1, 1)) };
    }

    /// <summary>Older cars are squarer and thinner, newer ones have high sides and big rims.</summary>
    private static CarShape Aged(CarShape shape, CarRow car) => car.Year switch
    {
        < 1980 => shape,
        < 2000 => shape with
        {
            NoseSquare = shape.NoseSquare * 1.5f, TailSquare = shape.TailSquare * 1.4f, FaceFlat = shape.FaceFlat * 1.2f, SideCurve = shape.SideCurve * 0.5f, Flare = shape.Flare * 0.5f,
            Flank = Flank.Slab, CowlHeight = shape.CowlHeight - 0.02f, BeltHeight = shape.BeltHeight - 0.03f, TailHeight = shape.TailHeight - 0.02f, RimShare = 0.66f,
        },
        >= 2018 when shape.Rear != BodyRear.Engine => shape with
        {
            BeltHeight = shape.BeltHeight + 0.012f, TailHeight = shape.TailHeight + 0.022f, ScreenRun = shape.ScreenRun * 1.05f, SideCurve = shape.SideCurve * 1.3f,
            RimShare = shape.RimShare + 0.02f, NoseHeight = shape.NoseHeight + 0.015f,
        },
        _ => shape,
    };

    /// <summary>Each maker's hand: how square its bodies are from above, what their sides are like.</summary>
    private static CarShape Drawn(CarShape shape, Maker maker)
    {
        var (square, flat, side, flank) = maker.Name switch
        {
            "Okapi" => (0.8f, 0.92f, 0.9f, Flank.Round),
            "Soraki" or "Zaffiro" => (1.1f, 1.05f, 1.0f, Flank.Low),
            "Severa" => (1.5f, 1.25f, 0.5f, Flank.Slab),
            "Tenkai" => (1.2f, 1.12f, 1.2f, Flank.Line),
            "Brannor" => (1.7f, 1.3f, 0.8f, Flank.Slab),
            "Norvik" => (1.6f, 1.3f, 0.7f, Flank.Line),
            "Kronberg" => (1.2f, 1.12f, 0.9f, Flank.Low),
            "Aldwin" => (0.8f, 0.94f, 1.0f, Flank.Round),
            "Monteva" => (0.9f, 0.95f, 0.8f, Flank.Round),
            "Lumen" => (1.0f, 1.15f, 0.5f, Flank.Low),
            "Solvane" => (0.8f, 0.95f, 1.1f, Flank.Round),
            _ => (1.1f, 1.05f, 1.1f, Flank.Line),
        };
        if (shape.Rear == BodyRear.Engine) shape = LowNose(shape, maker);
        return shape with { NoseSquare = MathF.Min(shape.NoseSquare * square, 34), TailSquare = MathF.Min(shape.TailSquare * square, 34), FaceFlat = MathF.Max(2.2f, shape.FaceFlat * flat), SideCurve = shape.SideCurve * side, Flank = shape.Flank == Flank.Line ? flank : shape.Flank };
    }

    private static CarShape LowNose(CarShape shape, Maker maker) => maker.Name switch
    {
        "Zaffiro" => shape with { NoseSquare = 11, FaceFlat = 3.5f, NoseHeight = shape.NoseHeight - 0.02f, ShoulderStep = 1.5f },
        "Solvane" => shape with { HoodVents = false, NoseHeight = shape.NoseHeight + 0.05f, FaceFlat = 2.7f, HoodCrown = 0.02f, RoofShare = shape.RoofShare + 0.04f },
        "Lumen" => shape with { HoodVents = false, NoseHeight = shape.NoseHeight + 0.03f, NoseSquare = 14, FaceFlat = 3.6f, HoodCrown = 0 },
        "Monteva" => shape with { HoodVents = false, NoseHeight = shape.NoseHeight + 0.06f, TailHeight = shape.TailHeight - 0.05f, TailSquare = 7 },
        "Brannor" => shape with { NoseSquare = 9, NoseHeight = shape.NoseHeight + 0.03f },
        _ => shape with { HoodVents = false, NoseSquare = 16, FaceFlat = 4 },
    };

    private static CarShape Styled(CarShape shape, CarRow car) => car.TrimLevel switch
    {
        TrimLevel.Smart => shape with { BrightWindows = true },
        TrimLevel.Sport => shape with { Flare = shape.Flare + 0.012f, Clearance = shape.Clearance - 0.01f },
        TrimLevel.Tuned => shape with { Flare = shape.Flare + 0.03f, Clearance = shape.Clearance - 0.025f, Wing = car.Type is BodyType.Hatch or BodyType.Coupe or BodyType.Super or BodyType.Open || shape.Wing },
        TrimLevel.Classic => shape with { BrightWindows = true, SideCurve = 0.8f },
        TrimLevel.TwoTone => shape with { TwoTone = true, BrightWindows = car.Type is not (BodyType.Super or BodyType.Open) },
        TrimLevel.Stripes => shape with { Stripes = true },
        TrimLevel.Service => shape with { Service = true },
        TrimLevel.Rugged => shape with { Cladding = MathF.Max(shape.Cladding, 0.07f), ArchGap = 0.07f, RoofRails = car.Type == BodyType.Suv },
        _ => shape,
    };
}
