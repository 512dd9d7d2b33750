using Quarv.Engine;

namespace Quarv;

/// <summary>What the page of the leagues shows of the player and of those who stand near him.</summary>
public sealed class RankSystemUI : Component
{
    /// <summary>The marks of his last races.</summary>
    public const int Marks = 10;

    /// <summary>The rating before the race from which he comes back; -1 before the first one. None when he comes from elsewhere.</summary>
    public static int? Before { get; set; }

    /// <summary>Best first. None while they are asked for.</summary>
    public IReadOnlyList<RankLeaugeOtherPlayer>? leagueRanking { get; private set; }

    /// <summary>Whether he has won, the latest first.</summary>
    public IReadOnlyList<bool> LastMatches { get; private set; } = [];

    public bool HasFailed { get; private set; }

    static Database Save => Database.Instance;

    /// <summary>None before he is placed.</summary>
    public static int? Rating => Save.PlayerPlacementDone == 0 ? null : Save.RankPoint;

    /// <summary>Races that place him.</summary>
    public const int PlacementRaces = 3;

    /// <summary>How many of them have a result.</summary>
    public static int Placing => Math.Min(ExternalDatabase.Instance.winCount + ExternalDatabase.Instance.loseCount, PlacementRaces);

    /// <summary>Of a hundred.</summary>
    public static int WinRate(int wins, int losses) => wins + losses == 0 ? 0 : wins * 100 / (wins + losses);

    protected override void OnEnabled() => Show();

    public async void Show()
    {
        HasFailed = false;
        var races = API.EmitGetLastMatches().OrNone();
        var near = await API.EmitGetLeaugePlayer().OrNone();
        Take(near is { Success: true } ? near.players : null,
            await races is { Success: true } told ? [.. told.oldMatches.Take(Marks).Select(race => race.WinnerId == Save.IdNumber)] : null);
    }

    /// <summary>None for what didn't come.</summary>
    public void Take(IReadOnlyList<RankLeaugeOtherPlayer>? near, IReadOnlyList<bool>? last)
    {
        if (near?.FirstOrDefault(player => player.playerId == Save.IdNumber) is { } own) RankedReport.Take(own);
        leagueRanking = near is null ? leagueRanking : [.. near.Where(player => player.rankedScore >= 0)];
        LastMatches = last ?? LastMatches;
        HasFailed = leagueRanking is null;
    }
}
