using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.RoadFilms;
using Mover = Quarv.Content.RoadFilms.Actor;

namespace Quarv.Content;

/// <summary>Somebody on foot, and what happens with a crack.</summary>
readonly record struct Walk(Mover Way);
readonly record struct Crack(float X, float Y, float At);

/// <summary>How a scene goes on: the cars' further ways, by the clock of the whole film.</summary>
sealed record Sequel(string Text, float Ends, Mover[] Cars, Walk[]? Walks = null, Crack? Crash = null);

/// <summary>A short scene on a road that stops at an open moment, with four ways to go on. The first one is right.</summary>
sealed record RoadScene(string Question, float Stops, Artwork Ground, Mover[] Cars, Walk[] Walks, params Sequel[] Ways)
{
    const float Body = 2.6f;

    public AnimatedQuestion Facts => new(new(Question, 0, Stops), Of(0), Of(1), Of(2), Of(3));

    AnimatedContent Of(int way) => new(Ways[way].Text, Stops, Ways[way].Ends);

    /// <summary>By the clock of the whole film.</summary>
    /// <param name="way">-1 before the answer.</param>
    public float TimeOf(float time, int way) => way < 0 ? MathF.Min(time, Stops) : MathF.Min(Stops + time, Ways[way].Ends);

    /// <summary>Who drives and who walks at a time of the whole film, and where.</summary>
    public IEnumerable<(Mover Who, (Vector2 At, float Degrees) Place)> Driving(float time, int way) => Now(time, [.. Cars, .. way < 0 ? [] : Ways[way].Cars]);
    public IEnumerable<(Mover Who, (Vector2 At, float Degrees) Place)> Walking(float time, int way) =>
        Now(time, [.. Walks.Select(walk => walk.Way), .. (way < 0 ? null : Ways[way].Walks)?.Select(walk => walk.Way) ?? []]);

    /// <summary>Where it has cracked, and how many seconds ago.</summary>
    public (Vector2 At, float Age)? CrashAt(float time, int way) =>
        way >= 0 && Ways[way].Crash is { } crash && TimeOf(time, way) - crash.At is >= 0 and var age ? (new(crash.X, crash.Y), age) : null;

    /// <summary>As a sketch from above.</summary>
    public void Draw(Painter painter, Box box, float time, int way)
    {
        using var clip = painter.Clip(box);
        Frame frame = new(painter, box, TimeOf(time, way));
        painter.Moving(Ground, box.Centre, new(240 * frame.Unit, 100 * frame.Unit));
        foreach (var (who, place) in Walking(frame.Time, way)) Stroll(frame, place.At, who.Paint);
        foreach (var (car, _) in Driving(frame.Time, way)) Show(frame, car);
        if (CrashAt(time, way) is { } crash) Burst(painter, frame.At(crash.At), frame.Unit, crash.Age);
    }

    /// <summary>Of all ways of one colour the latest that has begun.</summary>
    static IEnumerable<(Mover, (Vector2, float))> Now(float time, Mover[] ways) => ways.GroupBy(way => way.Paint)
        .Select(own => own.LastOrDefault(way => time >= way.From) ?? own.First()).Select(way => (way, way.When(time)));

    static void Stroll(in Frame frame, Vector2 at, int shirt)
    {
        var (middle, unit) = (frame.At(at), frame.Unit);
        frame.Painter.Fill(Box.Around(middle + new Vector2(0.8f) * unit, Body * unit), Corner.Round, Colours.Black.At(0.4f));
        frame.Painter.Fill(Box.Around(middle, Body * unit), Corner.Round, Colours.Hex(shirt));
        frame.Painter.Fill(Box.Around(middle, Body * 0.52f * unit), Corner.Round, Colours.Hex(0xF0C9A0));
    }

    public static void Burst(Painter painter, Vector2 middle, float unit, float age)
    {
        const int Rays = 9;
        float size = Ease.Out(age / 0.25f) * unit;
        Span<Vector2> ray = stackalloc Vector2[2];
        for (int i = 0; i < Rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Rays + 0.3f);
            var way = new Vector2(cos, sin) * (i % 2 == 0 ? 1 : 0.7f);
            (ray[0], ray[1]) = (middle + way * 6 * size, middle + way * 12 * size);
            painter.Stroke(ray, 1.7f * size, Colours.Gold, Colours.Warning);
        }
        painter.Fill(Box.Around(middle, 5 * size), Corner.Round, Colours.Danger);
        painter.Icon(Icons.Close, Box.Around(middle, 3.4f * size), Colours.White);
    }
}
