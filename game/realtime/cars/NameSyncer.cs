using Quarv.Engine;

namespace Quarv;

/// Shows or hides the name over a player's car.
public sealed class NameSyncer : Component
{
    public SceneObject? nameHolder { get => field.Live(); set; }

    protected override void OnCreated()
    {
        if (Rooms.Owns(Object)) OpenCloseMyTitle(Database.Instance.ShowOnlineHolder);
        else OpenCloseName();
    }

    /// The player's own, as he has chosen.
    public void OpenCloseMyTitle(bool value) => nameHolder?.Active = value;

    /// Another player's, as the scene shows them.
    public void OpenCloseName()
    {
        if (LevelLoader.Instance is { } level && !Rooms.Owns(Object)) nameHolder?.Active = level.showName;
    }
}
