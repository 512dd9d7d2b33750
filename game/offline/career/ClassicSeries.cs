namespace Quarv;

/// <summary>A series of the older menus. Its levels pay nothing; each win opens the next one.</summary>
/// <param name="LastLevel">Where the level that was played last is kept, if anywhere.</param>
/// <param name="KeepsId">The whole id is kept there, not only its number.</param>
/// <param name="GoesOn">The level that follows its last one.</param>
public sealed record ClassicSeries(string Header, int Levels, string Scene, string? LastLevel = null, bool KeepsId = false, string? GoesOn = null)
    : LevelSeries(Header, Levels, Scene)
{
    public static readonly IReadOnlyList<ClassicSeries> All =
    [
        new("st", 30, Constants.MultiplayerSceneDay, "StarterModeLastLevel", GoesOn: "ti1"),
        new("ti", 20, Constants.MultiplayerSceneDay, "TimeModeLastLevel", GoesOn: "ha1"),
        new("ha", 20, Constants.MultiplayerSceneDay, "HardModeLastLevel", GoesOn: "co1"),
        new("co", 20, Constants.MultiplayerSceneDay, "HardcoreModeLastLevel"),
        new("cnst", 30, Constants.MultiplayerSceneNight, "CityNightLastLevel", true),
        new("cdst", 25, Constants.MultiplayerSceneDay, "CityDayLastLevel", true),
        new("ta", 10, Constants.MultiplayerSceneDay),
        new("td", 10, Constants.MultiplayerSceneDay),
    ];

    /// <summary>Drives without an end.</summary>
    public static readonly IReadOnlyList<string> Endless = ["zadu_day", "FunMap1", "FunMap2", "FunMap3", "FunMap4"];

    static Database Save => Database.Instance;

    public override int SkipCost => 8;

    public static (ClassicSeries Series, int Number)? Of(string id) => Find(id, header => All.FirstOrDefault(series => series.Header == header));

    /// <summary>The first level of each series is open to whoever looks for it.</summary>
    public static void OpenFirst() => Open([.. All.Select(series => series.Id(1))]);

    public override string? After(int number) => base.After(number) ?? GoesOn;

    public override bool IsOpen(int number) => Save.CheckLevel(Id(number));

    public override void Pass(int number)
    {
        if (After(number) is { } next) Open(next);
    }

    /// <summary>From 0 to 100: how much of it is open.</summary>
    public int Percentage => (int)MathF.Round(100f * Enumerable.Range(1, Levels).Count(IsOpen) / Levels);

    /// <summary>None before the first one.</summary>
    public int? LastPlayed => LastLevel is null ? null
        : KeepsId ? Of(Prefstore.GetString(LastLevel)) is var (_, number) ? number : null
        : Prefstore.GetInt(LastLevel) is > 0 and var played ? played : null;

    public void Play(int number)
    {
        if (!IsOpen(number)) return;
        if (KeepsId) Prefstore.SetString(LastLevel!, Id(number));
        else if (LastLevel is not null) Prefstore.SetInt(LastLevel, number);
        OpenLevel.Load(Id(number), isClassic: true);
    }

    static void Open(params string[] levels)
    {
        string[] more = [.. levels.Except(Save.Levels)];
        if (more.Length > 0) Save.Levels = [.. Save.Levels, .. more];
    }
}
