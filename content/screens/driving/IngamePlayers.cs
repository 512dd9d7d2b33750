using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Everybody in the shared city.</summary>
sealed class IngamePlayers : Widget
{
    const string panelPoolName = "IngamePlayerPanel";
    const float Wide = 640, RowHeight = 76;

    readonly GridLayoutSizeFitterComponent grid = new();
    readonly Dictionary<RoomPlayer, IngamePlayerListInfo> rows = [];
    IReadOnlyList<RLobbyPlayerInRoom> shown = [];

    public IngamePlayers() => Contains(new RoadSide(Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Space.S, (RLobbyGameSettings.RoomName == "" ? Heading("Players") : Heading("").AsWritten().Always(name => name.Text = RLobbyGameSettings.RoomName)).Grow(),
            Strong("").Firm().Always(count => count.Text = $"{Client.Players.Count}/{Client.Options.Size}"),
            IconButton(Icons.Close, 44).Named("ClosePlayers").Does(Close)),
        Scroll(new CellGrid(new(0, RowHeight), new(0, Space.XS), false).With(grid)).High(0).Grow()))
            .Sized(Wide, 560).With(new Back(Close)).With(new Opening { From = new(40, 0) }), () => Close()));

    public static void Fill() => Assets.Add("Blueprints/UIElements/" + panelPoolName, place => new IngamePlayerListInfo().BuildOn(place));

    /// <summary>Rows are made when players come: a ride can open just after the line was lost, and then there is nobody.</summary>
    public static ObjectPooler NewPool() => new() { pools = [new() { name = panelPoolName }] };

    static RoomClient Client => RoomSession.Instance.Client;

    void Close() => Object.Active = false;

    protected override void OnFrame()
    {
        // Nobody looks for others during a race, and the strip lies behind it.
        if (DragRaceTest.instance is { isPlaying: true }) Close();
        if (IngamePlayerList.Instance?.players is { } players && players != shown) Show(players);
    }

    void Show(IReadOnlyList<RLobbyPlayerInRoom> players)
    {
        shown = players;
        foreach (var gone in rows.Keys.Except(players.Select(member => member.Player)).ToArray())
        {
            grid.RemoveObj(rows[gone].Object, panelPoolName);
            rows.Remove(gone);
        }
        foreach (var member in players)
        {
            if (!rows.TryGetValue(member.Player, out var row))
            {
                if (ObjectPooler.Instance?.Instantiate(panelPoolName)?.Get<IngamePlayerListInfo>() is not { } free) continue;
                grid.Add(free.Object);
                rows[member.Player] = row = free;
            }
            row.Member = member;
        }
    }
}
