using System.Numerics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

public class RoomTests
{
    [Fact]
    public void Rooms_are_listed_found_and_full()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert"), old = table.Player("carl", version: "0");
        anna.Create("ride", new(2, Listed: ["Mode", "Password"]), new() { ["Mode"] = 3, ["Password"] = "1234", ["Secret"] = 1 });
        table.Run();
        var listing = Assert.Single(bert.Rooms.Values);
        Assert.Equal(("ride", 1, 2), (listing.Name, listing.Players, listing.Size));
        Assert.Equal(new Dictionary<string, object?> { ["Mode"] = 3, ["Password"] = "*" }, listing.Properties);
        Assert.Empty(old.Rooms);

        var refused = new List<string>();
        bert.Refused += (_, why) => refused.Add(why);
        void Try(Action enter)
        {
            enter();
            table.Run();
        }
        Try(() => bert.Join("ride", "4321"));
        Try(() => bert.Join("nowhere"));
        Try(() => bert.Create("ride", new(2)));
        Try(() => bert.JoinRandom("", 2, [new("Mode", Compare.Equal, 3)]));
        Assert.Equal(["wrong password", "no such room", "a room of this name exists", "no room fits"], refused);

        anna.SetRoom(new() { ["Password"] = null });
        table.Run();
        Try(() => bert.JoinRandom("", 2, [new("Mode", Compare.More, 2), new("Mode", Compare.Less, 4)]));
        Assert.Equal("ride", bert.RoomName);
        var dora = table.Player("dora");
        dora.Refused += (_, why) => refused.Add(why);
        Try(() => dora.Join("ride"));
        Assert.Equal("full", refused[^1]);

