using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Whether to drive on into the next city, and what one sees on the way there.</summary>
sealed class BorderPanel(MapChangeSystem border) : Widget(
    Live(() => border.transition, goes => goes ? new Cover(LoadingPanel.Backdrop(), Middle(Card(Panes.Float, Space.XL, Space.L, Waits("On the way to the next city")))) : Gap()),
    Live(() => border.questionDialog, asks => asks ? Question(border) : Gap()))
{
    static Widget Question(MapChangeSystem border) => RoadQuestion("The city ends here", Story(border.informationText, Colours.Text),
        "Stay", border.RefuseToChangeMap, "Drive on", border.ChangeMap);
}
