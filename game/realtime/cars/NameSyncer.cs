using Quarv.Engine;

namespace Quarv;

/// <summary>Shows or hides the name over a player's car.</summary>
public sealed class NameSyncer : Component
{
    public SceneObject? nameHolder { get => field.Live(); set; }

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
