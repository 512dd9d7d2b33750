using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class OtherAccountTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("accounts").FullName;

    public override void Dispose()
    {
        base.Dispose();
        PlatformAccount.Folder = null;
        Directory.Delete(folder, true);
    }

    void Use(char account)
    {
        ServisKontrol.Instance!.BeginAnew = () => { };
        ServisKontrol.Instance!.UseAccount(new(account, 32));
        Until(() => Save.GooglePlayId == new string(account, 32) && QVSocketManager.alreadyConnected && Database.ServerDataParsed);
    }

    [Fact]
    public void Each_account_has_its_own_save_which_comes_back_with_it_unless_the_server_has_a_newer_one()
    {
        Install('b', () => Save.Cash = 222);
        Install('a', () => Save.Cash = 111);
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        // Not sent: the server will never hear of it if it is lost here.
        Save.Cash = 1111;
        Save.Save(true);

        Use('b');
        Assert.Equal(222, Save.Cash);
        // As when the program starts with this account's key, on its way to the menu.
        kq_SceneLoader.nextSceneName = Constants.Menu;
        Use('a');
        Assert.Equal((1111, Constants.Menu), (Save.Cash, kq_SceneLoader.nextSceneName));

        Beside(async () =>
        {
            using var elsewhere = await Room.Enter('b');
            await elsewhere.Save(99, Save.ToJson().Replace("\"Cash\":1111,", "\"Cash\":999,"));
        });
        Use('b');
        Assert.Equal(999, Save.Cash);
        Assert.Equal("1111", Record('a').Data!.Split("\"Cash\":")[1].Split(',')[0]);
    }

    [Fact]
    public void Who_was_a_friend_or_said_no_can_be_asked_again()
    {
        Install('a', () => { });
        Player bert = Wait(Task.Run(() => Room.Enter('b', "Bert")));
        bert.Listen(Pushes.FriendRequest);
        foreach (bool accepts in new[] { false, true })
        {
            SearchAddPlayer.SendInvite(bert.Id, "Bert");
            Assert.Contains(bert.Id, SearchAddPlayer.sendeds);
            bert.Next(Pushes.FriendRequest);
            bert.Tell(FriendEvents.Reply, new(accepts, Save.IdNumber, ""));
            Until(() => SearchAddPlayer.sendeds.Count == 0);
        }
        SearchAddPlayer.sendeds.Add(bert.Id);
        bert.Tell(FriendEvents.Remove, new(Save.IdNumber, ""));
        Until(() => SearchAddPlayer.sendeds.Count == 0);
        bert.Dispose();
    }

    [Fact]
    public void Nobody_finds_the_friends_of_the_account_before_nor_what_they_have_asked()
    {
        Install('a', () => { });
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        var calls = new SceneObject("Calls").Add(new RJoinRequestManager());
        var duels = calls.Object.Add(new DuelRequestsManager());
        GameRequestInfo friend = new("his room", "Bert", "5", "1", 0, false);
        RJoinRequestManager.PopUpRequest(friend);
        DuelRequestsManager.PopUpDuelRequest(friend);
        SearchAddPlayer.sendeds.Add("5");
        QVClientCallbacks.friendInfos = [new() { username = "Bert", idnumber = "5" }];
        Assert.NotNull(calls.Head);
        Use('b');
        Assert.True(calls.Head is null && duels.Head is null && SearchAddPlayer.sendeds.Count == 0);
        Assert.Empty(QVClientCallbacks.friendInfos);
    }

    [Fact]
    public void The_menu_of_another_account_does_not_begin_with_the_season_pass_of_the_one_before()
    {
        Install('a', () => { });
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        Assert.NotEqual("", PassBaseInfos.Season);
        string? begun = null;
        ServisKontrol.Instance!.BeginAnew = () => begun = PassBaseInfos.Season;
        ServisKontrol.Instance.UseAccount(new('b', 32));
        Until(() => begun is not null);
        Assert.Equal("", begun);
    }

    [Fact]
    public void The_prize_of_a_week_waits_for_the_account_that_has_won_it()
    {
        Install('a', () => { });
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        new SceneObject("Prize").Add(new LeaderboardRewardPopup { gift = new("Gold", "1000", 1) });
        Assert.NotNull(LeaderboardRewardPopup.Next);
        Use('b');
        Assert.Null(LeaderboardRewardPopup.Next);
    }

    [Fact]
    public void A_key_is_asked_for_before_anybody_leaves_and_only_what_was_played_is_offered_again()
    {
        Install('b', () => Save.Username = "Bert");
        Install('a', () => Save.Username = "Anna");
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        Assert.Equal([KeyAnswer.Known, KeyAnswer.Unknown], new[] { 'b', 'c' }.Select(key => Wait(KeyCheck.Ask(new(key, 32)))));
        Assert.Equal(("Anna", true), (Save.Username, Database.ServerDataParsed));
        Assert.Empty(SavesAside.All());
        Use('b');
        Assert.Equal([new(new('a', 32), "Anna")], SavesAside.All());
        Assert.True(PlatformAccount.Keeps(new('a', 32)) && PlatformAccount.Keeps(new('B', 32)) && !PlatformAccount.Keeps(new('c', 32)));
    }

    [Fact]
    public void Sound_picture_and_steering_stay_with_the_machine()
    {
        Install('b', () => Save.Mute = true);
        Install('a', () => { });
        PlatformAccount.Folder = folder;
        PlatformAccount.Take(new('a', 32));
        void Choose(int quality)
        {
            (Save.QualityLevel, Save.GasType, Save.Sensor) = (quality, 1, false);
            Prefstore.SetFloat(Volumes.MusicKey, 0.5f);
        }

        Choose(2);
        Use('b');
        Assert.Equal((2, 1, false, false, 0.5f), (Save.QualityLevel, Save.GasType, Save.Sensor, Save.Mute, Prefstore.GetFloat(Volumes.MusicKey)));
        Choose(3);
        Use('a');
        Assert.Equal((3, 0.5f), (Save.QualityLevel, Prefstore.GetFloat(Volumes.MusicKey)));
    }

    [Fact]
    public void Whoever_comes_back_reads_numbers_the_way_of_his_own_language()
    {
        try
        {
            Install('b', () => Save.Lang = (int)LanguageHandler.Language.Japanese);
            Install('a', () => { });
            PlatformAccount.Folder = folder;
            PlatformAccount.Take(new('a', 32));
            Use('b');
            Assert.Equal("2,500", Words.Number(2500));
            Use('a');
            Assert.Equal("2.500", Words.Number(2500));
        }
        finally { LanguageHandler.ChangeLanguage(LanguageHandler.Language.English); }
    }
}
