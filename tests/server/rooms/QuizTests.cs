using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The quiz for two: one plays it on the real screen, the other one only says what a game would say.</summary>
public sealed class QuizTests : RoomMenuTest
{
    static StateController Match => Scenes.Find<StateController>()!;
    static EndState End => Match.Get<EndState>();
    static CurrentGameInfo Info => CurrentGameInfo.Instance!;
    static bool HasNoScore => Scenes.FindAll<Label>().Exists(label => label.Text.Key == "-");

    void PressPlay()
    {
        Scenes.Find<ModeButtonUI>()!.ChangeMode((int)PlayMode.Quiz);
        Scenes.Find<PlayButton>()!.Play();
    }

    /// <summary>Somebody who waits for a player.</summary>
    RoomClient Host(string name, PlayMode mode = PlayMode.Quiz)
    {
        var host = table.Player(name);
        var (options, properties) = Lobby.GetRoomOptionsQuiz(mode, 2, Weather.Quiz);
        host.Create($"{name}'s room", options, properties);
        Play(0.2f);
        return host;
    }

    /// <summary>Answers rightly in every round until the match is decided.</summary>
    void PlayToTheEnd(Action? frame = null)
    {
        for (int i = 0; End.Result is null && i < 4000; i++)
        {
            if (Match.Get<MidGameState>() is { IsOpen: true } round) round.On_AnswerButtonClicked(Info.shuffledAnswers.Value!.IndexOf(Info.rightAnswer));
            frame?.Invoke();
            Play(0.1f);
        }
        Assert.NotNull(End.Result);
    }

    void UntilInStudio() => Until(() => Scenes.Active.Name == Constants.Quiz && Match.CurrentState is not null);

