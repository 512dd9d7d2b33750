using Quarv.Engine;

namespace Quarv;

/// <summary>Sends the police after those who drive too fast in a shared city.</summary>
public sealed class OnlineDriverPolicePursuit : SingletonBehaviour<OnlineDriverPolicePursuit>
{
    /// <summary>Marks the player's car as hunted.</summary>
    public SceneObject? policeIcon { get => field.Live(); set; }

    /// <summary>While a mission has police of its own, the traps of the city rest.</summary>
    public void MissionControl(bool runs) => Rests = runs;
    public bool Rests { get; private set; }

    public void PoliceIconOnOff(SceneObject? target)
    {
        if (policeIcon is { } icon) icon.Active = target is not null && target == NetworkManager.Instance?.localCar;
    }
}
