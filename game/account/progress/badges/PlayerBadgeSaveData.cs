using Quarv;

namespace _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

/// <summary>Badge ids and how many of each the player has.</summary>
public sealed class PlayerBadgeSaveData : KelvoSerializedDictionary<string, int>;
