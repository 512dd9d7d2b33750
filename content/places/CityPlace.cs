using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Something that happens at places of a city. The map holds the walls; here stands what moves, sounds or asks.</summary>
abstract class CityPlace
{
    protected static readonly ModeType[] Always = Enum.GetValues<ModeType>(), FreeRides = [ModeType.OfflineFree, ModeType.Online];

    /// <summary>In which it stands there.</summary>
    public abstract ModeType[] Modes { get; }

    /// <summary>Slow questions to the world, asked beside the game while the map loads.</summary>
    public virtual void Prepare(WorldLayout world) { }

    /// <param name="root">Lies at the world's origin.</param>
    public abstract void Build(SceneObject root, WorldMap map);
}
