using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Standing figures of 1.8 m.</summary>
public sealed class People(CityMesh mesh, Random dice)
{
    static readonly int[] Clothes = [0xD8D2C4, 0x2F4156, 0xA33B32, 0x4F6B4A, 0xE0B45A, 0x7D8DA1, 0x2A2A2E, 0xF2EFE8];
    static readonly int[] Skins = [0xE0B394, 0xC68C66, 0x8A5A3C, 0xF0CDB0];

    public void Person(Vector3 foot, float heading)
    {
        var pen = new PropPen(mesh, foot, heading);
        var skin = Facing.Plain(Skins[dice.Next(Skins.Length)]);
        Facing top = Cloth(), legs = Cloth();
        float step = 0.12f + 0.1f * dice.NextSingle();
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(x * 0.09f, 0.04f, x * step), new(x * 0.08f, 0.9f, 0), 0.135f, legs);
            pen.Box(x * 0.09f, 0, x * step + 0.05f, 0.1f, 0.08f, 0.27f, Facing.Plain(0x2B2522));
            pen.Bar(new(x * 0.22f, 1.42f, 0), new(x * 0.25f, 0.85f, -x * step * 0.8f), 0.075f, dice.Next(2) == 0 ? top : skin);
        }
        pen.Lathe(0, 0, 6, top, (0.15f, 0.85f), (0.2f, 1.36f), (0.07f, 1.5f));
        pen.Lathe(0, 0, 6, skin, (0.06f, 1.48f), (0.1f, 1.58f), (0.1f, 1.7f));
        pen.Lathe(0, -0.01f, 6, Facing.Plain(dice.Next(3) == 0 ? 0xB98B4E : 0x2E221B), (0.112f, 1.67f), (0.1f, 1.77f), (0, 1.82f));
    }

    Facing Cloth() => Facing.Plain(Clothes[dice.Next(Clothes.Length)]);
}
