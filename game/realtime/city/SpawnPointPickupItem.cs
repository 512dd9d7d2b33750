using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A place where money may lie.</summary>
public sealed class SpawnPointPickupItem : Component
{
    /// <summary>Its number in the manager's list.</summary>
    public int spawnID = 1;
    public bool isEmpty = true;

    public Vector3 Position => Object.Position;
}
