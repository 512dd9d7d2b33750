using System.Collections.Concurrent;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>
/// Ranked races: who has won, and what it makes of the ratings. Which races there were the room service knows, so nobody can say that he has beaten
/// somebody with whom he never raced.
/// </summary>
sealed class Matches
{
    const int Brings = 50, Neighbours = 15, MostShown = 10, IdLength = 36;

    /// <summary>Seconds for which a race may be reported, and then the other's word heard.</summary>
    const int Known = 900;

    /// <summary>Seconds in which nobody drives the whole course. Only who is left alone has won sooner.</summary>
    const int Shortest = 30;

    /// <summary>Seconds from GO in which a rival can leave without anybody having won. It is a little less than the games themselves ask for.</summary>
    const int Fled = 9;

    /// <summary>Wins a day that count over the same player, and over the game itself.</summary>
    const int WinsOverOne = 3, WinsOverNobody = 20;

    /// <summary>With so many rivals a player has disagreed in a week when his word counts no longer.</summary>
    const int Liar = 3, Week = 7 * 86400;

    /// <summary>What somebody has said of a race that counts for nobody, whoever says what.</summary>
    const string Uncounted = "-";

    /// <summary>The first rating, by the number of wins.</summary>
    static readonly int[] placements = [1650, 1800, 2000, 2150];

    readonly AccountServer server;
    readonly ConcurrentDictionary<string, Allowance> wins = [];

    public Matches(AccountServer server)
    {
        this.server = server;
        server.Socket.On(ResultEvents.Match, Report);
        server.Socket.On(ResultEvents.GetClosePlayers,
            (player, _) => server.Store.Read(db => new GetLeaugePlayersResponse { players = Near(db, player.Account) }));
        server.Socket.On(ResultEvents.GetLastMatches,
            (player, _) => server.Store.Read(db => new GetLastMatchesResponse { oldMatches = Last(db, player.Account) }));
    }

    /// <summary>It stands there before anybody reports it, also when the server ends meanwhile.</summary>
    public void Begin(string a, string b)
    {
        long now = server.Seconds;
        server.Store.Write(db => db.Run($"INSERT INTO match (game_id, a, b, winner, time) VALUES ({$"{Guid.NewGuid()}"}, {a}, {b}, '', {now})"));
    }

    /// <summary>Who goes before anybody has told the end can't have won. Whether it counts as a defeat the other one says.</summary>
    public void Leave(string player, string rival)
    {
        long now = server.Seconds;
        server.Store.Write(db =>
        {
            if (LastOf(db, player, rival) is { OfA: null, OfB: null } race) Say(db, race, player, now - race.Time < Fled ? Uncounted : rival);
        });
    }

    Task<MatchResultResponse> Report(SocketSession player, MatchResultRequest request)
    {
        if (request is not { gameId: { } game, oppIdnumber: { } rival }) throw new Refusal("no such race");
        string winner = request.winnerId == player.Account || request.winnerId == ResultEvents.Nobody ? request.winnerId : rival;
        return server.Store.Write(db =>
        {
            bool counts = rival == ResultEvents.SentRival ? ReportAlone(db, player.Account, game, winner == player.Account) : ReportPair(db, player.Account, rival, winner);
            return new MatchResultResponse { rankedPoints = Profiles.Rating(db, player.Account).Points, code = counts ? 0 : ResultEvents.Enough };
        });
    }

    /// <summary>Against the game itself there is only his own word, so he can't win faster than one can drive, nor all day long. False when it counts no more.</summary>
    bool ReportAlone(Db db, string player, string game, bool hasWon)
    {
        if (game.Length != IdLength) throw new Refusal("no such race");
        if (db.Text($"SELECT a FROM match WHERE game_id = {game}") is { } known)
        {
            if (known != player) throw new Refusal("no such race");
            return true;
        }
        // Some may have waited for the connection.
        if (hasWon && !wins.GetOrAdd(player, _ => new(1 / 60.0, 5)).Take()) throw new Refusal("too soon", ResultEvents.TooSoon);
        string winner = hasWon ? player : ResultEvents.SentRival;
        bool counts = WinsToday(db, player, ResultEvents.SentRival) < WinsOverNobody;
        db.Run($"""
            INSERT INTO match (game_id, a, b, winner, time, said_a, points_a)
            VALUES ({game}, {player}, {ResultEvents.SentRival}, {winner}, {server.Seconds}, {winner}, {(counts ? Rate(db, player, hasWon) : 0)})
            """);
        return counts;
    }

