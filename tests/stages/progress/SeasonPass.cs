using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The season of a player who has driven some errands. It is always the same one, twelve days before its end.</summary>
abstract class PassStage : TownStage
{
    /// <summary>Of all sets the first.</summary>
    const int Number = 372;

    protected override void Before() => Town.Ahead = PassSeasons.EndOf(Number) - new TimeSpan(12, 5, 20, 0) - DateTime.UtcNow;

    protected virtual int Points => 0;
    protected virtual int Gold => 800;

    protected sealed override void Show(Robot robot)
    {
        Database.Instance.Gold = Gold;
        Database.Instance.Save(true);
        for (int left = Points; left > 0; left -= 12) _ = API.EmitPassCompleteMission(new(Math.Min(left, 12)));
        Managers.PlayerManager.SaveUserData();
        PlayFor(robot, 0.5);
        Scenes.Find<Managers.PlayerManager>()!.LoadUserData();
        PlayFor(robot, 1);
        Press(robot, "Pass");
        // Gold brings an achievement, whose news stand before the level.
        PlayFor(robot, 4.5);
        Look(robot);
    }

    protected abstract void Look(Robot robot);

    protected static string Id(bool isGold, int no) => PassSeasons.IdOf(int.Parse(PassBaseInfos.Season), isGold, no);
}

/// <summary>Both rows, in the middle of a season and from its first day.</summary>
sealed class SeasonPass : PassStage
{
    protected override int Points => 250;

    protected override void Look(Robot robot)
    {
        robot.Picture("middle");
        var strip = Scenes.Find<GiftRows>()!.Object.GetBelow<ScrollView>()!;
        foreach (var (name, place) in (ReadOnlySpan<(string, float)>)[("second", 8 * 220), ("third", 16 * 220), ("end", 9999), ("begin", 0)])
        {
            strip.Jump(place);
            PlayFor(robot, 2.5);
            robot.Picture(name);
        }
    }
}

/// <summary>A sticker is a small feast, the tenth gift a large one.</summary>
sealed class PassClaim : PassStage
{
    protected override int Points => 330;

    protected override void Look(Robot robot)
    {
        robot.Click(Robot.Find<Button>(Id(false, 1)));
        PlayFor(robot, 0.35);
        robot.Picture("small");
        PlayFor(robot, 1);
        Scenes.Find<GiftRows>()!.Object.GetBelow<ScrollView>()!.Jump(7 * 220);
        PlayFor(robot, 1);
        robot.Click(Robot.Find<Button>(Id(false, 10)));
        PlayFor(robot, 0.8);
        robot.Picture("large");
        Press(robot, "FeastDone");
    }
}

/// <summary>From a gift that was taken to its tile in the workshop, and from tiles that wait for a season to their gifts.</summary>
sealed class PassWays : PassStage
{
    protected override int Points => 30;

    protected override void Look(Robot robot)
    {
        foreach (var _ in (ReadOnlySpan<int>)[1, 2])
        {
            robot.Click(Robot.Find<Button>(Id(false, 1)));
            PlayFor(robot, 2);
        }
        PlayFor(robot, 3);
        robot.Picture("sticker");
        Press(robot, "Spoilers");
        Below();
        Press(robot, "Slotted");
        PlayFor(robot, 3);
        robot.Picture("gift");
        robot.Click(Robot.Find<Button>(Id(true, 24)));
        PlayFor(robot, 1);
        robot.Picture("missing");
        Press(robot, "Back", "Characters", "Back", "Workshop", "Spoilers", "Giant");

        void Below()
        {
            foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(500);
            PlayFor(robot, 1);
        }
    }
}

/// <summary>Ten thousand gold for the second row: the question, and what glows then.</summary>
sealed class GoldTrack : PassStage
{
    protected override int Points => 170;
    protected override int Gold => 12_400;

    protected override void Look(Robot robot)
    {
        Press(robot, "OpenGoldRow");
        Press(robot, "Buy");
        PlayFor(robot, 1.5);
    }
}

/// <summary>The way to the next level for gold. Whoever goes on pressing the key takes his gift, and buys nothing dearer.</summary>
sealed class PassSkip : PassStage
{
    protected override int Points => 170;

    protected override void Look(Robot robot)
    {
        Press(robot, "SkipLevel");
        foreach (string after in (string[])["bought", "again", "and again"])
        {
            robot.Press(Raylib_cs.KeyboardKey.Enter);
            PlayFor(robot, 1.5);
            robot.Picture(after);
        }
        Press(robot, "OpenGoldRow");
    }
}

/// <summary>The season ends while one looks at it, and the next one begins.</summary>
sealed class PassOver : PassStage
{
    protected override int Points => 170;

    protected override void Look(Robot robot)
    {
        robot.Picture("before");
        Town.Ahead += new TimeSpan(12, 6, 0, 0);
        SafeDateTime.Trust(Town.GetUtcNow().UtcDateTime);
        PlayFor(robot, 2);
        PutOff(robot);
        PlayFor(robot, 2);
    }
}

/// <summary>What only the pass gives, on the tiles of each shop.</summary>
sealed class PassLock : PassStage
{
    protected override void Look(Robot robot)
    {
        Press(robot, "Back", "ProfilePass", "Back");
        robot.Picture("menu");
        Press(robot, "Workshop", "Wraps");
        foreach (var (shelf, place) in (ReadOnlySpan<(string, float)>)[("Horn", 1100), ("Rims", 1100), ("Decals", 2100)])
        {
            Press(robot, shelf);
            foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(place);
            PlayFor(robot, 2);
            robot.Picture(shelf + " below");
        }
        Press(robot, "Back", "Garage", "Walls");
        foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(1800);
        PlayFor(robot, 1);
        robot.Picture("Walls beyond");
        Press(robot, "Back", "Back", "Characters");
    }
}
