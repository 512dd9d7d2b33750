using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A film over everything, in real time. It has paid when it was seen to its end; whoever closes it before reads that it has not.</summary>
sealed class FilmScreen : Cover
{
    const float Appears = 0.35f, Farewell = 1.6f;

    readonly Film film;
    readonly bool pays;
    readonly Action<bool> ended;
    readonly Voice? sound;
    readonly Widget farewell;
    float left = Farewell;
    bool isClosed, isOver;

    /// <param name="pays">Otherwise it is a picture between two places, and any key takes it away.</param>
    /// <param name="ended">Told once, whether it was seen to its end.</param>
    FilmScreen(ShortFilm shown, bool pays, Action<bool> ended)
    {
        (this.pays, this.ended) = (pays, ended);
        film = new(ShortFilm.Seconds, shown.Draw);
        film.Play();
        farewell = Overlay(new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)),
            Middle(Column(Space.S, Middle(Title("Closed early")), Middle(Text("Nothing was paid for this film.", Colours.TextSoft))))).Hidden();
        Contains(film, new Drawing(0, 0, Shade), Screen(BottomBar(Row(Space.L,
                Column(Space.XS, Tag(shown.Kind, Colours.Text), Say(shown.Title, TextStyles.Display), Text(shown.Line, Colours.TextSoft))
                    .With(new Opening { From = new(-60, 0), Duration = 0.8f }).Grow(),
                At(1, 1, Small(pays ? "Escape closes it unpaid" : "Any key goes on"))))),
            new Drawing(0, 0, Progress), farewell);
        this.With(new Back(Close));
        sound = Sound.Play(Assets.Load<Clip>("Sounds/" + shown.Sound));
    }

    /// <summary>What it lies on may leave with its scene; the film stays.</summary>
    public static SceneObject Show(SceneObject home, ShortFilm film, bool pays, Action<bool> ended) =>
        home.Put(new Canvas(Depth.Film, new FilmScreen(film, pays, ended))).Object;

    static void Shade(Painter painter, Box box) => painter.Fill(box with { Y = box.Y + box.H * 0.55f, H = box.H * 0.45f }, 0, Colours.Night.At(0), Colours.Night.At(0.9f));

    void Progress(Painter painter, Box box) => painter.Fill(new(box.X, box.Bottom - 6, box.W * film.Time / film.Length, 6), 0, Colours.White.At(0.85f));

    /// <summary>Nothing else is heard meanwhile.</summary>
    static void Hush(bool others)
    {
        var mixer = Sound.Mixer;
        mixer.Music.Paused = mixer.Engines.Paused = mixer.Ambience.Paused = others;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hush(true);
    }

    protected override void OnFrame()
    {
        if (isClosed)
        {
            left -= Clock.RealDelta;
            if (left <= 0 || left < Farewell - Appears && Hand.Struck) End(false);
        }
        else if (film.Time >= film.Length) End(true);
        else if (!pays && film.Time > Appears && Hand.Struck) End(false);
    }

    void Close()
    {
        if (!pays) End(false);
        else farewell.Object.Active = isClosed = true;
    }

    void End(bool watched)
    {
        if (isOver) return;
        isOver = true;
        var canvas = Object.Parent!;
        canvas.Active = false;
        canvas.Destroy();
        ended(watched);
    }

    /// <summary>Whoever takes it away from outside ends it, too.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hush(false);
        sound?.Stop();
        End(false);
    }
}
