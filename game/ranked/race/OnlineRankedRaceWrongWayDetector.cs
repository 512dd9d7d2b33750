using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Warns whoever drives back along the course. Who only cuts a bend or stands across is on his way.</summary>
public sealed class OnlineRankedRaceWrongWayDetector : Component
{
    const float RayInterval = 0.1f, Back = -0.35f, Drives = 2.5f, Near = 30;

    /// <summary>Seconds after which it was meant.</summary>
    const float Meant = 0.6f;

    float wait, wrong;

    protected override void OnStep()
    {
        if ((wait -= Clock.Step) > 0) return;
        wait = RayInterval;
        CheckIfWrongWay();
    }

    void CheckIfWrongWay()
    {
        if (OnlineRankedRaceSystem.Instance is not { IsDriving: true } race || race.Car is not { } car) return;
        var course = race.Race.Course.At(race.Along);
        bool isBack = Vector3.Dot(car.Object.Forward, course.Forward) < Back && Vector3.Dot(car.Rigid.Velocity, course.Forward) < -Drives
            && Vector3.Distance(car.Object.Position, course.Position) < Near;
        wrong = isBack ? wrong + RayInterval : 0;
        OnlineRankedRaceUIController.Instance?.WrongWayPanel(wrong > Meant);
    }
}
