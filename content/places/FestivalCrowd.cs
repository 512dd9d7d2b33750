using System.Numerics;

namespace Quarv.Content;

/// <summary>All who dance before a festival's stage, close enough to be looked at.</summary>
static class FestivalCrowd
{
    /// <summary>Metres before the stage up to which they stand close.</summary>
    public const float Deep = 34;

    /// <summary>From here on one sees little more than backs.</summary>
    const float Near = 10;

    /// <param name="third">Those that jump together.</param>
    public static void Draw(PropPen pen, int third)
    {
        var dice = new Random(11 + third);
        int number = 0;
        for (float z = 5.2f; z < Deep; z += 1.1f)
            for (float x = -27; x < 27; x += 0.95f)
            {
                // The first rows are people who dance each in a way of his own.
                bool isTaken = MathF.Abs(x) < 15.5f && z < 9;
                if (number++ % 3 != third || isTaken || dice.NextSingle() < 0.12f + MathF.Abs(x) / 90 + 0.6f * z / Deep * z / Deep) continue;
                var place = new Vector3(x + 0.4f * dice.NextSingle(), 0, z + 0.4f * dice.NextSingle());
                Dancer(pen.Moved(place).Turned(MathF.PI - MathF.Atan2(-place.X, place.Z + 6) + 0.5f * (dice.NextSingle() - 0.5f)), dice, z < Near ? 1 : 0.6f);
            }
    }

    /// <summary>Round from top to toe; one in six holds up a light.</summary>
    static void Dancer(PropPen pen, Random dice, float fine)
    {
        Facing Of(int[] colours) => CrowdColours.One(colours, dice);
        Facing shirt = Of(CrowdColours.Shirts), legs = Of(CrowdColours.Trousers), skin = Of(CrowdColours.Skins), hair = Of(CrowdColours.Hairs);
        float tall = 0.92f + 0.16f * dice.NextSingle(), long_ = dice.Next(2) * 0.16f;
        (float, float)[] Ring(params ReadOnlySpan<(float Radius, float Height)> rings) => [.. rings.ToArray().Select(ring => (ring.Radius, ring.Height * tall))];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Lathe(side * 0.09f, 0, Sides(6), legs, Ring((0.06f, 0), (0.065f, 0.45f), (0.095f, 0.86f)));
        pen.Lathe(0, 0, Sides(9), shirt, Ring((0.16f, 0.8f), (0.15f, 1.02f), (0.185f, 1.28f), (0.15f, 1.4f), (0.06f, 1.44f)));
        pen.Lathe(0, 0, Sides(8), skin, Ring((0.05f, 1.42f), (0.085f, 1.5f), (0.11f, 1.6f), (0.105f, 1.68f)));
        pen.Lathe(0, -0.025f, Sides(8), hair, Ring((0.1f, 1.58f - long_), (0.122f, 1.64f), (0.105f, 1.74f), (0.01f, 1.79f)));
        int Sides(int most) => (int)(most * fine);
        bool shines = dice.Next(6) == 0;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            bool isUp = side > 0 && shines || dice.Next(3) == 0;
            Vector3 shoulder = new(side * 0.18f, 1.34f * tall, 0), elbow = isUp ? new(side * 0.33f, 1.56f * tall, 0.08f) : new(side * 0.27f, 1.08f * tall, 0.02f),
                hand = isUp ? new(side * 0.27f, 1.9f * tall, 0.14f) : new(side * 0.2f, 1.0f * tall, 0.24f);
            pen.Bar(shoulder, elbow, 0.085f, shirt);
            pen.Bar(elbow, hand, 0.065f, skin);
            if (side > 0 && shines) pen.Box(hand.X, hand.Y, hand.Z, 0.08f, 0.14f, 0.02f, Facing.Plain(0xE8F4FF, 0, 2.4f), bottom: true);
        }
    }
}
