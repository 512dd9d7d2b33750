using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    /// A dark bowl behind glass, and what shines in it.
    void AddLamp(LampShape lamp, bool tail)
    {
        Contour line = Drawn(lamp.Path, tail, lamp.Round);
        Region region = Inside(line, tail);
        if (near) Soften(region, 0.03f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        Patch lens = wall.Cut(region, rim);
        CarSlot shine = tail ? CarSlot.TailLamp : CarSlot.HeadLamp;
        if (!near)
        {
            model.AddBothSides(lamp.Light is LampLight.Plain or LampLight.Band || tail ? shine : CarSlot.LampBowl, lens);
            return;
        }
        if (lamp.Framed) model.AddBothSides(CarSlot.Chrome, wall.Cut(p => region(p) - 0.013f));
        const float deep = 0.045f;
        model.AddBothSides(tail ? CarSlot.TailGlass : CarSlot.LampGlass, lens);
        model.AddBothSides(CarSlot.LampBowl, rim.Walls(p => p.Position - p.Normal * deep));
        Patch bowl = new Patch().Add(lens);
        bowl.Refine(_ => true, 0.022f);
        Vector2 On(SurfacePoint p) => tail ? OnTail(p) : OnFace(p);
        void Shine(Region part, float depth = 0.014f) => model.AddBothSides(shine, Sunk(bowl.Cut(part), depth));
        float Half(float x) => line.SpanAt(x) is var (low, high) ? (low + high) / 2 : 0;
        switch (lamp.Light)
        {
            case LampLight.Plain or LampLight.Band: Shine(p => region(p) + 0.005f); break;
            case LampLight.Frame: Shine(p => MathF.Max(-region(p) - 0.017f, region(p) + 0.004f)); break;
            case LampLight.Lower: Shine(p => MathF.Max(MathF.Max(-region(p) - 0.016f, region(p) + 0.003f), On(p).Y - Half(On(p).X))); break;
            case LampLight.Upper: Shine(p => MathF.Max(MathF.Max(-region(p) - 0.016f, region(p) + 0.003f), Half(On(p).X) - On(p).Y)); break;
            case LampLight.Hook:
                float bend = line.Left + (line.Right - line.Left) * (tail ? 0.25f : 0.75f);
                Shine(p => MathF.Max(MathF.Max(-region(p) - 0.018f, region(p) + 0.003f), MathF.Min(On(p).Y - Half(On(p).X), tail ? On(p).X - bend : bend - On(p).X)));
                break;
            case LampLight.Rows:
                for (int i = 0; i < lamp.Count; i++)
                {
                    float share = (i + 0.5f) / lamp.Count;
                    Shine(p => MathF.Max(region(p) + 0.008f, MathF.Abs(On(p).Y - Share(line, On(p).X, share)) - 0.0085f));
                }
                break;
        }
        if (lamp.Light is LampLight.Cubes or LampLight.Ring || !tail && lamp.Light is not (LampLight.Plain or LampLight.Band or LampLight.Rows)) AddLenses(lamp, line, bowl, shine, On);
        model.AddBothSides(CarSlot.LampBowl, Sunk(bowl, deep));
    }

    static float Share(Contour line, float x, float share) => line.SpanAt(x) is var (low, high) ? low + (high - low) * share : 0;

    /// They fill the lamp as it narrows.
    void AddLenses(LampShape lamp, Contour line, Patch bowl, CarSlot shine, Func<SurfacePoint, Vector2> on)
    {
        float length = line.Right - line.Left;
        for (int i = 0; i < lamp.Count; i++)
        {
            float x = line.Left + length * (i + 0.72f) / (lamp.Count + 0.5f);
            var (low, high) = line.SpanAt(x);
            Vector2 middle = new(x, (low + high) / 2);
            float size = MathF.Min((high - low) * 0.36f, MathF.Min(length / (lamp.Count + 0.4f) * 0.42f, 0.075f));
            if (size < 0.008f) continue;
            if (lamp.Light == LampLight.Cubes)
            {
                model.AddBothSides(shine, Sunk(bowl.Cut(p => Regions.Both(size * 0.3f, MathF.Abs(on(p).X - x) - size * 0.9f, MathF.Abs(on(p).Y - middle.Y) - size * 0.9f)), 0.018f));
                continue;
            }
            Patch Disc(Patch from, float radius) => from.Cut(p => Vector2.Distance(on(p), middle) - radius);
            Patch ring = Disc(bowl, size + 0.007f), lens = Disc(ring, size);
            if (lamp.Light == LampLight.Ring)
            {
                Patch inner = Disc(lens, size * 0.78f);
                model.AddBothSides(shine, Sunk(lens, 0.016f));
                lens = inner;
            }
            model.AddBothSides(shine, Sunk(Disc(lens, size * 0.5f), 0.022f));
            model.AddBothSides(CarSlot.LampBowl, Sunk(lens, 0.034f));
            model.AddBothSides(CarSlot.Chrome, Sunk(ring, 0.02f));
        }
    }
}
