using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A grey floor under a clear sky, and one car of the catalogue after the other on it.</summary>
static class WorkbenchScene
{
    public static void Build(Scene scene)
    {
        WorldPicture.Look = Look.Day;
        var ground = scene.Add("Ground");
        ground.Position = new(0, -0.1f, 0);
        Finishes grey = new();
        grey.Set(0, new(0.105f, 0.11f, 0.12f), 0, 0.12f, 0.6f);
        ground.Add(new Visible { Shape = Solids.Box(default, new(400, 0.2f, 400), 0.01f).ToShape(), Finishes = grey });
        ground.Add(new BoxCollider { Size = new(400, 0.2f, 400), Surface = GroundKind.Asphalt });
        var cars = scene.Add("Cars").Add(new Spawns());
        var eye = scene.Add("Eye");
        eye.Position = new(3.4f, 1.7f, 6.2f);
        eye.Add(new Camera { Fov = 50 });
        eye.Add(new RotateMoveCamera1 { yaw = 209 });
        float frame = 1;
        scene.Add("Names").Put(new Canvas(Depth.Road, Screen(BottomBar(Row(Space.L,
            Strong("").AsWritten().Always(name => name.Text = cars.Shown is null ? "" : CarNames.Of(GameConfigs.Cars[cars.index])), Rest(),
            Small("Space: the next car, and away with it. W A S D and the mouse: the eye."),
            Small("").AsWritten().Always(rate =>
            {
                frame += (Clock.RealDelta - frame) * 0.05f;
                rate.Text = $"{1 / frame:0} a second";
            }))))) { KeysDrive = true });
        cars.Step();
    }
}
