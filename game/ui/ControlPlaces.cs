using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps in the save where the player put the controls of the driving display.</summary>
public static class ControlPlaces
{
    const string Profile = "Profile0";

    public static void Load() =>
        Movable.Saved = Database.Instance.GamePlayUIProperty.GetValueOrDefault(Profile)?
            .ToDictionary(entry => entry.Key, entry => new SavedPlace(new(entry.Value.uiAnchoredPosition.X, entry.Value.uiAnchoredPosition.Y),
                entry.Value.uiScale.X, entry.Value.uiTransparentVal)) ?? [];

    public static void Save()
    {
        var profiles = Database.Instance.GamePlayUIProperty;
        profiles[Profile] = Movable.Saved.ToDictionary(entry => entry.Key, entry => new UIPropertyInfo
        {
            uiAnchoredPosition = new(entry.Value.Centre, 0), uiScale = new(entry.Value.Zoom),
            uiTransparentVal = entry.Value.Opacity, uiIsActive = true,
        });
        Database.Instance.GamePlayUIProperty = profiles;
        Database.Instance.Save(true);
    }
}
