using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the player sets for himself. Everything works at once; a ride can be seen beside it.</summary>
sealed class OptionsSheet : Widget
{
    readonly OptionsTab[] pages;

    public OptionsSheet()
    {
        pages = [.. new OptionsTab[] { new PicturePage(), new SoundPage(), new ControlsPage(), new StreetPage(), new LanguagePage(), new AboutPage() }.Where(page => page.IsHere)];
        var shown = new Choice([.. pages.Select(page => page.Name)]);
        int languages = Array.FindIndex(pages, page => page is LanguagePage);
        // Whoever reads no English knows the globe.
        Contains(Panel(Row(Tabs(shown).Grow(), languages < 0 ? Gap() : IconButton(Icons.Globe, 48).Named("Globe").Does(() => shown.Index = languages)), Pages(shown, [.. pages.Select(page => page.Build())])));
        MenuOptionsManager manager = new() { mainPanelChange = state =>
        {
            if (pages.FirstOrDefault(page => page.LeadsOn) is { } left) (state, left.LeadsOn) = (Array.IndexOf(pages, left), false);
            shown.SetSilently(state);
            pages[state].Open();
        } };
        shown.Does(manager.MainPanelChange);
        this.With(manager);
    }

    protected override void OnDisabled()
    {
        if (pages.Any(page => page.Changed)) Database.Instance.Save(true);
        foreach (var page in pages) page.Changed = false;
    }
}
