using Quarv.Engine;

namespace Quarv;

/// <summary>Snow on the player's glass, after a snowball has hit his car.</summary>
public sealed class SnowEffectController : Component
{
    const float Stays = 2;

    public SceneObject? SnowEffect { get => field.Live(); set; }

    public void GotHit()
    {
        Cancel(DisableSnowEffect);
        SnowEffect?.Active = true;
        After(Stays, DisableSnowEffect);
    }

    void DisableSnowEffect() => SnowEffect?.Active = false;
}
