using System.Numerics;

namespace Quarv.Engine;

/// <summary>The game's one mixer, and sounds that have no place in the world: notices, if nothing else is said.</summary>
public static class Sound
{
    public static Mixer Mixer { get; private set; } = new();
    public static Listener Ear { get; internal set; } = new(default, default, Vector3.UnitZ, Vector3.UnitX);

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Volume { get => Mixer.Volume; set => Mixer.Volume = value; }

    /// <param name="from">Seconds of it that are over already.</param>
    public static Voice? Play(Clip? clip, float volume = 1, Bus? bus = null, float from = 0) =>
        clip is null ? null : Mixer.Play(clip.Play(fromSecond: from), bus ?? Mixer.Notices, volume, from > 0 ? 0.01f : clip.Rise);

    /// <summary>Once a frame, after all components.</summary>
    internal static void Frame(float seconds)
    {
        Mixer.Listen(Ear);
        Speaker.Pass(Mixer, seconds);
    }

    internal static void Begin()
    {
        Speaker.Close();
        (Mixer, Ear) = (new(), new(default, default, Vector3.UnitZ, Vector3.UnitX));
    }
}
