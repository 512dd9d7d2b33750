using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// The upper right corner: what is not needed while driving on.
sealed class CornerPanel : Widget
{
    public CornerPanel(HudEditor editor) => Contains(Screen(TopRight(Row(
        HudButton(Icons.Pencil).Named("Arrange").Does(() => editor.Object.Active = true)).With(new Movable("Corner")))));
}
