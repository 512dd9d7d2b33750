/*
 * Stands markers in the world where levels have their rings and stops, then queues pictures of
 * them. Level ta1 gets one hoop shape at each ring and a single view along the first; three other
 * levels get a thin plate at each stop and a view of each.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The places of levels as one sees them from the car: rings as hoops, bays as plates.</summary>
sealed class LevelRoad : MapStage
{
    const float Radius = 4.5f, Thick = 0.14f;

    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        var run = Map.Layout.Level("ta1")!;
        // Thirteen points in steps of 30 degrees close the tube's outline, since the last falls on
        // the first; radii run from 4.36 to 4.64.
        var hoop = Solids.Lathe(48, true, [.. Enumerable.Range(0, 13).Select(i => i * MathF.Tau / 12)
            .Select(turn => (Radius + Thick * MathF.Cos(turn), Thick * MathF.Sin(turn)))]).ToShape();
        foreach (var ring in run.Rings)
            Put(hoop, ring with { Position = ring.Position + Vector3.UnitY * 2,
            Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2) * ring.Rotation });
        View("rings", run.Rings[0].Position - run.Rings[0].Forward * 16 + Vector3.UnitY * 2, run.Rings[0].Position + Vector3.UnitY * 2);

        foreach (string id in (string[])["pa15", "pa29", "cd12"])
        {
            var level = Map.Layout.Level(id)!;
            foreach (var stop in level.Stops) Put(Solids.Box(default, new(1.9f, 0.06f, 4.4f), 0.02f).ToShape(), stop.Car);
            for (int i = 0; i < level.Stops.Count; i++) FromAbove($"{id}-{level.Stops[i].Kind}-{i + 1}", level.Stops[i].Car);
        }
    }

    /// <summary>
    /// The eye is ahead of the bay and looks back down at it.
    /// </summary>
    void FromAbove(string name, Pose bay) => View(name, bay.Position + bay.Forward * 12 + Vector3.UnitY * 8, bay.Position);

    static void Put(Shape shape, Pose at)
    {
        var finishes = new Finishes();
        finishes.Set(0, new(0.1f, 0.6f, 0.7f), 0, 0, 0.4f, 1, new(0.1f, 0.9f, 1));
        new SceneObject("Mark") { WorldPose = at }.Add(new Visible { Shape = shape, Finishes = finishes });
    }
}
