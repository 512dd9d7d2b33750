/*
 * Puts car and walker where something stands close behind them or before the eye, and photographs
 * what the camera makes of it. Park serves the steps at the wheel and Stand those on foot; both
 * harden the ground, place their subject, let time pass and take the picture. Find supplies the
 * trees and the shelter. The driving step has to come first, since the next one leaves the car for
 * good.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where there is no room for a camera: a wall, a post or a roof right behind whoever walks or drives.</summary>
sealed class TightPlaces : WalkingStage
{
    static WorldMap City => WorldMap.Instance!;

    public TightPlaces()
    {
        Step("By car", robot =>
        {
            var door = Houses.DoorOf(City, City.Places("House").First());
            Park(robot, "car-at-a-wall", door with { Position = door.Position + door.Forward * 1.6f });
            // Find takes a kind whose name contains any of these, whatever the case, and of its
            // copies the one nearest to the first house's door. If there is none, the step fails.
            var tree = Find("plane tree", "palm", "lime");
            var road = City.NearestRoad(tree)!.Value;
            // The car keeps the road's direction and stands 3.2 ahead of the trunk, which leaves
            // the tree right behind it.
            Park(robot, "car-under-a-tree", road with { Position = tree + road.Forward * 3.2f });
        });
        Step("Get out", GetOut);
        Step("On foot", robot =>
        {
            var door = Houses.DoorOf(City, City.Places("House").First());
            Stand(robot, "back-to-the-wall", door.Position - door.Forward * 1.1f, Euler.From(door.Rotation).Y);
            Stand(robot, "along-the-wall", door.Position - door.Forward * 1.1f, Euler.From(door.Rotation).Y + 90);
            var shelter = Find("shelter");
            var road = City.NearestRoad(shelter)!.Value;
            var streetwards = Vector3.Normalize((road.Position - shelter) with { Y = 0 });
            Stand(robot, "before-a-bus-shelter", shelter + streetwards * 1.2f, Headings(streetwards));
            // The offset is streetwards turned by a quarter. For (0, 0, 1) it is (1, 0, 0), and
            // the heading becomes 0 + 90, which looks along that offset, so the shelter is at his
            // back.
            Stand(robot, "beside-a-bus-shelter", shelter + new Vector3(streetwards.Z, 0, -streetwards.X) * 2.5f, Headings(streetwards) + 90);
            var tree = Find("plane tree", "palm", "lime");
            Stand(robot, "before-a-tree", tree + Vector3.UnitZ * 0.8f, 0);
            // Read once, before the loop, so both passers are measured from the same eye.
            var eye = Feet.View.Object.WorldPose;
            foreach (float before in (float[])[0.85f, 0.4f])
            {
                var passer = Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known("man_1"))!.Create();
                passer.WorldPose = new(City.OnGround(new(eye.Position.X + eye.Forward.X * before, eye.Position.Z + eye.Forward.Z * before)),
                    eye.Rotation, Vector3.One);
                robot.Wait(1);
                robot.Picture($"somebody-{before * 100:0}-cm-before-the-eye");
                passer.Destroy();
            }
            // A city without a covered road skips this picture and does not fail.
            if (CoveredRoad.In(City.Layout).FirstOrDefault() is { } under)
            {
                var place = under.Pose.Outward(Pose.Identity with { Position = new(5, 0.2f, -3) });
                Walker.StandAt(place.Position, Euler.From(place.Rotation).Y);
                Feet.View.Behind(Euler.From(place.Rotation).Y);
                robot.Wait(2);
                robot.Picture("under-a-bridge");
            }
        });
    }

    /// <summary>
    /// Degrees from the Z axis towards X: (0, 0, 1) gives 0 and (1, 0, 0) gives 90.
    /// </summary>
    static float Headings(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;

    /// <summary>The nearest of a kind.</summary>
    static Vector3 Find(params string[] names) => Scenes.FindAll<Scenery>().SelectMany(scenery => scenery.Model.Copies)
        .Where(copy => copy.Model is PropKind kind && names.Any(name => kind.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
        .MinBy(copy => Vector3.Distance(copy.Position, Houses.DoorOf(City, City.Places("House").First()).Position)).Position;

    static void Park(Robot robot, string name, Pose place)
    {
        Scenes.Find<SolidWorld>()!.Harden(new(place.Position.X, place.Position.Z));
        Put(place);
        robot.Wait(3);
        robot.Picture(name);
    }

    static void Stand(Robot robot, string name, Vector3 place, float heading)
    {
        Scenes.Find<SolidWorld>()!.Harden(new(place.X, place.Z));
        // Set down 0.2 above the ground, so that he settles on it and does not start inside it.
        Walker.StandAt(City.OnGround(new(place.X, place.Z)) + Vector3.UnitY * 0.2f, heading);
        Feet.View.Behind(heading);
        robot.Wait(2);
        robot.Picture(name);
    }
}
