using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Ten people of a room against two cars of others: all are moved as their owners say, and drawn.</summary>
static class WalkRaces
{
    const int Walkers = 10, Cars = 2, Rounds = 60;
    const float Frame = 1 / 30f;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        World.Begin();
        new SceneObject("Eye") { Position = new(0, 3, -11), Rotation = Euler.ToRotation(new(10, 0, 0)) }.Add(new Camera { Fov = 60 });
        new SceneObject("Ground") { Position = new(0, -0.5f, 0) }.Add(new BoxCollider { Size = new(900, 1, 900), Surface = GroundKind.Asphalt });
        SceneObject nothing = new("Nothing"), people = new("People"), cars = new("Cars");
        for (int i = 0; i < Walkers; i++)
            Assets.Load<Template>($"Character_{i}")!.Create(people, one =>
            {
                one.LocalPosition = new(i * 1.4f - 6.3f, 0, i % 3 * 2);
                one.Get<ThirdPersonController>()!.IsOwn = false;
                // Only the player's own person wakes the street.
                foreach (var detector in one.Children.Where(child => child.Name.EndsWith("Detector", StringComparison.Ordinal)).ToArray()) detector.Destroy();
                one.Add(new Led());
            });
        for (int i = 0; i < Cars; i++)
            Assets.Load<Template>("308")!.Create(cars, one =>
            {
                one.LocalPosition = new(i * 4 - 2, VHC_CarControllerV3.RootHeight, 4);
                one.Get<VHC_CarControllerV3>()!.externalController = true;
                one.Add(new Led());
            });
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 12;) window.Frame(new(new(-1, -1)), Frame);
        SceneObject[] ways = [nothing, people, cars];
        double[] best = [double.MaxValue, double.MaxValue, double.MaxValue], moved = [.. best];
        for (int round = 0; round < Rounds * ways.Length; round++)
        {
            for (int i = 0; i < ways.Length; i++) ways[i].Active = i == round % ways.Length;
            for (int i = 0; i < 3; i++) window.Frame(new(new(-1, -1)), Frame);
            long start = Stopwatch.GetTimestamp();
            window.Frame(new(new(-1, -1)), Frame, draws: false);
            moved[round % ways.Length] = Math.Min(moved[round % ways.Length], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            window.Draw();
            best[round % ways.Length] = Math.Min(best[round % ways.Length], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Console.WriteLine($"{Walkers} walkers of a room: {(best[1] - best[0]) / (best[2] - best[0]):0.00} times {Cars} cars of others, "
            + $"{(moved[1] - moved[0]) / (moved[2] - moved[0]):0.00} without drawing");
    }

    /// <summary>To and fro, as a state from another game would move it.</summary>
    sealed class Led : Component
    {
        Vector3 middle;

        protected override void OnStarted() => middle = Object.Position;

        protected override void OnStep()
        {
            float phase = (float)Clock.Time * 1.2f;
            var body = Object.Get<RigidBody>()!;
            body.Kinematic = true;
            body.Glide(middle + Vector3.UnitZ * (MathF.Sin(phase) * 1.5f), Euler.ToRotation(new(0, MathF.Cos(phase) > 0 ? 0 : 180, 0)));
            Object.Get<ThirdPersonController>()?.Show(new() { HorizontalSpeed = MathF.Abs(MathF.Cos(phase)) * 1.8f, MoveSpeed = 1.8f });
        }
    }
}
