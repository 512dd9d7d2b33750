using Quarv.Engine;

namespace Quarv;

public sealed partial class StartPointScript
{
    /// <summary>Seconds after a hit, and after the start, in which the next one costs nothing.</summary>
    const float Grace = 2;

    public static Signal crashAction = new();

    /// <summary>Crashes that are still forgiven; a level that begins with none does not count them.</summary>
    public int life;
    public int lifemax;

    /// <summary>The time limit in seconds; 0 for none.</summary>
    public float time;

    /// <summary>What is left of it.</summary>
    public float endingTime;

    /// <summary>Seconds that a stop of an endless level adds.</summary>
    public int timeGain;

    double lastCollide;

    public bool CountsLives => lifemax > 0;

    /// <summary>Seconds on the level's clock; none where nobody looks at it.</summary>
    public float? TimeLeft => IsTimeAttackLevel ? CController!.LevelTime : time > 0 ? endingTime : null;

    protected override void OnFrame()
    {
        if (IsOver) return;
        if (bus is { } car) way.Follow(car);
        if (time <= 0 || (endingTime -= Clock.Delta) > 0) return;
        endingTime = 0;
        Lose(Reason.timesup);
    }

    /// <summary>The car has hit something with this tag.</summary>
    public void collide(string collisionTag)
    {
        if (IsOver || CController is not null && !CountsLives) return;
        AchTracker_CarpmadanBitir.Instance?.Failed();
        if (!CountsLives || Clock.Time - lastCollide < Grace) return;
        lastCollide = Clock.Time;
        life = collisionTag == VHC_CarControllerV3.TrafficCar && bus?.IsInnocent(collisionTag) != true ? 0 : life - 1;
        crashAction.Raise();
        if (life > 0) return;
        if (TrafficRulesView.Instance is { } rules) rules.LoseGame(Reason.collide);
        else Lose(Reason.collide);
    }

    public void GiveExtraTime()
    {
        endingTime += 30;
        GoOn();
    }
}

/// <summary>Tells the level when the player's car hits something.</summary>
public sealed class LifeScript : Component
{
    public StartPointScript? sp { get => field.Live(); set; }

    /// <summary>The parking race, where that is driven.</summary>
    public ParkRaceStartPointScript? psp { get => field.Live(); set; }

    public void collide(string collisionTag)
    {
        sp?.collide(collisionTag);
        psp?.collide();
    }
}
