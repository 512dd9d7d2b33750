using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The ring in which one has to be: a wall of light that flickers before it goes.</summary>
sealed class RingOfLight(OnlineBattleRoyaleSystem match) : Component
{
    const float High = 5, Hurry = 0.25f, Grows = 0.6f;

    static readonly Lazy<Shape> wall = new(() => Solids.Lathe(96, true, (1, 0), (1, High)).Map(point => new(Up(point.Position), Up(point.Normal))).ToShape(LevelShapes.Film)),
        inner = new(() => Solids.Lathe(96, true, (0.999f, High), (0.999f, 0)).Map(point => new(Up(point.Position), Up(point.Normal))).ToShape(LevelShapes.Film));

    /// <summary>Where it stands on the deck.</summary>
    static readonly Lazy<Shape> foot = new(() => Solids.Lathe(96, false, (0.97f, 0.02f), (1.004f, 0.02f)).Map(point => new(Up(point.Position), Vector3.UnitY)).ToShape(LevelShapes.Solid));

    /// <summary>A light one would drown in the evening sky, so the wall covers it.</summary>
    static readonly Raylib_cs.Color blue = Colours.Hex(0x1450FF);

    readonly Finishes finishes = new();
    readonly SoundSource hum = new() { InSpace = false, Volume = 0.5f };

    /// <summary>Those who look on from their boats.</summary>
    readonly SoundSource crowd = new() { Clip = Assets.Load<Clip>("Sounds/place/crowd"), Bus = Sound.Mixer.Ambience, InSpace = false, Loops = true, PlaysAtStart = true, Volume = 0.25f };
    SceneObject ring = null!, floor = null!;
    double lit;

    protected override void OnCreated()
    {
        Object.Add(hum);
        Object.AddChild("Crowd").Add(crowd);
        ring = AddWall(Object, finishes);
        floor = Object.AddChild("Floor");
        floor.Add(new Sprite { Picture = MissionMarks.Shine, FacesCamera = false });
        floor.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        ring.Active = floor.Active = false;
        match.NextRound += _ => Light();
    }

    /// <summary>A metre in radius.</summary>
    public static SceneObject AddWall(SceneObject home, Finishes finishes)
    {
        var ring = home.AddChild("Wall");
        foreach (var shape in (Shape[])[wall.Value, inner.Value]) ring.Add(new Visible { Shape = shape, Finishes = finishes, Glass = true, Mirrors = false });
        ring.Add(new Visible { Shape = foot.Value, Finishes = finishes, Mirrors = false });
        return ring;
    }

    void Light()
    {
        lit = Clock.Time;
        hum.Clip = Assets.Load<Clip>("Sounds/race/go");
        hum.Play();
    }

    protected override void OnFrame()
    {
        bool shown = match.Phase == ArenaPhase.Rounds;
        if (ring.Active != shown) ring.Active = floor.Active = shown;
        if (!shown) return;
        // They rise with the last seconds.
        crowd.Volume = 0.25f + 0.5f * Math.Clamp(1 - match.timer / 10, 0, 1);
        float part = match.timer / match.Whole, grown = Ease.Out(MathF.Min(1, (float)(Clock.Time - lit) / Grows));
        ring.Position = match.Centre;
        floor.Position = match.Centre + new Vector3(0, 0.06f, 0);
        ring.LocalScale = new(match.Radius, grown, match.Radius);
        bool hurries = part < Hurry;
        float pulse = hurries ? MathF.Sin((float)(Clock.Time % 100) * 22) > -0.2f ? 1.4f : 0.35f : 0.85f + 0.15f * MathF.Sin((float)(Clock.Time % 100) * 3);
        var colour = hurries ? Colours.Danger : blue;
        var light = new Vector3(colour.R, colour.G, colour.B) / 255;
        finishes.Set(LevelShapes.Solid, light * 0.5f, glow: light * 1.6f * pulse);
        finishes.Set(LevelShapes.Film, light * 0.7f, cover: MathF.Min(0.6f, 0.42f * pulse), glow: light * 0.5f * pulse);
        var sprite = floor.Get<Sprite>()!;
        (sprite.Size, sprite.Colour) = (new(2 * match.Radius), (hurries ? Colours.Danger : blue) with { A = (byte)(70 * MathF.Min(1, pulse)) });
    }

    static Vector3 Up(Vector3 lies) => new(-lies.Y, lies.X, lies.Z);
}
