using Quarv.Engine;

namespace Quarv;

/// Doors, roof and pop-up lamps of a car, and where its driver can step out.
public sealed class MaterialLoader : Component
{
    public bool isRacingBotCar;
    public string botCarName = "";
    public SceneObject? ambulanceDoorObject { get => field.Live(); set; }
    public SceneObject? cabrioIntObject { get => field.Live(); set; }

    /// Where a sliding door stands when it is closed and open.
    public SceneObject? baseTransform { get => field.Live(); set; }
    public SceneObject? openTransform { get => field.Live(); set; }

    /// Metres beside the car that must be free to step out.
    public float distanceRay = 3;

    /// Pop-up lamps follow the high beam.
    public void LightOp(bool state)
    {
        if (Object.Get<CarCustomization>() is not { currentCarName: "miata" or "ae86" or "nsx", carBody: [var lamps, ..] }) return;
        var animator = lamps.Get<Animator>();
        animator?.Enabled = true;
        animator?.SetBool("isOpen", state);
        var turned = (Database.Instance.CurrentCar, state) switch { ("ae86", false) => 0f, ("nsx", true) => -113, ("nsx", false) => -90, _ => (float?)null };
        if (turned is not { } angle) return;
        animator?.Enabled = false;
        lamps.LocalRotation = Euler.ToRotation(new(angle, 0, 0));
    }
}
