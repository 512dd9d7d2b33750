using System.Numerics;

namespace Quarv.Content;

/// <summary>From a row of the table to the numbers that the builder wants.</summary>
static partial class Shapes
{
    public static CarShape Of(CarRow car)
    {
        var pattern = Patterns.Of(car.BodyStyle);
        float length = (float)car.Length, height = (float)car.Height, wheelbase = (float)car.Wheelbase;
        float up = height / pattern.Height, along = length / (pattern.Nose - pattern.End), between = wheelbase / pattern.Wheelbase;
        bool cargo = pattern.Rear == Rear.Cargo;
        float frontShare = pattern.FrontOverhang / (pattern.FrontOverhang + (cargo ? pattern.CargoOverhang : pattern.RearOverhang));
        float front = (length - wheelbase) * frontShare, back = length - wheelbase - front;
        var shape = pattern with
        {
            Name = car.Id, Doors = car.Type <= BodyType.Pickup ? car.Doors : pattern.Doors,
            Wheelbase = wheelbase, FrontOverhang = front, Width = (float)car.Width, Height = height,
            RearOverhang = cargo ? pattern.RearOverhang + pattern.Wheelbase - wheelbase : back, CargoOverhang = cargo ? back : 0,
            WheelRadius = (float)car.WheelRadius, Clearance = pattern.Clearance * MathF.Min(up, 1.15f),
            TyreWidth = pattern.TyreWidth * (car.Power > 500 ? 1.12f : car.Year < 1975 ? 0.8f : 1),
            NoseHeight = pattern.NoseHeight * up, CowlHeight = pattern.CowlHeight * up, BeltHeight = pattern.BeltHeight * up,
            TailHeight = pattern.TailHeight * up,
            CowlBehindAxle = pattern.CowlBehindAxle * (pattern.CowlBehindAxle > 0 ? between : front / pattern.FrontOverhang),
            ScreenRun = pattern.ScreenRun * MathF.Sqrt(up * along), BackRun = pattern.BackRun * along, BackFromTail = pattern.BackFromTail * along,
            Vents = VentsOf(car), WingKind = car.Id is "lfa" or "kseng" ? WingKind.Low : car.BodyStyle == BodyStyle.TrackCar ? WingKind.High
                : (WingKind)(Hash(car.Id, 73) % 3),
            RoofScoop = car.Type == BodyType.Super && car.BodyStyle != BodyStyle.Wedge && Hash(car.Id, 74) % 2 == 0,
            Scoop = (Scoop)(Hash(car.Id, 70) % 4), EngineLid = (EngineLid)(Hash(car.Id, 71) % 2),
            PopUps = car.Id is "miata" or "ae86" or "nsx", Wing = pattern.Wing || car.Id is "lfa" or "kseng",
            SideDoor = car.Id == "ambulance_transit", OwnHood = CarRows.HasOwnHood(car.Id), Kit = BodyKits.Has(car.Id), Loaded = car.Id == "van",
            Dashboard = DashboardOf(car), Face = Faces.Of(car), Maker = car.Maker, Pale = Vector3.Dot(car.FactoryPaint.Colour(), new(0.3f, 0.6f, 0.1f)) > 0.2f, Exhaust = PipesOf(car), Old = car.Year < 2000,
            BrightSill = car is { TrimLevel: TrimLevel.Plain, Year: > 1990, Type: BodyType.Sedan or BodyType.Hatch or BodyType.Coupe or BodyType.Suv },
            WhiteWalls = car.Year < 1962 || car.BodyStyle == BodyStyle.Beetle, Fins = car.Year is > 1950 and < 1962 ? (car.Year - 1950) * 0.025f : 0,
            Sporty = car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned or TrimLevel.Stripes && car.Year > 1990,
        };
        shape = Roofed(Glazed(Profiled(Drawn(Aged(KeepRoofUp(shape), car), car.Maker), car), car), car);
        return Wheels.Fit(OnItsTail(Styled(Own(Raised(MidEngined(shape, car), car), car), car)), car);
    }

