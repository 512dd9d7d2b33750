/*
 * Views theatre roofs by day and by night in two cities; each stage calls Pass once per hour with
 * the light of its own city.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The roofs before theatres, as one comes upon them from both ends.</summary>
abstract class Theatres : MapStage
{
    protected void Pass(string hour, Look look)
    {
        // Set within a step, so the light changes only when that step runs, not when Pass is
        // called.
        Step(hour, _ => WorldPicture.Look = look);
        Matrix4x4[] roofs = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind { Name: "marquee" }).Select(copy => copy.Pose)];
        foreach (int i in (ReadOnlySpan<int>)[1, 7])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Picks two roofs far apart in the list: of 16, numbers 2 and 14. A city without
                // any would throw here.
                var roof = roofs[i * roofs.Length / 8];
                View($"{hour}-{i}-{(side < 0 ? "left" : "right")}", Vector3.Transform(new(side * 13, -2.6f, -7), roof), Vector3.Transform(new(0, 0, -1), roof), fills: 2);
            }
    }
}

sealed class MetroTheatres : Theatres
{
    protected override string Scene => Constants.MetroCityMedium;

    protected override void Look()
    {
        Pass("day", MetroLight.Day);
        Pass("night", MetroLight.Night);
    }
}

sealed class UrbanTheatres : Theatres
{
    protected override string Scene => Constants.UrbanCityDay;

    protected override void Look()
    {
        Pass("day", UrbanLight.Day);
        Pass("night", UrbanLight.Night);
    }
}
