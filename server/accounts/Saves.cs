using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The cloud copies of the players' saves, their backups, and what support gives back.</summary>
sealed class Saves
{
    const int LargestSave = 2 << 20, Large = 128 << 10, Backups = 5, MostKeys = 1000, LongestDevice = 64;

    /// <summary>Of accounts that are younger than a day. An old player's has a third of a megabyte.</summary>
    const int LargestFirst = 512 << 10, Day = 86400;

    readonly AccountServer server;
    Store Store => server.Store;

    public Saves(AccountServer server)
    {
        this.server = server;
        var socket = server.Socket;
        socket.On(AccountEvents.SetUser, SetUser);
        socket.On(AccountEvents.DataBackup, DataBackup);
        socket.On(AccountEvents.ResetDatabase, ResetDatabase);
        socket.On(AccountEvents.DataRestore, DataRestore);
        socket.On(AccountEvents.WorkshopSaveStacktrace, (_, _) => Note("workshop visit"));
        socket.On(AccountEvents.DailyRewardsReset, (_, request) => Note($"broken row of {request.claimedDays?.Count} days"));
        socket.On(AccountEvents.UpdateRedeemedRewards, async (player, request) =>
        {
            await Store.Write(db => Claim(db, player.Account, "version", request._redeemedVersions));
            return new Response();
        });
        socket.On(AccountEvents.UpdateMissions,
            (player, request) => Store.Write(db => Claim(db, player.Account, "mission", request._completedMissionKeys)));
        socket.On(AccountEvents.ResetMissions, (player, request) => Store.Write(db =>
        {
            db.Run($"DELETE FROM claim WHERE idnumber = {player.Account} AND kind = 'mission'");
            Claim(db, player.Account, "mission", request._completedMissionKeys);
        }));
    }

    Response Note(string what)
    {
        server.Log(what);
        return new();
    }

    Task<Response> SetUser(SocketSession player, SetDataRequest request)
    {
        string data = Check(request.GameData);
        var facts = SaveFacts.Read(data) ?? throw new Refusal("the save cannot be read");
        string id = player.Account, device = request.DeviceId is { Length: <= LongestDevice } known ? known : "";
        int number = Math.Max(0, request.LocalKayitVersiyon);
        return Write(id, data, db =>
        {
            RefuseBanned(db, id);
            var (user, storedNumber, isNew, savedBy) = db.First($"""
                SELECT user_id, save_number, NOT EXISTS (SELECT 1 FROM save WHERE idnumber = {id}), saved_by FROM account WHERE idnumber = {id}
                """, row => (row.GetString(0), row.GetInt32(1), row.GetBoolean(2), row.GetString(3)));
            var reply = new Response { IdNumber = id, UserId = user, LastSaveNo = number };
            if (!isNew && (storedNumber > number || savedBy != device))
            {
                string stored = db.Text($"SELECT data FROM save WHERE idnumber = {id}")!;
                // A higher number alone doesn't say that this machine has seen what another one played.
                if (storedNumber > number || facts.Trail.To(SaveTrail.Read(stored)) is SaveOrder.Earlier or SaveOrder.Parted)
                {
                    (reply.Desc, reply.LastSaveNo, reply.Data) = ("found", storedNumber, stored);
                    return reply;
                }
                Archive(db, id, "replaced", stored);
            }
            db.Run($"UPDATE account SET save_number = {number}, saved_by = {device} WHERE idnumber = {id}");
            db.Run($"INSERT INTO save (idnumber, data) VALUES ({id}, {data}) ON CONFLICT DO UPDATE SET data = excluded.data");
            facts.Store(db, id);
            if (isNew) reply.Desc = "new_user";
            return reply;
        });
    }

    Task<Response> Write(string id, string data, Func<Db, Response> work) => Store.Write(db =>
    {
        if (data.Length > LargestFirst && db.Any($"SELECT 1 FROM account WHERE idnumber = {id} AND created > {server.Seconds - Day}"))
            throw new Refusal("too large for a new account");
        return work(db);
    }, data.Length > Large ? id : null);

