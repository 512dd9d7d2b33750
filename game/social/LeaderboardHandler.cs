using Quarv.Engine;

namespace Quarv;

/// <summary>This week's best players, last week's winners, and the player's own place.</summary>
public sealed class LeaderboardHandler : Component
{
    public GetLeaderboardResponse? Board { get; private set; }

    /// <summary>Place and points of the player himself.</summary>
    public GetMyPositionResponse? Own { get; private set; }

    public bool HasFailed { get; private set; }

    protected override void OnEnabled() => LeaderboardUpdater();

    public async void LeaderboardUpdater()
    {
        HasFailed = false;
        var (board, own) = (API.EmitGetLederboard().OrNone(), API.EmitGetMyPosition().OrNone());
        var (reply, place) = (await board, await own);
        if (reply is { Success: true }) Take(reply, place is { Success: true } ? place : null);
        else HasFailed = true;
    }

    public void Take(GetLeaderboardResponse board, GetMyPositionResponse? own)
    {
        foreach (var row in board.leaderboard) row.username = PlainText.Of(row.username);
        (Board, Own, HasFailed) = (board, own, false);
    }
}
