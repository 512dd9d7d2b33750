using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class DragRaceTest
{
    const float ResultStays = 6;

    readonly List<string> passing = [];
    bool isMyRaceFinished, raceTimer, dragRaceCountDown;
    float racingTime;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;

    /// <summary>Both cars wait on their marks until the start.</summary>
    void ChangePosition()
    {
        if (Car is not { } car) return;
        (isPlaying, Result) = (true, null);
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Goal = () => finishObject, Recover = RaceCanceled });
        PassThroughAll();
        car.HoldAt(IsOwner ? position1 : position2);
        car.NGear = true;
        if (IsOwner) SetRunning(true);
        After(StartPatience, RaceCanceled);
    }

    /// <summary>Nobody who crosses the strip may spoil the race.</summary>
    void PassThroughAll()
    {
        if (CollisionPreventionSystem.Instance is not { } pairs) return;
        foreach (var player in Room.Players)
            if (player != Room.Me && !pairs.Ignores(Room.Name, player.Name))
            {
                pairs.Ignore(player.Name, true);
                passing.Add(player.Name);
            }
    }

    void Prepare(DragRaceRPCInfo info)
    {
        currentInfo = info;
        if (!PlayerManagerInGame.IsAvailable)
        {
            RaceCanceled();
            return;
        }
        Cancel(RaceCanceled);
        dragRaceCountDown = true;
    }

    protected override void OnFrame()
    {
        if (ThisPlayer.IsOut || !ThisPlayer.IsFree) DragRaceRequest(false);
        if (raceTimer) racingTime += Clock.Delta;
        if (!dragRaceCountDown || currentInfo is not { } info) return;
        double left = info.dragRaceStartTimer - Room.Clock;
        Countdown = left is > 0 and <= Counted ? (int)left : null;
        if (left <= 0) Go();
    }

    void Go()
    {
        if (Car is not { } car) return;
        (dragRaceCountDown, raceTimer, racingTime, finishObject.Active) = (false, true, 0, true);
        car.NGear = false;
        car.LetGo();
        // The strip is straight, so what counts is the foot.
        car.Rigid.Frozen = Axes.TurnY;
    }

    /// <summary>The player's car has crossed the line.</summary>
    public void DragRaceFinishRequest(float speed)
    {
        if (!raceTimer || currentInfo is not { } info) return;
        (raceTimer, isMyRaceFinished, info.rpcType) = (false, true, DragRaceRPCType.FinishTime);
        if (IsOwner) (info.sendRequestPlayerFinishTime, info.sendFinishSpeed, info.sendRequestFinished) = (racingTime, speed, true);
        else (info.receivePlayerFinishTime, info.receiveFinishSpeed, info.receivePlayerFinished) = (racingTime, speed, true);
        Voice?.SendRaceFinish(info);
    }

    /// <summary>Of what the other one sends only his own time counts.</summary>
    void FinishTimeControl(DragRaceRPCInfo told)
    {
        var info = currentInfo!;
        if (IsOwner) (info.receivePlayerFinishTime, info.receiveFinishSpeed, info.receivePlayerFinished) =
            (told.receivePlayerFinishTime, told.receiveFinishSpeed, told.receivePlayerFinished);
        else (info.sendRequestPlayerFinishTime, info.sendFinishSpeed, info.sendRequestFinished) =
            (told.sendRequestPlayerFinishTime, told.sendFinishSpeed, told.sendRequestFinished);
        Cancel(FinishControl);
        if (info is { sendRequestFinished: true, receivePlayerFinished: true }) FinishControl();
        else After(FinishPatience, FinishControl);
    }

    void FinishControl()
    {
        if (currentInfo is not { } info) return;
        var (mine, his) = (info.sendRequestPlayerFinishTime, info.receivePlayerFinishTime);
        if (!IsOwner) (mine, his) = (his, mine);
        bool asker = info.sendRequestPlayerFinishTime <= info.receivePlayerFinishTime;
        Result = new(mine <= his, mine == his, MathF.Min(mine, his), asker ? info.sendFinishSpeed : info.receiveFinishSpeed);
        if (Result.HasWon)
        {
            Database.Instance.DragRaceWinCount++;
            new Earnings(Reputation: Reputation).Give();
        }
        AfterReal(ResultStays, HideResult);
        ResetCar();
    }

    void HideResult() => Result = null;

    void ResetCar()
    {
        if (isPlaying)
        {
            Car?.LetGo();
            Car?.Rigid.Frozen = Axes.None;
            Car?.NGear = false;
            foreach (string name in passing) CollisionPreventionSystem.Instance?.Ignore(name, false);
            passing.Clear();
            SetRunning(false);
        }
        (isMyRaceFinished, raceTimer, dragRaceCountDown, Countdown, finishObject.Active) = (false, false, false, null, false);
        ThisPlayer.End(this);
        Cancel(RaceCanceled);
        Cancel(FinishControl);
        Forget();
    }
}
