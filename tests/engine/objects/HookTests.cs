using Quarv.Engine;

namespace Quarv.Tests;

public class HookTests : WorldTest
{
    sealed class Probe : Component
    {
        public required string Name { get; init; }
        public required List<string> Calls { get; init; }
        public Action<string>? Also { get; set; }

        void Note(string hook)
        {
            Calls.Add(Name + hook);
            Also?.Invoke(hook);
        }

        protected override void OnCreated() => Note("+created");
        protected override void OnEnabled() => Note("+enabled");
        protected override void OnStarted() => Note("+started");
        protected override void OnStep() => Note(".step");
        protected override void OnFrame() => Note(".frame");
        protected override void OnLateFrame() => Note(".late");
        protected override void OnDisabled() => Note("-disabled");
        protected override void OnDestroyed() => Note("-destroyed");
    }

    Probe On(SceneObject place, string name, Action<string>? also = null) =>
        place.Add(new Probe { Name = name, Calls = Calls, Also = also });

    [Fact]
    public void A_tree_runs_its_hooks_in_order()
    {
        Template template = new("Tree", root =>
        {
            On(root, "a");
            On(root.AddChild("Child"), "b");
            Expect("");
        });
        var tree = template.Create();
        Expect("a+created b+created a+enabled b+enabled");
        World.Frame(Clock.Step);
        Expect("a+started b+started a.step b.step a.frame b.frame a.late b.late");
        tree.Active = false;
        World.Frame();
        tree.Active = true;
        Expect("a-disabled b-disabled a+enabled b+enabled");
        tree.Destroy();
        Expect("");
        World.Frame(0);
        Expect("a.frame b.frame a.late b.late a-disabled b-disabled b-destroyed a-destroyed");
        World.Frame();
        Expect("");
    }

    [Fact]
    public void What_is_stored_hidden_is_created_when_first_shown()
    {
        SceneObject place = new("Place") { Active = false };
        var probe = On(place, "a");
        World.Frame();
        Expect("");
        probe.Enabled = false;
        place.Active = true;
        Expect("a+created");
        probe.Enabled = true;
        Expect("a+enabled");
    }

    [Fact]
    public void Hooks_may_change_what_runs()
    {
        SceneObject a = new("A"), b = new("B"), c = new("C");
        Probe last = null!;
        On(a, "a", hook =>
        {
            if (hook != ".frame") return;
            b.Active = false;
            last.Destroy();
            On(a, "new");
            a.DestroyNow();
        });
        On(b, "b");
        last = On(c, "c");
        World.Frame(0);
        Calls.RemoveAll(call => !call.EndsWith(".frame"));
        Expect("a.frame c.frame");
        World.Frame(0);
        Expect("");
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_faulty_component_does_not_stop_the_others()
    {
        On(new("A"), "a", hook => throw new InvalidOperationException(hook));
        On(new("B"), "b");
        World.Frame(0);
        Expect("a+created a+enabled b+created b+enabled a+started b+started a.frame b.frame a.late b.late");
        Assert.Equal(5, TakeErrors().Length);
    }

    [Fact]
    public void A_frame_takes_the_physics_steps_that_are_due()
    {
        List<float> steps = [];
        World.Stepping += () => steps.Add(Clock.Delta);
        World.Frame(0.05f);
        Assert.Equal([0.02f, 0.02f], steps);
        Assert.Equal(0.05f, Clock.Delta);
        Assert.Equal(0.5f, Clock.Blend, tolerance: 0.001f);
        World.Frame(3);
        Assert.Equal(2 + 5, steps.Count);
    }
}
