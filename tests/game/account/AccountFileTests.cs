using Quarv.Engine;

namespace Quarv.Tests;

public sealed class AccountFileTests : WorldTest
{
    static readonly string anna = new('a', 32);

    readonly string folder = Directory.CreateTempSubdirectory("account").FullName;

    public override void Dispose()
    {
        PlatformAccount.Folder = null;
        Directory.Delete(folder, true);
        base.Dispose();
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("", true)]
    [InlineData("aaaa", true)]
    [InlineData("bbbbbbbbbbbbbbbbbbbbbbbbbbbbbbbb", true)]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", false)]
    public void The_player_stays_whatever_became_of_the_file_or_of_the_save(string? found, bool saved)
    {
        string file = Path.Combine(folder, "account");
        if (found is not null) File.WriteAllText(file, found);
        Prefstore.Store = new();
        if (saved) (Database.Instance.GooglePlayId, Database.Instance.Cash) = (anna, 7777);
        PlatformAccount.Folder = folder;
        new SceneObject("Services").Add(new ServisKontrol());
        World.Frame();
        Assert.Equal((anna, saved ? 7777 : 2000), (Database.Instance.GooglePlayId, Database.Instance.Cash));
        Assert.Equal(anna, File.ReadAllText(file));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_still_lets_the_player_in()
    {
        string taken = Path.Combine(folder, "taken");
        File.WriteAllText(taken, "");
        Prefstore.Store = new();
        Database.Instance.GooglePlayId = anna;
        PlatformAccount.Folder = Path.Combine(taken, "data");
        Assert.Equal(anna, PlatformAccount.Id);
    }
}
