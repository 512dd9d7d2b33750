using Quarv.Engine;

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

    void Show()
    {
        if (Level is { IsOver: true } level) Result = Object.Put<Widget>(level.PlayerWon ? new LevelWon(level) : new LevelLost(level));
    }
}
