namespace Quarv;

/// <summary>One set of gifts: a theme that runs from the first sticker to the car at the end.</summary>
/// <param name="Colour">Of its page: red, green, blue.</param>
public sealed record PassSeason(string Name, int Colour)
{
    /// <summary>The row for everybody, and the one behind gold glass: as many gifts each.</summary>
    public required IReadOnlyList<PassThing> Normal { get; init; }
    public required IReadOnlyList<PassThing> Gold { get; init; }

    /// <summary>The one at the end of the gold row.</summary>
    public string Car => Gold[^1].Name;

    public IEnumerable<PassThing> All => Normal.Concat(Gold);
}

/// <summary>One gift of a set.</summary>
/// <param name="Name">Which one of its kind, as its shop calls it; the amount of money.</param>
public sealed record PassThing(PassGiftType Kind, string Name, string Title);
