using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>A line across the road that judges the lesson when the learner's car reaches it.</summary>
public abstract class SchoolZone : Component
{
    protected static TutorialManager? School => TutorialManager.Instance;

    protected abstract void Reached(TutorialManager school);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag == GameTags.Player && School is { IsFinished: false } school) Reached(school);
    }
}

public sealed class SpeedLimitRuleTutorial : SchoolZone
{
    protected override void Reached(TutorialManager school) => school.isSpeedControl = school.tutorialLevel == 1;
}

public sealed class EndLimitTutorial : SchoolZone
{
    protected override void Reached(TutorialManager school)
    {
        if (school.carControl is { } car && car.speed < school.speedLimit) school.Tutorial_SpeedLimitComplete();
    }
}

/// <summary>Whoever comes so far has not changed lanes as he should.</summary>
public sealed class DoubleLaneTutorialControl : SchoolZone
{
    protected override void Reached(TutorialManager school)
    {
        if (school.tutorialLevel == 2) school.TutorialFailed();
    }
}

public sealed class TutorialTurnControl : SchoolZone
{
    protected override void Reached(TutorialManager school)
    {
        if (school.turnTutorial) school.Tutorial_TurnRuleComplete();
        else if (school.tutorialLevel == 3) school.TutorialFailed();
    }
}

/// <summary>Sees a turn by the heading before and after it, and whether the indicator was on when it began.</summary>
public sealed class TutorialTurnRule : Component
{
    const float Begins = 12, Turned = 60, Remembered = 6;

    float STAngle;
    bool? CorrectTurn;

    protected override void OnEnabled() => (STAngle, CorrectTurn) = (Heading, null);

    static float Heading => TutorialManager.Instance?.carControl is { } car ? Euler.From(car.Object.Rotation).Y : 0;

    protected override void OnStep()
    {
        if (TutorialManager.Instance is not { tutorialLevel: 3, Road: { } road } school) return;
        float right = MathUtils.ModePositive(Heading - STAngle + 180, 360) - 180;
        // Cars take their indicator back before a turn is over.
        if (MathF.Abs(right) < Begins) CorrectTurn = null;
        else CorrectTurn ??= road.HasShown(right > 0 ? IndicatorsOn.Right : IndicatorsOn.Left, Remembered);
        school.turnTutorial = right > Turned && CorrectTurn == true;
    }
}

/// <summary>The light of the last lesson: red, yellow, green, and back.</summary>
public sealed class TutorialLightControl : Component
{
    /// <summary>From above; and how long each shines.</summary>
    public SceneObject[] lights { get; init; } = [];
    public float[] lightTimers { get; init; } = [];

    int count = 1;
    float left;

    /// <summary>The lamp that shines.</summary>
    public int index { get; private set; }
    public bool IsGreen => index == lights.Length - 1;

    protected override void OnEnabled() => ResetLightControl();

    public void ResetLightControl() => Show(0, 1);

    protected override void OnFrame()
    {
        if ((left -= Clock.Delta) > 0) return;
        int way = index == lights.Length - 1 ? -1 : index == 0 ? 1 : count;
        Show(index + way, way);
    }

    void Show(int lamp, int way)
    {
        (index, count, left) = (lamp, way, lightTimers[lamp]);
        foreach (var (i, light) in lights.Index()) light.Active = i == lamp;
    }
}

/// <summary>Whoever comes sees it red first.</summary>
public sealed class TutorialTrafficlLightEnter(TutorialLightControl light) : SchoolZone
{
    protected override void Reached(TutorialManager school) => light.ResetLightControl();
}

public sealed class TutorialTrafficlLightExit(TutorialLightControl light) : SchoolZone
{
    protected override void Reached(TutorialManager school)
    {
        if (light.IsGreen) school.Tutorial_LightRuleComplete();
        else if (school.tutorialLevel == 4) school.TutorialFailed();
    }
}

/// <summary>A second on the other side of the road is too long.</summary>
public sealed class TutorialWrongWayControl : Component
{
    public float limitTimer = 1;
    float timer;

    protected override void OnStep()
    {
        if (TutorialManager.Instance is not { Road: { } road } school) return;
        timer = road.IsOncoming ? timer + Clock.Step : 0;
        if (timer < limitTimer) return;
        timer = 0;
        school.TutorialFailed();
        school.WrongWayCrashRuleFailed("WrongWay");
    }
}
