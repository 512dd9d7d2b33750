using Quarv.Engine;

namespace Quarv;

/// <summary>What the presenter says at one moment.</summary>
public sealed record SchoolLine(string Title, Phrase Text, Clip? Voice);

/// <summary>The presenter of the driving school: speaks with text and voice, while all else is quieter.</summary>
public sealed class TutorialAudioManager : SingletonBehaviour<TutorialAudioManager>
{
    const float Opens = 1, Closes = 1, Quiet = 0.1f, SilentReads = 4;

    readonly SoundSource tutorialAudio;

    /// <summary>For the lessons and the end; for the mistakes of each, a crash, and the wrong side.</summary>
    public IReadOnlyList<SchoolLine> Lines { get; init; } = [];
    public IReadOnlyList<SchoolLine> Failures { get; init; } = [];

    double endsAt, began;
    float length;

    public TutorialAudioManager(SoundSource voice) => tutorialAudio = voice;

    /// <summary>A lesson is explained; a mistake is.</summary>
    public bool isStart { get; private set; }
    public bool isStartCrashOrWrongWay { get; private set; }

    /// <summary>None while nobody speaks.</summary>
    public SchoolLine? Line { get; private set; }

    /// <summary>From 0 to 1: how much of the line was said.</summary>
    public float Said => length <= 0 ? 1 : Math.Clamp((float)(Clock.Time - began) / length, 0, 1);

    static Bus[] Others => [Sound.Mixer.Music, Sound.Mixer.Engines, Sound.Mixer.Ambience];

    public async Routine TutorialAudioStart(int index)
    {
        (isStart, isStartCrashOrWrongWay, Line) = (true, false, null);
        await Wait.Seconds(Opens);
        Speak(Lines[index]);
        while (Clock.Time < endsAt) await Wait.Frame;
        Listen();
        await Wait.Seconds(Closes);
        (isStart, Line) = (false, null);
        TutorialManager.Instance?.LineEnded();
    }

    /// <summary>Over the road; whoever makes the next mistake hears only that.</summary>
    public async Routine TutorialAudioCrashWrongWay(int index)
    {
        isStartCrashOrWrongWay = true;
        var line = Failures[index];
        Speak(line);
        while (Line == line && Clock.Time < endsAt) await Wait.Frame;
        if (Line != line) return;
        Listen();
        (isStartCrashOrWrongWay, Line) = (false, null);
    }

    void Speak(SchoolLine line)
    {
        foreach (var bus in Others) bus.Volume = Quiet;
        tutorialAudio.Clip = line.Voice;
        tutorialAudio.Play();
        length = line.Voice?.Seconds ?? SilentReads;
        (Line, began, endsAt) = (line, Clock.Time, Clock.Time + length);
    }

    static void Listen()
    {
        foreach (var bus in Others) bus.Volume = 1;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Listen();
    }
}