    /// <summary>The corners of an upright back would hang over a rounder tail: it stands as far forward as it must.</summary>
    static CarShape OnItsTail(CarShape shape)
    {
        if (shape.Rear is not (Rear.Box or Rear.Hatch or Rear.Engine) || shape.Open) return shape;
        for (int i = 0; i < 20 && new CabinForm(shape, new(shape)).Overhang > 0.004f; i++)
            shape = shape with { BackFromTail = shape.BackFromTail + 0.01f };
        return shape;
    }

    /// <summary>Strong old cars wear a scoop; low noses have no room for one.</summary>
    static Vents VentsOf(CarRow car) => car.BodyStyle switch
    {
        BodyStyle.OldMuscle => Vents.Scoop,
        BodyStyle.Muscle => (Vents)(Hash(car.Id, 72) % 5),
        _ => ((Vents[])[Vents.Slits, Vents.Louvres, Vents.Mouth, Vents.Gills])[Hash(car.Id, 72) % 4],
    };

    static Dashboard DashboardOf(CarRow car) => car switch
    {
        { Electric: true } or { BodyStyle: BodyStyle.Limousine, Year: > 2000 } or { Year: >= 2019, Type: BodyType.Sedan or BodyType.Suv } => Dashboard.Wide,
        { Type: BodyType.Super or BodyType.Open } or { Power: > 300, Year: > 1985 } => Dashboard.Sporty,
        _ => Dashboard.Sober,
    };

    static Exhaust PipesOf(CarRow car) => car switch
    {
        { Electric: true } => Exhaust.Hidden,
        { Type: BodyType.Super } or { Type: BodyType.Open, Power: > 400 } => Hash(car.Id, 40) % 2 == 0 ? Exhaust.Middle : Exhaust.Quad,
        { Power: > 330, Year: > 1990 } => Exhaust.Quad,
        { Power: > 190, Year: > 1960 } => Exhaust.Pair,
        { Year: > 2015, TrimLevel: TrimLevel.Plain or TrimLevel.Smart } => Exhaust.Hidden,
        _ => Exhaust.Single,
    };

    /// <summary>The roof line runs on over a long rear window; with too much drop that window would sink into the boot.</summary>
    static CarShape KeepRoofUp(CarShape shape)
    {
        float front = shape.CowlZ - shape.ScreenRun * 1.11f, back = shape.BackZ + shape.BackRun,
            peak = front + (back - front) * (0.35f + shape.RoofPeak);
        float share = (peak - shape.BackZ) / MathF.Max(peak - back, 0.05f);
        return shape with { RoofDrop = MathF.Min(shape.RoofDrop, (shape.Height - shape.TailHeight) * 0.22f / MathF.Max(2 * share - 1, 1)) };
    }

    /// <summary>Older cars are squarer and thinner, then came round ones; new ones have high sides and big rims.</summary>
    static CarShape Aged(CarShape shape, CarRow car) => car.Year switch
    {
        < 1975 when shape.Flank != Flank.Round => shape with { EdgeRound = 0.04f, Clearance = shape.Clearance + 0.01f },
        < 1975 => shape,
        < 1998 => shape with
        {
            NoseSquare = shape.NoseSquare * 1.5f, TailSquare = shape.TailSquare * 1.4f, FaceFlat = shape.FaceFlat * 1.2f,
            SideCurve = shape.SideCurve * 0.5f, Flare = shape.Flare * 0.5f, Waist = shape.Waist * 0.4f,
            Flank = Flank.Slab, NoseKind = shape.NoseKind == NoseKind.Wedge ? NoseKind.Wedge : NoseKind.Upright,
            CowlHeight = shape.CowlHeight - 0.02f, BeltHeight = shape.BeltHeight - 0.03f, TailHeight = shape.TailHeight - 0.04f,
            EdgeRound = 0.03f, Haunch = 0, HoodBulge = 0.006f, RimShare = 0.66f,
        },
        < 2010 when shape.NoseKind == NoseKind.Blunt => shape with
        {
            NoseKind = NoseKind.Soft, TailKind = shape.TailKind == TailKind.Lip ? TailKind.Soft : shape.TailKind,
            NoseHeight = shape.NoseHeight - 0.03f, TailHeight = shape.TailHeight - 0.015f, EdgeRound = 0.06f, Haunch = shape.Haunch * 0.5f,
        },
        >= 2018 when shape.Rear != Rear.Engine => shape with
        {
            BeltHeight = shape.BeltHeight + 0.010f, TailHeight = shape.TailHeight + 0.016f, ScreenRun = shape.ScreenRun * 1.04f,
            SideCurve = shape.SideCurve * 1.15f,
            RimShare = shape.RimShare + 0.02f, NoseHeight = shape.NoseHeight + 0.012f, EdgeRound = MathF.Min(shape.EdgeRound, 0.038f),
        },
        _ => shape,
    };

