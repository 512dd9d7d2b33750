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
        for (int i = 0; i < settings.Length; i++) Show("m5e60", new(i % 3 * 5.6f - 5.6f, 0, i / 3 * -3.4f + 1.5f), 90 + 12, settings[i]);
        Look(new(0, 0.35f, -0.4f), 14, 0, 13, 40);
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
