using System.Collections.Concurrent;
using System.Net;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The one place that gives players experience and gold, and counts it for the week.</summary>
sealed class Rewards
{
    /// <summary>The most that a feature of the game gives at once.</summary>
    const int MostXp = 3000;

    /// <summary>What the longest judged drive can bring, and what the best evening could. The rest waits with the player for the next day.</summary>
    const int MostXpOfDrive = 1000, MostXpADay = 100_000;

    /// <summary>The best driver earns no faster for long. What a game that was alone brings beyond the burst waits there for a while.</summary>
    const double XpPerSecond = 15, XpTogether = 10_000;

    /// <summary>A quiz brings one gold for each right answer.</summary>
    const int XpForGold = 50, MostGoldADay = 60;

    /// <summary>Nobody earns faster for long, but a game that was alone for days brings much at once.</summary>
    const double PerSecond = 0.05, Burst = 100;
    const int DaysKnown = 60;

    /// <summary>Nobody ends two races within them.</summary>
    const double SecondsOfRace = 20;

    /// <summary>How often a rule can come up on one drive.</summary>
    const int MostDeeds = 100;

    /// <summary>A newcomer is who has earned less in all his weeks.</summary>
    const int NewUntil = 20_000;

    readonly AccountServer server;
    readonly RuleCounts counts;
    readonly Allowances<IPAddress> newcomers;
    readonly ConcurrentDictionary<(string, string), Allowance> pace = [];

    public Rewards(AccountServer server, string key)
    {
        (this.server, counts) = (server, new(key));
        newcomers = new(server.Socket.Limits.NewcomersPointsPerSecond, server.Socket.Limits.NewcomersPoints);
        server.Socket.On(ResultEvents.Quiz, (player, request) => Once(player, "quiz", request.rewardKey, request.xp is > 0 and <= MostXp, db =>
        {
            Earn(db, player, request.xp);
            PayGold(db, player.Account, request);
        }, db =>
        {
            var (gold, won) = GoldWith(db, player.Account, request.rewardKey);
            return new QuizResultResponse { xp = Total(db, player.Account), gold = gold, goldWon = won };
        }));
        server.Socket.On(ResultEvents.TimeAttack, (player, request) => Level(player, request.rewardKey, LevelExperience.OfTimeAttack(request.levelName)));
        server.Socket.On(ResultEvents.Race, (player, request) => Level(player, request.rewardKey, LevelExperience.OfRace(request.levelName)));
        server.Socket.On(ResultEvents.Traffic, Drive);
        server.Socket.On(ResultEvents.OnlineTraffic, Race);
    }

    /// <summary>A level of the career that was won.</summary>
    Task<TrafficResultResponse> Level(SocketSession player, string? key, int? xp) => Once(player, "level", key, xp is not null, db =>
        Earn(db, player, xp!.Value), db => new TrafficResultResponse { xp = Total(db, player.Account) });

    /// <summary>A judged drive brings what the game says, but no more than its rules can.</summary>
    Task<TrafficResultResponse> Drive(SocketSession player, TrafficResultRequest request)
    {
        var (passed, failed) = Deeds(request);
        if (passed.Count + failed.Count == 0) throw new Refusal("no such drive");
        return Level(player, request.rewardKey, Math.Clamp(request.xp, 0, Math.Min(MostXpOfDrive, TrafficRuleData.MostExperience(passed, failed))));
    }

    /// <summary>A race through the traffic brings the points that are left, and those of the place.</summary>
    Task<TrafficResultResponse> Race(SocketSession player, OTDResultRequest request)
    {
        var (passed, failed) = Deeds(request);
        if (OTDReward.Of(request.ranking) is not { } place) throw new Refusal("no such place");
        if (!pace.GetOrAdd((player.Account, "race"), _ => new(1 / SecondsOfRace, 1)).Take()) throw new Refusal("too many races at once", ResultEvents.TooSoon);
        return Level(player, request.rewardKey, Math.Clamp(request.xp, 0, TrafficRuleData.Score(passed, failed)) + place.exp);
    }

    (Dictionary<RuleType, int> Passed, Dictionary<RuleType, int> Failed) Deeds(TrafficResultRequest request) =>
        counts.Decode(request.passed) is { } passed && counts.Decode(request.failed) is { } failed && passed.Values.Concat(failed.Values).All(count => count <= MostDeeds)
            ? (passed, failed) : throw new Refusal("no such drive");

