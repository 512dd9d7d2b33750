/*
 * Finds the first two copies of each of three kinds of prop in the scene's model and asks for a
 * view of each from near the ground.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Corner houses of the port that one knows again: a dome, a clock, a name over the roofs.</summary>
sealed class Corners : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        var copies = Scenes.FindAll<Scenery>().Single().Model.Copies;
        foreach (var kind in (string[])["corner dome", "corner clock", "roof sign"])
        {
            var found = copies.Where(copy => copy.Model is PropKind { Name: var name } && name == kind).Take(2).ToList();
            foreach (var (copy, i) in found.Select((copy, i) => (copy, i)))
            {
                var place = copy.Position;
                // The third axis of the pose, made one metre long, gives the direction, so the eye
                // stands 42 metres off on its negative side, whatever the copy's scale.
                Vector3 eye = place - Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, copy.Pose)) * 42;
                View($"{kind.Replace(' ', '-')}-{i}", eye with { Y = Map.Height(eye.X, eye.Z) + 2.2f }, place);
            }
        }
    }
}
