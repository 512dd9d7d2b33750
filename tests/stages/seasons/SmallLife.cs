using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Doors, signs and birds of a city.</summary>
sealed class SmallLife : DrivingStage
{
    public SmallLife()
    {
        Step("A shop", robot =>
        {
            var door = Nearest<BurgerDoorOpenClose>();
            var into = Vector3.Transform(Vector3.UnitZ, door.Rotation);
            Look(robot, "shop", door.Position - into * 12 + Vector3.UnitY * 2.2f, door.Position + Vector3.UnitY * 2.2f);
            Put(new(door.Position - into * 6.5f, Euler.Along(Vector3.Cross(Vector3.UnitY, into)), Vector3.One));
            Look(robot, "door", door.Position - into * 9 + new Vector3(3, 3.4f, 0), door.Position + Vector3.UnitY * 1.3f);
        });
        Step("The screen", robot =>
        {
            var screen = Nearest<TextureAnimator>();
            var into = Vector3.Transform(Vector3.UnitZ, screen.Rotation);
            Look(robot, "screen", screen.Position - into * 19 - Vector3.UnitY * 4, screen.Position - Vector3.UnitY * 1.5f);
        });
        Step("Pigeons", robot =>
        {
            var square = WorldMap.Instance!.OnGround(WorldMap.Instance.Places("Fountain").First().Position);
            Put(new(square + new Vector3(0, 0, -24), Quaternion.Identity, Vector3.One));
            Look(robot, "pigeons", square + new Vector3(3, 1.6f, -15), square + new Vector3(0, 0.6f, 0));
            Hold(robot, 2.6f, KeyboardKey.W);
            robot.Picture("fly");
        });
        Step("Gulls", robot =>
        {
            var ship = WorldMap.Instance!.OnGround(WorldMap.Instance.Places("Lighthouse").First().Position);
            Put(new(ship + new Vector3(0, 0, 60), Euler.ToRotation(new(0, 180, 0)), Vector3.One));
            Look(robot, "gulls", ship + new Vector3(10, 9, 42), ship + new Vector3(0, 18, 0));
        });
    }

    /// <summary>All of a kind rest until the player is near, so he goes to the first shop front of it.</summary>
    static SceneObject Nearest<T>() where T : Component
    {
        var thing = Scenes.FindAll<T>(hiddenToo: true)[0].Object;
        Put(new(thing.Position - Vector3.Transform(Vector3.UnitZ, thing.Rotation) * 30, Quaternion.Identity, Vector3.One));
        return thing;
    }

    static void Look(Robot robot, string name, Vector3 from, Vector3 to)
    {
        robot.Wait(1.2f);
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 }).Object;
        eye.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
        var shown = Canvas.Shown.ToArray();
        foreach (var canvas in shown) canvas.Object.Active = false;
        robot.Wait(0.2f);
        robot.Picture(name);
        foreach (var canvas in shown) canvas.Object.Active = true;
        eye.Destroy();
    }
}
