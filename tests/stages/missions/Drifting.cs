using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>On the docks somebody bets that one can't drift.</summary>
class DriftOffer : MissionStage
{
    protected override string Map => Constants.DocksWinterNight;

    protected static DriverDriftMissionSystem Drifts => DriverDriftMissionSystem.Instance!;

    public DriftOffer() => Step("Stop in the ring", robot =>
    {
        Drifts.StartNPC();
        PutCar(robot, Ring, 16, 1.5f, aside: 3);
        robot.Picture("giver");
        PutCar(robot, Ring, wait: 1.5f);
    });

    static Pose Ring => Drifts.driverDriftMissionList[0].missionStartObject.Children[0].WorldPose;
}

/// <summary>The same by night on the pass, and the first bends of a course there.</summary>
sealed class DriftPass : DriftOffer
{
    protected override string Map => Constants.MountainTrackSummer06;

    public DriftPass() => Step("The course", robot =>
    {
        robot.Picture("offer");
        Press(robot, KeyboardKey.Enter);
        var course = Drifts.currentMission!.Course;
        foreach (var (i, bend) in course.Bends(60).Take(2).Index())
        {
            Put(course.At(bend.From - 24));
            robot.Wait(1);
            robot.Picture($"bend-{i}");
        }
        Put(course.At(course.Length - 40));
        robot.Wait(1);
    });
}

/// <summary>The course driven by keys: on the gas, and on the handbrake into each bend.</summary>
sealed class DriftRun : DriftOffer
{
    /// <summary>km/h on the straights and into a bend; metres a second squared on the brakes.</summary>
    const float Fast = 105, Into = 85, Slows = 6;

    public DriftRun()
    {
        Step("Accept", robot => Press(robot, KeyboardKey.Enter));
        Step("Slide", robot =>
        {
            var course = Drifts.currentMission!.Course;
            var bends = course.Bends(60).ToList();
            Put(course.At(0));
            float along = 0;
            bool seen = false;
            for (int i = 0; i < 1600 && Drifts.isMissionActive; i++)
            {
                while (along < course.Length && Vector3.Dot(course.At(along + 1).Position - Car.Object.Position, course.At(along).Forward) < 0) along += 1;
                float speed = Car.speed / 3.6f, into = Into / 3.6f;
                var way = Vector3.Transform(course.At(along + 4 + 0.36f * speed).Position - Car.Object.Position, Quaternion.Conjugate(Car.Object.Rotation));
                float aside = MathF.Atan2(way.X, way.Z) - 0.16f * Car.Rigid.AngularVelocity.Y;
                var bend = bends.Find(bend => bend.To > along);
                float before = bend.To > 0 ? bend.From - 8 - along : float.MaxValue, most = before > 0 ? MathF.Sqrt(into * into + 2 * Slows * before) : into;
                List<KeyboardKey> keys = [speed < MathF.Min(most, Fast / 3.6f) ? KeyboardKey.W : speed > most + 1 ? KeyboardKey.S : KeyboardKey.Null];
                if (MathF.Abs(aside) > 0.05f) keys.Add(aside > 0 ? KeyboardKey.D : KeyboardKey.A);
                if (before < 4 && MathF.Abs(aside) > 0.12f && Car.speed > 40 && MathF.Abs(Car.Rigid.AngularVelocity.Y) < 2.2f) keys.Add(KeyboardKey.Space);
                Hold(robot, 0.05f, [.. keys]);
                if (seen || Drifts.score.Chain < 40) continue;
                seen = true;
                robot.Picture("slides");
            }
            if (Drifts.panel != DriftPanel.Reward) throw new InvalidOperationException($"Won nothing: {Drifts.score.Sum} of {Drifts.currentMission?.Points} points.");
            robot.Wait(1.5f);
        });
    }
}

/// <summary>What a won bet brings.</summary>
sealed class DriftReward : DriftOffer
{
    public DriftReward() => Step("Win", robot =>
    {
        Press(robot, KeyboardKey.Enter);
        Put(Drifts.currentMission!.Course.At(0));
        robot.Wait(0.5f);
        for (int i = 0; i < 400; i++) Drifts.score.Step(1, 50, true, 0.02f);
        PutCar(robot, Drifts.currentMission!.endObject.WorldPose, 30, 1);
        robot.Picture("finish");
        PutCar(robot, Drifts.currentMission!.endObject.WorldPose, wait: 2);
    });
}
