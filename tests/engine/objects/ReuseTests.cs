using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ReuseTests : WorldTest
{
    sealed class Bell : Component
    {
        public Signal Rung = new();

        protected override void OnStarted() => Rung += Own;
        void Own() { }
    }

    sealed class Panel(List<string> calls) : Component
    {
        public void Take(Bell bell, string name) => bell.Rung += () => calls.Add(name + Object.Name);
    }

    [Fact]
    public void A_reused_row_keeps_its_own_listeners_and_drops_those_of_its_last_user()
    {
        int heard = 0;
        var row = new SceneObject("Row");
        var bell = row.AddChild("Bell").Add<Bell>();
        bell.Rung += () => heard++;
        Reuse.Settle(row);
        World.Frame();
        var panel = new SceneObject("!").Add(new Panel(Calls));
        panel.Take(bell, "first");
        Reuse.Renew(row);
        panel.Take(bell, "second");
        bell.Rung.Raise();
        Expect("second!");
        Assert.Equal(1, heard);
    }
}
