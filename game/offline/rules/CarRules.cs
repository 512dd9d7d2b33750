using Quarv.Engine;

namespace Quarv;

/// <summary>The belt is fastened before one drives off.</summary>
public sealed class SeatBeltRule : RoadRule
{
    const float DrivesFrom = 10, FirstCheck = 3, OnInterval = 3;

    public float interval = 5;

    /// <summary>Waits until others begin, too.</summary>
    public bool isOTD;

    public bool isPassed { get; private set; }

    public override RuleType Type => RuleType.SeatBeltRule;

    protected override void OnStarted()
    {
        if (!isOTD && !WasPassed) SeatBeltActive();
    }

    /// <summary>The player fastens it.</summary>
    public static void SeatBeltOn()
    {
        ThisPlayer.Car?.isSeatBeltUsed = true;
        SeatBeltCheck.Instance?.FastenSeatBelt();
    }

    public static void SeatBeltOff()
    {
        ThisPlayer.Car?.isSeatBeltUsed = false;
        SeatBeltCheck.Instance?.Undo();
    }

    public void SeatBeltActive()
    {
        After(FirstCheck, CheckSeatBeltOff, interval);
        After(0, CheckSeatBeltOn, OnInterval);
    }

    void CheckSeatBeltOff()
    {
        if (Road.Car.isSeatBeltUsed || Speed <= DrivesFrom) return;
        Failed();
        Cancel(CheckSeatBeltOn);
    }

    void CheckSeatBeltOn()
    {
        if (!Road.Car.isSeatBeltUsed) return;
        isPassed = true;
        Cancel(CheckSeatBeltOff);
        Cancel(CheckSeatBeltOn);
        PlatformSocialExtension.AchievementProgress(PlatformIds.SeatBeltEveryTime, 100, false);
        Passed();
    }
}

/// <summary>By night nobody drives without lights.</summary>
public sealed class NightLightRule : RoadRule
{
    const float DrivesFrom = 10, FirstCheck = 1;

    public int CheckingFrequency = 5;
    public bool RulePassed { get; private set; }

    public override RuleType Type => RuleType.NightLightRule;

    protected override void OnStarted()
    {
        RulePassed = WasPassed;
        After(FirstCheck, CheckLight, CheckingFrequency);
    }

    void CheckLight()
    {
        if (Speed <= DrivesFrom) return;
        bool isLit = Road.Car.lowBeamHeadLightsOn || Road.Car.highBeamHeadLightsOn;
        if (!isLit) Failed();
        else if (!RulePassed)
        {
            RulePassed = true;
            Passed();
        }
    }
}

/// <summary>Hears of crashes, and blames for those that leave a dent.</summary>
public sealed class CrashRule : TrafficRule
{
    public float MinMagnitude = 4;

    public static CrashRule? instance { get => field.Live(); private set; }

    public override RuleType Type => RuleType.CrashRule;

    protected override void OnCreated() => instance = this;

    /// <param name="magnitude">Metres a second.</param>
    public void Crash(float magnitude)
    {
        if (magnitude > MinMagnitude) Failed();
    }
}

/// <summary>Remembers that the player fastened his belt in this level.</summary>
public sealed class SeatBeltCheck : SingletonBehaviour<SeatBeltCheck>
{
    public bool _isFasten { get; private set; }

    public void FastenSeatBelt() => _isFasten = true;

    /// <summary>Another level, or he has undone it.</summary>
    public void Undo() => _isFasten = false;

    protected override void OnEnabled() => StartPointScript.levelStarted += Undo;
    protected override void OnDisabled() => StartPointScript.levelStarted -= Undo;
}
