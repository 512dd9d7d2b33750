/*
 * Views one bus shelter for each distinct model, looking at its side panel.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Each picture that hangs at a bus stop of this town.</summary>
sealed class Posters : MapStage
{
    protected override string Scene => Constants.SFDay;

    protected override void Look()
    {
        int number = 0;
        // Copies that share a model count once, and the first found stands for them.
        foreach (var shelter in Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind { Name: "bus shelter" }).DistinctBy(copy => copy.Model))
            View($"{++number}", Vector3.Transform(new(-4.2f, 1.6f, 1.2f), shelter.Pose), Vector3.Transform(new(-1.9f, 1.25f, 0), shelter.Pose));
    }
}
