using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum MissionPanel { None, Offer, Running, Failed, Reward, AfterVideo }

/// <param name="Part">From 0 to 1, when it is over.</param>
/// <param name="IsLosing">Whether that would be the player's loss.</param>
public readonly record struct ChaseState(float Part, bool IsLosing);

/// <summary>What the player is shown of his errand, its clock, and its reward.</summary>
public sealed class DriverMissionUISystem : Component
{
    const float FailureShown = 2;

    /// <summary>Metres within which one still hears who asks.</summary>
    const float Earshot = 60;
    const int ForVideo = 2;

    public MissionPanel panel { get; private set; }

    /// <summary>The question whether to give up lies over the errand.</summary>
    public bool missionDeclinePopup { get; set { field = value && panel == MissionPanel.Running; } }

    /// <summary>The friend waits for somebody else; the player reads for whom.</summary>
    public bool rescueFriendClosedPanel { get; set; }

    /// <summary>Stays while the reward is shown, when the cycle has forgotten it.</summary>
    public DriverMission? currentMission { get => field.Live(); private set; }
    public MissionReward? reward { get; private set; }

    /// <summary>The task of this moment.</summary>
    public Phrase currentMissionInfoText { get; set; }

    /// <summary>What the player reads when it did not work out; none for the usual words.</summary>
    public Phrase? WhyFailed { get; set; }

    /// <summary>How near the end of a chase is; none without one.</summary>
    public ChaseState? Chase { get; set; }

    /// <summary>Seconds since he has accepted.</summary>
    public float timer;
    public bool missionActive { get; private set; }

    /// <summary>Speed over the line, in km/h.</summary>
    public float finishSpeed;

    VHC_CarControllerV3? stopped { get => field.Live(); set; }

    public bool RewardWaits => panel is MissionPanel.Reward or MissionPanel.AfterVideo;

    static DriverMissionSystem? System => DriverMissionSystem.Instance;

    protected override void OnFrame()
    {
        if (missionActive) timer += Clock.Delta;
        if (panel != MissionPanel.Offer || currentMission is not { } asks || IsHeard(asks.missionInfo.startObject)) return;
        // Whoever drives off has said no; whoever gets out is asked again when he is back.
        bool isOut = ThisPlayer.IsOut;
        MissionConfirmDecline();
        if (isOut) asks.Offer();
    }

    /// <summary>Whether the player can still answer somebody who waits there.</summary>
    public static bool IsHeard(SceneObject from) => ThisPlayer.IsFree && !ThisPlayer.IsOut
        && ThisPlayer.Position is { } here && Vector3.Distance(here, from.Position) <= Earshot;

    /// <summary>Whoever leaves the city has earned what he had not taken yet.</summary>
    protected override void OnDestroyed() => Pay();

    public void MissionConfirmPanel()
    {
        (currentMission, timer, missionActive) = (System?.currentMission, 0, false);
        panel = MissionPanel.Offer;
    }

    public void MissionAccept()
    {
        if (panel != MissionPanel.Offer || ThisPlayer.IsOut) return;
        (panel, missionActive, WhyFailed, Chase) = (MissionPanel.Running, true, null, null);
        // The first step stands there before the objects wake, for they may have something to say first.
        ChangeMissionInfo(0);
        System?.DriverMissionActivated();
    }

    public void ChangeMissionInfo(int newValue)
    {
        if (currentMission is { } mission && newValue < mission.texts.Steps.Length) currentMissionInfoText = mission.texts.Steps[newValue];
    }

    public void MissionConfirmDecline()
    {
        if (panel != MissionPanel.Offer) return;
        MissionDeclineUI();
        System?.MissionConfirmDecline();
    }

    public void MissionDeclineShowPopup() => missionDeclinePopup = true;

    /// <summary>He has answered that he gives up.</summary>
    public void MissionDecline()
    {
        if (panel != MissionPanel.Running) return;
        MissionDeclineUI();
        System?.MissionDecline();
    }

    /// <summary>Closes everything but a reward.</summary>
    public void MissionDeclineUI()
    {
        if (RewardWaits) return;
        missionDeclinePopup = missionActive = false;
        if (panel != MissionPanel.Failed) panel = MissionPanel.None;
    }

    public void ChangeCarControl(bool state)
    {
        if (!state) return;
        Pay();
        MissionDeclineUI();
    }

    public void RescueFriendClosedMission() => rescueFriendClosedPanel = true;

    /// <summary>Behind a finish the car brakes to a stand, and drives on when the reward is taken.</summary>
    public void CarStop(VHC_CarControllerV3 car) => (stopped = car).Held = true;

    public void MissionFailed()
    {
        missionDeclinePopup = missionActive = false;
        panel = MissionPanel.Failed;
        AfterReal(FailureShown, HideFailure);
    }

    void HideFailure()
    {
        if (panel == MissionPanel.Failed) panel = MissionPanel.None;
    }

    public void MissionCompleted()
    {
        if (currentMission is not { } mission) return;
        missionDeclinePopup = missionActive = false;
        reward = DriverMissionRewards.For(mission.missionInfo, timer, System?.missionDistanceState ?? -1, finishSpeed);
        panel = MissionPanel.Reward;
    }

    public bool OffersVideo => panel == MissionPanel.Reward && reward is { GainsByVideo: true } && AdnexoManager.instance is { isAdReady: true };

    public void ClaimReward()
    {
        if (panel != MissionPanel.Reward) return;
        Pay();
        System?.MissionSystemActive();
    }

    public void WatchAds()
    {
        if (OffersVideo) AdnexoManager.instance?.ShowAdWithDelegate(RewardWatchAd);
    }

    void RewardWatchAd()
    {
        // The reward may have been paid while the video ran.
        if (panel != MissionPanel.Reward || reward is not { } earned) return;
        panel = MissionPanel.AfterVideo;
        reward = earned with { Price = 2 * earned.Price, Bonus = earned.Doubled - 2 * earned.Price, PassPoint = earned.PassPoint + ForVideo, ReputationPoint = 0 };
        reward.Earnings.Give();
    }

    public void ClaimRewardAd()
    {
        if (panel != MissionPanel.AfterVideo) return;
        Pay();
        System?.MissionSystemActive();
    }

    /// <summary>Once for each mission.</summary>
    void Pay()
    {
        if (!RewardWaits) return;
        if (panel == MissionPanel.Reward && reward is { } earned) earned.Earnings.Give();
        stopped?.Held = false;
        panel = MissionPanel.None;
    }
}
