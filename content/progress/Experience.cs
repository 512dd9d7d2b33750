namespace Quarv.Content;

/// <summary>How much a level takes. One mission brings the first, and each asks for a little more than the one before.</summary>
static class Experience
{
    const int First = 500, More = 150;

    /// <summary>Experience at which each level from the second on begins.</summary>
    public static readonly List<int> Steps =
        [.. from level in Enumerable.Range(1, PlayerLevel.Highest - 1) select level * First + level * (level - 1) / 2 * More];
}
