/*
 * Holds the common ground of the stages on foot, and several of them. WalkingStage chooses the
 * character before the drive opens, and offers the walker and a GetOut that returns only once he
 * stands beside the car. The subclasses queue their steps in their constructors; the steps run
 * later, in that order, when Feet and Walker exist. They mostly start with GetOut, then hold keys
 * for a measured time and take a picture of the result.
 */
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player has left his car in the ocean city.</summary>
abstract class WalkingStage : DrivingStage
{
    protected static DriverMovementSystem Feet => DriverMovementSystem.instance!;
    protected static ThirdPersonController Walker => Feet.Walker!;

    protected virtual string Character => "Character_0";

    public override void Open()
    {
        // Must precede base.Open, so that the choice is made before the stage is set up.
        Database.Instance.CharacterInfo = new(Character, ["Character_0", Character]);
        base.Open();
    }

    protected static void GetOut(Robot robot)
    {
        robot.Wait(1.5f);
        Hold(robot, 0.1f, KeyboardKey.U);
        // Polls for at most 100 rounds of 0.1, or 10 seconds, then throws, so that later steps do
        // not steer a car when they mean to steer legs.
        for (int i = 0; !Feet.isCharacter && i < 100; i++) robot.Wait(0.1f);
        if (!Feet.isCharacter) throw new InvalidOperationException("He did not get out.");
        robot.Wait(2.5f);
    }
}

/// <summary>Out of a rolling car, once round it, and in again.</summary>
sealed class GetOut : WalkingStage
{
    public GetOut()
    {
        Hold("Drive", 3, KeyboardKey.W);
        Step("Get out", robot =>
        {
            // The car still rolls from the step before. The inherited GetOut would wait first and
            // show nothing; this takes 12 pictures over 4.2 seconds instead.
            Hold(robot, 0.1f, KeyboardKey.U);
            for (int i = 0; i < 12; i++)
            {
                robot.Wait(0.35f);
                robot.Picture($"{i}");
            }
        });
        Step("Get in", robot =>
        {
            // D leads him round until the game offers the door, for at most 40 holds, or 4
            // seconds. If there is no such UI, the loop does not run at all.
            for (int i = 0; DriverMovementUISystem.Instance is { enterCarButton: false } && i < 40; i++) Hold(robot, 0.1f, KeyboardKey.D);
            robot.Picture("beside");
            Hold(robot, 0.1f, KeyboardKey.U);
            robot.Wait(0.5f);
            robot.Picture("door");
            robot.Wait(2);
        });
        Hold("Drive on", 2, KeyboardKey.W);
    }
}

/// <summary>All that legs can do, seen from behind.</summary>
sealed class Walk : WalkingStage
{
    public Walk()
    {
        Step("Get out", GetOut);
        Step("Walk", robot =>
        {
            // The picture follows right on the hold, so the seconds choose the moment of the
            // movement: 0.35 is meant to catch the jump and 0.55 more the landing.
            void Shot(string name, float seconds, params KeyboardKey[] keys)
            {
                Hold(robot, seconds, keys);
                robot.Picture(name);
            }
            Shot("stand", 1);
            Shot("run", 1.2f, KeyboardKey.W);
            Shot("sprint", 1.6f, KeyboardKey.W, KeyboardKey.LeftShift);
            Shot("left", 0.8f, KeyboardKey.A);
            Shot("jump", 0.35f, KeyboardKey.W, KeyboardKey.Space);
            Shot("landed", 0.55f, KeyboardKey.W);
            Shot("roll", 0.4f, KeyboardKey.W, KeyboardKey.LeftControl);
            robot.Wait(1);
            Shot("crouch", 0.1f, KeyboardKey.C);
            Shot("creep", 1, KeyboardKey.W);
            // C goes down a second time to end the crouch, so that the punch is thrown standing.
            Hold(robot, 0.1f, KeyboardKey.C);
            Shot("punch", 0.2f, KeyboardKey.F);
            robot.Wait(0.5f);
            robot.Look(new(12, 0), 1);
            Shot("turned", 0.3f);
        });
    }
}

