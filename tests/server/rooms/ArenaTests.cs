using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>A match in the arena between this game and a rival who says what a test lets him say.</summary>
public sealed class ArenaTests : RoomMenuTest
{
    readonly RoomClient rival;
    readonly OnlineBattleRoyaleSystem match;

    public ArenaTests()
    {
        // The save comes from a newer version of the game, which has more cars.
        Database.Instance.CurrentCar = "newer";
        var first = table.Player("first");
        first.JoinOrCreate("arena", new(3), new() { [RoomKeys.Mode] = (int)PlayMode.OnlineBattleRoyale });
        table.Run();
        OBRManager.Enter("arena");
        Until(() => me.State == RoomState.InRoom);
        rival = table.Player("rival");
        rival.Join("arena");
        Until(() => me.Players.Count == 3);
        _ = Scenes.Load(City);
        Until(() => Scenes.Active.Name == City);
        first.Leave();
        Until(() => me.IsMaster);
        me.SetOptions(open: false, visible: false, 2);
        me.SetRoom(new() { ["OBRLevelOrder"] = "[1,0,2,3,4]" });
        new SceneObject("Deck").Add(new BoxCollider { Center = new(0, -0.5f, 0), Size = new(120, 1, 120) });
        new SceneObject("Kind").Add(new OBRManager());
        new SceneObject("Scene").Add(new VHC_SceneManager());
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false });
        match = new SceneObject("Match").Add(new OnlineBattleRoyaleSystem
        {
            Deck = 0, Centres = [.. Enumerable.Range(0, 8).Select(i => new Vector3(0, 0, 5 * i))],
            positions = [Pose.Identity with { Position = new(0, 0, -10) }, Pose.Identity with { Position = new(0, 0, 10) }],
        });
        rival.Spawn(Database.StarterCar, new(0, 1, 10), Quaternion.Identity);
        Until(() => match.Phase == ArenaPhase.Countdown);
        Assert.True(ThisPlayer.Car!.IsOnMark);
    }

    void Begin()
    {
        Until(() => match.Phase == ArenaPhase.Rounds);
        Assert.False(ThisPlayer.Car!.IsOnMark);
        Assert.Equal(5, match.Centre.Z);
    }

    [Theory]
    [InlineData(5, true, 0), InlineData(20, true, 10_000), InlineData(20, false, 0)]
    public void Whoever_is_left_wins_and_is_paid_once_for_a_real_match(int seconds, bool drives, int cash)
    {
        Begin();
        int before = Database.Instance.Cash;
        for (int i = 0; i < seconds; i++)
        {
            if (drives) ThisPlayer.Car!.Rigid.Velocity = new(0, 0, i % 2 == 0 ? 8 : -8);
            Play(1);
        }
        // He speaks for himself, whatever name he gives.
        rival.Raise(ArenaEvents.TimeOut, me.Name, false, (int)OBRGameStatus.Finish);
        Until(() => match.Phase == ArenaPhase.Over);
        rival.Leave();
        Play(1);
        Assert.Equal((true, drives), (match.Result!.HasWon, match.Result.HasDriven));
        Assert.Equal((cash, cash), (match.Result.Paid.Cash, Database.Instance.Cash - before));
        Assert.True(ThisPlayer.Car!.Held);
    }

    [Theory]
    [InlineData(true, 10_000), InlineData(false, 0)]
    public void Who_was_pushed_off_at_once_is_paid_when_his_friend_wins(bool hasFallen, int cash) =>
        Assert.Equal(cash, OBRResultManager.Of(hasWon: true, seconds: 60, metres: 20, hasFallen, teams: true).Paid.Cash);

    [Fact]
    public void Nothing_comes_onto_the_deck_but_one_car_of_each()
    {
        foreach (string template in (string[])[RoomProtocol.Interceptor, RoomProtocol.Fugitive, "Character_0", Database.StarterCar])
            rival.Spawn(template, new(0, 1, 5), Quaternion.Identity);
        Play(0.3f);
        Assert.Equal(2, Scenes.FindAll<RoomObject>().Count);
    }

    [Fact]
    public void Outside_the_ring_or_off_the_deck_one_is_out()
    {
        Begin();
        ThisPlayer.Car!.StandAt(new(50, 0.8f, 0), Quaternion.Identity);
        Play(20);
        Assert.True(match.IsIn);
        Until(() => match.Me is { playerGameStatus: OBRGameStatus.TimeOut });
        Assert.False(match.Result!.HasWon);
    }

    /// <summary>The other one's word is half a second on its way.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void When_nobody_is_in_the_ring_whoever_has_driven_goes_before_who_has_not(bool drives)
    {
        Begin();
        ThisPlayer.Car!.StandAt(new(50, 0.8f, 0), Quaternion.Identity);
        for (int i = 0; match.timer > 0.3f; i++)
        {
            if (drives) ThisPlayer.Car.Rigid.Velocity = new(0, 0, i % 2 == 0 ? 8 : -8);
            Play(0.25f);
        }
        Play(0.6f);
        rival.Raise(ArenaEvents.TimeOut, "rival", false, (int)OBRGameStatus.TimeOut);
        Until(() => match.Phase == ArenaPhase.Over);
        Assert.Equal((drives, !drives), (match.Result!.HasWon, match.Match!.HasWon(rival.Me!.Actor)));
    }

    void PlayToTheEnd()
    {
        Begin();
        ThisPlayer.Car!.StandAt(new(0, 0.8f, 14), Quaternion.Identity);
        for (int i = 0; i < 2000 && (match.roundCount < OnlineBattleRoyaleSystem.Rounds - 1 || match.timer > 0); i++)
        {
            Stay();
            Play(0.1f);
        }
        Assert.True(match.IsIn);
    }

    void Stay() => rival.Raise(ArenaEvents.TimeOut, "rival", true, (int)OBRGameStatus.None);

    /// <summary>He is seen ten metres from the middle, the player stands six metres from it.</summary>
    [Theory]
    [InlineData(9.9f), InlineData(0)]
    public void After_the_last_ring_the_nearest_to_its_middle_wins_whatever_the_other_says(float told)
    {
        PlayToTheEnd();
        rival.Raise(ArenaEvents.DistanceInfo, told, 0);
        Until(() => match.Phase == ArenaPhase.Over);
        Assert.True(match.Result!.HasWon);
        Assert.InRange(match.Me!.Distance!.Value, 4, 8);
    }

    [Fact]
    public void Who_is_seen_outside_the_ring_is_out_even_if_he_says_nothing()
    {
        Begin();
        Players.CarOf(rival.Me!.Actor)!.Position = new(500, 1, 500);
        for (int i = 0; i < 60 && match.Phase != ArenaPhase.Over; i++) Play(1);
        Assert.Equal((true, 1), (match.Result?.HasWon, match.roundCount));
    }

    [Fact]
    public void Whose_line_breaks_when_a_round_ends_is_out_in_his_own_game_as_in_the_others()
    {
        Begin();
        for (int i = 0; i < 100 && match.timer > 1; i++) Play(0.5f);
        line.IsBroken = true;
        Play(6);
        line.IsBroken = false;
        Stay();
        Until(() => match.Phase == ArenaPhase.Over);
        Assert.Equal((false, true), (match.Result!.HasWon, match.Match!.HasWon(rival.Me!.Actor)));
    }

    /// <summary>For a disk, or a hand that drags the window.</summary>
    [Theory]
    [InlineData(2, true), InlineData(6, false)]
    public void Whose_game_stands_still_while_a_ring_goes_out_is_in_for_all_or_for_nobody(int seconds, bool isIn)
    {
        Begin();
        ThisPlayer.Car!.StandAt(new(0, 0.8f, 6), Quaternion.Identity);
        Until(() => match.timer < 1);
        for (double end = me.Clock + seconds; me.Clock < end;) table.Run();
        Stay();
        Play(6);
        Assert.Equal((isIn, isIn ? ArenaPhase.Rounds : ArenaPhase.Over), (match.Me!.IsIn, match.Phase));
        Assert.Equal(!isIn, match.Match!.HasWon(rival.Me!.Actor));
    }

    [Fact]
    public void No_word_ends_the_match_before_its_time()
    {
        me.Raise(ArenaEvents.StartGameTime, me.Clock - OnlineBattleRoyaleSystem.timeIncTemp[^1]);
        Begin();
        Assert.InRange(match.timer, 40, 45);
        rival.Raise(ArenaEvents.DistanceInfo, 10f, 0);
        me.Raise(ArenaEvents.Close);
        Play(1);
        Assert.Equal((ArenaPhase.Rounds, null), (match.Phase, match.Match!.Find(rival.Me!.Actor)!.Distance));
    }
}
