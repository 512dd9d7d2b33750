using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Tells in the menu what a free ride has brought, however many cities it led through.</summary>
public static class RideSum
{
    /// <summary>Seconds from which on it was a ride, and not a look round the corner.</summary>
    const float Ride = 60;

    static (int Cash, int Gold, int Experience, double Time)? begun;

    /// <summary>Whoever has heard once what pays need not hear it again.</summary>
    static bool knows;

    static (int Cash, int Gold, int Experience, double Time) Now
    {
        get
        {
            var save = Database.Instance;
            // A new save has not counted yet.
            return (save.TotalEarnedCash == 0 ? save.Cash : save.TotalEarnedCash, save.TotalEarnedGold == 0 ? save.Gold : save.TotalEarnedGold,
                save.Xp, Clock.RealTime);
        }
    }

    public static void Begin() => begun ??= Now;

    public static void Forget() => begun = null;

    public static void Tell()
    {
        if (begun is not { } before) return;
        begun = null;
        var now = Now;
        int cash = Math.Max(0, now.Cash - before.Cash), gold = Math.Max(0, now.Gold - before.Gold), experience = Math.Max(0, now.Experience - before.Experience);
        List<Phrase> brought = [];
        if (cash > 0) brought.Add($"{Words.Number(cash)} cash");
        if (gold > 0) brought.Add($"{Words.Number(gold)} gold");
        if (experience > 0) brought.Add($"{Words.Number(experience)} experience");
        var (sign, colour) = cash > 0 ? (Icons.Cash, Colours.Cash) : gold > 0 ? (Icons.Gold, Colours.Gold) : (Icons.Experience, Colours.AccentText);
        if (brought.Count > 0) Scenes.Find<Toasts>()?.Show(sign, "Your ride has brought", brought.Aggregate((all, part) => $"{all}, {part}"), colour);
        else if (!knows && now.Time - before.Time > Ride)
        {
            knows = true;
            Scenes.Find<Toasts>()?.Show(Icons.Flag, "This ride has brought nothing", "Errands and races bring cash and experience", Colours.Text);
        }
    }
}
