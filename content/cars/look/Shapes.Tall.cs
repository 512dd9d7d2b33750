namespace Quarv.Content;

static partial class Shapes
{
    /// <summary>How a maker's tall cars stand on the road, seen from the side.</summary>
    /// <param name="Hood">How much higher the nose is, in metres; Cowl how much farther back the windscreen stands.</param>
    /// <param name="Screen">How much it leans against the usual, and Back the rear window.</param>
    /// <param name="Drop">How far the roof falls to the back, in metres.</param>
    readonly record struct TallProfile(NoseKind Nose, TailKind Tail, float Front, float Hood, float Cowl, float Screen, float Back, float Drop);

    /// <summary>Off-roaders and pickups: a box with a long hood, a wedge, one bow, or a roof that floats down to the back.</summary>
    static CarShape Raised(CarShape shape, CarRow car)
    {
        if (car.Year < 2000 || car.Type is not (BodyType.Suv or BodyType.Pickup) || car.BodyStyle == BodyStyle.FacetPickup) return shape;
        TallProfile profile = car.Maker.Name switch
        {
            "Aldwin" => new(NoseKind.Upright, TailKind.Upright, 0.44f, 0.07f, 0.10f, 0.90f, 1.35f, 0.10f),
            "Brannor" => new(NoseKind.Upright, TailKind.Upright, 0.46f, 0.05f, 0.16f, 0.74f, 0.50f, 0.01f),
            "Kronberg" => new(NoseKind.Blunt, TailKind.Soft, 0.47f, -0.03f, -0.04f, 1.15f, 1.60f, 0.09f),
            "Norvik" => new(NoseKind.Upright, TailKind.Hatch, 0.52f, 0.0f, 0.06f, 0.86f, 0.62f, 0.02f),
            "Varden" => new(NoseKind.Shark, TailKind.Lip, 0.42f, 0.04f, 0.14f, 0.95f, 1.20f, 0.05f),
            "Monteva" => new(NoseKind.Soft, TailKind.Soft, 0.50f, -0.10f, 0.04f, 1.10f, 1.75f, 0.12f),
            "Lumen" => new(NoseKind.Soft, TailKind.Hatch, 0.46f, -0.06f, -0.20f, 1.40f, 1.30f, 0.07f),
            "Soraki" => new(NoseKind.Shark, TailKind.Wedge, 0.52f, -0.05f, -0.06f, 1.12f, 1.30f, 0.06f),
            "Zaffiro" => new(NoseKind.Wedge, TailKind.Wedge, 0.50f, -0.12f, 0.06f, 1.15f, 1.12f, 0.12f),
            "Gantor" => new(NoseKind.Upright, TailKind.Upright, 0.48f, 0.04f, -0.32f, 1.0f, 1.0f, 0.02f),
            _ => new(shape.NoseKind, shape.TailKind, 0.5f, 0, 0, 1, 1, shape.RoofDrop),
        };
        // A box stays one, and a coupe keeps its long window.
        bool box = shape.ScreenRun < 0.5f, coupe = shape.BackRun > 0.9f, bed = shape.Rear == Rear.Bed;
        return KeepRoofUp(Stands(shape, bed ? shape.FrontOverhang / (shape.FrontOverhang + shape.RearOverhang) : profile.Front) with
        {
            NoseKind = box ? NoseKind.Upright : profile.Nose, TailKind = box || bed ? shape.TailKind : profile.Tail, NoseHeight = shape.NoseHeight + profile.Hood,
            CowlHeight = shape.CowlHeight + MathF.Max(profile.Hood, 0) * 0.4f, CowlBehindAxle = shape.CowlBehindAxle + profile.Cowl, ScreenRun = shape.ScreenRun * profile.Screen,
            BackRun = shape.BackRun * (coupe ? MathF.Sqrt(profile.Back) : bed ? MathF.Max(2.5f * profile.Back - 1.5f, 1) : profile.Back),
            RoofDrop = box || bed ? shape.RoofDrop : profile.Drop,
        });
    }
}
