using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

public sealed class AccountFileTests : WorldTest
{
    const string Mine = "0123456789abcdef0123456789abcdef";

    readonly string folder = Directory.CreateTempSubdirectory("account").FullName;

    public override void Dispose()
    {
        PlatformAccount.Folder = null;
        Prefstore.Store = new();
        Directory.Delete(folder, true);
        base.Dispose();
    }

    void SignIn(string dataFolder)
    {
        Prefstore.Store = new();
        PlatformAccount.Folder = dataFolder;
        (Database.Instance.GooglePlayId, Database.Instance.Cash) = (Mine, 7777);
        new SceneObject("Services").Add(new ServisKontrol());
        World.Frame();
    }

    [Theory]
    [InlineData(null)]
    [InlineData("01234\0\0")]
    public void A_lost_or_damaged_account_file_costs_nothing_of_the_save(string? left)
    {
        string file = Path.Combine(folder, "account");
        if (left is not null) File.WriteAllText(file, left);
        SignIn(folder);
        Assert.Equal((Mine, 7777), (Database.Instance.GooglePlayId, Database.Instance.Cash));
        Assert.Equal(Mine, File.ReadAllText(file));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_still_lets_the_player_in()
    {
        string taken = Path.Combine(folder, "taken");
        File.WriteAllText(taken, "");
        SignIn(Path.Combine(taken, "data"));
        Assert.True(PlatformAccount.IsLost);
        Assert.Equal(Mine, PlatformAccount.Id);
        Assert.Single(TakeErrors());
    }
}
