using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>
/// The sheet of a print while it is painted. All is told in metres: along the car from its nose, up from the road, across from the middle.
/// </summary>
sealed class Foil(SKCanvas canvas, float length, float width, float height)
{
    const int Wide = 2048, High = 1024;

    public float Length => length;
    public float Width => width;
    public float Height => height;

    public static Print Paint(float length, float width, float height, Action<Foil> design)
    {
        var picture = Pixels.Paint(Wide, High, canvas => design(new(canvas, length, width, height)));
        Vector3 low = new(-width / 2, -CarDrive.RootHeight, -length / 2);
        return new(picture, low, low + new Vector3(width, height, length));
    }

    public static SKPaint Ink(uint colour, float cover = 1) =>
        new() { IsAntialias = true, Color = new((byte)(colour >> 16), (byte)(colour >> 8), (byte)colour, (byte)(cover * 255)) };

    /// <summary>Both sides alike.</summary>
    public void Sides(Action<SKCanvas> paint)
    {
        On(PrintSide.Left, 0, height, length, -height, paint);
        On(PrintSide.Right, length, height, -length, -height, paint);
    }

    /// <summary>Readable from both sides.</summary>
    public void Word(string text, float x, float y, float size, uint colour, Face face = Face.Headline)
    {
        void Write(SKCanvas view, int way)
        {
            using SKFont font = new(Fonts.For(face, text[0]), size);
            view.Translate(x, y);
            view.Scale(way, -1);
            view.DrawText(text, 0, 0, SKTextAlign.Center, font, Ink(colour));
        }
        On(PrintSide.Left, 0, height, length, -height, view => Write(view, 1));
        On(PrintSide.Right, length, height, -length, -height, view => Write(view, -1));
    }

    public void Top(Action<SKCanvas> paint) => On(PrintSide.Top, length, -width / 2, -length, width, paint);

    public void Ends(Action<SKCanvas> paint, bool frontOnly = false)
    {
        On(PrintSide.Front, width / 2, height, -width, -height, paint);
        if (!frontOnly) On(PrintSide.Back, -width / 2, height, width, -height, paint);
    }

    /// <summary>Each view by itself, from one of its corners.</summary>
    public void Everywhere(Action<SKCanvas, float, float> paint)
    {
        Sides(view => paint(view, length, height));
        Top(view =>
        {
            view.Translate(0, -width / 2);
            paint(view, length, width);
        });
        Ends(view =>
        {
            view.Translate(-width / 2, 0);
            paint(view, width, height);
        });
    }

    /// <summary>One colour above that turns into another towards the road.</summary>
    public void Fade(uint above, uint below)
    {
        Top(view => view.DrawPaint(Ink(above)));
        void Upright(SKCanvas view)
        {
            using var ink = Ink(above);
            ink.Shader = SKShader.CreateLinearGradient(new(0, height * 0.62f), new(0, height * 0.15f), [Ink(above).Color, Ink(below).Color],
                SKShaderTileMode.Clamp);
            view.DrawPaint(ink);
        }
        Sides(Upright);
        Ends(Upright);
    }

    /// <param name="left">What lies at the left edge of the view, and so on.</param>
    void On(PrintSide side, float left, float top, float across, float down, Action<SKCanvas> paint)
    {
        var place = Print.Place(side) * new Vector4(Wide, High, Wide, High);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(place.X, place.Y, place.Z, place.W));
        canvas.Translate(place.X, place.Y);
        canvas.Scale(place.Z / across, place.W / down);
        canvas.Translate(-left, -top);
        paint(canvas);
        canvas.Restore();
    }
}
