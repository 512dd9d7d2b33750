using System.Numerics;
using static Quarv.Content.Forms;
using static Quarv.Content.Stuffs;

namespace Quarv.Content;

/// <summary>The pedals that belong to each wheel. They count from -1 to 1 across, and as far up and down as they are high.</summary>
static class SteeringPedals
{
    public static readonly IReadOnlyList<Func<float, Piece[]>> All =
    [
        high => [.. Plate(high, Metal(0x5B616C)), .. Inlay(high, Stuffs.Carbon()), .. Ribs(high, Metal(0xC33043))],
        high => [.. Plate(high, Metal(0xB4BAC5)), .. Holes(high, 0.085f, 0.36f), .. Mark(high, Leather(0xD8202F))],
        high => [.. Plate(high, Plain(0xC6CCD6, 1)), .. Inlay(high, Plain(0xEDE3CA, 0.8f)), .. Ribs(high, Plain(0xC6CCD6, 1))],
        high => [.. Plate(high, Plain(0x2A2C31, 0.45f)), .. Holes(high, 0.13f, 0.46f), .. Mark(high, Suede(0xF2B90C))],
        high => [.. Plate(high, Metal(0xC9CFD8, 0.9f)), .. Inlay(high, Leather(0x4A2417, 0.4f)), .. Studs(high, Metal(0xC9CFD8, 0.9f), 0.075f, 0.38f)],
        high => [.. Plate(high, Metal(0xD2D7DF, 0.9f)), .. Inlay(high, Wood(0xC47A35, 0x6E3210, isRound: false)), .. Studs(high, Plain(0xC6CCD6, 1), 0.05f, 0.42f)],
        high => [.. Plate(high, Metal(0x93A4C4)), .. Inlay(high, Leather(0x15264F, 0.35f)), .. Ribs(high, Metal(0x93A4C4))],
        high => [.. Plate(high, Plain(0xD9B25A, 1)), .. Inlay(high, Wood(0x8E3B22, 0x3A120A, isRound: false)), .. Ribs(high, Plain(0xD9B25A, 1))],
        high => [.. Plate(high, Plain(0xC6CCD6, 1)), .. Inlay(high, Leather(0x9A5A2C, 0.35f)), .. Studs(high, Leather(0xE6D3B3), 0.1f, 0.4f)],
        high => [.. Plate(high, Stuffs.Carbon()), .. Holes(high, 0.1f, 0.4f), .. Mark(high, Suede(0x19E0C8))],
        high => [.. Plate(high, Plain(0x4B5138, 0.25f)), .. Studs(high, Suede(0x2D2E2C), 0.14f, 0.42f)],
        high => [.. Plate(high, Plain(0x14151D, 0.95f)), .. Inlay(high, Plain(0x090A10, 0.6f)), .. Ribs(high, Glowing(0x3DE8FF), 0.025f),
            new(Without(Box(0, 0, 0.86f, high - 0.14f, 0.2f), Box(0, 0, 0.82f, high - 0.18f, 0.17f)), Glowing(0xFF3FB4), 0.02f)],
    ];

    static Piece[] Plate(float high, Func<Vector2, Stuff> stuff) => [new(Box(0, 0, 0.94f, high - 0.06f, 0.26f), stuff, 0.1f)];

    static Piece[] Inlay(float high, Func<Vector2, Stuff> stuff) => [new(Box(0, 0, 0.78f, high - 0.22f, 0.16f), stuff, 0.06f, IsSunk: true)];

    static Piece[] Ribs(float high, Func<Vector2, Stuff> stuff, float half = 0.055f) =>
        [new(Rows(Box(0, 0, 0.6f, half, half), 1, 0.3f, 0, (int)((high - 0.5f) / 0.3f)), stuff, 0.05f)];

    static Piece[] Studs(float high, Func<Vector2, Stuff> stuff, float radius, float step) =>
        [new(Rows(Disc(radius), step, step, 1, (int)((high - 0.4f) / step)), stuff, radius * 0.8f)];

    static Piece[] Holes(float high, float radius, float step) =>
        [new(Rows(Disc(radius), step, step, 1, (int)((high - 0.45f) / step)), Plain(0x08090C, 0.1f), 0.045f, IsSunk: true)];

    /// <summary>Cloth or leather at its upper edge.</summary>
    static Piece[] Mark(float high, Func<Vector2, Stuff> stuff) => [new(Box(0, 0.2f - high, 0.34f, 0.035f, 0.03f), stuff, 0.03f)];
}
