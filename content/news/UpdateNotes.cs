using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One page of what an update has brought.</summary>
sealed record UpdateNote(string Version, Phrase Title, Phrase Text, Artwork Picture);

/// <summary>The newest first. Whoever writes some raises the version in Directory.Build.props.</summary>
static class UpdateNotes
{
    public static readonly IReadOnlyList<UpdateNote> All =
    [
        new("1.1.0", "Race each other", "Side by side on the runway, through the rings of a city, or into the narrowest bay: challenge whoever drives beside you.", ModePictures.Parking),
        new("1.1.0", "An arena in the sea", "No rail, four cars and a ring of light that everybody wants to stand in. Push, or be pushed.", ModePictures.Arena),
        new("1.1.0", "Something for every evening", "Three tasks a day, long missions for gold, and badges that others see above your car.", ModePictures.Levels),
        new("1.1.0", "Who knows the road?", "Seven questions about engines, rules and first aid, against a player or a friend.", ModePictures.Quiz),
    ];

    public static IEnumerable<UpdateNote> Newest => All.Where(note => note.Version == All[0].Version);
}
