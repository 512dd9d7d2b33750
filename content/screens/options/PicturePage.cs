using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How much is drawn, and how.</summary>
sealed class PicturePage : OptionsTab
{
    readonly MenuOptionsGraphics graphics = new();
    QualityWarningPane? pane { get => field.Live(); set; }

    public override string Name => "Picture";

    public override void Open()
    {
        MenuOptionsGraphics.StartControl();
        WorldPicture.ExpectsChange = true;
    }

    public override Widget Build()
    {
        Button keep = QuietButton("Keep Ultra"), back = ActionButton("Take High");
        var warning = Middle(Card(Panes.Float, Space.L, Space.L, Column(Space.M, Heading("Ultra is too much for this machine"),
            Story("Frames come late, so the picture is drawn smaller and plainer. High looks better here."),
            Row(Space.M, back.Wide(250), keep.Wide(250)))));
        var rows = Page(
            Steps("Quality", "Ultra is for strong graphics cards", () => graphics.currentQuality,
                Choose, NamesOf(MenuOptionsGraphics.graphicsInfo)),
            Steps("Sharpness", "Smaller pictures are drawn faster", () => graphics.currentResolution,
                step => graphics.ChangeResolutionButton(step - graphics.currentResolution), NamesOf(MenuOptionsGraphics.resolutionInfo)),
            Steps("Frames per second", "More move smoother and take more power", () => graphics.currentFPS,
                step => graphics.ChangeFPSButton(step - graphics.currentFPS), NamesOf(MenuOptionsGraphics.fpsInfo)),
            Toggle("Shine", "Lamps and bright things glow over their edges", () => BloomController.isRunning, _ => BloomController.BloomState()),
            Toggle("Full screen", "", () => FullScreen.IsOn, on => FullScreen.IsOn = on),
            Live(() => FilterSelectionSystem.HasLooks, has => has ? OfColours() : Gap()));
        pane = new() { warning = warning.Hidden(), closeButton = keep, OptionsPanel = rows };
        keep.Does(pane.Close);
        back.Does(() => graphics.ChangeQualityButton(-1)).Does(pane.Close);
        rows.Always(page => (page.Sealed, page.Opacity) = warning.Object.Active ? (true, 0.2f) : (false, 1));
        return Overlay(rows, warning).With(pane);
    }

    void Choose(int step)
    {
        graphics.ChangeQualityButton(step - graphics.currentQuality);
        pane?.Watch();
    }

    static Phrase[] NamesOf(IReadOnlyList<GraphicsLevel> steps) => [.. steps.Select(step => step.levelName)];

    /// <summary>The street beside it follows the hand.</summary>
    static Widget OfColours()
    {
        Choice look = new(FilterInfo.None);
        Slider strength = new();
        return Option("Colours", "Each map keeps its own look", Row(Space.M, DropDown(look).Named("Look").Wide(250), strength.Named("Strength").Grow()
            .Always(_ => strength.Opacity = look.Index > 0 ? 1 : 0.4f)).Wide(ChoiceWide))
            .With(new FilterSelectionSystem(look, strength));
    }
}
