namespace Quarv.Content;

/// <summary>Nine full sets of proportions; every other style departs from one of them.</summary>
static class BaseShapes
{
    public static readonly CarShape
        Hatch = new("hatch")
        {
            Wheelbase = 2.62f, FrontOverhang = 0.86f, RearOverhang = 0.76f, Width = 1.80f, Height = 1.46f, Clearance = 0.195f,
            WheelRadius = 0.32f, TyreWidth = 0.215f,
            NoseHeight = 0.795f, CowlHeight = 0.99f, BeltHeight = 0.995f, TailHeight = 1.03f, Haunch = 0.02f,
            CowlBehindAxle = 0.26f, ScreenRun = 0.84f, BackFromTail = 0.13f, BackRun = 0.40f, BackArch = 0.03f,
            RoofDrop = 0.075f, RoofShare = 0.655f,
            PillarRear = 0.26f, PillarLean = 0.22f, Rear = Rear.Hatch, TailKind = TailKind.Hatch,
        },
        Saloon = new("saloon")
        {
            Wheelbase = 2.83f, FrontOverhang = 0.85f, RearOverhang = 1.05f, Width = 1.85f, Height = 1.45f, Clearance = 0.19f, WheelRadius = 0.335f,
            NoseHeight = 0.775f, CowlHeight = 0.975f, BeltHeight = 0.975f, TailHeight = 1.055f, Haunch = 0.02f,
            CowlBehindAxle = 0.40f, ScreenRun = 0.82f, BackFromTail = 0.50f, BackRun = 0.78f, BackArch = 0.045f, RoofShare = 0.64f, RoofDrop = 0.06f,
            PillarRear = 0.20f, PillarLean = 0.34f,
        },
        Coupe = new("coupe")
        {
            Wheelbase = 2.75f, FrontOverhang = 0.84f, RearOverhang = 0.97f, Width = 1.88f, Height = 1.35f, Clearance = 0.165f, WheelRadius = 0.345f,
            TyreWidth = 0.255f, RimShare = 0.76f,
            NoseHeight = 0.715f, CowlHeight = 0.915f, BeltHeight = 0.925f, TailHeight = 1.005f, Haunch = 0.035f, Waist = 0.035f,
            CowlBehindAxle = 0.44f, ScreenRun = 0.84f, BackFromTail = 0.30f, BackRun = 1.06f, BackArch = 0.06f, RoofDrop = 0.07f, RoofShare = 0.60f,
            Flare = 0.022f, Doors = 2, PillarRear = 0.12f, PillarLean = 0.55f,
        },
        Super = new("supercar")
        {
            Wheelbase = 2.66f, FrontOverhang = 1.00f, RearOverhang = 0.88f, Width = 1.98f, Height = 1.15f, Clearance = 0.115f, WheelRadius = 0.35f,
            TyreWidth = 0.29f, RimShare = 0.79f,
            NoseHeight = 0.50f, CowlHeight = 0.75f, BeltHeight = 0.78f, TailHeight = 0.90f, Haunch = 0.075f, Waist = 0.05f, EdgeRound = 0.03f,
            WingRise = 0.06f,
            CowlBehindAxle = 0.10f, ScreenRun = 1.04f, BackFromTail = 0.42f, BackRun = 1.30f, RoofShare = 0.52f, RoofDrop = 0.05f, Ledge = 0.02f,
            Flare = 0.03f, HoodCrown = -0.08f, NoseSquare = 7, BackFlat = 4, NoseKind = NoseKind.Wedge, TailKind = TailKind.Wedge,
            Doors = 2, Rear = Rear.Engine,
            HoodVents = true, PillarRear = 0.1f, PillarLean = 0.8f, HoodBulge = 0,
        },
        Offroader = new("offroader")
        {
            Wheelbase = 2.8f, FrontOverhang = 0.80f, RearOverhang = 0.86f, Width = 1.95f, Height = 1.86f, Clearance = 0.30f, WheelRadius = 0.41f,
            TyreWidth = 0.275f, RimShare = 0.60f, ArchGap = 0.065f,
            NoseHeight = 1.13f, CowlHeight = 1.22f, BeltHeight = 1.215f, TailHeight = 1.22f, Haunch = 0, Waist = 0.012f, EdgeRound = 0.03f,
            CowlBehindAxle = 0.40f, ScreenRun = 0.36f, BackFromTail = 0.08f, BackRun = 0.10f, RoofShare = 0.82f, RoofDrop = 0.02f,
            RoofCrown = 0.025f, ScreenFlat = 3.6f, ScreenSquare = 14, BackSquare = 26, PillarFoot = 0,
            NoseSquare = 26, TailSquare = 30, FaceFlat = 5f, BackFlat = 5, NoseKind = NoseKind.Upright, TailKind = TailKind.Upright,
            Cladding = 0.075f, RoofRails = true, SpareWheel = true,
            Flank = Flank.Slab, SideCurve = 0.6f, HoodCrown = 0.02f, HoodBulge = 0.02f, Rear = Rear.Hatch, PillarRear = 0.2f, PillarLean = 0.02f,
        },
        Pickup = new("pickup")
        {
            Wheelbase = 3.22f, FrontOverhang = 0.9f, RearOverhang = 1.2f, Width = 1.9f, Height = 1.83f, Clearance = 0.30f, WheelRadius = 0.40f,
            TyreWidth = 0.275f, RimShare = 0.62f, ArchGap = 0.06f,
            NoseHeight = 1.11f, CowlHeight = 1.22f, BeltHeight = 1.20f, TailHeight = 1.22f, Haunch = 0, Waist = 0.014f, EdgeRound = 0.03f,
            CowlBehindAxle = 0.42f, ScreenRun = 0.58f, BackFromTail = 1.72f, BackRun = 0.13f, RoofShare = 0.74f, RoofDrop = 0.02f, ScreenFlat = 3f,
            ScreenSquare = 11, BackSquare = 20, PillarFoot = 0,
            NoseSquare = 22, TailSquare = 30, FaceFlat = 4.4f, BackFlat = 5, NoseKind = NoseKind.Upright, TailKind = TailKind.Upright,
            Cladding = 0.05f, Rear = Rear.Bed,
            Flank = Flank.Slab, HoodCrown = 0.025f, HoodBulge = 0.02f, PillarRear = 0.14f, PillarLean = 0.02f,
        },
        Van = new("van")
        {
            Wheelbase = 3.3f, FrontOverhang = 0.95f, RearOverhang = 1.05f, Width = 1.99f, Height = 1.98f, Clearance = 0.22f,
            WheelRadius = 0.345f, RimShare = 0.66f,
            NoseHeight = 1.04f, CowlHeight = 1.20f, BeltHeight = 1.18f, TailHeight = 1.2f, Haunch = 0, Waist = 0,
            CowlBehindAxle = -0.26f, ScreenRun = 0.80f, BackFromTail = 0.02f, BackRun = 0.05f, RoofShare = 0.86f, RoofDrop = 0.01f, ScreenFlat = 3f,
            ScreenSquare = 12, BackSquare = 40, PillarFoot = 0,
            NoseSquare = 13, TailSquare = 36, FaceFlat = 3.2f, BackFlat = 6, NoseSlope = 0.8f, TailKind = TailKind.Upright,
            Rear = Rear.Box, Doors = 2,
            Flank = Flank.Slab, SideGlassEnd = 0.35f, SideCurve = 0.7f, HoodCrown = 0.03f,
        },
        Bus = new("bus")
        {
            Wheelbase = 5.9f, FrontOverhang = 2.7f, RearOverhang = 3.3f, Width = 2.55f, Height = 3.05f, Clearance = 0.3f, WheelRadius = 0.48f,
            TyreWidth = 0.28f, RimShare = 0.58f, ArchGap = 0.05f,
            NoseHeight = 1.22f, CowlHeight = 1.22f, BeltHeight = 1.22f, TailHeight = 1.22f, Haunch = 0, Waist = 0, EdgeRound = 0.01f,
            HoodCrown = 0.01f, HoodBulge = 0,
            CowlBehindAxle = -2.66f, ScreenRun = 0.16f, BackFromTail = 0.02f, BackRun = 0.06f, RoofShare = 0.92f, RoofDrop = 0.01f,
            ScreenFlat = 3.4f, ScreenSquare = 40, BackSquare = 60, PillarFoot = 0,
            NoseSquare = 40, TailSquare = 60, FaceFlat = 3.6f, BackFlat = 6, NoseKind = NoseKind.Upright, TailKind = TailKind.Upright,
            Flank = Flank.Slab, SideCurve = 0.4f, Flare = 0,
            Doors = 0, Rows = true, Rear = Rear.Hatch, PillarRear = 0.3f, PillarLean = 0,
        },
        Truck = new("truck")
        {
            Wheelbase = 4.3f, FrontOverhang = 1.2f, RearOverhang = -3.25f, CargoOverhang = 1.9f, CargoHeight = 3.3f, Width = 2.4f,
            Height = 2.65f, Clearance = 0.38f,
            WheelRadius = 0.47f, TyreWidth = 0.29f, RimShare = 0.58f, ArchGap = 0.06f,
            NoseHeight = 1.45f, CowlHeight = 1.5f, BeltHeight = 1.5f, TailHeight = 1.5f, Haunch = 0, Waist = 0, EdgeRound = 0.01f,
            HoodCrown = 0.01f, HoodBulge = 0,
            CowlBehindAxle = -1.08f, ScreenRun = 0.28f, BackFromTail = 0.03f, BackRun = 0.04f, RoofShare = 0.88f, RoofDrop = 0.01f,
            ScreenFlat = 3.4f, ScreenSquare = 16, BackSquare = 30, PillarFoot = 0,
            NoseSquare = 16, TailSquare = 30, FaceFlat = 3.6f, BackFlat = 6, NoseKind = NoseKind.Upright, TailKind = TailKind.Upright,
            Flank = Flank.Slab, SideCurve = 0.5f, Flare = 0,
            Cladding = 0.05f, Doors = 0, Rear = Rear.Cargo, PillarRear = 0.35f, PillarLean = 0,
        };
}
