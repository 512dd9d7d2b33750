using _Scripts.API;
using Quarv.Engine;

namespace Quarv;

/// <summary>An account that was played on this machine before.</summary>
/// <param name="Key">Opens it: it is never shown.</param>
public sealed record PlayedAccount(string Key, string Name);

/// <summary>Saves of accounts that are not played now. Without a folder there are none.</summary>
public static class SavesAside
{
    const string Save = "save";

    static string? FileOf(string account) => PlatformAccount.FileOf(Save, account);

    public static bool Has(string account) => File.Exists(FileOf(account));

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
        MachineSettings.Keep(() => Prefstore.Store.TakeAll(aside));
        return true;
    }

    /// <summary>Who else was played on this machine, the last one first.</summary>
    public static IEnumerable<PlayedAccount> All()
    {
        if (PlatformAccount.Folder is not { } folder || !Directory.Exists(folder)) return [];
        return Directory.GetFiles(folder, $"{Save}-????????????????").OrderByDescending(File.GetLastWriteTimeUtc).Select(Read).OfType<PlayedAccount>()
            .Where(other => other.Key != Database.Instance.GooglePlayId);
    }

    static PlayedAccount? Read(string file)
    {
        using PreferenceStore aside = new(file);
        string? Text(string name) => aside.GetText(QuarvPrefs.In(name));
        return Text(nameof(Database.GooglePlayId)) is { } key && Text(nameof(Database.Username)) is { Length: > 0 } name
            && aside.Get<int>("newAccountLogin") is not 1 ? new(key, name) : null;
    }
}