    /// <summary>A message that came before is answered again, and gives nothing.</summary>
    public Task<T> Once<T>(SocketSession player, string kind, string? key, bool isFair, Action<Db> give, Func<Db, T> answer)
    {
        if (!isFair) throw new Refusal("no such reward");
        if (!pace.GetOrAdd((player.Account, kind), _ => new(PerSecond, Burst)).Take()) throw new Refusal("too many rewards at once", ResultEvents.TooSoon);
        return server.Store.Write(db =>
        {
            bool isNew = !Words.IsKey(key, 32) || db.Run($"""
                INSERT OR IGNORE INTO reward (idnumber, key, time) VALUES ({player.Account}, {key}, {server.Seconds})
                """) > 0;
            if (isNew) give(db);
            db.Run($"DELETE FROM reward WHERE idnumber = {player.Account} AND time < {server.Seconds - DaysKnown * 86400}");
            return answer(db);
        });
    }

    /// <summary>A day begins with the first gold after the last one has ended, whatever the save says of it.</summary>
    void PayGold(Db db, string id, QuizResultRequest request)
    {
        int gold = Math.Min(request.gold, request.xp / XpForGold);
        if (gold <= 0 || !Words.IsKey(request.rewardKey, 32)) return;
        db.Run($"DELETE FROM quiz_day WHERE idnumber = {id} AND abs(began - {server.Seconds}) >= 86400");
        gold = Math.Min(gold, MostGoldADay - db.Number($"SELECT coalesce(sum(gold), 0) FROM quiz_day WHERE idnumber = {id}"));
        if (gold <= 0) return;
        db.Run($"""
            INSERT INTO quiz_day (idnumber, began, gold) VALUES ({id}, {server.Seconds}, {gold}) ON CONFLICT DO UPDATE SET gold = gold + excluded.gold
            """);
        db.Run($"UPDATE reward SET gold = {gold} WHERE idnumber = {id} AND key = {request.rewardKey}");
    }

    /// <summary>What the player has with this reward. His next save brings it here: until then each answer to the same question is the same.</summary>
    static (int All, int Won) GoldWith(Db db, string id, string? key)
    {
        int won = db.Number($"SELECT coalesce(sum(gold), 0) FROM reward WHERE idnumber = {id} AND key = {key ?? ""}");
        return (db.Number($"SELECT gold FROM profile WHERE idnumber = {id}") + won, won);
    }

    void Earn(Db db, SocketSession player, int xp)
    {
        string id = player.Account;
        if (db.Number($"SELECT xp FROM earned WHERE idnumber = {id} AND day = {server.Day}") + xp > MostXpADay)
            throw new Refusal("enough for today", ResultEvents.TooSoon);
        if (!pace.GetOrAdd((id, "experience"), _ => new(XpPerSecond, XpTogether)).Take(xp)) throw new Refusal("too much at once", ResultEvents.TooSoon);
        // What waits ends with its week.
        int waiting = db.Number($"SELECT waiting FROM earned WHERE idnumber = {id} AND (day + 3) / 7 = {server.Week}");
        db.Run($"""
            INSERT INTO earned (idnumber, day, xp) VALUES ({id}, {server.Day}, {xp})
            ON CONFLICT DO UPDATE SET xp = iif(day = excluded.day, xp, 0) + excluded.xp, day = excluded.day
            """);
        db.Run($"UPDATE profile SET xp = xp + {xp} WHERE idnumber = {id}");
        // Of friends who begin behind one address some have to wait, but nobody loses what he has earned, and much that waits keeps back nothing new.
        int all = xp + waiting;
        bool isKnown = db.Number($"SELECT sum(points) FROM weekly WHERE idnumber = {id}") >= NewUntil;
        int counted = isKnown || newcomers.Take(player.Address, all) ? all : newcomers.Take(player.Address, xp) ? xp : 0;
        if (counted > 0) Count(db, id, counted);
        db.Run($"UPDATE earned SET waiting = {Math.Min(all - counted, NewUntil)} WHERE idnumber = {id}");
    }

    /// <summary>For the lists of the week, his own and that of his clan.</summary>
    void Count(Db db, string id, int xp)
    {
        db.Run($"""
            INSERT INTO weekly (week, idnumber, points) VALUES ({server.Week}, {id}, {xp})
            ON CONFLICT DO UPDATE SET points = points + excluded.points
            """);
        db.Run($"""
            INSERT INTO clan_weekly (week, clan, idnumber, points) SELECT {server.Week}, clan, idnumber, {xp} FROM member WHERE idnumber = {id}
            ON CONFLICT DO UPDATE SET points = points + excluded.points
            """);
    }

    /// <summary>All the experience that a player has.</summary>
    public static int Total(Db db, string id) => db.Number($"SELECT xp FROM profile WHERE idnumber = {id}");
}
