using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>What one player can do to the others by asking for too much.</summary>
public sealed class RoomLimitTests
{
    static readonly RoomCall timer = SceneCalls.ArenaTimer;

    [Fact]
    public void Kept_calls_of_one_player_never_hide_the_cars_of_others()
    {
        var rules = RoomTable.Rules().AddFrom(typeof(SceneCalls));
        var table = new RoomTable(rules: rules);
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        for (int view = 1; view < ViewIds.Each; view++) bert.SceneView(view).Call(timer, view);
        table.Run();
        anna.Spawn("car", default, Quaternion.Identity);
        anna.SceneView(5).Call(RoomTable.Pickup, 1);
        table.Run();
        int calls = 0, cars = 0;
        var carl = table.Player("carl");
        carl.Joined += _ =>
        {
            for (int view = 1; view < ViewIds.Each; view++) carl.SceneView(view).On(timer, (_, _) => calls++);
        };
        carl.Spawned += (_, _, _, _) => cars++;
        carl.Join("ride");
        table.Run();
        Assert.Equal((rules.CallsKeptEach, 1), (calls, cars));
    }

    [Fact]
    public void A_player_is_there_once_whatever_version_he_tells()
    {
        var table = new RoomTable();
        RoomClient old = table.PlayerIn("ride", "anna"), now = table.Player("anna", version: "2"), bert = table.Player("bert");
        Assert.Equal((RoomState.Offline, RoomState.Lobby, 2), (old.State, now.State, bert.PlayersOnline));
    }

