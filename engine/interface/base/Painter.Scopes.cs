using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Changes that hold for the length of a using block.</summary>
public sealed partial class Painter
{
    // Clips are kept in window pixels. The drawing library moves pictures, but not its clips.
    readonly Stack<Box> clips = [];
    Vector2 origin;
    float zoom = 1;

    Scope Now => new(this, opacity, origin, zoom);

    public Scope Fade(float amount)
    {
        var scope = Now;
        opacity *= Math.Clamp(amount, 0, 1);
        return scope;
    }

    public Scope Shift(float x, float y)
    {
        var scope = Now with { Moved = true };
        var step = new Vector2(MathF.Round(x * Scale), MathF.Round(y * Scale));
        Rlgl.PushMatrix();
        Rlgl.Translatef(step.X, step.Y, 0);
        origin += step * zoom;
        return scope;
    }

    public Scope Zoom(Vector2 centre, float amount)
    {
        var scope = Now with { Moved = true };
        Rlgl.PushMatrix();
        Rlgl.Translatef(centre.X * Scale, centre.Y * Scale, 0);
        Rlgl.Scalef(amount, amount, 1);
        Rlgl.Translatef(-centre.X * Scale, -centre.Y * Scale, 0);
        origin += centre * Scale * zoom * (1 - amount);
        zoom *= amount;
        return scope;
    }

    public Scope Turn(Vector2 centre, float degrees)
    {
        Rlgl.PushMatrix();
        Rlgl.Translatef(centre.X * Scale, centre.Y * Scale, 0);
        Rlgl.Rotatef(degrees, 0, 0, 1);
        Rlgl.Translatef(-centre.X * Scale, -centre.Y * Scale, 0);
        return Now with { Moved = true };
    }

    /// <summary>Clips nest: the drawing library itself would let an inner one replace the outer.</summary>
    public Scope Clip(Box box)
    {
        box = Seen(box);
        if (clips.TryPeek(out var outer))
        {
            var (left, top) = (MathF.Max(box.X, outer.X), MathF.Max(box.Y, outer.Y));
            box = new(left, top, MathF.Max(0, MathF.Min(box.Right, outer.Right) - left), MathF.Max(0, MathF.Min(box.Bottom, outer.Bottom) - top));
        }
        clips.Push(box);
        Scissor(box);
        return Now with { Clipped = true };
    }

    /// <summary>Whether anything of it, its shadow included, lies within the clip.</summary>
    public bool Sees(Box box, Vector2 moved)
    {
        const float Shadow = 90;
        if (!clips.TryPeek(out var clip)) return true;
        var seen = Seen(box.Moved(moved.X, moved.Y).Inset(-Shadow));
        return seen.X < clip.Right && seen.Right > clip.X && seen.Y < clip.Bottom && seen.Bottom > clip.Y;
    }

    Box Seen(Box box)
    {
        var (x, y, w, h) = Pixels(box);
        return new(origin.X + x * zoom, origin.Y + y * zoom, w * zoom, h * zoom);
    }

    static void Scissor(Box box) => Raylib.BeginScissorMode((int)box.X, (int)box.Y, (int)box.W, (int)box.H);

    void Leave(Scope scope)
    {
        (opacity, origin, zoom) = (scope.Opacity, scope.Origin, scope.Size);
        if (scope.Moved) Rlgl.PopMatrix();
        if (!scope.Clipped) return;
        clips.Pop();
        if (clips.TryPeek(out var outer)) Scissor(outer);
        else Raylib.EndScissorMode();
    }

    public readonly record struct Scope(Painter Painter, float Opacity, Vector2 Origin, float Size, bool Moved = false, bool Clipped = false)
        : IDisposable
    {
        public void Dispose() => Painter.Leave(this);
    }
}
