/*
 * Views four kinds of street furniture from two sides in snow, then the letter box again by night
 * and without snow. The changes to WorldPicture are steps of their own, so that they fall in order
 * between the views, and each setting lasts until another step changes it.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>How the small things of a street stand in snow, each from the road and from behind; the letter box at other hours, too.</summary>
sealed class FeetInSnow : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        Step("snow", _ => WorldPicture.Snow = 1);
        foreach (string name in (ReadOnlySpan<string>)["letter box", "hydrant", "bin", "cabinet"])
        {
            var copy = Scenes.FindAll<Scenery>().Single().Model.Copies.First(copy => copy.Model is PropKind kind && kind.Name == name);
            Around(name.Replace(' ', '-'), copy.Pose);
        }
        var box = Scenes.FindAll<Scenery>().Single().Model.Copies.First(copy => copy.Model is PropKind { Name: "letter box" });
        // Snow is still 1 here, so this is a night in snow.
        Step("night", _ => WorldPicture.Look = Quarv.Engine.Look.Night);
        Around("letter-box-at-night", box.Pose);
        Step("summer", _ => (WorldPicture.Snow, WorldPicture.Look) = (0, Quarv.Engine.Look.Day));
        Around("letter-box-in-summer", box.Pose);
    }

    void Around(string name, Matrix4x4 pose)
    {
        // The offsets are in the thing's own axes, so the eye turns with it.
        foreach (var (side, x, z) in (ReadOnlySpan<(string, float, float)>)[("", 1.2f, 2.6f), ("-behind", -1.6f, -2.4f)])
            View(name + side, Vector3.Transform(new(x, 1.7f, z), pose), Vector3.Transform(new(0, 0.5f, 0), pose), fills: 0.5f);
    }
}
