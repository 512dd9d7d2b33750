using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A city as it is built for a scene.</summary>
public class MapSceneTests : WorldTest
{
    /// <summary>One of each world.</summary>
    public static TheoryData<string> Names => [.. MapCatalogue.Scenes.DistinctBy(scene => scene.World).Select(scene => scene.Name)];

    [Theory, MemberData(nameof(Names))]
    public void Wheels_find_ground_and_places_are_clear(string scene)
    {
        _ = Scenes.Load(scene);
        for (int i = 0; WorldMap.Instance is null && i < 20000; i++)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        // The map alone: nobody drives or stands about.
        Scenes.FindObject("Streets")!.Active = false;
        var map = WorldMap.Instance!;
        var solid = Scenes.Find<SolidWorld>()!;
        List<string> faults = [];
        foreach (var (name, at, _) in FeaturePlaces.In(map.Layout))
        {
            // As when a car is set there from far away.
            solid.Harden(new(at.Position.X, at.Position.Z));
            if (!Physics.Ray(at.Position + new Vector3(0.02f, 1, 0.03f), -Vector3.UnitY, out _, 1.5f, Layers.Mask("Road")))
                faults.Add($"{name} at {at.Position} is not hard at once");
        }
        solid.HardenAll();
        Assert.Equal(MapCatalogue.Scenes.Single(row => row.Name == scene).Features, map.Features);
        foreach (var lane in map.Lanes.Lanes)
            foreach (var point in lane.Points.Concat(lane.Connectors.SelectMany(way => way.Points)))
            {
                // Tracks are rough; no turn leads over a kerb.
                bool found = Physics.Ray(point.Position + Vector3.UnitY * 1.5f, -Vector3.UnitY, out var hit, 4, Layers.Mask("Road"));
                if (!found || MathF.Abs(hit.Point.Y - point.Position.Y) > (lane.Strip.Edge.Kind.IsRural() ? 0.35f : 0.2f))
                    faults.Add($"{lane.Strip.Edge.Street} at {point.Position}: {(found ? $"{hit.Point.Y - point.Position.Y:0.00} m off" : "nothing")}");
                else if (hit.Surface == GroundKind.Concrete) faults.Add($"{lane.Strip.Edge.Street} leads over the kerb at {point.Position}");
            }
        // Trees and parked cars become hard only where somebody drives.
        Copy[] things = [.. Scenes.Find<Scenery>()!.Model.Copies.Where(copy => copy.Model is PropKind { Size.Y: > 0 })];
        foreach (var (name, at, room) in FeaturePlaces.In(map.Layout))
        {
            if (Array.Find(things, thing => IsWithin(thing, at, room)) is { Model: PropKind kind })
                faults.Add($"{name} at {at.Position} is taken by a {kind.Name}");
            if (Physics.InBox(at.Position + Vector3.UnitY * 1.1f, new(room.X / 2, 0.6f, room.Y / 2), at.Rotation)
                .Find(solid => solid.Body?.Object.Get<TrafficCar>() is null)
                is { } there) faults.Add($"{name} at {at.Position} is taken by {there.Object.Name}");
            // A ray may slip through where two pieces meet.
            if (!Physics.Ray(at.Position + new Vector3(0.02f, 1, 0.03f), -Vector3.UnitY, out _, 1.5f, Layers.Mask("Road")))
                faults.Add($"{name} at {at.Position} has no ground");
        }
        // Cars also stand on the deck and on the ramps.
        foreach (var bay in map.Layout.ParkingBays)
            if (!Physics.Ray(bay.Pose.Position + Vector3.UnitY * 0.5f, -Vector3.UnitY, out _, 0.7f, Layers.Mask("Road")))
                faults.Add($"no ground in the {bay.Kind} bay at {bay.Pose.Position}");
        foreach (var bay in map.Layout.ParkingBays)
            if (bay.Kind == "garage" && Physics.InBox(bay.Pose.Position + 1.9f * Vector3.UnitY, new(2.55f, 2.8f, 5.4f), bay.Pose.Rotation).Count > 0)
                faults.Add($"no lorry fits into the garage at {bay.Pose.Position}");
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(30)));
    }

    /// <summary>A bench is 1.8 m long: it may stand behind a passenger, not round him, however it is turned.</summary>
    [Theory]
    [InlineData(0, 0, 0.5f, 0)]
    [InlineData(0.9f, 0, 0, 0)]
    [InlineData(0, 1, 1.2f, 0)]
    [InlineData(0, 0, 1.2f, 1)]
    public void Furniture_leaves_room_for_whoever_waits(float x, float turns, float z, int left)
    {
        PropList props = new();
        props.Add(StreetThings.Bench, new(x, 0.1f, z), turns * MathF.PI / 2);
        props.Free([Vector3.Zero]);
        Assert.Equal(left, props.Copies.Count);
    }

    /// <summary>Neither from the one nor from the other is there room between them.</summary>
    static bool IsWithin(Copy thing, Pose place, Vector2 room)
    {
        var away = thing.Position - place.Position;
        if (MathF.Abs(away.X) > 15 || MathF.Abs(away.Z) > 15 || MathF.Abs(away.Y) > 3) return false;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(thing.Pose.M31, thing.Pose.M33));
        Vector3 size = ((PropKind)thing.Model).Size / 2, half = new(room.X / 2, 0, room.Y / 2);
        return Touch(place.Rotation, half, turn, size) && Touch(turn, size, place.Rotation, half);

        bool Touch(Quaternion own, Vector3 mine, Quaternion others, Vector3 theirs)
        {
            var back = Quaternion.Conjugate(own);
            Vector3 at = Vector3.Abs(Vector3.Transform(away, back)),
                reach = mine + Vector3.Abs(Vector3.Transform(theirs * Vector3.UnitX, back * others))
                + Vector3.Abs(Vector3.Transform(theirs * Vector3.UnitZ, back * others));
            return at.X < reach.X && at.Z < reach.Z;
        }
    }
}
