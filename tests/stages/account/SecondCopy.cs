using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The game is opened beside itself: what the second player reads.</summary>
sealed class SecondCopy : Stage
{
    static PlayerFolder? first;

    public SecondCopy() => Step("Hear of it", robot =>
    {
        for (int turn = 0; turn < 40 && Scenes.Active.Name != Constants.Menu; turn++) robot.Wait(0.5f);
        robot.Wait(1);
        robot.Picture("told");
        robot.Click(Robot.Find<Button>("All right"));
        robot.Wait(1);
        first?.Dispose();
        PlayerFolder.Current?.Dispose();
        PlayerFolder.Current = null;
    });

    public override void Open()
    {
        string folder = Directory.CreateTempSubdirectory("quarv-drive").FullName;
        first = PlayerFolder.Next(folder);
        PlayerFolder.Current = PlayerFolder.Next(folder);
        Boot.Start();
    }
}
