using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>All whom the player can be, from head to foot and at an arm's length.</summary>
sealed class Characters : Stage
{
    SceneObject eye = null!;

    public Characters()
    {
        Step("Faces", robot =>
        {
            robot.Wait(0.5f);
            for (int row = 0; row < 4; row++)
                foreach (var (name, height, away) in ((string, float, float)[])[("faces", 1.60f, 2.7f), ("whole", 0.93f, 4.1f)])
                {
                    eye.LocalPose = new(new(row * 9, height, -away), Quaternion.Identity, Vector3.One);
                    if (name == "faces") Roster.Dressed(robot);
                    robot.Wait(0.1f);
                    robot.Picture($"{name}-{row}");
                }
        });
    }

    public override void Open()
    {
        WorldPicture.Look = Look.Day;
        eye = new("Eye") { Position = new(0, 1.62f, -1.9f) };
        eye.Add(new Camera { Fov = 30 });
        var stone = new Finishes();
        stone.Set(0, new(0.30f, 0.29f, 0.275f));
        new SceneObject("Floor").Add(new Visible { Shape = Solids.Box(new(0, -0.1f, 0), new(60, 0.2f, 60), 0.01f).ToShape(), Finishes = stone });
        for (int i = 0; i < 16; i++)
            Assets.Load<Template>("CharacterIdle/IdleCharacter_" + i)!.Create(null, place =>
                place.LocalPose = new(new((i % 4) * 0.72f - 1.08f + i / 4 * 9, 0, 0), Euler.ToRotation(new(0, 180 + (i % 2 * 50 - 25), 0)),
                    Vector3.One));
        for (int i = 0; i < 6000 && Scenes.FindAll<Visible>().Exists(figure => figure.Shape is null); i++)
        {
            World.Frame();
            Thread.Sleep(10);
        }
    }
}
