using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>What players of a shared city hear of each other, and whose cars pass through each other.</summary>
public sealed class RoadTalkTests : RoomMenuTest
{
    readonly RoomClient anna;

    public RoadTalkTests()
    {
        anna = Ride("ride", Weather.EldergateDay);
        me.Join("ride");
        Until(() => me.State == RoomState.InRoom && anna.Players.Count == 2);
    }

    [Fact]
    public void The_chat_counts_what_was_not_seen_and_leaves_out_who_is_muted()
    {
        var chat = new SceneObject("Chat").Add(new QVRealtimeChatManager());
        anna.Raise(CityEvents.Chat, "Hello\nthere", true);
        anna.Raise(CityEvents.Chat, 5, "no text");
        anna.Raise(CityEvents.Chat, " \t", false);
        Until(() => chat.messages.Count > 0);
        Play(0.3f);
        Assert.Equal(("master of ride", "Hello there", true, 1), (chat.LastMessage?.senderName, chat.LastMessage?.messageText, chat.LastMessage?.isSubs, chat.UnseenCount));
        chat.IsOpen = true;
        Assert.Equal(0, chat.UnseenCount);
        string number = me.Master!.Get<string>("idnumber")!;
        QVRealtimeChatManager.MutePlayer(number, true);
        anna.Raise(CityEvents.Chat, "Do you hear me?", false);
        Play(0.5f);
        Assert.Single(chat.messages);
        QVRealtimeChatManager.MutePlayer(number, false);
        for (int i = 0; i < 25; i++)
        {
            anna.Raise(CityEvents.Chat, $"{i}", false);
            Play(0.3f);
        }
        Assert.Equal((20, "24"), (chat.messages.Count, chat.messages[^1].messageText));
    }

    [Fact]
    public void The_list_of_players_shows_who_is_there_and_uses_its_rows_again()
    {
        new SceneObject("Players").Add(new IngamePlayerList());
        var pool = new SceneObject("Rows").Add(IngamePlayers.NewPool());
        new SceneObject("Display").Put(new Canvas(0, new IngamePlayers()));
        Until(() => Shows(me.Name, anna.Name));
        for (int i = 0; i < 8; i++)
        {
            var guest = table.Player($"guest {i}");
            guest.Join("ride");
            Until(() => Shows(me.Name, anna.Name, guest.Name));
            guest.Leave();
            Until(() => Shows(me.Name, anna.Name));
        }
        Assert.Single(pool.PoolDictionary.Values.Single());

        static bool Shows(params string[] names) =>
            Scenes.FindAll<IngamePlayerListInfo>().Where(row => row.Object.Shown).Select(row => row.Member.Name).ToHashSet().SetEquals(names);
    }

