using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.HallThings;

namespace Quarv.Content;

/// <summary>Where cars are changed: brick, warm lamps on chains, and tools within reach.</summary>
static class WorkHall
{
    const float Half = Plaster.Wide / 2, High = Plaster.High, Wall = Half - 0.02f;

    static readonly Finish dark = new(new(0.014f, 0.014f, 0.016f));

    /// <summary>Two rows of tubes overhead, and the light of the day through the gate.</summary>
    static readonly Interior mirrored = new(new(0.12f, 0.11f, 0.10f), new(0.20f, 0.16f, 0.13f), new(0.06f, 0.055f, 0.05f),
        new(90, 62, 1.6f, 0.20f, new(1, 0.96f, 0.88f), 0.25f, 0.7f), new(270, 62, 1.6f, 0.20f, new(1, 0.96f, 0.88f), 0.25f, 0.7f),
        new(0, 84, 0.18f, 1.8f, new(1, 0.96f, 0.88f), 0.25f, 0.7f),
        new(35, 15, 0.9f, 0.16f, new(0.85f, 0.70f, 0.52f), 0.06f, 1), new(215, 15, 0.9f, 0.16f, new(0.85f, 0.70f, 0.52f), 0.06f, 1),
        new(125, 17, 0.8f, 0.18f, new(0.60f, 0.68f, 0.78f), 0.05f, 1), new(305, 17, 0.8f, 0.18f, new(0.60f, 0.68f, 0.78f), 0.05f, 1));

    static readonly Look light = new("workshop", Vector3.Normalize(new(0.16f, 0.97f, 0.12f)), new(1.9f, 1.75f, 1.55f), new(0.22f, 0.20f, 0.19f),
        new(0.12f, 0.11f, 0.10f), default, default, default, default, default, 0, 0, 0, 0, 0.85f, 0) { Interior = mirrored };

    public static Hall Build(SceneObject place, Vector3 floor)
    {
        Hall hall = new(place, floor, light, 0.12f);
        hall.AddGround(Half);
        hall.Put(Surfaces.Level(2 * Half, 2 * Half, 0), new(Vector3.One * 0.5f), () => Plaster.Paint(2 * Half, 2 * Half, 40, PaintFloor));
        hall.Put(Surfaces.Level(2 * Half, 2 * Half, High, seenFromBelow: true), dark);
        hall.Put(Surfaces.Walls(Half, High), new(Vector3.One * 0.7f), () => Plaster.Wall(canvas =>
        {
            canvas.Bricks(0x7E4A38, 0x3A2E2A);
            canvas.Fill(0x25323A, 0, High - 1.3f, Plaster.Wide, 1.3f);
            canvas.Fill(0xD8A02A, 0, High - 1.36f, Plaster.Wide, 0.07f);
            canvas.Mottle(1.8f, 0.10f, 9);
        }));
        for (int side = 0; side < 4; side++)
            foreach (float across in (float[])[-5.5f, 5.5f])
                hall.AddLamp(Vector3.Transform(new(across, High - 0.1f, Half - 2.1f), Euler.ToRotation(new(0, side * 90, 0))), new(60, side * 90, 0),
                    new(255, 200, 140, 255), 6f, 62, 9);
        // On the tail and the sides of the car, which the gate leaves in shade.
        foreach (float side in (float[])[0, 90, 270])
            hall.AddLamp(Vector3.Transform(new(0, 3.6f, -5.4f), Euler.ToRotation(new(0, side, 0))), new(28, side, 0), new(255, 236, 210, 255), 3, 70, 11);
        foreach (float x in (float[])[-2.4f, 2.4f])
            for (int i = -1; i <= 1; i++)
            {
                hall.Put(Solids.Box(new(x, 4.3f, i * 2.6f), new(0.16f, 0.05f, 2), 0.02f), Glowing(2.8f, 2.5f, 2.0f));
                hall.Put(Solids.Box(new(x, 4.36f, i * 2.6f), new(0.3f, 0.08f, 2.1f), 0.02f), dark);
            }
        hall.AddChest(180, Wall - 0.4f, -4, 2.6f);
        hall.AddShelf(180, Wall - 0.3f, -1);
        hall.AddToolWall(180, Wall, 4.5f);
        hall.AddChest(180, Wall - 0.4f, 4.5f, 3.4f);
        hall.AddTyres(180, Wall - 0.6f, 8.3f, 5);
        hall.AddTyres(180, Wall - 0.6f, 9.1f, 4);
        hall.AddRollDoor(270, Wall, -3.5f, 0x9FC3E8);
        hall.AddShelf(270, Wall - 0.3f, 3);
        hall.AddToolWall(0, Wall, 0);
        hall.AddChest(0, Wall - 0.4f, 0, 3.4f);
        hall.AddRollDoor(90, Wall, 2, 0x9FC3E8);
        hall.AddTyres(90, Wall - 0.6f, -4, 4);
        hall.AddCamera<AtolyeCamera>("Camera_workshop").Object.Add(new AtolyeCamAnimations());
        hall.Object.Add(new UpgradeShow());
        return hall;
    }

    static void PaintFloor(SkiaSharp.SKCanvas canvas)
    {
        canvas.Fill(0x55585C);
        canvas.Mottle(2.2f, 0.14f);
        canvas.Mottle(0.3f, 0.08f, 4);
        const float wide = 5.2f, deep = 7.6f, x = Half - wide / 2, y = Half - deep / 2;
        canvas.Fill(0x30353A, x, y, wide, deep);
        canvas.Mottle(1.1f, 0.06f, 8);
        foreach (var (left, top, across, down) in ((float, float, float, float)[])[(x, y, wide, 0.16f), (x, y + deep - 0.16f, wide, 0.16f),
            (x, y, 0.16f, deep), (x + wide - 0.16f, y, 0.16f, deep)])
        {
            canvas.Save();
            canvas.ClipRect(SkiaSharp.SKRect.Create(left, top, across, down));
            canvas.Fill(0xD8A02A, left, top, across, down);
            for (float at = -down; at < across; at += 0.4f) canvas.Line(left + at, top, left + at + down, top + down, 0x15171A, 0.14f);
            canvas.Restore();
        }
    }
}
