using Quarv.Content;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

/// <summary>One player, two folders, one server: he plays here and there, and nothing is lost.</summary>
public sealed class TwoMachinesTests : GameTest
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("machines");
    readonly Dictionary<string, PreferenceStore> stores = [];

    public override void Dispose()
    {
        base.Dispose();
        PlatformAccount.Folder = null;
        home.Delete(true);
    }

    /// <summary>Starts the game there, as it was left.</summary>
    void On(string machine, bool hasServer = true)
    {
        World.Begin();
        PlatformAccount.Folder = Path.Combine(home.FullName, machine);
        if (!stores.TryGetValue(machine, out var store)) stores[machine] = store = new();
        Prefstore.Store = store;
        PlatformAccount.Take(new('a', 32));
        OtherServer = hasServer ? null : new("ws://127.0.0.1:1");
        Start(waits: hasServer);
        if (!hasServer) Until(() => Save.GooglePlayId != "");
    }

    void Play(int cash, int saves = 1)
    {
        Database.WithoutEarning(() => Save.Cash = cash);
        for (int i = 0; i < saves; i++) Save.Save(true);
        if (OtherServer is not null) return;
        PlayerManager.SaveUserData();
        if (OtherSave.Waiting is null) Until(() => Record('a').Data?.Contains($"\"Cash\":{cash},") == true || OtherSave.Waiting is not null);
    }

    [Fact]
    public void An_evening_here_and_one_there_go_on_from_each_other()
    {
        int arrived = 0;
        PlayerManager.SaveArrived += () => arrived++;
        On("train");
        Play(100, saves: 9);
        On("home");
        Assert.Equal((100, 0), (Save.Cash, arrived));
        Play(200);
        On("train");
        Assert.Equal((200, 1), (Save.Cash, arrived));
        On("train", hasServer: false);
        Play(300, saves: 5);
        On("home");
        Assert.Equal(200, Save.Cash);
        On("train");
        Assert.Equal((300, null), (Save.Cash, OtherSave.Waiting));
        Play(301);
        On("home");
        Assert.Equal((301, null, 2), (Save.Cash, OtherSave.Waiting, arrived));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_played_on_both_without_the_server_chooses_once_and_can_have_the_other_back(bool takesOther)
    {
        On("train");
        Play(100);
        On("home");
        On("train", hasServer: false);
        Play(50, saves: 70);
        On("home");
        Database.WithoutEarning(() => Save.Xp = 700);
        Play(1_234_567);
        On("train");
        Assert.Equal((50, 1_234_567), (Save.Cash, OtherSave.Waiting?.Cash));
        // Until he has chosen nothing is sent.
        PlayerManager.SaveUserData();
        if (takesOther) OtherSave.Take(OtherSave.Waiting!);
        else OtherSave.Stay();
        var (mine, other) = takesOther ? (1_234_567, 50) : (50, 1_234_567);
        Assert.Equal((mine, other, null), (Save.Cash, OtherSave.Left[0].Cash, OtherSave.Waiting));
        Until(() => Record('a').Data!.Contains($"\"Cash\":{mine},") && Record('a').LastSaveNo == Save.LocalKayitVersiyon);
        On("home");
        Assert.Equal((mine, null), (Save.Cash, OtherSave.Waiting));
        // Experience is what the server counts: he reads what others read.
        Assert.Equal(700, Save.Xp);
        On("train");
        OtherSave.Take(OtherSave.Left[0]);
        Assert.Equal((other, mine), (Save.Cash, OtherSave.Left[0].Cash));
        Until(() => Record('a').Data!.Contains($"\"Cash\":{other},") && Record('a').LastSaveNo == Save.LocalKayitVersiyon);
        On("home");
        Assert.Equal((other, null), (Save.Cash, OtherSave.Waiting));
    }

    [Fact]
    public void Whoever_is_called_away_before_he_has_chosen_is_asked_again()
    {
        Catalogue.Fill();
        On("train");
        Play(100);
        On("home");
        On("train", hasServer: false);
        Play(50);
        On("home");
        Play(200);
        On("train");
        Assert.NotNull(OtherSave.Waiting);
        var asks = new SceneObject("Asks");
        asks.KeepAcrossScenes();
        asks.Add(new TwoMachines());
        for (int visit = 0; visit < 2; visit++)
        {
            _ = Scenes.Load(Constants.Menu);
            Until(() => Scenes.FindAll<Button>().Exists(answer => answer.Object.Name == "StayHere"));
            _ = Scenes.Load(Constants.LoadingSc);
            Until(() => Scenes.Active.Name == Constants.LoadingSc);
        }
    }

    [Fact]
    public void Both_machines_are_on_at_once_and_the_one_that_did_nothing_follows()
    {
        On("train");
        Play(100);
        Save.CurrentCar = Database.StarterCar;
        string there = Save.ToJson().Replace("\"Cash\":100,", "\"Cash\":900,").Replace("\"Trail\":{", "\"Trail\":{\"home\":9,");
        Beside(async () =>
        {
            using var home = await Room.Enter('a');
            await home.Ask(Wire.AccountEvents.SetUser, new(there) { LocalKayitVersiyon = Save.LocalKayitVersiyon + 3, DeviceId = "home" });
        });
        int shown = 0, number = Save.LocalKayitVersiyon;
        PlayerManager.OnUserServerDataReceived += isOther => shown += isOther ? 1 : 0;
        for (int i = 0; i < 2; i++) PlayerManager.SaveUserData();
        Wait(API.EmitCheckSession());
        Assert.Equal((900, 1, number + 3), (Save.Cash, shown, Save.LocalKayitVersiyon));
        // Now both have gone on, and this one has saved more often.
        Beside(async () =>
        {
            using var home = await Room.Enter('a');
            await home.Ask(Wire.AccountEvents.SetUser, new(there.Replace("\"Cash\":900,", "\"Cash\":950,").Replace("\"home\":9,", "\"home\":10,"))
                { LocalKayitVersiyon = Save.LocalKayitVersiyon + 1, DeviceId = "home" });
        });
        Play(901, saves: 5);
        Until(() => OtherSave.Waiting is not null);
        Assert.Equal((901, 950), (Save.Cash, OtherSave.Waiting!.Cash));
    }

    [Fact]
    public void Whoever_takes_the_save_of_a_machine_that_goes_on_follows_it_and_keeps_his_own()
    {
        On("train");
        Play(100);
        string there = Save.ToJson();
        int number = Save.LocalKayitVersiyon;
        void AtHome(int cash, int saves) => Beside(async () =>
        {
            using var home = await Room.Enter('a');
            await home.Ask(Wire.AccountEvents.SetUser, new(there.Replace("\"Cash\":100,", $"\"Cash\":{cash},").Replace("\"Trail\":{", $"\"Trail\":{{\"home\":{number + saves},"))
                { LocalKayitVersiyon = number + saves, DeviceId = "home" });
        });
        On("train", hasServer: false);
        Play(50, saves: 5);
        AtHome(900, saves: 60);
        On("train");
        AtHome(901, saves: 61);
        OtherSave.Take(OtherSave.Waiting!);
        Until(() => Save.Cash == 901);
        Assert.Equal((null, 50), (OtherSave.Waiting, OtherSave.Left[0].Cash));
    }

    /// <summary>What he chose there, and on a third one after it, is no more than what this machine was before.</summary>
    [Fact]
    public void Whoever_goes_on_is_not_asked_because_the_other_machine_has_taken_his_save()
    {
        On("train");
        Play(100);
        string[] away = ["train", "café"];
        foreach (string machine in away) On(machine);
        On("home");
        foreach (string machine in away)
        {
            On(machine, hasServer: false);
            Play(50, saves: 70);
        }
        On("home");
        Play(900);
        foreach (string machine in away)
        {
            On(machine);
            OtherSave.Take(OtherSave.Waiting!);
            Until(() => Record('a').LastSaveNo == Save.LocalKayitVersiyon);
        }
        On("home", hasServer: false);
        Play(901);
        On("home");
        Assert.Equal((901, null), (Save.Cash, OtherSave.Waiting));
        Play(902);
        Assert.Null(OtherSave.Waiting);
        On("train");
        Assert.Equal((902, null), (Save.Cash, OtherSave.Waiting));
        // Now something is played here, too.
        On("train", hasServer: false);
        Play(60);
        On("home");
        Play(903);
        On("train");
        Assert.Equal((60, 903), (Save.Cash, OtherSave.Waiting?.Cash));
    }

    /// <summary>It doesn't know that the save here was no more than the other one.</summary>
    [Fact]
    public void What_an_earlier_game_has_played_after_the_choice_does_not_go_without_a_question()
    {
        On("train");
        Play(100);
        On("home");
        On("train", hasServer: false);
        Play(50, saves: 70);
        On("home");
        Play(900);
        On("train");
        OtherSave.Take(OtherSave.Waiting!);
        Until(() => Record('a').LastSaveNo == Save.LocalKayitVersiyon);
        Database.WithoutEarning(() => Save.Cash = 60);
        Save.LocalKayitVersiyon++;
        Save.Trail = Save.Trail.With(new() { [PlatformAccount.Device] = Save.LocalKayitVersiyon });
        On("home", hasServer: false);
        Play(901);
        On("home");
        Play(902);
        On("train");
        Assert.Equal((60, 902), (Save.Cash, OtherSave.Waiting?.Cash));
    }

    /// <summary>Both are played, and each answer leaves a save behind.</summary>
    [Fact]
    public void Whoever_is_asked_again_and_again_can_go_back_to_the_last_three_that_he_left()
    {
        On("train");
        Play(100);
        for (int evening = 1; evening <= 4; evening++)
        {
            On("home", hasServer: false);
            Play(10 * evening, saves: 9);
            On("train");
            Play(100 + evening);
            On("home");
            OtherSave.Stay();
            Until(() => Record('a').Data!.Contains($"\"Cash\":{Save.Cash},"));
        }
        Assert.Equal([104, 103, 102], OtherSave.Left.Select(left => left.Cash));
        OtherSave.Take(OtherSave.Left[1]);
        Assert.Equal((103, "40 104 102"), (Save.Cash, string.Join(' ', OtherSave.Left.Select(left => left.Cash))));
    }

    /// <summary>The save has both the thing and its mark; the server only heard of it.</summary>
    [Fact]
    public void What_was_taken_on_the_machine_whose_save_is_left_can_be_taken_again()
    {
        On("train");
        Play(100);
        Room.Support($"INSERT INTO \"grant\" (idnumber, cash) VALUES ('{Save.IdNumber}', 500)");
        Room.Support($"INSERT INTO claim (idnumber, kind, key) VALUES ('{Save.IdNumber}', 'version', '{AppVersion.Text}'), ('{Save.IdNumber}', 'mission', 'Paint1Car'), ('{Save.IdNumber}', 'pass', '{PassBaseInfos.RefreshGifts(1, false)!.giftId}'), ('{Save.IdNumber}', 'social', 'page')");
        Save.RedeemedUpdateRewardVersions = [];
        Save.Save(true);
        On("train");
        Until(() => Save.Cash == 600);
        Assert.Equal((0, 0), (Save.RedeemedUpdateRewardVersions.Count, Save.SocialRewards.Length));
        Assert.False(PassBaseInfos.IsClaimed(PassBaseInfos.RefreshGifts(1, false)!, false));
        Assert.False(GameMissionManager.Instance.GetMissionIsCompleted("Paint1Car"));
        Until(() => Room.Ask("SELECT id FROM \"grant\" WHERE taken > 0") is not null);
    }

    [Fact]
    public void A_server_for_both_machines_begins_with_league_and_friends_of_the_games_own()
    {
        On("train");
        Play(100);
        string own = Path.Combine(home.FullName, "server");
        // The game goes on meanwhile, with what its journal holds.
        Assert.Equal((true, false, false), (Server.Store.Begin(own, Room.Folder), Server.Store.Begin(own, Room.Folder), Server.Store.Begin(own, home.FullName)));
        using Server.Db db = new(Path.Combine(own, "accounts.db"), writes: true);
        Assert.Equal(Save.IdNumber, db.Text($"SELECT idnumber FROM account JOIN save USING (idnumber)"));
        // It can do without those of a newer game, and without damaged ones.
        db.RunScript("PRAGMA user_version = 99");
        File.WriteAllText(Path.Combine(home.FullName, "accounts.db"), "damaged");
        string next = Path.Combine(home.FullName, "next");
        Assert.Equal((null, null), (Server.Store.Begin(next, own), Server.Store.Begin(next, home.FullName)));
        Assert.Empty(Directory.GetFiles(next));
    }

    /// <summary>For a second window, say.</summary>
    [Fact]
    public void A_copied_folder_counts_as_another_machine_and_the_first_one_stays_what_it_was()
    {
        var (here, there) = (home.CreateSubdirectory("here"), home.CreateSubdirectory("there"));
        PlatformAccount.Folder = here.FullName;
        string device = PlatformAccount.Device;
        // As an earlier game has left it.
        File.Delete(Path.Combine(here.FullName, "place"));
        PlatformAccount.Folder = here.FullName + Path.DirectorySeparatorChar;
        Assert.Equal(device, PlatformAccount.Device);
        foreach (var file in here.GetFiles()) file.CopyTo(Path.Combine(there.FullName, file.Name));
        PlatformAccount.Folder = there.FullName;
        Assert.NotEqual(device, PlatformAccount.Device);
        PlatformAccount.Folder = here.FullName;
        Assert.Equal(device, PlatformAccount.Device);
    }

    [Fact]
    public void Whom_support_starts_over_does_not_get_his_old_save_back_from_the_other_machine()
    {
        On("home");
        Play(777, saves: 30);
        On("train");
        Room.Support("UPDATE account SET must_reset = 1");
        On("train");
        Until(() => Save.Cash == 2000 && Record('a').Data is not null);
        On("home", hasServer: false);
        Play(778, saves: 50);
        On("home");
        Assert.Equal((2000, null, true), (Save.Cash, OtherSave.Waiting, Scenes.Find<PlayerManager>()!.betaTestPopup!.Active));
    }
}
