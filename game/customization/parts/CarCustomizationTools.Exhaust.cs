using Quarv.Engine;

namespace Quarv;

/// <summary>Another exhaust than the factory's shifts faster and answers each change of gear with a flame and a bang.</summary>
public sealed partial class CarCustomizationTools
{
    /// <summary>By the number of the exhaust: seconds for a change of gear, and of the flame.</summary>
    static readonly (float Shift, float Flame)[] exhausts = [(0.07f, 0.06f), (0.09f, 0.08f), (0.11f, 0.09f), (0.08f, 0.07f)];

    float? stockShift;
    RunningRoutine flame;

    SoundSource? bang { get => field.Live(); set; }

    void FitExhaust(int n)
    {
        currentCarExhaust = n;
        if (Object.Get<VHC_CarControllerV3>() is not { } car) return;
        stockShift ??= car.gearShiftingDelay;
        car.gearShiftingDelay = n < 0 ? stockShift.Value : MathF.Min(exhausts[n].Shift, stockShift.Value);
    }

    /// <summary>A flame from the pipes with its bang; nothing from the factory's exhaust.</summary>
    public void Pop()
    {
        if (currentCarExhaust < 0) return;
        BurnExh(currentCarExhaust);
        BurnFire(currentCarExhaust);
    }

    /// <summary>The flame.</summary>
    public void BurnExh(int vE)
    {
        flame.Stop();
        flame = Run(Burn(exhausts[vE].Flame));
    }

    async Routine Burn(float seconds)
    {
        if (Object.Get<CarBodyController>()?.egzosSceneobj is not { } pipes) return;
        pipes.Active = true;
        foreach (var fire in pipes.All<Particles>(hiddenToo: true)) fire.Burst(12);
        SceneObject[] flashes = [.. pipes.All<Glow>(hiddenToo: true).Select(glow => glow.Object)];
        foreach (var flash in flashes) flash.Active = true;
        await Wait.Seconds(seconds);
        foreach (var flash in flashes) flash.Active = false;
        // What flies burns out.
        await Wait.Seconds(0.25f);
        pipes.Active = false;
    }

    /// <summary>The bang.</summary>
    public void BurnFire(int vE)
    {
        bang ??= CarSounds.NewAudioSource(Object, "Exhaust AudioSource", 4, 90, 1);
        bang.PlayOnce(Assets.Load<Clip>($"{ExtPath}{vE}"));
    }
}
