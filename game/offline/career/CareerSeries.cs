namespace Quarv;

/// <summary>A row of levels, each opened by the one before it.</summary>
/// <param name="Index">Its place in the record of open levels.</param>
public sealed record CareerSeries(string Header, int Index, int Levels, string Scene) : LevelSeries(Header, Levels, Scene)
{
    const string OlderRaces = "cid";

    /// <summary>In the order of the record.</summary>
    public static readonly IReadOnlyList<CareerSeries> All =
    [
        new("pa", 0, 30, Constants.MultiplayerSceneDay),
        new("ta", 1, 50, Constants.MultiplayerSceneDay),
        new("rl", 2, 10, Constants.MultiplayerSceneDay),
        new("cd", 3, 25, Constants.MultiplayerSceneDay),
        new("cn", 4, 30, Constants.MultiplayerSceneNight),
    ];

    /// <summary>None for the letters of other levels.</summary>
    public static CareerSeries? Find(string header) => All.FirstOrDefault(series => series.Header == (header == OlderRaces ? "rl" : header));

    /// <summary>The series and the number that an id is made of; none for levels outside the career.</summary>
    public static (CareerSeries Series, int Number)? Of(string id) => Find(id, Find);

    public override int SkipCost => 15;

    /// <summary>The highest open level; one more than there are once all are won.</summary>
    public int Open => Record[Index];

    public override bool IsOpen(int number) => number <= Open;

    /// <summary>Levels that the player has won.</summary>
    public int Won => Math.Min(Open - 1, Levels);

    /// <summary>From 0 to 100: how much of the whole career is won.</summary>
    public static int Percentage => (int)MathF.Round(100f * All.Sum(series => series.Won) / All.Sum(series => series.Levels));

    /// <summary>Whole numbers of at least 1, whatever an old or damaged save holds.</summary>
    static int[] Record
    {
        get
        {
            string[] stored = Database.Instance.OpenLevels;
            int[] record = [.. All.Select((_, i) => i < stored.Length && int.TryParse(stored[i], out int open) ? Math.Max(open, 1) : 1)];
            string[] sound = [.. record.Select(open => $"{open}")];
            if (!sound.SequenceEqual(stored)) Database.Instance.OpenLevels = sound;
            return record;
        }
    }

    public override void Pass(int number)
    {
        int[] record = Record;
        if (record[Index] > number) return;
        record[Index]++;
        Database.Instance.OpenLevels = [.. record.Select(open => $"{open}")];
    }
}
