using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace Quarv.Server;

/// <summary>What players see of each other.</summary>
static class Profiles
{
    public const int MatchesOfPlacement = 3;

    /// <summary>From a row of "card".</summary>
    public static QVFriendPlayerData Card(SqliteDataReader row) => Fill(new QVFriendPlayerData(), row);

    public static T Fill<T>(T card, SqliteDataReader row) where T : QVFriendPlayerData
    {
        (card.idnumber, card.username, card.icon) = (row.GetString(0), row.GetString(1), row.GetString(2));
        (card.Xp, card.issub) = (row.GetInt32(3), row.GetBoolean(4));
        return card;
    }

    /// <summary>The player's own card, on its way to somebody else.</summary>
    public static T CardOf<T>(Db db, string id) where T : QVFriendPlayerData, new() =>
        db.First($"SELECT * FROM card WHERE idnumber = {id}", row => Fill(new T(), row))!;

    public static string NameOf(Db db, string id) => db.Text($"SELECT username FROM account WHERE idnumber = {id}") ?? "";

    /// <summary>A player by number; by name where the game knows no number.</summary>
    public static string Find(Db db, string? id, string? name) =>
        db.Text($"SELECT idnumber FROM account WHERE idnumber = {id}")
        ?? db.Text($"SELECT idnumber FROM account WHERE username = {name} AND {id is null or "" or "-1"}")
        ?? throw new Refusal("unknown player");

    /// <summary>Points, wins and losses; no points before the placement matches are done.</summary>
    public static (int Points, int Wins, int Losses) Rating(Db db, string id)
    {
        var (points, wins, losses) = db.First($"SELECT points, wins, losses FROM rating WHERE idnumber = {id}",
            row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2)));
        return (wins + losses < MatchesOfPlacement ? -1 : points, wins, losses);
    }

    /// <summary>Bans of the types 1 and 2 take the word.</summary>
    public static bool IsMuted(Db db, string id, long now) =>
        db.Any($"SELECT 1 FROM account WHERE idnumber = {id} AND ban_type IN (1, 2) AND (ban_end IS NULL OR ban_end > {now})");

    public static WhoIsThisPersonResponse Whole(Db db, string id)
    {
        var profile = db.First($"""
            SELECT car_count, icon, xp, most_used_car, username, reputation, stats, drag_wins,
                issub, badges FROM account JOIN profile USING (idnumber) WHERE idnumber = {id}
            """, row => new WhoIsThisPersonResponse
        {
            carCount = row.GetInt32(0),
            currentIcon = row.GetString(1),
            totalXP = row.GetInt32(2),
            mostUsedCar = JsonConvert.DeserializeObject<Dictionary<string, int>>(row.GetString(3))!,
            username = row.GetString(4),
            reputationPoint = row.GetInt32(5),
            multiplayerStats = JsonConvert.DeserializeObject<Dictionary<string, int>>(row.GetString(6))!,
            dragRaceWinCount = row.GetInt32(7),
            isSub = row.GetBoolean(8),
            badges = JsonConvert.DeserializeObject<Dictionary<string, int>>(row.GetString(9))!,
        }) ?? throw new Refusal("unknown player");
        (profile.rankScore, int wins, int losses) = Rating(db, id);
        profile.totalMatches = wins + losses;
        if (Clans.Of(db, id) is { } clan)
            (profile.hasClan, profile.clanId, profile.clanName, profile.clanIcon, profile.clanColor) =
                (true, clan.clanId, clan.clanName, clan.icon.ToString(), [.. clan.color]);
        return profile;
    }
}
