using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Says what went wrong, and offers again, on from here, or on to the next.</summary>
sealed class LevelLost : Cover
{
    public LevelLost(StartPointScript level)
    {
        this.With(new Back(LevelEnd.AskToLeave));
        var (title, text, icon) = Why(level.reason);
        Contains(Notice.Shade(), Screen(Centre(Card(Panes.Float, Space.XL, Space.XL, Column(Space.M,
        [
            Row(Space.M, Picture(icon, 64, Colours.Warning), Column(0, Tag(LevelTask.TitleOf(level.Level)), Title(title)).Grow()),
            Story(text), .. level.reason == Reason.trafficrule ? [RuleSummary.Deeds(2)] : (Widget[])[], Gap(Space.XS), .. WaysOn(),
        ])).Wide(700).With(new Opening { FromZoom = 0.94f }))));
    }

    static IEnumerable<Widget> WaysOn()
    {
        yield return ActionButton("Again", Icons.Restart).First().Does(() => OpenLevel.Instance?.Again());
        if (OpenLevel.MayResume)
        {
            yield return ForGold("On from here", Icons.Play, OpenLevel.resumeCost, () => OpenLevel.Resume());
            if (AdnexoManager.instance is { isAdReady: true })
                yield return Button("On from here for a film", Icons.Video).Named("WatchAds").Does(OpenLevel.WatchAd);
        }
        if (OpenLevel.SkipCost is { } cost) yield return Skip(cost, () => OpenLevel.Instance?.SkipLevel());
        yield return QuietButton("Main menu", Icons.Home).Named("Garage").Does(() => OpenLevel.Instance?.Go(null));
    }

    static (Phrase Title, Phrase Text, Icon Icon) Why(Reason reason) => reason switch
    {
        Reason.timesup => ("Out of time", "The clock was faster. The shortest way is rarely the fastest: brake before the bend, not in it.", Icons.Stopwatch),
        Reason.rival => ("The rival was first", "He takes the straight way from ring to ring. Stay beside him, and pass him where the road is wide.", Icons.Flag),
        Reason.trafficrule => ("Too many rules broken", "You have no points left. Red lights and limits count, also when nobody is there.", Icons.Lights),
        _ => ("Crashed", "That was one hit too many. Other cars in traffic end a level at once; walls and parked cars forgive a few.", Icons.Warning),
    };

    /// <summary>It lies beside what costs nothing, so it asks first.</summary>
    public static Button Skip(int gold, Action skip) => ForGold("Skip this level", Icons.Skip, gold, () => Dialogs.Ask("Skip this level?",
        $"You pay {gold} gold, and it counts as won.", QuietButton("Not now").Named("NotNow"), ActionButton("Skip this level", Icons.Skip).Named("SkipNow").Does(skip)));

    /// <summary>Something that costs gold; whoever has too little reads so.</summary>
    public static Button ForGold(Phrase text, Icon icon, int gold, Action act) =>
        new Button(Panes.Light, Space.L, 0, Middle(Row(Space.M, Picture(icon, 30), Say(text, TextStyles.Action), GoldTag(gold)))).High(ButtonHeight)
            .Named(text.ToString()).Does(act).Always(button => button.Interactable = Database.Instance.Gold >= gold);
}
