using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The driving panel with a clock that runs down.</summary>
sealed class TestDrivePanel : Widget
{
    public TestDrivePanel()
    {
        KeysDrive = true;
        UIPropertiesSystem.Load();
        this.With(new Back(Ask));
        Contains(new DrivingPanel(), Screen(TopBar(Row(Space.M,
            Card(Panes.Hud, Space.L, Space.S, Row(Space.M, Picture(Icons.Stopwatch, 34),
                Say("", TextStyles.Title).Firm().Always(clock => clock.Text = AllCarsTestDrive.Instance?.formattedTime ?? ""))),
            Rest(),
            QuietButton("Back to the showroom", Icons.Back).Named("Finish").Does(Finish)))), new Toasts());
    }

    /// <summary>It was paid for.</summary>
    static void Ask() => Dialogs.Ask("End the test drive?", "The rest of your minute is lost.", QuietButton("Go on").Named("GoOn"),
        ActionButton("Back to the showroom").Does(Finish));

    static void Finish() => AllCarsTestDrive.Instance?.FinishButton();
}
