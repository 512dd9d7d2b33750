using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What lies and grows close to the eye where hardly any rain falls: gravel where water has run, straw and low scrub in company, and bare ground between.</summary>
sealed class DryFloor(WorldLayout layout)
{
    public static readonly PropKind[] Kinds = [DesertThings.Gravel, DesertThings.Blocks[0], DesertThings.Blocks[1], .. DesertThings.Sages];

    static readonly int[] sages = [0xA9AE8C, 0xB7B08A, 0x97A07A, 0xC4B68C], straws = [0xC0A878, 0xA8946C, 0xD0BC90], reds = [0xFFFFFF, 0xE8D8CC, 0xF4E8DC, 0xD8C4B8];

    public static bool IsDry(Quarter? quarter) => quarter == Quarters.Scrub || quarter == Quarters.Ruddy || quarter == Quarters.Canyon || quarter == Quarters.Silt;

    /// <param name="cell">The lower corner of a square of so many metres.</param>
    /// <param name="chance">Between 0 and 1, another one for each number.</param>
    public Copy? At(Vector2 cell, float side, Func<int, float> chance)
    {
        var p = cell + side * new Vector2(chance(11), chance(12));
        float stony = Worn.At(p, 15, 81) + 0.7f * Worn.At(p, 5, 82), green = Worn.At(p, 19, 83) + 0.7f * Worn.At(p, 4, 84), dice = chance(13), size = chance(14);
        // Here and there one stands alone.
        if (stony > 0.2f ? dice < 0.3f : dice < 0.025f)
            return chance(15) < 0.6f ? Lies(DesertThings.Gravel, new(0.9f + 1.1f * size), 0xFFFFFF) : Lies(DesertThings.Blocks[chance(16) < 0.5f ? 0 : 1], new Vector3(1, 0.75f, 0.85f) * (0.14f + 0.42f * size * size * size), reds[(int)(3.99f * chance(17))]);
        if (green > 0.15f ? dice > 0.52f : dice > 0.96f)
            return chance(15) < 0.72f ? Lies(CountryThings.Tuft, new(0.8f + 0.5f * size, 0.7f + 0.7f * size, 0.8f), straws[(int)(2.99f * chance(17))])
                : Lies(DesertThings.Sages[(int)(2.99f * chance(16))], new(0.4f + 0.5f * size), sages[(int)(3.99f * chance(17))]);
        return null;

        Copy? Lies(PropKind kind, Vector3 size, int colour)
        {
            const float steep = 0.35f;
            float ground = layout.Ground(p), east = layout.Ground(p + Vector2.UnitX) - ground, north = layout.Ground(p + Vector2.UnitY) - ground;
            return MathF.Abs(east) + MathF.Abs(north) > steep ? null : new(kind, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(6 * chance(18)) * new Matrix4x4(1, east, 0, 0, 0, 1, 0, 0, 0, north, 1, 0, 0, 0, 0, 1)
                * Matrix4x4.CreateTranslation(p.X, ground + RoadSizes.KerbHeight - 0.1f * size.Y, p.Y), Facing.Light(colour));
        }
    }
}
