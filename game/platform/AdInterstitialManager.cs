using Quarv.Engine;

namespace Quarv;

/// <summary>Pictures that lie between two places now and then, and never over a street that can be driven.</summary>
public sealed class AdInterstitialManager : Component
{
    /// <summary>Seconds after one picture until there is another.</summary>
    public const float Rests = 1200;

    double last = Clock.RealTime;

    /// <summary>He goes into a room: the picture comes with the way there, and leaves with it.</summary>
    bool goesToRoom, leavesWithWay;

    /// <summary>Levels that have ended since the last picture after one.</summary>
    public int playAgainCount { get; set; }

    SceneObject? Shown { get => field.Live(); set; }

    public bool IsReady => Clock.RealTime - last >= Rests && AdnexoManager.instance is { isAdReady: true };
    public bool adIsShowing => Shown is not null;

    /// <summary>One place has gone, and the next one does not stand yet.</summary>
    public static bool IsOnTheWay => Scenes.Active.Name == Constants.LoadingSc
        || DriverMovementReferenceSystem.Instance?.loadAdditive?.loadingCanvas is { Active: true };

    /// <summary>Without one there is none.</summary>
    public void ShowHideAd()
    {
        if (!IsReady) return;
        last = Clock.RealTime;
        Shown = AdnexoManager.instance!.Projector(false, _ => Shown = null);
    }

    /// <summary>Once between two visits of the menu.</summary>
    public void ShowAdToJoinRoom()
    {
        if (AdnexoManager.instance is not { isJoinRoomWatch: false } films || !IsReady) return;
        films.isJoinRoomWatch = goesToRoom = true;
    }

    protected override void OnFrame()
    {
        if (goesToRoom && IsOnTheWay)
        {
            (goesToRoom, leavesWithWay) = (false, true);
            ShowHideAd();
        }
        else if (leavesWithWay && !IsOnTheWay)
        {
            leavesWithWay = false;
            Shown?.Active = false;
        }
    }
}
