using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class NewsTests : InterfaceTest
{
    readonly Toasts toasts = new();

    string Shown => string.Join(", ", toasts.Object.All<Label>().Select(label => label.Text.ToString()).Where(text => text.Length > 1));

    [Fact]
    public void Each_picture_opens_its_own_page()
    {
        NewsSheet sheet = new();
        Show(sheet);
        foreach (int page in (int[])[1, 0, 1])
        {
            sheet.Open(page);
            Player.Wait(0.3f);
            Assert.Equal(page, sheet.Object.All<Pager>().Single().Index);
            sheet.Object.Active = false;
            Player.Wait(0.1f);
        }
    }

    [Fact]
    public void The_credits_rest_under_the_hand_and_two_seconds_longer()
    {
        CreditsSheet sheet = new();
        Show(sheet);
        sheet.Object.Active = true;
        Player.Wait(2);
        var roll = sheet.Object.All<ScrollView>().Single();
        Player.Move(roll.InWindow().Centre);
        Player.Hold(true);
        Player.Wait(0.1f);
        float held = roll.Offset;
        Assert.True(held > 20);
        Player.Wait(4);
        Player.Hold(false);
        Player.Wait(1.8f);
        Assert.Equal(held, roll.Offset, 1f);
        Player.Wait(1);
        Assert.True(roll.Offset > held + 20);
    }

    [Fact]
    public void Urgent_news_go_first_and_equal_ones_are_counted()
    {
        Show(toasts);
        toasts.Show(Icons.Gift, "A gift", "It is yours");
        Player.Wait(0.2f);
        for (int i = 0; i < 3; i++) toasts.Show(Icons.Cash, "Cash", "For a clean drive");
        toasts.Show(Icons.Warning, "Police", "They are after you", rank: NewsRank.Urgent);
        Player.Wait(1);
        Assert.StartsWith("Police", Shown);
        Player.Wait(3.6f);
        Assert.StartsWith("Cash, For a clean drive, 3 x", Shown);
        Player.Wait(3.6f);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void Nobody_is_told_what_he_looks_at_by_now()
    {
        bool looks = false;
        Show(toasts);
        toasts.Show(Icons.Gift, "A gift", "It is yours");
        toasts.Show(Icons.Friends, "Greta", "wants to be your friend", rank: NewsRank.Late, isSeen: () => looks);
        Player.Wait(1);
        looks = true;
        Player.Wait(3.6f);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void News_lie_on_nothing_that_one_reads()
    {
        var headline = Build.Title("You have won").Anchored(Anchor.At(0.5f, 0) with { Offset = new(0, 130) });
        var task = Build.Panel(Build.Title("Park in the bay")).Sized(700, 180).Anchored(Anchor.At(0, 0) with { Offset = new(300, 36) });
        Show(Build.Overlay(headline, task, toasts));
        toasts.Show(Icons.Gift, "A gift", "It is yours");
        Player.Wait(1);
        var told = toasts.Object.All<Card>()[0].InWindow();
        foreach (var read in (Widget[])[headline, task])
            Assert.False(told.X < read.InWindow().Right && told.Right > read.Box.X && told.Y < read.Box.Bottom && told.Bottom > read.Box.Y);
    }

    /// <summary>As when a page closes, and the bar has the player's name again.</summary>
    [Fact]
    public void Both_halves_of_a_line_are_read_when_it_loses_its_room()
    {
        bool isNarrow = false;
        Toasts line = new() { IsLine = true };
        Show(Build.Row(0, line.Grow(), Build.Live(() => isNarrow, narrow => Build.Gap(narrow ? Canvas.Window.X - 300 : 0))));
        List<string> said = [];
        line.Show(Icons.Gift, "A car that you have looked at", "It costs half of its price until tonight");
        for (int i = 0; i < 70; i++)
        {
            Player.Wait(0.1f);
            isNarrow = true;
            string now = string.Join(", ", line.Object.All<Label>().Select(label => label.Text.ToString()).Where(text => text.Length > 1));
            if (now != said.LastOrDefault()) said.Add(now);
        }
        Assert.Equal(["A car that you have looked at", "It costs half of its price until tonight", ""], said[^3..]);
    }

    [Fact]
    public void What_was_reached_waits_for_a_question_and_is_told_as_one()
    {
        Show(toasts);
        new SceneObject("News").Add(new AchievementNews());
        Dialogs.Ask("Leave?", "The street stays", Build.ActionButton("Stay"));
        for (int i = 0; i < 3; i++) GameMissionManager.Reached.Raise(new($"{i}", "Win a race", 1, 1, "", ""));
        Player.Wait(3);
        Assert.Equal("", Shown);
        Dialogs.Close();
        Player.Wait(2.5f);
        Assert.StartsWith("3 missions reached", Shown);
    }
}
