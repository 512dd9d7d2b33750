using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Ground and houses are hard where something moves: at once right there, within some time of each frame farther round, and no longer where all have
/// left.
/// </summary>
public sealed class SolidWorld : Component
{
    public const float Side = 64;

    const float AtOnce = 48, Around = 260, Left = 420;
    const int Pause = 16;

    /// <summary>Milliseconds of a frame.</summary>
    const float Share = 2;

    sealed class Square(Vector2 middle)
    {
        public Vector2 Middle => middle;
        public List<Action<SceneObject>> Parts { get; } = [];
        public SceneObject? Made { get => field.Live(); set; }
    }

    readonly Dictionary<(int, int), Square> squares = [];
    readonly List<Vector2> movers = [];
    Queue<Square> order = new();
    int frames;

    /// <summary>Something that stands at a place, made whenever it is needed.</summary>
    public void Add(Vector2 place, Action<SceneObject> make)
    {
        var key = SquareOf(place);
        if (!squares.TryGetValue(key, out var own)) squares[key] = own = new((new Vector2(key.Item1, key.Item2) + new Vector2(0.5f)) * Side);
        own.Parts.Add(make);
    }

    static (int, int) SquareOf(Vector2 place) => ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Y / Side));

    protected override void OnStep()
    {
        foreach (var body in Physics.Bodies)
            if (Moves(body)) Harden(new(body.Object.Position.X, body.Object.Position.Z));
    }

    /// <summary>The town's own traffic keeps to its lanes, near the player.</summary>
    static bool Moves(RigidBody body) => !body.Kinematic && body.Object.Get<TrafficCar>() is not { Loose: false };

    protected override void OnFrame()
    {
        if (frames++ % Pause == 0) Follow();
        for (long start = Stopwatch.GetTimestamp(); order.Count > 0 && Stopwatch.GetElapsedTime(start).TotalMilliseconds < Share;)
            Make(order.Dequeue());
    }

    void Follow()
    {
        movers.Clear();
        foreach (var body in Physics.Bodies)
            if (Moves(body)) movers.Add(new(body.Object.Position.X, body.Object.Position.Z));
        if (movers.Count == 0) return;
        List<(float Away, Square Square)> wanted = [];
        foreach (var square in squares.Values)
        {
            float away = movers.Min(mover => Vector2.Distance(mover, square.Middle));
            if (square.Made is null && away < Around) wanted.Add((away, square));
            else if (square.Made is { } gone && away > Left)
            {
                gone.Destroy();
                square.Made = null;
            }
        }
        order = new(wanted.OrderBy(found => found.Away).Select(found => found.Square));
    }

    /// <summary>Makes all that stands near this place, at once.</summary>
    public void Harden(Vector2 place)
    {
        var (x0, z0) = SquareOf(place - new Vector2(AtOnce));
        var (x1, z1) = SquareOf(place + new Vector2(AtOnce));
        for (int x = x0; x <= x1; x++)
            for (int z = z0; z <= z1; z++)
                if (squares.TryGetValue((x, z), out var square)) Make(square);
    }

    public void HardenAll()
    {
        foreach (var square in squares.Values) Make(square);
    }

    void Make(Square square)
    {
        if (square.Made is not null) return;
        square.Made = Object.AddChild("Square");
        foreach (var make in square.Parts) make(square.Made);
    }
}
