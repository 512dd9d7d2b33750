using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Sound = Quarv.Engine.Sound;

namespace Quarv.Content;

/// <summary>Whether all go to another city, and to which. One can drive on beside it.</summary>
sealed class MapVotePanel : Widget
{
    const float Wide = 470, PictureWide = 138, PictureHigh = 56;

    readonly MapChanger vote;

    public MapVotePanel(MapChanger vote)
    {
        this.vote = vote;
        vote.Stayed += Tell;
        Contains(Live(() => (vote.State, vote.HasAnswered), now => Build(now.State)));
    }

    Widget Build(MapVote state)
    {
        if (state == MapVote.None) return Gap();
        if (state != MapVote.Offer || !vote.HasAnswered) Sound.Play(Assets.Load<Clip>("Sounds/mission/offer"));
        if (state == MapVote.Offer && !vote.HasAnswered) return Offer();
        return new RoadSide((state switch
        {
            MapVote.Offer => Waits(),
            MapVote.Poll => Poll(),
            _ => Panel(Heading("").Always(where => where.Text = $"Off to {Goal}"), Story("You all go there in a moment.")).Wide(Wide),
        }).With(new Opening { From = new(70, 0) })) { HasClock = true };
    }

    static string Goal => DropDownMapSelects.InfoOf((Quarv.Weather)RoomSession.Instance.Client.Properties.Get<int>(RoomKeys.Map))?.DisplayName ?? "";

    Widget Time(float whole) => Bar(() => vote.SecondsLeft / whole, Colours.White, 6);

    Widget Waits() => Panel(Row(Strong("Who comes along?").Grow(), Strong("").Firm().Always(count => count.Text = $"{vote.Answers}/{RoomSession.Instance.Client.Players.Count}")),
        Time(MapChanger.OfferSeconds)).Wide(Wide);

    Widget Offer() => RoadQuestion("Off to another city?", Column(Space.M,
            Story($"{vote.Proposer} wants to drive somewhere else. All go, or nobody does.", Colours.Text), Time(MapChanger.OfferSeconds)),
        "No", () => vote.Answer(false), "Come along", () => vote.Answer(true), hasClock: true);

    Widget Poll()
    {
        var maps = DropDownMapSelects.maps;
        int columns = maps.Length > 12 ? 4 : 3;
        return Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Heading("Where to?").Grow(), Small("More than half decide").Firm()),
            Time(MapChanger.PollSeconds),
            Scroll(Grid(columns, [.. maps.Select(Choice)])))).Wide(columns * 156);
    }

    Widget Choice(Quarv.Weather map) => new Button(Panes.Raised, 6, 6, Column(4,
            new ImageBox(RoomWords.PictureOf(map), PictureWide, PictureHigh),
            Row(4, Small(DropDownMapSelects.InfoOf(map)!.DisplayName, Colours.Text).Wide(0).Grow(), DropDownMapSelects.IsNight(map) ? Picture(Icons.Moon, 18) : Gap())),
            At(0, 0, Live(() => vote.VotesFor(map), votes => Row(2, [.. Enumerable.Range(0, Math.Min(votes, 5)).Select(_ => Tick())]))))
        .Named($"{map}").Does(() => vote.VoteForThisMap(map)).Always(choice => choice.Pane = vote.Chosen == map ? Panes.Own : Panes.Raised);

    static Widget Tick() => Card(new Pane(Colours.White) { Corner = Corner.Round }, 4, 4, Picture(Icons.Check, 16, Colours.Night));

    static void Tell(StayReason why) => Scenes.Find<Toasts>()?.Show(Icons.Map, "You all stay here", why switch
    {
        StayReason.Refused => "Not everybody wants to go elsewhere",
        StayReason.Kept => "Most of you like it here",
        _ => "No other city had more than half of you",
    });
}
