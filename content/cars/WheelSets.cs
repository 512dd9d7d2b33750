using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Wheels of the cars that change all four with their calipers at once, in the space of the body: a set with the rims they come with, and one for
/// others.
/// </summary>
static class WheelSets
{
    public static void Fill()
    {
        foreach (string car in (ReadOnlySpan<string>)["kseng", "lambo", "cadillac"])
            foreach (string name in (ReadOnlySpan<string>)[car, car + "wh"]) Assets.Add("JantMesh/" + name, set => Build(set, CarForms.Get(car)));
    }

    static void Build(SceneObject set, CarForm form)
    {
        var finishes = form.Finishes(CarPiece.Wheel);
        (SceneObject Wheel, SceneObject Caliper) Add(string name, int place)
        {
            SceneObject wheel = CarExtras.At(set, name, form.Wheels[place]), caliper = CarSkin.Caliper(wheel, name, form, form.Finishes(CarPiece.Caliper), place % 2 == 0);
            CarSkin.Rim(wheel, form, finishes, place % 2 == 0);
            return (wheel, caliper);
        }
        // Their order is not that of the car's own wheels.
        var (frontLeft, frontRight, rearRight, rearLeft) = (Add("FL", 0), Add("FR", 1), Add("RR", 3), Add("RL", 2));
        CarSkin.SetLayer(set);
        set.Add(new SpecialWheels
        {
            FL = frontLeft.Wheel, FR = frontRight.Wheel, RL = rearLeft.Wheel, RR = rearRight.Wheel,
            CFL = frontLeft.Caliper, CFR = frontRight.Caliper, CRL = rearLeft.Caliper, CRR = rearRight.Caliper,
        });
    }
}
