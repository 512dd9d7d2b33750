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
            Kept.Write(path, file => file.WriteByte(1));
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddDays(-days));
            return path;
        }
        string used = Aged("coupe.old", 9), left = Aged("coupe.older", 9), fresh = Aged("coupe.new", 1), killed = Aged("coupe.new.7-1.half", 1);
        Assert.True(Kept.Has(used));
        Kept.Tidy(cache.FullName);
        Assert.Equal((true, false, true, false), (File.Exists(used), File.Exists(left), File.Exists(fresh), File.Exists(killed)));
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

    [Fact]
    public void A_full_disk_keeps_no_half_files()
    {
        string path = Path.Combine(cache.FullName, "coupe");
        Assert.False(Kept.Write(path, file =>
        {
            file.WriteByte(1);
            throw new IOException("No space left on device");
        }));
        Assert.Empty(cache.GetFiles());
    }

    /// <summary>As a machine leaves files that loses power, or a bad disk.</summary>
    [Theory]
    [InlineData(0, false), InlineData(5, false), InlineData(-1, false), InlineData(null, true)]
    public void What_is_not_as_it_was_written_is_made_anew(int? length, bool seemsWhole)
    {
        string path = Path.Combine(cache.FullName, "coupe");
        byte[] content = [.. Enumerable.Range(0, 100_001).Select(i => (byte)(i * 7))];
        Kept.Write(path, file => file.Write(content));
        Assert.Equal(content, Kept.Read(path));
        byte[] damaged = File.ReadAllBytes(path);
        damaged[70_000] ^= 1;
        File.WriteAllBytes(path, damaged[..(length < 0 ? damaged.Length + length.Value : length ?? damaged.Length)]);
        Assert.Equal(seemsWhole, Kept.Has(path));
        Assert.Null(Kept.Read(path));
    }
}
