using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Leaderboards and their prizes, limited cars, reports and notices.</summary>
sealed class Boards
{
    const int MostRanked = 100, LongestText = 500, MostReports = 20, LeastOfBuyer = 1000;

    readonly AccountServer server;
    /// <summary>However many tell of their rooms, everybody reads only a few notices a minute. Who has told lately leaves them to those who have not.</summary>
    const int MostNotices = 6, Minute = 60, Lately = 600;

    readonly List<(long Time, string Account)> notices = [];
    Store Store => server.Store;

    public Boards(AccountServer server)
    {
        this.server = server;
        var socket = server.Socket;
        socket.On(BoardEvents.Leaderboard, async (_, _) =>
        {
            await server.Weeks.EndPast();
            return Store.Read(Leaderboard);
        });
        socket.On(BoardEvents.GetMyPosition, (player, _) => Store.Read(db => Position(db, player.Account)));
        socket.On(BoardEvents.ClaimReward, (player, request) => Check(player, request.week, clan: false));
        socket.On(ClanEvents.ClaimReward, (player, request) => Check(player, request.week, clan: true));
        socket.On(BoardEvents.ReportPlayer, Report);
        socket.On(BoardEvents.LimitedCarSale, (_, _) => Store.Read(Stock));
        socket.On(BoardEvents.IncrementLimitedCarSale, (player, _) => Store.Write(db => Sell(db, player.Account)));
        socket.On(BoardEvents.CarSalesPoint, (_, request) =>
        {
            server.Log($"car sold: {Words.Clean(request._carName, 32)}");
            return new Response();
        });
        socket.On(PassEvents.GetDailyQuestRefreshTime, (_, _) => new GetDQRefreshResponse { dailyQuestCounter = server.SecondsToMidnight });
        socket.On(QueueEvents.SendModeNotification, Notify);
    }

    GetLeaderboardResponse Leaderboard(Db db) => new()
    {
        leaderboard = db.List($"SELECT user_id, icon, points, issub, username, idnumber FROM standing JOIN card USING (idnumber) WHERE week = {server.Week} AND points > 0 ORDER BY points DESC LIMIT {MostRanked}",
            row => new GetLeaderboardResponse.LeaderBoardItemModel(row.GetString(0), row.GetString(1), row.GetString(2), row.GetBoolean(3)) {
                username = row.GetString(4), idnumber = row.GetString(5) }),
        last_week = db.List($"SELECT username, icon, type, value, idnumber, ranking FROM prize JOIN card USING (idnumber) WHERE week = {server.Week - 1} AND NOT is_clan ORDER BY ranking LIMIT {MostRanked}",
            row => new GetLeaderboardResponse.LastWeekWinnerModel(row.GetString(0), row.GetString(1), new(row.GetString(2), row.GetString(3))) {
                idnumber = row.GetString(4), ranking = row.GetInt32(5) }),
    };

    GetMyPositionResponse Position(Db db, string id)
    {
        int points = db.Number($"SELECT points FROM weekly WHERE week = {server.Week} AND idnumber = {id}");
        return new() { points = points, pos = 1 + db.Number($"SELECT count(*) FROM standing WHERE week = {server.Week} AND points > {points}") };
    }

    /// <summary>Whether the prize is still his. It is offered until a save comes that has it.</summary>
    Response Check(SocketSession player, int week, bool clan) => Store.Read(db =>
        db.Any($"SELECT 1 FROM prize WHERE idnumber = {player.Account} AND is_clan = {clan} AND NOT claimed AND {week} IN (0, week)")
            ? new Response()
            : throw new Refusal("no prize"));

    Task<SendChatReportResponse> Report(SocketSession player, SendChatReportRequest request) => Store.Write(db =>
    {
        string Clean(string? text) => Words.Clean(text, LongestText);
        string reported = Profiles.Find(db, request.reportedId, null);
        if (db.Number($"SELECT count(*) FROM report WHERE sender = {player.Account} AND time > {server.Seconds - 86400}") >= MostReports)
            throw new Refusal("too many reports today");
        db.Run($"""
            INSERT INTO report (sender, reported, username, message, type, note, time)
            VALUES ({player.Account}, {reported}, {Profiles.NameOf(db, reported)}, {Clean(request.reportedMsg)},
                {Clean(request.reportType)}, {Clean(request.userNote)}, {server.Seconds})
            """);
        return new SendChatReportResponse { reportId = db.Text($"SELECT last_insert_rowid()")! };
    });

    /// <summary>
    /// One for each player whose save has the car: the game sends it first. Who asks again has it. Whoever has hardly driven here takes none from the others,
    /// or accounts that were made for it would soon have them all.
    /// </summary>
    static GetLimitedCarSaleInfoResponse Sell(Db db, string id)
    {
        string car = db.Text($"SELECT car FROM stock ORDER BY car LIMIT 1") ?? "";
        if (!db.Any($"SELECT 1 FROM save, json_each(data, '$.Cars') WHERE idnumber = {id} AND value = {car}")) throw new Refusal("not bought");
        if (db.Number($"SELECT sum(points) FROM weekly WHERE idnumber = {id}") < LeastOfBuyer) return Stock(db);
        if (db.Run($"INSERT OR IGNORE INTO claim (idnumber, kind, key) VALUES ({id}, 'sale', {car})") > 0
            && db.Run($"UPDATE stock SET sold = sold + 1 WHERE car IN (SELECT car FROM sale WHERE sold < \"limit\") AND car = {car}") == 0) throw new Refusal("sold out");
        return Stock(db);
    }

    static GetLimitedCarSaleInfoResponse Stock(Db db) =>
        db.First($"SELECT \"limit\", sold FROM sale ORDER BY car LIMIT 1",
            row => new GetLimitedCarSaleInfoResponse { car_limit_count = row.GetInt32(0), currentSaledCount = row.GetInt32(1) })
        ?? new();

    void Count(string id)
    {
        long now = server.Seconds;
        notices.RemoveAll(notice => notice.Time <= now - Lately);
        var latest = notices.FindAll(notice => notice.Time > now - Minute);
        if (latest.Exists(notice => notice.Account == id)) throw new Refusal("once a minute");
        int own = notices.Count(notice => notice.Account == id);
        if (latest.Count >= Math.Max(1, MostNotices / (1 + own))) throw new Refusal("too many notices");
        notices.Add((now, id));
    }

    /// <summary>Everyone else who is online hears that somebody looks for rivals in this mode.</summary>
    Response Notify(SocketSession player, ModeNotificationRequest request)
    {
        if (request.moodeType is not ("ParkingRace" or "OTD" or "OBR1v1" or "OBR2v2")) throw new Refusal("unknown mode");
        lock (notices) Count(player.Account);
        var card = Store.Read(db => Profiles.CardOf<FriendReqInfo>(db, player.Account));
        var notice = new OnModeNotification
        {
            username = card.username,
            icon = card.icon,
            modeType = request.moodeType,
            region = Words.Clean(request.region, LongestText),
        };
        foreach (string other in server.Socket.Accounts)
            if (other != player.Account) server.Socket.Push(other, Pushes.ModeNotification, notice);
        return new();
    }
}
