using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The event of the week: how long it lasts, or when the next one begins. A click chooses its mode.</summary>
sealed class EventEntry : Widget
{
    static TrafficModeEventController? Event => TrafficModeEventController.Instance;

    public EventEntry() => Contains(new Button(Panes.Bare, 0, 6, Row(Space.M,
        Picture(Icons.Flag, 36, Colours.TextSoft),
        Column(0, Text("Traffic weekend"), Live(() => (QVSocketManager.alreadyConnected, Event?.isActive), now => now.alreadyConnected && Event is not null ? Time() : Small("No connection"))).Grow(),
        Live(() => Event is { HasDot: true }, has => has ? Count(1) : Gap()))) { IsBodiless = true }.Named("Event").Does(Choose));

    static Widget Time() => Small("").Always(line =>
    {
        if (Event is not { } now) return;
        var left = now.Left;
        string clock = $"{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}";
        line.Text = now.isActive
            ? left.Days > 1 ? $"Ends in {left.Days} days {clock}" : left.Days == 1 ? (Phrase)$"Ends in a day {clock}" : $"Ends in {clock}"
            : left.Days > 1 ? $"Starts in {left.Days} days {clock}" : left.Days == 1 ? (Phrase)$"Starts in a day {clock}" : $"Starts in {clock}";
    });

    public static void Choose()
    {
        if (Event is not { isActive: true } now)
        {
            Scenes.Find<Toasts>()?.Show(Icons.Flag, "Traffic weekend", "From Friday noon on many drive through the traffic together. The mode is open all week");
            return;
        }
        now.CloseModeNotification();
        Scenes.Find<ModeButtonUI>()?.ChangeMode((int)PlayMode.OnlineTrafficDriving);
        Scenes.Find<Toasts>()?.Show(Icons.Lights, "Traffic", "Press PLAY to meet the others");
    }
}
