using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Three have gathered in a room. Its master presses PLAY, and all stand in one street.</summary>
sealed class RoomStart : RoomScreen
{
    protected override void Gathered(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Play"));
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
        Until(robot, () => Players.All.Count == Friends + 1, "the friends' cars");
        PlayFor(robot, 3);
        robot.Picture("seat");
        Scenes.Find<PauseMenu>()!.Open();
        PlayFor(robot, 0.6);
        robot.Picture("pause");
        Look(robot);
    }

    /// <summary>From behind, over all of them.</summary>
    static void Look(Robot robot)
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        Vector3[] cars = [.. Players.All.Select(player => player.playerObj!.Position)];
        Vector3 middle = cars.Aggregate(Vector3.Add) / cars.Length;
        float wide = cars.Max(car => Vector3.Distance(car, middle));
        if (wide > 150) throw new InvalidOperationException($"They stand {wide} m from each other.");
        var own = NetworkManager.Instance!.localCar!.WorldPose;
        // Over the road, where no tree stands.
        var road = WorldMap.Instance!.NearestRoad(middle, Vector3.Transform(Vector3.UnitZ, own.Rotation))!.Value;
        var eye = road.Position - road.Forward * (wide + 9) + Vector3.UnitY * 3.4f;
        var place = new SceneObject("Eye").Add(new Camera { Order = 100 }).Object;
        (place.Position, place.Rotation) = (eye, Euler.Along(middle - eye));
        PlayFor(robot, 0.5);
    }
}

/// <summary>What somebody reads whom the master has sent away.</summary>
sealed class RoomKicked : RoomScreen
{
    public override void Open() => Step("be sent away", robot =>
    {
        Choose(robot);
        Call("room-host");
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Ride"), "the room");
        robot.Click(Robot.Find<Button>("Ride"));
        robot.Click(Robot.Find<Button>("Join"));
        Until(robot, () => Rooms.Inside, "the entry");
        PlayFor(robot, 2);
        robot.Picture("room");
        Until(robot, () => !Rooms.Inside, "the end");
        PlayFor(robot, 1);
    });
}

/// <summary>The one who sends others away.</summary>
sealed class RoomHost : RoomScreen
{
    public override void Open() => Step("send away", robot =>
    {
        Choose(robot, "MakeRoom");
        Until(robot, () => RealtimeLobbyHandler.Instance?.activePlayers.Count > 0, "a guest");
        PlayFor(robot, 4);
        robot.Click(Robot.Find<Button>("Kick"));
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("Send away"));
        PlayFor(robot, 60);
    });
}
