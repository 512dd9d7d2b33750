namespace Quarv.Content;

/// <summary>A world on its way into memory. Whoever needs it meanwhile waits for the same work.</summary>
sealed class WorldWork : IProgress<float>
{
    readonly Lazy<(OpenedWorld World, StreetPlan Streets)> made;
    volatile float part;

    public WorldWork(Func<WorldPlan> plan) => made = new(() =>
    {
        try { return Make(plan()); }
        catch
        {
            Failed = true;
            throw;
        }
    });

    /// <summary>It tells everybody the same error from now on.</summary>
    public bool Failed { get; private set; }

    public (OpenedWorld World, StreetPlan Streets) Made => made.Value;

    /// <summary>Tells how far it is until it is there.</summary>
    public async Task Follow(IProgress<float> progress)
    {
        var work = Task.Run(() => Made);
        while (await Task.WhenAny(work, Task.Delay(50)) != work) progress.Report(part);
        await work;
    }

    public void Report(float value) => part = value;

    (OpenedWorld, StreetPlan) Make(WorldPlan plan)
    {
        var cars = ParkedCars.Refined(TrafficCars.Of(plan));
        var opened = WorldFile.Open(plan, this);
        Report(0.85f);
        var places = Task.Run(() => PlaceCatalogue.Prepare(opened.Layout));
        var streets = new StreetPlan(opened.Layout, opened.Scenery.Copies);
        places.Wait();
        Report(0.95f);
        Task.WaitAll(opened.Ready, cars);
        return (opened, streets);
    }
}
