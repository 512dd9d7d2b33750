using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Straight bars, pairs, forks, bent blades, or a cap that lets no air through.</summary>
enum Spokes { Star, Twin, Fork, Blade, Aero }

/// <param name="Deep">How far the face lies behind the edge of the rim.</param>
readonly record struct RimDesign(Spokes Spokes, int Count, float Wide = 1, float Deep = 0.008f, bool Dark = false);

static class RimBuilder
{
    /// <summary>A place along a spoke: how far from the hub, to which side, how wide, and how far out.</summary>
    readonly record struct Place(float Radius, float Aside, float Half, float Face);

    const float Hub = 0.062f;

    /// <param name="plain">Only fronts, for wheels some steps away.</param>
    public static void Add(CarModel model, RimDesign design, float reach, float face, bool plain = false)
    {
        var slot = design.Dark ? CarSlot.DarkRim : CarSlot.Rim;
        float hub = face - 0.030f;
        if (plain) model.Add(slot, Solids.Lathe(10, false, (0.001f, hub + 0.012f), (Hub, hub + 0.004f)));
        else AddHub(model, slot, hub);
        float step = MathF.Tau / design.Count, wide = design.Wide;
        for (int i = 0; i < design.Count; i++)
        {
            var turn = Matrix4x4.CreateRotationX(i * step);
            void Bar(params ReadOnlySpan<Place> line)
            {
                var (front, sides) = Spoke(line, plain);
                model.Add(slot, front.Turned(turn));
                if (!plain) model.Add(CarSlot.Trim, sides.Turned(turn));
            }
            float middle = reach * 0.55f, room = MathF.Min(step * reach * 0.5f, 0.09f);
            switch (design.Spokes)
            {
                case Spokes.Star:
                    Bar(new(Hub - 0.02f, 0, 0.023f * wide, hub), new(middle, 0, 0.021f * wide, hub + 0.016f), new(reach, 0, 0.029f * wide, face));
                    break;
                case Spokes.Twin:
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                        Bar(new(Hub - 0.02f, side * 0.012f, 0.010f * wide, hub), new(middle, side * room * 0.34f, 0.010f * wide, hub + 0.016f),
                            new(reach, side * room * 0.46f, 0.014f * wide, face));
                    break;
                case Spokes.Fork:
                    Bar(new(Hub - 0.02f, 0, 0.016f * wide, hub), new(middle * 0.95f, 0, 0.015f * wide, hub + 0.014f));
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                        Bar(new(middle * 0.86f, side * 0.004f, 0.009f * wide, hub + 0.013f), new(reach, side * room * 0.6f, 0.012f * wide, face));
                    break;
                case Spokes.Blade:
                    Bar(new(Hub - 0.02f, 0, 0.019f * wide, hub), new(middle * 0.8f, 0.010f, 0.015f * wide, hub + 0.010f),
                        new(middle * 1.3f, 0.030f, 0.017f * wide, hub + 0.022f), new(reach, 0.062f, 0.024f * wide, face));
                    break;
                default:
                    Bar(new(Hub - 0.02f, 0, 0.036f, hub), new(middle, 0.004f, middle * MathF.Sin(step / 2) * 0.93f, hub + 0.012f),
                        new(reach, 0.010f, reach * MathF.Sin(step / 2) * 0.80f, face));
                    break;
            }
        }
    }

    static void AddHub(CarModel model, CarSlot slot, float hub)
    {
        model.Add(slot, Solids.Lathe(20, true, (0.034f, hub + 0.014f), (Hub - 0.008f, hub + 0.010f), (Hub, hub - 0.004f),
            (Hub + 0.004f, hub - 0.045f)));
        model.Add(CarSlot.Trim, Solids.Lathe(16, false, (0.001f, hub + 0.017f), (0.030f, hub + 0.016f), (0.034f, hub + 0.013f)));
        for (int i = 0; i < 5; i++)
            model.Add(CarSlot.Chrome, Solids.Lathe(6, false, (0.001f, 0.006f), (0.0075f, 0.005f), (0.0075f, -0.01f))
                .Moved(new(hub + 0.006f, 0.047f, 0)).Turned(Matrix4x4.CreateRotationX((i + 0.5f) * MathF.Tau / 5)));
    }

    /// <summary>A bar with bevelled edges. Its sides are dark, and all fronts face nearly the same way: each with a glint of its own, they look crumpled.</summary>
    static (Patch Front, Patch Sides) Spoke(ReadOnlySpan<Place> line, bool plain)
    {
        Patch front = new(), sides = new();
        for (int i = 0; i + 1 < line.Length; i++)
        {
            Place a = line[i], b = line[i + 1];
            Vector3 along = Vector3.Normalize(new(b.Face - a.Face, b.Radius - a.Radius, b.Aside - a.Aside)),
                out_ = Vector3.Normalize(Vector3.Cross(along, new(0, 0, -1)));
            if (out_.X < 0) out_ = -out_;
            out_ = Vector3.Normalize(Vector3.Lerp(Vector3.UnitX, out_, 0.3f));
            if (plain)
            {
                Strip(front, -1, 0, 1, 0, out_);
                continue;
            }
            Strip(front, -0.62f, 0, 0.62f, 0, out_);
            Strip(front, 0.62f, 0, 1, -0.008f, Vector3.Normalize(out_ + new Vector3(0, 0, 0.35f)));
            Strip(sides, 1, -0.008f, 1, -0.048f, Vector3.UnitZ);
            Strip(front, -1, -0.008f, -0.62f, 0, Vector3.Normalize(out_ + new Vector3(0, 0, -0.35f)));
            Strip(sides, -1, -0.048f, -1, -0.008f, -Vector3.UnitZ);

            void Strip(Patch patch, float side0, float back0, float side1, float back1, Vector3 normal)
            {
                SurfacePoint At(Place p, float side, float back) => new(new(p.Face + back, p.Radius, p.Aside + p.Half * side), normal);
                patch.Quad(At(a, side0, back0), At(b, side0, back0), At(b, side1, back1), At(a, side1, back1));
            }
        }
        return (front, sides);
    }
}
