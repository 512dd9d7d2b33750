using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>For some the way into a clan, for others their hall; and for all how the clans stand this week.</summary>
sealed class ClanPage() : MenuPage("Clan", Live(() => Controller?.IsSignedOut == true, isOut => isOut
    ? Middle(Empty(Icons.Signal, "Clans live on the game server", "It does not answer. Look whether you are online, or try again in a moment.",
        Button("Try again", Icons.Restart).Does(() => Controller?.OpenClanPanel())))
    : Live(() => ExternalDatabase.Instance.clanId == "", Home)))
{
    static ClanSystemController? Controller => ClanSystemController.Instance;

    /// <summary>Back from another page one finds the tab that one has left.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        Controller?.OpenClanPanel();
    }

    static Widget Home(bool isAlone)
    {
        ClubPanelSelection[] tabs = [isAlone ? ClubPanelSelection.create : ClubPanelSelection.ownClan, ClubPanelSelection.rankings, ClubPanelSelection.gift];
        var tab = new Choice(isAlone ? "Find a clan" : "Your clan", "Ranking", "This week's prizes").Does(at => Controller?.ChagePanel((int)tabs[at]));
        return Column(Space.M,
            Tabs(tab).Always(_ => tab.SetSilently(Math.Max(0, Array.IndexOf(tabs, Controller?.currentType ?? tabs[0])))),
            new Pages(() => tab.Index, isAlone ? new ClanDoor() : new ClanHall(), Panel(new ClanRankings().Grow()), new ClanWeek()).High(0).Grow());
    }
}
