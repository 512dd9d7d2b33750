using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The upper right corner: the way out, the phone, and in a shared city the others.</summary>
sealed class CornerPanel : Widget
{
    public CornerPanel(Phone phone) => Contains(Screen(TopRight(new AtHand(Row([.. Others(),
        CarSwitch(Icons.Phone, () => phone.IsOpen, phone.Toggle).Named("Phone").Keyed("Phone", "F1").With(new UIProperty("Phone")),
        HudButton(Icons.Pause).Named("PauseButton").Keyed("Menu", "Esc").Does(() => Scenes.Find<PauseMenu>()?.Open()).With(new UIProperty("Corner"))])))));

    /// <summary>Only where there are some.</summary>
    static Widget[] Others()
    {
        if (!Rooms.Inside) return [];
        var emotes = HudButton(Icons.Smile).Named("Emotes").Hinted("Emotes").Does(() => Scenes.FindAll<EmoteRing>(hiddenToo: true).FirstOrDefault()?.Toggle())
            .With(new UIProperty("Emotes"));
        return !RideMode.Now.HasChat ? [emotes] :
        [
            Live(() => DragRaceTest.instance, strip => strip is null ? Gap() : HudButton(Icons.Flag).Named("DragRace").Hinted("Drag race: ask a player")
                .Does(() => Scenes.Find<RoadChat>()?.ShowPlayers()).Always(race => race.Interactable = !ThisPlayer.IsOut).With(new UIProperty("DragRace"))),
            Marked(HudButton(Icons.Chat).Named("Chat").Keyed("Chat", "Enter").Does(() => Scenes.Find<RoadChat>()?.Toggle()),
                Live(() => QVRealtimeChatManager.Instance?.UnseenCount ?? 0, unseen => unseen > 0 ? Count(unseen) : Gap())).With(new UIProperty("Chat")),
            HudButton(Icons.Friends).Named("Players").Hinted("Players").Does(() => Scenes.Find<RoadChat>()?.ShowPlayers()).With(new UIProperty("Players")),
            emotes,
        ];
    }
}
