using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The named sound sources of a car, all below one child.</summary>
public static class CarSounds
{
    public const string Holder = "All Audio Sources";

    // Distances are told from the car's skin. The sources lie in its middle, and the ear of the chase view hangs some metres behind it.
    const float EarBehind = 8;

    public static SoundSource NewAudioSource(SceneObject car, string name, float near, float far, float volume, Clip? clip = null,
        bool loops = false, bool plays = false, bool removes = false)
    {
        var holder = car.Find(Holder) ?? car.AddChild(Holder);
        // Behind a long one it hangs farther back.
        float behind = MathF.Max(EarBehind, (car.Get<VHC_CameraConfig>()?.distance ?? 0) + 0.5f);
        SoundSource source = new() { Clip = clip, Volume = volume, Loops = loops, PlaysAtStart = plays, Near = near + behind, Far = behind + far * 4 };
        holder.AddChild(name).Add(source);
        if (removes) source.After((clip?.Seconds ?? 0) + 0.1f, source.Object.Destroy);
        return source;
    }

    /// <summary>
    /// Starts a lasting sound that can be heard from here. With many cars about, not all get a voice, so it asks only now and then.
    /// </summary>
    public static void KeepPlaying(SoundSource source, ref float wait)
    {
        wait -= Clock.Step;
        if (wait > 0 || source.Playing || !source.Object.Shown) return;
        wait = 0.4f;
        if (Vector3.Distance(source.Object.Position, Sound.Ear.Place) < source.Far) source.Sustain();
    }

    public static Clip? AnyOf(Clip[] clips) => clips.Length == 0 ? null : clips[Random.Shared.Next(clips.Length)];
}
