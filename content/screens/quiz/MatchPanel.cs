using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player on one card; on the other faces flicker past until somebody sits there.</summary>
sealed class MatchPanel : Cover
{
    readonly QuizMatchPanelHandler search;

    public MatchPanel(QuizMatchPanelHandler search)
    {
        this.search = search;
        // The way back is its only button: Return must not find it.
        KeysDrive = true;
        this.With(new Back(search.Back)).With(search.mainTween);
        var light = Colours.Hex(0xB9C4FF);
        Contains(new QuizStudio(() => light, () => search.IsSearching ? Colours.Hex(0x4B4F7A) : light), Screen(
            Top(Column(0, At(0.5f, 0, Title("Quiz")), At(0.5f, 0, Text("Seven questions for two. Who knows the road?", Colours.TextSoft)))),
            Centre(Row(Space.XL,
                Side(true).With(new Opening { From = new(-200, 0) }),
                Overlay(Say("VS", TextStyles.Hero, Colours.White.At(0.9f), 0.5f).Anchored(Anchor.At(0.5f, 0.5f))).Wide(220),
                Side(false).With(new Opening { From = new(200, 0) }))),
            BottomBar(Row(QuietButton("Back", Icons.Back).Does(search.Back), Rest(),
                Overlay(Card(Panes.Accent, Space.XL, Space.M, Live(() => search.timerText, seconds =>
                    Say(seconds > 0 ? $"{seconds}" : "Here we go!", TextStyles.Action)))
                    .With(search.matchStarting)), Rest(), Gap(180)))));
    }

    Widget Side(bool isOwn) => Card(Panes.Panel, Space.XL, Space.XL, Column(Space.M,
        At(0.5f, 0, new ImageBox(null, 240, 240).Always(face => face.Art = isOwn ? QuizPlayerDataSo.playerData?.icon
            : search.IsSearching ? ResourceHandler.Get<Artwork>(RT.IconSpr, search.tempIcon) : QuizPlayerDataSo.opponentsData?.icon)),
        Live(() => !isOwn && search.IsSearching, searches => searches
            ? Column(2, At(0.5f, 0, Heading("Who will it be?")), At(0.5f, 0, Small("Looking for a player")))
            : Column(2, At(0.5f, 0, Heading((isOwn ? QuizPlayerDataSo.playerData : QuizPlayerDataSo.opponentsData)?.nickName ?? "").AsWritten()),
                At(0.5f, 0, Small(isOwn ? "You" : "Your opponent")))))).Sized(420, 430);
}
