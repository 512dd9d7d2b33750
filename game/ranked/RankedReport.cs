using Quarv.Wire;

namespace Quarv;

/// <summary>Tells the server how races have ended, and takes over what it makes of them. Those against the game itself are kept until it knows them.</summary>
public static class RankedReport
{
    /// <summary>Seconds after which nobody waits for an answer any more.</summary>
    public const float Patience = 10;

    const char Against = '/';

    static Database Save => Database.Instance;

    /// <summary>A race against the game counts from now on: whoever leaves it has lost.</summary>
    public static string Begin()
    {
        string game = Guid.NewGuid().ToString();
        Save.MatchGuidsToSend = [.. Save.MatchGuidsToSend, game];
        LateSave.Write();
        return game;
    }

    public static void Win(string game)
    {
        Save.MatchGuidsWon = [.. Save.MatchGuidsWon, game];
        LateSave.Write();
    }

    public static void Forget(string game)
    {
        Save.MatchGuidsToSend = [.. Save.MatchGuidsToSend.Where(kept => kept != game)];
        Save.MatchGuidsWon = [.. Save.MatchGuidsWon.Where(kept => kept != game)];
        LateSave.Write();
    }

    /// <summary>So many such races have counted today that the last one counts for nobody.</summary>
    public static bool IsEnough { get; private set; }

    /// <summary>Against a player. His number stands behind that of the race.</summary>
    public static Task<bool> Send(string game, string rival, bool hasWon)
    {
        string kept = $"{game}{Against}{rival}";
        Save.MatchGuidsToSend = [.. Save.MatchGuidsToSend, kept];
        if (hasWon) Save.MatchGuidsWon = [.. Save.MatchGuidsWon, kept];
        LateSave.Write();
        return SendKept(kept);
    }

    /// <summary>One that is kept. True when the server has it.</summary>
    public static async Task<bool> SendKept(string kept)
    {
        var (game, rival) = kept.IndexOf(Against) is > -1 and var end ? (kept[..end], kept[(end + 1)..]) : (kept, ResultEvents.SentRival);
        bool hasWon = Save.MatchGuidsWon.Contains(kept);
        if (await API.EmitMatchResult(new(game, rival, hasWon ? Save.IdNumber : rival)).OrNone() is not { } reply) return false;
        // Of a race between two the server knows for some minutes, and not again.
        if (reply.Success || rival != ResultEvents.SentRival && reply.code != ResultEvents.TooSoon) Forget(kept);
        if (!reply.Success) return false;
        IsEnough = reply.code == ResultEvents.Enough;
        if (IsEnough) return true;
        if (hasWon) ExternalDatabase.Instance.winCount++;
        else ExternalDatabase.Instance.loseCount++;
        Take(reply.rankedPoints);
        return true;
    }

    /// <summary>The time was out before either was at the finish. Otherwise the other's word alone would count.</summary>
    public static Task SendOpen(string game, string rival) => API.EmitMatchResult(new(game, rival, ResultEvents.Nobody)).OrNone();

    /// <summary>What the server knows of him: whoever has left a race, or lost his line, hears of it there.</summary>
    public static void Take(RankLeaugeOtherPlayer own)
    {
        (ExternalDatabase.Instance.winCount, ExternalDatabase.Instance.loseCount) = (own.winCount, own.loseCount);
        if (Save.PlayerRankedMatches != own.winCount + own.loseCount) Save.PlayerRankedMatches = own.winCount + own.loseCount;
        if (own.rankedScore == (RankSystemUI.Rating ?? -1)) return;
        if (own.rankedScore != -1) Take(own.rankedScore);
        // A race was disputed. A server that knows of none has met him just now.
        else if (own.winCount + own.loseCount > 0)
        {
            Save.PlayerPlacementDone = 0;
            LateSave.Write();
        }
    }

    /// <summary>Who has a rating has been placed.</summary>
    public static void Take(int points)
    {
        if (points == -1) return;
        (Save.RankPoint, Save.PlayerPlacementDone) = (points, 1);
        LateSave.Write();
    }
}
