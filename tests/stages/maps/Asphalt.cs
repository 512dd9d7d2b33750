/*
 * Pictures road surfaces on several maps from eye height. Look picks the longest straight strip of
 * each road kind and views its middle and its end by day, then shows one street or country road at
 * dusk, in rain and in snow. The subclasses give only the scene and its daylight. Light and
 * weather are static and carry over from step to step, so the order matters.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What lies on roads, as one sees it from behind a car that stands: by day, in low sun, in the wet and in snow.</summary>
abstract class AsphaltStage : MapStage
{
    const float Tall = 2.3f, Ahead = 16;

    /// <summary>
    /// Written with Engine in front, because Look alone means the method of that name in this
    /// class.
    /// </summary>
    protected virtual Look Day => Engine.Look.Day;

    protected override void Look()
    {
        Step("light", _ => WorldPicture.Look = Day);
        foreach (var kind in (ReadOnlySpan<RoadKind>)[RoadKind.Street, RoadKind.Avenue, RoadKind.Highway, RoadKind.Country])
            if (Longest(kind) is { } strip)
            {
                Along($"{kind}-middle".ToLowerInvariant(), strip, strip.Length / 2);
                // Looks from 42 m before the end, but no nearer to the start than 4 m: a strip of
                // 60 m is seen from 18, one of 40 m from 4.
                Along($"{kind}-end".ToLowerInvariant(), strip, MathF.Max(strip.Length - 42, 4));
            }
        // A map with neither a street nor a country road gets no dusk and no weather.
        if ((Longest(RoadKind.Street) ?? Longest(RoadKind.Country)) is not { } last) return;
        Step("dusk", _ => WorldPicture.Look = Engine.Look.Dusk);
        Along("dusk", last, last.Length / 3);
        Step("wet", _ =>
        {
            RainController.Weather = _ => 0.85f;
            (WorldPicture.Look, WetRoads.Rain, WorldPicture.Overcast) = (Day, 1, 1);
        });
        Along("wet", last, last.Length / 3);
        Step("snow", _ =>
        {
            RainController.Weather = _ => 0;
            (WetRoads.Rain, WorldPicture.Overcast, WorldPicture.Snow) = (0, 0, 1);
        });
        Along("snow", last, last.Length / 3);
        // Snow is static and would otherwise outlast this stage.
        Step("thaw", _ => WorldPicture.Snow = 0);
    }

    /// <summary>
    /// Straight means that the ends lie more than 99 hundredths of the length apart, over 198 m for
    /// a strip of 200. Strips without a lane in direction 1 are left out, since Along needs one.
    /// </summary>
    static Strip? Longest(RoadKind kind) => Map.Layout.Strips.Where(strip => strip.Edge is { Over: Over.Ground } edge && edge.Kind == kind && strip.Lanes(1) > 0
        && Vector2.Distance(strip.Path[0], strip.Path[^1]) > 0.99f * strip.Length).MaxBy(strip => strip.Length);

    void Along(string name, Strip strip, float along)
    {
        // Takes the lane with the highest index, so lane 1 of two.
        var pose = Map.Layout.PoseOn(strip, along, strip.Lane(strip.Lanes(1) - 1, 1));
        // The eye is 2.3 m above the lane and looks at the road 16 m ahead, about 8 degrees
        // downwards.
        View(name, pose.Position + Tall * Vector3.UnitY, pose.Position + Ahead * pose.Forward);
    }
}

sealed class AsphaltOcean : AsphaltStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;
}

sealed class AsphaltEldergate : AsphaltStage
{
    protected override string Scene => Constants.EldergateDay;
    protected override Look Day => EldergateLight.Day;
}

sealed class AsphaltCountry : AsphaltStage
{
    protected override string Scene => Constants.CountryCityOpenWorldDay;
    protected override Look Day => CountryLight.Day;
}

sealed class AsphaltDesert : AsphaltStage
{
    protected override string Scene => Constants.OffroadDesert;
    protected override Look Day => DesertLight.Day;
}
