using System.Reflection;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

public class SyncTests : GameTest
{
    [Fact]
    public void A_new_player_gets_an_account_and_a_second_installation_gets_his_save()
    {
        Install('a', () => Save.Cash = 7000);
        Assert.Equal((7000, false), (Save.Cash, Database.Conflict));
        Assert.NotEmpty(Save.IdNumber);
        Until(() => DQManager.Instance.isInit);
        Save.AddCar("golf");
        Save.QualityLevel = 1;
        Save.Save(true);
        PlayerManager.SaveUserData();
        Until(() => Record('a').Data!.Contains("golf"));
        var (id, total) = (Save.IdNumber, Save.TotalEarnedCash);

        int earned = 0;
        DQManager.DaiyQuestSubEvent += (_, _) => earned++;
        Install('a');
        Assert.Equal((7000, id, true), (Save.Cash, Save.IdNumber, Database.Conflict));
        Assert.Contains("golf", Save.Cars);
        Assert.Equal(4, Save.QualityLevel);
        Assert.Equal((0, total), (earned, Save.TotalEarnedCash));
    }

    [Fact]
    public void An_account_brings_its_language_with_it()
    {
        try
        {
            Install('a', () => (Save.Lang, Save.LocalKayitVersiyon) = ((int)LanguageHandler.Language.Japanese, 60));
            Install('a');
            Assert.Equal("2,500", Words.Number(2500));
        }
        finally { LanguageHandler.ChangeLanguage(LanguageHandler.Language.English); }
    }

