namespace Quarv.Content;

static partial class Shapes
{
    /// <summary>How a maker's cars stand on the road, seen from the side.</summary>
    /// <param name="Hood">How much higher the nose is, in metres, and Deck the boot.</param>
    /// <param name="Boot">How long the boot is, and Back how long the rear window: both against the usual.</param>
    /// <param name="Axles">How much farther forward the wheels stand, and Cowl how much farther back the windscreen, in metres.</param>
    readonly record struct Profile(NoseKind Nose, TailKind Tail, float Hood, float Deck, float Boot, float Back, float Screen = 1, float Axles = 0, float Cowl = 0);

    /// <summary>Newer saloons, hatchbacks and coupes: upright and square, flowing, low in front and high behind, or one arch from nose to tail.</summary>
    static CarShape Profiled(CarShape shape, CarRow car)
    {
        if (shape.Open || shape.Rear is not (Rear.Boot or Rear.Hatch) || car.Type is not (BodyType.Sedan or BodyType.Hatch or BodyType.Coupe))
            return shape;
        if (car.Year < 2000) return car.Maker == Makers.Norvik ? Chiselled(shape) : shape;
        Profile profile = car.Maker.Name switch
        {
            "Okapi" => new(NoseKind.Soft, TailKind.Soft, -0.02f, -0.03f, 0.80f, 1.12f, 1.08f),
            "Severa" => new(NoseKind.Upright, TailKind.Upright, 0.03f, -0.04f, 1.30f, 0.72f, 0.86f, -0.03f),
            "Soraki" => new(NoseKind.Wedge, TailKind.Lip, -0.06f, 0.02f, 0.95f, 1.05f, 1.12f, -0.05f, -0.08f),
            "Tenkai" => new(NoseKind.Shark, TailKind.Wedge, -0.01f, 0.05f, 0.90f, 0.95f, 1, -0.04f),
            "Varden" => new(NoseKind.Shark, TailKind.Lip, 0.025f, -0.01f, 1.18f, 0.82f, 0.95f, 0.07f, 0.11f),
            "Kronberg" when car.Type == BodyType.Coupe => new(NoseKind.Soft, TailKind.Soft, 0.01f, -0.12f, 0.70f, 1.42f, 1.06f, -0.02f, -0.09f),
            "Kronberg" => new(NoseKind.Upright, TailKind.Soft, 0.04f, -0.07f, 0.86f, 1.20f, 1, 0.03f, 0.03f),
            "Norvik" => new(NoseKind.Upright, TailKind.Hatch, 0.035f, 0.0f, 1.22f, 0.74f, 0.92f, -0.08f, -0.02f),
            "Brannor" => new(NoseKind.Upright, TailKind.Upright, 0.05f, 0.01f, 1.25f, 0.85f, 0.90f, 0.02f, 0.12f),
            "Aldwin" => new(NoseKind.Blunt, TailKind.Soft, 0.065f, -0.13f, 1.25f, 1.05f, 0.90f, 0.06f, 0.18f),
            "Lumen" => new(NoseKind.Wedge, TailKind.Hatch, -0.05f, -0.02f, 0.48f, 1.42f, 1.22f, 0.08f, -0.14f),
            "Monteva" when car.Type == BodyType.Sedan => new(NoseKind.Soft, TailKind.Soft, -0.08f, -0.12f, 0.45f, 1.30f, 1.15f, 0.06f, -0.06f),
            "Monteva" => new(NoseKind.Soft, TailKind.Soft, -0.035f, -0.06f, 0.92f, 1.15f, 1.05f, 0.02f),
            "Zaffiro" => new(NoseKind.Wedge, TailKind.Wedge, -0.05f, 0.0f, 0.82f, 1.05f, 1.05f, 0.04f, 0.08f),
            _ => new(shape.NoseKind, shape.TailKind, 0, 0, 1, 1),
        };
        bool hatch = shape.Rear == Rear.Hatch;
        return KeepRoofUp(shape with
        {
            NoseKind = profile.Nose, TailKind = hatch ? shape.TailKind : profile.Tail,
            FrontOverhang = shape.FrontOverhang - profile.Axles, RearOverhang = shape.RearOverhang + profile.Axles, CowlBehindAxle = shape.CowlBehindAxle + profile.Cowl,
            NoseHeight = shape.NoseHeight + profile.Hood, CowlHeight = shape.CowlHeight + profile.Hood * 0.35f,
            TailHeight = shape.TailHeight + (hatch ? 0 : profile.Deck), BackFromTail = shape.BackFromTail * (hatch ? 1 : profile.Boot),
            BackRun = shape.BackRun * (hatch ? MathF.Sqrt(profile.Back) : profile.Back), ScreenRun = shape.ScreenRun * profile.Screen,
        });
    }

    /// <summary>The old cars of the north were drawn with a ruler: a high square nose, a level roof, and an upright window before a boot.</summary>
    static CarShape Chiselled(CarShape shape) => shape with
    {
        NoseKind = NoseKind.Upright, TailKind = TailKind.Upright, HoodCrown = 0,
        NoseHeight = shape.NoseHeight + 0.07f, TailHeight = shape.TailHeight + 0.03f, CowlBehindAxle = shape.CowlBehindAxle + 0.10f,
        ScreenRun = shape.ScreenRun * 0.86f, RoofShare = shape.RoofShare + 0.02f, RoofDrop = 0.005f, RoofPeak = 0.2f,
        BackFromTail = 0.66f, BackRun = 0.36f, BackArch = 0, BackSquare = 20, Flare = shape.Flare + 0.02f, FlareReach = 0.16f,
    };

    /// <summary>
    /// Not all saloons and coupes wear the arch of their maker: some have a flat roof over an upright rear window, some a low one that runs on into
    /// a long window, some glass as far as the rear pillar.
    /// </summary>
    static CarShape Roofed(CarShape shape, CarRow car)
    {
        if (car.Year < 1990 || shape.Open || shape.Rear != Rear.Boot) return shape;
        return (Hash(car.Id, 75) % 4) switch
        {
            0 => shape with
            {
                RoofDrop = shape.RoofDrop * 0.3f, RoofCrown = 0.022f, RoofPeak = 0.2f, RoofShare = shape.RoofShare + 0.03f, GlassTop = 0.86f,
                BackFromTail = shape.BackFromTail + 0.10f, BackRun = shape.BackRun * 0.70f, BackArch = 0.015f, BackSquare = 15, BackGlass = 0.89f,
            },
            1 when shape.BackRun < 1 => KeepRoofUp(shape with
            {
                RoofDrop = shape.RoofDrop * 1.2f, RoofShare = shape.RoofShare - 0.03f, GlassTop = 0.87f,
                BackFromTail = shape.BackFromTail * 0.8f, BackRun = shape.BackRun * 1.18f, BackGlass = 0.82f,
            }),
            2 => shape with { PillarRear = 0.15f, PillarLean = 0.16f, GlassRise = shape.GlassRise * 0.4f, GlassTop = 0.88f },
            _ => shape,
        };
    }
}
