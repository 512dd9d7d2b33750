using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Foam on the car in a wash, and on the floor round it: it grows while water runs, and the steam takes it off again.</summary>
sealed class Suds(CarWashController wash) : Component
{
    const float Along = 0.24f, Across = 0.22f, Reach = 0.45f, Shrinks = 2.2f, Grows = 0.8f, Falls = 0.8f, Low = 0.35f, High = 2.2f, Deep = 0.005f;
    const int Paint = 0, AtOnce = 12;

    static readonly Lazy<Shape[]> clumps = new(() => [.. Enumerable.Range(0, 4).Select(Draw)]);
    static readonly Finishes white = White();

    /// <summary>Where one will look for the car's paint, a few places in each frame.</summary>
    readonly List<(Vector3 From, Vector3 Way)> ahead = [];
    readonly List<(SceneObject Clump, float Place, float Size)> foam = [];
    readonly Random dice = new(11);

    CarDecalHandler? body { get => field.Live(); set; }

    protected override void OnCreated() => CarWashController.OnTriggerEnterCarWashArea += Cover;

    void Cover()
    {
        Clear();
        if (ThisPlayer.Car is not { } car || Vector3.Distance(car.Object.Position, Object.Position) > 8) return;
        body = car.Object.GetBelow<CarDecalHandler>(hiddenToo: true);
        for (float z = -3; z <= 3; z += Along)
        {
            for (float x = -1; x <= 1; x += Across) Ahead(new(x, High, z), new(0, -1, 0));
            for (float y = Low; y < 1.5f; y += Across)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Ahead(new(side * 2, y, z), new(-side, 0, 0));
        }
        for (float x = -0.9f; x <= 0.9f; x += Across)
            for (float y = Low; y < 1.3f; y += Across)
                foreach (int end in (ReadOnlySpan<int>)[-1, 1]) Ahead(new(x, y, end * 3.4f), new(0, 0, -end));
    }

    void Ahead(Vector3 from, Vector3 way)
    {
        float Some(float most) => (dice.NextSingle() * 2 - 1) * most;
        if (dice.Next(4) > 0) ahead.Add((from + new Vector3(way.X == 0 ? Some(Across / 2) : 0, way.Y == 0 ? Some(Across / 2) : 0, way.Z == 0 ? Some(Along / 2) : 0), way));
    }

    static float PlaceOf(Vector3 from) => Math.Clamp(from.Z, -2.6f, 2.6f);

    void Stick(Vector3 from, Vector3 way)
    {
        // Some runs down to the floor.
        if (way.Y == 0 && from.Y < Low + Across && dice.Next(2) == 0)
        {
            var beside = new Vector3(way.X == 0 ? from.X : -way.X * (1 + 0.5f * dice.NextSingle()), 0.035f, way.Z == 0 ? from.Z : -way.Z * (2.3f + 0.4f * dice.NextSingle()));
            Lay(Object, new(beside, Quaternion.CreateFromAxisAngle(Vector3.UnitY, dice.NextSingle() * MathF.Tau), Vector3.Zero), from, 0.8f);
        }
        Vector3 eye = Object.Position + Vector3.Transform(from, Object.Rotation), look = Vector3.Transform(way, Object.Rotation);
        if (body?.Meet(eye, look) is not var (place, normal)) return;
        Lay(body.Object, new(place - normal * Deep, Quaternion.CreateFromAxisAngle(normal, dice.NextSingle() * MathF.Tau) * Flat(normal), Vector3.Zero), from, 1);
    }

    void Lay(SceneObject on, Pose pose, Vector3 from, float size)
    {
        var clump = on.AddChild("Foam");
        clump.LocalPose = pose;
        clump.Add(new Visible { Shape = clumps.Value[dice.Next(clumps.Value.Length)], Finishes = white, To = 60 });
        foam.Add((clump, PlaceOf(from), size * (0.9f + dice.NextSingle() * 0.6f)));
    }

    /// <summary>On the paint.</summary>
    static Quaternion Flat(Vector3 normal) => Vector3.Cross(Vector3.UnitY, normal) is var axis && axis.Length() > 0.01f
        ? Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(Math.Clamp(normal.Y, -1, 1))) : Quaternion.Identity;

    protected override void OnFrame()
    {
        if (foam.Count + ahead.Count == 0) return;
        bool washed = wash.waterEffect.isActiveSelf, steamed = wash.steamEffect.isActiveSelf, gone = !wash.canvas.Object.Active;
        float gantry = wash.platform.LocalPosition.Z;
        for (int i = ahead.Count - 1, looks = AtOnce; washed && i >= 0 && looks > 0; i--)
        {
            var (from, way) = ahead[i];
            ahead.RemoveAt(i);
            Stick(from, way);
            looks--;
        }
        foreach (var (clump, place, size) in foam)
        {
            if (clump.Live() is null) continue;
            float now = clump.LocalScale.X, wanted = gone || steamed && MathF.Abs(gantry - place) < Reach ? 0 : washed ? size : now;
            if (now == wanted && (now > 0 || washed)) continue;
            now = Math.Clamp(wanted > now ? now + Clock.Delta * Grows : now - Clock.Delta * (gone ? Falls : Shrinks), MathF.Min(now, wanted), MathF.Max(now, wanted));
            clump.LocalScale = new(now);
        }
        if (gone && foam.TrueForAll(bit => bit.Clump.Live() is not { LocalScale.X: > 0 })) Clear();
    }

    void Clear()
    {
        foreach (var (clump, _, _) in foam) clump.Live()?.Destroy();
        foam.Clear();
        ahead.Clear();
    }

    protected override void OnDestroyed()
    {
        CarWashController.OnTriggerEnterCarWashArea -= Cover;
        Clear();
    }

    static Finishes White()
    {
        Finishes finishes = new();
        finishes.Set(Paint, new(0.98f, 0.99f, 1), glow: new(0.10f, 0.11f, 0.12f));
        return finishes;
    }

    static Shape Draw(int number)
    {
        Patch patch = new();
        Random dice = new(number);
        for (int i = 0; i < 17; i++)
        {
            float angle = i * 2.4f + number, away = 0.034f * MathF.Sqrt(i), wide = 0.115f - 0.017f * MathF.Sqrt(i) + dice.NextSingle() * 0.03f;
            patch.Add(Solids.Pebble(new(away * MathF.Cos(angle), 0, away * MathF.Sin(angle)), new(wide, wide * 0.42f, wide), 2, 7, 4));
        }
        // Light goes through foam: each bubble lit by itself would be a stone.
        return patch.Map(p => p with { Normal = Vector3.Normalize(0.45f * p.Normal + Vector3.UnitY) }).ToShape(Paint);
    }
}
