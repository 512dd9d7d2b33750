using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    /// <summary>They grow out of the shoulders behind the doors, and end in two lamps like bullets.</summary>
    void AddFins()
    {
        float front = car.RearAxle + car.ArchRadius + 0.15f, back = car.Tail + 0.14f;
        // Inner foot, inner side, the two edges of the crest, and the line where shoulder and wall meet.
        Vector3 At(float part, float across)
        {
            float z = float.Lerp(front, back, part), high = car.Fins * MathF.Pow(part, 1.5f);
            // Its outer side lies on the wall below the shoulder: where it only just came out of it, their line would be torn.
            Vector3 edge = EdgeAt(z), wall = EdgeAt(z, 0.88f);
            float proud = 0.004f + 0.018f * part * part * part - 0.04f * MathF.Max(1 - part * 6, 0);
            float top = body.Top(edge.X, z), foot = 0.05f + car.EdgeRound + 0.09f * (1 - part);
            (float X, float Y)[] ring = [(edge.X - foot, top - 0.03f), (edge.X - 0.045f, top + high * 0.45f), (edge.X - 0.014f, top + high),
                (edge.X - 0.004f, top + high * 0.94f), (wall.X + proud, wall.Y)];
            int i = Math.Min((int)across, ring.Length - 2);
            float x = float.Lerp(ring[i].X, ring[i + 1].X, across - i), y = float.Lerp(ring[i].Y, ring[i + 1].Y, across - i);
            return new(x, y, z - MathF.Max(y - top, 0) * 0.35f * part);
        }
        float[] along = [.. Enumerable.Range(0, 19).Select(i => i / 18f)];
        foreach (float[] sheet in (float[][])[[0, 1, 2], [2, 3], [3, 3.5f, 4]])
            model.AddBothSides(CarSlot.Paint, Skin.Of(At, along, sheet).Reversed());
        Patch end = new();
        SurfacePoint Corner(int i) => new(At(1, i), -Vector3.UnitZ);
        end.Quad(Corner(4), Corner(3), Corner(1), Corner(0));
        end.Add(Corner(3), Corner(2), Corner(1));
        model.AddBothSides(CarSlot.Chrome, end);
        model.AddBothSides(CarSlot.Chrome, end.Reversed().Map(p => p with { Normal = -Vector3.UnitZ }));
        var tip = At(1, 1.2f);
        foreach (float down in (ReadOnlySpan<float>)[0, 0.075f])
        {
            var turn = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(tip + new Vector3(0.015f, -0.03f - down, 0.02f));
            model.AddBothSides(CarSlot.Chrome, Solids.Lathe(14, true, (0.036f, 0), (0.036f, 0.035f), (0.030f, 0.045f)).Turned(turn));
            model.AddBothSides(CarSlot.TailLamp, Solids.Lathe(14, true, (0.001f, 0.13f), (0.014f, 0.115f), (0.026f, 0.075f), (0.030f, 0.04f)).Turned(turn));
        }
    }

    /// <summary>The wall at a share of its height; at 1 it ends under the shoulder.</summary>
    Vector3 EdgeAt(float z, float up = 1)
    {
        float ahead = 1, behind = 2;
        for (int i = 0; i < 14; i++)
        {
            float middle = (ahead + behind) / 2;
            if (body.Wall(middle, up).Z > z) ahead = middle; else behind = middle;
        }
        return body.Wall(ahead, up);
    }
}
