using Quarv.Engine;

namespace Quarv.Content;

static class SoundCatalogue
{
    /// "Sounds/" and the name in the book.
    public static void Fill()
    {
        var cache = new ClipCache(Catalogue.CacheFolder("sounds"));
        foreach (var recipe in SoundBook.All) Assets.Add("Sounds/" + recipe.Name, () => cache.Load(recipe.Name));
    }
}