    /// <summary>Each maker's hand: how square its bodies are from above, what their sides are like, where the line runs.</summary>
    static CarShape Drawn(CarShape shape, Maker maker)
    {
        var (square, flat, side, flank, line, rise) = maker.Name switch
        {
            "Okapi" => (0.85f, 0.94f, 1.0f, Flank.Line, 0.66f, 0.10f),
            "Soraki" => (1.0f, 1.0f, 1.1f, Flank.Line, 0.62f, 0.16f),
            "Zaffiro" => (1.1f, 1.05f, 1.0f, Flank.Low, 0.34f, 0.10f),
            "Severa" => (1.5f, 1.25f, 0.5f, Flank.Slab, 0.7f, 0),
            "Tenkai" => (1.15f, 1.08f, 1.25f, Flank.Line, 0.64f, 0.12f),
            "Brannor" => (1.5f, 1.2f, 1.0f, Flank.Line, 0.74f, 0.02f),
            "Norvik" => (1.45f, 1.2f, 0.8f, Flank.Line, 0.76f, 0.0f),
            "Kronberg" => (1.15f, 1.08f, 1.0f, Flank.Low, 0.36f, 0.06f),
            "Aldwin" => (0.85f, 0.95f, 1.0f, Flank.Round, 0.7f, 0),
            "Monteva" => (0.9f, 0.95f, 0.9f, Flank.Round, 0.7f, 0),
            "Lumen" => (1.0f, 1.1f, 0.7f, Flank.Low, 0.30f, 0.04f),
            "Solvane" => (0.85f, 0.95f, 1.1f, Flank.Round, 0.7f, 0),
            _ => (1.1f, 1.05f, 1.1f, Flank.Line, 0.70f, 0.05f),
        };
        bool keeps = shape.Flank is Flank.Slab or Flank.Round;
        return shape with
        {
            NoseSquare = MathF.Min(shape.NoseSquare * square, 34), TailSquare = MathF.Min(shape.TailSquare * square, 40),
            FaceFlat = MathF.Max(2.2f, shape.FaceFlat * flat),
            SideCurve = shape.SideCurve * side, Flank = keeps ? shape.Flank : flank, LineHeight = line, LineRise = rise,
        };
    }

    /// <summary>Each maker has a window line of its own, so that a car is known from the side.</summary>
    static CarShape Glazed(CarShape shape, CarRow car)
    {
        if (car.Year < 1980 || shape.Open || shape.Rows || car.Type is not (BodyType.Sedan or BodyType.Hatch or BodyType.Coupe) && car.BodyStyle is not (BodyStyle.Crossover or BodyStyle.CoupeSuv or BodyStyle.BigSuv)) return shape;
        var (rise, pillar, lean, tail, peak) = car.Maker.Name switch
        {
            "Okapi" => (0.42f, 0.10f, 0.30f, 0.03f, 0.05f),
            "Soraki" => (0.0f, 0.10f, 0.10f, 0.0f, -0.05f),
            "Tenkai" => (0.22f, 0.42f, 0.05f, 0.045f, -0.08f),
            "Varden" => (0.0f, 0.38f, -0.32f, 0.0f, 0.0f),
            "Kronberg" => (0.0f, 0.16f, 0.62f, -0.04f, 0.12f),
            "Norvik" => (0.0f, 0.30f, 0.0f, -0.02f, -0.12f),
            "Brannor" => (0.30f, 0.50f, 0.10f, 0.02f, -0.1f),
            "Aldwin" => (0.12f, 0.44f, 0.40f, -0.05f, 0.05f),
            "Lumen" => (0.0f, 0.08f, 0.42f, 0.0f, 0.08f),
            "Monteva" => (0.34f, 0.05f, 0.62f, -0.03f, 0.1f),
            _ => (0.2f, 0.3f, 0.3f, 0.0f, 0.0f),
        };
        return shape with { GlassRise = rise, PillarRear = pillar, PillarLean = lean, TailHeight = shape.TailHeight + tail,
            RoofPeak = shape.RoofPeak + peak };
    }

