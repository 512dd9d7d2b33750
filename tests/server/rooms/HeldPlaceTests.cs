using System.Net;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Both services as they run together.</summary>
public sealed class HeldPlaceTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("pair").FullName;
    readonly FrameQueue frames = new();
    readonly List<Player> players = [];
    readonly List<RoomClient> rooms = [];
    ServerPair pair = null!;

    public async Task InitializeAsync()
    {
        pair = new(folder, ServerRoom.Key);
        int port = (await pair.Start(IPAddress.Loopback)).AccountsPort;
        foreach (char id in "abcd")
        {
            players.Add(await Player.Enter(port, new(id, 32), $"Player {id}"));
            players[^1].Listen(Pushes.InitiateGame).Listen(Pushes.FriendRequest).Listen(Pushes.FriendReply);
            var ticket = await players[^1].Ask(AccountEvents.RoomTicket, new());
            rooms.Add(new(new UdpLink(() => new(IPAddress.Loopback, ticket.Port))));
            rooms[^1].Connect("1", "local", ticket.Ticket);
        }
        Until(() => rooms.TrueForAll(client => client.State == RoomState.Lobby));
    }

    async Task End()
    {
        foreach (var player in players) player.Dispose();
        foreach (var client in rooms) client.Dispose();
        players.Clear();
        rooms.Clear();
        await pair.DisposeAsync();
    }

    public async Task DisposeAsync()
    {
        await End();
        Directory.Delete(folder, recursive: true);
    }

    void Until(Func<bool> reached) => frames.RunUntil(reached, frame: () => rooms.ForEach(client => client.Poll()));

    /// <summary>Whether the last player finds a place beside the first, who keeps one for the second.</summary>
    bool FindsPlace(string room)
    {
        rooms[0].JoinOrCreate(room, new(2), new() { ["Mode"] = 3 }, rooms[1].Name);
        Until(() => rooms[0].State == RoomState.InRoom);
        rooms[3].Join(room);
        Until(() => rooms[3].State != RoomState.Entering);
        return rooms[3].State == RoomState.InRoom;
    }

    [Fact]
    public void Nobody_keeps_a_place_for_a_stranger() => Assert.True(FindsPlace("ride"));

    [Fact]
    public void Friends_keep_places_for_each_other()
    {
        players[0].Tell(FriendEvents.Request, new() { idnumber = players[1].Id });
        players[1].Next(Pushes.FriendRequest);
        players[1].Tell(FriendEvents.Reply, new(true, players[0].Id, ""));
        players[0].Next(Pushes.FriendReply);
        Assert.False(FindsPlace("ride"));
    }

    async Task Find(int who) =>
        Assert.True((await players[who].Ask(QueueEvents.FindRoom, new("ParkingRace", -1, false) { region = "eu", roomnetVersion = "1" })).Success);

    async Task<string> Match(int first, int second)
    {
        await Find(first);
        await Find(second);
        players[first].Next(Pushes.InitiateGame);
        return $"{players[second].Next(Pushes.InitiateGame).room!.name}";
    }

    [Fact]
    public async Task Only_who_was_called_to_a_match_opens_or_enters_its_room()
    {
        string room = await Match(0, 1);
        Assert.False(Enters(3));
        Assert.True(Enters(0));
        Assert.False(Enters(3));
        Assert.True(Enters(1));

        bool Enters(int who)
        {
            rooms[who].JoinOrCreate(room, new(4), new() { ["Mode"] = 3 });
            Until(() => rooms[who].State != RoomState.Entering);
            return rooms[who].State == RoomState.InRoom;
        }
    }

    [Fact]
    public async Task Players_of_a_match_keep_places_and_whom_the_other_leaves_at_once_finds_the_next_match_before_him()
    {
        string room = await Match(0, 1);
        Assert.False(FindsPlace(room));
        rooms[1].Join(room);
        Until(() => rooms[0].Players.Count == 2 && rooms[1].State == RoomState.InRoom);
        // Also if he looks for others before he goes.
        await Find(1);
        rooms[1].Leave();
        Until(() => rooms[0].Players.Count == 1);
        await Find(1);
        await Match(0, 2);
        Assert.False(players[1].Heard(Pushes.InitiateGame));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task Whom_a_rival_has_locked_out_or_sent_away_finds_the_next_match_at_once(bool isOpen)
    {
        string room = await Match(0, 1);
        rooms[0].Create(room, new(2, isOpen));
        Until(() => rooms[0].State == RoomState.InRoom);
        rooms[1].Join(room);
        Until(() => rooms[1].State == RoomState.Lobby || rooms[0].Players.Count == 2);
        if (isOpen) rooms[0].Kick(rooms[0].Players[1]);
        Until(() => rooms[1].State == RoomState.Lobby);
        await Match(1, 2);
    }

    [Fact]
    public async Task Whoever_is_banned_while_he_drives_with_others_has_to_go()
    {
        rooms[0].Create("ride", new(4), new() { ["Mode"] = 0 });
        Until(() => rooms[0].State == RoomState.InRoom);
        rooms[1].Join("ride");
        Until(() => rooms[0].Players.Count == 2);
        using (Db db = new(Path.Combine(folder, "accounts.db"), writes: true)) db.RunScript($"UPDATE account SET banned = 1 WHERE idnumber = '{players[1].Id}'");
        // Whatever his game asks next.
        Assert.Equal(2, (await players[1].Ask(AccountEvents.RoomTicket, new())).code);
        Until(() => rooms[1].State == RoomState.Offline && rooms[0].Players.Count == 1);
    }

    [Fact]
    public async Task A_ride_is_still_whose_it_was_when_the_services_begin_anew()
    {
        rooms[0].Create("ride", new(4), new() { ["Mode"] = 0 });
        Until(() => rooms[0].State == RoomState.InRoom);
        await pair.DisposeAsync();
        // The services go first: who leaves a ride gives it up.
        await pair.DisposeAsync();
        await End();
        await InitializeAsync();
        rooms[1].JoinOrCreate("ride", new(1, Open: false), new() { ["Mode"] = 0, ["Password"] = "mine" });
        Until(() => rooms[1].State == RoomState.InRoom);
        // One drives off to whoever is on the road, the owner comes back by its name.
        rooms[2].JoinRandom("", 4, [new("Password", Compare.Equal, "")]);
        rooms[0].Join("ride");
        foreach (int who in (int[])[2, 0])
        {
            Until(() => rooms[who].State != RoomState.Entering);
            Assert.Equal(("ride", RoomState.InRoom), (rooms[who].RoomName, rooms[who].State));
        }
    }

    /// <summary>Neither a room of another kind nor one of another version takes its name.</summary>
    [Fact]
    public async Task A_ride_is_still_its_owners_after_a_restart()
    {
        void Ends(int who, RoomState state)
        {
            Until(() => rooms[who].State is RoomState.Lobby or RoomState.InRoom);
            Assert.Equal(state, rooms[who].State);
        }
        rooms[0].Create("ride", new(4), new() { ["Mode"] = 0 });
        Ends(0, RoomState.InRoom);
        rooms[1].Disconnect();
        Until(() => rooms[1].State == RoomState.Offline);
        var ticket = await players[1].Ask(AccountEvents.RoomTicket, new());
        rooms[1] = new(new UdpLink(() => new(IPAddress.Loopback, ticket.Port)));
        rooms[1].Connect("another version", "local", ticket.Ticket);
        Until(() => rooms[1].State == RoomState.Lobby);
        rooms[1].Create("ride", new(4), new() { ["Mode"] = 0 });
        Ends(1, RoomState.Lobby);

        // The services go first: who leaves a ride gives it up.
        await pair.DisposeAsync();
        await End();
        await InitializeAsync();
        rooms[1].JoinOrCreate("ride", new(1, Open: false), new() { ["Mode"] = 3 });
        Ends(1, RoomState.Lobby);
        rooms[0].JoinOrCreate("ride", new(4), new() { ["Mode"] = 0 });
        Ends(0, RoomState.InRoom);
    }
}
