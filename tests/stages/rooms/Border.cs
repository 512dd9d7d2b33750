using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Slowly over the border of the ocean city, and on into the next one. A small town stands in for it.</summary>
sealed class Border : TwoCars
{
    public override void Open()
    {
        MapMaker.Define(MapCatalogue.Scenes.First(map => map.Name == Constants.EldergateDay) with { Name = Constants.UrbanCityDay, Title = "Zevevada City" });
        Step("Over the border", robot =>
        {
            Join(robot, "City", Constants.MultiplayerSceneDay);
            PlayFor(robot, 1);
            var map = WorldMap.Instance!;
            var place = map.PoseOf(map.Places("Border").First());
            var car = ThisPlayer.Car!;
            Vector3 back = Vector3.Transform(new(0, 0, -24), place.Rotation);
            car.StandAt(map.OnGround(new(place.Position.X + back.X, place.Position.Z + back.Z)) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.1f, 0), place.Rotation);
            PlayFor(robot, 1);
            robot.Holding = key => key == KeyboardKey.W && car.speed < 30;
            Until(robot, () => MapChangeSystem.Instance!.questionDialog, "the question");
            robot.Holding = null;
            PlayFor(robot, 0.6);
            robot.Picture("question");
            robot.Click(Robot.Find<Button>("Accept"));
            PlayFor(robot, 1.6);
            robot.Picture("on-the-way");
            Until(robot, () => Scenes.Active.Name == Constants.UrbanCityDay && NetworkManager.Instance?.localCar is not null, "the next city");
            PlayFor(robot, 3);
            if (Rooms.Paused || !Rooms.Inside) throw new InvalidOperationException("The others are not heard there.");
        });
    }
}
