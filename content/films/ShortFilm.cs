using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One thing of the game, in five seconds.</summary>
/// <param name="Kind">What it is about.</param>
/// <param name="Sound">The one that belongs to it.</param>
/// <param name="Draw">What is seen at a moment, in seconds.</param>
sealed record ShortFilm(Phrase Kind, Phrase Title, Phrase Line, string Sound, Action<Painter, Box, float> Draw)
{
    public const float Seconds = 5;
}
