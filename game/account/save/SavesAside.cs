using Quarv.Engine;

namespace Quarv;

/// <summary>Saves of accounts that are not played now. Without a folder there are none.</summary>
static class SavesAside
{
    static string? FileOf(string account) => PlatformAccount.FileOf("save", account);

    /// <summary>It is on the disk when this returns: the one that is played now will be another.</summary>
    public static void Put(string account)
    {
        if (FileOf(account) is not { } file) return;
        using PreferenceStore aside = new(file);
        aside.TakeAll(Prefstore.Store);
    }

    public static bool BringBack(string account)
    {
        if (FileOf(account) is not { } file || !File.Exists(file)) return false;
        using PreferenceStore aside = new(file);
        // A damaged one counts for nothing: the server's comes in its place.
        if (aside.KeptAside is not null) return false;
        Prefstore.Store.TakeAll(aside);
        return true;
    }
}
