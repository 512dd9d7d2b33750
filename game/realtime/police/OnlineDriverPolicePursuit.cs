using Quarv.Engine;

namespace Quarv;

/// Sends the police after those who drive too fast in a shared city.
public sealed class OnlineDriverPolicePursuit : SingletonBehaviour<OnlineDriverPolicePursuit>
{
    /// Marks the player's car as hunted.
    public SceneObject? policeIcon { get => field.Live(); set; }

    public void PoliceIconOnOff(SceneObject? target)
    {
        if (policeIcon is { } icon) icon.Active = target is not null && target == NetworkManager.Instance?.localCar;
    }
}
