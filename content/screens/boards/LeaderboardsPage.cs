using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The best of this week and the last one, and the clans. Whoever looks sees his own place below, however far down it is.</summary>
sealed class LeaderboardsPage : MenuPage
{
    public LeaderboardsPage() : this(new(), new("This week", "Last week", "Clans")) { }

    LeaderboardsPage(LeaderboardHandler board, Choice tab) : base("Leaderboards", Row(Space.M,
        new WeekPanel(() => board.Board?.leaderboard.Count).Grow(),
        Panel(Tabs(tab), new Pages(() => tab.Index,
            Column(Space.S, Filled(List(() => board.Board?.leaderboard ?? [], BoardRows.High, Player), () => StateOf(board, board.Board?.leaderboard.Count),
                "Looking who leads", Nobody(), board.LeaderboardUpdater).Grow(), Own(board)),
            Filled(Winners(board), () => StateOf(board, board.Board?.last_week.Count), "Looking who won", NobodyWon(), board.LeaderboardUpdater),
            new ClanRankings(WeekPanel.Width)).Grow()).UpTo(WidestList)).Even()) => this.With(board);

    static Filling StateOf(LeaderboardHandler board, int? rows) =>
        board.HasFailed ? Filling.Failed : rows switch { null => Filling.Loading, 0 => Filling.Empty, _ => Filling.Full };

    static Widget Nobody() => Empty(Icons.Trophy, "Nobody has points yet", "Every level, errand and race brings some.");
    static Widget NobodyWon() => Empty(Icons.Trophy, "Nobody drove last week", "This week somebody will: why not you?");

    static Widget Player(Slot<GetLeaderboardResponse.LeaderBoardItemModel> slot) => BoardRows.Row(
        BoardRows.Place(() => slot.Index + 1),
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 50),
        BoardRows.Name(() => slot.Item.username),
        BoardRows.Points(() => int.TryParse(slot.Item.puan, out int points) ? points : 0),
        () => slot.Item.idnumber == Database.Instance.IdNumber);

    static Widget Own(LeaderboardHandler board) => Live(() => board.Own, own => own is null ? Gap() : Card(Panes.Own, Space.M, Space.S, Row(Space.M,
        Strong(own.points == 0 ? "-" : $"#{Words.Number(own.pos)}").Wide(84),
        RoomWords.Face(() => Database.Instance.CurrentIcon, 50),
        Column(0, Row(Space.S, Strong(Database.Instance.Username).AsWritten(), Small($"Level {PlayerLevel.Instance?.CalculateLevel(Database.Instance.Xp) ?? 1}")),
            Small(own.points == 0 ? "Your first points put you on the board" : "Your place this week")).Grow(),
        Column(0, Say(Words.Number(Database.Instance.Xp), TextStyles.Strong, align: 1).AsWritten(), Say("All-time experience", TextStyles.Small, Colours.TextSoft, 1)),
        Gap(),
        Say(Words.Number(own.points), TextStyles.Number))));

    static Widget Winners(LeaderboardHandler board) => Live(() => board.Board?.last_week, winners => winners is not { Count: > 0 } ? Gap() : Column(Space.M,
        new Podium([.. winners.Take(3)]),
        List(() => winners.Skip(3).ToArray(), BoardRows.High, Winner).High(0).Grow()));

    static Widget Winner(Slot<GetLeaderboardResponse.LastWeekWinnerModel> slot) => BoardRows.Row(
        BoardRows.Place(() => slot.Item.ranking),
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 50),
        BoardRows.Name(() => slot.Item.username),
        Live(() => slot.Item.prize, prize => Prizes.Short(prize)),
        () => slot.Item.idnumber == Database.Instance.IdNumber);
}
