using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>All rims of the workshop beside each other.</summary>
sealed class Rims : CarStage
{
    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        var car = Content.Shapes.Of(CarList.Find("m4"));
        for (int i = 0; i < RimList.Count; i++)
        {
            SceneObject wheel = new("Wheel") { Position = new(i % 9 * 0.78f - 3.12f, 3.5f - i / 9 * 0.78f, 0), Rotation = Euler.ToRotation(new(0, 90, 0)) };
            wheel.Add(new Visible { Shape = RimForge.Mount(car, i).Near, Finishes = CarFinishes.Of(CarPiece.Wheel, CarList.Find("m4")) });
        }
        Look(new(0, 1.95f, 0), 4, 0, 9.4f, 26);
    }
}
