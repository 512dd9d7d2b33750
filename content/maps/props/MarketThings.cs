using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What farmers and traders put up on a market.</summary>
static class MarketThings
{
    static readonly Facing Wood = Facing.Plain(0xA07A4E), Canvas = Facing.Plain(0xFFFFFF).Tinted, White = Facing.Plain(0xF2ECDD);
    static readonly int[] goods = [0xD9542B, 0xE0A72E, 0x7FA045, 0xB83A30, 0xE8D9A0, 0x8A4A7A];

    /// <summary>A striped roof over a table of fruit, open towards +z.</summary>
    public static readonly PropKind Stall = new("market stall", Prop.Parts(
        new Form(90, pen =>
        {
            Roof(pen);
            foreach (float x in (ReadOnlySpan<float>)[-1.4f, 1.4f])
                foreach (float z in (ReadOnlySpan<float>)[-0.9f, 0.9f]) pen.Box(x, 0, z, 0.07f, 2.2f, 0.07f, Wood);
            for (int i = 0; i < goods.Length; i++)
            {
                float x = -1.15f + i % 3 * 1.15f, z = 0.15f + i / 3 * 0.5f, y = 0.86f - i / 3 * 0.1f;
                pen.Box(x, y, z, 1.05f, 0.16f, 0.46f, Wood);
                for (int k = 0; k < 8; k++)
                    pen.Box(x - 0.38f + k % 4 * 0.25f, y + 0.13f, z - 0.1f + k / 4 * 0.2f, 0.2f, 0.12f, 0.18f, Facing.Plain(goods[i]), 0.7f, 0.7f);
            }
        }),
        new Form(300, Roof))) { Size = new(2.9f, 1.1f, 1.5f), Mass = 160, Lamp = new(new(0, 2.1f, 0), new(0.5f, 0.36f, 0.2f), 4, Halo: false) };

    static void Roof(PropPen pen)
    {
        pen.Box(0, 0, 0.35f, 2.9f, 0.86f, 1, Wood);
        for (int i = 0; i < 6; i++) pen.Box(-1.375f + i * 0.55f, 2.2f, 0, 0.55f, 0.5f, 2.5f, i % 2 == 0 ? Canvas : White, 1, 0.12f, bottom: true);
    }
}
