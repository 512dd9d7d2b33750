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
        Database.Instance.CharacterInfo = new(Character, ["Character_0", Character]);
        base.Open();
    }

    protected static void GetOut(Robot robot)
    {
        robot.Wait(1.5f);
        Hold(robot, 0.1f, KeyboardKey.U);
        for (int i = 0; !Feet.isCharacter && i < 100; i++) robot.Wait(0.1f);
        if (!Feet.isCharacter) throw new InvalidOperationException("He did not get out.");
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
            Hold(robot, 0.1f, KeyboardKey.U);
            for (int i = 0; i < 12; i++)
            {
                robot.Wait(0.35f);
                robot.Picture($"{i}");
            }
        });
        Step("Get in", robot =>
        {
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
            Hold(robot, 0.1f, KeyboardKey.C);
            Shot("punch", 0.2f, KeyboardKey.F);
            robot.Wait(0.5f);
            robot.Look(new(12, 0), 1);
            Shot("turned", 0.3f);
        });
    }
}
