using Quarv.Content;

namespace Quarv.Tests;

static class EveryCar
{
    /// <summary>One on each core. Left alone, a slow machine begins more and more of them, and each that is being built takes a hundred megabytes.</summary>
    public static void AtOnce(this IEnumerable<CarRow> cars, Action<CarRow> check) =>
        Parallel.ForEach(cars, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, check);
}
