using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Keys for what this car has not, or cannot do now. What they say leaves the mirrors free.</summary>
sealed class SilentKeys : DrivingStage
{
    public SilentKeys()
    {
        Hold("Mirrors", 0.1f, KeyboardKey.M);
        foreach (var key in (KeyboardKey[])[KeyboardKey.G, KeyboardKey.J, KeyboardKey.X, KeyboardKey.O])
            Step($"{key}", robot =>
            {
                Hold(robot, 0.1f, key);
                robot.Wait(1);
                robot.Picture($"{key}");
                robot.Wait(3.5f);
            });
    }
}
