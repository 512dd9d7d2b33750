using Quarv.Engine;

namespace Quarv.Content;

/// <summary>All rules by which a car is judged.</summary>
static class RuleTrigger
{
    public static readonly Template Blueprint = new("Rules", place =>
    {
        place.Add(new TrafficLightRule());
        place.Add(new PedestrianCrossingRule());
        place.Add(new StopRule());
        place.Add(new TurnTriggerSystem());
        place.Add(new DoubleLaneRule());
        place.Add(new OvertakingRule());
        place.Add(new WrongWayRule());
        place.Add(new SpeedLimitRule());
        place.Add(new SeatBeltRule { isOTD = Rooms.Inside });
        place.Add(new CrashRule());
        if (Scenes.Active.Name == Constants.MultiplayerSceneNight) place.Add(new NightLightRule());
    });
}
