using Quarv.Engine;

namespace Quarv;

/// <summary>The horns that the workshop sells, by number; each is made when a car first has it.</summary>
public sealed class SceneHornArray(IEnumerable<string> paths) : SingletonBehaviour<SceneHornArray>
{
    public readonly Lazy<Clip?>[] horns = [.. paths.Select(path => new Lazy<Clip?>(() => Assets.Load<Clip>(path)))];
}
