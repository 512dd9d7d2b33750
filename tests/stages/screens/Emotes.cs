using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>All emotes, large and as small as they are seen from the next crossing.</summary>
sealed class Emotes : ThemeStage
{
    protected override Screen Show() => Screen(Centre(Column(Space.L,
        Grid(5, [.. EmoteController.Emotes.Select(id => (Widget)Middle(new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), 190, 190)))]),
        Row(Space.M, [.. EmoteController.Emotes.Select(id => (Widget)new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), 60, 60))]))));
}
