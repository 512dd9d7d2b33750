using Quarv.Engine;

namespace Quarv;

/// <summary>Lies between the hall and the menu, and hides how a car is exchanged.</summary>
public sealed class CarFadeInOut : Component
{
    /// <summary>Seconds.</summary>
    const float speed = 0.3f;

    float part;
    bool hides;

    Widget? Image => Object.Get<Widget>();

    protected override void OnCreated()
    {
        GarageManager.Instance?.carUIManager?.carFade = this;
        GarageManager.carSpawned += FadeOut;
    }

    protected override void OnDestroyed() => GarageManager.carSpawned -= FadeOut;

    public async Routine FadeIn()
    {
        hides = true;
        await Wait.Until(() => part >= 1 || !hides);
    }

    public void FadeOut() => hides = false;

    protected override void OnFrame()
    {
        float step = Clock.RealDelta / speed;
        part = Math.Clamp(part + (hides ? step : -step), 0, 1);
        Image?.Opacity = part;
    }
}
