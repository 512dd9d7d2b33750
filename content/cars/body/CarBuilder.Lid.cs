using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a driver reads on the tail of his car, and the lamp over it.</summary>
sealed partial class CarBuilder
{
    /// <summary>The maker's name in wide letters where other cars wear his sign, and large on the gate of a pickup.</summary>
    bool IsNamed => car.Maker is not null && !car.Rows && !car.Open && car.Rear is Rear.Bed or Rear.Boot or Rear.Hatch or Rear.Engine
        && !car.Old && !car.SpareWheel && !car.Stripes && car.Maker != Makers.Severa && (car.Rear != Rear.Engine || (0.97f - NameHeight) * TailHeight > 0.045f) && !Bars(car.Face.Tail) && !Bars(car.Face.SecondTail);

    /// <summary>Whether a lamp runs across the tail where the name would stand.</summary>
    bool Bars(LampShape? lamp) => Crosses(lamp, NameHeight - 0.1f, NameHeight + 0.1f);

    /// <summary>The gate of a pickup has a pressed field for the name, and a handle over it.</summary>
    void AddGate()
    {
        Region Field(float wide, float low, float high, float round) => p => Regions.Both(round, OnTail(p).X - wide, (low - p.Chart.Y) * TailHeight, (p.Chart.Y - high) * TailHeight);
        var field = Press(Field(HalfWidth * 0.74f, 0.54f, 0.85f, 0.04f), CarSlot.Paint, 0.012f, 0.022f);
        if (IsNamed) AddName(field);
        model.SeenFrom = SeenFrom.Near;
        model.AddBothSides(CarSlot.Paint, field);
        model.SeenFrom = SeenFrom.Any;
        var handle = Press(Field(0.10f, 0.875f, 0.925f, 0.012f), CarSlot.Trim, 0.014f, 0.010f);
        model.SeenFrom = SeenFrom.Near;
        model.AddBothSides(CarSlot.Trim, handle);
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>It is a piece of the tail itself: laid over it, it would mirror something else.</summary>
    void AddName(Patch wall)
    {
        var maker = car.Maker!;
        float inner = MathF.Min(InnerEnd(car.Face.Tail), InnerEnd(car.Face.SecondTail)), room = HalfWidth * MathF.Min(inner, 0.78f) * 2 - 0.08f;
        float wide = MathF.Min(car.Rear == Rear.Bed ? 1.5f : 0.9f, room / MakerNames.Share(maker)), high;
        if (HasHollow && !IsPlateInBumper && car.Rear != Rear.Engine) wide = MathF.Min(wide, (LipFoot - StripTop) * TailHeight * 7);
        high = wide / MakerNames.Across;
        float middle = NameHeight * TailHeight, half = wide * MakerNames.Share(maker) / 2 + 0.015f;
        Region named = p => p.Position.Z > car.RearAxle ? 1 : Regions.Both(0.01f, p.Position.X - half, MathF.Abs(p.Chart.Y * TailHeight - middle) - high / 2);
        // Paint behind the seam around it: the dark inside would show there as dots.
        var behind = wall.Map(p => p.Moved(p.Normal * -0.008f)).Cut(p => named(p) - 0.03f);
        model.SeenFrom = SeenFrom.Near;
        model.AddBothSides(CarSlot.Paint, behind);
        model.SeenFrom = SeenFrom.Any;
        wall.Refine(p => named(p) < 0.05f, 0.05f);
        var right = wall.Cut(named);
        foreach (var side in (ReadOnlySpan<Patch>)[right, right.Mirrored()])
            model.Add(CarSlot.Letter, side.Map(p => p with { Chart = new(0.5f + p.Position.X / wide, 0.5f - (p.Chart.Y * TailHeight - middle) / high) }));
    }

    /// <summary>Over the plate, or where the sign would sit; a lip throws its shade on what is close below it.</summary>
    float NameHeight => car.Rear == Rear.Bed ? 0.70f : car.Rear == Rear.Engine ? MathF.Max(StripTop + 0.058f / TailHeight, 0.75f)
        : IsPlateInBumper ? 0.66f : float.Lerp(StripTop, LipFoot, car.TailKind == TailKind.Lip ? 0.30f : 0.5f);

    /// <summary>Above it the lid bends back to its edge.</summary>
    float LipFoot => car.TailKind == TailKind.Lip ? 0.865f : 0.91f;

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
