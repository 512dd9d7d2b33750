using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The ring in which one has to be: a wall of light that flickers before it goes.</summary>
sealed class RingOfLight(OnlineBattleRoyaleSystem match) : Component
{
    const float High = 5, Hurry = 0.25f, Grows = 0.6f;

    /// <summary>Where each part of the wall begins, how much one sees of it, and how brightly it shines: a bright foot, a veil that fades upwards, and a line on top.</summary>
    static readonly (float From, float Cover, float Glow)[] bands =
        [(0, 0.92f, 1.5f), .. Enumerable.Range(0, 14).Select(i => (0.6f + i * 0.3f, 0.66f * MathF.Pow(1 - i / 16f, 1.6f), 0.9f * (1 - i / 16f))), (High - 0.2f, 0.85f, 1.3f)];

    /// <summary>Seen from both sides.</summary>
    static readonly Lazy<Shape> wall = new(() => PatchShapes.ToShape([.. bands.Select((band, i) => (Band(band.From, i + 1 < bands.Length ? bands[i + 1].From : High), i))]));

    static Patch Band(float low, float high) => Solids.Lathe(96, true, (1, low), (1, high)).Add(Solids.Lathe(96, true, (0.999f, high), (0.999f, low)))
        .Map(point => new(Up(point.Position), Up(point.Normal)));

    /// <summary>Where it stands on the deck.</summary>
    static readonly Lazy<Shape> foot = new(() => PatchShapes.ToShape((Flat(0.965f, 1), Foot), (Flat(0.90f, 0.965f), Foot + 1), (Flat(1, 1.02f), Foot + 1)));

    const int Foot = 20;

    static Patch Flat(float from, float to) => Solids.Lathe(96, false, (from, 0.03f), (to, 0.03f)).Map(point => new(Up(point.Position), Vector3.UnitY));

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
        foreach (var shape in (Shape[])[wall.Value, foot.Value]) ring.Add(new Visible { Shape = shape, Finishes = finishes, Glass = true, Mirrors = false });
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
        // Pale, it would look like haze.
        light *= light;
        for (int i = 0; i < bands.Length; i++) finishes.Set(i, light * 0.5f, cover: MathF.Min(0.95f, bands[i].Cover * (0.4f + 0.6f * pulse)), glow: light * bands[i].Glow * pulse);
        finishes.Set(Foot, light, cover: 0.95f, glow: light * 1.6f * pulse);
        finishes.Set(Foot + 1, light * 0.6f, cover: 0.4f, glow: light * 0.8f * pulse);
        var sprite = floor.Get<Sprite>()!;
        (sprite.Size, sprite.Colour) = (new(2 * match.Radius), (hurries ? Colours.Danger : blue) with { A = (byte)(70 * MathF.Min(1, pulse)) });
    }

    static Vector3 Up(Vector3 lies) => new(-lies.Y, lies.X, lies.Z);
}
