using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>From the hall into the car park: the film of both cars.</summary>
class ParkingFilm : Meeting
{
    protected static ParkinRaceGameDatas Race => ParkinRaceGameDatas.activescript!;

    protected override void Met(Robot robot)
    {
        Until(robot, () => ParkinRaceGameDatas.activescript is { Phase: > ParkingPhase.Waiting }, "the film");
        foreach (var (left, name) in ((double, string)[])[(8.8, "own"), (6.2, "rival"), (3.6, "place")])
        {
            Until(robot, () => Race.UntilStart < left, name);
            // Where saving the last picture took longer than that, nothing has moved since.
            PlayFor(robot, 0.05);
            robot.Picture(name);
        }
        Until(robot, () => Race.UntilStart < 2, "the countdown");
        Begun(robot);
    }

    protected virtual void Begun(Robot robot) { }
}

/// <summary>Bays that light up one after the other, and a bump.</summary>
class ParkingRaceStage : ParkingFilm
{
    public override string Name => "parking-race";

    protected static ParkRaceStartPointScript Start => ParkRaceStartPointScript.activeScript!;

    protected override void Begun(Robot robot)
    {
        robot.Picture("countdown");
        Until(robot, () => Race.Phase == ParkingPhase.Race, "GO");
        PlayFor(robot, 1);
        robot.Picture("go");
        for (int i = 0; i < 3; i++)
        {
            Park(robot);
            robot.Picture($"bay{i}");
        }
        PlayFor(robot, 1.5);
        Start.collide();
        PlayFor(robot, 1.2);
        robot.Picture("bump");
        LookAtAttendant(robot);
        Look(robot);
        Raced(robot);
    }

    static void LookAtAttendant(Robot robot)
    {
        Start.Recover();
        PlayFor(robot, 1);
        Race.Bumped.Raise(true);
        PlayFor(robot, 0.8);
        var person = Scenes.FindAll<SceneObject>().Where(place => place.Name == "Attendant").SelectMany(place => place.Children).MinBy(one => Vector3.Distance(one.Position, Start.bus!.Position))!;
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100, Fov = 40 });
        var from = person.Position + person.Forward * 3.2f + Vector3.UnitY * 1.5f;
        eye.Object.WorldPose = new(from, Euler.Along(person.Position + Vector3.UnitY * 1.1f - from), Vector3.One);
        PlayFor(robot, 0.2);
        robot.Picture("attendant");
        eye.Object.Destroy();
    }

    /// <summary>The car among the bays round it.</summary>
    static void Look(Robot robot)
    {
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        eye.Object.WorldPose = new(Start.bus!.Position + new Vector3(0, 24, -30), Euler.Along(new(0, -24, 34)), Vector3.One);
        PlayFor(robot, 0.3);
        robot.Picture("above");
        eye.Object.Destroy();
        PlayFor(robot, 0.3);
    }

    /// <summary>Sets the car into its bay; the bay does the rest.</summary>
    protected static void Park(Robot robot)
    {
        int before = Race.owner.playerScore;
        var bay = Start.Target!.Object.WorldPose;
        Start.bus!.Get<VHC_CarControllerV3>()!.Rigid.Teleport(bay.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + 0.05f), bay.Rotation);
        Until(robot, () => Race.owner.playerScore > before, $"the bay {bay.Position}");
    }

    protected virtual void Raced(Robot robot) { }
}

/// <summary>The end, a second race, and its end.</summary>
class ParkingResult : ParkingRaceStage
{
    public override string Name => "parking-result";

    protected override void Raced(Robot robot)
    {
        Until(robot, () => Race.Phase == ParkingPhase.Over, "the end");
        PlayFor(robot, 2.5);
    }
}

sealed class Rematch : ParkingResult
{
    public override string Name => "rematch";

    protected override void Raced(Robot robot)
    {
        base.Raced(robot);
        System.Diagnostics.Stopwatch clock = new();
        Scenes.Find<ParkReturnToLobby>()!.Restarts += clock.Start;
        robot.Click(Robot.Find<Button>("Again"));
        PlayFor(robot, 1);
        robot.Picture("asked");
        var old = Race;
        Until(robot, () => ParkinRaceGameDatas.activescript is { } race && race != old, "another round");
        Log.Info($"Another round stood after {clock.ElapsedMilliseconds} ms.");
        Until(robot, () => Race.Phase == ParkingPhase.Film, "the film");
        PlayFor(robot, 4);
        robot.Picture("film");
        Until(robot, () => Race.Phase == ParkingPhase.Race, "GO");
        PlayFor(robot, 1);
        Park(robot);
    }
}
