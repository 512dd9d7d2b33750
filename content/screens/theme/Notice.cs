using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A message over the whole screen that the game switches on and off by its object. Every answer closes it.</summary>
public sealed class Notice : Cover
{
    public Notice(string name, Phrase title, Phrase text, params Button[] answers) : this(name, title, text, null, answers) { }

    public Notice(string name, Phrase title, Phrase text, Widget? content, params Button[] answers)
    {
        Name = name;
        StartsHidden = true;
        foreach (var answer in answers) answer.Does(Close);
        this.With(new Back(Close));
        Contains(Shade(), Screen(Centre(Dialog(title, text, content, answers).With(new Opening { FromZoom = 0.94f }))));
    }

    void Close() => Object.Active = false;

    internal static Widget Shade() => new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night.At(0.72f)));
}

/// <summary>Lies over everything while the game waits for an answer, but never for ever.</summary>
public sealed class Waiting : Cover
{
    public Waiting() : this("Asking the game server") { }

    public Waiting(Phrase what)
    {
        StartsHidden = true;
        this.With(new WaitingHandler());
        Contains(Notice.Shade(), Middle(Kit.Waits(what, 130, Panes.Pill)));
    }

    /// <summary>Fills clockwise once a second.</summary>
    public static Widget Spinner(float side = 130) => Overlay(
        new ImageBox(ring, side, side).Faded(0.18f),
        new ImageBox(ring, side, side) { Fill = Fill.Round }.With(new WaitingAnim())).Sized(side, side);

    static readonly Artwork ring = new((canvas, w, h) =>
    {
        using var pen = new SkiaSharp.SKPaint {
            Color = SkiaSharp.SKColors.White, Style = SkiaSharp.SKPaintStyle.Stroke, StrokeWidth = w * 0.1f, IsAntialias = true };
        canvas.DrawCircle(w / 2f, h / 2f, w * 0.43f, pen);
    });
}
