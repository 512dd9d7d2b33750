using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The radio of the player's car with all songs.</summary>
static class CarRadioSet
{
    public static void Build(SceneObject place)
    {
        place.Add(new SoundSource { Bus = Sound.Mixer.Music, Near = 14, Far = 70 });
        place.Add(new RadioSystem { radioMusicList = [.. Song.All.Select((song, i) => new RadioMusicInfo(i, song.Path, song.Title, song.Singer))] });
    }
}
