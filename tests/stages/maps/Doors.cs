/*
 * Picks six steps spread through the scene's copies and views each from in front and a little
 * aside; DoorsByTheSea does the same in another scene.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Stairs up to the doors of streets on a slope, from the pavement before them.</summary>
class Doors : MapStage
{
    protected override string Scene => Constants.SFDay;

    protected override void Look()
    {
        Copy[] steps = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind { Name: "step" })];
        for (int i = 0; i < 6; i++)
        {
            // The shares run from 0.08 to 0.88, so the index stays inside the array unless that is
            // empty: 110 steps give 8 at first and 96 at last.
            var pose = steps[(int)(steps.Length * (0.08f + 0.16f * i))].Pose;
            Vector3 foot = pose.Translation + 0.5f * Vector3.UnitY, out_ = -Vector3.Normalize(new(pose.M31, 0, pose.M33)), along = new(out_.Z, 0, -out_.X);
            View($"{i}", foot + 5.5f * out_ + 4 * along + 2 * Vector3.UnitY, foot - 0.5f * along + Vector3.UnitY, fills: 1);
        }
    }
}

sealed class DoorsByTheSea : Doors
{
    protected override string Scene => Constants.MultiplayerSceneDay;
}