    /// <summary>Small differences between cars of one maker and kind.</summary>
    static CarShape Own(CarShape shape, CarRow car)
    {
        float Some(int salt, float reach) => (Hash(car.Id, salt) % 1000 / 499.5f - 1) * reach;
        // An engine behind the seats leaves more freedom: no boot, no bench.
        if (shape.Rear == Rear.Engine && !shape.Open)
            shape = shape with { BackFromTail = MathF.Max(shape.BackFromTail + Some(11, 0.14f), 0.06f), TailHeight = shape.TailHeight + Some(12, 0.025f),
                NoseHeight = shape.NoseHeight + Some(13, 0.022f), TailSquare = shape.TailSquare * (1 + Some(14, 0.35f)),
                RoofShare = shape.RoofShare + Some(15, 0.03f), LineRise = shape.LineRise + Some(16, 0.12f) };
        else if (shape.Rear is Rear.Boot or Rear.Hatch && !shape.Rows)
            shape = shape with { BackFromTail = MathF.Max(shape.BackFromTail + Some(11, 0.06f), 0.06f),
                CowlBehindAxle = shape.CowlBehindAxle + Some(12, 0.05f), PillarRear = shape.PillarRear + Some(13, 0.03f),
                PillarLean = shape.PillarLean + Some(14, 0.04f), TailSlope = shape.TailSlope * (1 + Some(15, 0.3f)) };
        return shape with
        {
            LineHeight = shape.LineHeight + Some(1, 0.05f), LineRise = MathF.Max(shape.LineRise + Some(2, 0.05f), -0.02f),
            NoseSquare = MathF.Max(shape.NoseSquare * (1 + Some(3, 0.18f)), shape.Rear == Rear.Engine ? 6.8f : 5),
            FaceFlat = shape.FaceFlat * (1 + Some(4, 0.07f)), Waist = shape.Waist * (1 + Some(5, 0.5f)),
            ScreenRun = shape.ScreenRun * (1 + Some(6, 0.05f)), BackRun = shape.BackRun * (1 + Some(7, 0.08f)),
            RoofPeak = shape.RoofPeak + Some(8, 0.08f), HoodBulge = shape.HoodBulge * (1 + Some(9, 0.8f)),
            EdgeRound = shape.EdgeRound * (1 + Some(10, 0.2f)),
        };
    }

    /// <summary>The same on every machine.</summary>
    public static int Hash(string id, int salt)
    {
        uint hash = 2166136261u + (uint)salt * 977;
        foreach (char letter in id) hash = (hash ^ letter) * 16777619;
        return (int)((hash ^ hash >> 15) * 2246822519u >> 9);
    }

    static CarShape Styled(CarShape shape, CarRow car) => car.TrimLevel switch
    {
        TrimLevel.Smart => shape with { BrightWindows = true },
        TrimLevel.Sport => shape with { Flare = shape.Flare + 0.008f, Clearance = shape.Clearance - 0.01f },
        TrimLevel.Tuned => shape with { HoodVents = shape.HoodVents || car.Type is BodyType.Sedan or BodyType.Coupe && shape.Rear != Rear.Engine, Flare = shape.Flare + 0.022f, Clearance = shape.Clearance - 0.025f, Wing = car.Type is BodyType.Hatch or BodyType.Coupe or BodyType.Super or BodyType.Open || shape.Wing },
        TrimLevel.Classic => shape with { BrightWindows = true, SideCurve = 0.8f },
        TrimLevel.TwoTone => shape with { TwoTone = true, BrightWindows = car.Type is not (BodyType.Super or BodyType.Open) },
        TrimLevel.Stripes => shape with { Stripes = true },
        TrimLevel.Service => shape with { Service = true },
        TrimLevel.Rugged => shape with { Cladding = MathF.Max(shape.Cladding, 0.07f), ArchGap = 0.07f, RoofRails = car.Type == BodyType.Suv },
        _ => shape,
    };
}
