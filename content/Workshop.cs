namespace Quarv.Content;

/// <summary>Makes shapes beside the game on half of the cores: whoever loads a map or draws without a graphics card needs the others.</summary>
static class Workshop
{
    static readonly int threads = Math.Max(Environment.ProcessorCount / 2, 1);
    static readonly TaskScheduler scheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, threads).ConcurrentScheduler;

    public static Task<T> Run<T>(Func<T> make) => Task.Factory.StartNew(make, CancellationToken.None, TaskCreationOptions.None, scheduler);

    /// <summary>Returns when all are done.</summary>
    public static void For(int count, Action<int> make) =>
        Parallel.For(0, count, new() { TaskScheduler = scheduler, MaxDegreeOfParallelism = threads }, make);
}
