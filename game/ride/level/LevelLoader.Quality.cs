using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    const int Low = 0, Medium = 2, High = 4;
    const int LittleMemory = 2048, LeastMemory = 1024;

    /// <summary>The player chose another quality while he played.</summary>
    public static Signal qualityChangedButton = new();

    /// <summary>Megabytes that the game may use.</summary>
    public static Func<long> DeviceMemory { get; set; } = () => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    /// <summary>After every applied quality.</summary>
    public static Signal QualityChanged = new();

    int lastAppliedQuality = -99;

    /// <summary>Effects that grade the colours of the picture; only the highest quality has them.</summary>
    public List<Component> lut = [];

    /// <summary>Explains the grading to whoever sees it first.</summary>
    public SceneObject? IlkLutPanel { get => field.Live(); set; }

    /// <summary>The camera of the player on foot.</summary>
    public Camera? chCam { get => field.Live(); set; }

    /// <summary>False in the menu and in the quiz.</summary>
    public static bool oyunIciMi => Scenes.Active.Name is not (Constants.Menu or Constants.Quiz);

    public bool ultraMode { get; private set; }
    public int indexForEffet { get; private set; }

    /// <summary>The part of the window's size that the last chosen quality gave the picture.</summary>
    public float OldResolution { get; private set; } = 1;

    void ApplyPicture()
    {
        // It outlives the scene, and each has a loader of its own.
        Database.ChangedResolution -= SetResolutionScale;
        Database.ChangedResolution += SetResolutionScale;
        if (DeviceMemory() <= LittleMemory) Save.QualityLevel = Low;
        Apply(Save.QualityLevel);
        // What the player has chosen stays stored for the next run.
        if (AppStartCrashDetection.DrawsLittle) WorldPicture.Quality = Low;
        SetResolutionScale(Save.ResollutionLevel);
        SetFrameRate(Save.FrameRate < 1 ? UsualFrameRate(GameWindow.RefreshRate) : Save.FrameRate);
        MenuOptionsGraphics.QualityChanged += QualityChosen;
        MenuOptionsGraphics.ResolutionChanged += ResolutionChosen;
    }

    protected override void OnDestroyed()
    {
        MenuOptionsGraphics.QualityChanged -= QualityChosen;
        MenuOptionsGraphics.ResolutionChanged -= ResolutionChosen;
        base.OnDestroyed();
    }

    /// <summary>Chooses one of the four steps, and with it how large the picture is.</summary>
    public void SetQuality(int index)
    {
        // The car's console writes the setting, too.
        if (index == lastAppliedQuality && index == Save.QualityLevel) return;
        Apply(index);
        Save.ResollutionLevel = OldResolution = DeviceMemory() <= LeastMemory ? 0.5f : index switch { < Medium => 0.5f, < High => 0.75f, _ => 1 };
    }

    public void SetQualityInGame(int level)
    {
        AppStartCrashDetection.DrawsLittle = false;
        SetQuality(level);
        qualityChangedButton.Raise();
    }

    void QualityChosen() => SetQualityInGame(Save.QualityLevel);

    /// <summary>The quality stays as it is, and does not choose a size of its own.</summary>
    void ResolutionChosen() => Apply(Save.QualityLevel);

    void Apply(int index)
    {
        Save.QualityLevel = lastAppliedQuality = indexForEffet = index;
        ultraMode = index > High && oyunIciMi;
        LutDurum(index > High);
        ChangeCameraFar(index);
        Log.Info($"Kalite ={index} OyunIci Mi ?: {oyunIciMi}");
        VhcLight();
        QualityChanged.Raise();
    }

    /// <summary>Switches the grading of colours.</summary>
    public void LutDurum(bool on)
    {
        foreach (var effect in lut.Live()) effect.Enabled = on;
    }

    public void ChangeCameraFar(int index)
    {
        float far = CameraFar.Of(Scenes.Active.Name, DeviceMemory() <= LeastMemory ? Low : index);
        VHC_SceneManager.Instance?.activePlayerCamera?.cam.Far = far;
        chCam?.Far = far;
    }

    /// <summary>Shrinks the picture of the world; what is written over it stays sharp.</summary>
    public static void SetResolutionScale(float scale)
    {
        WorldPicture.Scale = Math.Clamp(scale, 0.25f, 1);
        Log.Info($"New Resolution Scale = {scale}");
    }

    public static int UsualFrameRate(int hertz) => hertz switch { >= 119 => 120, >= 59 => 60, _ => 30 };

    public void SetFrameRate(int value)
    {
        Save.FrameRate = value < 1 ? 60 : value;
        Log.Info($"<color=green>FPS Ayarı Uygulandı: </color>{value}");
    }

    /// <summary>Lets the headlights of the player's car follow the quality.</summary>
    public void VhcLight()
    {
        if (ModeManager.Played is not (ModeManager.Traffic or ModeManager.Ranked) && activeCar is { } car) SetLights(car);
    }

    public void VhcLightForOTD(SceneObject car) => SetLights(activeCar = car);

    static void SetLights(SceneObject car)
    {
        foreach (var light in car.All<VHC_Light>(hiddenToo: true))
            if (light.Object.Name == VHC_Light.RoadLight)
                light.quaLight();
    }
}
