using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Slowly over the border of the ocean city into the next one, and back again.</summary>
sealed class Border : TwoCars
{
    public override void Open()
    {
        Step("Over the border", robot =>
        {
            Join(robot, "City", Constants.MultiplayerSceneDay);
            PlayFor(robot, 1);
            Cross(robot, Constants.UrbanCityDay, "there");
            Cross(robot, Constants.MultiplayerSceneNight, "back");
        });
    }

    static void Cross(Robot robot, string next, string name)
    {
        var map = WorldMap.Instance!;
        var place = map.PoseOf(map.Places("Border").First());
        Vector3 back = Vector3.Transform(new(0, 0, -24), place.Rotation);
        ThisPlayer.Car!.StandAt(map.OnGround(new(place.Position.X + back.X, place.Position.Z + back.Z)) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.1f, 0), place.Rotation);
        PlayFor(robot, 1);
        robot.Holding = key => key == KeyboardKey.W && ThisPlayer.Car!.speed < 30;
        Until(robot, () => MapChangeSystem.Instance!.questionDialog, "the question");
        robot.Holding = null;
        PlayFor(robot, 0.6);
        robot.Picture($"question-{name}");
        robot.Click(Robot.Find<Button>("Accept"));
        PlayFor(robot, 1.6);
        robot.Picture($"on-the-way-{name}");
        Until(robot, () => Scenes.Active.Name == next && NetworkManager.Instance?.localCar is not null, "the next city");
        PlayFor(robot, 3);
        robot.Picture(name);
        if (Rooms.Paused || !Rooms.Inside) throw new InvalidOperationException("The others are not heard there.");
    }
}
