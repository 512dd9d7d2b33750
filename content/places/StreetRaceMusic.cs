using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One of two tunes drives a street race on. Whoever has the radio on hears that instead.</summary>
sealed class StreetRaceMusic : Component
{
    const float Level = 0.6f, FadesIn = 1.5f, FadesOut = 3;

    static readonly string[] tunes = [RaceMusic.Piece, "music/street race"];

    readonly SoundSource music = new() { InSpace = false, Loops = true, Volume = 0, Bus = Sound.Mixer.Music };

    bool plays;

    static bool IsWanted => RacingSystem.Instance is { racer: true, raceInProgress: true };

    protected override void OnCreated() => Object.Add(music);

    async Routine Play()
    {
        var clip = Assets.Load<Recording>(SoundCatalogue.Beside + tunes[Random.Shared.Next(tunes.Length)])!.Fetch();
        await Wait.Until(() => clip.IsCompleted);
        if (clip.IsFaulted || !plays) return;
        music.Clip = clip.Result;
        music.Play();
    }

    protected override void OnFrame()
    {
        if (IsWanted && !plays) Run(Play);
        plays = IsWanted;
        float level = Level * Volumes.Music;
        music.Volume = RadioSystem.Instance is { IsOn: true } ? 0 : Math.Clamp(music.Volume + Level * Clock.Delta / (plays ? FadesIn : -FadesOut), 0, level);
        if (!plays && music.Volume == 0 && music.Clip is not null) music.Stop();
    }
}
