using System.Reflection;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Everything that the game finds by path or name. Each area lists its own.</summary>
public static class Catalogue
{
    /// <summary>Pictures, meshes and sounds that were made once; it may be deleted at any time.</summary>
    public static string Cache { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "quarv-drive", "cache");

    public static string CacheFolder(string area) => Path.Combine(Cache, area);

    /// <summary>Names what is kept there by all that its making depends on, so that nothing old is ever read.</summary>
    public static string NumberOf(string made) =>
        typeof(Catalogue).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == made).Value![..12];

    public static void Fill()
    {
        Layers.Setup = GameLayers.Define;
        SoundCatalogue.Fill();
        DataCatalogue.Fill();
        Languages.Fill();
        ScreenCatalogue.Fill();
        CarCatalogue.Fill();
        PeopleCatalogue.Fill();
        TrafficCars.Fill();
        MapCatalogue.Fill();
        ColourLooks.Fill();
        Snowballs.Fill();
        HalloweenForge.Fill();
        LevelBlueprint.Fill();
        SceneCatalogue.Fill();
    }
}
