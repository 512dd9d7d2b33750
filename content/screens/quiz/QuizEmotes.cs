using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The faces that one can throw the other player. A click shows one, and the card closes.</summary>
sealed class QuizEmotes : Widget
{
    const float Side = 60;

    public QuizEmotes()
    {
        StartsHidden = true;
        // One row, below all answers.
        Contains(Card(Panes.Float, Space.M, Space.S, Row(Space.S, [.. EmoteController.Emotes.Select(Face)])).With(new Opening { From = new(0, 40), FromZoom = 0.9f }));
        this.With(new Back(Close));
    }

    public void Toggle() => Object.Active = !Object.Active;

    void Close() => Object.Active = false;

    Widget Face(string id) => new Button(Panes.Bare, 4, 4,
        new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), Side, Side)) { IsBodiless = true, PressedSize = 0.7f }
        .Named(id).Does(() =>
        {
            EmoteController.ClickedButton(id);
            CurrentGameInfo.Instance?.PlaySound(AudioSourceInfo.Usual);
            Close();
        }).Always(face => face.Interactable = EmoteSyncer.MaySend);
}
