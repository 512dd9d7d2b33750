using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Sound = Quarv.Engine.Sound;

namespace Quarv.Content;

/// <summary>Whether all go to another city, and to which. One can drive on beside it.</summary>
sealed class MapVotePanel : Widget
{
    const float Wide = 470, ListHigh = 420, PictureWide = 138, PictureHigh = 56;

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

    Widget Poll() => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Heading("Where to?").Grow(), Small("More than half decide").Firm()),
        Time(MapChanger.PollSeconds),
        Scroll(Column(Space.S, [.. DropDownMapSelects.maps.Where(map => !DropDownMapSelects.IsNight(map) || DropDownMapSelects.OtherTime(map) is null).Select(City)]))
            .High(ListHigh))).Wide(Wide);

    /// <summary>One card for each city, with the hours at which one can go there. It stands for the first of them.</summary>
    Widget City(Quarv.Weather map) => new Button(Panes.Raised, 6, 6, Row(Space.S, new ImageBox(RoomWords.PictureOf(map), PictureWide, PictureHigh),
        Strong(DropDownMapSelects.InfoOf(map)!.DisplayName).AsWritten().Wide(0).Grow(), Row(6, [.. HoursOf(map).Select(Hour)])))
        .Named($"{map}City").Does(() => vote.VoteForThisMap(HoursOf(map)[0]));

    static Destination[] HoursOf(Quarv.Weather map) => DropDownMapSelects.OtherTime(map) is { } night ? [map, night]
        : DayAndNightController.KnowsBoth(map) ? [map, new(map, true)] : [map];

    Widget Hour(Destination there)
    {
        bool night = there.Night || DropDownMapSelects.InfoOf(there.Map)?.Hour == "Night";
        return new Button(Panes.Panel, 0, 0, Middle(Live(() => vote.VotesFor(there), votes =>
                votes == 0 ? Picture(night ? Icons.Moon : Icons.Sun, 26) : Row(2, Picture(night ? Icons.Moon : Icons.Sun, 22), Strong($"{votes}")))))
            .Sized(58, PictureHigh).Named(there.Night ? $"{there.Map}Night" : $"{there.Map}").Does(() => vote.VoteForThisMap(there))
            .Always(choice => choice.Pane = vote.Chosen == there ? Panes.Picked : Panes.Panel);
    }

    static void Tell(StayReason why) => Scenes.Find<Toasts>()?.Show(Icons.Map, "You all stay here", why switch
    {
        StayReason.Refused => "Not everybody wants to go elsewhere",
        StayReason.Kept => "Most of you like it here",
        _ => "No other city had more than half of you",
    });
}
