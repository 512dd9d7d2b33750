using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public enum CarWashType { Water, Steam, Soap }

/// <summary>Jets that are switched on and off together, with their sound.</summary>
public sealed class CarWashEffects : Component
{
    public List<Particles> particles = [];
    public CarWashType washType;
    public Button? toggleButton { get => field.Live(); init; }
    public bool isActiveSelf { get; private set; }

    protected override void OnCreated() => toggleButton?.Does(Toggle);

    public void OpenParticle() => Set(true);
    public void CloseParticle() => Set(false);

    public void Toggle() => Set(!isActiveSelf);

    public void GetParticles() => particles = Object.All<Particles>(hiddenToo: true);

    void Set(bool on)
    {
        foreach (var jet in particles) jet.Emitting = on;
        // Without jets it stays silent.
        if (particles.Count > 0 && Object.Get<SoundSource>() is { } sound)
        {
            sound.Stop();
            sound.Loops = on;
            if (on) sound.Play();
        }
        isActiveSelf = on;
        if (toggleButton is { } button) button.Pane = button.Pane with { Fill = on ? Color.Green : Color.Red };
    }
}
