using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Fans out below its button: two half rings of faces. A click shows one over the own car, and the ring closes.</summary>
sealed class EmoteRing : Widget
{
    const float Side = 70, Inner = 122, Outer = 232;
    const int InnerCount = 5, Steps = 60;
    const float Pull = 0.2f, Folded = 0.2f, Next = 0.012f;

    static readonly Vector2 middle = new(Outer + Side / 2, Side / 2);

    readonly (Button Face, Vector2 Way)[] faces;

    public EmoteRing()
    {
        var emotes = EmoteController.Emotes;
        faces = [.. emotes.Select((id, i) => Face(id, i, emotes.Count))];
        Contains(new RoadSide(Overlay([new Drawing(0, 0, DrawFan), .. faces.Select(one => one.Face)]).Sized(middle.X * 2, Outer + Side), Close));
        this.With(new Back(Close));
    }

    protected override void OnEnabled()
    {
        foreach (var (i, (face, way)) in faces.Index())
        {
            (face.Moved, face.Zoom) = (-way, Folded);
            After(i * Next, () => Run(CustomExtensions.PositionAndScaleLerpAnimation(face, default, 1, Steps, Pull)));
        }
    }

    public void Toggle() => Object.Active = !Object.Active;

    void Close() => Object.Active = false;

    /// <summary>So that the faces are told from what lies behind them.</summary>
    static void DrawFan(Painter painter, Box box)
    {
        using var cut = painter.Clip(box);
        painter.Glass(Box.Around(new(box.Centre.X, box.Y + Side / 2), Outer + Side / 2), Corner.Round, Colours.Glass);
    }

    (Button, Vector2) Face(string id, int i, int count)
    {
        bool inner = i < InnerCount;
        float part = inner ? (i + 0.5f) / InnerCount : (i - InnerCount + 0.5f) / Math.Max(1, count - InnerCount);
        var (sin, cos) = MathF.SinCos(part * MathF.PI);
        Vector2 way = new Vector2(-cos, sin) * (inner ? Inner : Outer);
        return (new Button(Panes.Bare, 0, 0, new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), Side, Side)) { IsBodiless = true, PressedSize = 0.7f }
            .Named(id).Does(() =>
            {
                EmoteController.ClickedButton(id);
                Sound.Play(Assets.Load<Clip>("Sounds/menu/emote"));
                Object.Active = false;
            })
            .Always(face => face.Interactable = EmoteSyncer.MaySend)
            .Anchored(Anchor.At(0, 0) with { Offset = middle + way - new Vector2(Side / 2) }), way);
    }
}
