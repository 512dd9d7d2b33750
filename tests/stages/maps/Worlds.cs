using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A ride through one world: by day, at dusk, by night, in the rain and in snow, each on a street of its own.</summary>
abstract class WorldRide : DrivingStage
{
    const float Near = 900, Runway = 70, KmH = 62;

    /// <summary>Tenths of a second on the gas, and then until the best moment must have come.</summary>
    const int Gathers = 26, Choice = 24;

    /// <summary>Metres before the end of a street where the next one would fill the picture.</summary>
    const float Crossing = 16;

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
        Framing framing = new(pose.Position);
        Roll(pose, KmH);
        float best = float.MaxValue;
        for (int i = 0; i < Gathers + Choice && best > 0 && (best == float.MaxValue || AlongOf(strip, Car.Object.Position) < strip.Length - Crossing); i++)
        {
            var ahead = layout.PoseOn(strip, AlongOf(strip, Car.Object.Position) + 18, lane).Position;
            KeyboardKey[] gas = i < Gathers ? [KeyboardKey.W] : [];
            Hold(robot, 0.1f, [.. gas, .. Towards(ahead)]);
            if (i < Gathers - 1 || framing.Faults(VHC_SceneManager.Instance!.mainCamera!.Sight) + (IsBesideCar(2.8f, 3.6f) ? 2 : 0) + (IsBesideCar(4.6f, 5.6f) ? 0.9f : 0) + (IsBehindCar() ? 0.8f : 0) + (IsAskew() ? 0.5f : 0) is var faults && faults >= best) continue;
            best = faults;
            Car.Damage.Mend();
            robot.Picture(name);
        }
    });

    /// <summary>A car between the camera and the player's would be cut off by the edge of the picture.</summary>
    static bool IsBesideCar(params ReadOnlySpan<float> away)
    {
        var pose = Car.Object.WorldPose;
        foreach (float aside in away)
            for (float behind = 0; behind < 8; behind += 1)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    if (Physics.InSphere(pose.Position + side * aside * Car.Object.Right - behind * pose.Forward + 0.5f * Vector3.UnitY, 0.45f, except: Car.Rigid).Count > 0) return true;
        return false;
    }

    /// <summary>The player's car would hide the road between them, and seem to be stuck to the other.</summary>
    static bool IsBehindCar()
    {
        var pose = Car.Object.WorldPose;
        for (float ahead = 4; ahead < 13; ahead += 1.5f)
            if (Physics.InSphere(pose.Position + ahead * pose.Forward + 0.6f * Vector3.UnitY, 0.8f, except: Car.Rigid).Any(hit => hit.Body is not null)) return true;
        return false;
    }

    /// <summary>Seen a little from one side, a car hides its mirror on the other.</summary>
    static bool IsAskew() => MathF.Abs(Vector3.Dot(VHC_SceneManager.Instance!.mainCamera!.Object.Forward, Car.Object.Right)) > 0.025f;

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
    protected override Look Night => DesertLight.Night;
}

sealed class WorldMetro : WorldRide
{
    protected override string Map => Constants.MetroCityMedium;
    protected override string CarId => "m4";
    protected override Look Day => MetroLight.Day;
    protected override Look Night => MetroLight.Night;
}
