using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>How a shared city decides to go elsewhere, and who may say that it has.</summary>
public sealed class MapVoteTests : RoomMenuTest
{
    RoomClient? anna, ben;
    MapChanger vote = null!;
    StayReason? stayed;

    /// <summary>Three in one city.</summary>
    void Gather(bool iLead)
    {
        if (iLead)
        {
            var (options, properties) = Lobby.GetRoomOptions(PlayMode.Realtime, 6, "", Weather.Day, GameStatus.Ingame, SceneType.CITY, "ride");
            me.Create("ride", options, properties);
        }
        else
        {
            anna = Ride("ride", Weather.Day);
            me.Join("ride");
        }
        Until(() => me.State == RoomState.InRoom);
        Play(0.5f);
        anna ??= table.PlayerIn("ride", "anna");
        ben = table.PlayerIn("ride", "ben");
        Until(() => me.Players.Count == 3);
        vote = new SceneObject("Vote").Add(new MapChanger());
        vote.Stayed += why => stayed = why;
        Play(0.1f);
    }

    void Propose()
    {
        vote.ProposeMapChange();
        Until(() => vote is { State: MapVote.Offer, Answers: 1 });
    }

    static void Say(RoomClient who, RoomCall call, string key, object? value) =>
        who.SceneView(ViewIds.MapVote).Call(call, new Dictionary<string, object?> { [key] = value, ["idnumber"] = "me" });

    static void Answer(RoomClient who, bool yes) => Say(who, SceneCalls.MapAnswer, "Answer", yes);
    static void Choose(RoomClient who, Weather map) => Say(who, SceneCalls.MapVote, "Map", (int)map);

    [Fact]
    public void Three_agree_and_two_of_them_decide_where_all_go()
    {
        Gather(iLead: true);
        anna!.SceneView(ViewIds.MapVote).Call(SceneCalls.MapProposed);
        Answer(anna, true);
        Until(() => vote.State == MapVote.Offer && anna.Properties.ContainsKey("MapChangeOfferVoters"));
        vote.Answer(true);
        // Nobody answers for another.
        Answer(anna, true);
        Play(0.5f);
        Assert.Equal((MapVote.Offer, 2), (vote.State, vote.Answers));
        Answer(ben!, true);
        Until(() => vote.State == MapVote.Poll && anna.Properties.Get<string>("MapVoting") == "{}");
        Assert.False(anna.Properties.ContainsKey("MapChangeOfferVoters"));
        Choose(anna, Weather.EldergateDay);
        Choose(anna, Weather.EldergateNight);
        vote.VoteForThisMap(Weather.EldergateDay);
        Choose(ben!, Weather.Quiz);
        Until(() => vote.Chosen == Weather.EldergateDay);
        Assert.Equal((1, 1, MapVote.Poll), (vote.VotesFor(Weather.EldergateDay), vote.VotesFor(Weather.EldergateNight), vote.State));
        int? told = null;
        ben!.SceneView(ViewIds.MapVote).On(SceneCalls.ChangeMap, (_, content) => told = (int)content[0]!);
        Choose(ben, Weather.EldergateDay);
        Until(() => told == (int)Weather.EldergateDay);
        Assert.Equal(((int)Weather.EldergateDay, false), (ben.Properties.Get<int>(RoomKeys.Map), ben.Properties.ContainsKey("MapVoting")));
        Until(() => Prefstore.GetString("currentMode") == "onlineGameplay" && me.Paused);
    }

    [Fact]
    public void One_who_says_no_or_nothing_ends_an_offer_and_there_may_be_another()
    {
        Gather(iLead: true);
        Propose();
        Answer(ben!, false);
        Until(() => stayed == StayReason.Refused && !me.Properties.ContainsKey("MapChangeOfferVoters"));
        stayed = null;
        Propose();
        Answer(ben!, true);
        Until(() => vote.Answers == 2);
        Play(21);
        Assert.Equal((StayReason.Refused, MapVote.None), (stayed, vote.State));
        Propose();
        foreach (var who in (RoomClient[])[anna!, ben!]) Answer(who, true);
        Until(() => vote.State == MapVote.Poll);
        Assert.Equal(0, vote.VotesFor(Weather.Day));
        foreach (var who in (RoomClient[])[anna!, ben!]) Choose(who, Weather.Day);
        Until(() => stayed == StayReason.Kept && !ben!.Properties.ContainsKey("MapVoting"));
    }

