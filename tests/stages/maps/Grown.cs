/*
 * Takes one picture of each listed plant in the loaded scene. Look searches the scenery's copies
 * for the first prop whose name ends with the listed words and queues a View from Away metres off.
 * Derived stages change the scene or the list; the snowy ones set the shared WorldPicture before
 * calling the base Look, which reads the sun from it.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>One of each kind of tree and bush, from as near as a driver comes to it.</summary>
abstract class GrownStage : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected virtual (string Name, float Away)[] Kinds =>
        [("plane tree 1", 9), ("umbrella pine 1", 12), ("orange tree 1", 6), ("bush 1", 3), ("scrub 1", 5), ("cypress 1", 10), ("palm 1", 10)];

    protected override void Look()
    {
        // Only a stage without snow gets the plain day; a snowy one keeps the look it has already
        // set.
        if (WorldPicture.Snow == 0) WorldPicture.Look = Engine.Look.Day;
        var copies = Scenes.FindAll<Scenery>().Single().Model.Copies;
        foreach (var (name, away) in Kinds)
        {
            var found = copies.FirstOrDefault(copy => copy.Model is PropKind kind && kind.Name.EndsWith(name, StringComparison.Ordinal));
            if (found.Model is null) continue;
            var foot = found.Position;
            // Flattening before normalizing keeps the eye exactly Away metres off across the
            // ground; only then is its height set.
            var eye = foot + away * Vector3.Normalize(WorldPicture.Look.Sun with { Y = 0 } + new Vector3(0.4f, 0, -0.3f));
            View(name[..^2].Replace(' ', '-'), eye with { Y = Map.Height(eye.X, eye.Z) + 1.9f }, foot + Vector3.UnitY * away * 0.24f);
        }
    }
}

sealed class Grown : GrownStage;

sealed class GrownInSnow : GrownStage
{
    protected override void Look()
    {
        (WorldPicture.Snow, WorldPicture.Look) = (1, Engine.Look.Day.Snowing);
        base.Look();
    }
}

sealed class GrownInSnowyValley : GrownInValley
{
    protected override void Look()
    {
        (WorldPicture.Snow, WorldPicture.Look) = (1, CountryLight.Day);
        base.Look();
    }
}

class GrownInValley : GrownStage
{
    protected override string Scene => Constants.CountryCityOpenWorldDay;
    protected override (string Name, float Away)[] Kinds => [("plane tree 2", 9), ("spruce 1", 10), ("plane tree 3", 70), ("bush 2", 3)];
}
