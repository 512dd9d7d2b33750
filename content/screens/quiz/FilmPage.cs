using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A scene on the road that stops, and four ways to go on. Beside it stand those who are still in.</summary>
sealed class FilmPage() : MenuPage("The film that stops", new FilmView());

sealed class FilmView : Widget
{
    const float FootHeight = 250;

    readonly AnimatedTestController film = new() { Questions = [.. RoadScenes.All.Select(scene => scene.Facts)] };
    readonly AnimatedTestSetup setup = new();

    public FilmView()
    {
        this.With(film).With(setup);
        Contains(Row(Space.L, Column(Space.M, Picture().High(0).Grow(), Foot().High(FootHeight)).Grow(), Watchers().Wide(300)).Even());
    }

    static RoomClient? Room => RoomSession.Current;

    Widget Picture() => Card(Panes.Panel, 8, 8, Overlay(
        new FilmPicture(() => (Math.Max(1, film.QuestionProgress) - 1, film.FilmTime, film.Chosen)),
        new Overlay(Space.M, Space.M, At(0, 0, Live(() => film.QuestionProgress, number => number == 0 ? Gap()
            : Card(Panes.Float with { Corner = Corner.S }, Space.S, 4, Tag($"Film {number} of {film.Questions.Count}", Colours.Text)))))));

    Widget Foot() => Live(() => (film.HasBegun, film.QuestionInProgress, film.Chosen, film.Eliminated, film.HasWon, film.WaitingForNextQuestion),
        now =>
        !now.HasBegun ? Start()
        : now.HasWon ? Ending("You saw it all coming!", "All five films, and never wrong.", true)
        : now.Eliminated ? Ending(film.Chosen < 0 ? "Time's up" : "That went wrong", film.MyStanding > 1 ? (Phrase)$"You are out. Place {film.MyStanding}."
            : $"It would have gone on like this: {(Phrase)(film.SelectedQuestion?.correctAnswer.content ?? "")}", false)
        : now.QuestionInProgress ? Answers()
        : Card(Panes.Panel, Space.L, Space.M, Heading(now.WaitingForNextQuestion ? "Right! The next film comes when all are through."
            : now.Chosen == 0 ? "Right!" : "Watch closely")));

    Widget Start() => Card(Panes.Panel, Space.L, Space.L, Row(Space.L,
        Column(Space.S, Heading("How does it go on?"), Story("Five scenes on the road. Each stops at an open moment, and whoever says wrongly how it goes on is out.")).Grow(),
        Live(() => (setup.IsSearching, Rooms.IsMaster || !Rooms.Inside), now => now.IsSearching ? Waits("Looking for others")
            : now.Item2 ? ActionButton("Begin", Icons.Play).Wide(300).First().Does(film.SendQuestion)
            : Waits($"{Room?.Master?.Name} begins"))));

    Widget Answers() => Column(Space.S,
        Row(Space.M, Heading(film.SelectedQuestion!.question.content).Grow(), new Countdown(() => film.TimeLimit, 15, CountdownLook.Bar).Wide(220)),
        Grid(2, [.. film.Order.Select((way, place) => (Widget)new Button(Panes.Panel, Space.M, Space.S,
            Overlay(Story(film.SelectedQuestion.Way(way).content, Colours.Text).Anchored(Anchor.At(0, 0.5f)))).High(84).Named($"Way {way}")
                .Does(() =>
            {
                film.OnClick_Button(way);
                Sound.Play(Assets.Load<Clip>("Audios/" + (way == 0 ? "QVSoundright" : "QVSoundwrong")));
            }))]));

    Widget Ending(Phrase title, Phrase text, bool won) => Card(Panes.Panel, Space.L, Space.L, Row(Space.L,
        Column(Space.S, Say(title, TextStyles.Title, QuizSide.ColourOf(won)), Story(text)).Grow(),
        ActionButton("Close").First().Does(() => MenuPage.Top?.Close())));

    /// <summary>Who is here still. Whoever is out has left the others.</summary>
    Widget Watchers() => Panel(Live(() => film.Eliminated, isOut => Tag(isOut ? "Out" : "Still in")), Live(() => Rooms.Inside ? string.Join('\n', Room!.Players.Select(player => player.Name))
        : "", _ => Column(Space.S,
        [.. (Rooms.Inside ? Room!.Players.Select(QPlayerData.Of) : [QPlayerData.Me]).Select(player => (Widget)Row(Space.S,
            new ImageBox(player.icon, 54, 54), Strong(player.nickName).AsWritten().Grow()))])));

    protected override void OnStarted() => setup.Setup();
}
