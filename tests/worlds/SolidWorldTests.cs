using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class SolidWorldTests : WorldTest
{
    const int Squares = 30;

    readonly RigidBody car;

    public SolidWorldTests()
    {
        var solid = new SceneObject("Solid").Add(new SolidWorld());
        for (int i = 0; i < Squares; i++)
        {
            var middle = new Vector2(i + 0.5f, 0.5f) * SolidWorld.Side;
            solid.Add(middle, place => place.AddChild("Ground")
                .Add(new BoxCollider { Center = new(middle.X, -0.5f, middle.Y), Size = new(SolidWorld.Side, 1, SolidWorld.Side) }));
        }
        car = new SceneObject("Car") { Position = new(32, 0.6f, 32) }.Add(new RigidBody());
        car.Object.Add(new BoxCollider());
    }

    static bool[] Hard() => [.. Enumerable.Range(0, Squares)
        .Select(i => Physics.Ray(new((i + 0.5f) * SolidWorld.Side, 3, 50), -Vector3.UnitY, out _, 5))];

    [Fact]
    public void Only_ground_round_who_moves_is_hard_and_none_falls_through_where_he_arrives()
    {
        World.Run(1);
        Assert.Equal(Enumerable.Range(0, Squares).Select(i => i < 5), Hard());

        car.Teleport(new(1600, 0.6f, 32), Quaternion.Identity);
        World.Run(1);
        Assert.InRange(car.Object.Position.Y, 0.4f, 0.7f);
        Assert.Equal(Enumerable.Range(0, Squares).Select(i => i is > 20 and < 29), Hard());
    }
}
