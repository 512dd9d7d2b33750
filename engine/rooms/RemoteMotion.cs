using System.Numerics;

namespace Quarv.Engine;

public readonly record struct Motion(Vector3 Position, Quaternion Rotation, Vector3 Velocity);

/// <summary>
/// Shows another player's car a moment late, so that the states to both sides of that moment are there, and moves it along a curve
/// between them. When states stay out it drives on for a little and rolls to a stop.
/// </summary>
public sealed class RemoteMotion
{
    const double ShortestDelay = 0.05, LongestDelay = 0.5, SureTime = 0.5, RollingTime = 1, MendingTime = 0.12, MostChange = 0.25;

    /// <summary>A car that is this much further than it can have driven was put there: it is shown there at once.</summary>
    const float Jump = 15;

    /// <summary>So far a car sinks into its springs, or rises on them.</summary>
    public const float Springs = 0.12f;

    /// <summary>Metres a second. Whoever is slower has something below him, be it water, a thing or his own roof.</summary>
    const float Rests = 1;

    readonly record struct Sample(double Clock, Motion Motion, Vector3 Spin);

    readonly List<Sample> samples = [];
    double delay = 0.2, shown = double.NaN;
    Vector3 offset;
    Quaternion turn = Quaternion.Identity;

    /// <summary>How late the car is shown; follows what the network does.</summary>
    public double Delay => delay;

    /// <summary>True while states are missing and the car's way is only guessed.</summary>
    public bool Guessing => samples.Count > 0 && shown > samples[^1].Clock;

    /// <summary>How high the car stands on the ground below a place; none where there is none.</summary>
    public Func<Vector3, float?>? Stands { get; set; }

    /// <summary>Takes a state with the sender's clock. One from the future or older than the newest is left out.</summary>
    public void Add(double clock, double now, Motion motion)
    {
        if (clock > now + 0.25 || samples.Count > 0 && clock <= samples[^1].Clock) return;
        if (samples.Count == 0)
        {
            samples.Add(new(clock, motion, default));
            return;
        }
        var last = samples[^1];
        float gap = (float)(clock - last.Clock);
        // The last state had to last until this one came: that long the car must lag. Rises fast, falls slowly.
        double needed = Math.Clamp(now - last.Clock, ShortestDelay, LongestDelay);
        delay += (needed - delay) * (needed > delay ? 0.15 : 0.02);

        float reach = MathF.Max(motion.Velocity.Length(), last.Motion.Velocity.Length()) * gap * 1.5f + Jump;
        if (Vector3.Distance(motion.Position, last.Motion.Position) > reach)
        {
            samples.Clear();
            (offset, turn) = (default, Quaternion.Identity);
            samples.Add(new(clock, motion, default));
            return;
        }
        var before = Curve(shown);
        // Only the heading turns on: a kerb throws the nose up for a moment, and the way would lead into the air.
        samples.Add(new(clock, motion, Spin(last.Motion.Rotation, motion.Rotation) / gap * Vector3.UnitY));
        if (samples.Count > 12) samples.RemoveAt(0);
        if (double.IsNaN(shown)) return;
        // The guess was a little off: keep the car where it is seen and let the difference fade.
        var after = Curve(shown);
        offset += before.Position - after.Position;
        turn = Quaternion.Normalize(turn * (before.Rotation * Quaternion.Inverse(after.Rotation)));
    }

    /// <summary>The pose for a frame; to be called once in each. None until the first state is there.</summary>
    /// <param name="late">How much of the delay is kept: 1 for the smoothest way, 0 for where the car should be by now.</param>
    public Motion? Show(double now, double frame, float late = 1)
    {
        if (samples.Count == 0) return null;
        double wanted = now - delay * late;
        // A changed delay is made up for by driving a little faster or slower, not by a jump in time.
        if (Math.Abs(wanted - shown) < 0.5) shown += frame * (1 + Math.Clamp((wanted - shown - frame) * 2, -MostChange, MostChange));
        else shown = wanted;
        float fading = (float)Math.Exp(-frame / MendingTime);
        offset *= fading;
        turn = Quaternion.Slerp(Quaternion.Identity, turn, fading);
        var curve = Curve(shown);
        return curve with { Position = curve.Position + offset, Rotation = Quaternion.Normalize(turn * curve.Rotation) };
    }

