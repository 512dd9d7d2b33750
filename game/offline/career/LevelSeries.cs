namespace Quarv;

/// <summary>Levels that are played one after the other.</summary>
/// <param name="Header">The letters before the number in the ids of its levels.</param>
public abstract record LevelSeries(string Header, int Levels, string Scene)
{
    /// <summary>Gold for leaving out one of them.</summary>
    public abstract int SkipCost { get; }

    public abstract bool IsOpen(int number);

    /// <summary>Opens the level after one that was won or skipped. One that was open already changes nothing.</summary>
    public abstract void Pass(int number);

    public string Id(int number) => Header + number;

    /// <summary>None after the last one.</summary>
    public virtual string? After(int number) => number < Levels ? Id(number + 1) : null;

    /// <summary>The series that is played, and the number that an id is made of. Some ids stand in the career and among the classics.</summary>
    public static (LevelSeries Series, int Number)? Playing(string id)
    {
        if (LevelLaunch.IsClassic) return ClassicSeries.Of(id) is var (classic, number) ? (classic, number) : null;
        return CareerSeries.Of(id) is var (career, level) ? (career, level) : null;
    }

    protected static (T Series, int Number)? Find<T>(string id, Func<string, T?> find) where T : LevelSeries
    {
        string header = id.TrimEnd([.. "0123456789"]);
        return find(header) is { } series && int.TryParse(id[header.Length..], out int number) && number >= 1 && number <= series.Levels
            ? (series, number) : null;
    }
}
