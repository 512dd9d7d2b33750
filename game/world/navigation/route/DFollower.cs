using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Walks its object along a way.</summary>
public sealed class DFollower : Component
{
    readonly Queue<DNode> left = new();

    /// <summary>Metres a frame.</summary>
    public float m_Speed = 0.01f;

    public DNode? m_Current => left.TryPeek(out var next) ? next : null;

    public void Follow(DPath path)
    {
        left.Clear();
        foreach (var node in path.nodes) left.Enqueue(node);
        if (m_Current is { } first) Object.Position = first.Position;
    }

    protected override void OnFrame()
    {
        if (m_Current is not { } next) return;
        var way = next.Position - Object.Position;
        if (way.Length() > m_Speed) Object.Position += Vector3.Normalize(way) * m_Speed;
        else Object.Position = left.Dequeue().Position;
    }
}
