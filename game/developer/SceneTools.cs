using Quarv.Engine;

namespace Quarv;

/// <summary>Looks into the open scenes and clears parts of them. What it finds goes to the console.</summary>
public static class SceneTools
{
    static IEnumerable<SceneObject> Everything => Scenes.Loaded.SelectMany(scene => scene.Roots).Where(root => root.Active).SelectMany(root => root.All<SceneObject>());

    /// <summary>How many objects there are of each kind, the most frequent first.</summary>
    public static void Find()
    {
        foreach (var kind in Everything.CountBy(thing => thing.Name).OrderByDescending(kind => kind.Value).Take(60)) CConsole.Log($"{kind.Value,6}  {kind.Key}");
    }

    public static void FindLayer(int layerInt)
    {
        foreach (var thing in Everything.Where(thing => thing.Layer == layerInt).Take(100)) CConsole.Log($"Layer Int {layerInt} Object name {thing.Name}");
    }

    /// <summary>Every picture of the interface, with what it lies in.</summary>
    public static void FindImages()
    {
        foreach (var image in Scenes.FindAll<ImageBox>()) CConsole.Log($"{image.Object.Parent?.Name ?? "null"} / {image.Object.Name}: {image.Box.W:0} x {image.Box.H:0}");
    }

    /// <summary>Buildings that lie among the things without a layer move to their own.</summary>
    public static void FindLayers()
    {
        foreach (var building in Everything.Where(thing => thing.Layer == 0 && thing.Name.Contains("Building")).ToArray())
        {
            building.Layer = Layers.Number("Buildings");
            CConsole.Log("++++++++++++++++++++" + building.Name);
        }
    }

    public static void DeleteCar()
    {
        NetworkManager.Instance?.localCar?.Destroy();
        Assets.UnloadUnused();
    }

    public static void DeleteMission()
    {
        DriverMissionSystem.Instance?.Object.Destroy();
        Assets.UnloadUnused();
    }

    public static void DeletePublic()
    {
        Database.Instance.IsOpenPublic = false;
        NPCController.Instance?.ChangeState();
        Assets.UnloadUnused();
    }

    public static void DeleteAnimals() => NPCController.Instance?.DeleteAnimals();

    public static void GCResources()
    {
        GC.Collect();
        Assets.UnloadUnused();
        CConsole.Log($"{GC.GetTotalMemory(false) >> 20} MB");
    }
}
