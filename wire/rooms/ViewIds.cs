namespace Quarv.Wire;

/// <summary>Numbers of what players share in a room: scene objects have 1 to 999, those of a player follow his own number.</summary>
public static class ViewIds
{
    public const int Each = 1000;

    /// <summary>Number of the player whose it is.</summary>
    public static int ActorOf(int view) => view / Each;

    /// <summary>First number of each kind of scene object; up to the next one they are its own.</summary>
    public const int MapVote = 1, Pickups = 100, MostPickups = 100;
    public const int StreetRace = 200, Chase = 201, QuestTimer = 202, QuestAreas = 210, Film = 230, Ranked = 240;
}
