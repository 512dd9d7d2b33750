using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What hits at nose, tail and side leave on cars of several forms.</summary>
sealed class Dented : CarStage
{
    static readonly string[] cars = ["m4", Database.StarterCar, "ranger", "mustang", "911newrs", "old car 1", "typer", "x5", "rs6"];

    public Dented()
    {
        foreach (int row in (ReadOnlySpan<int>)[0, 1, 2])
        {
            Show($"front-{row}", row, Vector3.UnitZ, 160, -0.45f);
            Show($"tail-{row}", row, -Vector3.UnitZ, -20, 0.45f);
            Show($"side-{row}", row, -Vector3.UnitX, -75, 0.3f);
        }
    }

    void Show(string name, int row, Vector3 from, float heading, float aside) => Step(name, robot =>
    {
        foreach (var old in Scenes.Active.Roots.Where(thing => thing.Get<VHC_CarControllerV3>() is not null).ToList()) old.Destroy();
        robot.Wait(0.1f);
        for (int i = 0; i < 3; i++)
        {
            var car = Park(cars[3 * row + i], new((i - 1) * 2.9f - 0.7f, 0, from.X * (i - 1) * 2), heading);
            robot.Wait(0.1f);
            var body = car.Object.WorldPose;
            var place = from * car.Half + new Vector3(from.X == 0 ? aside : 0, -0.1f, from.X == 0 ? 0 : aside);
            var way = Vector3.Transform(from, body.Rotation);
            car.Damage.Hit(new(null!, null!, body.Outward(Pose.Identity with { Position = place }).Position, -way, -14 * way, 0));
        }
        robot.Wait(1.5f);
        robot.Picture(name);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Look(new(0, 0.4f, 0), 17, 0, 8.5f, 42);
    }
}
