using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A world in two parts, of which the open map shows one at a time: that in which the player is, or the one that he chooses.</summary>
public sealed class MapSideChanges : SingletonBehaviour<MapSideChanges>
{
    /// <summary>What a plan calls its parts.</summary>
    public const string Big = "big side", Small = "small side";

    readonly Bounds big, small;

    /// <summary>Whether the map shows the small part.</summary>
    public bool IsSmall { get; private set; }

    public Bounds Shown => IsSmall ? small : big;

    MapSideChanges(Bounds big, Bounds small) => (this.big, this.small) = (big, small);

    /// <summary>None for a world in one piece.</summary>
    public static MapSideChanges? Of(WorldPlan plan) =>
        plan.Regions.TryGetValue(Big, out var big) && plan.Regions.TryGetValue(Small, out var small) ? new(big, small) : null;

    /// <summary>1 for the big side, as those say it who lie on a border.</summary>
    public int SideAt(Vector3 place) => big.Contains(new(place.X, place.Z)) ? 1 : 2;

    protected override void OnEnabled() => LevelLoader.CarRecovered += ShowBig;
    protected override void OnDisabled() => LevelLoader.CarRecovered -= ShowBig;

    void ShowBig() => changeSideOnCollide(1);

    /// <summary>By hand.</summary>
    public void changeSide() => IsSmall = !IsSmall;

    /// <summary>The side on which a place lies.</summary>
    public void ShowSideOf(Vector3 place) => changeSideOnCollide(SideAt(place));

    /// <param name="m">1 for the big side.</param>
    public void changeSideOnCollide(int m) => IsSmall = m != 1;
}

/// <summary>Lies where one drives from one part into the other.</summary>
public sealed class MainMapSideChangerCollider : Component
{
    public int mapType = 1;

    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other)) MapSideChanges.Instance?.changeSideOnCollide(mapType);
    }
}
