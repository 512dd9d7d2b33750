using Quarv.Content;

namespace Quarv.Tests;

public sealed class KeptTests : IDisposable
{
    readonly DirectoryInfo cache = Directory.CreateTempSubdirectory();

    public void Dispose() => cache.Delete(true);

    [Fact]
    public void Made_things_stay_while_any_version_of_the_game_uses_them()
    {
        string Aged(string name, int days)
        {
            string path = Path.Combine(cache.CreateSubdirectory("cars").FullName, name);
            File.WriteAllText(path, "made");
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddDays(-days));
            return path;
        }
        string used = Aged("coupe.old", 9), left = Aged("coupe.older", 9), fresh = Aged("coupe.new", 1);
        Assert.True(Kept.Has(used));
        Kept.Tidy(cache.FullName);
        Assert.Equal((true, false, true), (File.Exists(used), File.Exists(left), File.Exists(fresh)));
    }

    [Fact]
    public void A_thing_that_cannot_be_kept_stops_nobody()
    {
        string folder = Path.Combine(cache.FullName, "cars");
        File.WriteAllText(folder, "no folder");
        Kept.Write(Path.Combine(folder, "coupe"), file => file.WriteByte(1));
        File.Delete(folder);
        Kept.Write(Path.Combine(folder, "coupe"), file => file.WriteByte(1));
        Assert.Equal("coupe", Path.GetFileName(Directory.GetFiles(folder).Single()));
    }
}
