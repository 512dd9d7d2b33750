using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What a way to play adds to a map, which holds the world alone. A new one is a class and a line in the list.</summary>
abstract class RideMode
{
    static readonly RideMode[] all = [new FreeDrive(), new LevelScene(), new SchoolScene(), new SharedRide(), new ParkingRide(), new TrafficRide(), new ArenaRide(), new RankedRide()];

    /// <summary>The one that is played in the open map.</summary>
    public static RideMode Now { get; private set; } = all[0];

    /// <summary>Comes on top of the map when the mode begins.</summary>
    public abstract string Scene { get; }

    /// <summary>Tells those apart that share a scene.</summary>
    public virtual ModeType? Type => null;

    /// <summary>Has a result, and nobody stops before it for a photograph or for news.</summary>
    public virtual bool IsMatch => false;

    /// <summary>Its players talk, and see who is there.</summary>
    public virtual bool HasChat => false;

    /// <summary>Most begin with <see cref="Gameplay.AddDriving"/>.</summary>
    public abstract void Build(Scene scene);

    /// <summary>The player goes home by the pause menu, whether or not it was over.</summary>
    public virtual void GoesHome() { }

    /// <summary>Stands in the pause menu below "Back on the road".</summary>
    public virtual Widget PauseRows(PauseMenu menu) => Gap();

    public static void Fill()
    {
        foreach (var modes in all.GroupBy(mode => mode.Scene))
            Scenes.Define(modes.Key, scene =>
            {
                Now = modes.FirstOrDefault(mode => mode.Type == ModeManager.type) ?? modes.First();
                Now.Build(scene);
            });
    }
}
