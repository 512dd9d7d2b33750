/*
 * Races widgets against hand-written drawing, and a list of 5,000 rows against one of 50. Run
 * makes one window, painter and target and hands both races a function that wraps their drawing in
 * Draw. Show puts a widget on a canvas and lays it out once; after that each timed call runs
 * Update, where it needs input and layout, and then draws.
 */
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Bench;

/// <summary>Widgets against a bare loop that draws the same, and long lists against short ones.</summary>
static class ListRaces
{
    const int Width = 640, Height = 360;

    public static void Run()
    {
        using var window = new GameWindow(Width, Height, "Bench");
        var painter = new Painter(new Sheet(), new Backdrop(Width, Height));
        var target = Raylib.LoadRenderTexture(Width, Height);
        Elements(work => Draw(target, painter, work), painter);
        Lists(work => Draw(target, painter, work), painter);
    }

    static void Elements(Action<Action> draw, Painter painter)
    {
        const int Count = 500;
        var canvas = Show(new Grid(20, 4, [.. Enumerable.Range(0, Count).Select(i => new Button(Panes.Raised, 6, 0, Strong($"{i}")))]));
        // Show has already laid the canvas out, so the boxes are final here. The bare loop draws
        // at these places and pays for no layout.
        var boxes = canvas.Object.All<Button>().Select(button => button.Box).ToArray();
        string[] texts = Enumerable.Range(0, Count).Select(i => $"{i}").ToArray();
        Action bare = () =>
        {
            for (int i = 0; i < Count; i++)
            {
                painter.On(Panes.Raised, boxes[i]);
                painter.Text(texts[i], boxes[i].X + 6, boxes[i].Centre.Y, TextStyles.Strong, Colours.Text);
            }
        };
        Action widgets = () => canvas.Paint(painter);
        Race.Run($"{Count} buttons with a text", Count,
            ("bare loop that draws the same quads and letters", () => draw(bare)),
            ("widgets: input, hooks, layout, drawing", () =>
            {
                Update();
                draw(widgets);
            }));
        // World.Frame in Update runs for the whole world, so a canvas left behind would add its
        // cost to the lists.
        canvas.Object.DestroyNow();
    }

    static void Lists(Action<Action> draw, Painter painter)
    {
        var canvases = new[] { 50, 5000 }.Select(count =>
        {
            string[] names = [.. Enumerable.Range(0, count).Select(i => $"Player {i}")];
            return Show(List(() => names, 60, slot => new Button(Panes.Raised, 6, 0, Strong("").Always(label => label.Text = slot.Item))));
        }).ToArray();
        Race.Run("A list that moves on by three rows a frame", 1, [.. canvases.Select((canvas, i) =>
        {
            var (list, at) = (canvas.Object.GetBelow<ScrollView>(hiddenToo: true)!, 0f);
            Action paint = () => canvas.Paint(painter);
            return (i == 0 ? "50 rows" : "5,000 rows", (Action)(() =>
            {
                // Only the canvas under test stays active, or each way would also pay for the
                // other's list.
                foreach (var other in canvases) other.Object.Active = other == canvas;
                // Three rows are 198, so a row takes 66. The place runs 0, 198, up to 2178, and
                // then 2376 wraps to 76. Both lists thus scroll over the same stretch, which the
                // 50 rows are long enough for.
                list.Jump(at = (at + 198) % 2300);
                Update();
                draw(paint);
            }));
        })]);
        foreach (var canvas in canvases) canvas.Object.DestroyNow();
    }

    static Canvas Show(Widget widget)
    {
        var canvas = new SceneObject("Bench").Put(new Canvas(0, widget));
        Update();
        return canvas;
    }

    static void Update()
    {
        Hand.Play(new InputFrame(new Vector2(100, 100)));
        World.Frame();
        Canvas.FitAll();
    }

    /// <summary>
    /// The painter begins and ends inside the texture mode, so that what it draws lands in the
    /// target and not in the window.
    /// </summary>
    static void Draw(RenderTexture2D target, Painter painter, Action draw)
    {
        Raylib.BeginTextureMode(target);
        painter.Begin(Canvas.Scale);
        draw();
        painter.End();
        Raylib.EndTextureMode();
    }
}
