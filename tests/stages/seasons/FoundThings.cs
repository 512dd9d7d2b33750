using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>All ten side by side, and the one of this city as it is found.</summary>
sealed class Snowmen : WinterStage
{
    public Snowmen()
    {
        Step("Line up", robot =>
        {
            var pose = Car.Object.WorldPose;
            Car.Object.Active = false;
            Vector3 At(float x, float z) => WorldMap.Instance!.OnGround(Flat(pose.Outward(Pose.Identity with { Position = new(x, 0, z) }).Position));
            for (int i = 0; i < SnowmanForge.Count; i++)
            {
                SceneObject place = new("Snowman") { Position = At((i % 5 - 2) * 2.1f, 9 - i / 5 * 2.6f), Rotation = pose.Rotation
                    * Euler.ToRotation(new(0, 180, 0)) };
                place.Add(new Visible { Shape = SnowmanForge.Shape(i + 1), Shadow = SnowmanForge.Shape(i + 1) });
            }
            var eye = new SceneObject("Eye").Add(new Camera { Order = 100 }).Object;
            eye.Position = At(0, -1.5f) + Vector3.UnitY * 2.9f;
            eye.Rotation = pose.Rotation * Euler.ToRotation(new(9, 0, 0));
            var shown = Canvas.Shown.ToArray();
            foreach (var canvas in shown) canvas.Object.Active = false;
            robot.Wait(0.3f);
            robot.Picture("all");
            foreach (var canvas in shown) canvas.Object.Active = true;
            eye.Destroy();
            Car.Object.Active = true;
        });
        Step("Find one", robot =>
        {
            var snowman = Scenes.Find<FindCarController>()!.Object;
            Put(new(snowman.Position - Vector3.UnitZ * 13, Quaternion.Identity, Vector3.One));
            robot.Wait(1);
            robot.Picture("hidden");
            LevelLoader.Instance!.ChangeSnow();
            Put(new(snowman.Position + new Vector3(3.4f, 0, -8), Quaternion.Identity, Vector3.One));
            robot.Wait(1);
            robot.Picture("green");
            LevelLoader.Instance.ChangeSnow();
            Put(new(snowman.Position - Vector3.UnitZ * 8, Quaternion.Identity, Vector3.One));
            for (int i = 0; i < 100 && snowman.Active; i++) Hold(robot, 0.1f, KeyboardKey.W);
            robot.Wait(0.25f);
            robot.Picture("found");
        });
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}

/// <summary>The show of the tree in the city.</summary>
sealed class ChristmasTree : WinterStage
{
    public override bool Sounds => true;
    protected override string Map => Constants.MultiplayerSceneNight;

    public ChristmasTree() => Step("Light it", robot =>
    {
        var tree = WorldMap.Instance!.OnGround(WorldMap.Instance.Places("ChristmasTree").First().Position);
        Put(new(tree + new Vector3(-5, 0, -12), Euler.ToRotation(new(0, 20, 0)), Vector3.One));
        robot.Wait(1);
        robot.Picture("offer");
        robot.Click(Robot.Find<Button>("ChristmasTree"));
        robot.Wait(1.3f);
        robot.Picture("climbs");
        robot.Wait(1.1f);
        robot.Picture("bursts");
    });
}

/// <summary>Garage and workshop in the weeks of Halloween.</summary>
sealed class HalloweenGarage : Stage
{
    public HalloweenGarage() => Step("Look round", robot =>
    {
        robot.Wait(1);
        robot.Picture("menu");
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Picture("garage");
        robot.Click(Robot.Find<Button>("Workshop"));
        robot.Wait(3);
        robot.Picture("workshop");
    });

    public override void Open()
    {
        Begin();
        new MainMenu().Open();
    }

    internal static void Begin() =>
        ExternalDatabase.Instance.infosFromServer = new() { ["HalloweenStatus"] = "1", ["multi_menu_system_type"] = "2" };
}

/// <summary>Pumpkins in a shared city by night, and one that is collected.</summary>
sealed class Pumpkins : TwoCars
{
    public override void Open() => Step("Collect one", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneNight);
        // The server has told of another season.
        HalloweenGarage.Begin();
        new HalloweenCity().Build(new("Halloween"), WorldMap.Instance!);
        var car = ThisPlayer.Car!;
        void Stand(Vector3 before, float heading)
        {
            car.StandAt(WorldMap.Instance!.OnGround(new(before.X, before.Z)) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.2f, 0),
                Euler.ToRotation(new(0, heading, 0)));
            PlayFor(robot, 1.2f);
        }
        var square = WorldMap.Instance!.OnGround(WorldMap.Instance.Places("ChristmasTree").First().Position);
        Stand(square + new Vector3(0, 0, -22), 0);
        robot.Picture("square");
        PumpkinCollide? pumpkin = null;
        Until(robot, () => (pumpkin = Scenes.Find<PumpkinCollide>()) is not null, "a pumpkin");
        var road = WorldMap.Instance.NearestRoad(pumpkin!.node)!.Value;
        var way = Vector3.Transform(Vector3.UnitZ, road.Rotation);
        Stand(pumpkin.node - way * 12, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
        robot.Picture("near");
        car.Rigid.Velocity = way * 12;
        Until(robot, () => pumpkin.Live() is null, "the find");
        PlayFor(robot, 0.15);
        robot.Picture("collected");
    });
}

/// <summary>What the garage tells of the snowmobile, until all snowmen are found and then.</summary>
sealed class Snowmobile : Stage
{
    public Snowmobile() => Step("Ask for it", robot =>
    {
        Database.Instance.FindCarReward2 = [1, 2, 3];
        robot.Click(Robot.Find<Button>("Garage"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("All cars"));
        robot.Wait(0.5f);
        while (GarageManager.Instance!.IsChanging) robot.Wait(0.1f);
        Garage.Show(robot, FindCarMenuController.Car);
        robot.Picture("some");
        Database.Instance.FindCarReward2 = [.. Enumerable.Range(1, 10)];
        robot.Wait(0.3f);
        robot.Picture("all");
        robot.Click(Robot.Find<Button>("TakeFindCar"));
        robot.Wait(3);
    });

    public override void Open() => new MainMenu().Open();
}
