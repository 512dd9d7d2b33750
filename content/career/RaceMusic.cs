using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Drives a race on, from the count to its end. Whoever has the radio on hears that instead.</summary>
sealed class RaceMusic : Component
{
    public const string Piece = "music/race";

    const float Level = 0.6f, FadesIn = 1.5f;

    readonly SoundSource music = new() { InSpace = false, Loops = true, Volume = 0, Bus = Sound.Mixer.Music };

    static RacingManager? Race => StartPointScript.Instance is { IsOver: false } level ? level.race : null;

    protected override void OnCreated()
    {
        Object.Add(music);
        StartPointScript.levelStarted += Begin;
    }

    protected override void OnDestroyed() => StartPointScript.levelStarted -= Begin;

    void Begin()
    {
        Stop();
        if (Race is not { } race) return;
        race.turnRacingMusicOff += Stop;
        Start();
    }

    public void Start()
    {
        Stop();
        Run(Play);
    }

    public void Stop()
    {
        StopRoutines(nameof(Play));
        music.Stop();
        music.Volume = 0;
    }

    async Routine Play()
    {
        var clip = Assets.Load<Recording>(SoundCatalogue.Beside + Piece)!.Fetch();
        await Wait.Until(() => clip.IsCompleted);
        if (clip.IsFaulted) return;
        music.Clip = clip.Result;
        music.Play();
    }

    protected override void OnFrame() =>
        music.Volume = RadioSystem.Instance is { IsOn: true } ? 0 : MathF.Min(Level * Volumes.Music, music.Volume + Level * Clock.Delta / FadesIn);
}
