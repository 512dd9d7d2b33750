namespace Quarv.Tests;

public sealed class PlayerFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("players").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Each_copy_of_the_game_has_a_player_of_its_own_and_finds_him_again()
    {
        var first = PlayerFolder.Next(folder);
        using var second = PlayerFolder.Next(folder);
        using (var third = PlayerFolder.Next(folder)) Assert.Equal((1, 2, 3), (first.Player, second.Player, third.Player));
        Assert.Equal(3, new[] { first.Path, second.Path, Path.Combine(folder, "player-3") }.Distinct().Count());
        Assert.Null(PlayerFolder.Take(folder));
        first.Dispose();
        using var again = PlayerFolder.Next(folder);
        Assert.Equal((1, folder), (again.Player, again.Path));
    }

    [Fact]
    public void Where_nothing_can_be_kept_the_game_is_played_from_memory()
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        using var none = PlayerFolder.Next(Path.Combine(file, "below"));
        Assert.Equal((1, null), (none.Player, none.Path));
    }
}
