using Quarv.Wire;

namespace Quarv.Server;

/// <summary>How far each player is in the season of today, and what he has taken from it. The gold itself lies in his save, as all money does.</summary>
sealed class SeasonPass
{
    const string Claims = "pass";

    /// <summary>The most that an errand brings. All above is a level that was skipped for gold.</summary>
    const int MostPoints = 12;

    readonly AccountServer server;

    int Season => PassSeasons.NumberAt(server.Now);

    public SeasonPass(AccountServer server, Rewards rewards)
    {
        this.server = server;
        server.Socket.On(PassEvents.CompleteMission, (player, request) => request.missionTypeKey > MostPoints ? Skip(player, request)
            : rewards.Once(player, "pass", request.rewardKey, request.missionTypeKey > 0, db => Add(db, player.Account, request.missionTypeKey),
                db => new PassPointsResponse { points = Of(db, player.Account, Season).Points }));
        server.Socket.On(PassEvents.ActivateGold, OpenGoldRow);
        server.Socket.On(PassEvents.RedeemGift, Redeem);
    }

    static (int Points, bool IsGold) Of(Db db, string id, int season) =>
        db.First($"SELECT points, is_gold FROM pass WHERE idnumber = {id} AND season = {season}", row => (row.GetInt32(0), row.GetBoolean(1)));

    static int GoldOf(Db db, string id) => db.Number($"SELECT gold FROM profile WHERE idnumber = {id}");

    public VXPassInfos Describe(Db db, string id)
    {
        var season = PassSeasons.Describe(Season);
        (season.playerPassInfos.currentPoints, season.playerPassInfos.isExclusive) = Of(db, id, Season);
        string prefix = season.currSeasonName;
        foreach (string gift in Accounts.Claims(db, id, Claims).Where(gift => gift.StartsWith(prefix, StringComparison.Ordinal)))
            (gift[prefix.Length] == 'g' ? season.playerPassInfos.redeemedGoldGifts : season.playerPassInfos.redeemedNormalGifts).Add(gift);
        return season;
    }

    void Add(Db db, string id, int points) => db.Run($"""
        INSERT INTO pass (idnumber, season, points) VALUES ({id}, {Season}, {points}) ON CONFLICT DO UPDATE SET points = points + excluded.points
        """);

    /// <summary>Brings exactly what is missing to the next level, and one point more.</summary>
    Task<PassPointsResponse> Skip(SocketSession player, PassCompleteMissionRequest request) => server.Store.Write(db =>
    {
        string id = player.Account;
        if (!Words.IsKey(request.rewardKey, 32)) throw new Refusal("no such reward");
        int points = Of(db, id, Season).Points;
        if (db.Any($"SELECT 1 FROM reward WHERE idnumber = {id} AND key = {request.rewardKey}")) return new PassPointsResponse { points = points };
        int level = PassSeasons.LevelAt(points);
        if (level >= PassSeasons.Levels || request.missionTypeKey != PassSeasons.Points[level] - points + 1) throw new Refusal("your points have changed");
        if (GoldOf(db, id) < PassSeasons.SkipPrices[level]) throw new Refusal("not enough gold");
        db.Run($"INSERT INTO reward (idnumber, key, time) VALUES ({id}, {request.rewardKey}, {server.Seconds})");
        Add(db, id, request.missionTypeKey);
        return new PassPointsResponse { points = points + request.missionTypeKey };
    });

    Task<Response> OpenGoldRow(SocketSession player, Request request) => server.Store.Write(db =>
    {
        if (Of(db, player.Account, Season).IsGold) return new Response();
        if (GoldOf(db, player.Account) < PassSeasons.GoldPrice) throw new Refusal("not enough gold");
        db.Run($"""
            INSERT INTO pass (idnumber, season, is_gold) VALUES ({player.Account}, {Season}, 1) ON CONFLICT DO UPDATE SET is_gold = 1
            """);
        return new Response();
    });

    /// <summary>Also for the season before: reports wait on the player's machine while there is no server.</summary>
    Task<Response> Redeem(SocketSession player, RedeemPassGiftRequest request) => server.Store.Write(db =>
    {
        string id = player.Account;
        foreach (int season in (int[])[Season, Season - 1])
        {
            int no = Enumerable.Range(1, PassSeasons.Levels).FirstOrDefault(no => PassSeasons.IdOf(season, request.isGold, no) == request.giftKey);
            if (no == 0) continue;
            var (points, isGold) = Of(db, id, season);
            if (PassSeasons.LevelAt(points) < no || request.isGold && !isGold) throw new Refusal("not reached yet");
            db.Run($"DELETE FROM claim WHERE idnumber = {id} AND kind = {Claims} AND CAST(key AS INTEGER) < {Season - 1}");
            db.Run($"INSERT OR IGNORE INTO claim (idnumber, kind, key) VALUES ({id}, {Claims}, {request.giftKey})");
            return new Response();
        }
        throw new Refusal("no such gift");
    });
}
