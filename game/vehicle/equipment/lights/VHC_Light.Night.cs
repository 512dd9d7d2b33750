using Quarv.Engine;

namespace Quarv;

/// <summary>By day nobody sees a headlight on the road, so only its lamp shines.</summary>
public sealed partial class VHC_Light
{
    const string CityOfBoth = "MetroCityMedium", DayOrNight = "DayNightValue";

    // Degrees, and metres that the light reaches.
    const float LowTilt = 10, LowAngle = 125, HighAngle = 100, LowReach = 95, HighReach = 115, StrongReach = 140;

    // Above the lamp's own way: the low beam ends just under the level of the lamps.
    const float LowCut = LowTilt - 0.8f, HighCut = 12;

    bool isNight;
    bool? workshopSays;

    /// <summary>Whether it lights more than its own lamp; the console may change the quality on the way.</summary>
    public bool FallsOnRoad => workshopSays ?? isNight && Database.Instance.QualityLevel > 1;

    /// <summary>How much of a headlight one makes out on the road: at dusk the sky outshines it.</summary>
    static float Seen => 3 + 8 * Math.Clamp((WorldPicture.Look.Lamps - 1) / 1.2f, 0, 1);

    /// <summary>In a city that knows both, headlights shine stronger by night.</summary>
    bool IsStrong => Scenes.Active.Name == CityOfBoth && DayAndNightController.dayNightValue() is 1;

    static object? RoomSays => Rooms.Inside ? RoomSession.Current?.Properties.GetValueOrDefault(DayOrNight) : null;

    /// <summary>Where the street lamps burn.</summary>
    public static bool IsNightScene()
    {
        if (Scenes.Active.Name == Constants.Menu) return AllCarsTestDrive.Instance is { avatarFlag: true };
        if (Scenes.Active.Name == CityOfBoth && RoomSays is { } says) return says is 1;
        return WorldPicture.Look.Lamps > 0;
    }

    void ApplyNightRule() => (isNight, workshopSays) = (IsNightScene(), null);

    /// <summary>When night falls or ends on the way.</summary>
    public void FollowHour() => isNight = IsNightScene();

    /// <summary>After the car was placed, or the quality changed.</summary>
    public void quaLight()
    {
        Log.Info("Qua light function is running");
        ApplyNightRule();
    }

    /// <summary>The workshop lights its floor by day, too.</summary>
    public void QuaLightForWorkshop(bool state)
    {
        Log.Info($"QuaLight {state}");
        workshopSays = state;
    }

    void HeadLight()
    {
        bool high = car.highBeamHeadLightsOn;
        Approach(high || IsRoadLight && car.lowBeamHeadLightsOn ? IsRoadLight ? IsStrong ? 3 : 1.5f : 1 : 0, Clock.Delta * inertia * 20);
        if (beam is not { } light) return;
        Object.LocalRotation = Euler.ToRotation(new(high ? 0 : LowTilt, 0, 0));
        light.CutAbove = high ? HighCut : LowCut;
        (light.Angle, light.Reach) = (high ? HighAngle : LowAngle, IsStrong ? StrongReach : high ? HighReach : LowReach);
    }
}
