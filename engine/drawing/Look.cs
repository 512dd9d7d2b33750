using System.Numerics;

namespace Quarv.Engine;

/// <param name="High">Metres up to which its banks reach.</param>
/// <param name="Thick">How much of what lies behind one bank it hides.</param>
/// <param name="Reach">Half the land that it drifts over, eastwards.</param>
public sealed record Mist(float High, float Thick, Vector2 Middle, Vector2 Reach);

/// <summary>All colours of one time of day. Light is linear and may pass 1; sky colours are as seen.</summary>
public sealed record Look(string Name, Vector3 Sun, Vector3 SunLight, Vector3 SkyLight, Vector3 GroundLight,
    Vector3 Zenith, Vector3 Horizon, Vector3 SunGlow, Vector3 CloudLit, Vector3 CloudShade,
    float Clouds, float Stars, float Lamps, float Windows, float Exposure, float Haze)
{
    /// <summary>In a room it takes the place of the sky.</summary>
    public Interior? Interior { get; init; }

    /// <summary>Fog that lies somewhere in a layer and drifts; none in most worlds.</summary>
    public Mist? Mist { get; init; }

    /// <summary>How thick the mist is that lies on meadows, most of all in hollows; machines that draw plainly leave it out.</summary>
    public float Hollows { get; init; }

    /// <summary>How much the air trembles over hot ground, and far asphalt mirrors the sky; machines that draw plainly leave it out.</summary>
    public float Heat { get; init; }

    /// <summary>How far shade turns towards blue-green and light towards orange.</summary>
    public float Parting { get; init; } = 0.35f;

    /// <summary>What lamps of towns beyond the horizon add to the sky over it.</summary>
    public Vector3 Towns { get; init; }

    /// <summary>What the picture of the sky depends on: in a room neither the sun nor the air counts.</summary>
    internal Look Painted => Interior is null ? this : Day with { Interior = Interior };

    public static readonly Look Day = new("day", Towards(222, 44), new(3.35f, 3.02f, 2.50f), new(0.76f, 0.94f, 1.32f), new(0.34f, 0.32f, 0.32f),
        new(0.20f, 0.44f, 0.78f), new(0.74f, 0.85f, 0.92f), new(1, 0.95f, 0.8f), new(1, 1, 1), new(0.72f, 0.79f, 0.88f),
        0.5f, 0, 0, 0, 0.49f, 0.00036f);

    public static readonly Look Dusk = new("dusk", Towards(262, 9), new(4.8f, 2.1f, 0.75f), new(0.34f, 0.36f, 0.58f), new(0.20f, 0.15f, 0.13f),
        new(0.20f, 0.25f, 0.48f), new(0.98f, 0.66f, 0.44f), new(1, 0.72f, 0.36f), new(1, 0.66f, 0.46f), new(0.45f, 0.37f, 0.5f),
        0.55f, 0, 1.0f, 1.0f, 1.08f, 0.0005f) { Parting = 1 };

    public static readonly Look Night = new("night", Towards(140, 42), new(0.24f, 0.31f, 0.48f), new(0.10f, 0.138f, 0.245f),
        new(0.06f, 0.068f, 0.10f),
        new(0.018f, 0.045f, 0.135f), new(0.27f, 0.37f, 0.56f), new(0.30f, 0.37f, 0.50f), new(0.22f, 0.27f, 0.40f), new(0.06f, 0.09f, 0.18f),
        0.4f, 1, 2.6f, 1.5f, 1.0f, 0.0006f) { Parting = 0.7f, Towns = new(0.36f, 0.20f, 0.06f) };

    /// <summary>The same light under another sky, or under none.</summary>
    public Look Under(Look? sky) => this with
    {
        Zenith = sky?.Zenith ?? default, Horizon = sky?.Horizon ?? default, SunGlow = sky?.SunGlow ?? default,
        CloudLit = sky?.CloudLit ?? default, CloudShade = sky?.CloudShade ?? default, Clouds = sky?.Clouds ?? 0, Stars = sky?.Stars ?? 0,
        Interior = sky?.Interior,
    };

    /// <summary>The same hour under the pale clouds from which snow falls.</summary>
    public Look Snowing => this with
    {
        Name = Name + " in snow", SunLight = SunLight * 0.62f, SkyLight = SkyLight * 1.12f,
        Zenith = Vector3.Lerp(Zenith, pale * 0.82f, 0.7f), Horizon = Vector3.Lerp(Horizon, pale, 0.7f),
        SunGlow = Vector3.Lerp(SunGlow, pale, 0.6f), CloudShade = Vector3.Lerp(CloudShade, pale * 0.86f, 0.6f), Clouds = 0.8f, Haze = Haze * 4,
    };

    static readonly Vector3 pale = new(0.80f, 0.83f, 0.88f);

    public static Vector3 Towards(float heading, float height)
    {
        var (s, c) = MathF.SinCos(heading * MathF.PI / 180);
        var (up, level) = MathF.SinCos(height * MathF.PI / 180);
        return new(s * level, up, c * level);
    }
}
