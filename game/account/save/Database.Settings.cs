using Quarv.Engine;

namespace Quarv;

public sealed partial class Database
{
    public int QualityLevel
    {
        get => Int("QualityLevel", 4);
        set
        {
            Set("QualityLevel", value);
            WorldPicture.Quality = value;
        }
    }

    public float ResollutionLevel
    {
        get => Float("ResollutionLevel", 1);
        set
        {
            Set("ResollutionLevel", value);
            ChangedResolution.Raise(value);
        }
    }

    /// <summary>0 until the first scene has chosen what suits the screen.</summary>
    public int FrameRate
    {
        get => Int("FrameRate");
        set
        {
            GameWindow.FrameRate = value < 1 ? 60 : value;
            Set("FrameRate", value);
            Log.Info($"FrameRate: {value}");
        }
    }

    public bool Mute { get => Flag("Mute", false); set => Set("Mute", value); }
    public bool MuteMusic { get => Flag("MuteMusic", false); set => Set("MuteMusic", value); }
    public int Lang { get => Int("Lang"); set => Set("Lang", value); }
    public int ControllerType { get => Int("ControllerType"); set => Set("ControllerType", value); }
    public int GasType { get => Int("GasType"); set => Set("GasType", value); }
    public int BrakeType { get => Int("BrakeType"); set => Set("BrakeType", value); }
    public bool Sensor { get => Flag("Sensor", true); set => Set("Sensor", value); }
    public bool ShowOnlineHolder { get => Flag("ShowOnlineHolder", true); set => Set("ShowOnlineHolder", value); }
    public bool IsOpenPublic { get => Flag("isOpenPublic", true); set => Set("isOpenPublic", value); }
    public bool IsPolice { get => Flag("isPolice", true); set => Set("isPolice", value); }
    public bool UseSmokeEffect { get => Flag("UseSmokeEffect", true); set => Set("UseSmokeEffect", value); }

    /// <summary>Stored the other way round: 1 hides the driver.</summary>
    public bool UseDriver { get => Int("UseDriver") != 1; set => Set("UseDriver", !value); }
    public int VibrationPermission { get => Int("VibrationPermission", 1); set => Set("VibrationPermission", value); }

    public int CurrentCamera
    {
        get => Int("CurrentCamera", 1);
        set
        {
            Set("CurrentCamera", value);
            CurrentCameraChanged.Raise();
        }
    }

    static readonly StoredValue<Dictionary<string, FilterInfo>> cameraFilterInfo = new("CameraFilterInfo", () => []);
    public Dictionary<string, FilterInfo> CameraFilterInfo { get => cameraFilterInfo.Get(); set => cameraFilterInfo.Set(value); }

    static readonly StoredValue<Dictionary<string, Dictionary<string, UIPropertyInfo>>> gamePlayUIProperty = new("GamePlayUIProperty", () => []);
    public Dictionary<string, Dictionary<string, UIPropertyInfo>> GamePlayUIProperty {
        get => gamePlayUIProperty.Get(); set => gamePlayUIProperty.Set(value); }

    public bool ShowDecals
    {
        get => Text("ShowDecals", "1") == "1";
        set
        {
            Set("ShowDecals", value ? "1" : "0");
            ShowDecalsEvent.Raise();
        }
    }
}
