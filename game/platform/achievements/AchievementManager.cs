using Quarv.Engine;
using Quarv.Objects;

namespace Quarv;

/// <summary>Knows the achievements, and hears of all that counts for one: levels, possessions, and what is reported by name or id.</summary>
public sealed class AchievementManager : PersistentSingleton<AchievementManager>
{
    /// <summary>Seconds between two looks at what he owns, and until something that was reached is written.</summary>
    const float Rests = 1, WritesAfter = 2;

    static readonly (string Name, string Header, int Levels)[] series =
        [("CompleteNormalMaps", "st", 19), ("CompleteTimeMaps", "ti", 15), ("CompleteHardMaps", "ha", 15), ("CompleteHardCores", "co", 15)];

    /// <summary>Once for each account.</summary>
    public static Signal<Achievement> AchievementCompleted = new();

    /// <summary>The player wants to see his page.</summary>
    public Signal PageWanted = new();

    AchievementBook? book;
    float sinceLook;
    bool hasChanged, wasRewritten;

    public List<Achievement> Achievements { get; init; } = [];
    public List<AchievementTracker> Trackers { get; } = [];

    static Database Save => Database.Instance;

    /// <summary>None before the game's services have begun.</summary>
    static AchievementManager? Running { get => field.Live(); set; }

    /// <summary>For the copy that the player's other machines get. What comes from there is added to what was reached here.</summary>
    internal static Dictionary<string, float> Parts
    {
        get => Running is { } feats ? feats.Achievements.Select(known => known.GooglePlayId).Distinct().Where(id => feats.Reached(id) > 0).ToDictionary(id => id, feats.Reached) : [];
        set
        {
            foreach (var (id, part) in value) Running?.Report(id, part, isNews: false);
        }
    }

    AchievementBook Book
    {
        get
        {
            if (book?.Account == Save.GooglePlayId) return book;
            book?.Dispose();
            return book = new(Save.GooglePlayId);
        }
    }

    /// <summary>The highest part that was ever reached, from 0 to 100.</summary>
    public float Reached(string id) => Book[id];

    public Achievement? Find(string name) => Achievements.Find(known => known.Name == name);

    /// <summary>For the account that has signed in.</summary>
    public void LoadAchievements()
    {
        foreach (var known in Achievements)
        {
            float reached = Reached(known.GooglePlayId);
            if (reached > 0) Book[known.GooglePlayId] = reached;
            known.CurrentValue = 0;
            known.Initialize(reached);
        }
    }

    public void UpdateValue(string name, float newValue)
    {
        if (Find(name) is { } known) UpdateValue(known, newValue);
        else Log.Warning("[ACH] Couldnt find Name : " + name);
    }

    /// <summary>What is reached stays so, whatever becomes of its reason.</summary>
    public void UpdateValue(Achievement achievement, float newValue)
    {
        if (newValue <= 0 || achievement.IsCompleted) return;
        achievement.CurrentValue = MathF.Truncate(Math.Clamp(newValue, 0, achievement.MaxValue));
        if (achievement.GooglePlayId == "") Log.Warning("[ACHIEVEMENT] Achievement ID si ayarlanmamış !");
        else Report(achievement.GooglePlayId, (float)achievement.Percent);
    }

    public void AddValue(string name, float value)
    {
        if (Find(name) is { } known) AddValue(known, value);
        else Log.Warning("[ACH] Couldnt find Name : " + name);
    }

    public void AddValue(Achievement achievement, float addedValue)
    {
        if (addedValue > 0) UpdateValue(achievement, achievement.CurrentValue + addedValue);
    }

    /// <summary>Keeps the highest part, and tells once that it is whole.</summary>
    /// <param name="isNews">Otherwise another machine has celebrated it already.</param>
    public void Report(string id, float percent, bool isNews = true)
    {
        percent = Math.Clamp(percent, 0, 100);
        if (percent <= Reached(id)) return;
        Book[id] = percent;
        Cancel(Write);
        AfterReal(WritesAfter, Write);
        var known = Achievements.Find(one => one.GooglePlayId == id);
        known?.Initialize(percent);
        if (known is null) Log.Warning($"[ACHIEVEMENT] {id} is not known");
        else if (percent >= 100 && isNews) AchievementCompleted.Raise(known);
    }

    /// <summary>One more of those that are counted.</summary>
    public void Count(string id) => Report(id, Reached(id) + 100f / (Achievements.Find(one => one.GooglePlayId == id)?.Steps ?? 1));

    public void SubmitScore(string board, long score) => Book.SetBest(board, (int)Math.Min(score, int.MaxValue));

    void Write() => book?.Write();

    public void OnLevelStarted()
    {
        foreach (var tracker in Trackers) tracker.Begin();
    }

    public void OnLevelFailed()
    {
        foreach (var tracker in Trackers) tracker.Failed();
    }

    public void OnLevelCompleted()
    {
        foreach (var tracker in Trackers.ToArray()) tracker.Pay();
        string[] open = Save.Levels;
        // Whole sets only: a part of one shows nothing.
        foreach (var (name, header, levels) in series) UpdateValue(name, open.Count(id => id.StartsWith(header)) / levels * 100);
        if (GameConfigs.Levels.Count > 0) UpdateValue("CompleteAllMaps", open.Length / GameConfigs.Levels.Count * 100);
        if (SeatBeltCheck.Instance is { _isFasten: true }) UpdateValue("SeatBeltEveryTime", 100);
    }

    /// <summary>What he owns now. Cars that everybody has from the start are no achievement.</summary>
    public void OnInventoryChanged()
    {
        float cars = Save.Cars.Except(GameConfigs.InAppPackCars).Count(car => car != Database.StarterCar);
        foreach (var (name, value) in new (string, float)[]
        {
            ("Own5Car", cars / 5 * 100), ("Own20Car", cars / 20 * 100),
            ("Cash200k", Save.Cash / 200_000 * 100), ("Cash1m", Save.Cash / 1_000_000 * 100), ("Gold200", Save.Gold / 200 * 100), ("Gold1000", Save.Gold / 1000 * 100),
        })
            if (!wasRewritten) UpdateValue(name, value);
            else if (Find(name) is { } known) Report(known.GooglePlayId, value, isNews: false);
        (hasChanged, wasRewritten) = (false, false);
    }

    public void ShowAchievementsPage()
    {
        if (NetworkConnectionStatus.IsAuthencticated)
        {
            PageWanted.Raise();
            return;
        }
        Log.Info("achievements not logged in");
        ServisKontrol.Instance?.GirisYap();
    }

    protected override void OnCreated()
    {
        Running = this;
        ServisKontrol.Instance?.SignIn += LoadAchievements;
    }

    protected override void OnEnabled()
    {
        Database.CashChanged += Note;
        Database.GoldChanged += Note;
        Database.OwnedCarsChanged += Note;
    }

    /// <summary>Money changes in the middle of a purchase, and often: it is looked at later, and once.</summary>
    void Note()
    {
        hasChanged = true;
        wasRewritten |= Database.IsRewriting;
    }

    protected override void OnFrame()
    {
        if ((sinceLook += Clock.RealDelta) < Rests || !hasChanged) return;
        sinceLook = 0;
        OnInventoryChanged();
    }

    protected override void OnDisabled()
    {
        Database.CashChanged -= Note;
        Database.GoldChanged -= Note;
        Database.OwnedCarsChanged -= Note;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        book?.Dispose();
    }
}
