using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Bench;

/// <summary>The phone over the road: closed against the row of buttons that would do the same, and open against whole frames of a city.</summary>
static class HudBench
{
    static readonly Icon[] row = [Icons.Radio, Icons.Photo, Icons.Stopwatch, Icons.Eye, Icons.Pencil, Icons.Pause];

    const int Rounds = 12, Settles = 12, Frames = 20;

    static int frame;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        LevelLaunch.FreeDrive();
        _ = Scenes.Load("Gameplay");
        Play(window, 60);
        var corner = Scenes.Find<CornerPanel>()!;
        var buttons = corner.Object.Parent!.Put(Screen(TopRight(new AtHand(Row([.. row.Select(icon => HudButton(icon).Hinted("Button"))])))));
        Compare(window, "The driving display", "six buttons in a row", "the phone, closed",
            isPhone => (buttons.Object.Active, corner.Object.Active) = (!isPhone, isPhone));

        World.Begin();
        LevelLaunch.FreeDrive();
        BenchScene.Open(BenchScene.Name);
        Play(window, 60);
        var phone = Scenes.Find<Phone>()!;
        Compare(window, "The city", "the phone closed", "the phone open", isOut =>
        {
            if (phone.IsOpen != isOut) phone.Toggle();
        });
    }

    /// <summary>In turns, and the usual cost of each. Processor time is counted: other work of the machine meets both alike.</summary>
    static void Compare(GameWindow window, string title, string first, string second, Action<bool> change)
    {
        using var game = Process.GetCurrentProcess();
        List<double>[] costs = [[], []];
        for (int i = 0; i < 2 * Rounds; i++)
        {
            change(i % 2 == 1);
            Play(window, Settles);
            game.Refresh();
            var before = game.TotalProcessorTime;
            Play(window, Frames);
            game.Refresh();
            costs[i % 2].Add((game.TotalProcessorTime - before).TotalMilliseconds / Frames);
        }
        double[] usual = [.. costs.Select(cost => cost.Order().ElementAt(Rounds / 4))];
        Console.WriteLine($"\n{title}, 640x360\n  {1,6:0.000} x  {usual[0],8:0.00} ms of processors  {first}\n  {usual[1] / usual[0],6:0.000} x  {usual[1],8:0.00} ms  {second}");
    }

    /// <summary>The mouse moves, so that all controls stay.</summary>
    static void Play(GameWindow window, int frames)
    {
        for (int i = 0; i < frames; i++) window.Frame(new(new Vector2(320 + frame++ % 2, 150)), 1 / 30f);
    }
}
