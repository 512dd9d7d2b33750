using Quarv.Engine;
using Quarv.Managers;
using Tesmar.SceneLoader;

namespace Quarv;

/// <summary>
/// Changes the scene and shows how far it is. Every scene has one: it opens the loading scene, whose own loader opens the real target.
/// </summary>
public sealed partial class kq_SceneLoader : Component
{
    const string TargetKey = "ldinfo";

    static kq_SceneLoader? last { get => field.Live(); set; }

    SceneLoad? async;

    /// <summary>The target while the loading scene is up.</summary>
    public static string nextSceneName
    {
        get => Prefstore.GetString(TargetKey);
        set => Prefstore.SetString(TargetKey, value);
    }

    /// <summary>What the first scene shows and a new machine has yet to make; the loading screen waits for it, and the game does not stand still.</summary>
    public static Task Needed { get; set; } = Task.CompletedTask;

    public kq_SceneLoaderManager? Manager { get => field.Live(); private set; }
    public kq_SceneLoaderInfo? CurrentLoadLevel { get; private set; }
    public bool FinishLoad { get; private set; }

    /// <summary>What the bar shows, 0 to 1.</summary>
    public float lerpValue { get; private set; }

    /// <summary>Whether a picture hides the scene, on the way out or still on the way in.</summary>
    public static bool IsCovering => last is { } loader && (loader.FadeImageCanvas is { Opacity: > 0.5f } || loader.RootUI is { Object.Active: true });

    /// <summary>From outside the loading scene, level is "LoadingScreen" and nextScene the real target.</summary>
    public void LoadLevel(string level, bool _online, string nextScene, bool loadingNext, bool randomizeBg)
    {
        Log.Warning($"[BG] {level} -----> {nextScene} ");
        if (randomizeBg) LoadingScreenUIManager.RefreshLoadingBg(nextScene);
        if (!string.IsNullOrWhiteSpace(nextScene)) nextSceneName = nextScene;
        if (!Choose(level))
        {
            Log.Warning("CurrentLoadLevel NULL");
            if (loadingNext) LostScene.Leave(level);
            return;
        }
        Run(StartAsyncOperation(level, _online));
        if (CurrentLoadLevel!.LoadingType == LoadingType.Fake) Run(StartFakeLoading);
    }

    /// <summary>All players of a room change the scene together.</summary>
    public void LoadLevelRoomnet(string level, string nextScene)
    {
        if (!string.IsNullOrWhiteSpace(nextScene)) nextSceneName = nextScene;
        if (!Choose(level))
        {
            LostScene.Leave(level);
            return;
        }
        CurrentLoadLevel!.LoadingType = LoadingType.Fake;
        Run(Fade(RootUI, 1, FadeInSpeed));
        Run(StartFakeLoading);
        GC.Collect();
        async = Rooms.LoadLevel(level);
    }

    /// <summary>Leaves a finished load that waits for the player.</summary>
    public void LoadNextScene()
    {
        Run(FadeAudio(false));
        Run(LoadNextSceneIE);
    }

    bool Choose(string level)
    {
        CurrentLoadLevel = Manager?.GetSceneInfo(level);
        if (CurrentLoadLevel is null) return false;
        SetupUI(CurrentLoadLevel);
        return true;
    }

    async Routine StartAsyncOperation(string level, bool online)
    {
        await Fade(RootUI, 1, FadeInSpeed, LongestWhenLeaving);
        async = online ? kq_SceneLoaderUtils.RoomnetLoadLevelAsync(level) : kq_SceneLoaderUtils.LoadLevelAsync(level);
        if (!IsBetween || Needed.IsCompleted) return;
        async.MayOpen = false;
        await Wait.Until(() => Needed.IsCompleted);
        async.MayOpen = true;
    }

    async Routine LoadNextSceneIE()
    {
        if (FadeImageCanvas is { } cover) (cover.Object.Active, cover.Opacity) = (true, 0);
        await Fade(FadeImageCanvas, 1, FadeInSpeed);
        if (async is not null) async.MayOpen = true;
    }

    async Routine StartFakeLoading()
    {
        for (lerpValue = 0; lerpValue < 1; lerpValue = MathF.Min(1, lerpValue + Clock.Delta / CurrentLoadLevel!.FakeLoadingTime)) await Wait.Frame;
    }

    /// <summary>In an ordinary scene there is no target, and nothing happens.</summary>
    async Routine StartNextScene()
    {
        if (string.IsNullOrWhiteSpace(nextSceneName)) return;
        // Who leaves a paused game must not find the next scene standing still.
        Clock.Scale = 1;
        Assets.UnloadUnused();
        GC.Collect();
        PlayerManager.Rehearse();
        await Wait.Frame;
        string target = nextSceneName;
        nextSceneName = "";
        Log.Info("Loading Next Scene :" + target);
        if (IsSharedLoad(target)) LoadLevelRoomnet(target, "");
        else LoadLevel(target, false, "", true, false);
    }

    static bool IsSharedLoad(string target) => ModeManager.Played switch
    {
        ModeManager.FreeRide or ModeManager.Parking => true,
        ModeManager.Traffic => target == Constants.MultiplayerSceneNight,
        _ => false,
    };

    protected override void OnCreated()
    {
        last = this;
        Manager = kq_SceneLoaderUtils.GetSceneLoaderManager();
        SetUp();
        World.Quitting += Forget;
        Run(StartNextScene);
    }

    void Forget() => nextSceneName = "";
}
