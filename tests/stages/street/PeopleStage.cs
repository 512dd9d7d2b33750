using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>People on a bare floor by day, who are all made before the first picture.</summary>
/// <param name="down">Degrees.</param>
abstract class PeopleStage(Vector3 from, float down, float fov) : Stage
{
    SceneObject eye = null!;

    protected abstract void Fill();

    public sealed override void Open()
    {
        WorldPicture.Look = Look.Day;
        eye = new("Eye") { Position = from, Rotation = Euler.ToRotation(new(down, 0, 0)) };
        eye.Add(new Camera { Fov = fov });
        Finishes stone = new();
        stone.Set(0, new(0.30f, 0.29f, 0.275f));
        new SceneObject("Floor").Add(new Visible { Shape = Solids.Box(new(0, -0.1f, 0), new(60, 0.2f, 60), 0.01f).ToShape(), Finishes = stone });
        Fill();
        for (int i = 0; i < 12000 && (i < 200 || FigureForm.Making > 0); i++)
        {
            World.Frame();
            Thread.Sleep(10);
        }
    }

    /// <summary>Whoever is seen from near by is made finer first.</summary>
    protected void LookFrom(Robot robot, Vector3 place, float down)
    {
        eye.LocalPose = new(place, Euler.ToRotation(new(down, 0, 0)), Vector3.One);
        Roster.Dressed(robot);
    }
}
