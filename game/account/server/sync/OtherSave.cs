using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>
/// What two machines have played without each other. The player says with which of the two he goes on; the other one stays on this machine, and he can
/// have it back. While both are played, he is asked again.
/// </summary>
public static class OtherSave
{
    /// <summary>The latest one lies where earlier games look for theirs.</summary>
    static readonly string[] places = ["save", "save2", "save3"];

    /// <summary>The one on the game server, until he has chosen. Nothing is sent before.</summary>
    public static CloudCopy? Waiting { get; internal set; }

    static PreferenceStore Open() => new(PlatformAccount.FileOf("other", Database.Instance.GooglePlayId));

    /// <summary>Those that he left, the latest first.</summary>
    public static IReadOnlyList<CloudCopy> Left
    {
        get
        {
            using var store = Open();
            return [.. Kept(store).Select(CloudCopy.Read).OfType<CloudCopy>()];
        }
    }

    static IEnumerable<string> Kept(PreferenceStore store) => places.Select(store.GetText).OfType<string>();

    /// <summary>Goes on with what is here.</summary>
    public static void Stay()
    {
        if (Waiting is not { } other) return;
        Keep(other.Json);
        GoOn(other, taken: []);
    }

    public static void Take(CloudCopy other)
    {
        var save = Database.Instance;
        var (number, trail, isLatest) = (save.LocalKayitVersiyon, save.Trail, other == Waiting);
        Keep(save.ToJson(), inPlaceOf: other.Json);
        other.Apply(number);
        save.Trail = save.Trail.With(trail);
        // The other machine may have chosen it itself.
        GoOn(other, taken: !isLatest ? [] : other.Taken.Count > 0 ? other.Taken : other.Trail);
        PlayerManager.ShowSave();
    }

    /// <param name="inPlaceOf">He plays that one again.</param>
    static void Keep(string save, string? inPlaceOf = null)
    {
        using var store = Open();
        string[] left = [save, .. Kept(store).Where(kept => kept != inPlaceOf)];
        for (int i = 0; i < places.Length; i++)
            if (i < left.Length) store.Set(places[i], left[i]);
            else store.Delete(places[i]);
    }

    static void GoOn(CloudCopy other, Dictionary<string, int> taken)
    {
        Database.Instance.Achievements = other.Achievements;
        Waiting = null;
        Pass(other, other.Number, taken);
        // Gifts that only the other one had are offered again.
        Scenes.Find<PlayerManager>()?.LoadUserData();
    }

    /// <summary>From here on the save here comes after both, wherever one of them still lies.</summary>
    internal static void Pass(CloudCopy other, int number, Dictionary<string, int>? taken = null)
    {
        var save = Database.Instance;
        save.Trail = save.Trail.With(other.Trail);
        save.LocalKayitVersiyon = Math.Max(save.LocalKayitVersiyon, number);
        save.Save(true);
        save.Taken = taken ?? [];
        save.Save(false);
        PlayerManager.SaveUserData();
    }
}
