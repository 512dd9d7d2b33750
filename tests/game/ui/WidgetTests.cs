using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class WidgetTests : InterfaceTest
{
    BlurBackground Panel(string name)
    {
        var blur = new BlurBackground();
        Show(Overlay(Overlay().Named("bg"), Text(name)).With(blur));
        return blur;
    }

    static Snapshot? PictureOf(BlurBackground panel) => panel.Object.GetBelow<Blurred>(hiddenToo: true)?.Snapshot;

    [Fact]
    public void Panels_share_one_picture_until_the_last_closes_in_any_order()
    {
        var scripts = new SceneObject("Scripts");
        var shader = scripts.Add(new BlurShader());
        scripts.Add(new ScriptManager()).dict[BlurBackground.blur] = shader;
        var (a, b) = (Panel("a"), Panel("b"));
        var taken = PictureOf(a);
        Assert.Same(taken, PictureOf(b));
        a.Object.Active = false;
        Assert.Same(taken, PictureOf(b));
        Assert.Null(PictureOf(a));
        b.Object.DestroyNow();
        Assert.Equal(0, BlurBackground.currentlyOpenedPanelCount);
        a.Object.Active = true;
        Assert.NotNull(PictureOf(a));
        Assert.NotSame(taken, PictureOf(a));
    }

    [Fact]
    public void A_waiting_panel_counts_its_five_seconds_from_the_last_showing()
    {
        var panel = new SceneObject("Waiting");
        panel.Add(new WaitingHandler());
        World.Run(3);
        panel.Active = false;
        panel.Active = true;
        World.Run(4.9f);
        Assert.True(panel.Shown);
        World.Run(0.2f);
        Assert.False(panel.Shown);
    }
}
