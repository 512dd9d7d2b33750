using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Clips by name, made once and kept in a folder that may be deleted. Changed code of sounds makes them anew, but music only its own.
/// </summary>
public sealed class ClipCache(string folder)
{
    static readonly string soundsVersion = Catalogue.NumberOf("SoundsVersion"), musicVersion = Catalogue.NumberOf("MusicVersion");
    readonly Dictionary<string, Recipe> recipes = SoundBook.All.ToDictionary(recipe => recipe.Name);

    /// <summary>Takes up to some seconds for music: call it beside the game, not in a frame.</summary>
    public Clip Load(string name)
    {
        var recipe = recipes[name];
        int channels = recipe.Stereo ? 2 : 1;
        string plain = name.Replace('/', '-'), version = recipe.IsMusic ? musicVersion : soundsVersion;
        string path = Path.Combine(folder, $"{plain}.{version}.pcm");
        if (Kept.Has(path)) return new Clip(MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(path)).ToArray(), channels);

        var clip = recipe.Cook();
        Kept.Write(path, file => file.Write(MemoryMarshal.AsBytes(clip.Samples.AsSpan())));
        return clip;
    }
}
