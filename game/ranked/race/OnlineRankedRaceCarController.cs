namespace Quarv;

/// <summary>A car of a ranked race between two players, the own one and the other's.</summary>
public sealed class OnlineRankedRaceCarController : CarVoice;
