using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Clips by name, made once and kept in a folder that may be deleted. Changed code of sounds makes them anew, but music only its own.
/// </summary>
public sealed class ClipCache(string folder)
{
    static readonly string soundsVersion = Catalogue.NumberOf("SoundsVersion"), musicVersion = Catalogue.NumberOf("MusicVersion");

    /// <summary>Music takes several cores: one piece after the other.</summary>
    static readonly Lock studio = new();

    readonly Dictionary<string, Recipe> recipes = SoundBook.All.ToDictionary(recipe => recipe.Name);

    /// <summary>Takes up to some seconds for music: call it beside the game, not in a frame.</summary>
    public Clip Load(string name)
    {
        var recipe = recipes[name];
        string path = PathOf(recipe);
        var made = Kept.Has(path) ? null : recipe.IsMusic ? Compose(recipe, path) : Make(recipe, path);
        // Where nothing can be written, it stays in memory.
        return made is not null && !File.Exists(path) ? made : new(new SampleFile(path).Memory[..^(Kept.Seal / sizeof(short))], recipe.Stereo ? 2 : 1);
    }

    /// <summary>Makes what the folder lacks, but no music.</summary>
    public void Fill()
    {
        foreach (var recipe in recipes.Values)
            if (!recipe.IsMusic && PathOf(recipe) is var path && !Kept.Has(path)) Make(recipe, path);
    }

    static Clip? Compose(Recipe recipe, string path)
    {
        lock (studio) return Kept.Has(path) ? null : Make(recipe, path);
    }

    static Clip Make(Recipe recipe, string path)
    {
        var clip = recipe.Cook();
        Kept.Write(path, file => file.Write(MemoryMarshal.AsBytes(clip.Samples.Span)));
        return clip;
    }

    string PathOf(Recipe recipe) => Path.Combine(folder, $"{recipe.Name.Replace('/', '-')}.{(recipe.IsMusic ? musicVersion : soundsVersion)}.pcm");
}
