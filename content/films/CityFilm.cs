using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Slowly down towards a city, on whose streets people drive.</summary>
static class CityFilm
{
    const int Cars = 130;
    const float Larger = 1.3f, MetresPerSecond = 62;

    /// <summary>Somebody who drives along a street, from the middle of the picture in parts of its height.</summary>
    readonly record struct Driver(Vector2[] Way, float Length, float From, bool IsBack);

    public static ShortFilm Of(MapScene city)
    {
        var picture = MapPicture.Of(city);
        var drivers = Task.Run(() => DriversOf(city));
        return new("A place to drive", city.Title, city.Description, "film/city", (painter, box, time) => Draw(painter, box, time, picture, drivers));
    }

    static Driver[] DriversOf(MapScene city)
    {
        var world = city.Plan();
        var (middle, tall) = MapPicture.ViewOf(city, world);
        var turn = Matrix3x2.CreateRotation(MapPicture.Turned * MathF.PI / 180);
        Vector2[][] ways = [.. world.Ways.Where(way => way.Kind <= RoadKind.Country && way.Over != Over.Tunnel)
            .Select(way => Lines.Rounded(way.Points, way.Bend).Select(p => Vector2.Transform((p - middle) * new Vector2(1, -1) / tall, turn)).ToArray())
            .Where(way => way.Any(p => MathF.Abs(p.X) < 0.8f && MathF.Abs(p.Y) < 0.45f))];
        float[] lengths = [.. ways.Select(Lines.Length)];
        var dice = new Random(7);
        return [.. Enumerable.Range(0, Cars).Select(_ =>
        {
            // Longer streets have more of them.
            float at = dice.NextSingle() * lengths.Sum();
            int way = 0;
            while (way < ways.Length - 1 && at > lengths[way]) at -= lengths[way++];
            return new Driver(ways[way], lengths[way], at, dice.Next(2) == 0);
        })];
    }

    static void Draw(Painter painter, Box box, float time, Artwork picture, Task<Driver[]> drivers)
    {
        float part = time / ShortFilm.Seconds, zoom = 1 + 0.16f * (part + Ease.Out(part)) / 2, high = MathF.Max(box.H, box.W * 9 / 16) * Larger;
        painter.Fill(box, 0, Colours.Night);
        painter.Moving(picture, box.Centre, new Vector2(high * MathF.Max(16 / 9f, box.W / box.H), high), zoom, -3 + 4 * part);
        if (!drivers.IsCompletedSuccessfully) return;
        var turn = Matrix3x2.CreateRotation((-3 + 4 * part) * MathF.PI / 180);
        foreach (var driver in drivers.Result)
        {
            float gone = (driver.From + time * MetresPerSecond / 1500) % driver.Length;
            var (at, forward) = Lines.At(driver.Way, driver.IsBack ? driver.Length - gone : gone);
            if (driver.IsBack) forward = -forward;
            var side = new Vector2(-forward.Y, forward.X) * 0.0022f;
            var seen = box.Centre + Vector2.Transform(at + side, turn) * high * zoom;
            if (!box.Holds(seen)) continue;
            var tail = seen - Vector2.Transform(forward, turn) * 9 * zoom;
            painter.Stroke([tail, seen], 4.5f * zoom, lamps[1], lamps[0]);
        }
    }

    static readonly Color[] lamps = [Colours.Hex(0xFFF6DC), Colours.Hex(0xFF3B3B, 0.9f)];
}
