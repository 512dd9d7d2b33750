using Quarv.Wire;

namespace Quarv;

/// <summary>Tells the server how races have ended, and takes over what it makes of them. Those against the game itself are kept until it knows them.</summary>
public static class RankedReport
{
    /// <summary>Seconds after which nobody waits for an answer any more.</summary>
    public const float Patience = 10;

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

    /// <summary>One that is kept. True when the server has it.</summary>
    public static async Task<bool> SendKept(string game)
    {
        if (!await Send(game, ResultEvents.SentRival, Save.MatchGuidsWon.Contains(game))) return false;
        Forget(game);
        return true;
    }

    public static async Task<bool> Send(string game, string rival, bool hasWon)
    {
        if (await API.EmitMatchResult(new(game, rival, hasWon ? Save.IdNumber : rival)).OrNone() is not { Success: true } reply) return false;
        if (hasWon) ExternalDatabase.Instance.winCount++;
        else ExternalDatabase.Instance.loseCount++;
        Take(reply.rankedPoints);
        return true;
    }

    /// <summary>The time was out before either was at the finish. Otherwise the other's word alone would count.</summary>
    public static Task SendOpen(string game, string rival) => API.EmitMatchResult(new(game, rival, ResultEvents.Nobody)).OrNone();

    /// <summary>Who has a rating has been placed.</summary>
    public static void Take(int points)
    {
        if (points == -1) return;
        (Save.RankPoint, Save.PlayerPlacementDone) = (points, 1);
        LateSave.Write();
    }
}
