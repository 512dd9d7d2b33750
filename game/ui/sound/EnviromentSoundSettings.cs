using Quarv.Engine;

namespace Quarv;

/// <summary>How loud the street is. What already sounds, or is held by a pause, follows at once, also on the cars of others and of the police.</summary>
public static class EnviromentSoundSettings
{
    static readonly string[] voices = ["RES", .. Enumerable.Range(1, 4).Select(id => SirenSyncer.siren + id)];

    public static float currentSoundLevel => Volumes.Street;

    /// <summary>Most sounds ask when they begin, and a siren runs for long.</summary>
    public static void RefreshSliderValue(float level)
    {
        Prefstore.SetFloat(Volumes.StreetKey, level);
        foreach (var car in (VHC_SceneManager.Instance?.Driving ?? []).Select(car => car.Object).Union(Players.All.Select(player => player.playerObj)))
            foreach (var source in VoicesOf(car)) source.Volume = level;
    }

    static IEnumerable<SoundSource> VoicesOf(SceneObject? car) => car is null ? [] : voices.Select(name => car.Find(name)?.Get<SoundSource>()).OfType<SoundSource>()
        .Concat((car.Find(CarSounds.Holder)?.All<SoundSource>() ?? []).Where(source => !source.Object.Name.Contains("Engine")))
        .Where(source => source.Playing || LevelLoader.Instance?.Calanlar.Contains(source) == true);
}