    /// <summary>It is their last race, whatever number a game gives it: one could use up the number of the other. False when it counts no more today.</summary>
    bool ReportPair(Db db, string player, string rival, string winner)
    {
        var race = LastOf(db, player, rival) ?? throw new Refusal("nobody has seen this race");
        if (race.WordOf(player) is not null) return true;
        bool isLiar = winner != rival && race.WordOf(rival) != player && IsLiar(db, player);
        if (race.Winner != "")
        {
            if (winner != race.Winner && !isLiar) TakeBack(db, race.Id, race.A, race.B, race.Winner);
        }
        // One of them has driven until the time was out, and the other was never at the finish. A liar waits for the other's word.
        else if (!race.IsOpen && !isLiar && winner != ResultEvents.Nobody)
        {
            if (race is { OfA: null, OfB: null } && server.Seconds - race.Time < Shortest) throw new Refusal("too soon", ResultEvents.TooSoon);
            if (WinsToday(db, winner, winner == player ? rival : player) >= WinsOverOne)
            {
                Say(db, race, player, Uncounted);
                return false;
            }
            var (ofA, ofB) = (Rate(db, race.A, winner == race.A), Rate(db, race.B, winner == race.B));
            db.Run($"UPDATE match SET winner = {winner}, time = {server.Seconds}, points_a = {ofA}, points_b = {ofB} WHERE game_id = {race.Id}");
        }
        Say(db, race, player, isLiar ? player : winner);
        return race is not { OfA: Uncounted } and not { OfB: Uncounted };
    }

    int WinsToday(Db db, string winner, string loser) => db.Number($"""
        SELECT count(*) FROM match WHERE (a = {winner} AND b = {loser} OR a = {loser} AND b = {winner}) AND winner = {winner}
            AND time BETWEEN {server.Day * 86400} AND {server.Day * 86400 + 86399}
        """);

    /// <summary>Whoever meets a liar isn't one for that, and accounts that were made for it are no witnesses.</summary>
    bool IsLiar(Db db, string player) =>
        Disagreed(db, player) is { Count: >= Liar } rivals && rivals.Count(rival => IsKnownDriver(db, rival) && Disagreed(db, rival).Count < Liar) >= Liar;

    bool IsKnownDriver(Db db, string player) =>
        db.Any($"SELECT 1 FROM account JOIN rating USING (idnumber) WHERE idnumber = {player} AND points >= 0 AND created < {server.Seconds - 86400}");

    List<string> Disagreed(Db db, string player) => db.List($"""
        SELECT DISTINCT iif(a = {player}, b, a) FROM match WHERE (a = {player} OR b = {player}) AND time >= {server.Seconds - Week}
            AND said_a <> said_b AND {Uncounted} NOT IN (said_a, said_b)
        """, row => row.GetString(0));

    /// <summary>With what each of them has said of it.</summary>
    sealed record Race(string Id, string A, string B, string Winner, long Time, string? OfA, string? OfB)
    {
        public bool IsOpen => OfA is ResultEvents.Nobody or Uncounted || OfB is ResultEvents.Nobody or Uncounted;

        public string? WordOf(string player) => player == A ? OfA : OfB;
    }

    Race? LastOf(Db db, string player, string rival) => db.First($"""
        SELECT game_id, a, b, winner, time, said_a, said_b FROM match
        WHERE (a = {player} AND b = {rival} OR a = {rival} AND b = {player}) AND time BETWEEN {server.Seconds - Known} AND {server.Seconds + Known}
        ORDER BY time DESC LIMIT 1
        """,
        row => new Race(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt64(4),
            row.IsDBNull(5) ? null : row.GetString(5), row.IsDBNull(6) ? null : row.GetString(6)));

    static void Say(Db db, Race race, string player, string winner)
    {
        if (player == race.A) db.Run($"UPDATE match SET said_a = {winner} WHERE game_id = {race.Id}");
        else db.Run($"UPDATE match SET said_b = {winner} WHERE game_id = {race.Id}");
    }

