using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>All rims of the workshop beside each other, the first ones with its rings.</summary>
sealed class Rims : CarStage
{
    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        var car = Content.Shapes.Of(CarList.Find("m4"));
        for (int i = 0; i < RimList.Count; i++)
        {
            SceneObject wheel = new("Wheel") { Position = new(i % 9 * 0.78f - 3.12f, 3.5f - i / 9 * 0.78f, 0), Rotation = Euler.ToRotation(new(0, 90, 0)) };
            if (i < Content.RimRings.Count) Assets.Load<Template>($"Rings/{i}")!.Create(wheel, ring => ring.LocalPose = CarTemplate.RingOn(car));
            wheel.Add(new Visible { Shape = RimForge.Mount(car, i).Near, Finishes = CarFinishes.Of(CarPiece.Wheel, CarList.Find("m4")) });
        }
        Look(new(0, 1.95f, 0), 4, 0, 9.4f, 26);
    }
}

/// <summary>One car as it comes, lowered, raised, leaning, wide, and with larger rims.</summary>
sealed class Stance : PaintStage
{
    static readonly CarProperty[] settings =
    [
        new(), new() { carFrontSuspension = 0.22f, carRearSuspension = 0.22f }, new() { carFrontSuspension = 0.77f, carRearSuspension = 0.77f },
        new() { carCamber = 8, carFrontSuspension = 0.22f, carRearSuspension = 0.22f, currentCarJant = 12 },
        new() { carSpacerFront = 0.05f, carSpacerRear = 0.05f, currentCarJant = 13, carBodyKit = 1 },
        new() { carJantSize = 1.09f, carFrontSuspension = 0.22f, carRearSuspension = 0.22f, currentCarJant = 18 },
    ];

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < settings.Length; i++) Show("m5e60", new(i / 3 * 5.2f - 2.6f, 0, i % 3 * -2.9f + 3), 90 + 5, settings[i]);
        Look(new(0, 0.1f, 0), 24, 0, 12, 38);
    }
}

/// <summary>Each spoiler on a saloon, a hatchback or a sports car.</summary>
sealed class Spoilers : PaintStage
{
    static readonly string[] cars = ["m4", "golf", "911newrs", "civic"];

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < SpoilerForge.Count; i++)
            Show(cars[i % cars.Length], new(i % 4 * 2.7f - 4.05f, 0, i / 4 * 5.2f - 3), 10, new() { currentCarSpoiler = i, carSpoiler = [2] });
        Look(new(0, 0.3f, -0.6f), 24, 0, 14, 38);
    }
}

/// <summary>Each roof part, on cars with large and small roofs.</summary>
sealed class RoofParts : PaintStage
{
    static readonly string[] cars = ["golf", "q7", "m5", "fiat"];

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < RoofForge.Count; i++)
            Show(cars[i % cars.Length], new(i % 6 * 2.9f - 7.25f, 0, i / 6 * -5.2f + 5), 180 + 28, new() { currentCarRoof = i });
        Look(new(0, 1.1f, -0.9f), 26, 0, 17, 42);
    }
}

/// <summary>All wraps, each on its own car.</summary>
abstract class WrapStage : PaintStage
{
    const int Shown = 10;
    readonly int first;

    protected WrapStage(int first)
    {
        this.first = first;
        // They are painted beside the game.
        Step("Wait", robot =>
        {
            do robot.Wait(0.2f);
            while (!Enumerable.Range(first, Shown).All(wrap => Wraps.Picture(wrap).IsCompleted));
            robot.Wait(0.2f);
        });
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < Shown; i++)
            Show(i % 2 == 0 ? "m5e60" : "golf", new(i % 4 * 4.9f - 7.3f + i / 4 * 0.5f, 0, 4.4f - i / 4 * 4.0f), 180 + 58,
                new() { currentWrap = first + i, carBodyColor = [0.85f, 0.85f, 0.86f, 1, 0] });
        Look(new(0, 0.2f, -0.2f), 27, 0, 17, 36);
    }
}

sealed class Wraps1() : WrapStage(0);
sealed class Wraps2() : WrapStage(10);
sealed class Wraps3() : WrapStage(20);
sealed class Wraps4() : WrapStage(30);
sealed class Wraps5() : WrapStage(40);

/// <summary>Each exhaust at a change of gear, in its own colour.</summary>
sealed class ExhaustFlames : PaintStage
{
    static readonly float[]?[] colours = [null, [0.25f, 0.5f, 1, 1], [0.3f, 1, 0.35f, 1], [0.9f, 0.25f, 1, 1]];

    public override bool Sounds => true;

    public ExhaustFlames() => Step("Shift", robot =>
    {
        foreach (var car in Scenes.FindAll<CarCustomizationTools>())
        {
            car.Pop();
            robot.Wait(0.9f);
        }
        foreach (var car in Scenes.FindAll<CarCustomizationTools>()) car.Pop();
        robot.Wait(0.03f);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Night);
        for (int i = 0; i < colours.Length; i++)
            Show(i % 2 == 0 ? "m4" : "supra", new(i * 2.9f - 4.35f, 0, 0), 10, new() { currentExhaust = i, carExhaustColor = colours[i] });
        Look(new(0, 0.4f, -1), 9, 0, 11, 38);
    }
}

