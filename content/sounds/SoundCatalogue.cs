using Quarv.Engine;

namespace Quarv.Content;

static class SoundCatalogue
{
    public const string Beside = "Recordings/";

    /// <summary>"Sounds/" and the name in the book; again as recordings for what must not wait, as the radio's songs are.</summary>
    public static void Fill()
    {
        var cache = new ClipCache(Catalogue.CacheFolder("sounds"));
        foreach (var recipe in SoundBook.All)
        {
            Assets.Add("Sounds/" + recipe.Name, () => cache.Load(recipe.Name));
            Assets.Add(Beside + recipe.Name, () => new Recording(() => cache.Load(recipe.Name)));
        }
        foreach (var sound in QuizSounds.All) Assets.Add("Audios/" + sound.Name[QuizSounds.Folder.Length..], () => cache.Load(sound.Name));
        foreach (var song in Song.All) Assets.Add(song.Path, () => new Recording(() => cache.Load(song.Recipe)));
    }
}
