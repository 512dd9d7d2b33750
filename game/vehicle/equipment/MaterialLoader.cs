using Quarv.Engine;

namespace Quarv;

/// Doors, roof and pop-up lamps of a car, and where its driver can step out.
public sealed class MaterialLoader : Component
{
    public bool isRacingBotCar;
    public string botCarName = "";
    public SceneObject? ambulanceDoorObject { get => field.Live(); set; }
    public SceneObject? cabrioIntObject { get => field.Live(); set; }

    /// Metres beside the car that must be free to step out.
    public float distanceRay = 3;

    /// Pop-up lamps follow the high beam.
    public void LightOp(bool state) { }
}
