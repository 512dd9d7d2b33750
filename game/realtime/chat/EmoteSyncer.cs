using Quarv.Engine;

namespace Quarv;

/// <summary>The small picture that a driver shows over his car.</summary>
public sealed class EmoteSyncer : Component
{
    public const float Most = 7;
    const float Least = 4;

    static double disabledUntil;

    double until;

    /// <summary>Seconds that an emote stays; each press before its end adds one, until there are too many.</summary>
    public static float forceTime { get; set; } = Least;

    public static bool MaySend => Clock.RealTime >= disabledUntil;

    public string? CurrentEmote { get; private set; }

    public static void DisableEmotes() => (disabledUntil, forceTime) = (Clock.RealTime + Least, Least);

    /// <summary>What is no emote of this game is left out.</summary>
    public void SendEmotesToNetwork(string id)
    {
        if (!EmoteController.Emotes.Contains(id)) return;
        (CurrentEmote, until) = (id, Clock.RealTime + Math.Clamp(forceTime, Least, Most));
    }

    protected override void OnFrame()
    {
        if (CurrentEmote is null || Clock.RealTime < until) return;
        (CurrentEmote, forceTime) = (null, Least);
    }
}

/// <summary>The emotes that one can show.</summary>
public static class EmoteController
{
    const int MostEmotes = 15;

    static readonly string folder = "Sprites/EmoteSprites/";

    /// <summary>Their ids, in the order of the ring.</summary>
    public static IReadOnlyList<string> Emotes => field ??= [.. Assets.Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal))
        .Select(path => path[folder.Length..]).Take(MostEmotes)];

    /// <summary>The own car shows it; modes without one listen to <see cref="CurrentGameInfo.onShowQuizEmote"/>.</summary>
    public static void ClickedButton(string id)
    {
        if (!EmoteSyncer.MaySend) return;
        NetworkManager.Instance?.localCar?.Get<CarVoice>()?.SendEmoteRpc(id);
        if (CurrentGameInfo.Instance is not { } info) return;
        info.currentEmoteId = id;
        info.onShowQuizEmote.Raise();
    }
}
