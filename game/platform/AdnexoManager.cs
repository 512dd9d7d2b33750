using Quarv.Engine;

namespace Quarv;

/// <summary>Lies over the whole window until it ends or its object is switched off.</summary>
/// <param name="pays">A film that has to be seen to its end; otherwise a picture that any key takes away.</param>
/// <param name="ended">Told once, whether it was seen to its end.</param>
public delegate SceneObject Projector(bool pays, Action<bool> ended);

/// <summary>Short films of the game that pay a reward. They outlive the scene in which they began.</summary>
public sealed class AdnexoManager : Component
{
    const int LevelsBetween = 2;

    bool isShowing;

    public static AdnexoManager? instance { get => field.Live(); private set; }

    public required Projector Projector { get; init; }
    public AdInterstitialManager? adInterstitialManager { get => field.Live(); private set; }

    /// <summary>There is always one more film, but only one at a time.</summary>
    public bool isAdReady => !isShowing;

    /// <summary>The player comes from a street.</summary>
    public bool isOnlineorOffline { get; private set; }

    /// <summary>He has seen a picture on his way into a room since he was in the menu.</summary>
    public bool isJoinRoomWatch { get; internal set; }

    /// <param name="reward">Called once, when this film was seen to its end. A request that finds none is forgotten.</param>
    /// <param name="closed">Called in its place when he has not seen all of it.</param>
    public void ShowAdWithDelegate(Action reward, Action? closed = null)
    {
        if (!isAdReady) return;
        isShowing = true;
        Projector(true, watched =>
        {
            isShowing = false;
            if (watched) reward();
            else closed?.Invoke();
        });
    }

    /// <summary>A level has ended: after every third comes a picture.</summary>
    public static void InterstitialControl()
    {
        if (instance?.adInterstitialManager is not { } pictures || ++pictures.playAgainCount <= LevelsBetween) return;
        pictures.ShowHideAd();
        pictures.playAgainCount = 0;
    }

    protected override void OnCreated()
    {
        instance ??= this;
        adInterstitialManager = Object.Add(new AdInterstitialManager());
    }

    protected override void OnEnabled() => Scenes.Opened += OnSceneLoaded;
    protected override void OnDisabled() => Scenes.Opened -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene, LoadMode mode)
    {
        if (scene.Name is "onlineGameplay" or "Gameplay") isOnlineorOffline = true;
        if (scene.Name != Constants.Menu) return;
        // Whoever wants another match is only passing through.
        if (isOnlineorOffline && !MatchmakingSystem.IsForAgain) adInterstitialManager?.ShowHideAd();
        isOnlineorOffline = isJoinRoomWatch = false;
    }
}
