using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PreferenceStoreTests : WorldTest
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    string Path => System.IO.Path.Combine(folder, "prefs");

    public override void Dispose()
    {
        Directory.Delete(folder, true);
        base.Dispose();
    }

    [Fact]
    public void What_was_flushed_comes_back_and_nothing_else()
    {
        using (var store = new PreferenceStore(Path))
        {
            store.Set("cash", 12);
            store.Set("Cash", 0.5f);
            store.Set("name", "ığ桜\n");
            store.Flush();
            store.Finish();
            store.Set("cash", 13);
            using var killed = new PreferenceStore(Path);
            Assert.Equal(12, killed.Get<int>("cash"));
        }
        using var again = new PreferenceStore(Path);
        Assert.Equal((13, 0.5f, "ığ桜\n"), (again.Get<int>("cash"), again.Get<float>("Cash"), again.GetText("name")));
        Assert.Null(again.Get<int>("name"));
    }

    [Fact]
    public void What_the_disk_refused_is_written_the_next_time()
    {
        using (var store = new PreferenceStore(System.IO.Path.Combine(folder, "card", "prefs")))
        {
            store.Set("cash", 12);
            Directory.Delete(System.IO.Path.Combine(folder, "card"));
            store.Flush();
            store.Finish();
            Assert.Single(TakeErrors());
            Assert.True(store.Refused);
            Directory.CreateDirectory(System.IO.Path.Combine(folder, "card"));
        }
        using var again = new PreferenceStore(System.IO.Path.Combine(folder, "card", "prefs"));
        Assert.Equal(12, again.Get<int>("cash"));
    }

    /// <summary>A virus scanner does so on Windows, after each write.</summary>
    [Fact]
    public void What_somebody_looks_at_for_a_moment_is_written_all_the_same()
    {
        using var store = new PreferenceStore(Path);
        store.Set("cash", 12);
        using (File.Create(Path + ".next"))
        {
            store.Flush();
            Thread.Sleep(50);
        }
        store.Finish();
        Assert.False(store.Refused);
        Assert.True(File.Exists(Path));
    }

    [Theory, InlineData(0), InlineData(5), InlineData(40)]
    public void A_damaged_file_is_kept_aside_and_reported(int length)
    {
        using (var store = new PreferenceStore(Path)) store.Set("a long enough name", 1);
        File.WriteAllBytes(Path, File.ReadAllBytes(Path)[..length]);
        using var empty = new PreferenceStore(Path);
        Assert.Null(empty.Get<int>("a long enough name"));
        Assert.Contains("could not be read", Assert.Single(TakeErrors()));
        Assert.Equal(length, new FileInfo(Directory.GetFiles(folder, "*.damaged-*").Single()).Length);
    }
}