    /// <summary>What it changes. Who hasn't been placed has no points, and gets his first ones with the third race.</summary>
    static int Rate(Db db, string player, bool hasWon)
    {
        db.Run($"INSERT OR IGNORE INTO rating (idnumber, points) VALUES ({player}, -1)");
        db.Run($"UPDATE rating SET wins = wins + {hasWon}, losses = losses + {!hasWon} WHERE idnumber = {player}");
        var (points, wins, races) = db.First($"SELECT points, wins, wins + losses FROM rating WHERE idnumber = {player}", row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2)));
        if (races < Profiles.MatchesOfPlacement) return 0;
        int now = points < 0 ? placements[Math.Min(wins, placements.Length - 1)] : Math.Max(0, points + (hasWon ? Brings : -Brings));
        db.Run($"UPDATE rating SET points = {now} WHERE idnumber = {player}");
        return points < 0 ? 0 : now - points;
    }

    /// <summary>Each says that he has won, or the other one that nobody has: it counts for nobody.</summary>
    static void TakeBack(Db db, string game, string a, string b, string winner)
    {
        var (ofA, ofB) = db.First($"SELECT points_a, points_b FROM match WHERE game_id = {game}", row => (row.GetInt32(0), row.GetInt32(1)));
        foreach (var (player, change) in ((string, int)[])[(a, ofA), (b, ofB)])
            db.Run($"""
                UPDATE rating SET wins = wins - {player == winner}, losses = losses - {player != winner},
                    points = CASE WHEN wins + losses <= {Profiles.MatchesOfPlacement} THEN -1 ELSE max(0, points - {change}) END
                WHERE idnumber = {player}
                """);
        db.Run($"UPDATE match SET winner = '' WHERE game_id = {game}");
    }

    /// <summary>Those whose rating is nearest, best first. Both sides come from the order of the ratings, however many there are.</summary>
    internal static List<RankLeaugeOtherPlayer> Near(Db db, string id)
    {
        int points = db.Number($"SELECT points FROM rating WHERE idnumber = {id}") is > 0 and var own ? own : placements[0];
        var near = Above(db, points).Concat(Below(db, points)).Where(other => other.playerId != id).OrderBy(other => Math.Abs(other.rankedScore - points)).Take(Neighbours - 1);
        return [.. near.Concat(Self(db, id)).OrderByDescending(other => other.rankedScore)];
    }

    /// <summary>He learns there how his races have ended. Before he is placed he has no points.</summary>
    static List<RankLeaugeOtherPlayer> Self(Db db, string id) => db.List($"""
        SELECT idnumber, username, card.icon, coalesce(points, -1), coalesce(wins, 0), coalesce(losses, 0), clan.name, clan.icon, clan.color
        FROM card LEFT JOIN rating USING (idnumber) LEFT JOIN member USING (idnumber) LEFT JOIN clan ON clan.id = member.clan WHERE idnumber = {id}
        """, Read);

    static List<RankLeaugeOtherPlayer> Above(Db db, int points) => db.List($"""
        SELECT idnumber, username, card.icon, points, wins, losses, clan.name, clan.icon, clan.color
        FROM (SELECT * FROM rating WHERE points >= {points} AND idnumber NOT IN (SELECT idnumber FROM banned) ORDER BY points LIMIT {Neighbours}) JOIN card USING (idnumber)
        LEFT JOIN member USING (idnumber) LEFT JOIN clan ON clan.id = member.clan
        """, Read);

    static List<RankLeaugeOtherPlayer> Below(Db db, int points) => db.List($"""
        SELECT idnumber, username, card.icon, points, wins, losses, clan.name, clan.icon, clan.color
        FROM (SELECT * FROM rating WHERE points >= 0 AND points < {points} AND idnumber NOT IN (SELECT idnumber FROM banned) ORDER BY points DESC LIMIT {Neighbours}) JOIN card USING (idnumber)
        LEFT JOIN member USING (idnumber) LEFT JOIN clan ON clan.id = member.clan
        """, Read);

    static RankLeaugeOtherPlayer Read(Microsoft.Data.Sqlite.SqliteDataReader row) => new()
    {
        playerId = row.GetString(0),
        username = row.GetString(1),
        profileIcon = row.GetString(2),
        rankedScore = row.GetInt32(3),
        winCount = row.GetInt32(4),
        loseCount = row.GetInt32(5),
        clanName = row.IsDBNull(6) ? "" : row.GetString(6),
        clanIcon = row.IsDBNull(7) ? 0 : row.GetInt32(7),
        clanColor = row.IsDBNull(8) ? [] : Newtonsoft.Json.JsonConvert.DeserializeObject<List<float>>(row.GetString(8))!,
    };

    static List<LastMatches> Last(Db db, string id) =>
        [.. db.List($"SELECT game_id, winner, a, b FROM match WHERE (a = {id} OR b = {id}) AND winner <> '' ORDER BY time DESC LIMIT {MostShown}",
            row => (Id: row.GetString(0), Winner: row.GetString(1), Players: new[] { row.GetString(2), row.GetString(3) }))
            .Select(match => new LastMatches
            {
                gameId = match.Id,
                WinnerId = match.Winner,
                players = match.Players.ToDictionary(player => player,
                    player => db.First($"SELECT username, icon FROM card WHERE idnumber = {player}",
                    row => new InMatchPlayerData(row.GetString(0), row.GetString(1))) ?? new("", "0")),
            })];
}
