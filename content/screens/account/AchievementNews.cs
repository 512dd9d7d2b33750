using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Content;

/// <summary>Achievements and missions that were reached are told once the player has time for them, several as one.</summary>
public sealed class AchievementNews : Component
{
    /// <summary>Seconds without anything else to read.</summary>
    const float Calm = 1.5f;

    readonly List<Achievement> earned = [];
    readonly List<MissionInfo> reached = [];
    float calm;

    /// <summary>What was reached up to now is known.</summary>
    public static void Skip()
    {
        Scenes.Find<AchievementManager>()?.OnInventoryChanged();
        foreach (var news in Scenes.FindAll<AchievementNews>()) news.Clear();
    }

    protected override void OnEnabled()
    {
        AchievementManager.AchievementCompleted += earned.Add;
        GameMissionManager.Reached += reached.Add;
    }

    protected override void OnDisabled()
    {
        AchievementManager.AchievementCompleted -= earned.Add;
        GameMissionManager.Reached -= reached.Add;
    }

    void Clear()
    {
        earned.Clear();
        reached.Clear();
    }

    protected override void OnFrame()
    {
        if (earned.Count + reached.Count == 0) return;
        var toasts = Scenes.Find<Toasts>();
        calm = toasts is { FindsTime: true } ? calm + Clock.RealDelta : 0;
        if (calm < Calm || AdInterstitialManager.IsOnTheWay || AdnexoManager.instance is { adInterstitialManager.adIsShowing: true }) return;
        if (earned is [var feat]) toasts!.Show(feat.Image, feat.Title, feat.Description, 1);
        else if (earned.Count > 1) toasts!.Show(Icons.Trophy, $"{earned.Count} achievements earned", "Your profile shows them", Colours.Gold);
        if (reached is [var mission]) toasts!.Show(mission.Picture, "Mission reached", mission.missionText, 1);
        else if (reached.Count > 1) toasts!.Show(Icons.Target, $"{reached.Count} missions reached", "Their gold waits under Missions", Colours.Gold);
        Clear();
        Sound.Play(Assets.Load<Clip>("Sounds/menu/earned"));
    }
}
