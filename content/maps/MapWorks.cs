namespace Quarv.Content;

/// <summary>Makes the first city beside the menu on a machine that has none yet, so that nobody waits for it.</summary>
public static class MapWorks
{
    public static void Begin() => new Thread(() =>
    {
        var plan = OceanPlan.Create();
        ParkedCars.Refined(plan).Wait();
        if (!WorldFile.Knows(plan)) MapMaker.Prepare("ocean", OceanPlan.Create);
    }) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "Maps" }.Start();

    /// <summary>For whoever is about to drive there.</summary>
    public static void Prepare(string? scene)
    {
        if (Array.Find(MapCatalogue.Scenes, map => map.Name == scene) is { } next) Task.Run(() => MapMaker.Prepare(next.World, next.Plan));
    }
}
