namespace Quarv;

/// <summary>Tags of scene objects that more than one area asks for.</summary>
public static class GameTags
{
    /// <summary>Cars that a player drives, here or in the same room, and their hulls.</summary>
    public const string Player = "Player";
}
