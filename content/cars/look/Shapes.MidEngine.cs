namespace Quarv.Content;

static partial class Shapes
{
    /// <summary>With the engine behind the seats a maker is free to draw: one knows his cars by their outline alone.</summary>
    static CarShape MidEngined(CarShape shape, CarRow car)
    {
        if (shape.Rear != Rear.Engine) return shape;
        float up = shape.Height / 1.17f;
        var drawn = car.Maker.Name switch
        {
            "Zaffiro" => Arrow(shape, up, car),
            "Solvane" => Drop(shape, up, car),
            "Lumen" => Bow(shape, up),
            "Norvik" => Ruled(shape, up),
            "Brannor" => Racer(shape, up),
            "Monteva" => Pebble(shape, up),
            _ => LongDeck(shape, up),
        };
        // A folding roof needs its deck.
        return shape.Open ? drawn with { BackFromTail = shape.BackFromTail, BackRun = shape.BackRun, BackArch = shape.BackArch, RoofDrop = shape.RoofDrop } : drawn;
    }

    /// <summary>Where the wheels stand between the bumpers.</summary>
    static CarShape Stands(CarShape shape, float front)
    {
        float both = shape.FrontOverhang + shape.RearOverhang;
        return shape with { FrontOverhang = both * front, RearOverhang = both * (1 - front) };
    }

    /// <summary>A blade of a nose, the screen before the front wheels, a tail as high as the windows and cut off.</summary>
    static CarShape Arrow(CarShape shape, float up, CarRow car)
    {
        shape = Stands(shape, 0.55f) with
        {
            NoseKind = NoseKind.Wedge, NoseSlope = 0.9f, NoseHeight = 0.50f * up, CowlHeight = 0.815f * up, BeltHeight = 0.815f * up, WingRise = 0,
            HoodCrown = -0.05f, NoseSquare = 10, FaceFlat = 3.3f, TailKind = TailKind.Wedge, TailHeight = 0.93f * up, Haunch = 0.05f,
            CowlBehindAxle = -0.14f, ScreenRun = 1.25f, RoofPeak = 0.2f, RoofDrop = 0.03f, BackFromTail = 0.42f, BackRun = 1, BackArch = 0,
            GlassRise = 0.30f, PillarRear = 0.12f, PillarLean = 0.45f, Scoop = shape.Scoop is Scoop.Wedge or Scoop.Slit ? Scoop.Wedge : Scoop.Shoulder,
        };
        return car.BodyStyle switch
        {
            BodyStyle.Hyper => shape with { NoseHeight = 0.54f * up, WingRise = 0.05f, TailHeight = 0.84f * up, Haunch = 0.09f, BackFromTail = 0.20f, BackRun = 1.25f, BackArch = 0.06f },
            BodyStyle.TrackCar => Stands(shape, 0.50f) with { TailHeight = 0.88f * up, BackFromTail = 0.95f, BackRun = 0.70f },
            // Every other one has an upright rear window before a deck.
            _ when Hash(car.Id, 76) % 2 == 0 => shape with { BackFromTail = 0.92f, BackRun = 0.52f, TailHeight = 0.90f * up },
            _ => shape,
        };
    }

    /// <summary>A round nose between high wings, the roof highest over the driver, and one long line down to a low tail.</summary>
    static CarShape Drop(CarShape shape, float up, CarRow car)
    {
        shape = Stands(shape, 0.44f) with
        {
            NoseKind = NoseKind.Soft, NoseHeight = 0.64f * up, CowlHeight = 0.77f * up, BeltHeight = 0.76f * up, WingRise = 0.09f, HoodCrown = -0.05f,
            FaceFlat = 2.7f, EdgeRound = 0.03f, HoodVents = false, TailKind = TailKind.Soft, TailHeight = 0.74f * up, Haunch = 0.10f,
            CowlBehindAxle = 0.34f, ScreenRun = 0.84f, RoofPeak = 0, RoofShare = shape.RoofShare + 0.02f, RoofDrop = 0.04f,
            BackFromTail = 0.08f, BackRun = 1.48f, BackArch = 0.12f, EngineLid = EngineLid.Glass, Scoop = shape.Scoop is Scoop.Wedge or Scoop.Slit ? Scoop.Slit : Scoop.Sill,
        };
        return car.BodyStyle switch
        {
            BodyStyle.TrackCar => Stands(shape, 0.38f) with { TailHeight = 0.68f * up, BackFromTail = 0.30f },
            // Every other one wears its cabin like the canopy of a glider.
            BodyStyle.Wedge => Canopy(shape, up),
            _ when Hash(car.Id, 76) % 2 == 0 => Canopy(shape, up),
            _ => shape,
        };

        static CarShape Canopy(CarShape shape, float up) => Stands(shape, 0.47f) with
        {
            CowlBehindAxle = 0.42f, ScreenRun = 0.74f, BackFromTail = 0.62f, BackRun = 0.98f, BackArch = 0.08f, TailHeight = 0.82f * up,
        };
    }

