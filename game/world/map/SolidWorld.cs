using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// Lets ground and houses become hard piece by piece: at once where something moves, the rest within some time of each frame, the nearest first.
public sealed class SolidWorld : Component
{
    public const float Side = 64;

    const float Reach = 48;

    readonly Dictionary<(int, int), List<Action<SceneObject>>> waiting = [];
    Queue<(int, int)> order = new();

    /// Milliseconds of a frame that it may take.
    public float Budget { get; set; } = 2;

    public bool Complete => waiting.Count == 0;

    /// Something that stands at a place, made when its turn comes.
    public void Add(Vector2 place, Action<SceneObject> make)
    {
        var square = SquareOf(place);
        if (!waiting.TryGetValue(square, out var own)) waiting[square] = own = [];
        own.Add(make);
    }

    static (int, int) SquareOf(Vector2 place) => ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Y / Side));

    /// Begins round this place.
    public void BeginAt(Vector2 place)
    {
        order = new(waiting.Keys.OrderBy(square => Vector2.DistanceSquared(place, (new Vector2(square.Item1, square.Item2) + new Vector2(0.5f)) * Side)));
        Harden(place);
    }

    protected override void OnStep()
    {
        if (Complete) return;
        foreach (RigidBody body in Physics.Bodies)
            if (!body.Kinematic) Harden(new(body.Object.Position.X, body.Object.Position.Z));
    }

    protected override void OnFrame()
    {
        for (long start = Stopwatch.GetTimestamp(); order.Count > 0 && Stopwatch.GetElapsedTime(start).TotalMilliseconds < Budget;) Make(order.Dequeue());
    }

    /// Makes all that stands near this place, at once.
    public void Harden(Vector2 place)
    {
        if (Complete) return;
        var (x0, z0) = SquareOf(place - new Vector2(Reach));
        var (x1, z1) = SquareOf(place + new Vector2(Reach));
        for (int x = x0; x <= x1; x++)
            for (int z = z0; z <= z1; z++) Make((x, z));
    }

    void Make((int, int) square)
    {
        if (!waiting.Remove(square, out var own)) return;
        var place = Object.AddChild($"Square {square.Item1} {square.Item2}");
        foreach (var make in own) make(place);
    }
}
