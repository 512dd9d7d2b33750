using System.Numerics;

namespace Quarv.Content;

public sealed partial class Streetside
{
    const float WayFrom = 2.1f, WayTo = 3.45f;

    static readonly Facing RedWay = Facing.Plain(0xA4503E), Paint = Facing.Plain(0xEDEBE4);

    /// <summary>Red bands on both pavements, with a white edge and arrows.</summary>
    void CycleWays()
    {
        const float piece = 6, up = RoadSizes.KerbHeight + 0.02f;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = 0.5f; s < strip.Length - 1; s += piece)
            {
                float end = MathF.Min(s + piece, strip.Length - 0.5f);
                void Band(float from, float to, float a, float b, float high, Facing paint)
                {
                    Vector3 P(float along, float aside) => mesh.On(strip, along, side * (strip.HalfWidth + aside), high);
                    if (side > 0) site.Detail.Quad(P(a, from), P(a, to), P(b, to), P(b, from), paint); else site.Detail.Quad(P(a, to), P(a, from), P(b, from), P(b, to), paint);
                }
                if (network.IsUnderDeck(strip.At(s, side * (strip.HalfWidth + WayTo)).Position)) continue;
                Band(WayFrom, WayTo, s, end, up, RedWay);
                Band(WayFrom - 0.1f, WayFrom, s, end, up, Paint);
                if ((int)(s / piece) % 5 != 2) continue;
                float middle = (WayFrom + WayTo) / 2;
                Band(middle - 0.06f, middle + 0.06f, s + 1, s + 2.4f, up + 0.01f, Paint);
                for (int i = 0; i < 3; i++) Band(middle - 0.1f - 0.1f * i, middle + 0.1f + 0.1f * i, side > 0 ? s + 2.7f - 0.15f * i : s + 0.7f + 0.15f * i, side > 0 ? s + 2.85f - 0.15f * i : s + 0.85f + 0.15f * i, up + 0.01f, Paint);
            }
    }
}
