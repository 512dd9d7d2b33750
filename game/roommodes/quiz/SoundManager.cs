using Quarv.Engine;

namespace Quarv;

/// <summary>Plays what is asked for through <see cref="CurrentGameInfo"/>. A source that has fallen silent is used again.</summary>
public sealed class SoundManager : Component
{
    /// <summary>What asks within one moment is heard together.</summary>
    const float Delay = 0.025f;

    readonly List<SoundSource> sources = [];

    /// <summary>Its object has the name by which others find it.</summary>
    public static SoundManager AddTo(Scene scene) => scene.Add("_SoundManager").Add(new SoundManager());

    static CurrentGameInfo? info => CurrentGameInfo.Instance;

    public void Play() => Run(PlayByIndex(info!.aSourceInfo));

    /// <summary>A clip falls silent everywhere, a name once.</summary>
    public void Stop()
    {
        var asked = info!.aSourceInfo;
        if (asked.clip is { } clip) sources.FindAll(source => source.Clip == clip).ForEach(source => source.Stop());
        else if (ResourceHandler.Get<Clip>(RT.Audio, asked.sound) is { } named)
            sources.Find(source => source.Playing && source.Clip == named)?.Stop();
    }

    public void StopLooper() => sources.Find(source => source is { Playing: true, Loops: true })?.Stop();

    public void StopAllSOunds()
    {
        StopRoutines();
        sources.ForEach(source => source.Stop());
    }

    async Routine PlayByIndex(AudioSourceInfo asked)
    {
        await Wait.RealSeconds(Delay);
        var source = GetNewAudioSource();
        asked.SetGivenAudioSourcesInfos(source);
        source.Play();
    }

    SoundSource GetNewAudioSource()
    {
        if (sources.Find(source => !source.Playing) is { } idle) return idle;
        var added = Object.Add(new SoundSource());
        sources.Add(added);
        return added;
    }

    protected override void OnCreated()
    {
        if (info is not { } shared) return;
        Object.Add(new GameEventListener { Event = shared.playSound }).Response += Play;
        Object.Add(new GameEventListener { Event = shared.stopSound }).Response += Stop;
        Object.Add(new GameEventListener { Event = shared.onStopAllSounds }).Response += StopAllSOunds;
    }

    protected override void OnDestroyed() => info?.SetSoundInfo(AudioSourceInfo.Usual);
}
