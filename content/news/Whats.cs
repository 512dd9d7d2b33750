using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What is on, as pictures that slide by on the first screen: the car of the week, the event, the season, the last update.</summary>
sealed class Whats : Widget
{
    const float Wide = 340, High = 186, Seconds = 5;

    readonly MainMenu menu;

    /// <summary>Narrow windows need the room for the car.</summary>
    static bool HasRoom => Canvas.Window.Y >= 800;

    public Whats(MainMenu menu)
    {
        this.menu = menu;
        Contains(Live(() => (HasRoom, ExternalDatabase.Instance.leaderboardCarName, TrafficModeEventController.Instance?.isActive),
            now => now.HasRoom ? new Pager(Wide, High, Seconds, [.. Slides()], 0) : Gap()));
    }

    IEnumerable<Widget> Slides()
    {
        if (GameConfigs.Cars.Contains(ExternalDatabase.Instance.leaderboardCarName))
        {
            string car = ExternalDatabase.Instance.leaderboardCarName;
            yield return Slide("WeeksCar", "Car of the week", CarNames.Of(car), CarPortrait.Of(car, null), () => menu.Open("Leaderboards"));
        }
        if (TrafficModeEventController.Instance is { isActive: true })
            yield return Slide("EventSlide", "Traffic weekend", "Now", ModePictures.Traffic, EventEntry.Choose);
        if (MainMenu.Has("Pass")) yield return Slide("PassSlide", "Season pass", "Sixty gifts", Assets.Load<Artwork>("Sprites/Common/loadingscreen"), () => menu.Open("Pass"));
        foreach (var (page, note) in UpdateNotes.Newest.Take(2).Index())
            yield return Slide("NewsSlide", note.Title, "What is new", note.Picture, () => menu.ShowNews(page));
    }

    static Widget Slide(string name, Phrase title, Phrase text, Artwork? picture, Action go) => new Button(Panes.Panel with { Shadow = 0 }, 0, 0, Overlay(
        At(0.5f, 0, Column(0, Gap(8), new ImageBox(picture, Wide - 16, High - 70))),
        At(0, 1, Card(Panes.Bare, Space.M, Space.XS, Column(0, Strong(title), Small(text)))))).Named(name).Does(go);
}
