using Quarv.Engine;

namespace Quarv;

/// <summary>
/// What an account has reached on this machine, the highest part of each. It lies beside the save in a file of its own: a save that begins anew,
/// a ban or another account take nothing from it.
/// </summary>
sealed class AchievementBook : IDisposable
{
    readonly PreferenceStore store;

    public AchievementBook(string account)
    {
        Account = account;
        store = new(PlatformAccount.FileOf("achievements", account));
    }

    public string Account { get; }

    /// <summary>From 0 to 100.</summary>
    public float this[string id]
    {
        // Until now they lay among the settings, which a new beginning deletes.
        get => store.Get<float>(id) ?? Math.Min(100, Prefstore.GetInt(id) * (id == PlatformIds.CarsBought ? 10 : 100));
        set => store.Set(id, Math.Clamp(value, 0, 100));
    }

    public int Best(string board) => store.Get<int>(board) ?? 0;
    public void SetBest(string board, int score) => store.Set(board, Math.Max(score, Best(board)));

    public void Write() => store.Flush();
    public void Dispose() => store.Dispose();
}
