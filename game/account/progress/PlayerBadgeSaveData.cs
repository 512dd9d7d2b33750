namespace Quarv;

/// Badge ids and how many of each the player has.
public sealed class PlayerBadgeSaveData : KelvoSerializedDictionary<string, int>;
