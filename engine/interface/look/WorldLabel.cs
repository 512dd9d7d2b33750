using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Holds its widget over a thing in the world, such as a name over a car: smaller and fainter with distance, and gone behind the camera.
/// </summary>
public sealed class WorldLabel(SceneObject target, Vector3 above) : Component
{
    readonly Vector3 usual = above;
    const float Look = 0.25f, Apart = 4;

    /// <summary>What labels take of the window, by distance, in this frame and in the last one.</summary>
    static readonly List<(int Label, Box Place, float Away)> shown = [], before = [];
    static double frame;
    static int labels;
    readonly int number = ++labels;

    double looked = double.MinValue;
    Glide clear, raised;
    bool covered;

    SceneObject? Target { get => field.Live(); set; } = target;

    /// <summary>Where it hangs, seen from its target.</summary>
    public Vector3 Over { get; private set; } = above;

    /// <summary>Metres up to which it has its full size.</summary>
    public float Near { get; set; } = 12;

    /// <summary>Metres from which it is not seen.</summary>
    public float Far { get; set; } = 90;

    /// <summary>How small it gets, as a part of its full size.</summary>
    public float Smallest { get; set; } = 0.5f;

    /// <summary>Whether something stands between the eye and it.</summary>
    public Func<Vector3, Vector3, bool>? Covered { get; init; }

    /// <param name="place">Over the new target; none for where it was at first.</param>
    public void Follow(SceneObject next, Vector3? place = null) => (Target, Over) = (next, place ?? usual);

    protected override void OnCreated()
    {
        if (Object.Get<Widget>() is { } widget) widget.Anchor = Anchor.At(0, 0) with { Pivot = new(0.5f, 1) };
    }

    protected override void OnLateFrame()
    {
        if (Object.Get<Widget>() is not { } widget) return;
        if (PlaceOf() is not { } seen)
        {
            widget.Opacity = 0;
            return;
        }
        widget.Opacity = Math.Clamp((Far - seen.Z) / (Far * 0.3f), 0, 1) * Clear();
        widget.Zoom = Math.Clamp(Near / seen.Z, Smallest, 1);
        raised.Follow(widget.Opacity > 0 ? Above(widget, seen) : 0, Pace.Arrive, Clock.RealDelta);
        widget.Moved = new(seen.X, seen.Y - raised.Value);
        if (widget.Parent is Canvas canvas) canvas.Away = seen.Z;
    }

    /// <summary>How far it has to rise to stand over nearer ones that it would lie on.</summary>
    float Above(Widget widget, Vector3 seen)
    {
        if (frame != Clock.RealTime)
        {
            frame = Clock.RealTime;
            before.Clear();
            before.AddRange(shown);
            before.Sort((one, other) => other.Place.Y.CompareTo(one.Place.Y));
            shown.Clear();
        }
        Vector2 size = new(widget.Box.W * widget.Zoom, widget.Box.H * widget.Zoom);
        float low = seen.Y + size.Y / 2 - widget.Box.H / 2, from = low;
        foreach (var (label, place, away) in before)
            if (label != number && away < seen.Z && MathF.Abs(place.Centre.X - seen.X) < (place.W + size.X) / 2 && low > place.Y && low - size.Y < place.Bottom)
                low = place.Y - Apart;
        shown.Add((number, new(seen.X - size.X / 2, low - size.Y, size.X, size.Y), seen.Z));
        return from - low;
    }

    float Clear()
    {
        if (Covered is null) return 1;
        if (Clock.RealTime - looked > Look && Target is { } target && Camera.InWindow is { } eye)
        {
            covered = Covered(eye.Sight.Eye, target.DrawnPose.Position + Over);
            if (looked == double.MinValue) clear.Jump(covered ? 0 : 1);
            looked = Clock.RealTime;
        }
        clear.Follow(covered ? 0 : 1, Pace.Arrive, Clock.RealDelta);
        return clear.Value;
    }

    /// <summary>Where it is seen in the window, and how far away; none behind the camera.</summary>
    Vector3? PlaceOf()
    {
        if (Target is not { Shown: true } target || Camera.InWindow is not { } eye) return null;
        var (point, window) = (target.DrawnPose.Position + Over, Canvas.Window);
        var (place, depth) = eye.Sight.Of(point, window.X / window.Y);
        return depth < 0.5f ? null : new(place * window, Vector3.Distance(point, eye.Sight.Eye));
    }
}

public static class WorldLabelWords
{
    public static T Over<T>(this T widget, SceneObject target, float height) where T : Widget =>
        widget.With(new WorldLabel(target, new(0, height, 0)));
}
