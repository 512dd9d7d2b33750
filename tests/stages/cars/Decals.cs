using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Doors, hoods, roofs and tails of very different cars, each with what was stuck on it; one of them with open doors.</summary>
sealed class DecalsOnCars : PaintStage
{
    static readonly Vector3 left = new(0, 90, 0), right = new(0, 270, 0), hood = new(90, 180, 0), tail = default;

    public DecalsOnCars() => Step("Look from all sides", robot =>
    {
        robot.Wait(4);
        robot.Picture("from-the-front");
        See(new(-0.4f, 0.3f, -0.4f), 12, 148, 13, 30);
        robot.Wait(0.5f);
        robot.Picture("from-behind");
        See(new(-5.2f, 0.3f, 0), 12, 60, 6.4f, 32);
        robot.Wait(0.5f);
        robot.Picture("near");
        foreach (var doors in Scenes.FindAll<DoorSet>().Take(2)) doors.Run(doors.Prepare);
        while (Scenes.FindAll<DoorSet>().Take(2).Any(doors => !doors.IsReady)) robot.Wait(0.2f);
        foreach (var doors in Scenes.FindAll<DoorSet>().Take(2)) doors.OpenAll(true);
        robot.Wait(1.5f);
    });

    static void See(Vector3 at, float pitch, float heading, float away, float fov)
    {
        var eye = Scenes.FindAll<Camera>().First();
        var turn = Euler.ToRotation(new(pitch, heading, 0));
        (eye.Object.Position, eye.Object.Rotation, eye.Fov) = (at - Vector3.Transform(Vector3.UnitZ, turn) * away, turn, fov);
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        string[] cars = ["golf", "m4", "van", "911newrs", "ranger"];
        for (int i = 0; i < cars.Length; i++)
        {
            var row = CarList.Find(cars[i]);
            float side = (float)row.Width / 2, end = (float)row.Length / 2, high = (float)row.Height - CarDrive.RootHeight;
            Decal[] all =
            [
                Lay("Goriller/64", new(-side, -0.1f, 0.1f), left, 0.3f), Lay("Goriller/116", new(-side, -0.2f, end * 0.5f), left, 0.34f, 1.6f),
                Lay("Goriller/89", new(side, -0.05f, -0.3f), right, 0.28f), Lay("Goriller/116", new(side, -0.2f, end * 0.5f), right, 0.34f, -1.6f),
                Lay("Siyah/56", new(0, 0.15f, end * 0.64f), hood, 0.42f, colour: new(0.9f, 0.1f, 0.15f)), Lay("Siyah/68", new(0, high, -0.3f), hood, 0.6f, 0.8f),
                Lay("Text/6", new(0, 0.05f, -end), tail, 0.16f), Lay("Siyah/109", new(side, 0.12f, -end * 0.66f), right, 0.15f, colour: new(1, 0.8f, 0.1f)),
                Lay("Goriller/21", new(-side, 0, -end * 0.62f), left, 0.15f), Lay("Goriller/183", new(-0.4f, 0.1f, -end), tail, 0.1f),
            ];
            Show(cars[i], new(i * 3.1f - 6.2f, 0, i % 2 * -0.6f), 180 + 34, new()
            {
                carBodyColor = [.. ((float[][])[[0.05f, 0.2f, 0.5f], [0.9f, 0.9f, 0.88f], [0.8f, 0.5f, 0.05f], [0.02f, 0.02f, 0.025f], [0.1f, 0.35f, 0.2f]])[i], 1, 0], carCurrentSticker = all,
            });
        }
        Look(new(0, 0.3f, -0.3f), 14, 0, 15, 36);
    }

    static Decal Lay(string name, Vector3 at, Vector3 turn, float size, float ratio = 1, Vector3? colour = null) =>
        new() { decalName = name, decalPos = at, decalRot = turn, decalSize = size, aspectRatio = ratio, decalScale = Vector3.One, decalColor = colour ?? Vector3.One };
}
