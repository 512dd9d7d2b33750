using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>While a friend has not yet answered.</summary>
sealed class DuelPanel : Widget
{
    public DuelPanel(DuelLobby duels) => Contains(Live(() => duels.requestPanel, waits => !waits ? Gap() : new Cover(Notice.Shade(), Screen(Centre(
        Dialog($"\"{duels.expectedFriend.Value}\"", "Your friend is asked for a quiz. It begins as soon as the answer is yes.",
            Middle(Waiting.Spinner(90)),
            QuietButton("Cancel").Does(duels.CloseDuel)).With(new Opening { FromZoom = 0.94f })))).With(new Back(duels.CloseDuel))));
}
