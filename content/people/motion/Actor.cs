using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Moves one person: walks as fast as he is told, plays moves on the spot, and fades between them.</summary>
public sealed class Actor(PersonPoser poser, Func<float, Stance> move)
{
    Stance last = move(0), left = move(0);
    float time, phase, faded = 1, fade = 1;

    /// <summary>Seconds since he began what he does.</summary>
    public float Time => time;

    /// <summary>Something for the whole body: talking, sitting, idling.</summary>
    public void Play(Func<float, Stance> next, float seconds = 0.4f) => (move, left, faded, fade, time) = (next, last, 0, seconds, 0);

    /// <summary>Changes how he moves because of what he has in his hand.</summary>
    public Func<Stance, Stance>? Carries { get; init; }

    /// <param name="speed">Metres a second that the figure really moves on; the feet follow it.</param>
    public void Step(float seconds, float speed)
    {
        time += seconds;
        faded = MathF.Min(1, faded + seconds / fade);
        float legs = speed / poser.Bones.LegLength;
        var gait = Gait.At(legs);
        phase = (phase + seconds * legs / gait.Stride) % 1;
        float walks = Distances.Step(0.05f, 0.5f, legs);
        var stance = walks <= 0 ? move(time) : walks >= 1 ? gait.Pose(phase) : Stance.Mix(move(time), gait.Pose(phase), walks);
        last = Stance.Mix(left, stance, Distances.Step(0, 1, faded));
        poser.Take(Carries?.Invoke(last) ?? last);
    }
}
