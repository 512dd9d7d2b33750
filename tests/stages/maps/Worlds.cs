using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A ride through one world: by day, at dusk, by night, in the rain and in snow, each on a street of its own.</summary>
abstract class WorldRide : DrivingStage
{
    const float Near = 900, Runway = 70, KmH = 62;

    protected abstract Look Day { get; }
    protected abstract Look Night { get; }

    protected WorldRide()
    {
        Ride(0, "day", () => WorldPicture.Look = Day);
        Ride(1, "dusk", () => WorldPicture.Look = Look.Dusk);
        Ride(2, "night", () => WorldPicture.Look = Night);
        Ride(3, "rain", () =>
        {
            RainController.Weather = _ => 0.85f;
            (WetRoads.Rain, WorldPicture.Overcast) = (1, 1);
        });
        Ride(4, "snow", () =>
        {
            RainController.Weather = _ => 0;
            (WorldPicture.Look, WorldPicture.Snow, WorldPicture.Overcast, WetRoads.Rain) = (Day, 1, 0, 0);
        });
    }

    void Ride(int number, string name, Action change) => Step(name, robot =>
    {
        change();
        var layout = WorldMap.Instance!.Layout;
        var start = WorldMap.Instance.Starts.First().Position;
        var streets = layout.Strips.Where(strip => strip.Length > 2 * Runway && strip.Edge.Kind != RoadKind.Runway && IsStraight(strip) && strip.Edge.Over == Over.Ground
                && Vector2.Distance(strip.Path[0], new(start.X, start.Z)) < Near)
            .GroupBy(strip => strip.Edge.Street).Select(street => street.MaxBy(strip => strip.Length)!)
            .OrderBy(strip => Vector2.Distance(strip.Path[0], new(start.X, start.Z))).ToArray();
        var strip = streets[number * streets.Length / 5];
        // Nobody leaves the ruts of a track.
        float lane = strip.Edge.Kind.IsTrack() ? 0 : strip.Lane(0, 1);
        var pose = layout.PoseOn(strip, strip.Length / 2 - Runway / 2, lane);
        Put(pose);
        Car.lowBeamHeadLightsOn = name is "dusk" or "night" or "rain";
        robot.Wait(9);
        // Somebody may have run into the car that stood there, or have just driven round it.
        Car.Damage.Mend();
        Free(pose.Position - Runway * pose.Forward, pose.Position + Runway * pose.Forward, 2);
        Free(pose.Position - Runway / 2 * pose.Forward, pose.Position + Runway * pose.Forward, 4.5f);
        (Vector3 Head, Vector3 Post)[] lamps = [.. from copy in Scenes.FindAll<Scenery>().Single().Model.Copies
            where Vector3.Distance(copy.Position, pose.Position) < Near && copy.Model is PropKind { Lamp: not null }
            let head = ((PropKind)copy.Model).LampAt(copy.Pose)!.Value.Position select (head, copy.Position with { Y = head.Y })];
        Vector3[] pines = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind kind && kind.Name.Contains("pine"))
            .Select(copy => Vector3.Transform(new(0, 8, 0), copy.Pose)).Where(crown => Vector3.Distance(crown, pose.Position) < Near)];
        Roll(pose, KmH);
        for (int i = 0; i < 26 || i < 38 && (IsBesideCar() || IsLampBesideMap(lamps) || IsCrownCutOff(pines)); i++)
        {
            var ahead = layout.PoseOn(strip, AlongOf(strip, Car.Object.Position) + 18, lane).Position;
            KeyboardKey[] gas = i < 26 ? [KeyboardKey.W] : [];
            Hold(robot, 0.1f, [.. gas, .. Towards(ahead)]);
        }
        Car.Damage.Mend();
        robot.Picture(name);
    });

    /// <summary>A car between the camera and the player's would be cut off by the edge of the picture.</summary>
    static bool IsBesideCar()
    {
        var pose = Car.Object.WorldPose;
        foreach (float aside in (ReadOnlySpan<float>)[-3.6f, -2.8f, 2.8f, 3.6f])
            for (float behind = 0; behind < 8; behind += 1)
                if (Physics.InSphere(pose.Position + aside * Car.Object.Right - behind * pose.Forward + 0.5f * Vector3.UnitY, 0.45f, except: Car.Rigid).Count > 0) return true;
        return false;
    }

    /// <summary>The map hides its arm, and its light would hang in the sky.</summary>
    static bool IsLampBesideMap((Vector3 Head, Vector3 Post)[] lamps)
    {
        // Of a picture of 1280 x 720.
        const float wide = 16f / 9, far = 80, radius = 88, near = 190;
        Vector2 map = new(115, 114), picture = new(1280, 720);
        var eye = VHC_SceneManager.Instance!.mainCamera!.Sight;
        return Array.Exists(lamps, lamp => eye.Of(lamp.Head, wide) is { Depth: > 0 and < far, Place: var head } && Vector2.Distance(head * picture, map) is > radius and < near
            && Vector2.Distance(eye.Of(lamp.Post, wide).Place * picture, map) < radius);
    }

    /// <summary>Most of it is above the picture, and what is left would hang in the sky.</summary>
    static bool IsCrownCutOff(Vector3[] crowns)
    {
        const float wide = 16f / 9;
        var eye = VHC_SceneManager.Instance!.mainCamera!.Sight;
        return Array.Exists(crowns, crown => eye.Of(crown, wide) is { Depth: > 3, Place: { X: > 0.6f and < 1.1f, Y: > -0.38f and < 0 } });
    }

    static bool IsStraight(Strip strip) =>
        Vector2.Distance(strip.At(strip.Length / 2 - Runway / 2, 0).Position, strip.At(strip.Length / 2 + Runway / 2, 0).Position) > 0.998f * Runway;
}

sealed class WorldOcean : WorldRide
{
    protected override string CarId => "m4";
    protected override Look Day => Engine.Look.Day;
    protected override Look Night => Engine.Look.Night;
}

sealed class WorldEldergate : WorldRide
{
    protected override string Map => Constants.EldergateDay;
    protected override Look Day => EldergateLight.Day;
    protected override Look Night => EldergateLight.Night;
}

sealed class WorldCountry : WorldRide
{
    protected override string Map => Constants.CountryCityOpenWorldDay;
    protected override string CarId => "ranger";
    protected override Look Day => CountryLight.Day;
    protected override Look Night => CountryLight.Moon;
}

sealed class WorldBay : WorldRide
{
    protected override string Map => Constants.SFDay;
    protected override string CarId => "m4";
    protected override Look Day => BayLight.Day;
    protected override Look Night => BayLight.Night;
}

sealed class WorldUrban : WorldRide
{
    protected override string Map => Constants.UrbanCityDay;
    protected override Look Day => UrbanLight.Day;
    protected override Look Night => UrbanLight.Night;
}

sealed class WorldDesert : WorldRide
{
    protected override string Map => Constants.OffroadDesert;
    protected override string CarId => "ranger";
    protected override Look Day => DesertLight.Day;
    protected override Look Night => Engine.Look.Night;
}

sealed class WorldMetro : WorldRide
{
    protected override string Map => Constants.MetroCityMedium;
    protected override string CarId => "m4";
    protected override Look Day => MetroLight.Day;
    protected override Look Night => MetroLight.Night;
}
