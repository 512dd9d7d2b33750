using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The clip that plays before anything else, here in full length.</summary>
sealed class IntroClip : Stage
{
    public IntroClip() => Step("Watch", robot =>
    {
        Scenes.Find<Film>()!.Play();
        for (int i = 1; i < 9; i++)
        {
            robot.Picture($"{i}");
            robot.Wait(0.12f);
        }
        robot.Wait(1);
    });

    public override void Open() => new SceneObject("Canvas").Put(new Canvas(0, Content.IntroClip.Film()));
}

/// <summary>The screen between two scenes, held in the middle of its work.</summary>
sealed class Loading : Stage
{
    public override bool Sounds => true;

    public Loading() => Step("Wait for the next tip", robot => robot.Wait(5));

    public override void Open()
    {
        GameScenes.Place(new() { SceneName = "Slow", DisplayName = "Zadu City", Description = "Evening by the sea" }, _ => { }, async progress =>
        {
            progress.Report(0.7f);
            await Task.Delay(60_000);
        });
        Boot.Start("Slow");
    }
}

/// <summary>From the start of the program to the main menu.</summary>
sealed class Menu : Stage
{
    public Menu() => Step("Arrive", robot =>
    {
        Arrival.In(Constants.Menu, robot);
        robot.Wait(2);
    });

    public override void Open() => Boot.Start();
}

/// <summary>From the menu onto the road.</summary>
sealed class Departure : Stage
{
    public Departure()
    {
        Step("Choose where to drive", robot =>
        {
            robot.Wait(2);
            Prefstore.SetInt("SchoolOffered", 1);
            robot.Click(Robot.Find<Button>("Play"));
            robot.Wait();
            robot.Click(Robot.Find<Button>("Free"));
            robot.Wait();
            robot.Picture("choice");
        });
        Step("Go", robot =>
        {
            robot.Click(Robot.Find<Button>(Constants.MultiplayerSceneDay));
            Arrival.In(Constants.MultiplayerSceneDay, robot);
            robot.Picture("cover");
            robot.Wait(3);
        });
    }

    public override void Open() => Scenes.Load(Constants.Menu);
}

/// <summary>Scenes are made beside the game, in real time, while a tour's clock runs faster.</summary>
static class Arrival
{
    const int Seconds = 120;

    public static void In(string scene, Robot robot)
    {
        for (long began = Environment.TickCount64; Scenes.Active.Name != scene;)
        {
            if (Environment.TickCount64 - began > Seconds * 1000) throw new TimeoutException($"'{scene}' does not open.");
            robot.Wait(0.02f);
            Thread.Sleep(2);
        }
    }
}
