using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

public enum ParticleLook { Smoke, Dust, Spray, Spark, Flame, Drop, Flake, Leaf, Shard }

/// <summary>Many small things that fly from the object's place along its z, live for a while and fade.</summary>
public sealed class Particles : ShownComponent<Particles>
{
    const int Most = 1500;

    /// <summary>Aside: where in the cloud it flies, seen from the middle; 1 at the rim. Swept: how far the wind of a fast car tears it, 1 at most.</summary>
    internal struct Bit
    {
        public Vector3 Place, Speed, Drawn, Aside;
        public float Age, Life, Size, Turn, Cover, Swept;
        public bool Lies;

        /// <summary>Upright, along the way of the emitter; none while that stood.</summary>
        public Plane Track;

        /// <summary>Metres beside the track.</summary>
        public readonly float Astray => MathF.Abs(Plane.DotCoordinate(Track, Place));
    }

    readonly List<Bit> bits = [];
    readonly Random dice = new(7);
    Vector3 before;
    float owed;
    bool placed;

    public ParticleLook Look { get; set; }
    public Color Colour { get; set; } = Color.White;

    /// <summary>What it is lit by where it begins; it fades as they age.</summary>
    public Color? FirstColour { get; set; }

    /// <summary>A second while emitting.</summary>
    public float Rate { get; set; } = 20;
    public bool Emitting { get; set; } = true;

    /// <summary>For each metre that the emitter moves, if that is more: a trail has no gaps, however fast it is laid.</summary>
    public float PerMetre { get; set; }

    /// <summary>How thick those are that begin now, as a share.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>They thin out as they spread, and stand on the ground with their feet.</summary>
    public bool Spreads { get; set; }

    /// <summary>They hide the player's own car, too: what rises out of it would else seem to come from behind.</summary>
    public bool Veils { get; set; }

    /// <summary>Thick round heaps with a lit and a dark side, which go from their rims and clefts, not as a whole.</summary>
    public bool Billows { get; set; }

    /// <summary>The height of the ground that they bounce off and come to lie on.</summary>
    public float? Floor { get; set; }
    public float Life { get; set; } = 1;

    /// <summary>Share of that time in which they come to be seen.</summary>
    public float Comes { get; set; } = 0.08f;

    /// <summary>Share of that time before they begin to fade.</summary>
    public float Holds { get; set; }
    public float Speed { get; set; } = 1;

    /// <summary>Half the angle of the cone they leave in, degrees.</summary>
    public float Spread { get; set; } = 15;
    public float SizeFrom { get; set; } = 0.2f;
    public float SizeTo { get; set; } = 1;
    public float Gravity { get; set; }

    /// <summary>Share of the emitter's own speed that they take along.</summary>
    public float Inherit { get; set; }

    /// <summary>Seconds of their way, seen from the emitter, that they are drawn out over.</summary>
    public float Drawn { get; set; }

    /// <summary>Seconds of their way that drops are drawn out over as they fly.</summary>
    public float Trails { get; set; } = 0.0125f;

    /// <summary>Half the sides of the box they begin in.</summary>
    public Vector3 Box { get; set; }

    public int Count => bits.Count;
    internal ReadOnlySpan<Bit> Bits => CollectionsMarshal.AsSpan(bits);

    /// <summary>So many at once, also while not emitting.</summary>
    public void Burst(int count)
    {
        var pose = Object.DrawnPose;
        for (int i = 0; i < count; i++) Begin(pose, pose.Position, default, 0);
    }

