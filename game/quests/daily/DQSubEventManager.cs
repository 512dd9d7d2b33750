using Quarv.Engine;

namespace Quarv;

/// <summary>Reports to the quests which maps the player visits with others, and who becomes his friend.</summary>
public sealed class DQSubEventManager : Component
{
    public static readonly IReadOnlyDictionary<string, string> DailyQuestSceneSubID = new Dictionary<string, string>
    {
        [Constants.OffroadDesert] = "DQSub_ID19", [Constants.MultiplayerSceneNight] = "DQSub_ID20", [Constants.UrbanCityDay] = "DQSub_ID21",
        [Constants.DocksWinterNight] = "DQSub_ID22", [Constants.OffroadTrack_02] = "DQSub_ID23", [Constants.MountainTrackSummer06] = "DQSub_ID24",
        [Constants.CountryCityOpenWorldDay] = "DQSub_ID62",
    };

    protected override void OnCreated()
    {
        Scenes.Opened += SceneControl;
        API.CbReplyFre += DailyQuestAddFrienEventListener;
    }

    protected override void OnDestroyed()
    {
        Scenes.Opened -= SceneControl;
        API.CbReplyFre -= DailyQuestAddFrienEventListener;
    }

    static void SceneControl(Scene scene, LoadMode mode)
    {
        if (Prefstore.GetString("currentMode") == "onlineGameplay" && DailyQuestSceneSubID.TryGetValue(scene.Name, out string? quest))
            DQManager.DailyQuestSubEventInvoke(quest, 1);
    }

    static void DailyQuestAddFrienEventListener(ReplyFreScktResponse response)
    {
        if (response.reply) DQManager.DailyQuestSubEventInvoke("DQSub_ID46", 1);
    }
}
