using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class PageTests : InterfaceTest
{
    static Widget Fails() => throw new InvalidOperationException("There is no such car.");

    [Fact]
    public void A_page_with_a_row_that_fails_takes_nothing_else_along()
    {
        var wayBack = Overlay();
        Show(Overlay(new Cover(List(() => (int[])[1], 50, _ => Fails()).Sized(100, 100)), wayBack));
        Assert.Contains("There is no such car.", Assert.Single(TakeErrors()));
        Assert.Equal(Canvas.Window, wayBack.Box.Size);
    }

    [Fact]
    public void A_page_that_can_not_be_drawn_takes_nothing_else_along()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        using GameWindow window = new(64, 64, "Pages");
        Canvas.SetWindow(1920, 1080);
        int drawn = 0;
        Show(Overlay(new Cover(new Drawing(10, 10, (_, _) => Fails())), new Drawing(10, 10, (_, _) => drawn++)));
        window.Draw();
        window.Draw();
        Assert.Contains("There is no such car.", Assert.Single(TakeErrors()));
        Assert.Equal(2, drawn);

        int painted = 0;
        var screen = new SceneObject("Screen").Add(new PaintedScreen(new(8, 8), (_, _) =>
        {
            painted++;
            Fails();
        }));
        try
        {
            window.Draw();
            Player.Wait(0.2f);
            window.Draw();
        }
        finally { screen.DestroyNow(); }
        Assert.Contains("The picture on 'Screen'", Assert.Single(TakeErrors()));
        Assert.Equal((2, 4), (painted, drawn));
    }
}
