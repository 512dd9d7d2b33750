using Quarv.Engine;

namespace Quarv;

/// <summary>How a match is played: with others or a bot, or in a scene that nobody entered by a lobby.</summary>
public sealed class GameMode : DataAsset
{
    public const string Online = "Data/CustomSO/Online Mode", Offline = "Data/CustomSO/Offline Mode";

    public ModeType mode { get; init; }
    public int roundCount { get; init; } = 7;
}
