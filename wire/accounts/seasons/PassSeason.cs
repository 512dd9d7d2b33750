namespace Quarv;

/// <summary>One set of gifts: a theme that runs from the first sticker to the car at the end.</summary>
public sealed record PassSeason(string Name)
{
    /// <summary>The row for everybody, and the one behind gold glass: thirty each.</summary>
    public IReadOnlyList<PassGiftBaseInfo> Normal { get; init; } = [];
    public IReadOnlyList<PassGiftBaseInfo> Gold { get; init; } = [];
}
