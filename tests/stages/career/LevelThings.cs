using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What levels put onto the road: a ring, the finish, a bay with its pointer, and a parked car.</summary>
sealed class LevelThings : DrawingStage
{
    protected override void Build()
    {
        var finishes = LevelShapes.Light(SeriesLook.Of("ta1").Colour);
        Eye.Object.WorldPose = new(new(0, 4, -16), Euler.ToRotation(new(8, 0, 0)), System.Numerics.Vector3.One);
        Add(LevelShapes.Ring.Value, -7, 1.9f, glass: true);
        Add(LevelShapes.Strokes.Value, -7, 1.9f, glass: true);
        Add(LevelShapes.Finish.Value, 7, 0, glass: false);
        Add(LevelShapes.FinishFilm.Value, 7, 0, glass: true);
        Add(LevelShapes.Bay.Value, 0, 0, glass: true, -6);
        Add(LevelShapes.Pointer.Value, 0, 2.1f, glass: true, -6);
        ParkedCar.Build(new("Parked") { Position = new(-2.8f, 0, -6) }, 3);

        void Add(Shape shape, float x, float y, bool glass, float z = 0) =>
            new SceneObject("Thing") { Position = new(x, y, z) }.Add(new Visible { Shape = shape, Finishes = finishes, Glass = glass });
    }
}
