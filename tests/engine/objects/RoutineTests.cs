using Quarv.Engine;

namespace Quarv.Tests;

public class RoutineTests : WorldTest
{
    sealed class Host : Component;

    readonly Host host;

    // Not a field initialiser: those run before the base class has made the world.
    public RoutineTests() => host = new SceneObject("Host").Add<Host>();

    [Fact]
    public void Each_wait_ends_at_its_moment()
    {
        World.Drawing += () => Calls.Add("draw");
        async Routine Note(string name, Wait wait)
        {
            await wait;
            Calls.Add(name);
        }
        bool open = false;
        host.Run(Note("frame", Wait.Frame));
        host.Run(Note("step", Wait.Step));
        host.Run(Note("drawn", Wait.Drawn));
        host.Run(Note("test", Wait.Until(() => open)));
        host.Run(Note("game", Wait.Seconds(0.03f)));
        host.Run(Note("real", Wait.RealSeconds(0.03f)));
        Clock.Scale = 0;
        World.Frame(0.02f);
        Expect("frame draw drawn");
        World.Frame(0.02f);
        Expect("real draw");
        Clock.Scale = 1;
        open = true;
        World.Frame(0.02f);
        Expect("step test draw");
        World.Frame(0.02f);
        Expect("game draw");
    }

    [Fact]
    public void Runs_at_once_to_its_first_wait_and_lasts_at_least_a_frame()
    {
        async Routine Count()
        {
            for (int i = 0; ; i++)
            {
                Calls.Add($"{i}");
                await Wait.Seconds(0);
            }
        }
        host.Run(Count);
        Expect("0");
        World.Frame();
        Expect("1");
    }

    [Fact]
    public void Ends_when_hidden_but_not_when_switched_off()
    {
        async Routine Hide()
        {
            await Wait.Frame;
            await Inner();
            Calls.Add("never");
        }
        async Routine Inner()
        {
            await Wait.Frame;
            host.Object.Active = false;
            Calls.Add("step finishes");
            await Wait.Frame;
            Calls.Add("never");
        }
        var routine = host.Run(Hide);
        host.Enabled = false;
        World.Frame();
        World.Frame();
        host.Object.Active = true;
        World.Run(0.1f);
        Expect("step finishes");
        Assert.False(routine.Running);
    }

    [Fact]
    public void What_a_test_awaits_comes_back_to_the_world() => Assert.IsType<MainThread>(SynchronizationContext.Current);

    [Fact]
    public void What_a_world_awaits_ends_with_it()
    {
        TaskCompletionSource answer = new();
        async Task Hear()
        {
            await answer.Task;
            Calls.Add("late");
        }
        World.Frame();
        _ = Hear();
        World.Begin();
        answer.SetResult();
        World.Frame();
        Assert.Empty(Calls);
    }

    [Fact]
    public void Awaits_others_and_hears_their_errors()
    {
        async Routine Fail()
        {
            await Wait.Frame;
            throw new TimeoutException();
        }
        async Routine Outer()
        {
            try { await Fail(); }
            catch (TimeoutException) { Calls.Add("caught"); }
            Calls.Add(await Task.Run(() => "answer"));
            await Fail();
        }
        var outer = host.Run(Outer);
        while (outer.Running) World.Frame();
        Expect("caught answer");
        Assert.Contains("TimeoutException", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Forgotten_ones_are_reported()
    {
        async Routine Wave() => await Wait.Frame;
        _ = Wave();
        World.Frame();
        Assert.Contains("Wave", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Goes_on_when_what_another_component_runs_is_cut_off()
    {
        var door = new SceneObject("Door").Add<Host>();
        async Routine Open()
        {
            Calls.Add("opening");
            await Wait.Seconds(10);
            Calls.Add("never");
        }
        async Routine Enter()
        {
            await door.Run(Open).End;
            Calls.Add("inside");
        }
        host.Run(Enter);
        door.Object.Destroy();
        World.Frame();
        Expect("opening");
        World.Frame();
        Expect("inside");
    }

    [Fact]
    public void Planned_calls_repeat_and_are_taken_back_by_method()
    {
        void Tick() => Calls.Add("tick");
        void Tock() => Calls.Add("tock");
        host.After(0.1f, Tick, every: 0.1f);
        host.After(0.15f, Tock);
        host.After(0.15f, Tock);
        host.StopRoutines();
        World.Run(0.21f);
        Expect("tick tock tock tick");
        host.Cancel(Tick);
        World.Run(1);
        Expect("");
    }

    [Fact]
    public void A_repeated_call_keeps_time()
    {
        int ticks = 0;
        host.After(0.1f, () => ticks++, every: 0.1f);
        World.Run(60.05f);
        Assert.Equal(600, ticks);
    }

    async Routine Blink()
    {
        await Wait.Seconds(1);
        Calls.Add("blink");
    }

    async Routine Wink(string name)
    {
        await Wait.Seconds(1);
        Calls.Add(name);
    }

    [Fact]
    public void Is_stopped_by_the_name_of_its_method()
    {
        host.Run(Blink);
        host.Run(Wink("a"));
        host.Run(Wink("b"));
        host.StopRoutines(nameof(Wink));
        World.Run(1.1f);
        Expect("blink");
    }

    [Fact]
    public void What_follows_a_promise_runs_as_soon_as_it_is_kept()
    {
        SynchronizationContext.SetSynchronizationContext(new MainThread());
        TaskCompletionSource<int> answer = new();
        async Routine Hear() => Calls.Add($"{await answer.Task}");
        host.Run(Hear);
        answer.SetResult(7);
        Expect("7");
    }
}
