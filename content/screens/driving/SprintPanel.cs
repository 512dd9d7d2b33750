using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Takes the time from a standing start to 100 km/h.</summary>
sealed class SprintPanel : Widget
{
    readonly UITimer timer = new();

    public SprintPanel() => Contains(Screen(Top(Card(Panes.Panel, Space.XL, Space.M, Column(0,
        Say("", TextStyles.Display, align: 0.5f).With(timer),
        Say("to 100 km/h", TextStyles.Small, Colours.TextSoft, align: 0.5f))).Wide(330))));

    protected override void OnEnabled()
    {
        timer.OnReset();
        timer.AfterReal(0, timer.OnStartCO);
    }

    /// <summary>Whoever gets out has other things in mind.</summary>
    protected override void OnFrame()
    {
        if (ThisPlayer.IsOut) Object.Active = false;
    }
}
