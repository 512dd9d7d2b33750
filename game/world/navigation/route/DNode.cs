using System.Numerics;

namespace Quarv;

public enum DNodeMode { Single = 1, Double, Triple, Quadruple }

/// <summary>A road point as routes know it.</summary>
public sealed class DNode(int number, Vector3 position, DNodeMode mode, bool isDivided)
{
    /// <summary>Its place in the graph; the car's own point has none.</summary>
    public int Number => number;
    public Vector3 Position { get; set; } = position;
    public DNodeMode Mode => mode;

    /// <summary>Nobody turns back there.</summary>
    public bool IsDivided => isDivided;

    /// <summary>The points that one may drive to from here.</summary>
    public List<DNode> connections { get; } = [];

    public DNode this[int index] => connections[index];

    public override string ToString() => number < 0 ? "car" : $"{number}";
}

/// <summary>A way from point to point.</summary>
public sealed class DPath
{
    public List<DNode> nodes { get; } = [];
    public float length { get; private set; }

    /// <summary>Measures it.</summary>
    public void Bake()
    {
        length = 0;
        for (int i = 1; i < nodes.Count; i++) length += Vector3.Distance(nodes[i - 1].Position, nodes[i].Position);
    }

    public override string ToString() => $"Nodes: {string.Join(", ", nodes)}\nLength: {length}";
}
