/*
 * Paints an advert's picture as flat coloured shapes stacked a little in front of each other. Draw
 * raises layer over the ground and hands over to the method for the picture; those call Box, Disc,
 * Bar and Shape, which place their corners at the current Z. Depth comes only from layer, so a
 * picture must raise it before it paints over something. It only grows: a second Draw on the same
 * pen would start where the first ended.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>Draws a poster's picture from flat shapes, in metres from its middle. Those of one layer must not overlap.</summary>
sealed class PosterPen(PropPen pen, float middle, float front)
{
    const int Cream = 0xF8F4E8, Dark = 0x2A3038, Brown = 0x7A4A2A, Red = 0xC8402E, Gold = 0xF0B840, Green = 0x3F7A4C, Steel = 0x7E8C96;

    int layer;

    static Facing Ink(int colour) => Facing.Plain(colour, 0, 0.5f);

    /// <summary>
    /// Each layer comes 4 mm further towards -z; Record ends on layer 7, 28 mm before front.
    /// </summary>
    float Z => front - 0.004f * layer;

    public void Draw(Advert advert)
    {
        // Fills its own background, so it must leave before the cream disc is laid.
        if (advert == Advert.Journey) { Bay(); return; }
        // The ground is 0.48 in radius. Pictures that show a hole, such as Ring and Cup, paint it
        // in this same Cream, so the two must stay alike.
        Disc(Cream, 0, 0, 0.96f);
        layer++;
        switch (advert)
        {
            case Advert.Ring: Ring(); break;
            case Advert.Loaf: Loaf(); break;
            case Advert.Cup: Cup(); break;
            case Advert.Car: Car(); break;
            case Advert.Paper: Paper(); break;
            case Advert.Flower: Flower(); break;
            case Advert.Tools: Tools(); break;
            case Advert.Ticket: Ticket(); break;
            case Advert.Record: Record(); break;
            case Advert.Apple: Apple(); break;
        }
    }

    /// <summary>A sail on a fine evening.</summary>
    void Bay()
    {
        const int land = 0x49705A, sea = 0x2F6F8E, sail = 0xD8502E;
        Disc(0xF6D27A, 0.26f, 0.24f, 0.36f);
        layer++;
        Shape(land, (-0.53f, -0.16f), (0.1f, -0.16f), (-0.3f, 0.2f));
        layer++;
        // The hills cross between x = -0.1 and 0.1 and so need a layer each.
        Shape(land, (-0.1f, -0.16f), (0.53f, -0.16f), (0.25f, 0.06f));
        layer++;
        // Its upper edge, -0.37 + 0.23 = -0.14, covers the feet of both hills at -0.16.
        Box(sea, 0, -0.37f, 1.06f, 0.46f);
        layer++;
        Shape(Cream, (-0.26f, -0.38f), (-0.04f, -0.38f), (-0.06f, 0.06f));
        Shape(sail, (-0.01f, -0.38f), (0.14f, -0.38f), (-0.02f, -0.02f));
        Box(sail, -0.06f, -0.425f, 0.44f, 0.07f);
    }

    /// <summary>With icing and sprinkles.</summary>
    void Ring()
    {
        Disc(0xC88440, 0, 0, 0.76f);
        layer++;
        Disc(0xE87898, 0, 0.01f, 0.67f);
        layer++;
        Disc(0xC88440, 0, 0, 0.29f);
        int[] sprinkles = [Cream, Gold, 0x4A9AB8];
        for (int i = 0; i < 15; i++)
        {
            // Sprinkles sit in two rings. With 0.028 for half their length they keep between the
            // inner dough, 0.145 from the middle, and the edge of the icing at about 0.335, so
            // they can share a layer with that dough. The factor 0.37 below turns each another
            // way.
            var at = Around(i / 15f, i % 2 == 0 ? 0.27f : 0.2f);
            var half = Around(i * 0.37f, 0.028f);
            Bar(sprinkles[i % 3], at - half, at + half, 0.02f);
        }
        layer++;
        Disc(Cream, 0, 0, 0.21f);
    }

    void Loaf()
    {
        Disc(0xA8642C, 0, -0.02f, 0.82f, 0.46f);
        layer++;
        Disc(0xCC8A42, 0, 0.01f, 0.76f, 0.37f);
        layer++;
        for (int i = -1; i <= 1; i++) Bar(0xF4DCA8, new(0.2f * i - 0.05f, -0.09f), new(0.2f * i + 0.05f, 0.13f), 0.055f);
    }

    void Cup()
    {
        Disc(Red, 0.23f, -0.03f, 0.24f);
        Disc(Steel, 0, -0.27f, 0.66f, 0.09f);
        layer++;
        // Makes a ring of the handle; the cup, a layer higher, then hides its left part.
        Disc(Cream, 0.23f, -0.03f, 0.13f);
        layer++;
        Shape(Red, (-0.14f, -0.26f), (0.14f, -0.26f), (0.24f, 0.09f), (-0.24f, 0.09f));
        layer++;
        Disc(0xE8765E, 0, 0.09f, 0.48f, 0.11f);
        layer++;
        Disc(0x5A3420, 0, 0.085f, 0.42f, 0.075f);
        foreach (float x in (ReadOnlySpan<float>)[-0.1f, 0.02f, 0.14f])
        {
            Bar(Steel, new(x, 0.18f), new(x - 0.035f, 0.25f), 0.024f);
            Bar(Steel, new(x - 0.035f, 0.25f), new(x + 0.015f, 0.32f), 0.024f);
            Bar(Steel, new(x + 0.015f, 0.32f), new(x - 0.02f, 0.38f), 0.024f);
        }
    }

    void Car()
    {
        // Starts at the lower left corner because the others can all be seen from there, though
        // the outline is hollow where it rises to the windows: the slopes to the corners only
        // grow, 0, 0.16, 0.24, 0.33, 0.69 and on.
        Shape(Red, (-0.41f, -0.13f), (0.41f, -0.13f), (0.41f, 0), (0.34f, 0.05f), (0.2f, 0.07f), (0.08f, 0.21f), (-0.19f, 0.21f), (-0.3f, 0.07f), (-0.41f, 0.04f));
        layer++;
        Shape(0xA8D0DC, (-0.25f, 0.07f), (-0.07f, 0.07f), (-0.07f, 0.175f), (-0.17f, 0.175f));
        Shape(0xA8D0DC, (-0.04f, 0.07f), (0.14f, 0.07f), (0.06f, 0.175f), (-0.04f, 0.175f));
        Box(Gold, 0.375f, -0.02f, 0.07f, 0.05f);
        foreach (float x in (ReadOnlySpan<float>)[-0.24f, 0.24f]) Disc(Dark, x, -0.13f, 0.2f);
        layer++;
        foreach (float x in (ReadOnlySpan<float>)[-0.24f, 0.24f]) Disc(0xC8D0D4, x, -0.13f, 0.1f);
    }

    void Paper()
    {
        Bar(Steel, new(0.03f, -0.36f), new(0.03f, 0.3f), 0.54f);
        layer++;
        Box(0xFFFFFF, 0, 0, 0.54f, 0.66f);
        layer++;
        Box(Dark, 0, 0.25f, 0.44f, 0.09f);
        Box(0x4A8AA8, -0.11f, 0.06f, 0.22f, 0.2f);
        for (int i = 0; i < 5; i++) Box(Steel, 0.12f, 0.14f - 0.045f * i, 0.18f, 0.02f);
        for (int i = 0; i < 5; i++) foreach (float x in (ReadOnlySpan<float>)[-0.12f, 0.12f]) Box(Steel, x, -0.1f - 0.045f * i, i == 4 ? 0.12f : 0.19f, 0.02f);
    }

    void Flower()
    {
        Bar(Green, new(0, -0.42f), new(0, 0.1f), 0.035f);
        Shape(Green, (-0.02f, -0.34f), (-0.04f, -0.22f), (-0.22f, -0.12f), (-0.17f, -0.27f));
        Shape(Green, (0.02f, -0.3f), (0.17f, -0.21f), (0.2f, -0.06f), (0.04f, -0.17f));
        layer++;
        // Centres are 0.14 apart and petals 0.19 wide, so neighbours overlap; 1, 3 and 5 go a
        // layer above the rest.
        for (int i = 0; i < 7; i += 2) Petal(i);
        layer++;
        for (int i = 1; i < 7; i += 2) Petal(i);
        layer++;
        Disc(Gold, 0, 0.13f, 0.17f);

        void Petal(int i)
        {
            var at = Around(i / 7f, 0.16f);
            Disc(i % 2 == 0 ? 0xD8486A : 0xE8688A, at.X, at.Y + 0.13f, 0.19f);
        }
    }

    /// <summary>A hammer over a spanner.</summary>
    void Tools()
    {
        Bar(Steel, new(0.24f, -0.3f), new(-0.18f, 0.2f), 0.08f);
        layer++;
        Disc(Steel, -0.2f, 0.22f, 0.25f);
        layer++;
        // Cream over the spanner's head opens its jaw: the bar runs to 0.16 from the middle of a
        // disc of radius 0.125. The hammer's handle does not touch it and shares the layer.
        Bar(Cream, new(-0.19f, 0.21f), new(-0.3f, 0.34f), 0.095f);
        Bar(Brown, new(-0.25f, -0.31f), new(0.17f, 0.19f), 0.075f);
        layer++;
        Bar(Dark, new(0.05f, 0.31f), new(0.32f, 0.085f), 0.14f);
    }

    void Ticket()
    {
        Vector2 along = Vector2.Normalize(new(1, 0.3f)), up = new(-along.Y, along.X);
        Bar(Red, -0.41f * along, 0.41f * along, 0.38f);
        layer++;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = 0.41f * side * along;
            Disc(Cream, end.X, end.Y, 0.13f);
            for (int i = -3; i <= 3; i++) Bar(Cream, 0.27f * side * along + (0.05f * i - 0.014f) * up, 0.27f * side * along + (0.05f * i + 0.014f) * up, 0.014f);
        }
        // Corner 0 keeps its default (0, 0) and so is the middle, from which a star can be drawn
        // as a fan. Eleven points follow, not ten, as the last falls on the first and closes it.
        var star = new (float, float)[12];
        for (int i = 0; i < 11; i++)
        {
            var tip = Around(i / 10f + 0.3f, i % 2 == 0 ? 0.15f : 0.062f);
            star[i + 1] = (tip.X, tip.Y);
        }
        Shape(Gold, star);
    }

    void Record()
    {
        Disc(Dark, 0, 0, 0.82f);
        // A grey disc with a dark one 0.025 narrower on top leaves a ring 0.0125 wide.
        foreach (float wide in (ReadOnlySpan<float>)[0.68f, 0.54f])
        {
            layer++;
            Disc(0x58626C, 0, 0, wide);
            layer++;
            Disc(Dark, 0, 0, wide - 0.025f);
        }
        layer++;
        Disc(0xE07838, 0, 0, 0.3f);
        layer++;
        Disc(Cream, 0, 0, 0.05f);
    }

    void Apple()
    {
        Disc(Red, -0.1f, -0.06f, 0.42f, 0.48f);
        layer++;
        Disc(Red, 0.1f, -0.06f, 0.42f, 0.48f);
        Bar(Brown, new(0, 0.1f), new(0.04f, 0.32f), 0.035f);
        layer++;
        Shape(Green, (0.04f, 0.2f), (0.16f, 0.19f), (0.27f, 0.3f), (0.13f, 0.31f));
        Disc(0xF0A090, -0.17f, 0.04f, 0.08f, 0.13f);
    }

    /// <param name="turn">Parts of a whole round from the right, against the clock.</param>
    static Vector2 Around(float turn, float far) => far * new Vector2(MathF.Cos(turn * MathF.Tau), MathF.Sin(turn * MathF.Tau));

    /// <summary>
    /// Board takes the lower edge, while pictures give the middle, hence half the height less.
    /// </summary>
    void Box(int colour, float x, float y, float wide, float high) => pen.Board(x, middle + y - high / 2, Z, wide, high, Ink(colour));

    void Disc(int colour, float x, float y, float wide, float? high = null) => pen.Board(x, middle + y - (high ?? wide) / 2, Z, wide, high ?? wide, Ink(colour), round: true);

    /// <summary>
    /// Corners run from the right of the line round its end to the left, against the clock as Shape
    /// needs. The two ends must differ, else Normalize gives NaN.
    /// </summary>
    void Bar(int colour, Vector2 from, Vector2 to, float thick)
    {
        var along = Vector2.Normalize(to - from);
        var side = thick / 2 * new Vector2(-along.Y, along.X);
        Vector2 a = from - side, b = to - side, c = to + side, d = from + side;
        Shape(colour, (a.X, a.Y), (b.X, b.Y), (c.X, c.Y), (d.X, d.Y));
    }

    /// <param name="corners">Against the clock; the first sees all others.</param>
    void Shape(int colour, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // A fan of corners.Length - 2 triangles from corner 0, so four corners give 0 1 2 and 0 2
        // 3. Fewer than three draw nothing.
        for (int i = 2; i < corners.Length; i++) pen.Triangle(At(corners[0]), At(corners[i - 1]), At(corners[i]), Ink(colour));
    }

    Vector3 At((float X, float Y) corner) => new(corner.X, middle + corner.Y, Z);
}
