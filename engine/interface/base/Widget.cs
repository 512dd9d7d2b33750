using System.Numerics;

namespace Quarv.Engine;

/// <summary>A part of the interface: gives its scene object a rectangle, a look and a place among its siblings.</summary>
public abstract partial class Widget : Component
{
    protected float? width, height;
    bool roomy;
    (int Version, Vector2 Room, Vector2 Size) asked, askedBefore;

    /// <summary>Where the layout put it, in design units. Moved and Zoom come on top.</summary>
    public Box Box { get; private set; }

    /// <summary>The part of a row's or column's free space that it takes.</summary>
    public float Share { get; set { field = value; Layout.Refit(); } }

    /// <summary>Where it lies in a parent that lays its parts over each other; none fills it.</summary>
    public Anchor? Anchor { get; set { field = value; Layout.Refit(); } }

    /// <summary>Whether a crowded row may make it narrower than it wants to be.</summary>
    public virtual bool Gives
    {
        get
        {
            if (roomy || width is not null) return roomy;
            foreach (var part in Parts)
                if (part.Gives) return true;
            return false;
        }
    }

    /// <summary>The same for a crowded column. Text cannot give height, lists can.</summary>
    public virtual bool GivesHeight
    {
        get
        {
            if (height is not null) return false;
            foreach (var part in Parts)
                if (part.GivesHeight) return true;
            return false;
        }
    }

    /// <summary>How large it would like to be. Rows ask more than once, so the last two answers are kept.</summary>
    public Vector2 Wants(Vector2 room)
    {
        if (asked.Version == Layout.Version && asked.Room == room) return asked.Size;
        if (askedBefore.Version == Layout.Version && askedBefore.Room == room) return askedBefore.Size;
        var wanted = Measure(new(width ?? room.X, height ?? room.Y));
        askedBefore = asked;
        asked = (Layout.Version, room, new(width ?? wanted.X, height ?? wanted.Y));
        return asked.Size;
    }

    public void Place(Box box)
    {
        Box = box;
        Arrange(box);
    }

    public void SetSize(float? w, float? h, bool mayShrink = false)
    {
        (width, height) = (w ?? width, h ?? height);
        roomy |= mayShrink;
        Layout.Refit();
    }

    protected virtual Vector2 Measure(Vector2 room)
    {
        var largest = Vector2.Zero;
        foreach (var part in Parts) largest = Vector2.Max(largest, part.Wants(room));
        return largest;
    }

    protected virtual void Arrange(Box box)
    {
        foreach (var part in Parts) part.Place(part.Anchor is { } anchor ? anchor.In(box, part.Wants(box.Size)) : box);
    }
}

/// <summary>Counts the changes that can move something. Canvases with an older count lay themselves out again.</summary>
public static class Layout
{
    static bool local;

    /// <summary>Answers about sizes hold for one version.</summary>
    public static int Version { get; private set; } = 1;
    internal static int Moves { get; private set; }

    public static void Refit()
    {
        Version++;
        if (!local) Moves++;
    }

    /// <summary>For changes inside something of fixed size, such as the row of a list: nothing around it moves.</summary>
    internal static void Within(Widget widget, Box box, Action change)
    {
        local = true;
        try
        {
            change();
            widget.Place(box);
        }
        finally { local = false; }
    }
}
