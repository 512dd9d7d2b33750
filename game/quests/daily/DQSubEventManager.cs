using Quarv.Engine;

namespace Quarv;

/// <summary>Reports to the quests which maps the player visits with others, and who becomes his friend.</summary>
public sealed class DQSubEventManager : Component
{
    public static readonly IReadOnlyDictionary<string, string> DailyQuestSceneSubID = new Dictionary<string, string>
    {
        [Constants.OffroadDesert] = DQSub.SeeAmberFlats, [Constants.MultiplayerSceneNight] = DQSub.SeeZaduByNight, [Constants.UrbanCityDay] = DQSub.SeeZevevada,
        [Constants.DocksWinterNight] = DQSub.SeeDocksInWinter, [Constants.OffroadTrack_02] = DQSub.SeeHighTrack, [Constants.MountainTrackSummer06] = DQSub.SeeThePass,
        [Constants.CountryCityOpenWorldDay] = DQSub.SeeGreenValley,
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
        if (ModeManager.Played == ModeManager.FreeRide && DailyQuestSceneSubID.TryGetValue(scene.Name, out string? quest))
            DQManager.DailyQuestSubEventInvoke(quest, 1);
    }

    static void DailyQuestAddFrienEventListener(ReplyFreScktResponse response)
    {
        if (response.reply) DQManager.DailyQuestSubEventInvoke(DQSub.BefriendSomebody, 1);
    }
}
