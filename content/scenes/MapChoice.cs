using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// Asks where to drive and goes there.
static class MapChoice
{
    public static void Ask() => Dialogs.Ask("Where to?", "Every place is open to you.",
        Column([.. GameScenes.Maps.Select(map => Button(map.DisplayName).Named(map.SceneName).Does(() => GameScenes.Open(map.SceneName)))]),
        QuietButton("Back"));
}
