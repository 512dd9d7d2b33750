using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Lays the result over the road when a level has ended, and takes it away when one goes on.</summary>
sealed class LevelEnd : Widget
{
    /// <summary>Seconds in which the car is seen to come to a stand.</summary>
    const float Patience = 1.1f;

    bool ended;

    static StartPointScript? Level => StartPointScript.Instance;
    Widget? Result { get => field.Live(); set; }

    protected override void OnFrame()
    {
        bool over = Level is { IsOver: true };
        if (over == ended) return;
        ended = over;
        Cancel(Show);
        Result?.Object.Destroy();
        if (!over) return;
        Sound.Play(Assets.Load<Clip>(Level!.PlayerWon ? "Sounds/menu/win" : "Sounds/menu/error"));
        AfterReal(Patience, Show);
    }

    /// <summary>Whoever presses Escape may only want the street back.</summary>
    public static void AskToLeave() => Dialogs.Ask("Back to the main menu?", "All levels wait for you there.",
        QuietButton("Stay").Named("Stay"), ActionButton("Main menu", Icons.Home).Named("Leave").Does(() => OpenLevel.Instance?.Go(null)));

    void Show()
    {
        if (Level is { IsOver: true } level) Result = Object.Put<Widget>(level.PlayerWon ? new LevelWon(level) : new LevelLost(level));
    }
}
