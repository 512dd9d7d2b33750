namespace Quarv;

/// <summary>Metres from which things that can move are left out, by quality. They fade before, and are a few points wide by then.</summary>
public static class CameraFar
{
    static readonly int[] KaliteUzakliklari = [120, 150, 200, 300];

    /// <summary>Maps that are built closer than others: usually, and at the highest quality.</summary>
    static readonly Dictionary<string, (float Usual, float Ultra)> closer = new()
    {
        [Constants.MetroCityMedium] = (120, 150),
        [Constants.UrbanCityDay] = (100, 110),
        [Constants.UrbanCityNight] = (100, 110),
        [Constants.SFDay] = (180, 200),
        [Constants.SFNight] = (180, 200),
    };

    public static float Of(string scene, int quality) => closer.TryGetValue(scene, out var near) ? quality > 4 ? near.Ultra : near.Usual
        : KaliteUzakliklari[MenuOptionsGraphics.FindQualityInfo(quality)];
}