/// <summary>Through his own eyes: ahead, aside, back, and down at his feet.</summary>
sealed class FirstPerson : WalkingStage
{
    public FirstPerson()
    {
        Step("Get out", GetOut);
        Step("Own eyes", robot =>
        {
            Hold(robot, 0.1f, KeyboardKey.V);
            Hold(robot, 1, KeyboardKey.W);
            robot.Picture("ahead");
            robot.Look(new(0, 16), 1);
            robot.Picture("down");
            robot.Look(new(0, -16), 0.7f);
            Hold(robot, 0.1f, KeyboardKey.V);
            robot.Wait(1);
            Hold(robot, 0.7f, KeyboardKey.A);
            robot.Picture("behind");
            Hold(robot, 0.1f, KeyboardKey.V);
            robot.Wait(1);
        });
        Hold("Aside", 0.6f, KeyboardKey.D);
    }
}

/// <summary>Off the quay, along it, under water, and up again.</summary>
sealed class Swim : WalkingStage
{
    public Swim()
    {
        Step("Get out", GetOut);
        Step("Jump in", robot =>
        {
            var map = WorldMap.Instance!;
            var shore = FindQuay(map);
            Scenes.Find<SolidWorld>()!.Harden(new(shore.Position.X, shore.Position.Z));
            Walker.StandAt(shore.Position, Euler.From(shore.Rotation).Y);
            Feet.View.Behind(Euler.From(shore.Rotation).Y);
            robot.Wait(0.5f);
            robot.Picture("quay");
            Hold(robot, 1.2f, KeyboardKey.W, KeyboardKey.Space);
            robot.Picture("falls");
            robot.Wait(1.5f);
            robot.Picture("treads");
            Hold(robot, 2.5f, KeyboardKey.W);
            robot.Picture("crawls");
            Hold(robot, 1.2f, KeyboardKey.W, KeyboardKey.C);
            robot.Picture("dives");
            Hold(robot, 1.5f, KeyboardKey.S);
            // He backs towards the quay until the ladder has him, for at most 60 holds of 0.2, or
            // 12 seconds. The check at the end tells whether he really got out.
            for (int i = 0; i < 60 && !Walker.isLadder; i++) Hold(robot, 0.2f, KeyboardKey.S);
            for (int i = 0; i < 4; i++)
            {
                robot.Wait(0.45f);
                robot.Picture($"climbs-{i}");
            }
            robot.Wait(0.5f);
            // Fails the stage if he still swims or is more than half a unit below zero, as
            // pictures alone would not.
            if (Walker.IsSwimming || Walker.Object.Position.Y < -0.5f)
                throw new InvalidOperationException($"He did not get out, but is at {Walker.Object.Position}.");
        });
    }

    /// <summary>Land with the sea before it.</summary>
    static Pose FindQuay(WorldMap map)
    {
        bool Wet(float x, float z) => map.Layout.IsWater(new(x, z));
        // Wants land at z and z + 10 and water at z - 6 and z - 40. With water below z = 100, z =
        // 96 is wet and z = 100 fits, so he is put at 101, turned by 180 to face the sea.
        for (float x = 0; x < 900; x += 30)
            for (float z = -900; z < 900; z += 4)
                if (!Wet(x, z) && !Wet(x, z + 10) && Wet(x, z - 6) && Wet(x, z - 40))
                    return new(map.OnGround(new(x, z + 1)), Euler.ToRotation(new(0, 180, 0)), Vector3.One);
        throw new InvalidOperationException("There is no quay.");
    }
}

/// <summary>The panel of dances, and some of them before the shops.</summary>
sealed class Dances : WalkingStage
{
    public override void Open()
    {
        // Gold and dances are set before base.Open, as the character is. The numbers are those the
        // step below clicks first.
        Database.Instance.Gold = 5000;
        Database.Instance.CharacterCustomizationInfos = new() { ["Character_0"] = new() { characterBuyedItems = { ["Dance"] =
            [.. new[] { 0, 2, 4, 12 }.Select(number => CharacterEmotePriceInfo.Key + number)] } } };
        base.Open();
    }

    public Dances()
    {
        Step("Get out", GetOut);
        Step("Dance", robot =>
        {
            Hold(robot, 0.1f, KeyboardKey.G);
            robot.Wait(0.5f);
            foreach (int dance in (int[])[0, 2, 4, 12])
            {
                robot.Click(Robot.Find<Button>(CharacterEmotePriceInfo.Key + dance));
                robot.Wait(1.4f);
                robot.Picture($"{dance}");
            }
            // Number 11 is not among the dances he owns, so this click ends the stage on how the
            // panel answers to that.
            robot.Click(Robot.Find<Button>(CharacterEmotePriceInfo.Key + 11));
            robot.Wait(0.5f);
        });
    }
}
