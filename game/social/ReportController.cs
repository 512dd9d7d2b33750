namespace Quarv;

/// <summary>Tells those who watch over the game what somebody did. He is silent for the player from then on.</summary>
public static class ReportController
{
    /// <summary>The keys that the server gets, with what the player reads.</summary>
    public static readonly IReadOnlyList<(string Key, string Text)> Reasons =
        [("bad behavior", "Bad behaviour"), ("cheating", "Cheating"), ("game sabotage", "Spoils the game")];

    /// <summary>The number to quote; nothing when the report did not arrive.</summary>
    /// <param name="message">What he said, if it is about that.</param>
    public static async Task<string?> SendReport(string idnumber, string playerName, string message, string reportType, string note)
    {
        QVRealtimeChatManager.MutePlayer(idnumber, true);
        return await API.EmitSendChatReport(new(idnumber, playerName, message, reportType, note)).OrNone() is { Success: true } reply ? reply.reportId : null;
    }
}
