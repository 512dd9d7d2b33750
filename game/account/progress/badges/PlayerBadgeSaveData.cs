using Quarv;

namespace _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

/// Badge ids and how many of each the player has.
public sealed class PlayerBadgeSaveData : KelvoSerializedDictionary<string, int>;
