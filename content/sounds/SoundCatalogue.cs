using Quarv.Engine;

namespace Quarv.Content;

static class SoundCatalogue
{
    /// "Sounds/" and the name in the book; the radio's songs again as recordings, since they take a while.
    public static void Fill()
    {
        var cache = new ClipCache(Catalogue.CacheFolder("sounds"));
        foreach (var recipe in SoundBook.All) Assets.Add("Sounds/" + recipe.Name, () => cache.Load(recipe.Name));
        foreach (var song in Song.All) Assets.Add(song.Path, () => new Recording(() => cache.Load(song.Recipe)));
    }
}
