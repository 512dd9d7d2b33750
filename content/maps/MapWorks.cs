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
}
