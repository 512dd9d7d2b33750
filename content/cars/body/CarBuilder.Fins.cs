using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    /// <summary>They grow out of the shoulders behind the doors, lean outwards a little, and end in two lamps like bullets.</summary>
    void AddFins()
    {
        float front = car.RearAxle + car.ArchRadius + 0.15f, back = car.Tail + 0.05f;
        float Rise(float part) => car.Fins * MathF.Pow(part, 1.5f);
        // Inner foot, inner side, crest, outer side, outer foot.
        Vector3 At(float part, float across)
        {
            float z = float.Lerp(front, back, part), outer = body.OutlineAt(1).WidthAt(z) - 0.012f, high = Rise(part), foot = 0.05f + 0.09f * (1 - part);
            (float X, float Y)[] ring = [(outer - 0.05f - foot, -0.01f), (outer - 0.045f, high * 0.45f), (outer - 0.012f, high), (outer + 0.008f, high * 0.94f), (outer + 0.006f, -0.05f)];
            int i = Math.Min((int)across, ring.Length - 2);
            float x = float.Lerp(ring[i].X, ring[i + 1].X, across - i), y = float.Lerp(ring[i].Y, ring[i + 1].Y, across - i);
            return new(x, body.Top(MathF.Min(x, outer), z) + y, z - high * 0.35f * part);
        }
        float[] along = [.. Enumerable.Range(0, 13).Select(i => i / 12f)];
        model.AddBothSides(CarSlot.Paint, Skin.Of(At, along, [0, 1, 2, 3, 4]).Reversed());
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
            Patch Turned(Patch patch) => patch.Map(p => new(Vector3.Transform(p.Position, turn), Vector3.TransformNormal(p.Normal, turn)));
            model.AddBothSides(CarSlot.Chrome, Turned(Solids.Lathe(14, true, (0.036f, 0), (0.036f, 0.035f), (0.030f, 0.045f))));
            model.AddBothSides(CarSlot.TailLamp, Turned(Solids.Lathe(14, true, (0.001f, 0.13f), (0.014f, 0.115f), (0.026f, 0.075f), (0.030f, 0.04f))));
        }
    }
}
