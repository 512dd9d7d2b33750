namespace Quarv.Server;

/// <summary>Remembers whose each shared ride is, so that it still is when the services begin anew.</summary>
public sealed class RideOwners
{
    readonly Store store;

    internal RideOwners(Store store)
    {
        this.store = store;
        Interrupted = store.Read(db => db.List($"SELECT name, owner, size FROM ride", row => (Name: row.GetString(0), Owner: row.GetString(1), Size: row.GetInt32(2))))
            .ToDictionary(ride => ride.Name, ride => (ride.Owner, ride.Size));
        if (Interrupted.Count > 0) store.Write(db => db.Run($"DELETE FROM ride"));
    }

    /// <summary>Those that were under way when the last services ended.</summary>
    public IReadOnlyDictionary<string, (string Owner, int Size)> Interrupted { get; }

    public void Keep(string ride, string owner, int size) => store.Write(db =>
    {
        if (owner == "") db.Run($"DELETE FROM ride WHERE name = {ride}");
        else db.Run($"INSERT OR REPLACE INTO ride (name, owner, size) VALUES ({ride}, {owner}, {size})");
    });
}
