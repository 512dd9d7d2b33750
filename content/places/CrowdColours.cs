namespace Quarv.Content;

/// <summary>What those wear and look like who are many and seen from a few steps away.</summary>
static class CrowdColours
{
    public static readonly int[] Shirts = [0xE8503A, 0xF2F0E8, 0x2F6B9A, 0xE9A92B, 0x2A2F38, 0x3E9A6A, 0xD9D4C8, 0x8C3A6E], Trousers = [0x2A3448, 0x3E4E6A, 0x1E2024, 0x6A5A48],
        Skins = [0xE2B08C, 0xC89068, 0xA06A46, 0x6E4630], Hairs = [0x2A1C14, 0x1A1614, 0x8A5A2C, 0xC49A5A, 0x5A2E1C];

    public static Facing One(int[] of, Random dice) => Facing.Plain(of[dice.Next(of.Length)]);
}
