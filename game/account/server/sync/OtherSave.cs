using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>
/// What two machines have played without each other. The player says with which of the two he goes on; the other one stays on this machine, and he can
/// have it back.
/// </summary>
public static class OtherSave
{
    const string Text = "save";

    /// <summary>The one on the game server, until he has chosen. Nothing is sent before.</summary>
    public static CloudCopy? Waiting { get; internal set; }

    /// <summary>The number of the save here when it had just been taken from the server.</summary>
    static int taken;

    /// <summary>Nothing was played here since he took it: what the other machine has played meanwhile belongs to it.</summary>
    internal static bool Follows => taken > 0 && taken == Database.Instance.LocalKayitVersiyon;

    internal static void Forget() => (Waiting, taken) = (null, 0);

    static PreferenceStore Open() => new(PlatformAccount.FileOf("other", Database.Instance.GooglePlayId));

    /// <summary>The one that he left.</summary>
    public static CloudCopy? Left
    {
        get
        {
            using var store = Open();
            return store.GetText(Text) is { } save ? CloudCopy.Read(save) : null;
        }
    }

    /// <summary>Goes on with what is here.</summary>
    public static void Stay()
    {
        if (Waiting is not { } other) return;
        Put(other.Json);
        GoOn(other);
    }

    public static void Take(CloudCopy other)
    {
        var save = Database.Instance;
        var (number, trail, isLatest) = (save.LocalKayitVersiyon, save.Trail, other == Waiting);
        Put(save.ToJson());
        other.Apply(number);
        save.Trail = save.Trail.With(trail);
        GoOn(other);
        taken = isLatest ? save.LocalKayitVersiyon : 0;
        PlayerManager.ShowSave();
    }

    static void Put(string save)
    {
        using var store = Open();
        store.Set(Text, save);
    }

    /// <summary>From here on it comes after both, wherever one of them still lies.</summary>
    static void GoOn(CloudCopy other)
    {
        var save = Database.Instance;
        save.Trail = save.Trail.With(other.Trail);
        save.LocalKayitVersiyon = Math.Max(save.LocalKayitVersiyon, other.Number);
        save.Achievements = other.Achievements;
        save.Save(true);
        Waiting = null;
        PlayerManager.SaveUserData();
        // Gifts that only the other one had are offered again.
        Scenes.Find<PlayerManager>()?.LoadUserData();
    }
}
