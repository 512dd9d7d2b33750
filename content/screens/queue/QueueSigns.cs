using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one hears and sees of the queue wherever he looks.</summary>
static class QueueSigns
{
    public static void Greet()
    {
        Sound.Play(Assets.Load<Clip>("Sounds/menu/win"));
        // The page of the queue says it itself.
        if (MenuPage.Top is not QueuePage && MatchmakingSystem.Instance is { currentRoom: { } room })
            Scenes.Find<Toasts>()?.Show(Mode.Of(room.type).Icon, "Your match is complete", Rooms.Inside ? "You leave this ride in three seconds" : "The others are on their way, too", Colours.Cash, NewsRank.Urgent);
    }

    /// <summary>From the phone.</summary>
    public static void OpenModes()
    {
        if (MatchmakingSystem.Instance is { } queue) queue.ModsPanel();
        else Scenes.Find<Toasts>()?.Show(Icons.Gamepad, "Only among others", "In a shared city you find rivals while you drive", Colours.Gold);
    }

    /// <summary>Of as many as it needs.</summary>
    public static Phrase Count(MatchmakingSystem queue)
    {
        int players = queue.currentRoom?.players.Count ?? 1;
        return (Phrase)$"{players} of {(queue.enterBattleRoyaleSingleToggle ? Math.Max(2, players) : queue.roomCapacity)}";
    }
}