    [Fact]
    public void In_the_chat_each_has_his_colour_and_the_club_its_crown()
    {
        var chat = new SceneObject("Chat").Add(new QVRealtimeChatManager());
        var talk = new RoadChat(chat);
        new SceneObject("Display").Put(new Canvas(0, talk));
        anna.SetMe(new() { ["ColorInfo"] = "3" });
        anna.Raise(CityEvents.Chat, "Hello", true);
        Until(() => chat.messages.Count > 0);
        talk.Toggle();
        Play(0.3f);
        Assert.Equal(PlayerSigns.ColourOf("3"), Scenes.FindAll<Label>().Find(name => name.Text.Key == anna.Name)?.Colour);
        Assert.Contains(Scenes.FindAll<Widget>(), sign => sign.Object.Name == "vipicon");
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.ToString() == "#" + me.Master!.Get<string>("idnumber"));
    }

    [Fact]
    public void One_can_write_again_after_sending()
    {
        var chat = new SceneObject("Chat").Add(new QVRealtimeChatManager());
        var talk = new RoadChat(chat);
        new SceneObject("Display").Put(new Canvas(0, talk));
        foreach (string words in new[] { "Hello", "Are you there?" })
        {
            talk.Toggle();
            Play(0.3f);
            var line = Assert.IsType<TextField>(Focus.Current);
            line.Set(words);
            line.Submitted.Raise(words);
            Until(() => chat.LastMessage?.messageText == words);
            Assert.False(chat.IsOpen);
        }
    }

    [Fact]
    public void A_late_answer_opens_no_chat_and_one_Escape_closes_it()
    {
        var chat = new SceneObject("Chat").Add(new QVRealtimeChatManager());
        new SceneObject("Display").Put(new Canvas(0, new RoadChat(chat) { KeysDrive = true }));
        var question = new SceneObject("Question").Add(new HotKey(KeyboardKey.Enter, () => { }));
        var robot = new Robot();
        robot.Wait(0.2f);
        question.Object.Active = false;
        robot.Strike(KeyboardKey.Enter);
        robot.Wait(0.3f);
        Assert.False(chat.IsOpen);
        robot.Wait(2);
        robot.Strike(KeyboardKey.Enter);
        robot.Wait(0.3f);
        Assert.Equal((true, true), (chat.IsOpen, Focus.Current is TextField));
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.2f);
        Assert.False(chat.IsOpen);
    }

    [Fact]
    public void One_word_of_either_is_enough_for_two_cars_to_pass_and_nobody_speaks_for_another()
    {
        var pairs = new SceneObject("Pairs").Add(new CollisionPreventionSystem());
        RoomPlayer master = me.Master!, self = me.Me!;
        pairs.IgnorePlayerSendRPC(master, ["me", "me", true]);
        Assert.True(pairs.Ignores(master.Name, "me"));
        Assert.False(pairs.Ignores("me", "me"));
        pairs.IgnorePlayerSendRPC(self, ["me", master.Name, true]);
        pairs.IgnorePlayerSendRPC(master, [master.Name, "me", false]);
        Assert.Equal((true, false), (pairs.Ignores("me", master.Name), pairs.Ignores(master.Name, "me")));
        anna.RaiseTo(anna.Players.Single(player => player.Name == "me"), CityEvents.IgnoreMap, """{"Ben":["Cleo"],"Cleo":null}""");
        Until(() => pairs.Ignores("Ben", "Cleo"));
    }

    [Fact]
    public void Four_have_four_colours_and_whoever_copies_one_again_and_again_makes_nobody_talk_without_end()
    {
        RoomClient ben = table.Player("ben"), cleo = table.Player("cleo");
        me.Leave();
        foreach (var player in (RoomClient[])[ben, cleo, me])
        {
            Until(() => player.State == RoomState.Lobby);
            player.Join("ride");
            Until(() => player.State == RoomState.InRoom);
        }
        // For a match all take one before their street is there.
        RealtimeLobbyView.SetMinimapColor();
        Take("1", "1", "1");
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        Play(0.5f);
        Assert.Equal("2", me.Me!.Get<string>("ColorInfo"));
        // Much is heard at once after a long picture, and needs one answer.
        Rooms.Paused = true;
        for (int i = 0; i < 3; i++) Take("1", "2", "2");
        Rooms.Paused = false;
        Play(0.5f);
        Take("1", "2", "3");
        Assert.Equal(["1", "2", "3", "4"], anna.Players.Select(player => player.Get<string>("ColorInfo")).Order());
        int changed = 0;
        anna.PlayerChanged += (player, _) => changed += player.Name == "me" ? 1 : 0;
        RealtimeLobbyView.SetMinimapColor();
        Play(0.2f);
        for (int i = 0; i < 30; i++)
        {
            anna.SetMe(new() { ["ColorInfo"] = me.Me!.Get<string>("ColorInfo") });
            Play(0.2f);
        }
        Assert.InRange(changed, 2, 9);
        Assert.Null(Utils.FromOthers<VxPlayerData>("""{"icon":""" + new string('[', 3000)));
        Assert.DoesNotContain("[[", Assert.Single(TakeErrors()));

        void Take(params string[] colours)
        {
            foreach (var (player, colour) in new[] { anna, ben, cleo }.Zip(colours)) player.SetMe(new() { ["ColorInfo"] = colour });
            Play(0.5f);
        }
    }

    [Fact]
    public void An_emote_stays_a_while_and_too_many_are_stopped()
    {
        var car = new SceneObject("Car");
        car.Add(new RoomObject(me.Spawn("308", default, System.Numerics.Quaternion.Identity)));
        var shown = car.AddChild("Serializer(Copy)").Add(new EmoteSyncer());
        var voice = car.Add(new NwPlayerSyncer());
        // The sign goes along with whoever walks.
        shown.Object.MoveTo(new("Walker"));
        shown.SendEmotesToNetwork("no emote");
        Assert.Null(shown.CurrentEmote);
        EmoteSyncer.forceTime = 4;
        for (int i = 0; i < 4; i++) voice.SendEmoteRpc(EmoteController.Emotes[i]);
        Assert.Equal((EmoteController.Emotes[0], true), (shown.CurrentEmote, EmoteSyncer.MaySend));
        voice.SendEmoteRpc(EmoteController.Emotes[5]);
        Assert.Equal((false, 4), (EmoteSyncer.MaySend, EmoteSyncer.forceTime));
        Play(8);
        Assert.Equal((null, true), (shown.CurrentEmote, EmoteSyncer.MaySend));
    }
}
