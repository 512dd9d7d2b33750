using System.IO.Compression;
using System.Net;
using Quarv.Server;

namespace Quarv.Tests;

/// <summary>On a file as the first version of the game left it, with a player in it.</summary>
public sealed class StoreStepTests : IDisposable
{
    const string Save = "{\"Cash\":4321,\"Cars\":[\"308\",\"golf\"]}";

    readonly string folder = Directory.CreateTempSubdirectory("accounts").FullName;
    string File => Path.Combine(folder, "accounts.db");

    public StoreStepTests()
    {
        using var packed = new GZipStream(
            typeof(StoreStepTests).Assembly.GetManifestResourceStream("accounts-1.db.gz")!, CompressionMode.Decompress);
        using var file = System.IO.File.Create(File);
        packed.CopyTo(file);
    }

    [Fact]
    public async Task A_player_of_the_first_version_plays_on()
    {
        await using var server = new AccountServer(folder, ServerRoom.Key);
        await server.Start(IPAddress.Loopback, 0);
        using var anna = await Player.Enter(server.Port, new('a', 32));
        var record = await anna.GetUser();
        Assert.Equal(("Anna", 7, Save), (record.username, record.LastSaveNo, record.Data));
        Assert.True((await anna.Save(8)).Success);
    }

    [Fact]
    public void Later_steps_come_whole_or_not_at_all_and_only_once()
    {
        using var db = new Db(File, writes: true);
        string first = StoreSteps.All[0], house = "CREATE TABLE house (idnumber TEXT REFERENCES account)";
        // A table is made anew while others refer to it.
        string renewed = """
            INSERT INTO house SELECT idnumber FROM account;
            DROP VIEW card;
            CREATE TABLE renewed AS SELECT * FROM account; DROP TABLE account; ALTER TABLE renewed RENAME TO account;
            """;
        Assert.ThrowsAny<Exception>(() => StoreSteps.Take(db, [first, house, "CREATE TABLE account (twice)"]));
        Assert.False(db.Any($"SELECT 1 FROM sqlite_master WHERE name = 'house'"));

        for (int start = 0; start < 2; start++) StoreSteps.Take(db, [first, house, renewed]);
        Assert.Equal((1, "Anna"), (db.Number($"SELECT count(*) FROM house"), db.Text($"SELECT username FROM account JOIN profile USING (idnumber)")));
        Assert.ThrowsAny<Exception>(() => StoreSteps.Take(db, [first, house]));
    }

    /// <summary>Copies of both take turns in running the services: a ride goes on when the newer one closes.</summary>
    [Fact]
    public void An_earlier_game_opens_the_file_after_a_newer_one_that_only_added_to_it()
    {
        using var db = new Db(File, writes: true);
        string first = StoreSteps.All[0];
        string[] earlier = [first, "CREATE TABLE house (id)"], newer = [.. earlier, "ALTER TABLE house ADD colour"];
        StoreSteps.Take(db, earlier);
        for (int turn = 0; turn < 2; turn++)
        {
            StoreSteps.Take(db, newer, needed: 2);
            // All that earlier ones look at.
            Assert.Equal(2, db.Number($"PRAGMA user_version"));
            StoreSteps.Take(db, earlier);
        }
        // As the first copies with the new step have left it.
        db.RunScript("PRAGMA user_version = 3; PRAGMA application_id = 0;");
        StoreSteps.Take(db, newer, needed: 2);
        StoreSteps.Take(db, earlier);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
