using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Plays on an object of its own: a test drive hides all else of the menu.</summary>
static class MenuMusic
{
    public static void AddTo(Scene scene)
    {
        var place = scene.Add("Music");
        place.Add(new SoundSource { InSpace = false, Bus = Sound.Mixer.Music });
        var music = place.Add(new MenuMuzik { musics = [.. GaragePieces.All.Select(piece => Assets.Load<Recording>(SoundCatalogue.Beside + GaragePieces.RecipeOf(piece))!)] });
        place.Add(new GameEventListener { Event = Assets.Load<GameEvent>("Events/closeMenuMusic") }).Response += music.Pause;
    }
}
