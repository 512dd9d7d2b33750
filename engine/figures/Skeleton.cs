using System.Numerics;

namespace Quarv.Engine;

/// <summary>Named joints in the rest pose, parents first. Every joint rests unturned, so a turn is always about the figure's own axes.</summary>
public sealed class Skeleton
{
    public List<string> Names { get; } = [];
    public List<int> Parents { get; } = [];
    public List<Vector3> Rest { get; } = [];
    public int Count => Names.Count;

    public int Add(string name, int parent, Vector3 rest)
    {
        Names.Add(name);
        Parents.Add(parent);
        Rest.Add(rest);
        return Count - 1;
    }
}