    [Fact]
    public void The_whole_card_of_a_city_takes_the_vote_and_its_hours_are_chosen_apart()
    {
        Gather(iLead: true);
        Canvas.SetWindow(1280, 720);
        new SceneObject("Display").Put(new Canvas(900, new MapVotePanel(vote)));
        Propose();
        foreach (var who in (RoomClient[])[anna!, ben!]) Answer(who, true);
        Until(() => vote.State == MapVote.Poll);
        var robot = new Robot();
        robot.Wait(1);
        // The panel may still be on its way when the machine is busy.
        Until(() =>
        {
            var card = Robot.Find<Button>($"{Weather.Day}City").InWindow();
            robot.Click(new System.Numerics.Vector2(card.X + 40, card.Centre.Y));
            return vote.Chosen == Weather.Day;
        });
        robot.Click(Robot.Find<Button>($"{Weather.Night}"));
        Until(() => vote.Chosen == Weather.Night);
    }

    [Fact]
    public void Votes_of_those_who_leave_go_with_them()
    {
        Gather(iLead: true);
        var carl = table.PlayerIn("ride", "carl");
        Until(() => me.Players.Count == 4);
        Propose();
        foreach (var who in (RoomClient[])[anna!, ben!, carl]) Answer(who, true);
        Until(() => vote.State == MapVote.Poll);
        foreach (var who in (RoomClient[])[anna!, ben!]) Choose(who, Weather.EldergateDay);
        Until(() => vote.VotesFor(Weather.EldergateDay) == 2);
        anna!.Leave();
        ben!.Leave();
        Until(() => me.Players.Count == 2);
        Play(0.5f);
        Assert.Equal((MapVote.Poll, 0), (vote.State, vote.VotesFor(Weather.EldergateDay)));
    }

    [Fact]
    public void A_master_who_changes_the_map_again_and_again_leads_nobody_away_within_half_a_minute()
    {
        Gather(iLead: false);
        void Lead(Weather map)
        {
            anna!.SetRoom(new() { [RoomKeys.Map] = (int)map });
            anna.SceneView(ViewIds.MapVote).Call(SceneCalls.ChangeMap);
            Play(3);
        }
        // The city may be there at once, when an earlier ride has left it in memory.
        Lead(Weather.EldergateDay);
        Until(() => me.Paused || Scenes.Active.Name == Constants.EldergateDay);
        Rooms.Paused = false;
        vote = new SceneObject("Next vote").Add(new MapChanger());
        Lead(Weather.Day);
        Assert.False(me.Paused || Scenes.Active.Name == Constants.MultiplayerSceneDay);
        TakeErrors();
    }

    [Fact]
    public void Only_the_master_decides_and_the_next_one_sends_all_off()
    {
        Gather(iLead: false);
        Propose();
        foreach (var call in (RoomCall[])[SceneCalls.MapPoll, SceneCalls.MapRefused, SceneCalls.MapPollTime]) ben!.SceneView(ViewIds.MapVote).Call(call);
        ben!.SetRoom(new() { ["MapVoting"] = "{}" });
        Play(0.5f);
        Assert.Equal((MapVote.Offer, false), (vote.State, me.Properties.ContainsKey("MapVoting")));
        anna!.SetRoom(new() { [RoomKeys.Map] = (int)Weather.EldergateDay });
        Until(() => vote.State == MapVote.Leaving);
        anna.Leave();
        bool told = false;
        ben.SceneView(ViewIds.MapVote).On(SceneCalls.ChangeMap, (_, _) => told = true);
        Until(() => told && me.Paused);
    }
}
