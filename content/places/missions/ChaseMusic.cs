using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rises while a chase is close, and fades with it. Whoever has the radio on hears that instead.</summary>
sealed class ChaseMusic : Component
{
    const float Quiet = 0.25f, Loud = 0.6f, Fades = 1.2f;

    readonly SoundSource music = new() { InSpace = false, Loops = true, Volume = 0, Bus = Sound.Mixer.Music };
    bool asked;

    static DriverMissionUISystem? Missions => DriverMissionSystem.Instance?.driverMissionUI;

    protected override void OnCreated() => Object.Add(music);

    protected override void OnFrame()
    {
        var chase = Missions is { missionActive: true, Chase: { } errand } ? errand : OnlineDriverPolicePursuit.Instance?.Chase;
        if (chase is not null && !asked)
        {
            asked = true;
            Run(Fetch);
        }
        float wanted = chase is not { } now || RadioSystem.Instance is { IsOn: true } ? 0 : (now.Part > 0 ? Loud : Quiet) * Volumes.Music;
        music.Volume += Math.Clamp(wanted - music.Volume, -Clock.Delta / Fades, Clock.Delta / Fades);
        if (music.Volume > 0 && music.Clip is not null) music.Sustain();
        else if (music.Volume <= 0 && music.Playing) music.Stop();
    }

    async Routine Fetch()
    {
        var clip = Assets.Load<Recording>(SoundCatalogue.Beside + RaceMusic.Piece)!.Fetch();
        await Wait.Until(() => clip.IsCompleted);
        if (clip.IsCompletedSuccessfully) music.Clip = clip.Result;
    }
}
