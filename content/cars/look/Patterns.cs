using Quarv.Engine;
using static Quarv.Content.BaseShapes;
using BodyRear = Quarv.Content.Rear;

namespace Quarv.Content;

/// <summary>The proportions of each sub-form. A row stretches them to its own sizes.</summary>
public static class Patterns
{
    private static CarShape Square(CarShape shape) => shape with
    {
        NoseSquare = 28, TailSquare = 32, FaceFlat = 4.8f, NoseSlope = 0.4f, TailSlope = 0.4f, HoodCrown = 0.015f, ShoulderStep = 0.6f,
    };

    public static CarShape Of(BodyStyle form) => form switch
    {
        BodyStyle.Hatch5 => Hatch,
        BodyStyle.Hatch3 => Hatch with { Doors = 2, BackRun = 0.42f, RoofDrop = 0.08f },
        BodyStyle.BoxHatch => Square(Hatch) with { ScreenRun = 0.55f, BackRun = 0.42f, CowlBehindAxle = 0.32f },
        BodyStyle.Micro => Hatch with { Doors = 2, CowlBehindAxle = 0.12f, ScreenRun = 0.58f, RoofShare = 0.72f, NoseSquare = 8, TailSquare = 9, FaceFlat = 2.5f, BackRun = 0.26f },
        BodyStyle.Beetle => Coupe with
        {
            NoseSquare = 7f, TailSquare = 5f, FaceFlat = 2.7f, CowlBehindAxle = 0.42f, ScreenRun = 0.36f, BackFromTail = 0.34f, BackRun = 1.1f, BackArch = 0.16f,
            RoofDrop = 0.12f, RoofShare = 0.60f, Flare = 0.06f, HoodCrown = 0.10f, PillarRear = 0.3f, NoseHeight = 0.66f, TailHeight = 0.72f,
        },
        BodyStyle.Estate => Saloon with { BackFromTail = 0.10f, BackRun = 0.42f, RoofDrop = 0.05f, Rear = BodyRear.Hatch, PillarRear = 0.2f, PillarLean = 0.1f, RoofRails = true },
        BodyStyle.BoxSaloon => Square(Saloon) with { ScreenRun = 0.55f, BackFromTail = 0.78f, BackRun = 0.40f, BackArch = 0.01f, RoofShare = 0.70f, CowlBehindAxle = 0.45f },
        BodyStyle.Saloon => Saloon,
        BodyStyle.BigSaloon => Saloon with { CowlBehindAxle = 0.46f, BackFromTail = 0.62f, ScreenRun = 0.76f },
        BodyStyle.Fastback4 => Saloon with { BackFromTail = 0.24f, BackRun = 1.15f, BackArch = 0.06f, RoofDrop = 0.10f, RoofShare = 0.63f, PillarRear = 0.12f, PillarLean = 0.5f, NoseHeight = 0.72f },
        BodyStyle.Limousine => Saloon with { CowlBehindAxle = 0.62f, ScreenRun = 0.66f, BackFromTail = 0.66f, BackRun = 0.52f, NoseSquare = 18, TailSquare = 20, NoseHeight = 0.82f, NoseSlope = 0.7f },
        BodyStyle.Coupe => Coupe,
        BodyStyle.Notch => Coupe with { BackFromTail = 0.60f, BackRun = 0.62f, BackArch = 0.03f, RoofDrop = 0.05f, PillarRear = 0.2f, PillarLean = 0.3f, TailHeight = 0.97f, ScreenRun = 0.74f },
        BodyStyle.OldCoupe => Square(Coupe) with { ScreenRun = 0.62f, BackFromTail = 0.30f, BackRun = 0.80f, BackArch = 0.03f },
        BodyStyle.RearEngine => Coupe with
        {
            CowlBehindAxle = 0.30f, ScreenRun = 0.72f, BackFromTail = 0.10f, BackRun = 1.45f, BackArch = 0.11f, RoofDrop = 0.08f, TailSquare = 7, NoseSquare = 7,
            NoseHeight = 0.64f, TailHeight = 0.86f, Flare = 0.05f, HoodCrown = -0.02f, RoofShare = 0.58f,
        },
        BodyStyle.LongNose => Coupe with { CowlBehindAxle = 0.74f, ScreenRun = 0.74f, BackFromTail = 0.20f, BackRun = 0.98f, NoseHeight = 0.69f, Flare = 0.04f, RoofShare = 0.58f, HoodVents = true },
        BodyStyle.Muscle => Coupe with
        {
            CowlBehindAxle = 0.58f, ScreenRun = 0.70f, BackFromTail = 0.34f, BackRun = 0.86f, NoseSquare = 20, TailSquare = 24, FaceFlat = 3.6f, NoseSlope = 0.5f, TailSlope = 0.6f,
            NoseHeight = 0.80f, CowlHeight = 0.95f, BeltHeight = 0.97f, TailHeight = 1.00f, Flare = 0.04f, HoodVents = true,
        },
        BodyStyle.OldMuscle => Square(Coupe) with
        {
            CowlBehindAxle = 0.62f, ScreenRun = 0.55f, BackFromTail = 0.42f, BackRun = 0.92f, BackArch = 0.03f, NoseHeight = 0.80f, CowlHeight = 0.92f, BeltHeight = 0.92f, TailHeight = 0.92f,
        },
        BodyStyle.Wedge => Super,
        BodyStyle.Hyper => Super with { BackFromTail = 0.30f, BackRun = 1.42f, RoofShare = 0.50f, NoseSquare = 5, TailSquare = 10, FaceFlat = 2.5f, RoofDrop = 0.07f, CowlBehindAxle = 0.06f },
        BodyStyle.TrackCar => Super with { BackFromTail = 0.42f, BackRun = 1.28f, RoofShare = 0.50f, NoseSquare = 12, TailSquare = 22, FaceFlat = 3.4f, Wing = true, Flare = 0.06f },
        BodyStyle.Roadster => Coupe with { CowlBehindAxle = 0.62f, ScreenRun = 0.50f, BackFromTail = 0.90f, BackRun = 0.34f, BackArch = 0.02f, NoseSquare = 8, Open = true, Rear = BodyRear.Deck },
        BodyStyle.OpenWedge => Super with { BackFromTail = 1.30f, BackRun = 0.40f, Open = true },
        BodyStyle.Crossover => Offroader with
        {
            Clearance = 0.21f, NoseSquare = 13, TailSquare = 17, FaceFlat = 3f, NoseSlope = 0.8f, TailSlope = 0.8f, ScreenRun = 0.72f, BackRun = 0.38f, BackFromTail = 0.12f, RoofShare = 0.70f,
            RoofDrop = 0.07f, SpareWheel = false, SideCurve = 0.9f, NoseHeight = 1.00f, CowlBehindAxle = 0.26f, Cladding = 0.05f, RimShare = 0.70f, HoodCrown = 0.04f,
        },
        BodyStyle.CoupeSuv => Of(BodyStyle.Crossover) with { BackFromTail = 0.18f, BackRun = 1.05f, BackArch = 0.07f, RoofDrop = 0.12f, RoofRails = false, RoofShare = 0.68f, PillarRear = 0.12f, PillarLean = 0.45f, RimShare = 0.75f },
        BodyStyle.BigSuv => Of(BodyStyle.Crossover) with { NoseSquare = 18, TailSquare = 22, FaceFlat = 3.6f, ScreenRun = 0.64f, BackRun = 0.24f, RoofShare = 0.75f, RoofDrop = 0.04f, CowlBehindAxle = 0.42f, NoseHeight = 1.04f },
        BodyStyle.Offroader => Offroader,
        BodyStyle.ShortOffroader => Offroader with { Doors = 2, SpareWheel = false, RoofRails = false },
        BodyStyle.Pickup => Pickup,
        BodyStyle.FacetPickup => Square(Pickup) with
        {
            ScreenRun = 1.05f, BackFromTail = 0.06f, BackRun = 2.55f, BackArch = 0, RoofShare = 0.70f, RoofDrop = 0, CowlBehindAxle = 0.16f, Rear = BodyRear.Hatch, NoseHeight = 0.96f,
            CowlHeight = 1.17f, SideCurve = 0.2f, ShoulderStep = 0.1f, NoseSlope = 0.2f, TailSlope = 0.2f, HoodCrown = 0, PillarRear = 0.9f, PillarLean = 0.6f, Flare = 0,
        },
        BodyStyle.SmallVan => Van with { CowlBehindAxle = -0.05f, ScreenRun = 0.72f, SideGlassEnd = 0.1f, NoseSquare = 11 },
        BodyStyle.Minibus => Van with { SideGlassEnd = float.MinValue, Doors = 4 },
        BodyStyle.HighVan => Van with { CowlBehindAxle = -0.22f },
        BodyStyle.RetroVan => Van with { CowlBehindAxle = -0.80f, ScreenRun = 0.30f, NoseSquare = 9, TailSquare = 10, FaceFlat = 2.5f, SideGlassEnd = float.MinValue, Doors = 4, TwoTone = true, RoofShare = 0.80f },
        BodyStyle.Tractor => Truck with { CargoHeight = 1.24f },
        BodyStyle.FireEngine => Truck with { CargoHeight = 3.0f },
        BodyStyle.Bus => BaseShapes.Bus,
        BodyStyle.Formula => Super with { Rear = BodyRear.FreeWheels, TyreWidth = 0.36f, RimShare = 0.64f, FrontOverhang = 1.0f, RearOverhang = 0.7f },
        _ => Hatch with { Rear = BodyRear.Track, TyreWidth = 0.08f },
    };
}