    [Fact]
    public void The_newer_save_wins_and_the_older_one_is_kept_as_a_backup()
    {
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon) = (100, 60));
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon) = (5, 55));
        Assert.Equal(100, Save.Cash);
        Until(() => Room.Ask("SELECT data FROM backup") is { } data && data.Contains("\"Cash\":5,"));

        Save.Cash = 200;
        Save.Save(true);
        Start();
        Assert.Equal((200, false), (Save.Cash, Database.Conflict));
        PlayerManager.SaveUserData();
        Until(() => Record('a').Data!.Contains("\"Cash\":200,"));
    }

    [Fact]
    public void A_start_alone_never_makes_an_old_save_newer()
    {
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon) = (100, 60));
        for (int start = 0; start < 3; start++) Start();
        Assert.Equal(60, Save.LocalKayitVersiyon);
        string played = Save.ToJson().Replace("\"Cash\":100,", "\"Cash\":900,");
        Beside(async () =>
        {
            using var elsewhere = await Room.Enter('a');
            await elsewhere.Save(61, played);
        });
        Start();
        Assert.Equal((900, 61), (Save.Cash, Save.LocalKayitVersiyon));
    }

    [Theory]
    [InlineData("{\"Cash\":100,\"Cars\":\"no list\"}")]
    [InlineData("{\"Cash\":\"much\",\"Cars\":[\"308\"]}")]
    [InlineData("{}")]
    public void A_damaged_copy_changes_nothing_on_either_side(string damaged)
    {
        Install('a', () => Save.LocalKayitVersiyon = 5);
        Room.Support($"UPDATE account SET save_number = 90; UPDATE save SET data = '{damaged}'");
        int failed = 0;
        PlayerManager.UserDataReceiveFailed += () => failed++;
        Install('a', () => Save.Cash = 33, waits: false);
        Until(() => failed > 0);
        Assert.Equal((33, false), (Save.Cash, Database.ServerDataParsed));
        PlayerManager.SaveUserData();
        Assert.Equal((damaged, 90), Record('a') is var record ? (record.Data, record.LastSaveNo) : default);
    }

    [Fact]
    public void A_ban_hides_the_save_and_its_end_brings_it_back()
    {
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon) = (4321, 5));
        Room.Support("UPDATE account SET banned = 1");
        Room.Support("INSERT INTO setting (key, value) VALUES ('CurrentEmail', 'help@games.example')");
        var account = Start(waits: false);
        Until(() => account.banlandinPaneli!.Active);
        Assert.Equal((2000, true, true), (Save.Cash, Save.Banned, DBManager.HasSupport));
        Assert.NotEmpty(Save.IdNumber);
        Save.LocalKayitVersiyon = 500;
        PlayerManager.SaveUserData();

        Room.Support("UPDATE account SET banned = 0");
        Start();
        Assert.Equal((4321, false), (Save.Cash, Save.Banned));
    }

    [Fact]
    public void Whoever_may_never_write_again_is_told_so_at_once()
    {
        var account = Install('a');
        SceneObject notice = new("Notice") { Active = false };
        account.bannedPanel = account.Object.Add(new BannedPanel { notice = notice });
        // Of an earlier ban.
        ExternalDatabase.Instance.BanEndDate = DateTime.Now.AddDays(-3).ToString("O");
        Room.Support("UPDATE account SET ban_type = 1");
        account.LoadUserData();
        Until(() => notice.Active);
        World.Frame();
        Assert.Equal((null, false), (BannedPanel.MutedUntil, RLobbyChat.MayWrite));
    }

    [Fact]
    public void A_ban_outlasts_a_machine_whose_clock_is_ahead()
    {
        var account = Install('a');
        account.bannedPanel = account.Object.Add(new BannedPanel());
        Room.Support("UPDATE account SET ban_type = 1, ban_end = unixepoch() + 86400");
        account.LoadUserData();
        Until(() =>
        {
            if (BannedPanel.MutedUntil is not null) return true;
            SafeDateTime.Trust(DateTime.UtcNow.AddDays(9));
            return false;
        });
        Assert.False(RLobbyChat.MayWrite);
        // As if somebody had set it while he plays. An answer that is on its way puts it right for one frame.
        for (int i = 0; i < 3; i++)
        {
            typeof(SafeDateTime).GetField("ahead", BindingFlags.NonPublic | BindingFlags.Static)!.SetValue(null, TimeSpan.FromDays(9));
            World.Frame();
        }
        Assert.False(RLobbyChat.MayWrite);
        SafeDateTime.Trust(DateTime.UtcNow);
    }

    [Fact]
    public void Support_can_start_a_player_over_and_give_something_back()
    {
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon) = (4321, 5));
        Room.Support("UPDATE account SET must_reset = 1");
        var account = Start();
        Assert.Equal((2000, true), (Save.Cash, account.betaTestPopup!.Active));
        Assert.Contains("4321", Room.Ask("SELECT data FROM backup"));

        Room.Support($"INSERT INTO \"grant\" (idnumber, cars, cash) VALUES ('{Save.IdNumber}', '[\"308\",\"f488\"]', 100)");
        Start();
        Until(() => Save.Cash == 2100);
        Assert.Equal(["308", "f488"], Save.Cars);
        Until(() => Room.Ask("SELECT id FROM \"grant\" WHERE taken > 0") is not null);
        // The server hasn't heard that it came.
        Room.Support("UPDATE \"grant\" SET taken = NULL");
        Start();
        Until(() => Room.Ask("SELECT id FROM \"grant\" WHERE taken > 0") is not null);
        Assert.Equal(2100, Save.Cash);
    }

    [Fact]
    public void Whoever_is_started_over_can_come_with_a_new_machine()
    {
        Install('a', () => Save.Cash = 4321);
        Room.Support("UPDATE account SET must_reset = 1");
        Prefstore.Store = new();
        Start();
        Assert.Equal(2000, Save.Cash);
        Assert.NotNull(Room.Ask("SELECT id FROM backup WHERE data LIKE '%\"Cash\":4321,%'"));
    }

    [Theory]
    [InlineData("banned"), InlineData("must_reset")]
    public void The_menu_begins_anew_when_its_player_has_another_save(string why)
    {
        Catalogue.Fill();
        var account = Install('a', () => Save.Cash = 4321);
        _ = Scenes.Load(Constants.Menu);
        Until(() => LevelLoader.Instance is not null);
        var old = LevelLoader.Instance;
        Room.Support($"UPDATE account SET {why} = 1");
        account.LoadUserData();
        Until(() => LevelLoader.Instance is { } now && now != old);
        Assert.Equal((Constants.Menu, 2000), (Scenes.Active.Name, Save.Cash));
        // A guest gets none of the presents that wait for the account.
        Assert.False(Save.Banned && (PlayerManager.isCloud || DailyReward.now != default));
    }

    [Fact]
    public void A_guest_who_played_without_the_server_does_not_replace_the_account_that_he_signs_in_to()
    {
        Install('a', () => (Save.Cash, Save.LocalKayitVersiyon, Save.Username) = (4321, 5, "Anna"));
        Prefstore.Store = new();
        OtherServer = new("ws://127.0.0.1:1");
        Start(waits: false);
        Until(() => Save.GooglePlayId != "");
        (Save.Cash, Save.LocalKayitVersiyon) = (1, 500);

        OtherServer = null;
        Start();
        Assert.Equal((4321, "Anna"), (Save.Cash, Save.Username));
    }

    [Fact]
    public void Play_goes_on_without_the_server_and_is_sent_when_it_is_back()
    {
        Install('a', () => Save.LocalKayitVersiyon = 5);
        Beside(Room.Stop);
        Until(() => !QVSocketManager.alreadyConnected);
        Save.Cash = 9999;
        Save.Save(true);
        var now = DateTime.UtcNow;
        // One that nobody can read, one that the server refuses, and two that it takes.
        object[] left = ["no request", new DataBackupRequest(""), new DataBackupRequest("{\"offline\":0}"), new DataBackupRequest("{\"offline\":1}")];
        for (int i = 0; i < left.Length; i++) EmitQueueManager.Insert(new(EmitType.DatabaseBackupRequest, left[i], now.AddSeconds(i)));
        Start(waits: false);
        Assert.Equal(4, ExternalDatabase.Instance.emitQueue.Count);
        Beside(Room.Restart);
        Until(() => QVSocketManager.alreadyConnected);
        PlayerManager.SaveUserData();
        Until(() => Record('a').Data!.Contains("\"Cash\":9999,"));
        Until(() => Room.Ask("SELECT coalesce(group_concat(data), '') FROM backup") == "{\"offline\":0},{\"offline\":1}");
        Until(() => ExternalDatabase.Instance.emitQueue.Count == 0);
    }
}
