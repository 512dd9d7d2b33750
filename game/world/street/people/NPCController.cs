using Quarv.Engine;

namespace Quarv;

/// <summary>Switches the people and animals of the streets on and off, as the player has set it.</summary>
public sealed class NPCController : Component
{
    public static NPCController? Instance { get => field.Live(); private set; }

    public SceneObject? NpcSpawner { get => field.Live(); set; }

    /// <summary>All walkers stand below it.</summary>
    public SceneObject? NpcMoverObjects { get => field.Live(); set; }

    /// <summary>Shown only while there are people.</summary>
    public List<SceneObject> closingItems = [];
    public List<SceneObject> deleteAnimals = [];

    protected override void OnCreated()
    {
        Instance ??= this;
        ChangeState();
    }

    public void ChangeState()
    {
        bool on = Database.Instance.IsOpenPublic;
        if (NpcSpawner is { } spawner && spawner.Active != on) spawner.Active = on;
        foreach (var item in closingItems.Live())
            if (item.Active != on) item.Active = on;
        if (NpcMoverObjects is not { } movers) return;
        movers.Active = on;
        if (on) return;
        foreach (var walker in movers.All<FollowPath>(hiddenToo: true)) walker.Object.Destroy();
        // Nobody walks there any more: full paths must not stay closed.
        NPCSpawner.Instance?.pathCounts.Clear();
    }

    public void CheckNPCRoads()
    {
        foreach (var walker in NpcMoverObjects?.Children.ToArray() ?? []) walker.Get<FollowPath>()?.CheckPathExist();
    }

    public void DeleteAnimals()
    {
        foreach (var animal in deleteAnimals.Live()) animal.Destroy();
        Assets.UnloadUnused();
    }
}
