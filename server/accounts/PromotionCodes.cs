using System.Collections.Concurrent;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Pays codes that were given away, each account once.</summary>
sealed class PromotionCodes
{
    const int Longest = 32;

    /// <summary>Codes are guessed.</summary>
    const int TriesAMinute = 5, TriesADay = 30;

    readonly AccountServer server;
    readonly ConcurrentDictionary<string, Tries> tries = [];

    sealed record Tries(Allowance Pace, long Day)
    {
        int left = TriesADay;

        public bool Take() => left > 0 && Pace.Take() && Interlocked.Decrement(ref left) >= 0;
    }

    public PromotionCodes(AccountServer server)
    {
        this.server = server;
        server.Socket.On(AccountEvents.RedeemCode, Redeem);
    }

    Task<Response> Redeem(SocketSession player, RedeemCodeRequest request)
    {
        if (!tries.AddOrUpdate(player.Account, _ => Fresh(), (_, had) => had.Day == server.Day ? had : Fresh()).Take()) throw new Refusal("too many tries");
        string code = (request.code ?? "").Trim();
        if (code.Length is 0 or > Longest || !code.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-')) return Task.FromResult(Answer(-1));
        return server.Store.Write(db => Pay(db, player.Account, code));
    }

    Tries Fresh() => new(new(TriesAMinute / 60.0, TriesAMinute), server.Day);

    static Response Answer(int code) => new() { Status = Response.Done, code = code };

    /// <summary>The claim and the gift are one write. The game fetches the gift as it does what support gives back.</summary>
    Response Pay(Db db, string id, string typed)
    {
        if (db.Text($"SELECT code FROM promotion_code WHERE code = {typed}") is not { } code) return Answer(-1);
        if (db.Any($"SELECT 1 FROM claim WHERE idnumber = {id} AND kind = 'code' AND key = {code}")) return Answer(0);
        if (db.Run($"UPDATE promotion_code SET taken = taken + 1 WHERE code = {code} AND taken < times AND (until IS NULL OR until > {server.Seconds})") == 0) return Answer(-1);
        db.Run($"INSERT INTO claim (idnumber, kind, key) VALUES ({id}, 'code', {code})");
        db.Run($"INSERT INTO \"grant\" (idnumber, cars, gold, cash, xp) SELECT {id}, cars, gold, cash, xp FROM promotion_code WHERE code = {code}");
        var reply = Answer(1);
        reply.dataToRestore = Saves.Grant(db, id, newest: true);
        return reply;
    }
}
