using Quarv.Engine;

namespace Quarv;

/// <summary>Lamps of a covered place that burn only while the player's car or he himself is inside. Others light their own.</summary>
public sealed class MetroCityPointLightTrigger : Component
{
    const float Looks = 0.2f;

    public required Shelter Area { get; init; }
    public List<SceneObject> lights { get; init; } = [];

    public bool carTrigger { get; private set; }
    public bool characterTrigger { get; private set; }

    float wait = Random.Shared.NextSingle() * Looks;

    public void LightsOnOff(bool state)
    {
        foreach (var light in lights.Live())
            if (light.Active != state) light.Active = state;
    }

    protected override void OnFrame()
    {
        if ((wait -= Clock.Delta) > 0) return;
        wait = Looks;
        carTrigger = ThisPlayer.Car is { } car && Area.Holds(car.Object.Position);
        characterTrigger = ThisPlayer.IsOut && ThisPlayer.Place is { } place && Area.Holds(place.Position);
        LightsOnOff(carTrigger || characterTrigger);
    }
}
