using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The arena from above, while one waits for it: cars circle on the deck, and the ring closes again and again.</summary>
sealed class QueuePicture(Func<bool> teams) : Widget
{
    const float Middle = 39, Radius = 28.5f, Length = 8.5f, Closing = 9;

    static readonly Artwork deck = Deck(0x7E3B86, 0x2E1748), field = Deck(0x1F7F84, 0x123B58);
    static readonly int[] all = [0xFFC545, 0x2E6BFF, 0xE2313F, 0xFFFFFF, 0x3FE0A0, 0xFF7AA2, 0x8A4BE8], two = [0xE2313F, 0xFFC545, 0xE2313F, 0xFFC545];

    static Artwork Deck(int light, int dark) => ModePictures.Draw(light, dark, at => at.Zone(RoadSketch.Width / 2, Middle, Radius));

    protected override Vector2 Measure(Vector2 room) => room;

    protected override void Draw(Painter painter)
    {
        painter.Fill(Box, 0, Colours.Night);
        // A little larger than the window: its corners are round.
        var size = Box.Size * 1.06f;
        float unit = size.Y / 100, time = (float)(Clock.RealTime % 3600);
        painter.Moving(teams() ? field : deck, Box.Centre, size);
        var middle = Box.Centre + new Vector2(0, (Middle - 50) * unit);
        float closed = time % Closing / Closing;
        painter.Edge(Box.Around(middle, (Radius - 17 * Ease.Out(closed)) * unit), Corner.Round, Colours.Accent.At(0.9f * (1 - closed)), width: 4);
        int[] paints = teams() ? two : all;
        for (int i = 0; i < paints.Length; i++)
        {
            var (at, next) = (Way(i, paints.Length, time), Way(i, paints.Length, time + 0.05f));
            var (place, way) = (middle + at * unit, next - at);
            painter.Shadow(Box.Around(place + new Vector2(0.6f, 0.9f) * unit, Length * 0.28f * unit), Corner.Round, Length * 0.4f * unit, Colours.Black.At(0.35f));
            painter.Moving(RoadSketch.CarAlone(paints[i]), place, new Vector2(1, RoadSketch.AloneHeight) * Length * unit / RoadSketch.AloneLength, degrees: MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        }
        painter.Fill(Box with { Y = Box.Y + Box.H / 2, H = Box.H / 2 }, 0, Colours.Night.At(0), Colours.Night.At(0.75f));
        painter.Blur();
    }

    /// <summary>Each keeps to a lane of its own, so that they pass each other closely.</summary>
    static Vector2 Way(int car, int cars, float time)
    {
        var (sin, cos) = MathF.SinCos(car * MathF.Tau / cars + time * (car % 2 == 0 ? 0.42f : -0.3f));
        return new Vector2(cos, sin) * ((car % 2 == 0 ? 22 : 12) + 2.3f * MathF.Sin(time * 0.8f + car * 1.7f));
    }
}
