using Quarv.Engine;

namespace Quarv;

public static partial class CustomExtensions
{
    public static void ClearWithDestroy<T>(this List<T> objs) where T : EngineObject
    {
        foreach (var thing in objs) thing.Destroy();
        objs.Clear();
    }

    /// <summary>What occurs in every one of the sequences.</summary>
    public static IEnumerable<T> GetCommonItems<T>(params IEnumerable<T>[] lists) =>
        lists.Aggregate((common, next) => common.Intersect(next)).Distinct();
}
