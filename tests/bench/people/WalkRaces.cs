using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Ten people of a room against two cars of others: all are moved as their owners say, and drawn.</summary>
static class WalkRaces
{
    const int Walkers = 10, Cars = 2;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        World.Begin();
        new SceneObject("Eye") { Position = new(0, 3, -11), Rotation = Euler.ToRotation(new(10, 0, 0)) }.Add(new Camera { Fov = 60 });
        new SceneObject("Ground") { Position = new(0, -0.5f, 0) }.Add(new BoxCollider { Size = new(900, 1, 900), Surface = GroundKind.Asphalt });
        SceneObject people = new("People"), cars = new("Cars");
        for (int i = 0; i < Walkers; i++)
            Assets.Load<Template>($"Character_{i}")!.Create(people, one =>
            {
                one.LocalPosition = new(i * 1.4f - 6.3f, 0, i % 3 * 2);
                Lead(one);
            });
        for (int i = 0; i < Cars; i++)
            Assets.Load<Template>("308")!.Create(cars, one =>
            {
                one.LocalPosition = new(i * 4 - 2, VHC_CarControllerV3.RootHeight, 4);
                one.Get<VHC_CarControllerV3>()!.externalController = true;
                one.Add(new Led());
            });
        var costs = FrameRace.Costs(window, new("Nothing"), people, cars);
        Console.WriteLine($"{Walkers} walkers of a room: {(costs[1].Drawn - costs[0].Drawn) / (costs[2].Drawn - costs[0].Drawn):0.00} times {Cars} cars of others, "
            + $"{(costs[1].Moved - costs[0].Moved) / (costs[2].Moved - costs[0].Moved):0.00} without drawing");
    }

    /// <summary>Makes a walker somebody of another game, who goes to and fro.</summary>
    public static void Lead(SceneObject one)
    {
        one.Get<ThirdPersonController>()!.IsOwn = false;
        // Only the player's own person wakes the street.
        foreach (var detector in one.Children.Where(child => child.Name.EndsWith("Detector", StringComparison.Ordinal)).ToArray()) detector.Destroy();
        one.Add(new Led());
    }

    /// <summary>A little to and fro, as a state from another game would move it.</summary>
    sealed class Led : Component
    {
        Vector3 middle;

        protected override void OnStarted() => middle = Object.Position;

        protected override void OnStep()
        {
            float phase = (float)Clock.Time * 1.2f;
            var body = Object.Get<RigidBody>()!;
            body.Kinematic = true;
            body.Glide(middle + Vector3.UnitZ * (MathF.Sin(phase) * 0.3f), Euler.ToRotation(new(0, MathF.Cos(phase) > 0 ? 0 : 180, 0)));
            Object.Get<ThirdPersonController>()?.Show(new() { HorizontalSpeed = MathF.Abs(MathF.Cos(phase)) * 1.8f, MoveSpeed = 1.8f });
        }
    }
}