    /// <summary>One bow from bumper to bumper, nearly all of it glass, with the wheels at its ends.</summary>
    static CarShape Bow(CarShape shape, float up) => Stands(shape, 0.48f) with
    {
        NoseKind = NoseKind.Soft, NoseHeight = 0.66f * up, CowlHeight = 0.86f * up, BeltHeight = 0.84f * up, WingRise = 0, HoodCrown = 0.02f, NoseSquare = 13,
        FaceFlat = 3.6f, HoodVents = false, TailKind = TailKind.Upright, TailHeight = 0.92f * up, Haunch = 0.02f,
        CowlBehindAxle = -0.30f, ScreenRun = 1.40f, RoofDrop = 0.06f, BackFromTail = 0.10f, BackRun = 1.40f, BackArch = 0.10f, EngineLid = EngineLid.Glass,
        Scoop = Scoop.Sill, RoofScoop = false,
    };

    /// <summary>Level shoulder, level roof, and an upright rear window before a level deck.</summary>
    static CarShape Ruled(CarShape shape, float up) => Stands(shape, 0.47f) with
    {
        NoseKind = NoseKind.Upright, NoseHeight = 0.68f * up, CowlHeight = 0.84f * up, BeltHeight = 0.84f * up, WingRise = 0, HoodCrown = -0.02f, NoseSquare = 14,
        FaceFlat = 3.6f, HoodVents = false, TailKind = TailKind.Upright, TailHeight = 0.86f * up, Haunch = 0,
        CowlBehindAxle = 0.22f, ScreenRun = 0.90f, RoofDrop = 0.01f, BackFromTail = 0.92f, BackRun = 0.42f, BackArch = 0, Scoop = Scoop.Slit, EngineLid = EngineLid.Slots,
    };

    /// <summary>High wings round a low cabin, and a tail that turns up.</summary>
    static CarShape Racer(CarShape shape, float up) => Stands(shape, 0.52f) with
    {
        NoseKind = NoseKind.Shark, NoseHeight = 0.66f * up, CowlHeight = 0.80f * up, BeltHeight = 0.76f * up, WingRise = 0.10f, NoseSquare = 9,
        TailKind = TailKind.Upright, TailHeight = 0.98f * up, Haunch = 0.14f,
        CowlBehindAxle = 0.36f, ScreenRun = 0.80f, RoofDrop = 0.05f, BackFromTail = 0.55f, BackRun = 1, BackArch = 0.03f, Scoop = Scoop.Wedge,
    };

    /// <summary>Small and round at both ends.</summary>
    static CarShape Pebble(CarShape shape, float up) => Stands(shape, 0.50f) with
    {
        NoseKind = NoseKind.Soft, NoseHeight = 0.66f * up, CowlHeight = 0.80f * up, BeltHeight = 0.80f * up, WingRise = 0.06f, HoodVents = false, EdgeRound = 0.06f,
        TailKind = TailKind.Soft, TailHeight = 0.81f * up, TailSquare = 7, Haunch = 0.06f,
        CowlBehindAxle = 0.24f, ScreenRun = 0.80f, RoofDrop = 0.08f, BackFromTail = 0.40f, BackRun = 0.95f, BackArch = 0.08f, Scoop = Scoop.Shoulder,
    };

    /// <summary>Cabin far forward, and a deck as long as the nose.</summary>
    static CarShape LongDeck(CarShape shape, float up) => Stands(shape, 0.46f) with
    {
        NoseKind = NoseKind.Wedge, NoseHeight = 0.56f * up, CowlHeight = 0.80f * up, BeltHeight = 0.80f * up, WingRise = 0, HoodVents = false, NoseSquare = 14,
        FaceFlat = 3.6f, TailHeight = 0.88f * up, CowlBehindAxle = 0, ScreenRun = 1, BackFromTail = 0.95f, BackRun = 0.65f, BackArch = 0.02f,
    };
}
