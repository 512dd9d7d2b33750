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
