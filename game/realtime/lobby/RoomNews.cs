using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Why a player is not in the room that he was in, or wanted to be in. He reads it in the menu, where he is then.</summary>
public static class RoomNews
{
    /// <summary>Without a listener the last news waits for the next menu.</summary>
    public static Signal Told = new();

    static (Phrase Title, Phrase Text, Action? BackToCity)? unsaid;

    /// <param name="backToCity">For whoever wanted to drive on.</param>
    public static void Tell(Phrase title, Phrase text, Action? backToCity = null)
    {
        unsaid = (title, text, backToCity);
        Told.Raise();
    }

    public static (Phrase Title, Phrase Text, Action? BackToCity)? Take()
    {
        var news = unsaid;
        unsaid = null;
        return news;
    }

    /// <summary>A ranked race goes on without him.</summary>
    /// <param name="why">What the service said when it ended the connection, if it did.</param>
    public static void TellLost(string why = "")
    {
        if (OnlineRankedRaceSystem.Instance is { isRaceStart: true })
            Tell("The others are gone", "The connection to them was lost in the middle of your race, so it may count as lost.");
        else if (why == RoomEnd.ConnectedAgain)
            Tell("You play on another machine", "Only one game at a time can be with the others, so this one is back in the garage. Nothing of yours is lost.");
        else Tell("The others are gone", "The connection to them was lost, so you are back in your garage. Nothing of yours is lost.");
    }

    /// <summary>What the service says of a room that it does not let one into.</summary>
    public static void TellRefusal(string why)
    {
        if (why == "wrong password") Tell("Wrong password", "Ask whoever made the room for it. Small and large letters count.");
        else if (why == "full") Tell("The room is full", "Somebody was faster. Choose another room, or make your own.");
        else if (why is "no such room" or "closed") Tell("The room is gone", "It closed a moment ago. Choose another room, or make your own.");
        else if (why == "sent away") Tell("You were sent away", "Whoever leads this ride has closed it to you.");
        else if (why == "too many tries") Tell("Too many tries", "Wait a few seconds before the next password.");
        else Tell("That did not work", "The room could not be entered. Try again in a moment.");
    }
}
