using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Dark or light stripes on the ground: tyre marks, tracks in snow. The oldest give way to the newest.</summary>
public sealed class GroundMarks : ShownComponent<GroundMarks>
{
    const float Above = 0.014f;

    /// <summary>Metres over which a stripe comes to be seen, so that short ones are no patches.</summary>
    const float Comes = 2;

    internal record struct Mark(Vector3 Left, Vector3 Right, Vector3 Normal, Color Colour, int Last, float Length);

    Mark[] marks = [];
    int added;

    public int Most { get; set; } = 2048;

    internal MarksOnCard? Card { get; set; }
    internal bool Holds(int point) => point >= 0 && point > added - marks.Length && point < added;
    internal Mark At(int point) => marks[point % marks.Length];
    internal int Added => added;

    /// <summary>Continues a stripe from an earlier point, or begins one with -1; gives the new point. Strength runs from 0 to 1.</summary>
    public int Add(Vector3 place, Vector3 normal, float width, float strength, Color colour, int last)
    {
        if (marks.Length != Most) (marks, added) = (new Mark[Most], 0);
        var at = place + normal * Above;
        colour.A = (byte)(255 * Math.Clamp(strength, 0, 1));
        var side = Vector3.UnitX * (width / 2);
        float length = 0;
        if (Holds(last))
        {
            var old = At(last);
            var middle = (old.Left + old.Right) / 2;
            var way = at - middle;
            if (way.LengthSquared() < 0.01f) return last;
            side = Vector3.Normalize(Vector3.Cross(normal, way)) * (width / 2);
            length = old.Length + way.Length();
            // A stripe's first point learns its direction from the second.
            if (old.Last < 0) marks[last % marks.Length] = old with { Left = middle - side, Right = middle + side };
        }
        else last = -1;
        colour.A = (byte)(colour.A * MathF.Min(1, length * length / (Comes * Comes)));
        marks[added % marks.Length] = new(at - side, at + side, normal, colour, last, length);
        return added++;
    }

    public void Clear() => added = 0;
}
