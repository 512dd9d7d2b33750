using static Quarv.Content.BaseShapes;

namespace Quarv.Content;

/// <summary>The proportions of each body style. A row stretches them to its own sizes.</summary>
static class Patterns
{
    static CarShape Square(CarShape shape) => shape with
    {
        NoseSquare = 30, TailSquare = 34, FaceFlat = 5f, BackFlat = 5.5f, NoseKind = NoseKind.Upright, TailKind = TailKind.Upright,
        HoodCrown = 0.012f, HoodBulge = 0.008f, EdgeRound = 0.028f,
        Waist = 0.006f, Haunch = 0, Flank = Flank.Slab, ScreenFlat = 3.4f, ScreenSquare = 14, BackSquare = 20, PillarFoot = 0.01f, Flare = 0.006f,
    };

    public static CarShape Of(BodyStyle style) => style switch
    {
        BodyStyle.Hatch5 => Hatch,
        BodyStyle.Hatch3 => Hatch with { Doors = 2, BackRun = 0.50f, RoofDrop = 0.09f, PillarLean = 0.3f },
        BodyStyle.BoxHatch => Square(Hatch) with {
            NoseHeight = 0.80f, ScreenRun = 0.56f, BackRun = 0.50f, CowlBehindAxle = 0.36f, RoofShare = 0.70f, PillarLean = 0.3f },
        BodyStyle.Micro => Hatch with
        {
            Doors = 2, CowlBehindAxle = 0.16f, ScreenRun = 0.62f, RoofShare = 0.70f, NoseSquare = 8, TailSquare = 9, FaceFlat = 2.5f,
            BackRun = 0.28f, NoseHeight = 0.80f, EdgeRound = 0.07f, HoodCrown = 0.07f,
            PillarLean = 0.12f,
        },
        BodyStyle.Beetle => Coupe with
        {
            NoseSquare = 7f, TailSquare = 5f, FaceFlat = 2.7f, BackFlat = 2.6f, CowlBehindAxle = 0.42f, ScreenRun = 0.36f, BackFromTail = 0.34f,
            BackRun = 1.1f, BackArch = 0.16f, NoseKind = NoseKind.Soft, TailKind = TailKind.Soft,
            RoofDrop = 0.12f, RoofShare = 0.60f, Flare = 0.07f, FlareReach = 0.16f, HoodCrown = 0.10f, PillarRear = 0.3f, NoseHeight = 0.66f,
            TailHeight = 0.72f, Haunch = 0, HoodBulge = 0, EdgeRound = 0.09f, Flank = Flank.Round,
        },
        BodyStyle.Estate => Saloon with { BackFromTail = 0.10f, BackRun = 0.46f, RoofDrop = 0.06f, Rear = Rear.Hatch, TailKind = TailKind.Hatch,
            PillarRear = 0.2f, PillarLean = 0.22f, RoofRails = true, TailHeight = 1.02f },
        BodyStyle.BoxSaloon => Square(Saloon) with { ScreenRun = 0.55f, BackFromTail = 0.78f, BackRun = 0.40f, BackArch = 0.01f, RoofShare = 0.70f,
            CowlBehindAxle = 0.45f, TailHeight = 0.99f, PillarLean = 0.18f },
        BodyStyle.Saloon => Saloon,
        BodyStyle.BigSaloon => Saloon with { CowlBehindAxle = 0.50f, BackFromTail = 0.54f, ScreenRun = 0.80f, BackRun = 0.74f },
        BodyStyle.Fastback4 => Saloon with { BackFromTail = 0.24f, BackRun = 1.18f, BackArch = 0.06f, RoofDrop = 0.10f, RoofShare = 0.62f, PillarRear = 0.12f, PillarLean = 0.5f, NoseHeight = 0.755f, Haunch = 0.035f },
        BodyStyle.Limousine => Saloon with { CowlBehindAxle = 0.66f, ScreenRun = 0.68f, BackFromTail = 0.64f, BackRun = 0.58f, NoseSquare = 18, TailSquare = 20, NoseHeight = 0.85f, NoseKind = NoseKind.Upright },
        BodyStyle.Coupe => Coupe,
        BodyStyle.Notch => Coupe with { BackFromTail = 0.56f, BackRun = 0.72f, BackArch = 0.04f, RoofDrop = 0.055f, PillarRear = 0.2f,
            PillarLean = 0.38f, ScreenRun = 0.80f, NoseHeight = 0.74f },
        BodyStyle.OldCoupe => Square(Coupe) with {
            ScreenRun = 0.62f, BackFromTail = 0.30f, BackRun = 0.80f, BackArch = 0.03f, NoseHeight = 0.74f, TailHeight = 0.95f },
        BodyStyle.RearEngine => Coupe with
        {
            CowlBehindAxle = 0.30f, ScreenRun = 0.76f, BackFromTail = 0.10f, BackRun = 1.50f, BackArch = 0.11f, RoofDrop = 0.08f, TailSquare = 7,
            NoseSquare = 7, NoseKind = NoseKind.Soft, TailKind = TailKind.Soft,
            NoseHeight = 0.62f, TailHeight = 0.87f, Flare = 0.05f, FlareReach = 0.14f, HoodCrown = -0.03f, RoofShare = 0.58f, Haunch = 0.05f,
            Waist = 0.05f, HoodBulge = 0, Flank = Flank.Round,
        },
        BodyStyle.LongNose => Coupe with { CowlBehindAxle = 0.80f, ScreenRun = 0.76f, BackFromTail = 0.22f, BackRun = 0.98f, NoseHeight = 0.70f,
            Flare = 0.03f, RoofShare = 0.57f, HoodVents = true, Haunch = 0.05f, Waist = 0.045f },
        BodyStyle.Muscle => Coupe with
        {
            CowlBehindAxle = 0.60f, ScreenRun = 0.74f, BackFromTail = 0.38f, BackRun = 0.90f, NoseSquare = 19, TailSquare = 24, FaceFlat = 3.8f,
            BackFlat = 4.5f, NoseKind = NoseKind.Shark, TailKind = TailKind.Lip,
            NoseHeight = 0.825f, CowlHeight = 0.965f, BeltHeight = 0.955f, TailHeight = 1.03f, Flare = 0.03f, Haunch = 0.045f, HoodVents = true,
            HoodBulge = 0.022f, EdgeRound = 0.035f,
        },
        BodyStyle.OldMuscle => Square(Coupe) with
        {
            CowlBehindAxle = 0.66f, ScreenRun = 0.55f, BackFromTail = 0.46f, BackRun = 0.96f, BackArch = 0.03f, NoseHeight = 0.82f,
            CowlHeight = 0.93f, BeltHeight = 0.92f, TailHeight = 0.93f,
            HoodVents = true, NoseKind = NoseKind.Shark, Haunch = 0.035f, Waist = 0.02f, HoodBulge = 0.02f, Flank = Flank.Line,
            LineHeight = 0.72f, LineRise = 0.02f,
        },
        // Three ways to build round an engine in the middle: a wedge, a drop, and a long flat tail.
        BodyStyle.Wedge => Super with
        {
            NoseHeight = 0.48f, CowlHeight = 0.74f, BeltHeight = 0.79f, TailHeight = 0.88f, CowlBehindAxle = 0.02f, ScreenRun = 1.14f,
            BackFromTail = 0.66f, BackRun = 0.98f, BackArch = 0.01f, RoofDrop = 0.02f, RoofShare = 0.56f,
            NoseSquare = 15, TailSquare = 30, FaceFlat = 4f, BackFlat = 6, EdgeRound = 0.016f, HoodCrown = -0.06f, Haunch = 0.05f, Waist = 0.03f,
            Flank = Flank.Slab, PillarLean = 0.95f,
        },
        BodyStyle.Hyper => Super with
        {
            NoseHeight = 0.52f, TailHeight = 0.83f, CowlBehindAxle = 0.06f, BackFromTail = 0.14f, BackRun = 1.58f, BackArch = 0.10f, RoofDrop = 0.08f,
            RoofPeak = -0.04f, RoofShare = 0.48f, NoseSquare = 5, TailSquare = 5.5f, FaceFlat = 2.4f, BackFlat = 2.7f, EdgeRound = 0.040f,
            Haunch = 0.085f, Waist = 0.085f, HoodCrown = -0.09f, Flank = Flank.Round, TailKind = TailKind.Soft,
        },
        BodyStyle.TrackCar => Super with
        {
            FrontOverhang = 0.86f, RearOverhang = 1.24f, TailHeight = 0.86f, CowlBehindAxle = -0.04f, BackFromTail = 1.02f, BackRun = 1.02f,
            BackArch = 0.03f, RoofShare = 0.47f, NoseSquare = 12, TailSquare = 26, FaceFlat = 3.4f, BackFlat = 7, Wing = true, Flare = 0.05f,
            Flank = Flank.Low, Haunch = 0.06f,
        },
        BodyStyle.Roadster => Coupe with { CowlBehindAxle = 0.62f, ScreenRun = 0.52f, BackFromTail = 0.90f, BackRun = 0.34f, BackArch = 0.02f, NoseSquare = 8, Open = true, Rear = Rear.Deck, TailHeight = 0.96f },
        BodyStyle.OpenWedge => Super with { BackFromTail = 1.30f, BackRun = 0.40f, Open = true },
        BodyStyle.Crossover => Offroader with
        {
            Clearance = 0.245f, NoseSquare = 13, TailSquare = 17, FaceFlat = 3f, BackFlat = 3.6f, NoseKind = NoseKind.Blunt,
            TailKind = TailKind.Hatch, ScreenRun = 0.76f, BackRun = 0.44f, BackFromTail = 0.14f, RoofShare = 0.69f,
            RoofDrop = 0.08f, SpareWheel = false, SideCurve = 0.9f, NoseHeight = 1.07f, CowlHeight = 1.235f, BeltHeight = 1.235f, TailHeight = 1.28f,
            CowlBehindAxle = 0.30f, Cladding = 0.05f, RimShare = 0.72f, HoodCrown = 0.04f,
            ScreenFlat = 2.4f, ScreenSquare = 8, BackSquare = 10, PillarFoot = 0.04f, Waist = 0.025f, Haunch = 0.02f, Flank = Flank.Line,
            EdgeRound = 0.045f, PillarLean = 0.2f, RoofCrown = 0.04f, ArchGap = 0.045f,
        },
        BodyStyle.CoupeSuv => Of(BodyStyle.Crossover) with
        {
            BackFromTail = 0.20f, BackRun = 1.12f, BackArch = 0.07f, RoofDrop = 0.12f, RoofRails = false, RoofShare = 0.665f, PillarRear = 0.12f,
            PillarLean = 0.45f, RimShare = 0.76f, TailKind = TailKind.Lip, TailHeight = 1.33f, Haunch = 0.04f,
        },
        BodyStyle.BigSuv => Of(BodyStyle.Crossover) with { NoseSquare = 17, TailSquare = 22, FaceFlat = 3.6f, ScreenRun = 0.68f, BackRun = 0.28f,
            RoofShare = 0.74f, RoofDrop = 0.04f, CowlBehindAxle = 0.46f, NoseHeight = 1.12f, PillarLean = 0.12f },
        BodyStyle.Offroader => Offroader,
        BodyStyle.ShortOffroader => Offroader with { Doors = 2, SpareWheel = false, RoofRails = false },
        BodyStyle.Pickup => Pickup,
        BodyStyle.FacetPickup => Square(Pickup) with
        {
            ScreenRun = 1.05f, BackFromTail = 0.06f, BackRun = 2.55f, BackArch = 0, RoofShare = 0.70f, RoofDrop = 0, CowlBehindAxle = 0.16f,
            Rear = Rear.Hatch, NoseHeight = 0.99f,
            CowlHeight = 1.19f, SideCurve = 0.2f, HoodCrown = 0, HoodBulge = 0, PillarRear = 0.9f, PillarLean = 0.6f, Flare = 0, EdgeRound = 0.008f,
            RoofCrown = 0.004f, ScreenFlat = 8, ScreenSquare = 30, BackSquare = 40,
        },
        BodyStyle.SmallVan => Van with { CowlBehindAxle = -0.14f, ScreenRun = 0.62f, NoseHeight = 1.08f, NoseSquare = 13, SideGlassEnd = float.MinValue, Doors = 4 },
        BodyStyle.Minibus => Van with { SideGlassEnd = float.MinValue, Doors = 4 },
        BodyStyle.HighVan => Van with { CowlBehindAxle = -0.20f },
        BodyStyle.RetroVan => Van with
        {
            CowlBehindAxle = -0.80f, ScreenRun = 0.30f, NoseSquare = 9, TailSquare = 10, FaceFlat = 2.5f, BackFlat = 3,
            SideGlassEnd = float.MinValue, Doors = 4, TwoTone = true, RoofShare = 0.80f, NoseKind = NoseKind.Upright,
            ScreenSquare = 9, BackSquare = 10,
        },
        BodyStyle.Tractor => Truck with { CargoHeight = 1.24f, ExtraAxle = 1.16f },
        BodyStyle.FireEngine => Truck with { CargoHeight = 3.0f },
        BodyStyle.Bus => BaseShapes.Bus,
        BodyStyle.Formula => Super with { Rear = Rear.FreeWheels, TyreWidth = 0.36f, RimShare = 0.64f, FrontOverhang = 1.0f, RearOverhang = 0.7f },
        _ => Hatch with { Rear = Rear.Track, TyreWidth = 0.08f },
    };
}