    [Fact]
    public void A_few_words_a_second_come_through_and_whoever_says_more_may_stay()
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        var anna = table.Player("anna");
        anna.Create("ride", new(6), new() { ["Mode"] = 0 });
        table.Run();
        var bert = table.PlayerIn("ride", "bert");
        int heard = 0;
        anna.On(CityEvents.Chat, (_, _) => heard++);
        anna.On(RoomScreenEvents.Chat, (_, _) => heard++);
        for (int i = 0; i < 40; i++) bert.Raise(i % 2 == 0 ? CityEvents.Chat : RoomScreenEvents.Chat, $"{i}", false);
        table.Run();
        Assert.InRange(heard, 4, 12);
        Assert.Equal(RoomState.InRoom, bert.State);
    }

    public static TheoryData<PlayMode, RoomEvent> Questions => new()
    {
        { PlayMode.OnlineTrafficDriving, TrafficEvents.Came }, { PlayMode.RankedRacing, RankedEvents.ReadyMaster }, { PlayMode.RankedRacing, RankedEvents.ReadyOther },
    };

    [Theory, MemberData(nameof(Questions))]
    public void What_a_game_answers_by_itself_it_is_asked_a_few_times_only(PlayMode mode, RoomEvent question)
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        var anna = table.Player("anna");
        anna.Create("race", new(4), new() { ["Mode"] = (int)mode });
        table.Run();
        var bert = table.PlayerIn("race", "bert");
        var (asks, hears) = question.Right == Right.Master ? (anna, bert) : (bert, anna);
        int heard = 0;
        hears.On(question, (_, _) => heard++);
        for (int i = 0; i < 40; i++) asks.Raise(question, "", 1);
        table.Run();
        Assert.InRange(heard, 1, 12);
    }

    [Fact]
    public void Who_answers_liars_all_at_once_may_still_speak()
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        var anna = table.Player("anna");
        anna.Create("ride", new(12), new() { ["Mode"] = 0 });
        table.Run();
        var liars = Enumerable.Range(0, 8).Select(i => table.PlayerIn("ride", $"liar {i}")).ToList();
        anna.On(CityEvents.Entered, (who, _) =>
        {
            for (int i = 0; i < 3; i++) anna.RaiseTo(who, CityEvents.StartPose, new string('x', 4000));
        });
        anna.On(CityEvents.LightsAsked, (who, _) => anna.RaiseTo(who, CityEvents.Lights, new string('x', 15_000)));
        anna.SceneView(ViewIds.MapVote).On(SceneCalls.MapAnswer, (who, _) => anna.SetRoom(new() { ["MapVoting"] = $"{who}" }));
        anna.Paused = true;
        for (int i = 0; i < 40; i++)
        {
            foreach (var liar in liars)
            {
                liar.Raise(CityEvents.Entered, i);
                liar.Raise(CityEvents.LightsAsked);
                liar.SceneView(ViewIds.MapVote).Call(SceneCalls.MapAnswer, i);
            }
            table.Run(0.6);
        }
        anna.Paused = false;
        table.Run();
        for (int i = 0; i < 50; i++) anna.SetRoom(new() { ["Last"] = i });
        table.Run();
        Assert.Equal((RoomState.InRoom, 49), (anna.State, anna.Properties.Get<int>("Last")));
        Assert.DoesNotContain(table.Dropped, line => line.Contains("anna"));
    }

    [Fact]
    public void Who_enters_and_leaves_again_and_again_is_heard_a_few_times()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.Player("bert");
        int came = 0;
        anna.PlayerEntered += _ => came++;
        for (int i = 0; i < 40; i++)
        {
            bert.Join("ride");
            table.Run();
            bert.Leave();
            table.Run();
        }
        Assert.InRange(came, 8, 14);
    }

    [Fact]
    public void Cars_that_come_and_go_again_and_again_are_seen_a_few_times()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        int seen = 0;
        anna.Spawned += (_, _, _, _) => seen++;
        for (int i = 0; i < 100; i++) bert.Destroy(bert.Spawn("car", default, Quaternion.Identity));
        table.Run();
        Assert.InRange(seen, 15, 30);
    }

    [Fact]
    public void Who_greets_each_car_may_stay_and_connecting_anew_brings_no_more_of_them()
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        var anna = table.Player("anna");
        anna.Create("ride", new(12), new() { ["Mode"] = 0 });
        table.Run();
        int seen = 0;
        anna.Spawned += (car, _, _, _) =>
        {
            seen++;
            for (int i = 0; i < 3; i++) anna.SceneView(ViewIds.StreetRace).CallTo(car.Spawner!, SceneCalls.Register, true);
        };
        for (int i = 0; i < 16; i++)
        {
            var liar = table.PlayerIn("ride", $"liar {i % 8}");
            for (int k = 0; k < 8; k++) liar.SceneView(ViewIds.Pickups).Call(SceneCalls.PickupShown, false, 0);
            for (int k = 0; k < 20; k++) liar.Destroy(liar.Spawn(CarIds.All[0], default, Quaternion.Identity));
            table.Run();
        }
        Assert.InRange(seen, 160, 240);
        Assert.Equal(RoomState.InRoom, anna.State);
        Assert.DoesNotContain(table.Dropped, line => line.Contains("anna"));
    }

    [Fact]
    public void A_room_tells_the_list_little_of_itself()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert");
        anna.Create("ride", new(6, Listed: ["Title", "More"]), new() { ["Title"] = "Anna's" });
        table.Run(0.5);
        Assert.Equal("Anna's", bert.Rooms["ride"].Properties["Title"]);
        anna.SetRoom(new() { ["More"] = new string('x', 4000) });
        table.Run(0.5);
        Assert.Empty(bert.Rooms["ride"].Properties);
    }

    [Fact]
    public void Nobody_carries_the_number_of_another()
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        bert.SetMe(new() { ["idnumber"] = "anna", ["Idnumber"] = null });
        table.Run();
        Assert.Equal(("bert", "bert"), (anna.Players[1].Get<string>("idnumber"), anna.Players[1].Get<string>("Idnumber")));
    }

    [Fact]
    public void Places_are_held_for_who_can_come_once_a_minute_until_who_asked_leaves_or_ten_seconds_are_over()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert"), carl = table.Player("carl"), dora = table.Player("dora");
        table.Player("emil");
        anna.Create("ride", new(4));
        table.Run();
        RoomState CarlJoins()
        {
            carl.Join("ride");
            table.Run();
            var state = carl.State;
            carl.Leave();
            table.Run();
            return state;
        }
        void BertJoins(params string[] friends)
        {
            bert.Leave();
            table.Run();
            bert.JoinRandom("", 0, [], friends);
            table.Run();
            Assert.Equal(RoomState.InRoom, bert.State);
        }
        BertJoins("nobody", "no one");
        Assert.Equal(RoomState.InRoom, CarlJoins());
        BertJoins("dora", "emil");
        Assert.Equal(RoomState.Lobby, CarlJoins());
        dora.Join("ride");
        table.Run();
        Assert.Equal(RoomState.InRoom, dora.State);
        dora.Leave();
        BertJoins("dora", "emil");
        Assert.Equal(RoomState.InRoom, CarlJoins());
        table.Run(61);
        BertJoins("dora", "emil");
        Assert.Equal(RoomState.Lobby, CarlJoins());
        table.Run(11);
        Assert.Equal(RoomState.InRoom, CarlJoins());
    }

    [Fact]
    public void Who_is_sent_away_stays_away_until_the_master_invites_him()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert"), carl = table.PlayerIn("ride", "carl");
        string refused = "";
        bert.Refused += (_, why) => refused = why;
        string Comes(Action way)
        {
            refused = "";
            way();
            table.Run();
            return refused;
        }
        anna.Kick(anna.Players[1]);
        table.Run();
        Assert.Equal(("sent away", "no room fits"), (Comes(() => bert.Join("ride")), Comes(() => bert.JoinRandom("", 0, []))));
        carl.Invite("bert");
        Assert.Equal("sent away", Comes(() => bert.JoinOrCreate("ride", new(6))));
        anna.Invite("bert");
        Assert.Equal("", Comes(() => bert.Join("ride")));
    }

    /// <summary>Whoever leads a match could else throw his rival out and win it.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(5), InlineData(7)]
    public void Nobody_makes_a_match_into_a_ride_from_which_he_sends_his_rival_away(int match)
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        RoomClient anna = table.Player("anna");
        anna.Create("match", new(4), new() { ["Mode"] = match });
        table.Run();
        var bert = table.PlayerIn("match", "bert");
        anna.Kick(anna.Players[1]);
        anna.SetRoom(new() { ["Mode"] = 0 });
        anna.Kick(anna.Players[1]);
        anna.SetRoom(new() { ["Mode"] = null });
        anna.Kick(anna.Players[1]);
        table.Run();
        Assert.Equal((RoomState.InRoom, match), (bert.State, bert.Properties.GetValueOrDefault("Mode")));
    }

    [Fact]
    public void Any_ride_is_one_whose_master_keeps_his_guests_and_who_was_sent_away_may_look_on()
    {
        var table = new RoomTable();
        for (int i = 0; i < 15; i++)
        {
            var trap = table.PlayerIn($"trap {i}", $"trapper {i}");
            trap.PlayerEntered += trap.Kick;
        }
        table.PlayerIn("ride", "anna");
        string Finds(RoomClient who, int tries)
        {
            for (int i = 0; i < tries && !who.Players.Exists(player => player.Name == "anna"); i++)
            {
                who.JoinRandom("", 0, []);
                table.Run(0.2);
            }
            return who.RoomName;
        }
        Assert.Equal(("ride", "ride"), (Finds(table.Player("bert"), 16), Finds(table.Player("carl"), 1)));
    }

    [Fact]
    public void Nobody_uses_up_the_invitations_of_others_and_who_lost_the_line_needs_no_password()
    {
        var table = new RoomTable();
        var anna = table.Player("anna");
        anna.Create("ride", new(6), new() { ["Password"] = "1234" });
        table.Run();
        RoomClient bert = table.Player("bert"), carl = table.Player("carl");
        bert.Join("ride", "1234");
        table.Run();
        for (int i = 0; i < 300; i++) bert.Invite($"{i}");
        anna.Invite("carl");
        carl.Join("ride");
        table.Run();
        bert.Disconnect();
        table.Run();
        bert.Connect("1", "local", "bert");
        table.Run();
        bert.Join("ride");
        table.Run();
        Assert.Equal((RoomState.InRoom, RoomState.InRoom), (carl.State, bert.State));
    }

    [Fact]
    public void Whose_line_was_broken_comes_back_into_his_ride_and_leads_it_again()
    {
        var table = new RoomTable(rules: RoomProtocol.Rules());
        RoomClient anna = table.Player("anna"), dora = table.Player("dora");
        anna.Create("ride", new(4), new() { ["Mode"] = 0 });
        table.Run();
        RoomClient carl = table.PlayerIn("ride", "carl"), bert = table.PlayerIn("ride", "bert");
        anna.Disconnect();
        table.Run();
        Assert.True(carl.IsMaster);
        carl.Kick(carl.Players[1]);
        carl.SetRoom(new() { ["Password"] = "mine" });
        carl.SetOptions(false, false, 2);
        table.PlayerIn("ride", "emil");
        dora.Join("ride");
        anna.Connect("1", "local", "anna");
        table.Run();
        Assert.Equal((RoomState.InRoom, RoomState.Lobby), (bert.State, dora.State));
        anna.Join("ride");
        table.Run();
        anna.Spawn(CarIds.All[0], default, Quaternion.Identity);
        // The others tell her first how all stands.
        table.Run(9);
        Assert.Equal(("carl", "carl"), (anna.Master!.Name, bert.Master!.Name));
        table.Run(2);
        Assert.Equal(("anna", "anna", false), (anna.Master!.Name, bert.Master!.Name, carl.IsMaster));
        anna.Kick(carl.Me!);
        table.Run();
        Assert.Equal(RoomState.Lobby, carl.State);

        // What she gives up is the next one's.
        anna.Leave();
        table.Run();
        anna.Join("ride");
        table.Run();
        bert.Kick(bert.Players.Find(player => player.Name == "anna")!);
        table.Run();
        Assert.Equal((true, RoomState.Lobby), (bert.IsMaster, anna.State));
    }

    [Fact]
    public void Connecting_anew_gives_no_new_tries_at_a_password()
    {
        var table = new RoomTable();
        table.Player("anna").Create("ride", new(6), new() { ["Password"] = "1234" });
        List<string> refused = [];
        for (int i = 0; i < 8; i++)
        {
            var bert = table.Player("bert");
            bert.Refused += (_, why) => refused.Add(why);
            bert.Join("ride", $"{i}");
            table.Run();
        }
        Assert.Equal((5, 3), (refused.Count(why => why == "wrong password"), refused.Count(why => why == "too many tries")));
    }

    [Fact]
    public void What_is_meant_for_one_or_too_large_reaches_nobody()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        int heard = 0;
        bert.On(RoomTable.Whisper, (_, _) => heard++);
        bert.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader _, double _) => heard++;
        var car = anna.Spawn("car", default, Quaternion.Identity);
        table.Run();
        anna.Raise(RoomTable.Whisper, "all");
        car.SendState(values => values.Put(new string('x', 2000)));
        anna.SetRoom(new() { ["Colliding"] = Enumerable.Range(0, 8300).ToDictionary(i => i * 8419, _ => (object?)null) });
        for (int i = 0; i < 10; i++) anna.SetMe(new() { [$"{i}"] = new string('x', 4000) });
        table.Run();
        Assert.Equal((0, 0, 5), (heard, anna.Properties.Count, bert.Players[0].Properties.Count));
    }

    [Fact]
    public void A_forged_address_hears_little_and_a_flood_throws_nobody_out()
    {
        using var server = new UdpRoomServer(new(RoomTable.Rules(), ticket => ticket == "stranger" ? null : new(ticket, ticket)));
        Assert.True(server.Start(IPAddress.Loopback, 0));
        IPEndPoint address = new(IPAddress.Loopback, server.Port);
        foreach (string ticket in (string[])["stranger", "anna"])
        {
            using var silent = new UdpClient();
            silent.Send(GreetingOf(ticket), address);
            SpinWait.SpinUntil(() => silent.Available > 0, 300_000);
            Thread.Sleep(700);
            int bytes = 0;
            for (IPEndPoint? from = null; silent.Available > 0;) bytes += silent.Receive(ref from).Length;
            Assert.InRange(bytes, 1, 200);
        }

        using var proxy = new BadNetwork(address, new(delay: 0.04));
        var frames = new FrameQueue();
        using RoomClient bert = Player(proxy.Address, "bert"), rowdy = Player(address, "rowdy");
        void Frame()
        {
            bert.Poll();
            rowdy.Poll();
        }
        frames.RunUntil(() => bert.Players.Count == 2 && rowdy.Players.Count == 2, frame: Frame);
        string why = "";
        rowdy.Disconnected += reason => why = reason;
        frames.RunUntil(() => why != "", frame: () =>
        {
            Frame();
            rowdy.Raise(RoomTable.Chat, new string('x', 15_000));
        });
        Assert.Equal(("too many mistakes", RoomState.InRoom), (why, bert.State));
    }

    static RoomClient Player(IPEndPoint address, string name)
    {
        var client = new RoomClient(new UdpLink(() => address));
        client.Reached += () => client.JoinOrCreate("ride", new(32));
        client.Connect("1", "local", name);
        return client;
    }

    /// <summary>The first packet of a game, caught on its way.</summary>
    static byte[] GreetingOf(string name)
    {
        using var trap = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        using var game = Player((IPEndPoint)trap.Client.LocalEndPoint!, name);
        IPEndPoint? from = null;
        return trap.Receive(ref from);
    }
}
