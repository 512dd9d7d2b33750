using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A drawn icon in one colour.</summary>
public sealed class Picture(Icon icon, float side, Color colour) : Widget
{
    public Icon Icon { get; set; } = icon;
    public Color Colour { get; set; } = colour;

    protected internal override bool IsRead => true;

    protected override Vector2 Measure(Vector2 room) => new(side, side);

    protected override void Draw(Painter painter) => painter.Icon(Icon, Box.Middle(side, side), Colour);
}

public enum Fill { None, Across, Up, Round }

/// <summary>A painted or rendered picture: plain, with corners that keep their size, or filled in part like a bar or a clock.</summary>
public sealed class ImageBox(Artwork? art, float w, float h) : Widget
{
    /// <summary>Without one the place stays empty.</summary>
    public Artwork? Art { get; set; } = art;

    /// <summary>Units of the picture's border that are not stretched.</summary>
    public float Border { get; set; }
    public Fill Fill { get; set; }
    public float Amount { get; set; } = 1;
    public Color Tint { get; set; } = Colours.White;

    /// <summary>Stands there until a large picture is painted.</summary>
    public Icon? Meanwhile { get; init; }

    protected internal override bool IsRead => Art is not null && Tint.A > 0;

    protected override Vector2 Measure(Vector2 room) => new(w, h);

    protected override void Draw(Painter painter)
    {
        if (Art is null || Tint.A == 0) return;
        var size = (Border > 0 ? new Vector2(3 * Border) : Box.Size) * painter.Scale;
        if (Art.At(Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y))) is not { } picture)
        {
            if (Meanwhile is { } icon) painter.Icon(icon, Box.Middle(Box.H / 2, Box.H / 2), Colours.White.At(0.15f));
            return;
        }
        if (Border > 0) painter.Frame(picture, Box, picture.Width / 3f, Tint);
        else if (Fill == Fill.Round) painter.Sector(picture, Box, Amount, Tint);
        else painter.Part(picture, Box, Fill == Fill.Across ? Amount : 1, Fill == Fill.Up ? Amount : 1, Tint);
    }
}
