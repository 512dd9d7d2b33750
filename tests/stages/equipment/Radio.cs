using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The radio while driving: switched on by its key, then another track from its page.</summary>
sealed class Radio : DrivingStage
{
    public override bool Sounds => true;

    public Radio()
    {
        Step("Switch on", robot =>
        {
            Hold(robot, 0.1f, KeyboardKey.R);
            UntilLoaded(robot);
            Hold(robot, 4, KeyboardKey.W);
            robot.Picture("title");
        });
        Step("Another track", robot =>
        {
            UsePhone(robot, "Radio");
            robot.Wait();
            robot.Click(Robot.Find<Button>("Next track"));
            UntilLoaded(robot);
            robot.Wait(6);
        });
    }

    /// <summary>Its songs are made beside the game, by the clock on the wall.</summary>
    static void UntilLoaded(Robot robot)
    {
        for (int i = 0; i < 3000 && RadioSystem.Instance!.IsLoading; i++)
        {
            Thread.Sleep(20);
            robot.Wait(0.01f);
        }
    }
}
