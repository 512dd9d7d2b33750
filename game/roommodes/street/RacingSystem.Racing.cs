using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public sealed partial class RacingSystem
{
    const float BoardStays = 15, Pause = 5, Away = 8, Above = 0.05f;

    /// <summary>Seconds in which whoever has come hears whose the places are.</summary>
    const float Hears = 2;

    double mayTakeFrom, knowsFrom;
    bool isReleased;
    Vector3? refused;

    /// <summary>The player has entered for a race.</summary>
    public bool racer
    {
        get;
        set
        {
            field = value;
            if (value) ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Goal = () => Route?.Current?.Object, Recover = BackToRing });
            else ThisPlayer.End(this);
        }
    }

    /// <summary>He was in the race whose board hangs there.</summary>
    public bool HasRaced { get; private set; }

    /// <summary>He has been brought to a place, or has said no: each race asks him once.</summary>
    public bool teleportUsed { get; private set; }

    public bool playerCanTakeSpot => IsReady && Clock.Time >= mayTakeFrom;

    bool IsReady => !racer && IsOpen && ThisPlayer.IsFree && !ThisPlayer.IsOut;

    /// <summary>Whether the last call is for him.</summary>
    public bool IsAsked => last15Started && !teleportUsed && playerCanTakeSpot && raceSpots.Any(spot => !spot.spotTaken);

    /// <summary>The rings that he drives through.</summary>
    public RaceCheckpointSystem? Route => racer && isReleased ? levels[randomLevelIndex] : null;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;

    /// <summary>He stands in a place.</summary>
    public void Take(RaceSpot spot)
    {
        if (spot.spotTaken || !playerCanTakeSpot || Clock.Time < knowsFrom) return;
        // Whoever has just left a place drives off first.
        if (refused is { } place && Car is { } car && Vector3.Distance(car.Object.Position, place) < Away) return;
        (refused, mayTakeFrom) = (null, Clock.Time + 1);
        Ask(spot);
    }

    static void Ask(RaceSpot spot) => View.Call(SceneCalls.ReserveSpot, spot.spotID);

    public void TeleportToSpot()
    {
        if (!IsAsked) return;
        teleportUsed = true;
        AskForLast();
    }

    /// <summary>And again for the next one, if somebody was faster.</summary>
    void AskForLast()
    {
        if (raceSpots.LastOrDefault(spot => !spot.spotTaken) is { } free) Ask(free);
    }

    public void RefuseCall() => teleportUsed = true;

    void RegisterToRace(RaceSpot spot)
    {
        if (Car is not { } car) return;
        (racer, HasRaced, isReleased) = (true, true, false);
        car.HoldAt(spot.Mark);
        car.NGear = true;
        View.Call(SceneCalls.Register, true);
    }

    void KeepUp()
    {
        // After a broken line he stands where he stood: another may have the place by now.
        if (NetworkManager.Instance?.localCar is null) knowsFrom = Clock.Time + Hears;
        if (!racer || isReleased || Left > 0) return;
        isReleased = true;
        Release();
        levels[randomLevelIndex].Open();
    }

    static void Release()
    {
        if (Car is not { IsOnMark: true } car) return;
        car.NGear = false;
        car.LetGo();
    }

    /// <summary>He has driven through the last ring.</summary>
    public void Arrive()
    {
        if (!racer) return;
        View.Call(SceneCalls.Standing, Room.Name);
        EndForMe();
    }

    void EndForMe()
    {
        if (levels.Count > 0) levels[randomLevelIndex].Close();
        racer = isReleased = false;
        Release();
        mayTakeFrom = Clock.Time + Pause;
    }

    /// <summary>He leaves his place, or the race.</summary>
    public void CancelRace()
    {
        if (!racer) return;
        refused = Car?.Object.Position;
        View.Call(SceneCalls.Register, false);
        (HasRaced, teleportUsed) = (false, true);
        EndForMe();
    }

    void BackToRing()
    {
        if (Car is not { IsOnMark: false } car) return;
        var place = Route?.Last is { } ring ? ring.Object.WorldPose : raceSpots[0].Mark;
        TrafficSpawner.Clear(place.Position);
        Run(car.PutAt(place.Position + (VHC_CarControllerV3.RootHeight + Above) * Vector3.UnitY, place.Rotation));
    }
}
