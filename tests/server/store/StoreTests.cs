using Microsoft.Data.Sqlite;
using Quarv.Server;

namespace Quarv.Tests;

public sealed class StoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    [Fact]
    public async Task Who_still_reads_when_the_store_closes_gets_an_answer()
    {
        for (int round = 0; round < 20; round++)
        {
            var store = new Store(folder);
            bool closed = false;
            Task[] readers = [.. Enumerable.Range(0, 8).Select(_ => Task.Run(() =>
            {
                while (!Volatile.Read(ref closed)) Assert.True(store.Read(db => db.Number($"SELECT count(*) FROM account")) == 0);
            }))];
            await Task.Delay(20);
            await store.DisposeAsync();
            Volatile.Write(ref closed, true);
            await Task.WhenAll(readers);
        }
    }

    [Fact]
    public async Task Who_writes_while_the_disk_is_full_hears_so()
    {
        await using Store store = new(folder);
        await store.Write(db => db.RunScript("CREATE TABLE large (content); PRAGMA max_page_count = 100"));
        var error = await Assert.ThrowsAsync<SqliteException>(() => store.Write(db => db.RunScript("INSERT INTO large VALUES (zeroblob(9000000))")));
        Assert.Contains("disk is full", error.Message);
        await store.Write(db => db.RunScript("INSERT INTO large VALUES (1)"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
