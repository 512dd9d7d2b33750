using Quarv.Content;
using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Tests;

public sealed class FriendListTests : WorldTest
{
    /// <summary>The menu of another test would tell of them.</summary>
    public override void Dispose()
    {
        FriendRequestsManager.senderInfos = [];
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    static QVFriendPlayerData Person(string name, string number) => new() { username = name, idnumber = number };

    [Theory]
    [InlineData(PlayerState.OnlineGameplay, 4, "", "Night - 4/6", true)]
    [InlineData(PlayerState.OnlineGameplayLobby, 6, "", "[LOBBY] Night - 6/6", false)]
    [InlineData(PlayerState.OnlineGameplay, 0, "", "In main menu.", false)]
    [InlineData(PlayerState.CareerMode, 0, "ta7", "Time Attack 7", false)]
    [InlineData(PlayerState.CareerMode, 0, "", "Driving alone.", false)]
    [InlineData((PlayerState)99, 0, "", "In main menu.", false)]
    public void Friends_read_what_one_does(PlayerState state, int players, string level, string text, bool joins)
    {
        PlayerStatus status = new() { state = state, levelName = level, roomInfo = players == 0 ? null : new() { roomName = "Anna's Room", title = "Night", numberOfPeople = players, numberOfMaxPeople = 6 } };
        Assert.Equal((joins, text), (PlayerStateSystem.ProcessState(status, out var line), line.ToString()));
        if (players > 0) Assert.Contains("Night", FriendRow.DoingOf(new(Person("Anna", "1")) { Status = status }).ToString());
    }

    [Fact]
    public void A_report_that_did_not_arrive_is_sent_again_with_its_note()
    {
        Robot player = new();
        ReportDialog.Open("7", "Anna");
        player.Wait();
        Robot.Find<TextField>("Note").Set("Rams everybody");
        for (int i = 0; i < 2; i++)
        {
            player.Click(Robot.Find<Button>("Send"));
            player.Wait();
            Assert.Contains(Scenes.FindAll<Label>(), text => text.Text.Key.StartsWith("The report did not arrive", StringComparison.Ordinal));
        }
        Assert.Equal("Rams everybody", Robot.Find<TextField>("Note").Text);
    }

    [Fact]
    public void A_question_that_never_left_does_not_count_as_sent()
    {
        int unsent = 0;
        SearchAddPlayer.Unsent += () => unsent++;
        for (int i = 0; i < 2; i++) SearchAddPlayer.SendInvite("7", "Anna");
        Assert.Equal((2, 0), (unsent, SearchAddPlayer.sendeds.Count));
        SearchAddPlayer.Unsent.Clear();
    }

    [Fact]
    public void The_list_stays_the_same_until_somebody_comes_or_goes()
    {
        QVClientCallbacks.onlineFriendsFromSocket = [];
        QVClientCallbacks.friendInfos = [Person("Anna", "1"), Person("Bert", "2")];
        var list = new SceneObject("Friends").Add(new FriendsPanelGrid());
        var (before, bert) = (list.fps, list.fps[1]);
        QVClientCallbacks.friendInfos = [Person("Hannah", "1"), Person("Bert", "2")];
        Assert.NotSame(before, list.fps); // Another name, another place.
        before = list.fps;
        QVClientCallbacks.onlineFriendsFromSocket = new() { ["2"] = new() { state = PlayerState.Quiz } };
        QVClientCallbacks.onlineFriendsFromSocket = new() { ["2"] = new() { state = PlayerState.MainMenu } };
        Assert.Same(before, list.fps);
        Assert.Equal((bert, true, "Hannah"), (list.fps[0], bert.CanBeInvited, list.fps[1].PlayerData.username));

        // Removed, and back again.
        QVClientCallbacks.friendInfos = [Person("Bert", "2")];
        Assert.Single(list.fps);
        QVClientCallbacks.friendInfos = [Person("Bert", "2"), Person("Hannah", "1")];
        Assert.Equal(2, list.fps.Count);
    }

    [Fact]
    public void Three_cards_are_enough_and_an_answer_counts_everywhere()
    {
        FriendRequestsManager.senderInfos = [.. Enumerable.Range(0, 9).Select(i => Person($"Player {i}", $"{i}"))];
        var cards = new SceneObject("Cards").Add(new FriendRequestsManager());
        List<string> shown = [];
        for (int i = 0; i < 6; i++)
        {
            World.Frame();
            if (cards.Head is { } head) shown.Add(head.idnumber);
            // On the page.
            if (i == 0) FriendRequestsManager.Reply(FriendRequestsManager.frQue[0], true);
            else cards.OnClick_Reply(false);
        }
        Assert.Equal(["0", "1", "2"], shown);
        Assert.Equal(6, FriendRequestsManager.frQue.Count);
    }

    [Fact]
    public void Whom_one_puts_aside_on_the_road_waits_on_for_an_answer()
    {
        FriendRequestsManager.senderInfos = [Person("Anna", "1")];
        new SceneObject("Road").Put(new Canvas(0, new Callers()));
        void Play()
        {
            for (int i = 0; i < 10; i++) World.Frame();
        }
        Play();
        Robot.Find<Button>("Refuse").Press();
        Play();
        Assert.Single(FriendRequestsManager.frQue);
        Assert.DoesNotContain(Scenes.FindAll<Button>(), button => button.Object.Name == "Refuse");
    }

    [Fact]
    public void A_step_of_the_ladder_pays_what_it_shows_once()
    {
        var save = Database.Instance;
        (save.Gold, ExternalDatabase.Instance.inviteCompleteFriendCount) = (0, 1);
        InviteGiftObject first = new(0, new Hediye { Gold = 20 }), second = new(1, new Hediye { Gold = 50 });
        Assert.Equal((true, false, false), (first.Claim(), first.Claim(), second.Claim()));
        Assert.Equal(20, save.Gold);
    }

    [Fact]
    public void The_gold_for_a_friends_code_comes_once_however_one_hears_of_it()
    {
        var save = Database.Instance;
        (save.Gold, save.IsInvitedByFriend) = (0, false);
        int number = save.LocalKayitVersiyon;
        QVShare.TakeGold();
        QVShare.TakeGold();
        Assert.Equal((QVShare.rewardGold, true, number + 1), (save.Gold, save.IsInvitedByFriend, save.LocalKayitVersiyon));
    }
}
