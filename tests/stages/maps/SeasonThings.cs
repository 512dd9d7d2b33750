/*
 * Views the city's first Christmas tree, then places a snowman and three pumpkins beside it and
 * views those, with every position measured from the ground at the tree.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The Christmas tree of the city, a snowman, and pumpkins.</summary>
sealed class SeasonThings : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneNight;

    protected override void Look()
    {
        var tree = Map.OnGround(Map.Places("ChristmasTree").First().Position);
        View("tree", tree + new Vector3(-9, 2.4f, -12), tree + new Vector3(0, 5.2f, 0));
        Set("Snowman", tree + new Vector3(-4, 0.14f, -8), 200);
        // The pumpkins stand at x -2.6, -1.65 and -0.7, the middle one 0.5 nearer the camera,
        // turned to 170, 195 and 220.
        for (int i = 0; i < 3; i++) Set("Pumpkin", tree + new Vector3(-2.6f + i * 0.95f, 0.14f, -8.2f - i % 2 * 0.5f), 170 + i * 25);
        View("snowman", tree + new Vector3(-4, 1.5f, -12.2f), tree + new Vector3(-2.9f, 1, -8));
    }

    static void Set(string name, Vector3 at, float heading) =>
        Assets.Load<Template>("Blueprints/" + name)!.Create(null,
            place => place.LocalPose = new(at, Euler.ToRotation(new(0, heading, 0)), Vector3.One));
}
