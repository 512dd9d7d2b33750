using System.Numerics;

namespace Quarv.Engine;

/// <summary>What shining things mirror in a room in place of a sky: its floor, its walls, and large soft lamps that nobody else sees.</summary>
public sealed record Interior(Vector3 Floor, Vector3 Walls, Vector3 Ceiling, params SoftLamp[] Lamps)
{
    /// <summary>How dark corners and the ground under things are: 1 as in the street.</summary>
    public float Corners { get; init; } = 1;

    /// <summary>Metres round the eye in which things throw shadows: the fewer, the sharper is what the sun draws on the floor.</summary>
    public float Shadows { get; init; } = 24;

    /// <summary>Metres from the middle of the world to the windows, towards the sun. What falls in ends softly, the more so the farther in.</summary>
    public float? Windows { get; init; }

    /// <summary>The fourth value tells how far it outshines white.</summary>
    internal Vector4 Seen(Vector3 way)
    {
        var colour = way.Y < 0 ? Vector3.Lerp(Walls, Floor, Soft(-way.Y / 0.3f)) : Vector3.Lerp(Walls, Ceiling, Soft(way.Y / 0.8f));
        Vector4 seen = new(colour, 0);
        foreach (var lamp in Lamps) seen = Vector4.Lerp(seen, new(lamp.Colour, lamp.Power), lamp.Covers(way));
        return seen;
    }

    internal static float Soft(float part) => (part = Math.Clamp(part, 0, 1)) * part * (3 - 2 * part);
}

/// <summary>A shining sheet that faces the middle of the room.</summary>
/// <param name="Heading">Degrees, as its height over the floor.</param>
/// <param name="Wide">Half of it, in parts of its distance, as its height.</param>
/// <param name="Power">How far it outshines white, up to 1.</param>
/// <param name="Edge">Over which part of its size it fades out.</param>
public sealed record SoftLamp(float Heading, float Height, float Wide, float High, Vector3 Colour, float Power = 0, float Edge = 0.3f)
{
    readonly Matrix4x4 towards = Matrix4x4.CreateRotationX(-Height * MathF.PI / 180) * Matrix4x4.CreateRotationY(Heading * MathF.PI / 180);

    internal float Covers(Vector3 way)
    {
        float far = Vector3.Dot(way, Vector3.TransformNormal(Vector3.UnitZ, towards));
        if (far <= 0.01f) return 0;
        float across = MathF.Abs(Vector3.Dot(way, Vector3.TransformNormal(Vector3.UnitX, towards))) / far / Wide,
            up = MathF.Abs(Vector3.Dot(way, Vector3.TransformNormal(Vector3.UnitY, towards))) / far / High;
        return Interior.Soft((1 - across) / Edge) * Interior.Soft((1 - up) / Edge);
    }
}
