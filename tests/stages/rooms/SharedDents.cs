using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A friend runs into the player's car, and a third player comes later: all see the same dents, and after the repair none.</summary>
sealed class SharedDents : TwoCars
{
    protected override string Friend => "shared-dents-friend";

    /// <summary>A wide avenue, away from parked cars.</summary>
    internal static Vector3 Street => WorldMap.Instance!.OnGround(new(-250, -417));

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        Scenes.Find<TrafficSpawner>()!.Switch(false);
        mine.Get<VHC_CarControllerV3>()!.StandAt(Street + Vector3.UnitY * 0.1f, Euler.ToRotation(new(0, 90, 0)));
        var friend = other.Get<VHC_CarControllerV3>()!;
        Until(robot, () => friend.Damage.IsDented, "the friend's dents");
        robot.Picture("hit");
        PlayFor(robot, 1.5);
        Call("shared-dents-witness", 1);
        Look(robot, other, "friend");
        Look(robot, mine, "own");
        Until(robot, () => Players.All.Count == 3, "the witness");
        PlayFor(robot, 20);
        mine.Get<VHC_CarControllerV3>()!.Damage.Mend();
        Until(robot, () => !friend.Damage.IsDented, "the friend's repair");
        Look(robot, other, "friend-whole");
        PlayFor(robot, 12);
    }

    /// <summary>At its nose, and at its tail.</summary>
    internal static void Look(Robot robot, SceneObject car, string name)
    {
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Opacity = 0;
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        foreach (int end in (int[])[1, -1])
        {
            Vector3 from = car.Position + Vector3.Transform(new(-2.6f, 1.1f, end * 4.4f), car.Rotation);
            (eye.Object.Position, eye.Object.Rotation) = (from, Euler.Along(car.Position + 0.1f * Vector3.UnitY - from));
            PlayFor(robot, 0.5);
            robot.Picture($"{name}-{(end > 0 ? "nose" : "tail")}");
        }
        eye.Object.Destroy();
    }
}

/// <summary>Drives into the tail of the car of whoever has called him, and has his own repaired later.</summary>
sealed class SharedDentsFriend : TwoCars
{
    public override void Open() => Step("crash", robot =>
    {
        Join(robot, "Ride", "Join");
        PlayFor(robot, 3);
        var car = NetworkManager.Instance!.localCar!.Get<VHC_CarControllerV3>()!;
        var other = Players.All.Find(player => player.playerObj != car.Object)!.playerObj!;
        Scenes.Find<TrafficSpawner>()!.Switch(false);
        Until(robot, () => Vector3.Distance(other.Position, SharedDents.Street) < 20, "the other on the avenue");
        car.StandAt(other.Position - 80 * other.Forward + 0.1f * Vector3.UnitY, other.Rotation);
        // Whoever has just come, or is fast all at once, touches nobody.
        PlayFor(robot, 4);
        robot.Holding = key => key == KeyboardKey.W;
        for (int i = 0; !car.Damage.IsDented && i < 150; i++) PlayFor(robot, 0.1);
        robot.Holding = null;
        robot.Picture("hit");
        if (!car.Damage.IsDented) throw new InvalidOperationException("Nothing was bent.");
        SharedDents.Look(robot, car.Object, "own");
        Until(robot, () => Players.All.Count == 3, "the witness");
        PlayFor(robot, 18);
        car.Damage.Mend();
        PlayFor(robot, 30);
    });
}

/// <summary>Comes when all has happened.</summary>
sealed class SharedDentsWitness : TwoCars
{
    public override void Open() => Step("see", robot =>
    {
        Join(robot, "Ride", "Join");
        Until(robot, () => Players.All.Count == 3, "both cars");
        PlayFor(robot, 3);
        var others = Players.All.Where(player => player.playerObj is { } car && !Rooms.Owns(car)).ToList();
        foreach (var (i, other) in others.Index()) SharedDents.Look(robot, other.playerObj!, $"{i}");
        Until(robot, () => others.TrueForAll(other => other.playerObj?.Get<VHC_CarControllerV3>()?.Damage.IsDented == false), "both repairs");
        foreach (var (i, other) in others.Index()) SharedDents.Look(robot, other.playerObj!, $"{i}-whole");
    });
}