    /// <summary>Removes all that fly.</summary>
    public void Clear() => bits.Clear();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        placed = false;
    }

    protected override void OnLateFrame()
    {
        float seconds = Clock.Delta;
        if (seconds <= 0) return;
        Fly(seconds);
        var pose = Object.DrawnPose;
        var from = placed && Vector3.Distance(before, pose.Position) < 8 ? before : pose.Position;
        var own = (pose.Position - from) / seconds;
        (before, placed) = (pose.Position, true);
        if (!Emitting) return;
        owed += MathF.Max(Rate * seconds, PerMetre * Vector3.Distance(from, pose.Position));
        // Fast emitters leave an even trail, not a clump for each frame.
        for (int count = (int)owed, i = 0; i < count; i++, owed--)
        {
            float share = (i + 1f) / count;
            Begin(pose, Vector3.Lerp(from, pose.Position, share), own, (1 - share) * seconds);
        }
    }

    void Fly(float seconds)
    {
        float air = Look is ParticleLook.Spark or ParticleLook.Drop ? 0.3f : 1.3f;
        float keep = MathF.Exp(-air * seconds);
        for (int i = bits.Count - 1; i >= 0; i--)
        {
            var bit = bits[i];
            bit.Age += seconds;
            if (bit.Age >= bit.Life)
            {
                bits[i] = bits[^1];
                bits.RemoveAt(bits.Count - 1);
                continue;
            }
            if (!bit.Lies) bit.Speed = bit.Speed * keep - new Vector3(0, Gravity * seconds, 0);
            bit.Place += bit.Speed * seconds;
            if (Floor is { } floor && bit.Place.Y < floor && bit.Speed.Y < 0) Bounce(ref bit, floor);
            bits[i] = bit;
        }
    }

    static void Bounce(ref Bit bit, float floor)
    {
        bit.Place.Y = floor;
        bit.Lies = bit.Speed.Y > -0.8f;
        bit.Speed = bit.Lies ? default : bit.Speed * new Vector3(0.6f, -0.38f, 0.6f);
    }

    void Begin(in Pose pose, Vector3 at, Vector3 own, float age)
    {
        if (bits.Count >= Most) return;
        float Some() => dice.NextSingle() * 2 - 1;
        float cone = Spread * MathF.PI / 180 * MathF.Sqrt(dice.NextSingle()), round = dice.NextSingle() * MathF.Tau;
        var (sin, cos) = MathF.SinCos(cone);
        Vector3 off = new(MathF.Cos(round), MathF.Sin(round), 0);
        var way = Vector3.Transform(off * sin + new Vector3(0, 0, cos), pose.Rotation);
        if (Box != default) at += Vector3.Transform(Box * new Vector3(Some(), Some(), Some()), pose.Rotation);
        float life = Life * (0.75f + 0.5f * dice.NextSingle());
        // On the spot smoke gathers. Behind a fast car it is soon gone, so that the road stays to be seen.
        if (Billows) life /= 1 + 0.02f * own.Length();
        // Some smoke hangs where it began, some is thrown far: no two puffs make one round ball.
        bool torn = Spreads && Look == ParticleLook.Smoke;
        var speed = way * Speed * (torn ? 0.15f + 1.25f * dice.NextSingle() : 0.7f + 0.6f * dice.NextSingle()) + own * Inherit;
        var drawn = (speed - own) * Drawn;
        // The wind of a fast car tears smoke to thin rags and blows them aside, so that the trails of its wheels melt into one.
        float swept = Billows ? Math.Clamp((own.Length() - 3) / 9, 0, 1) : 0;
        if (swept > 0) speed += swept * (5 * Some() * Vector3.Normalize(new(own.Z, 0.01f, -own.X)) + 2.5f * dice.NextSingle() * Vector3.UnitY);
        var beside = MathF.Min(own.Length() / 2, 1) * Vector3.Normalize(new(own.Z, 0, -own.X + 1e-5f));
        bits.Add(new() { Swept = swept, Track = new(beside, -Vector3.Dot(beside, at)),
            Place = at + speed * age, Speed = speed, Drawn = drawn, Age = age, Life = life,
            Size = Look is ParticleLook.Shard or ParticleLook.Flake ? 0.45f + 1.5f * MathF.Pow(dice.NextSingle(), 3) : torn ? 0.55f + 0.8f * dice.NextSingle() : 0.8f + 0.4f * dice.NextSingle(),
            Turn = round, Cover = Strength, Aside = Vector3.Transform(off, pose.Rotation) * (cone / MathF.Max(Spread * MathF.PI / 180, 0.01f)) });
    }
}
