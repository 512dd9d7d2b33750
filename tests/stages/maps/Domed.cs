/*
 * Searches the streets for the point with the sharpest crest, puts the car there and pictures it
 * from behind.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>A car on the crest of a steep street: its shade hugs the road.</summary>
sealed class DomedRoad : StreetStage
{
    protected override string Map => Constants.SFDay;

    public DomedRoad() => Step("Stand on a crest", robot =>
    {
        var map = WorldMap.Instance!;
        // Samples each metre from 4 to about 5 short of the end, so that Rise can look 2 metres
        // either way without leaving the strip.
        var (strip, along) = (from piece in map.Layout.Strips
                              where piece.Edge.Over == Over.Ground && piece.Edge.Kind == RoadKind.Street && piece.Length > 30
                              from s in Enumerable.Range(4, (int)piece.Length - 8)
                              select (piece, Along: (float)s)).MaxBy(place => Rise(place.piece, place.Along));
        var at = strip.At(along, strip.Lane(0, 1));
        PutCar(at.Position, MathF.Atan2(at.Forward.X, at.Forward.Y) * 180 / MathF.PI);
        robot.Wait(2);
        Vector3 middle = map.OnGround(at.Position), ahead = new(at.Forward.X, 0, at.Forward.Y), aside = new(ahead.Z, 0, -ahead.X);
        Look(robot, middle with { Y = 2.4f } - ahead * 6 - aside * 3.4f, middle with { Y = 0.3f }, "behind");

        float Rise(Strip piece, float s)
        {
            float High(float place) => map.Layout.On(piece, place, 0).Y;
            // Zero on a flat road or an even slope, above zero on a crest: heights of 10, 10.2 and
            // 10 give 0.4.
            return 2 * High(s) - High(s - 2) - High(s + 2);
        }
    });
}
