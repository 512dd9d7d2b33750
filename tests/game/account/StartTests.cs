using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public class StartTests : WorldTest
{
    public StartTests() => Prefstore.Store = new();

    static bool Start(float seconds)
    {
        World.Begin();
        bool crashed = false;
        var guard = new AppStartCrashDetection();
        guard.Crashed += () => crashed = true;
        new SceneObject("Guard").Add(guard);
        for (float time = 0; time < seconds; time += 0.5f) World.Frame(0.5f);
        return crashed;
    }

    [Fact]
    public void A_run_that_died_early_is_noticed_by_the_next_one_and_by_no_other()
    {
        Assert.False(Start(11));
        Assert.False(Start(5));
        Assert.True(Start(11));
        Assert.False(Start(5));
        World.Quitting.Raise();
        Assert.False(Start(5));
    }

    [Theory]
    [InlineData(3, true), InlineData(-1, false)]
    public void A_ban_for_a_while_lasts_until_its_end_and_is_told_at_the_start(int days, bool lasts)
    {
        Database.Instance.BanType = 1;
        ExternalDatabase.Instance.BanEndDate = DateTime.Now.AddDays(days).ToString("O");
        var until = Strong("");
        SceneObject notice = new("Notice") { Active = false };
        new SceneObject("Account").Add(new BannedPanel { notice = notice, timeText = until });
        World.Frame();
        Assert.Equal((lasts, !lasts), (notice.Active, RLobbyChat.MayWrite));
        Assert.NotEqual("", until.Text.Said);
    }

    [Fact]
    public void Each_answer_of_a_dialog_acts_and_closes_it()
    {
        var (yes, no) = (Button("Yes"), Button("No"));
        var box = new DialogBox { Yes = yes, No = no };
        var place = new SceneObject("Dialog") { Active = false };
        place.Put(new Canvas(0, Row(yes, no)));
        place.Add(box);
        box.Show(() => Calls.Add("old"), null, null, null);
        box.Show(() => Calls.Add("yes"), () => Calls.Add("no"), null, "Sure?");
        World.Frame();
        yes.Press();
        Assert.False(place.Active);
        no.Press();
        Expect("yes");

        var events = new DialogBoxEvents();
        events.No += () => Calls.Add("wired");
        box.Show(events);
        World.Frame();
        no.Press();
        Expect("wired");
    }
}
