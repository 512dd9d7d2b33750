using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one hears of somebody who walks, swims or boxes the air.</summary>
sealed class Steps(SceneObject place)
{
    readonly SoundSource source = place.AddChild("Steps").Add(new SoundSource { Near = 3, Far = 32 });
    int last;

    /// <param name="loud">0 for a creeping step, 1 for a sprint.</param>
    public void Foot(ThirdPersonController who, float loud) =>
        Play(who.IsIndoors ? "floor" : FootSounds.On(who.Ground), 0.35f + 0.65f * loud);

    public void Stroke() => Play("stroke", 1);

    /// <summary>Never the same one twice.</summary>
    void Play(string name, float loud)
    {
        last = (last + 1 + Random.Shared.Next(FootSounds.Each - 1)) % FootSounds.Each;
        Once($"{name} {last}", loud);
    }

    public void Once(string name, float loud) => source.PlayOnce(Assets.Load<Clip>("Sounds/steps/" + name), loud);
}
