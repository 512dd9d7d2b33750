namespace Quarv.Content;

/// How much a level takes. One mission brings the first, and each asks for a little more than the one before.
static class Experience
{
    const int First = 500, More = 150;

    /// Experience at which each level from the second on begins.
    public static readonly List<int> Steps = [.. from level in Enumerable.Range(1, PlayerLevel.Highest - 1) select level * First + level * (level - 1) / 2 * More];
}
