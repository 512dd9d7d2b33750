using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class DragRaceTest
{
    /// <summary>Seconds, and metres a second.</summary>
    const float ResultStays = 10, Late = 3, Fastest = 130;

    bool isMyRaceFinished, raceTimer, dragRaceCountDown;
    float racingTime;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;
    Pose Mark => IsOwner ? position1 : position2;

    /// <summary>Both cars wait on their marks until the start.</summary>
    void ChangePosition()
    {
        if (Car is not { } car) return;
        (isPlaying, Result) = (true, null);
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Goal = () => finishObject, Recover = RaceCanceled });
        // Nobody stands in the way of the two.
        Scenes.Find<TrafficSpawner>()?.Switch(false);
        car.HoldAt(Mark);
        car.NGear = true;
        if (IsOwner) SetRunning(true);
        After(StartPatience, RaceCanceled);
    }

    void Prepare(DragRaceRPCInfo info)
    {
        (currentInfo, dragRaceCountDown) = (info, true);
        if (!PlayerManagerInGame.IsAvailable || Left is not (> 0 and <= Lead + 1))
        {
            RaceCanceled();
            return;
        }
        if (!isPlaying) ChangePosition();
        Cancel(RaceCanceled);
        After(Lead + Longest, RaceCanceled);
    }

    protected override void OnFrame()
    {
        if (ThisPlayer.IsOut || !ThisPlayer.IsFree) DragRaceRequest(false);
        if (raceTimer) racingTime += Clock.Delta;
        if (dragRaceCountDown && Left <= 0) Go();
        Tidy();
    }

    /// <summary>Both engines are heard before the count, whoever has a foot on the gas.</summary>
    protected override void OnLateFrame()
    {
        if (Car is { IsOnMark: true } car) car.Revs = Left is > Counted + 0.2f and var left ? 0.5f + 0.5f * MathF.Sin(left * 9) : 0;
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
        // No car is faster, and the word of his arrival isn't long on its way.
        float least = MathF.Max(racingTime - Late, DragStrip.Metres / Fastest);
        (told.receivePlayerFinishTime, told.sendRequestPlayerFinishTime) = (MathF.Max(told.receivePlayerFinishTime, least), MathF.Max(told.sendRequestPlayerFinishTime, least));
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
        float left = DragStrip.Metres - (Car is { } car ? Vector3.Distance(Mark.Position, car.Object.Position) : 0);
        Result = new(mine <= his, mine == his, isMyRaceFinished ? mine : null, IsOwner ? info.sendFinishSpeed : info.receiveFinishSpeed, (int)MathF.Max(left, 1));
        if (Result.HasWon)
        {
            Database.Instance.DragRaceWinCount++;
            new Earnings(Reputation: Reputation).Give();
        }
        AfterReal(ResultStays, HideResult);
        ResetCar();
    }

    public void HideResult() => Result = null;

    void ResetCar()
    {
        if (isPlaying)
        {
            Car?.LetGo();
            Car?.Rigid.Frozen = Axes.None;
            Car?.NGear = false;
            Scenes.Find<TrafficSpawner>()?.Switch(true);
            SetRunning(false);
        }
        (isMyRaceFinished, raceTimer, dragRaceCountDown, racingTime, finishObject.Active) = (false, false, false, 0, false);
        ThisPlayer.End(this);
        Cancel(RaceCanceled);
        Cancel(FinishControl);
        Forget();
    }
}
