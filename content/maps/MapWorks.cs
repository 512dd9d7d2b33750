namespace Quarv.Content;

/// <summary>Makes the first city and its people beside the menu on a machine that has none yet, so that nobody waits for them.</summary>
public static class MapWorks
{
    public static void Begin() => Beside.Begin("Maps", () =>
    {
        PrepareCars();
        var plan = OceanPlan.Create();
        if (!WorldFile.Knows(plan)) MapMaker.Prepare("ocean", OceanPlan.Create);
        PeopleCatalogue.Prepare();
    });

    /// <summary>What the people of all worlds drive. On a new machine it takes as long as a city.</summary>
    public static void PrepareCars()
    {
        ParkedCars.Refined(TrafficCars.Town).Wait();
        ParkedCars.Refined(TrafficCars.All).Wait();
    }

    /// <summary>For whoever is about to drive there.</summary>
    public static void Prepare(string? scene)
    {
        if (Array.Find(MapCatalogue.Scenes, map => map.Name == scene) is { } next) Task.Run(() => MapMaker.Prepare(next.World, next.Plan));
    }
}
