using Quarv.Engine;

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
        Use('a');
        Assert.Equal(1111, Save.Cash);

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
    public void Nobody_finds_what_friends_have_asked_the_account_before()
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
        Assert.NotNull(calls.Head);
        Use('b');
        Assert.True(calls.Head is null && duels.Head is null && SearchAddPlayer.sendeds.Count == 0);
    }
}
