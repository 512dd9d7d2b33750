using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Takes the time from a standing start to 100 km/h.</summary>
sealed class SprintPanel : Widget
{
    readonly UITimer timer = new();
    readonly Label goal = Say("to 100 km/h", TextStyles.Small, Colours.TextSoft, align: 0.5f), taken = Say("", TextStyles.Title, Colours.Gold);
    readonly Widget result;

    public SprintPanel()
    {
        // The clock goes on above it for whoever brakes.
        result = Row(Space.S, Small("0 to 100 km/h").Grow(), taken).Hidden();
        Contains(Screen(Top(Overlay(
            Card(Panes.Panel, Space.XL, Space.M, Column(0, Say("", TextStyles.Display, align: 0.5f).With(timer), goal, result)).Wide(360),
            At(1, 0, IconButton(Icons.Close, 40).Named("EndSprint").Does(() => Object.Active = false))))));
    }

    protected override void OnEnabled()
    {
        timer.OnReset();
        timer.AfterReal(0, timer.OnStartCO);
    }

    protected override void OnFrame()
    {
        (goal.Object.Active, result.Object.Active) = (timer.Taken is null, timer.Taken is not null);
        if (timer.Taken is { } seconds) taken.Text = $"{Words.Number(seconds, 2)} s";
        // Whoever gets out has other things in mind.
        if (!IsPossible) Object.Active = false;
    }

    /// <summary>It holds the car until it counts: in a race nobody could push it.</summary>
    public static bool IsPossible => !ThisPlayer.IsOut && !ThisPlayer.IsMeasured;
}
