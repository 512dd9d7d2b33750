using Quarv.Engine;

namespace Quarv;

/// <summary>The celebration of a new car: once, however it ends.</summary>
public sealed class CarPurchaseAnimationController : Component
{
    /// <summary>The menu goes, and comes back.</summary>
    public Signal purchaseAnimStarted = new(), purchaseAnimFinished = new();

    /// <summary>Seconds.</summary>
    public float animationLength { get; init; } = 9;

    /// <summary>Its own track, while the music of the menu waits.</summary>
    public SoundSource? audioMusic { get => field.Live(); set; }

    public bool Runs { get; private set; }

    public void CarPurchased()
    {
        if (Runs) return;
        Runs = true;
        MenuMuzik.Instance?.StopMusics();
        audioMusic?.Volume = Volumes.Music;
        audioMusic?.Play();
        purchaseAnimStarted.Raise();
        AfterReal(animationLength, AnimationFinished);
    }

    public void AnimationFinished()
    {
        if (!Runs) return;
        Runs = false;
        Cancel(AnimationFinished);
        purchaseAnimFinished.Raise();
        audioMusic?.Stop();
        MenuMuzik.Instance?.Resume();
        GarageManager.Instance?.garageStoreManager?.CarBuyed();
    }

    public void CameraAnimationSkip() => AnimationFinished();
}
