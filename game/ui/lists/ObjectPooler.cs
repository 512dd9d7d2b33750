using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Idle rows of one kind.</summary>
public sealed class VXPool
{
    /// <summary>Also the name of the row's template.</summary>
    public required string name { get; init; }

    /// <summary>How many are made when the scene begins.</summary>
    public int size { get; init; }

    /// <summary>Where idle rows wait; without one, below the pooler.</summary>
    public SceneObject? holderParent { get => field.Live(); set; }

    public Template? Blueprint { get; internal set; }
}

/// <summary>Keeps idle rows of the list panels, so that a list is filled without building objects.</summary>
public sealed class ObjectPooler : SingletonBehaviour<ObjectPooler>
{
    const int BatchSize = 5;

    public List<VXPool> pools { get; init; } = [];
    public Dictionary<string, Queue<SceneObject>> PoolDictionary { get; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Run(CreatePools);
    }

    async Routine CreatePools()
    {
        Log.Info("Creating pools...");
        foreach (var pool in pools)
            for (int made = 0; made < pool.size;)
            {
                if (Make(pool, active: false) is not { } row) break;
                IdleOf(pool.name).Enqueue(row);
                if (++made % BatchSize == 0) await Wait.Drawn;
            }
    }

    /// <summary>An active row below the parent, new if none is idle. Null only for a name that no pool has.</summary>
    public SceneObject? Instantiate(string poolName, SceneObject? parentt = null, Vector3 position = default, Vector3 rotation = default)
    {
        if (pools.Find(pool => pool.name == poolName) is not { } pool)
        {
            Log.Error($"Pool with Name {poolName} doeesn't exists.");
            return null;
        }
        SceneObject? row = null;
        // Rows can have been destroyed with the panel that held them.
        while (row is null && IdleOf(poolName).TryDequeue(out var next)) row = next.Live();
        row ??= Make(pool, active: true);
        if (row is null) return null;
        row.Active = true;
        row.LocalPosition = position;
        row.LocalRotation = Euler.ToRotation(rotation);
        row.MoveTo(parentt ?? Object);
        return row;
    }

    /// <summary>Whoever takes the row next finds none of the listeners that were added to it since.</summary>
    public void RemoveToPool(string poolName, SceneObject go)
    {
        if (pools.Find(pool => pool.name == poolName) is not { } pool) throw new KeyNotFoundException($"There is no pool '{poolName}'.");
        Reuse.Renew(go);
        IdleOf(poolName).Enqueue(go);
        go.Active = false;
        go.MoveTo(pool.holderParent ?? Object);
    }

    Queue<SceneObject> IdleOf(string poolName)
    {
        if (!PoolDictionary.TryGetValue(poolName, out var idle)) PoolDictionary[poolName] = idle = [];
        return idle;
    }

    SceneObject? Make(VXPool pool, bool active)
    {
        pool.Blueprint ??= ResourceHandler.Get<Template>(RT.UIBlueprints, pool.name);
        if (pool.Blueprint is null)
        {
            Log.Error($"There is no template for the rows of '{pool.name}'.");
            return null;
        }
        var row = pool.Blueprint.Create(pool.holderParent ?? Object, made => made.Active = active);
        Reuse.Settle(row);
        return row;
    }
}
