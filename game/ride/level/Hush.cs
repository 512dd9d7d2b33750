using Quarv.Engine;

namespace Quarv;

/// <summary>Silences a scene that stands still or is being left. Signals, whose objects are called "sound...", end; all else is only held.</summary>
static class Hush
{
    public static bool IsSignal(SoundSource source) => source.Object.Name.StartsWith("sound", StringComparison.Ordinal);

    /// <summary>Returns what is held.</summary>
    public static List<SoundSource> All()
    {
        List<SoundSource> held = [];
        foreach (var source in Scenes.FindAll<SoundSource>().Where(source => source.Playing))
            if (IsSignal(source)) source.Stop();
            else
            {
                source.Pause();
                held.Add(source);
            }
        return held;
    }
}
