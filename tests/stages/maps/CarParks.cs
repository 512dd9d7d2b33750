/*
 * Pictures the port's car park from five fixed places, each given as a point on the ground, a
 * height for the eye and a point to look at.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Rows, islands and the deck of the port's largest car park.</summary>
sealed class CarParks : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        // On the deck the target is raised by 3.4 m instead of 0.6, to suit an eye at 5.4.
        foreach (var (name, from, up, to) in ((string, Vector2, float, Vector2)[])[("rows", new(-711, -228), 2.2f, new(-732, -240)), ("deck", new(-764, -226), 2.6f, new(-800, -207)),
            ("up", new(-771, -208), 2.4f, new(-800, -208)), ("edge", new(-716, -184), 2.2f, new(-735, -178)), ("on-deck", new(-799, -203), 5.4f, new(-823, -210))])
            View(name, Map.OnGround(from) + up * Vector3.UnitY, Map.OnGround(to) + (name == "on-deck" ? 3.4f : 0.6f) * Vector3.UnitY);
    }
}
