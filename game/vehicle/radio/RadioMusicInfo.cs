namespace Quarv;

/// <summary>One track of the radio.</summary>
/// <param name="radioId">Its place in the list.</param>
/// <param name="radioName">Where its recording is found.</param>
public sealed record RadioMusicInfo(int radioId, string radioName, string placholderName, string singerName);
