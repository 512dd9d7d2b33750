using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// What a car has beside driving.
static class CarEquipment
{
    public static void Build(SceneObject car, CarForm form)
    {
        CarBodyController body = car.Get<CarBodyController>()!;
        Vector3 right = form.Exhaust - new Vector3(0, 0, 0.12f);
        (body.exOne, body.exTwo) = (right, right with { X = -right.X });
        body.egzosSceneobj = ShiftFlames(car, body);
        car.Add(new CarRecovery());
        if (form.Row.Id == "truck") TrailerRig.FitTruck(car);
    }

    /// What flashes at the pipes at every change of gear.
    static SceneObject ShiftFlames(SceneObject car, CarBodyController body)
    {
        SceneObject exhaust = car.AddChild("Exhaust");
        foreach (Vector3 pipe in (ReadOnlySpan<Vector3>)[body.exOne, body.exTwo]) DrivingEffects.Flame(exhaust).LocalPosition = pipe;
        exhaust.Active = false;
        return exhaust;
    }
}