    /// <summary>Physics has moved the car: it goes on from there, and the difference fades.</summary>
    public void GoOnFrom(Vector3 position, Quaternion rotation)
    {
        if (samples.Count == 0) return;
        var curve = Curve(shown);
        if (Vector3.Distance(position, curve.Position) > Jump) return;
        (offset, turn) = (position - curve.Position, Quaternion.Normalize(rotation * Quaternion.Inverse(curve.Rotation)));
    }

    Motion Curve(double at)
    {
        if (double.IsNaN(at) || at <= samples[0].Clock) return samples[0].Motion;
        if (at >= samples[^1].Clock) return Land(Guess(samples[^1].Motion, samples[^1].Spin, at - samples[^1].Clock), at - samples[^1].Clock);
        int next = samples.Count - 1;
        while (samples[next - 1].Clock > at) next--;
        return Between(samples[next - 1], samples[next], at);
    }

    /// <summary>A cubic through both places with both speeds.</summary>
    static Motion Between(Sample from, Sample to, double at)
    {
        float length = (float)(to.Clock - from.Clock);
        float t = (float)(at - from.Clock) / length, t2 = t * t, t3 = t2 * t;
        (var a, var b) = (from.Motion, to.Motion);
        var position = (2 * t3 - 3 * t2 + 1) * a.Position + (t3 - 2 * t2 + t) * length * a.Velocity
            + (3 * t2 - 2 * t3) * b.Position + (t3 - t2) * length * b.Velocity;
        return new(position, Quaternion.Slerp(a.Rotation, b.Rotation, t), Vector3.Lerp(a.Velocity, b.Velocity, t));
    }

    /// <summary>Goes on as it last went, as a word that is late should stop no car, and then ever slower. The way bends as the car turns.</summary>
    internal static Motion Guess(Motion last, Vector3 spin, double since)
    {
        since = Math.Clamp(since, 0, SureTime + RollingTime);
        double slowing = Math.Max(since - SureTime, 0);
        float rolled = (float)(since - slowing * slowing / (2 * RollingTime)), pace = (float)(1 - slowing / RollingTime);
        return new(
            last.Position + Vector3.Transform(last.Velocity, Turned(spin * rolled / 2)) * rolled,
            Quaternion.Normalize(Turned(spin * rolled) * last.Rotation),
            Vector3.Transform(last.Velocity, Turned(spin * rolled)) * pace);
    }

    /// <summary>Whoever was in the air when he was last heard of comes down, and stays on the ground.</summary>
    Motion Land(Motion guess, double since)
    {
        if (samples[^1].Motion.Velocity.Length() < Rests) return guess;
        var place = guess.Position;
        // From where he was last he has the ground below him; the guess may have gone through it.
        if (Stands?.Invoke(place with { Y = MathF.Max(place.Y, samples[^1].Motion.Position.Y) }) is not { } ground) return guess;
        float fallen = MathF.Max(place.Y + Physics.Gravity.Y * (float)(since * since) / 2, ground + Springs);
        return guess with { Position = place with { Y = MathF.Max(MathF.Min(place.Y, fallen), ground - Springs) } };
    }

    static Quaternion Turned(Vector3 spin)
    {
        float angle = spin.Length();
        return angle < 1e-5f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(spin / angle, angle);
    }

    static Vector3 Spin(Quaternion from, Quaternion to)
    {
        var step = to * Quaternion.Inverse(from);
        if (step.W < 0) step = -step;
        var axis = new Vector3(step.X, step.Y, step.Z);
        float sine = axis.Length();
        return sine < 1e-5f ? default : axis / sine * (2 * MathF.Atan2(sine, step.W));
    }
}
