using Quarv.Engine;

namespace Quarv;

/// <summary>Tells developers how the picture is drawn, and applies the stored choices anew.</summary>
public static class GraphicsDebug
{
    static Database Save => Database.Instance;

    public static void LogTheCurrentGrahpicOptions() => Log.Info(
        $"CurrResolution; {Canvas.Window * Canvas.Scale} Database.CurrQualityLevel: {Save.QualityLevel} DatabaseResollutionLevel; {Save.ResollutionLevel} FrameRate: {Save.FrameRate}");

    public static void SetResolutionScale() => LevelLoader.SetResolutionScale(1);
    public static void SetQualityLevel() => WorldPicture.Quality = Save.QualityLevel;
    public static void VhcLight() => LevelLoader.Instance?.VhcLight();
    public static void InvokeQualityChanged() => LevelLoader.QualityChanged.Raise();
}