    [Fact]
    public void Two_who_meet_read_the_same_questions_and_end_with_the_same_scores()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 4);
        PressPlay();
        UntilInStudio();
        Assert.Equal((false, "Anna"), (QuizPlayerDataSo.isBot, QuizPlayerDataSo.opponentsData!.nickName));
        PlayToTheEnd(() => anna!.Play(table.Now));
        for (int i = 0; anna!.Other is null && i < 100; i++)
        {
            anna.Play(table.Now);
            Play(0.1f);
        }
        Assert.Equal((7, anna.Right, 7), (Info.rightCount, End.oppsRightCount, anna.Other!.Value.Right));
        Assert.Equal(anna.Right == 7 ? QuizEndStateResult.draw : QuizEndStateResult.won, End.Result);

        // Whose wish is refused reads it, and may still be asked.
        End.SendInvite();
        Play(0.3f);
        host.Raise(QuizEvents.InviteReply, false);
        Until(() => Reads("has had enough"));

        // One asks, the other one says yes: the same two begin anew.
        host.Raise(QuizEvents.Invite);
        Until(() => End.tweenAskPlayAgain.IsOpen);
        bool accepted = false;
        host.On(QuizEvents.InviteReply, (_, content) => accepted = content is [true]);
        End.AcceptInvite();
        Until(() => accepted);
        Assert.Equal((1, 0, true), (Info.roundCount, Info.rightCount, Rooms.Inside));
    }

    [Fact]
    public void Who_wants_no_music_hears_none_in_the_studio()
    {
        Prefstore.SetFloat(Volumes.MusicKey, 0);
        Host("Anna");
        PressPlay();
        UntilInStudio();
        Until(() => Scenes.FindAll<SoundSource>().Exists(source => source is { Playing: true, Loops: true }));
        Assert.All(Scenes.FindAll<SoundSource>().Where(source => source.Loops), music => Assert.Equal(0, music.Volume));
    }

    [Fact]
    public void Whoever_leaves_after_a_match_has_been_paid_once()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 0);
        PressPlay();
        UntilInStudio();
        PlayToTheEnd(() => anna!.Play(table.Now));
        End.ExitReturnToLobby();
        // Decided once more it would be paid once more, if she has none right.
        Assert.NotNull(End.Result);
        Until(() => Scenes.Active.Name == Constants.Menu);
        Assert.Single(ExternalDatabase.Instance.emitQueue, waits => waits.Value.Type == EmitType.Experience);
    }

    [Fact]
    public void Whoever_leaves_after_a_match_keeps_his_score_in_the_result_though_none_was_right()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 0, knows: false);
        PressPlay();
        UntilInStudio();
        PlayToTheEnd(() => anna!.Play(table.Now));
        host.Disconnect();
        Until(() => Reads("{0} has left"));
        Assert.False(HasNoScore);
    }

    [Fact]
    public void Whoever_says_after_the_first_question_that_he_is_through_has_left()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 1);
        PressPlay();
        UntilInStudio();
        Until(() =>
        {
            anna!.Play(table.Now);
            return Info.roundCount == 1 && Match.Get<MidGameState>().IsOpen;
        });
        host.Raise(QuizEvents.Result, (byte)1, (byte)5);
        Until(() => End.Result is not null);
        Assert.Equal((QuizEndStateResult.won, 0), (End.Result, End.oppsRightCount));
    }

    [Fact]
    public void A_master_who_ends_a_round_at_once_takes_nobodys_time_to_answer()
    {
        using QuizMatch match = new(me, 7);
        var host = Host("Anna");
        me.Join(Assert.Single(me.Rooms).Key);
        Until(() => me.State == RoomState.InRoom);
        host.Raise(QuizEvents.Question, 0, 1);
        host.CheckForRoundOverForAllClients(true, true, true);
        QuestionData? asked = null;
        Until(() => (asked ??= match.Begin(table.Now)) is not null);
        Play(0.5f);
        Assert.False(match.IsOver);
        match.Answer(true);
        Assert.True(match.IsOver);
    }

    [Fact]
    public void Nobody_had_more_right_than_he_answered_rightly_and_a_late_answer_belongs_to_its_own_question()
    {
        using QuizMatch match = new(me, 3);
        var host = Host("Anna");
        me.Join(Assert.Single(me.Rooms).Key);
        Until(() => me.State == RoomState.InRoom);
        // Answers to what nobody has asked yet are none.
        foreach (bool right in (bool[])[true, true, true]) host.SendSelectionDataToOpponent(right);
        host.Raise(QuizEvents.Question, 0, 1);
        host.SendTimesUpEventToAll();
        host.Raise(QuizEvents.Question, 0, 2);
        host.SendSelectionDataToOpponent(true);
        host.Raise(QuizEvents.Question, 0, 3);
        host.SendSelectionDataToOpponent(false);
        host.Raise(QuizEvents.Result, (byte)3, (byte)0);
        Until(() => match.Result is not null);
        Assert.Equal(1, match.Result!.Value.Right);
        match.Begin(table.Now);
        Assert.True(match.Others);
        match.Begin(table.Now);
        Assert.False(match.Others);
    }

    [Fact]
    public void Who_is_through_first_hears_how_the_other_one_did()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 4);
        PressPlay();
        UntilInStudio();
        bool isLast = false, isThrough = false;
        PlayToTheEnd(() =>
        {
            anna!.Play(table.Now);
            isLast |= Info.roundCount == 7 && !Match.Match.IsOver;
            if (!isLast || isThrough || !Match.Match.IsOver) return;
            isThrough = true;
            host.Raise(QuizEvents.Result, (byte)2, (byte)5);
        });
        Assert.Equal(2, End.oppsRightCount);
        Until(() => anna!.Other is not null);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_has_lost()
    {
        var host = Host("Anna");
        Contestant? anna = null;
        host.PlayerEntered += _ => anna = new(host, 1);
        PressPlay();
        UntilInStudio();
        for (int i = 0; Info.roundCount < 2 && i < 1000; i++)
        {
            anna!.Play(table.Now);
            Play(0.1f);
        }
        host.Disconnect();
        Until(() => End.Result is not null);
        Assert.Equal((QuizEndStateResult.won, false), (End.Result, End.MayAskAgain));
        Until(() => Scenes.FindAll<Label>().Exists(label => label.Text.Key == "{0} has left"));
        Assert.True(HasNoScore);
    }

    [Fact]
    public void Nobody_there_or_gone_before_the_start_a_bot_sits_down_and_knows_less_with_every_emote()
    {
        PressPlay();
        Until(() => Rooms.Inside);
        var guest = table.Player("Ben");
        guest.JoinRandom("", 2, [new(RoomKeys.Mode, Compare.Equal, (int)PlayMode.Quiz)]);
        Until(() => QuizPlayerDataSo.opponentsData?.nickName == "Ben");
        guest.Leave();
        Until(() => QuizPlayerDataSo.isBot);
        Assert.NotEqual("Ben", QuizPlayerDataSo.opponentsData!.nickName);
        UntilInStudio();
        PlayToTheEnd();
        Assert.Equal((7, 7), (Info.rightCount, Info.roundCount));
        Assert.InRange(End.oppsRightCount, 0, 7);
        Assert.Equal(Match.bot.totalRightCount, End.oppsRightCount);
    }

    [Fact]
    public void A_way_back_also_ends_a_start_that_is_under_way()
    {
        PressPlay();
        Until(() => QuizPlayerDataSo.isBot && !Rooms.Inside);
        Play(1);
        Scenes.Find<QuizMatchPanelHandler>()!.Back();
        Play(6);
        Assert.Equal(Constants.Menu, Scenes.Active.Name);
        Assert.False(Rooms.Inside);
    }

    [Fact]
    public void A_clock_that_runs_out_ends_its_own_round_only()
    {
        QuizPlayerDataSo.CreateBot();
        _ = Scenes.Load(Constants.Quiz);
        UntilInStudio();
        Until(() => Match.Get<MidGameState>().IsOpen);
        Until(() => Match.Get<MidGameState>().timesUp);
        Until(() => Info.roundCount == 2 && Match.Get<MidGameState>().IsOpen);
        Assert.InRange(Match.ctdn.timeLeft, 14, 15);
        Until(() => Reads("0:12"));
        Play(2);
        Assert.Equal((2, StateInfo.Midgame), (Info.roundCount, Match.currentState));
    }

    [Fact]
    public void Return_finds_an_answer_or_nothing_but_never_the_way_out()
    {
        QuizPlayerDataSo.CreateBot();
        _ = Scenes.Load(Constants.Quiz);
        UntilInStudio();
        Focus.Set(null);
        HashSet<string?> marked = [];
        var player = new Robot();
        for (int i = 0; Info.roundCount < 2 && i < 400; i++)
        {
            player.Wait(0.1f);
            marked.Add(Focus.Current?.Object.Name);
        }
        Assert.Equal(["Answer 0"], marked.OfType<string>());
    }

    [Fact]
    public void A_friend_who_is_asked_finds_his_place_and_both_begin()
    {
        var duels = Way<DuelLobby>(QVLobbyType.QuizDuel);
        var anna = table.Player("Anna");
        duels.OnRequestDuel("Anna", "1");
        Until(() => duels.requestPanel);
        var stranger = table.Player("Cem");
        stranger.Join(me.RoomName);
        Play(0.3f);
        Assert.NotEqual(RoomState.InRoom, stranger.State);
        bool begins = false;
        anna.On(QuizEvents.DuelStart, (_, _) => begins = true);
        anna.Join(me.RoomName);
        Until(() => begins);
        UntilInStudio();
        Assert.Equal((false, "Anna"), (QuizPlayerDataSo.isBot, QuizPlayerDataSo.opponentsData!.nickName));
    }

    /// <summary>Both would wait in rooms of their own.</summary>
    [Theory]
    [InlineData("0", "hers"), InlineData("~", "mine")]
    public void Two_friends_who_ask_each_other_at_the_same_moment_meet(string number, string where)
    {
        var duels = Way<DuelLobby>(QVLobbyType.QuizDuel);
        Database.Instance.IdNumber = "5";
        var anna = table.Player("Anna");
        anna.Create("hers", new(2), new() { [RoomKeys.Mode] = (int)PlayMode.QuizFR });
        duels.OnRequestDuel("Anna", number);
        Until(() => duels.requestPanel);
        string mine = me.RoomName;
        DuelRequestsManager.PopUpDuelRequest(new("hers", "Anna", number, "1", 0, false));
        Play(2);
        Assert.Equal(where == "mine" ? mine : where, me.RoomName);
    }

    [Fact]
    public void Whoever_takes_a_challenge_back_or_comes_too_late_can_press_PLAY_again()
    {
        var duels = Way<DuelLobby>(QVLobbyType.QuizDuel);
        duels.OnRequestDuel("Anna", "1");
        Until(() => duels.requestPanel);
        duels.CloseDuel();
        Until(() => me.State == RoomState.Lobby);
        Assert.Equal(PlayMode.Quiz, ModeSwitcher.Instance!.CurrentPlayMode);
        duels.Join("gone");
        Until(() => Reads("This duel is over"));
        Assert.Equal(PlayMode.Quiz, ModeSwitcher.Instance!.CurrentPlayMode);
    }

    [Theory]
    [InlineData("Duel")]
    [InlineData("Film")]
    public void A_friend_who_is_asked_from_the_quizs_room_comes_into_a_free_ride(string quiz)
    {
        if (quiz == "Film") Scenes.Find<MainMenu>()!.Open("Film");
        else Way<DuelLobby>(QVLobbyType.QuizDuel).OnRequestDuel("Anna", "1");
        Until(() => Rooms.Inside);
        QVFriendPlayerData ilse = new() { username = "Ilse", idnumber = quiz };
        FriendRooms.Invite(new(ilse));
        Play(0.5f);
        Robot.Find<Button>("Free ride").Press();
        Until(() => Scenes.Find<RoomPage>() is not null && RLobbyFRPanelGrid.IsAsked(ilse));
        Play(3);
        Assert.Equal((true, false, PlayMode.Realtime), (Rooms.IsFreeRide, Way<DuelLobby>(QVLobbyType.QuizDuel).requestPanel, ModeSwitcher.Instance!.CurrentPlayMode));
        Assert.IsType<RoomPage>(MenuPage.Top);
    }

    /// <summary>Somebody who always knows how a film goes on, or never says a word.</summary>
    RoomClient Watcher(string name, bool speaks = true)
    {
        var watcher = table.Player(name);
        watcher.Joined += _ => watcher.SceneView(ViewIds.Film).On(SceneCalls.QuizQuestion, (_, _) =>
        {
            if (speaks) watcher.SceneView(ViewIds.Film).Call(SceneCalls.QuizNext);
        });
        watcher.Join(me.RoomName);
        return watcher;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_film_goes_on_when_all_are_through_and_whoever_is_right_to_the_end_has_won(bool fails)
    {
        Scenes.Find<MainMenu>()!.Open("Film");
        Until(() => Rooms.Inside);
        var film = Scenes.Find<AnimatedTestController>()!;
        RoomClient anna = Watcher("Anna");
        Watcher("Mute", speaks: false);
        Until(() => me.Players.Count == 3);
        film.SendQuestion();
        for (int number = 1; number <= (fails ? 1 : film.Questions.Count); number++)
        {
            Until(() => film.QuestionProgress == number && film.QuestionInProgress);
            double began = table.Now;
            film.OnClick_Button(fails ? 2 : 0);
            Until(() => fails || film.WaitingForNextQuestion);
            if (fails || number == film.Questions.Count) continue;
            // Whoever never says a word holds up the others once.
            Until(() => film.QuestionProgress > number);
            Assert.Equal(number == 1, table.Now - began > 40);
        }
        Assert.Equal((!fails, fails, fails ? 3 : 0), (film.HasWon, film.Eliminated, film.MyStanding));
        if (!fails) return;
        // He is out, not offline, and the next one leads on.
        Until(() => me.State == RoomState.Lobby && anna.IsMaster);
    }

    /// <summary>Only the words of a match, over links that delay and lose them.</summary>
    [Fact]
    public void Over_bad_links_every_match_ends_and_both_know_the_same()
    {
        var far = new RoomTable(new Losses(0.15, 0.1, 0.1), RoomTable.Rules().Add(QuizEvents.All));
        List<Contestant[]> matches = [];
        for (int i = 0; i < 30; i++)
        {
            RoomClient one = far.Player($"a{i}"), two = far.Player($"b{i}");
            far.Run(2);
            var (options, properties) = Lobby.GetRoomOptionsQuiz(PlayMode.Quiz, 2, Weather.Quiz);
            one.Create($"{i}", options, properties);
            far.Run(2);
            two.Join($"{i}");
            far.Run(2);
            matches.Add([new(one, i), new(two, i + 1000)]);
        }
        far.Run(400, () =>
        {
            foreach (var player in matches.SelectMany(pair => pair)) player.Play(far.Now);
        });
        Assert.Empty(far.Dropped);
        Assert.All(matches, pair => Assert.Equal((pair[0].Right, pair[1].Right), (pair[1].Other?.Right, pair[0].Other?.Right)));
    }
}
