/*
 * Leads from the menu to the maps for free driving, then scrolls and points at a map by night. The
 * steps build on one another: Choose opens the page on which the other two scroll.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where one can drive.</summary>
sealed class Maps : Stage
{
    public Maps()
    {
        Step("Play", Choose);
        Step("More", robot =>
        {
            robot.Wheel(-14);
            robot.Wait(1);
        });
        Step("By night", robot =>
        {
            // Looks the button up again in each round, since scrolling moves it. It stops when the
            // centre is at 60 or more from the top, or after 30 rounds.
            for (int i = 0; i < 30 && Robot.Find<Button>(Constants.MetroCityMedium + " by night").InWindow().Centre.Y < 60; i++)
            {
                robot.Wheel(-2);
                robot.Wait(0.2f);
            }
            robot.Move(Robot.Find<Button>(Constants.MetroCityMedium + " by night").InWindow().Centre);
            robot.Wait(0.5f);
            robot.Picture("by-night");
        });
    }

    internal static void Choose(Robot robot)
    {
        robot.Wait(1);
        Prefstore.SetInt("SchoolOffered", 1);
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Free"));
        robot.Wait(1);
        // Whoever is new is asked whether he can drive.
        if (Scenes.FindAll<Button>().Exists(button => button.Object.Name == "School"))
        {
            // Closes the question and clicks Free once more, since the first click led to the
            // question and not to the maps.
            robot.Press(Raylib_cs.KeyboardKey.Escape);
            robot.Wait(1);
            robot.Click(Robot.Find<Button>("Free"));
            robot.Wait(1);
        }
        robot.Move(Robot.Find<Button>(Constants.MultiplayerSceneNight).InWindow().Centre);
        robot.Wait(0.5f);
    }

    public override void Open() => new MainMenu().Open();
}