/// <summary>Five kinds of plates with flags, backgrounds and texts.</summary>
sealed class Plates : PaintStage
{
    static readonly (int Style, string Image, string Text)[] plates =
    [
        (0, "platetexture_default", ""), (0, "sunset", "MY RIDE 1"), (0, "night", "STAR-7"), (0, "carbon", "FAST"), (0, "forest", "GREEN 42"), (1, "aurelia", "AU 2047"),
        (1, "isola", "SEA 88"), (2, "dorne", "D-7781"), (2, "gavra", "GV 19"), (3, "lumora", "NEON"), (3, "platetexture_default", "BLACK-1"), (4, "hestia", "HX 4410"),
    ];

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < plates.Length; i++)
        {
            SceneObject place = new("Plate") { Position = new(i % 4 * 1.1f - 1.65f, 1.9f - i / 4 * 0.5f, 0) };
            Finishes finishes = new();
            finishes.Set(0, new Finish(new(0.9f), 0.4f, Picture: 1 + Content.Shapes.Hash("golf", 32) % 8));
            finishes.Pictures = PlatePicture.Paint(new(plates[i].Style, plates[i].Image, plates[i].Text), CarList.Find("golf"));
            Patch board = new();
            SurfacePoint At(float x, float y) => new(new(x * 0.48f, y * 0.18f, 0), -Vector3.UnitZ, new((x + 1) / 2, (1 - y) / 2));
            board.Quad(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1));
            place.Add(new Visible { Shape = board.ToShape(), Finishes = finishes });
        }
        Look(new(0, 1.35f, 0), 4, 0, 5.2f, 36);
    }
}

/// <summary>Twelve very different cars, each as somebody might have made it.</summary>
sealed class TunedLineUp : PaintStage
{
    static readonly (string Car, CarProperty Record)[] cars =
    [
        ("golf", new() { currentWrap = 3, currentCarJant = 12, currentCarRing = 2, currentCarRoof = 7, carFrontSuspension = 0.3f, carRearSuspension = 0.3f }),
        ("m4", new() { carBodyColor = [0.05f, 0.06f, 0.07f, 1, 1], currentCarJant = 18, carJantColor = [0.85f, 0.65f, 0.2f, 1], currentCarSpoiler = 5, carFrontSuspension = 0.22f, carRearSuspension = 0.22f, carCamber = 4 }),
        ("supra", new() { currentWrap = 36, currentCarSpoiler = 11, carSpoiler = [2], currentCarJant = 11, carSpacerRear = 0.05f, carFrontSuspension = 0.22f, carRearSuspension = 0.22f }),
        ("fiat", new() { carBodyColor = [0.98f, 0.75f, 0.8f, 1, 0], currentCarRoof = 15, currentCarRing = 1, currentCarJant = 17 }),
        ("raptor", new() { currentWrap = 44, currentCarJant = 40, currentCarRoof = 14, carFrontSuspension = 0.77f, carRearSuspension = 0.77f }),
        ("911newrs", new() { currentWrap = 24, currentCarJant = 13, currentCarSpoiler = 3, carSpoiler = [2] }),
        ("q7", new() { carBodyColor = [0.45f, 0.5f, 0.42f, 1, 1], currentCarRoof = 13, currentCarJant = 33 }),
        ("m5e60", new() { carBodyColor = [0.35f, 0.02f, 0.5f, 1, 3], carBodyCandyColor = [0.02f, 0.3f, 0.9f, 1], carBodyKit = 1, currentCarJant = 25, carSpacerFront = 0.05f, carSpacerRear = 0.05f, carFrontSuspension = 0.25f, carRearSuspension = 0.25f }),
        ("minicooper", new() { currentWrap = 14, currentCarRoof = 4, carBodyKit = 1, currentCarJant = 20 }),
        ("tesla", new() { carBodyColor = [0.7f, 0.72f, 0.75f, 1, 2], currentCarJant = 27, currentCarSpoiler = 0 }),
        ("vosvos", new() { currentWrap = 5, currentCarRoof = 11, currentCarJant = 37 }),
        ("civic", new() { currentWrap = 21, currentCarSpoiler = 4, carSpoiler = [2], currentCarJant = 14, currentCarRing = 6 }),
    ];

    public TunedLineUp() => Step("Wait", robot => robot.Wait(6));

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < cars.Length; i++) Show(cars[i].Car, new(i % 4 * 4.3f - 6.4f, 0, 4 - i / 4 * 4.7f), 180 + (i % 2 == 0 ? 42 : 52), cars[i].Record);
        Look(new(0, 0.5f, -0.6f), 22, 0, 17, 36);
    }
}

/// <summary>Wide bodies, some below a wrap.</summary>
sealed class BodyKits : PaintStage
{
    static readonly string[] cars = ["golf", "m5e60", "c63", "charger", "i20", "panamera", "x5", "918", "civic", "viper", "rs6", "minicooper"];

    public BodyKits() => Step("Wait", robot => robot.Wait(4));

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < cars.Length; i++)
            Show(cars[i], new(i % 4 * 4.3f - 6.4f, 0, 4 - i / 4 * 4.6f), 180 + 48, new()
            {
                carBodyKit = 1, currentCarJant = 10 + i, carSpacerFront = 0.05f, carSpacerRear = 0.05f, currentWrap = i % 3 == 2 ? 20 + i : -1,
                carFrontSuspension = 0.4f, carRearSuspension = 0.4f,
            });
        Look(new(0, 0.4f, -0.6f), 22, 0, 17, 36);
    }
}