    static string Check(string? data) => data is { Length: > 0 and <= LargestSave } ? data : throw new Refusal("missing_information");

    /// <summary>What belongs to a banned account waits untouched for the end of the ban.</summary>
    public static void RefuseBanned(Db db, string id)
    {
        if (IsBanned(db, id)) throw new Refusal("banned", 2);
    }

    public static bool IsBanned(Db db, string id) => db.Any($"SELECT 1 FROM account WHERE idnumber = {id} AND banned");

    Task<Response> DataBackup(SocketSession player, DataBackupRequest request)
    {
        string data = Check(request.gameData);
        return Write(player.Account, data, db =>
        {
            Archive(db, player.Account, "backup", data);
            return new Response();
        });
    }

    Task<Response> ResetDatabase(SocketSession player, DatabaseReset request)
    {
        string data = Check(request.GameData), id = player.Account;
        return Write(id, data, db =>
        {
            RefuseBanned(db, id);
            Archive(db, id, "reset", data);
            // A machine that is new to him has nothing of what goes here.
            if (db.Text($"SELECT data FROM save WHERE idnumber = {id}") is { } stored) Archive(db, id, "replaced", stored);
            // His other machine has the old number: the new beginning comes after it.
            db.Run($"UPDATE account SET save_number = save_number + 1, must_reset = 0 WHERE idnumber = {id}");
            db.Run($"DELETE FROM save WHERE idnumber = {id}");
            // A later save may only add to what is known, so it begins anew here, too.
            db.Run($"UPDATE profile SET xp = 0 WHERE idnumber = {id}");
            db.Run($"DELETE FROM claim WHERE idnumber = {id} AND kind = 'mission'");
            return new Response();
        });
    }

    void Archive(Db db, string id, string kind, string data)
    {
        db.Run($"INSERT INTO backup (idnumber, time, kind, data) VALUES ({id}, {server.Seconds}, {kind}, {data})");
        db.Run($"""
            DELETE FROM backup WHERE idnumber = {id} AND kind = {kind}
            AND id NOT IN (SELECT id FROM backup WHERE idnumber = {id} AND kind = {kind} ORDER BY id DESC LIMIT {Backups})
            """);
    }

    /// <summary>
    /// The game has it in its save, which another one may yet replace: the gift is offered until its number is read in a save that was taken. Games that
    /// know of no numbers have it with these words.
    /// </summary>
    Task<Response> DataRestore(SocketSession player, DataRestoreRequest request) => Store.Write(db =>
    {
        string id = player.Account;
        if (request.grant is null ? Grant(db, id) is { id: var oldest } && Taken(db, id, oldest)
            : db.Any($"SELECT 1 FROM \"grant\" WHERE id = {request.grant} AND idnumber = {id} AND taken IS NULL")) return new Response();
        throw new Refusal("nothing to restore");
    });

    public static bool Taken(Db db, string id, long grant) =>
        db.Run($"UPDATE \"grant\" SET taken = unixepoch() WHERE id = {grant} AND idnumber = {id} AND taken IS NULL") > 0;

    /// <summary>The oldest one that was not taken, or the one that has just come.</summary>
    public static DataToRestore? Grant(Db db, string id, bool newest = false) => db.First(
        $"SELECT id, cars, gold, cash, xp FROM \"grant\" WHERE idnumber = {id} AND taken IS NULL ORDER BY iif({newest}, -id, id) LIMIT 1",
        row => new DataToRestore(JsonConvert.DeserializeObject<string[]>(row.GetString(1))!, row.GetInt32(2), row.GetInt32(3), row.GetInt32(4)) { id = row.GetInt64(0) });

    public static void Claim(Db db, string id, string kind, List<string>? keys)
    {
        int free = MostKeys - db.Number($"SELECT count(*) FROM claim WHERE idnumber = {id} AND kind = {kind}");
        foreach (string key in (keys ?? []).Where(key => Words.IsKey(key)).Take(free))
            db.Run($"INSERT OR IGNORE INTO claim (idnumber, kind, key) VALUES ({id}, {kind}, {key})");
    }
}
