using System.Numerics;
using Quarv.Engine;
using SkiaSharp;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Sheets of light in a circle, each seen from both sides, and one that lies on the deck.</summary>
sealed class LightRing
{
    const float High = 5;
    const int Sides = 40;

    /// <summary>How far the light on the deck reaches, in radii.</summary>
    const float Foot = 1.05f;

    /// <summary>A veil with rays in it that fades upwards, and a line on top.</summary>
    static readonly Lazy<Pixels> veil = new(() => Pixels.Paint(128, 256, canvas =>
    {
        using var light = Light([(0, 0), (0.008f, 0.85f), (0.034f, 0.85f), (0.042f, 0.03f), (0.3f, 0.1f), (0.6f, 0.28f), (0.85f, 0.58f), (0.95f, 0.85f), (1, 0.95f)],
            (colours, stops) => SKShader.CreateLinearGradient(default, new(0, 256), colours, stops, SKShaderTileMode.Clamp));
        // Whole waves, so that one side goes on where the other ends.
        for (int x = 0; x < 128; x++)
        {
            float way = x * MathF.Tau / 128, ray = 0.93f + 0.04f * MathF.Sin(way) + 0.03f * MathF.Sin(3 * way + 2);
            canvas.DrawRect(x, 0, 1, 256, new() { Shader = light, Color = SKColors.White.WithAlpha((byte)(255 * ray)) });
        }
    }));

    static readonly Lazy<Pixels> foot = new(() => Pixels.Paint(1024, 1024, canvas =>
    {
        using var light = Light([(0, 0.2f), (0.6f, 0.08f), (0.84f, 0.08f), (0.92f, 0.4f), (0.935f, 0.95f), (0.957f, 0.95f), (0.965f, 0.4f), (1, 0)],
            (colours, stops) => SKShader.CreateRadialGradient(new(512, 512), 512, colours, stops, SKShaderTileMode.Clamp));
        canvas.DrawCircle(512, 512, 512, new() { Shader = light });
    }));

    readonly Sprite floor;
    readonly List<Sprite> sides = [];

    public LightRing(SceneObject home)
    {
        Object = home.AddChild("Ring of light");
        floor = Lay(foot.Value, Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2));
        for (int i = 0; i < Sides; i++) sides.Add(Lay(veil.Value, Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.Tau / Sides)));
    }

    public SceneObject Object { get; }

    static SKShader Light((float At, float Cover)[] stops, Func<SKColor[], float[], SKShader> make) =>
        make([.. stops.Select(stop => SKColors.White.WithAlpha((byte)(255 * stop.Cover)))], [.. stops.Select(stop => stop.At)]);

    Sprite Lay(Pixels picture, Quaternion turned)
    {
        var place = Object.AddChild("Side");
        place.LocalRotation = turned;
        return place.Add(new Sprite { Picture = picture, FacesCamera = false });
    }

    /// <param name="grown">How much of its height it has, from 0 to 1.</param>
    public void Stand(float radius, float grown, Color colour)
    {
        (floor.Size, floor.Colour) = (new(2 * Foot * radius), colour.Towards(Colours.White with { A = colour.A }, 0.5f));
        float half = MathF.PI / Sides;
        Vector2 size = new(2 * MathF.Sin(half) * radius, High * grown);
        foreach (var (i, side) in sides.Index())
        {
            var (sin, cos) = MathF.SinCos(2 * i * half);
            side.Object.LocalPosition = new(sin * MathF.Cos(half) * radius, size.Y / 2, cos * MathF.Cos(half) * radius);
            (side.Size, side.Colour) = (size, colour);
        }
    }
}

/// <summary>The ring in which one has to be: a wall of light that flickers before it goes.</summary>
sealed class RingOfLight(OnlineBattleRoyaleSystem match) : Component
{
    const float Hurry = 0.25f, Grows = 0.6f;

    /// <summary>A light one would drown in the evening sky, so the wall covers it.</summary>
    static readonly Color blue = Colours.Hex(0x2A6CFF);

    readonly SoundSource hum = new() { InSpace = false, Volume = 0.5f };

    /// <summary>Those who look on from their boats.</summary>
    readonly SoundSource crowd = new() { Clip = Assets.Load<Clip>("Sounds/place/crowd"), Bus = Sound.Mixer.Ambience, InSpace = false, Loops = true, PlaysAtStart = true, Volume = 0.25f };
    LightRing ring = null!;
    double lit;

    protected override void OnCreated()
    {
        Object.Add(hum);
        crowd.Volume *= Volumes.Street;
        Object.AddChild("Crowd").Add(crowd);
        ring = new(Object);
        ring.Object.Active = false;
        match.NextRound += _ => Light();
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
        if (ring.Object.Active != shown) ring.Object.Active = shown;
        if (!shown) return;
        // They rise with the last seconds.
        crowd.Volume = (0.25f + 0.5f * Math.Clamp(1 - match.timer / 10, 0, 1)) * Volumes.Street;
        float part = match.timer / match.Whole, grown = Ease.Out(MathF.Min(1, (float)(Clock.Time - lit) / Grows));
        ring.Object.Position = match.Centre + new Vector3(0, 0.04f, 0);
        bool hurries = part < Hurry;
        float pulse = hurries ? MathF.Sin((float)(Clock.Time % 100) * 22) > -0.2f ? 1 : 0.5f : 0.94f + 0.06f * MathF.Sin((float)(Clock.Time % 100) * 3);
        ring.Stand(match.Radius, grown, (hurries ? Colours.Danger : blue) with { A = (byte)(255 * pulse) });
    }
}
