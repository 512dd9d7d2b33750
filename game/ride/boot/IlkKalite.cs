using Quarv.Engine;

namespace Quarv;

/// <summary>Settles how the first scenes are drawn, before the menu applies all settings.</summary>
public sealed class IlkKalite : Component
{
    const int LeastMemory = 1024;

    protected override void OnStarted()
    {
        GameWindow.FrameRate = 60;
        LevelLoader.SetResolutionScale(Database.Instance.ResollutionLevel);
        if (LevelLoader.DeviceMemory() > LeastMemory) return;
        Log.Info("Memory size less than 1024, setting quality level to 0");
        Database.Instance.QualityLevel = 0;
    }
}
