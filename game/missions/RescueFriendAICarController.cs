namespace Quarv;

/// Keeps the hunt for a player who brings a friend to safety.
public sealed class RescueFriendAICarController : ChaseRhythm;
