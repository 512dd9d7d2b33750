using System.Security.Cryptography;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Stages;

/// <summary>A new player signs in, and the first of thirty gifts waits.</summary>
sealed class DailyReward : Stage
{
    public DailyReward()
    {
        Step("Sign in", robot =>
        {
            for (int turn = 0; DailyRewardsPanel.Instance is not { Object.Shown: true } && turn < 1000; turn++)
            {
                // The game server answers in real time, however fast the frames are.
                Thread.Sleep(10);
                robot.Wait(0.03f);
            }
            robot.Wait();
            robot.Picture("offered");
        });
        Step("Claim", robot =>
        {
            robot.Click(Robot.Find<Button>("Claim"));
            robot.Wait(1);
        });
    }

    public override void Open()
    {
        PlatformAccount.Take(Convert.ToHexString(RandomNumberGenerator.GetBytes(16)));
        Boot.Start();
    }
}

/// <summary>What whoever wants to meet others reads while the game server is away.</summary>
sealed class NoInternet : Stage
{
    public NoInternet() => Step("Want to play online", robot =>
    {
        robot.Wait();
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Free ride"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait();
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>The game server does not let the account in.</summary>
sealed class Banned : Stage
{
    public Banned() => Step("Hear of it", robot =>
    {
        robot.Wait(3);
        Scenes.Find<PlayerManager>()!.banlandinPaneli!.Active = true;
        robot.Wait();
        robot.Picture("for-good");
        robot.Click(Robot.Find<Button>("All right"));
        Database.Instance.BanType = 1;
        Scenes.Find<PlayerManager>()!.bannedPanel!.BanEndDate = DateTime.UtcNow.AddDays(3);
        robot.Wait();
    });

    public override void Open() => Boot.Start();
}

/// <summary>Escape in the menu asks before the game ends.</summary>
sealed class Leaving : Stage
{
    public Leaving() => Step("Press Escape", robot =>
    {
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait();
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
