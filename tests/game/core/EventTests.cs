using Quarv.Engine;

namespace Quarv.Tests;

public class EventTests : WorldTest
{
    [Fact]
    public void An_event_calls_the_last_listener_first_and_bears_changes()
    {
        GameEvent honk = new();
        GameEventListener Listen(string name)
        {
            var listener = new SceneObject(name).Add(new GameEventListener { Event = honk });
            listener.Response += () => Calls.Add(name);
            return listener;
        }
        GameEventListener a = Listen("a"), b = Listen("b"), c = Listen("c");
        honk.Raise();
        Expect("c b a");

        a.Enabled = false;
        a.Enabled = true;
        honk.RegisterListener(a);
        honk.Raise();
        Expect("a c b");

        a.Response += () => (b.Enabled, c.Enabled) = (false, false);
        honk.Raise();
        Expect("a");

        bool added = false;
        a.Response += () => { if (!added) Listen("d"); added = true; };
        honk.Raise();
        Expect("a");
        honk.Raise();
        Expect("d a");
    }

    [Fact]
    public void A_reference_follows_its_own_value_or_the_shared_one()
    {
        var shared = IntVariable.CreateInstance(5);
        var own = new IntReference { GlobalVariable = shared, LocalValue = 2 };
        var following = new IntReference(usingGlobal: true) { GlobalVariable = shared };
        own.Value = 3;
        following.Value = 6;
        Assert.Equal((3, 6, 6), (own.Value, following.Value, shared.Value));

        var unset = new IntReference(usingGlobal: true);
        unset.Value = 9;
        Assert.Equal(0, unset.Value);
    }

    [Fact]
    public void A_run_time_variable_begins_without_what_content_gave_it()
    {
        Assets.Add("Data/Friend", () => new StringVariable { Value = "nobody", RunTimeOnlySet = true });
        Assert.Null(Assets.Load<StringVariable>("Data/Friend")!.Value);
    }
}
