using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The garage behind the menu: a dark hall, lit strips, and the player's own car on a disc.</summary>
static class HomeGarage
{
    const float Radius = 12, Height = 6;
    const int Panels = 30;

    /// <summary>Soft cool light from the front left, and a bright band round the hall for the paint to mirror.</summary>
    static readonly Look light = new("garage", Vector3.Normalize(new(-0.75f, 0.55f, -0.25f)), new(1.5f, 1.5f, 1.7f), new(0.05f, 0.06f, 0.11f),
        new(0.015f, 0.012f, 0.03f),
        new(0.01f, 0.015f, 0.04f), new(0.15f, 0.19f, 0.36f), new(0.4f, 0.4f, 0.6f), new(0.95f, 0.97f, 1), new(0.20f, 0.25f, 0.42f),
        0.42f, 0, 0, 0, 1.0f, 0);

    /// <summary>Paint mirrors wide soft lamps that hang outside of the picture.</summary>
    static readonly Look mirrored = light with { Horizon = new(0.70f, 0.78f, 1), Zenith = new(0.03f, 0.04f, 0.09f), CloudLit = new(1, 1, 1),
        CloudShade = new(0.1f, 0.12f, 0.2f), Clouds = 0.55f };

    public static Hall Build(SceneObject place, Vector3 floor)
    {
        Hall hall = new(place, floor, light);
        hall.AddGround(Radius);
        hall.Put(Solids.Box(new(0, -0.1f, 0), new(2 * Radius + 1, 0.2f, 2 * Radius + 1), 0.01f), new(0.030f, 0.036f, 0.070f), metal: 0.25f, blur: 0.5f);
        hall.Put(Solids.Lathe(96, false, (0, 0.04f), (3.1f, 0.04f), (3.1f, 0)), new(0.05f, 0.058f, 0.11f), metal: 0.4f, blur: 0.35f,
            turn: new(0, 0, 90));
        hall.Put(Solids.Lathe(96, false, (3.08f, 0.045f), (3.15f, 0.045f), (3.15f, 0)), default, glow: new(0.85f, 0.025f, 0.13f), turn: new(0, 0, 90));
        for (int i = 0; i < Panels; i++) AddPanel(hall, i);
        hall.AddLamp(new(0, 5.5f, 0), new(90, 0, 0), new(235, 242, 255, 255), 2.4f, 66);
        hall.AddLamp(new(-7, 3.4f, -7), new(20, 45, 0), new(90, 130, 255, 255), 3.2f, 70);
        hall.AddLamp(new(8, 3.0f, 6), new(18, 233, 0), new(255, 60, 130, 255), 3.4f, 70);
        place.Add(new ReflectionProbe { Texture = mirrored });
        place.Add(new MirrorFloor { Strength = 0.3f, Blur = 0.2f });
        hall.AddCamera<MenuCamera>("Main Camera");
        return hall;
    }

    /// <summary>Every other panel ends in a lit strip; on one side the strips have the colour of the game.</summary>
    static void AddPanel(Hall hall, int i)
    {
        var turn = new Vector3(0, i * 360f / Panels, 0);
        var wall = new Vector3(0, 0, Radius - i % 2 * 0.18f);
        float width = MathF.Tau * Radius / Panels;
        float tone = i % 2 == 0 ? 1 : 1.5f;
        hall.Put(Solids.Box(wall + new Vector3(0, Height / 2, 0), new(width, Height, 0.2f), 0.03f), new Vector3(0.04f, 0.05f, 0.10f) * tone,
            glow: new Vector3(0.004f, 0.006f, 0.017f) * tone, turn: turn);
        hall.Put(Solids.Box(wall + new Vector3(0, 0.06f, -0.13f), new(width, 0.05f, 0.04f), 0.01f), default, glow: new(0.10f, 0.16f, 0.42f), turn: turn);
        if (i % 2 != 0) return;
        bool accent = i is > 4 and < 14;
        var strip = Solids.Box(wall + new Vector3(0, 2.5f + i % 4 * 0.25f, -0.14f), new(0.05f, 2.4f, 0.06f), 0.02f);
        hall.Put(strip, default, glow: accent ? new(0.9f, 0.03f, 0.16f) : new(0.30f, 0.48f, 1.1f), turn: turn);
    }
}
