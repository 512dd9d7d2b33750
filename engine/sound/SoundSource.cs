using System.Numerics;

namespace Quarv.Engine;

/// <summary>Plays a clip, or a sound that is made as it goes, where its object stands.</summary>
public sealed class SoundSource : Component
{
    /// <summary>Metres a second; no ride goes as fast, however few pictures there are.</summary>
    const float Fastest = 250;

    Voice? voice;
    Vector3 before;
    float from;

    public Clip? Clip { get; set; }

    /// <summary>Makes the sound instead of a clip: an engine, tyres, wind.</summary>
    public Source? Live { get; set; }

    public Bus Bus { get; set; } = Sound.Mixer.Effects;
    public bool Loops { get; set; }
    public bool PlaysAtStart { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Muted { get; set; }

    /// <summary>Heard from its place; otherwise equally loud everywhere.</summary>
    public bool InSpace { get; set; } = true;
    public float Near { get; set; } = 5;
    public float Far { get; set; } = 200;

    /// <summary>Hertz above which it fades, as behind a wall.</summary>
    public float Cutoff { get; set; } = Voice.Open;

    public bool Playing => voice is { Ended: false };

    /// <summary>Seconds into the clip.</summary>
    public float Time => voice is not { } playing ? from : Clip is { } clip && Loops ? (from + playing.Passed) % clip.Seconds
        : MathF.Min(from + playing.Passed, Clip?.Seconds ?? float.MaxValue);

    public void Play()
    {
        if (!Object.Shown || !Enabled) return;
        Stop();
        Begin();
    }

    /// <summary>Falls silent and keeps its place in the clip.</summary>
    public void Pause()
    {
        if (!Playing) return;
        float at = Time;
        Stop();
        from = at;
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Resume()
    {
        if (!Playing && Object.Shown && Enabled) Begin();
    }

    /// <summary>For who asks again and again: it begins once, and not while the game stands still.</summary>
    public void Sustain()
    {
        if (!Playing && Clock.Scale > 0) Play();
    }

    void Begin()
    {
        if (Live is null && Clip is null) return;
        voice = Start(Live ?? Clip!.Play(Loops, from), 1, Loops || from > 0 || Live is not null ? 0.01f : Clip!.Rise);
    }

    /// <summary>Another sound over the one that plays, with this source's place and volume.</summary>
    public void PlayOnce(Clip? clip, float volume = 1)
    {
        if (clip is not null && Object.Shown && Enabled && !Muted) Start(clip.Play(), volume, clip.Rise);
    }

    public void Stop() => FadeOut(0.05f);

    /// <summary>It fades to its end even if the source is gone meanwhile.</summary>
    public void FadeOut(float seconds)
    {
        voice?.Stop(seconds);
        (voice, from) = (null, 0);
    }

    Voice Start(Source source, float volume, float rise)
    {
        before = Object.DrawnPose.Position;
        var started = new Voice(source, Bus) { Rise = rise };
        Set(started, volume, default);
        return Sound.Mixer.Play(started);
    }

    void Set(Voice wished, float volume, Vector3 velocity)
    {
        (wished.Volume, wished.Pitch, wished.Cutoff) = (Muted ? 0 : Volume * volume, Pitch, Cutoff);
        (wished.Place, wished.Velocity, wished.Near, wished.Far) = (InSpace ? Object.DrawnPose.Position : null, velocity, Near, Far);
    }

    protected override void OnEnabled()
    {
        if (PlaysAtStart) Play();
    }

    protected override void OnLateFrame()
    {
        if (voice is not { Ended: false } playing) return;
        var now = Object.DrawnPose.Position;
        var velocity = Clock.Delta > 0 ? (now - before) / Clock.Delta : default;
        before = now;
        // What jumps to another place must not howl.
        Set(playing, 1, velocity.Length() < Fastest ? velocity : default);
    }

    protected override void OnDisabled() => Stop();
}

/// <summary>The place from which the world is heard; on the object of the camera, as a rule.</summary>
public sealed class SoundEar : Component
{
    /// <summary>Metres a second by which no ride changes from one picture to the next.</summary>
    const float Jump = 20;

    Vector3 before, moved, velocity;

    protected override void OnLateFrame()
    {
        var pose = Object.DrawnPose;
        var now = Clock.Delta > 0 ? (pose.Position - before) / Clock.Delta : default;
        // Whoever only looks from another place has not moved, and everything would howl.
        if (Vector3.Distance(now, moved) < Jump) velocity = now;
        (before, moved) = (pose.Position, now);
        Sound.Ear = new(pose.Position, velocity, Vector3.Transform(Vector3.UnitZ, pose.Rotation), Vector3.Transform(Vector3.UnitX, pose.Rotation));
    }
}
