namespace Quarv;

/// <summary>Keeps the hunt for a player who brings a friend to safety.</summary>
public sealed class RescueFriendAICarController : ChaseRhythm;
