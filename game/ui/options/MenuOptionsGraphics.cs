using Quarv.Engine;

namespace Quarv;

/// <summary>One step of a setting: what is stored, and what it is called.</summary>
public sealed record GraphicsLevel(float level, string levelName);

/// <summary>How finely, how large and how often the picture is drawn. Each choice is stored and seen at once.</summary>
public sealed class MenuOptionsGraphics
{
    public static Signal QualityChanged = new(), ResolutionChanged = new();

    public static readonly IReadOnlyList<GraphicsLevel> graphicsInfo = [new(0, "Low"), new(2, "Medium"), new(4, "High"), new(5, "Ultra")],
        resolutionInfo = [new(0.5f, "50 %"), new(0.75f, "75 %"), new(1, "100 %")], fpsInfo = [new(30, "30"), new(60, "60"), new(120, "120")];

    static Database Save => Database.Instance;

    /// <summary>Steps, counted from 0.</summary>
    public int currentQuality => FindQualityInfo(Save.QualityLevel);
    public int currentResolution => Math.Max(FindResolutionInfo(Save.ResollutionLevel), 0);
    public int currentFPS => Math.Max(FindFPSInfo(Save.FrameRate), 0);

    /// <summary>Applies what is stored once more.</summary>
    public static void StartControl()
    {
        Save.FrameRate = Save.FrameRate;
        Save.ResollutionLevel = Save.ResollutionLevel;
        // After a crash little is drawn until the player chooses anew.
        if (!AppStartCrashDetection.DrawsLittle) Save.QualityLevel = Save.QualityLevel;
    }

    /// <summary>So many steps on; after the last one comes the first.</summary>
    public void ChangeQualityButton(int value) => SaveQualityLevel(Walk(graphicsInfo, currentQuality + value));
    public void ChangeResolutionButton(int value) => SaveResolution(Walk(resolutionInfo, currentResolution + value));
    public void ChangeFPSButton(int value) => SaveFPS(Walk(fpsInfo, currentFPS + value));

    static float Walk(IReadOnlyList<GraphicsLevel> steps, int to) => steps[to >= steps.Count ? 0 : to < 0 ? steps.Count - 1 : to].level;

    static void SaveQualityLevel(float level)
    {
        Save.QualityLevel = (int)level;
        Log.Info($"SaveQualityLevel : {Save.QualityLevel}");
        QualityChanged.Raise();
    }

    public static void SaveResolution(float value)
    {
        Save.ResollutionLevel = value;
        Log.Info($"SaveResolution : {Save.ResollutionLevel}");
        ResolutionChanged.Raise();
    }

    static void SaveFPS(float level)
    {
        Save.FrameRate = (int)level;
        Log.Info($"SaveFPS : {level}");
    }

    /// <summary>The console of the car stores levels between these steps.</summary>
    public static int FindQualityInfo(float value) => Math.Max(Last(graphicsInfo, step => step.level <= value), 0);

    /// <summary>-1 when no step is called that.</summary>
    public static int FindResolutionInfo(float value) => Last(resolutionInfo, step => step.level == value);
    public static int FindFPSInfo(float value) => Last(fpsInfo, step => step.level == value);

    static int Last(IReadOnlyList<GraphicsLevel> steps, Func<GraphicsLevel, bool> fits)
    {
        int at = steps.Count - 1;
        while (at >= 0 && !fits(steps[at])) at--;
        return at;
    }
}
