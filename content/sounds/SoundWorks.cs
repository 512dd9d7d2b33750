namespace Quarv.Content;

/// <summary>Makes all short sounds beside the game on a machine that has none yet, so that no frame waits for one.</summary>
public static class SoundWorks
{
    public static void Begin() => Beside.Begin("Sounds", Prepare);

    public static void Prepare() => new ClipCache(Catalogue.CacheFolder("sounds")).Fill();
}
