using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Tells the player why he is back here, why he has to begin anew, or why what he does may be lost.</summary>
sealed class BadNews : Component
{
    bool toldOfDisk;

    protected override void OnStarted()
    {
        if (Prefstore.Store.KeptAside is { } file)
        {
            Prefstore.Store.KeptAside = null;
            Dialogs.Ask("Your saved game is damaged",
                $"It could not be read and was kept as {Path.GetFileName(file)}. What the game server knows comes back when it is reached.",
                ActionButton("All right"));
        }
        if (LostScene.Take() is { } scene)
            Dialogs.Ask($"{scene} did not open", "Something is wrong with this place, so you are back in your garage. Nothing of yours is lost.",
                ActionButton("All right"));
        if (PlayerFolder.Current is { Told: false } folder) Tell(folder);
        RoomNews.Told += TellOfRoom;
        TellOfRoom();
    }

    void TellOfRoom()
    {
        if (RoomNews.Take() is not { } news) return;
        if (news.BackToCity is not { } drive) Dialogs.Ask(news.Title, news.Text, ActionButton("All right"));
        else Dialogs.Ask(news.Title, news.Text, QuietButton("Not now"), ActionButton("Back to the city", Icons.Road).Named("BackToCity").First().Does(drive));
    }

    static void Tell(PlayerFolder folder)
    {
        folder.Told = true;
        if (folder.Path is null)
            Dialogs.Ask("Your progress cannot be kept here",
                "The game may not write into its folder. You can play, but this machine forgets it all when you close the window.",
                ActionButton("All right"));
        else if (folder.Player > 1)
            Dialogs.Ask($"You are player {folder.Player}",
                "The game is open in another window already. This one has cars and money of its own, and you can drive together.",
                ActionButton("All right"));
    }

    protected override void OnFrame()
    {
        if (toldOfDisk || !Prefstore.Store.Refused) return;
        toldOfDisk = true;
        Dialogs.Ask("Your progress is not being kept",
            "The disk refuses it; it may be full. The game tries again each time, so make some room before you close the window.",
            ActionButton("All right"));
    }
}
