using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rings over the roofs of its town every few minutes.</summary>
sealed class BellTower : Component
{
    const float First = 12, Every = 240;

    protected override void OnCreated() =>
        Object.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/bells"), Bus = Sound.Mixer.Ambience, Near = 70, Far = 900 });

    protected override void OnEnabled() => After(First, Ring, every: Every);
    protected override void OnDisabled() => Cancel(Ring);

    void Ring() => Object.Get<SoundSource>()?.Play();
}
