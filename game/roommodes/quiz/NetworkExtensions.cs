using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What the players of a quiz raise in each round, and readers for single values of a raised event.</summary>
public static class NetworkExtensions
{
    public static void SendSelectionDataToOpponent(this RoomClient client, bool didIAnsweredCorrect) =>
        client.Raise(QuizEvents.Answer, didIAnsweredCorrect, true);

    /// <summary>Nothing is sent before both have answered.</summary>
    public static void CheckForRoundOverForAllClients(this RoomClient client, bool didOtherPlayerPlayed, bool didIPlayed, bool didIAnsweredCorrect)
    {
        if (didOtherPlayerPlayed && didIPlayed) client.Raise(QuizEvents.RoundOver, didIAnsweredCorrect);
    }

    public static void SendTimesUpEventToAll(this RoomClient client) => client.Raise(QuizEvents.TimesUp);

    /// <summary>What is something else is an error to the caller: look first at what others send.</summary>
    public static int DeserializeIntData(object objData, int index) => (byte)((object?[])objData)[index]!;
    public static string? DeserializeStringData(object objData, int index) => (string?)((object?[])objData)[index];
}
