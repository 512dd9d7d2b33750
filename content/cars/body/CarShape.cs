namespace Quarv.Content;

enum Rear { Boot, Hatch, Bed, Box, Engine, Cargo, Deck, FreeWheels, Track }

/// <summary>The side of the body: a sharp line under the windows, the same on a flat wall, a line low over the sill, or none.</summary>
enum Flank { Line, Slab, Low, Round }

/// <summary>
/// Where the engine in the middle breathes: a wedge from the door to the wheel, a slit before the wheel, a mouth in the shoulder, or one over the
/// sill.
/// </summary>
enum Scoop { Wedge, Slit, Shoulder, Sill }

/// <summary>What lies over that engine: slots under a small window, or one long window.</summary>
enum EngineLid { Slots, Glass }

/// <summary>Dials under a hood and a screen beside them, round vents under a higher hood, or one wide sheet of glass.</summary>
enum Dashboard { Sober, Sporty, Wide }

/// <summary>How the nose looks from the side: upright with a bumper, leaning forwards, round, flat as a box, or a long slope.</summary>
enum NoseKind { Blunt, Shark, Soft, Upright, Wedge }

/// <summary>How the tail looks from the side: with a lip over the lamps, under a hatch, round, flat, or cut off over a diffuser.</summary>
enum TailKind { Lip, Hatch, Soft, Upright, Wedge }

/// <summary>One car. Metres; z runs forward from the middle between the axles. Shares run from 0 to 1.</summary>
sealed record CarShape(string Name)
{
    public float Wheelbase { get; init; } = 2.7f;
    public float FrontOverhang { get; init; } = 0.85f;
    public float RearOverhang { get; init; } = 1.0f;
    public float Width { get; init; } = 1.82f;
    public float Height { get; init; } = 1.45f;
    public float Clearance { get; init; } = 0.17f;

    public float WheelRadius { get; init; } = 0.33f;
    public float TyreWidth { get; init; } = 0.225f;
    public float RimShare { get; init; } = 0.72f;
    public RimDesign Rim { get; init; } = new(Content.Spokes.Star, 5);
    public float ArchGap { get; init; } = 0.035f;
    public float Flare { get; init; } = 0.012f;

    // The shoulder line, at four places along the car.
    public float NoseHeight { get; init; } = 0.74f;
    public float CowlHeight { get; init; } = 0.97f;
    public float BeltHeight { get; init; } = 0.98f;
    public float TailHeight { get; init; } = 1.02f;
    public float HoodCrown { get; init; } = 0.045f;

    // How round the body is seen from above: large is square.
    public float NoseSquare { get; init; } = 11;
    public float TailSquare { get; init; } = 15;
    public float FaceFlat { get; init; } = 2.8f;
    public float BackFlat { get; init; } = 3.2f;
    public NoseKind NoseKind { get; init; }
    public TailKind TailKind { get; init; }
    public float NoseSlope { get; init; } = 1;
    public float TailSlope { get; init; } = 1;
    public Flank Flank { get; init; }
    public float SideCurve { get; init; } = 1;

    /// <summary>Where the line along the side starts, as a share of the height, and how far it rises to the back.</summary>
    public float LineHeight { get; init; } = 0.70f;
    public float LineRise { get; init; } = 0.06f;

    /// <summary>How much narrower the doors are than the wings, and how far the shoulder rises over the rear wheels.</summary>
    public float Waist { get; init; } = 0.028f;
    public float Haunch { get; init; } = 0.015f;

    /// <summary>How far the shoulder of low cars falls from the front wheels to the doors.</summary>
    public float WingRise { get; init; }

    /// <summary>Radius of the edge between wall and hood.</summary>
    public float EdgeRound { get; init; } = 0.045f;
    public float HoodBulge { get; init; } = 0.012f;
    public float FlareReach { get; init; } = 0.10f;

    // The cabin: where the screens stand on the body and how far each leans.
    public float CowlBehindAxle { get; init; } = 0.38f;
    public float ScreenRun { get; init; } = 0.78f;
    public float BackFromTail { get; init; } = 0.56f;
    public float BackRun { get; init; } = 0.65f;
    public float BackArch { get; init; } = 0.04f;
    public float RoofShare { get; init; } = 0.66f;
    public float RoofDrop { get; init; } = 0.05f;
    public float RoofPeak { get; init; } = 0.1f;
    public float RoofCrown { get; init; } = 0.04f;

