using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Tells the player of each mission that he has just reached, wherever he is, as soon as there is a place for news.</summary>
sealed class MissionNews : Component
{
    readonly Queue<MissionInfo> waiting = [];

    protected override void OnCreated() => GameMissionManager.Instance.Reached += waiting.Enqueue;

    protected override void OnFrame()
    {
        if (waiting.Count == 0 || MainMenu.Celebrates || Scenes.Find<Toasts>() is not { } toasts) return;
        var mission = waiting.Dequeue();
        toasts.Show(mission.Picture, "Mission reached", mission.missionText, 1);
    }
}
