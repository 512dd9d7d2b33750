using System.Numerics;

namespace Quarv;

/// <summary>A roof over ground on which one drives: no rain falls under it, and lamps hang there. Its kind says what is built over it.</summary>
/// <param name="Size">Across its heading and along it.</param>
/// <param name="High">Metres of room under the roof.</param>
public sealed record RoofedPlace(string Kind, Vector2 Middle, float Heading, Vector2 Size, float High)
{
    /// <summary>Metres up to each ceiling, if it has several floors.</summary>
    public float[] Ceilings { get => field ?? [High]; init; }

    public Vector2[] Outline
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Heading * MathF.PI / 180);
            Vector2 right = new Vector2(cos, -sin) * Size.X / 2, ahead = new Vector2(sin, cos) * Size.Y / 2;
            return [Middle - right - ahead, Middle + right - ahead, Middle + right + ahead, Middle - right + ahead];
        }
    }
}