        Try(anna.Leave);
        Try(bert.Leave);
        Assert.Equal(RoomState.Lobby, bert.State);
        Assert.Empty(dora.Rooms);
    }

    [Fact]
    public void Whoever_leaves_before_he_is_let_in_stays_in_no_room()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert");
        anna.Joined += _ => Assert.Fail("He doesn't want to any more.");
        anna.Create("ride", new(2));
        anna.Leave();
        table.Run();
        Assert.Equal((RoomState.Lobby, 0), (anna.State, bert.Rooms.Count));
    }

    [Fact]
    public void Who_is_in_a_room_hears_whether_another_would_open_and_stays()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert");
        anna.Create("ride", new(2), new() { ["Password"] = "1234" });
        bert.Create("own", new(2));
        table.Run();
        var heard = new List<string>();
        bert.Knocked += heard.Add;
        bert.Refused += (_, why) => heard.Add($"refused: {why}");
        void Knock(string room, string password = "")
        {
            bert.Knock(room, password);
            table.Run();
        }
        Knock("ride");
        Knock("ride", "4321");
        Knock("ride", "1234");
        Knock("nowhere");
        anna.Invite(bert.Name);
        Knock("ride");
        anna.SetOptions(open: false, visible: true, 2);
        Knock("ride");
        Assert.Equal(["wrong password", "wrong password", "", "no such room", "", "closed"], heard);
        Assert.Equal("own", bert.RoomName);
    }

    [Fact]
    public void Two_who_look_for_the_same_ride_at_once_meet()
    {
        var table = new RoomTable();
        RoomClient[] both = [table.Player("anna"), table.Player("bert")];
        foreach (var one in both) one.JoinRandomOrCreate("", 2, [new("Map", Compare.Equal, 3)], $"{one.Name}'s", new(2), new() { ["Map"] = 3 });
        table.Run();
        Assert.All(both, one => Assert.Equal(("anna's", 2), (one.RoomName, one.Players.Count)));
    }

    [Fact]
    public void Who_is_invited_needs_no_password_until_he_is_sent_away()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.Player("bert"), carl = table.Player("carl");
        anna.SetRoom(new() { ["Password"] = "1234" });
        anna.Invite("bert");
        table.Run();
        bert.Join("ride");
        carl.Join("ride");
        table.Run();
        Assert.Equal((RoomState.InRoom, RoomState.Lobby), (bert.State, carl.State));
        anna.Kick(anna.Players[1]);
        table.Run();
        bert.Join("ride");
        table.Run();
        Assert.Equal(RoomState.Lobby, bert.State);
    }

    [Fact]
    public void Who_leaves_a_locked_room_gets_in_again_while_its_password_stays()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert"), carl = table.PlayerIn("ride", "carl");
        anna.SetRoom(new() { ["Password"] = "1234" });
        table.Run();
        RoomState ComesBack(RoomClient who, Action goes)
        {
            goes();
            table.Run();
            who.Join("ride");
            table.Run();
            return who.State;
        }
        Assert.Equal(RoomState.InRoom, ComesBack(bert, bert.Leave));
        Assert.Equal(RoomState.Lobby, ComesBack(bert, () =>
        {
            bert.Leave();
            table.Run();
            anna.SetRoom(new() { ["Password"] = "5678" });
        }));
        // It was not his wish to go.
        Assert.Equal(RoomState.InRoom, ComesBack(carl, () =>
        {
            carl.Disconnect();
            table.Run();
            anna.SetRoom(new() { ["Password"] = "9" });
            carl.Connect("1", "local", "carl");
        }));
    }

    [Fact]
    public void Places_are_held_for_expected_players()
    {
        var table = new RoomTable();
        RoomClient anna = table.Player("anna"), bert = table.Player("bert"), carl = table.Player("carl");
        anna.Create("match", new(2), null, "anna", "bert");
        table.Run();
        carl.Join("match");
        bert.Join("match");
        table.Run();
        Assert.Equal((RoomState.Lobby, RoomState.InRoom), (carl.State, bert.State));
    }

    [Fact]
    public void Events_reach_whom_they_are_meant_for_with_their_true_sender()
    {
        var table = new RoomTable();
        RoomClient[] players = [table.PlayerIn("ride", "anna"), table.PlayerIn("ride", "bert"), table.PlayerIn("ride", "carl")];
        var heard = new List<string>();
        foreach (var player in players)
            foreach (var raised in new[] { RoomTable.Chat, RoomTable.Whisper, RoomTable.Start, RoomTable.Ready, RoomTable.RaceOnly })
                player.On(raised, (sender, content) =>
                {
                    if (content is [string text]) heard.Add($"{sender.Name} to {player.Name}: {text}");
                });
        var bert = players[1];
        void Say(string[] expected, Action raise)
        {
            heard.Clear();
            raise();
            table.Run();
            Assert.Equal(expected, heard.Order());
        }
        Say(["bert to anna: hi", "bert to bert: hi", "bert to carl: hi"], () => bert.Raise(RoomTable.Chat, "hi"));
        Say(["bert to anna: now"], () => bert.Raise(RoomTable.Ready, "now"));
        Say(["bert to carl: psst"], () => bert.RaiseTo(bert.Players[2], RoomTable.Whisper, "psst"));
        Say([], () => bert.Raise(RoomTable.Start, "go"));
        Say([], () => bert.Raise(RoomTable.RaceOnly, "wrong mode"));
        players[0].SetRoom(new() { ["Mode"] = 3 });
        Say(["bert to anna: right mode", "bert to carl: right mode"], () => bert.Raise(RoomTable.RaceOnly, "right mode"));
    }

    [Fact]
    public void All_who_listen_to_an_event_hear_it_until_they_stop()
    {
        var table = new RoomTable();
        var anna = table.PlayerIn("ride", "anna");
        var heard = new List<string>();
        void First(RoomPlayer sender, object?[] content) => heard.Add("first");
        void Second(RoomPlayer sender, object?[] content) => heard.Add("second");
        anna.On(RoomTable.Chat, First);
        anna.On(RoomTable.Chat, Second);
        anna.Raise(RoomTable.Chat);
        table.Run();
        anna.Off(RoomTable.Chat, First);
        anna.Raise(RoomTable.Chat);
        table.Run();
        Assert.Equal(["first", "second", "second"], heard);
    }

    [Fact]
    public void Who_comes_later_sees_the_same_cars()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        RoomView car = anna.Spawn("car", new(1, 2, 3), Quaternion.Identity, "blue"), other = bert.Spawn("car", default, Quaternion.Identity, "red");
        car.Call(RoomTable.Name, "anna");
        for (int i = 0; i < 5; i++) car.Call(RoomTable.Door, i % 2 == 0);
        car.Call(RoomTable.Horn);
        other.Call(RoomTable.Door, false);
        anna.SceneView(7).Call(RoomTable.Pickup, true, 2);
        table.Run();
        bert.FindView(car.Id)!.Call(RoomTable.Door, false);
        bool own = false;
        car.On(RoomTable.Horn, (_, _) => own = true);
        car.Call(RoomTable.Horn);
        Assert.True(own, "The owner hears the horn at once.");

        var seen = new List<string>();
        var carl = table.Player("carl");
        carl.SceneView(7).On(RoomTable.Pickup, (_, content) => seen.Add("pickup " + content[1]));
        carl.Spawned += (view, position, _, content) =>
        {
            seen.Add($"{view.Spawner!.Name}'s {content[0]} at {position.X}");
            view.On(RoomTable.Name, (_, name) => seen.Add("name " + name[0]));
            view.On(RoomTable.Door, (_, open) => seen.Add($"{view.Owner!.Name}'s door {open[0]}"));
            view.On(RoomTable.Horn, (_, _) => seen.Add("horn"));
        };
        carl.Joined += _ => carl.SceneView(7).On(RoomTable.Pickup, (_, content) => seen.Add("pickup " + content[1]));
        carl.Join("ride");
        table.Run();
        Assert.Equal(["anna's blue at 1", "name anna", "anna's door True", "pickup 2", "bert's red at 0", "bert's door False"], seen);
        Assert.Contains(table.Dropped, why => why.Contains("belongs to its Owner"));

        var left = new List<string>();
        carl.Destroyed += view => left.Add(view.Spawner!.Name);
        RoomPlayer? master = null;
        carl.MasterChanged += player => master = player;
        anna.Leave();
        table.Run();
        Assert.Equal(["anna"], left);
        Assert.Equal("bert", master!.Name);
        seen.Clear();
        var dora = table.PlayerIn("ride", "dora");
        Assert.Null(dora.FindView(car.Id));
        Assert.NotNull(dora.FindView(other.Id));
    }

    [Fact]
    public void Not_even_the_master_takes_away_the_car_of_somebody_who_is_there()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert"), carl = table.PlayerIn("ride", "carl");
        var car = bert.Spawn("car", default, Quaternion.Identity);
        table.Run();
        anna.Destroy(anna.FindView(car.Id)!);
        table.Run();
        Assert.NotNull(carl.FindView(car.Id));
        bert.Destroy(car);
        table.Run();
        Assert.Null(carl.FindView(car.Id));
    }

    [Fact]
    public void Only_the_master_rules_the_room()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        bert.SetRoom(new() { ["Map"] = 2 });
        bert.SetOptions(open: false, visible: false, size: 1);
        bert.Kick(bert.Players[0]);
        bert.SetRoom(new() { ["MapVoting"] = "{}" });
        bert.SetMe(new() { ["carName"] = "Car_7" });
        table.Run();
        Assert.Equal(new Dictionary<string, object?> { ["MapVoting"] = "{}" }, anna.Properties);
        Assert.True(anna.Options.Open && anna.State == RoomState.InRoom);
        Assert.Equal("Car_7", anna.Players[1].Get<string>("carName"));

        anna.Kick(anna.Players[1]);
        table.Run();
        Assert.Equal(RoomState.Lobby, bert.State);
        Assert.Single(anna.Players);
    }

    [Fact]
    public void A_paused_game_misses_nothing()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        var heard = new List<object?>();
        bert.On(RoomTable.Chat, (_, content) =>
        {
            heard.Add(content[0]);
            bert.Paused = content is [3];
        });
        bert.Spawned += (_, _, _, _) => heard.Add("car");
        bert.Paused = true;
        for (int i = 0; i < 3; i++) anna.Raise(RoomTable.Chat, i);
        anna.Spawn("car", default, Quaternion.Identity);
        anna.Raise(RoomTable.Chat, 3);
        anna.Raise(RoomTable.Chat, 4);
        table.Run(60);
        Assert.Empty(heard);
        bert.Paused = false;
        table.Run();
        Assert.Equal([0, 1, 2, "car", 3], heard);
        bert.Paused = false;
        table.Run();
        Assert.Equal(4, heard[^1]);
    }

    [Fact]
    public void States_reach_those_who_opened_their_group()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert"), carl = table.PlayerIn("ride", "carl");
        var car = anna.Spawn("car", default, Quaternion.Identity);
        table.Run();
        var heard = new List<string>();
        foreach (var player in new[] { bert, carl })
            player.FindView(car.Id)!.StateArrived += (ref WireReader values, double _) => heard.Add(player.Name + values.Int());
        car.SendState(values => values.Put(0));
        anna.SetGroup(5, open: true);
        carl.SetGroup(5, open: true);
        table.Run();
        car.Group = 5;
        car.SendState(values => values.Put(5));
        table.Run();
        Assert.Equal(["bert0", "carl0", "carl5"], heard.Order());
    }

    [Fact]
    public void The_next_master_goes_on_with_the_scenes_states()
    {
        var table = new RoomTable();
        RoomClient[] players = [table.PlayerIn("ride", "anna"), table.PlayerIn("ride", "bert"), table.PlayerIn("ride", "carl")];
        int last = 0;
        players[2].SceneView(7).StateArrived += (ref WireReader values, double _) => last = values.Int();
        foreach (int master in new[] { 0, 1 })
        {
            players[1].SceneView(7);
            for (int i = 1; i < 20 - master * 10; i++) players[master].SceneView(7).SendState(values => values.Put(master * 100 + i));
            players[master].SceneView(7).SendState(values => values.Put(master * 100));
            table.Run();
            Assert.Equal(master * 100, last);
            players[master].Leave();
            table.Run();
        }
    }

    [Fact]
    public void All_read_the_same_clock()
    {
        var table = new RoomTable(new Losses(delay: 0.1, jitter: 0.03, loss: 0.03));
        RoomClient anna = table.Player("anna"), bert = table.Player("bert");
        table.Run(1);
        anna.Create("ride", new(6));
        table.Run(2);
        bert.Join("ride");
        table.Run(20);
        Assert.InRange(bert.Clock - anna.Clock, -0.03, 0.03);
    }

    [Fact]
    public void Noise_hurts_nobody_else()
    {
        var table = new RoomTable();
        RoomClient anna = table.PlayerIn("ride", "anna"), bert = table.PlayerIn("ride", "bert");
        var car = anna.Spawn("car", default, Quaternion.Identity);
        table.Run();
        WireWriter Start(RoomCode code) => new WireWriter().Raw((byte)code);
        var properties = new Dictionary<string, object?> { ["Map"] = 1 };
        byte[][] good =
        [
            Start(RoomCode.Event).Put((byte)10).Put((byte)0).Put(0).Put((object)new object?[] { "x", 1.5f }).Written.ToArray(),
            Start(RoomCode.Call).Put(car.Id).Put("OpenCloseDoorRPC").Put((byte)0).Put(0).Put((object)new object?[] { true }).Written.ToArray(),
            Start(RoomCode.Spawn).Put(3000).Put("car").Put(Vector3.One).Put(Quaternion.Identity).Put((object)new object?[0]).Written.ToArray(),
            Start(RoomCode.State).Put((byte)0).Put(car.Id).Put(5).Put(1.0).Put(Vector3.One).Written.ToArray(),
            Start(RoomCode.RoomProperties).Put((object)properties).Written.ToArray(),
            Start(RoomCode.Options).Put(false).Put(false).Put(1).Written.ToArray(),
            Start(RoomCode.JoinRandom).Put("").Put(0).Put((object)new object?[] { new object?[] { "Map", (byte)0, 1 } })
                .Put((object)new string[0]).Written.ToArray(),
            Start(RoomCode.Kick).Put(1).Written.ToArray(),
        ];
        int link = 0;
        Member? rowdy = null;
        foreach (byte[] message in Noise.Of(50_000, good))
        {
            // It comes back under a new name whenever the service has had enough of it.
            if (rowdy == null || link++ % 90 == 0)
            {
                if (rowdy != null) table.Service.Lose(rowdy);
                rowdy = table.Service.Enter(new NoLink(), Greeting("rowdy" + link))!;
                table.Service.Receive(rowdy, Start(RoomCode.Join).Put("ride").Put("").Written);
            }
            table.Service.Receive(rowdy, message);
        }
        table.Run();
        Assert.Equal((RoomState.InRoom, RoomState.InRoom, true), (anna.State, bert.State, anna.Options.Open));
        Assert.Empty(anna.Properties);
        Assert.True(anna.IsMaster);
        bool heard = false;
        bert.On(RoomTable.Chat, (sender, _) => heard = sender.Name == "anna");
        anna.Raise(RoomTable.Chat);
        table.Run();
        Assert.True(heard);
    }

    static byte[] Greeting(string name)
    {
        var writer = new WireWriter();
        new Hello("1", "local", name).Write(writer);
        return writer.Written.ToArray();
    }

    sealed class NoLink : ILink
    {
        public void Send(ReadOnlySpan<byte> message, bool reliable) { }
        public void Close(string why) { }
    }
}