    /// <summary>How round the screens are seen from above: large is flat or square.</summary>
    public float ScreenFlat { get; init; } = 2.3f;
    public float ScreenSquare { get; init; } = 7;
    public float BackSquare { get; init; } = 9;

    /// <summary>The shoulder beside the windows, and how far the rear pillars spread over it.</summary>
    public float Ledge { get; init; } = 0.004f;
    public float PillarFoot { get; init; } = 0.05f;
    /// <summary>How far the foot of the side windows climbs towards the back, as a share of their height.</summary>
    public float GlassRise { get; init; }
    /// <summary>How high the side windows reach, as a share of the cabin's height, and how wide the rear one is.</summary>
    public float GlassTop { get; init; } = 0.845f;
    public float BackGlass { get; init; } = 0.87f;
    public float PillarRear { get; init; } = 0.25f;
    public float PillarLean { get; init; } = 0.25f;

    public int Doors { get; init; } = 4;
    public float SideGlassEnd { get; init; } = float.MinValue;
    public Rear Rear { get; init; } = Rear.Boot;
    public CarFace Face { get; init; } = null!;
    public Maker? Maker { get; init; }

    /// <summary>Painted lightly at the factory.</summary>
    public bool Pale { get; init; }
    public bool HoodVents { get; init; }
    public Vents Vents { get; init; }
    public float Cladding { get; init; }
    public bool BrightWindows { get; init; }
    /// <summary>A bright line under the side windows only.</summary>
    public bool BrightSill { get; init; }
    public bool RoofRails { get; init; }
    public bool Wing { get; init; }
    public WingKind WingKind { get; init; }

    /// <summary>Air for an engine behind the seats.</summary>
    public bool RoofScoop { get; init; }
    public bool Sporty { get; init; }

    public Dashboard Dashboard { get; init; }
    public Scoop Scoop { get; init; }
    public EngineLid EngineLid { get; init; }

    /// <summary>Lamps that rise out of the hood, and a door that slides back on the right.</summary>
    public bool PopUps { get; init; }
    public bool SideDoor { get; init; }

    /// <summary>The hood is a part of its own; there is a wide kit for the body; things lie on the roof.</summary>
    public bool OwnHood { get; init; }
    public bool Kit { get; init; }
    public bool Loaded { get; init; }

    /// <summary>Of the fifties: a white band on each tyre, and how high the tail wings rise.</summary>
    public bool WhiteWalls { get; init; }
    public float Fins { get; init; }

    /// <summary>From before the age of screens.</summary>
    public bool Old { get; init; }
    public Exhaust Exhaust { get; init; } = Exhaust.Single;
    public bool SpareWheel { get; init; }
    public bool TwoTone { get; init; }
    public bool Stripes { get; init; }
    /// <summary>No roof: screen, seats and a deck behind them.</summary>
    public bool Open { get; init; }
    /// <summary>A coloured band along the sides and a light bar on the roof.</summary>
    public bool Service { get; init; }

    /// <summary>A bus: rows of seats behind a row of windows.</summary>
    public bool Rows { get; init; }

    /// <summary>How far a load box reaches behind the rear axle; the body itself is then only the driver's cab.</summary>
    public float CargoOverhang { get; init; }
    public float CargoHeight { get; init; }

    /// <summary>How far before the rear axle another one stands; 0 for none.</summary>
    public float ExtraAxle { get; init; }

    public float End => Rear == Rear.Cargo ? RearAxle - CargoOverhang : Tail;
    public float FrontAxle => Wheelbase / 2;
    public float RearAxle => -Wheelbase / 2;
    public float Nose => FrontAxle + FrontOverhang;
    public float Tail => RearAxle - RearOverhang;
    public float ArchRadius => WheelRadius + ArchGap;
    public float CowlZ => FrontAxle - CowlBehindAxle;
    public float BackZ => Tail + BackFromTail;
}
