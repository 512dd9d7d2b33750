namespace Quarv.Server;

/// <summary>Ends each week once. The server may have been away on Monday: whoever looks first afterwards ends all that are still open.</summary>
sealed class Weeks
{
    /// <summary>Each week's best player wins the next of them.</summary>
    public static readonly string[] Cars =
    [
        "f488", "supra", "aventador", "911_rwb", "m8", "urus", "gtr_tun", "amggt", "corv_tun", "pagani", "rx7_tun", "bent", "720s", "m5", "sky_tun", "laferrari",
        "challhell", "f12", "718", "fgt", "m3e46_tun", "maybach", "r8cabrio", "lancer", "chiron", "amgs", "rs5", "ferrari_f355", "amggt_venom", "s90_heat",
    ];

    readonly AccountServer server;
    long closed;

    public Weeks(AccountServer server)
    {
        this.server = server;
        closed = server.Store.Read(db => db.Number($"SELECT week FROM closed"));
    }

    public static string CarOf(long week) => Cars[week % Cars.Length];

    public async ValueTask EndPast()
    {
        long last = server.Week - 1;
        // Also when the clock was ahead once: otherwise no week would end until then.
        if (Volatile.Read(ref closed) == last) return;
        await server.Store.Write(db => EndUntil(db, last));
        Volatile.Write(ref closed, last);
    }

    void EndUntil(Db db, long last)
    {
        // Looked up one by one, for a list of them would read every player's row.
        int week = db.Number($"SELECT week FROM closed");
        while ((week = db.Number($"SELECT min(week) FROM weekly WHERE week > {week} AND week <= {last}")) > 0)
        {
            EndForPlayers(db, week);
            EndForClans(db, week);
        }
        db.Run($"UPDATE closed SET week = {last}");
    }

    void EndForPlayers(Db db, int week)
    {
        if (db.Number($"SELECT count(*) FROM (SELECT 1 FROM standing WHERE week = {week} AND points > 0 LIMIT {WeekList.LeastPlayers})") < WeekList.LeastPlayers)
        {
            Give(db, week, 0, int.MaxValue, "Money", $"{WeekList.ForFew}");
            return;
        }
        Give(db, week, 0, 1, "Car", server.Infos.WeeksCarOf(week));
        int first = 1;
        foreach (var (last, type, value) in WeekList.Players)
        {
            Give(db, week, first, last, type, value);
            first = last;
        }
    }

    /// <summary>Equal points are the same place, and the next one is as much further. Only those are ranked who have as many points as the last winner.</summary>
    static void Give(Db db, int week, int after, int last, string type, string value) => db.Run($"""
        INSERT OR IGNORE INTO prize (idnumber, week, is_clan, type, value, ranking)
        SELECT idnumber, {week}, 0, {type}, {value}, place FROM (
            SELECT idnumber, rank() OVER (ORDER BY points DESC) AS place FROM standing WHERE week = {week} AND points >=
                coalesce((SELECT max(points, 1) FROM standing WHERE week = {week} ORDER BY points DESC LIMIT 1 OFFSET {last - 1}), 1))
        WHERE place > {after}
        """);

    /// <summary>For each member who has earned some of the points and still belongs to the clan.</summary>
    static void EndForClans(Db db, int week)
    {
        bool isFew = db.Number($"SELECT count(DISTINCT clan) FROM clan_weekly WHERE week = {week} AND points > 0") < WeekList.LeastClans;
        int first = 0;
        foreach (var (last, type, value) in isFew ? [(int.MaxValue, "Money", $"{WeekList.ForFew}")] : WeekList.Clans)
        {
            db.Run($"""
                INSERT OR IGNORE INTO prize (idnumber, week, is_clan, type, value, ranking)
                SELECT idnumber, {week}, 1, {type}, {value}, place FROM (
                    SELECT clan, rank() OVER (ORDER BY sum(points) DESC) AS place FROM clan_weekly WHERE week = {week} AND points > 0 GROUP BY clan)
                JOIN clan_weekly USING (clan) JOIN member USING (clan, idnumber)
                WHERE week = {week} AND points > 0 AND place > {first} AND place <= {last}
                """);
            first = last;
        }
    }
}
