using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a driver reads on the tail of his car, and the lamp over it.</summary>
sealed partial class CarBuilder
{
    /// <summary>On the tail, so far to the right as one looks at it from behind; good up to the corners.</summary>
    SurfacePoint TailPoint(float x, float up, float proud)
    {
        Vector3 At(float x, float up)
        {
            var p = body.Wall(2 - MathF.Abs(x) / (body.OutlineAt(up).HalfWidth * 1.72f), up);
            return p with { X = x };
        }
        Vector3 across = At(x + 0.01f, up) - At(x - 0.01f, up), high = At(x, MathF.Min(up + 0.01f, 1)) - At(x, up - 0.01f),
            normal = Vector3.Normalize(Vector3.Cross(high, across));
        return new(At(x, up) + normal * proud, normal);
    }

    /// <summary>The maker's name in wide letters where other cars wear his sign, and large on the gate of a pickup.</summary>
    bool IsNamed => car.Maker is not null && !car.Rows && !car.Open && car.Rear is Rear.Bed or Rear.Boot or Rear.Hatch or Rear.Engine
        && !car.Old && !car.SpareWheel && !car.Stripes && car.Maker != Makers.Severa;

    void AddName()
    {
        string word = car.Maker!.Name.ToUpperInvariant();
        bool gate = car.Rear == Rear.Bed;
        float inner = MathF.Min(InnerEnd(car.Face.Tail), InnerEnd(car.Face.SecondTail)), room = HalfWidth * MathF.Min(inner, 0.74f) * 2 - 0.10f;
        float high = gate ? 0.115f : 0.070f, pitch = MathF.Min(gate ? 0.165f : 0.124f, room / word.Length),
            wide = MathF.Min(high * 0.95f, pitch * 0.68f);
        high = MathF.Min(high, wide * 1.35f);
        float foot = NameHeight - high / 2 / TailHeight, start = -(pitch * (word.Length - 1) + wide) / 2;
        // The edge is a shade between letter and paint: letters this small would have ragged rims without it.
        float thick = gate ? 0.11f : 0.15f, soft = 0.004f / high;
        Write(CarSlot.LetterEdge, thick + soft, 0.003f);
        Write(CarSlot.Letter, thick - soft, 0.006f);

        void Write(CarSlot slot, float half, float proud) => model.Add(slot,
            Letters.Write(word, (i, p) => TailPoint(start + i * pitch + p.X * wide, foot + p.Y * high / TailHeight, proud), half));
    }

    /// <summary>Over the plate, or where the sign would sit.</summary>
    float NameHeight => car.Rear == Rear.Bed ? 0.70f : car.Rear == Rear.Engine ? MathF.Max(car.Face.TailPlate / 100 + 0.27f, 0.75f)
        : MathF.Max(car.Face.TailPlate / 100 + 0.20f, 0.70f);

    /// <summary>Where a lamp begins at the height of the name, as a share of half the width.</summary>
    float InnerEnd(LampShape? lamp)
    {
        if (lamp is null) return 1;
        var line = new Contour(lamp.Path, new(1, 1), 0);
        for (float x = 0.02f; x < 1; x += 0.02f)
            if (line.SpanAt(x) is var (low, high) && high > NameHeight - 0.05f && low < NameHeight + 0.05f) return x;
        return 1;
    }

    /// <summary>The third brake lamp: under the edge of the roof, or at the foot of the rear window.</summary>
    void AddHighLamp()
    {
        if (car.Old || car.Rows || car.Open || car.SpareWheel || car.Rear is not (Rear.Boot or Rear.Hatch or Rear.Bed)) return;
        float low = car.Rear == Rear.Boot ? 0.155f : car.Rear == Rear.Hatch ? 0.80f : 0.90f,
            high = low + 0.02f * 0.022f / Vector3.Distance(cabin.Shell(2, low), cabin.Shell(2, low + 0.02f));
        model.Add(CarSlot.BrakeLamp, AcrossWindow(low, high, 0.16f, 0.006f));
    }

    /// <summary>A strip from side to side on the rear window.</summary>
    Patch AcrossWindow(float low, float high, float half, float proud)
    {
        SurfacePoint At(float x, float up)
        {
            Vector3 On(float up) => cabin.Shell(2 - MathF.Abs(x) / (cabin.OutlineAt(up).HalfWidth * 1.72f), up) with { X = x };
            Vector3 normal = Vector3.Normalize(Vector3.Cross(On(up + 0.02f) - On(up), Vector3.UnitX));
            return new(On(up) + normal * proud, normal);
        }
        Patch strip = new();
        const int parts = 6;
        for (int i = 0; i < parts; i++)
        {
            float left = half * (2f * i / parts - 1), right = half * (2f * (i + 1) / parts - 1);
            strip.Quad(At(left, high), At(right, high), At(right, low), At(left, low));
        }
        return strip;
    }
}
