using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Starts a race against one rival, and loses it when he is at the finish first.</summary>
public sealed class RacingManager : Component
{
    public const int Countdown = 3;

    /// <summary>Metres between the middle of the finish and whoever drives through it.</summary>
    const float Near = 12;

    /// <summary>Whoever races against the player; he waits for the start.</summary>
    public VHC_AICarController aiCarController = null!;

    public StartPointScript startPointScript = null!;

    /// <summary>Rule points for a win.</summary>
    public int xpReward;

    /// <summary>Each second before the start, and at the start.</summary>
    public Signal countdownEvent = new();

    /// <summary>A look at both cars, and back behind the own one.</summary>
    public Signal racingCameraOn = new(), racingCameraOff = new();

    /// <summary>The race is decided.</summary>
    public Signal turnRacingMusicOff = new();

    /// <summary>Lever and view rest until the start.</summary>
    public static bool IsCounting => StartPointScript.Instance is { IsOver: false, race.HasBegun: false };

    /// <summary>Seconds until the start; below 0 it has begun.</summary>
    public float UntilStart { get; private set; } = Countdown + 1;

    public bool HasBegun => UntilStart <= 0;

    public bool PlayerLeads => aiCarController is CourseDriver rival && startPointScript.bus is { } car && rival.IsBehind(car.Object);

    protected override void OnStarted()
    {
        aiCarController.Enabled = false;
        aiCarController.carController.Held = true;
        racingCameraOn.Raise();
        Run(CountDown);
    }

    async Routine CountDown()
    {
        await Wait.Frame;
        var car = startPointScript.bus;
        car?.NGear = true;
        // Touching a rival breaks no rule.
        car?.Object.Get<CrashDetector>()?.Destroy();
        await Wait.Seconds(1);
        for (int left = Countdown; left > 0; left--)
        {
            countdownEvent.Raise();
            await Wait.Seconds(1);
        }
        car.Live()?.NGear = false;
        racingCameraOff.Raise();
        countdownEvent.Raise();
        StartRace();
    }

    protected override void OnFrame()
    {
        UntilStart -= Clock.Delta;
        if (HasRivalArrived()) startPointScript.Lose(Reason.rival);
    }

    /// <summary>With his nose in the finish, as the player.</summary>
    bool HasRivalArrived()
    {
        var finish = startPointScript.CController!.Checkpoints[^1].Object.WorldPose;
        var left = finish.Position - aiCarController.Object.Position;
        return left.Length() < Near && Vector3.Dot(left, finish.Forward) < Checkpoint.Depth / 2 + aiCarController.carController.Half.Z;
    }

    void StartRace()
    {
        aiCarController.carController.Held = false;
        aiCarController.Enabled = true;
    }
}
