using Quarv.Engine;

namespace Quarv;

/// <summary>Shows or hides the name over a player's car.</summary>
public sealed class NameSyncer : Component
{
    public SceneObject? nameHolder { get => field.Live(); set; }

    /// <summary>What he says and shows, over the name.</summary>
    public SceneObject? Talk { get => field.Live(); init; }

    /// <summary>Of the driver of a car, also while the sign goes along with him on foot.</summary>
    public static NameSyncer? Of(SceneObject? car) => (car?.Get<VHC_RoomnetNetwork>()?.serializer ?? car)?.GetBelow<NameSyncer>(hiddenToo: true);

    /// <summary>Without them tags and maps show numbers and badges only.</summary>
    public static bool NameTexts
    {
        get => Assets.Load<BoolVariable>("Data/Variables/nameTextCheck") is not { Value: false };
        set
        {
            Assets.Load<BoolVariable>("Data/Variables/nameTextCheck")?.Value = value;
            Assets.Load<GameEvent>("Events/Realtime/OpenCloseNameTexts")?.Raise();
        }
    }

    protected override void OnCreated()
    {
        if (Rooms.Owns(Object)) OpenCloseMyTitle(Database.Instance.ShowOnlineHolder);
        else OpenCloseName();
    }

    /// <summary>The player's own, as he has chosen.</summary>
    public void OpenCloseMyTitle(bool value) => nameHolder?.Active = value;

    /// <summary>Another player's, as the scene shows them.</summary>
    public void OpenCloseName()
    {
        if (LevelLoader.Instance is { } level && !Rooms.Owns(Object)) nameHolder?.Active = level.showName;
    }
}
