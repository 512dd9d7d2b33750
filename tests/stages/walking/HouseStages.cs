using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A shared city, alone in it, before the door of a house.</summary>
abstract class HouseStage : TwoCars
{
    protected abstract string Id { get; }
    protected virtual string City => Constants.MultiplayerSceneDay;

    public override void Open() => Step("go there", robot =>
    {
        Equip = () => Database.Instance.Cash = 2_000_000;
        Join(robot, "City", City);
        TwoWalkers.GetOut(robot);
        PlayFor(robot, 2.5);
        var feet = DriverMovementSystem.instance!;
        var door = CHSceneReference.Instance!.refDict[Id].Stands;
        Scenes.Find<SolidWorld>()!.Harden(new(door.Position.X, door.Position.Z));
        var from = door.Position + door.Forward * 6;
        feet.Walker!.StandAt(WorldMap.Instance!.OnGround(new(from.X, from.Z)), Euler.From(door.Rotation).Y + 180);
        feet.View.Behind(Euler.From(door.Rotation).Y + 180);
        PlayFor(robot, 2);
        ReadNews(robot);
        robot.Picture("street");
        for (int i = 0; i < 40 && Vector3.Distance(feet.character!.Position, door.Position) > 0.9f; i++) TwoWalkers.Press(robot, KeyboardKey.W,
            0.15);
        PlayFor(robot, 1);
        robot.Picture("door");
        Buy(robot);
        Until(robot, () => CHUISystem.Instance is { enterHouseButton: true }, "the open door");
        // Return rests after the question.
        PlayFor(robot, 2.2);
        robot.Picture("open");
        TwoWalkers.Press(robot, KeyboardKey.Enter, 0.2);
        Until(robot, () => CharacterHouseSystem.Instance is { Inside: not null, IsOnTheWay: false }, "the room");
        PlayFor(robot, 1.5);
        ReadNews(robot);
        Until(robot, () => CHReferenceSystem.Instance!.IsPainted(), "everybody in the room");
        robot.Picture("inside");
        for (int i = 1; i <= 3; i++)
        {
            robot.Look(new(22, 0), 1.2f);
            PlayFor(robot, 0.4);
            robot.Picture($"turned-{i}");
        }
        robot.Look(new(22, 0), 1.2f);
        TwoWalkers.Press(robot, KeyboardKey.W, 1.2);
        robot.Picture("walks");
        Leave(robot, feet);
        Until(robot, () => CharacterHouseSystem.Instance is { Inside: null, IsOnTheWay: false }, "the street");
        PlayFor(robot, 1);
    });

    /// <summary>They would hide the front of the house.</summary>
    static void ReadNews(Robot robot) =>
        Until(robot, () => Scenes.Find<Toasts>() is not { IsBusy: true }, "the end of the news");

    protected virtual void Leave(Robot robot, DriverMovementSystem feet)
    {
        feet.Walker!.StandAt(CHReferenceSystem.Instance!.characterPosReference.Position, 180);
        feet.View.Behind(180);
        for (int i = 0; i < 30 && CHUISystem.Instance is { exitHouseButton: false }; i++) TwoWalkers.Press(robot, KeyboardKey.W, 0.12);
        TwoWalkers.Press(robot, KeyboardKey.Enter, 0.2);
    }

    protected virtual void Buy(Robot robot) { }
}

/// <summary>A home is bought, entered, and left again.</summary>
sealed class House : HouseStage
{
    protected override string Id => "CharacterHouseID4";

    protected override void Buy(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Accept"));
        PlayFor(robot, 0.6);
        robot.Picture("price");
        robot.Click(Robot.Find<Button>("Buy"));
        PlayFor(robot, 1);
        if (!Database.Instance.CharacterHouseInfo.Contains(Id)) throw new InvalidOperationException("The house was not sold.");
    }
}

sealed class Cafe : HouseStage
{
    protected override string Id => CharacterHouseSystem.Cafe;
}

/// <summary>Left by the menu: the street is as it was.</summary>
sealed class BurgerShop : HouseStage
{
    protected override string Id => CharacterHouseSystem.Burger;

    protected override void Leave(Robot robot, DriverMovementSystem feet)
    {
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.7);
        robot.Click(Robot.Find<Button>("Recover"));
    }
}

/// <summary>Driving alone, one reads at a door where it is open.</summary>
sealed class LockedHouse : WalkingStage
{
    public LockedHouse()
    {
        Step("Get out", GetOut);
        Step("Knock", robot =>
        {
            var door = Scenes.FindObject("Locked doors")!.Children.First();
            Scenes.Find<SolidWorld>()!.Harden(new(door.Position.X, door.Position.Z));
            var from = door.Position + door.Forward * 4;
            Walker.StandAt(WorldMap.Instance!.OnGround(new(from.X, from.Z)), Euler.From(door.Rotation).Y + 180);
            Feet.View.Behind(Euler.From(door.Rotation).Y + 180);
            robot.Wait(1);
            Hold(robot, 1.2f, KeyboardKey.W);
            robot.Wait(0.6f);
        });
    }
}
