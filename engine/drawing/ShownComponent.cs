using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>A component that the picture is made of: all shown ones of a kind stand in one list.</summary>
public abstract class ShownComponent<T> : Component where T : ShownComponent<T>
{
    static readonly List<T> shown = [];
    int place;

    internal static ReadOnlySpan<T> Shown => CollectionsMarshal.AsSpan(shown);

    protected override void OnEnabled()
    {
        place = shown.Count;
        shown.Add((T)this);
    }

    protected override void OnDisabled()
    {
        var last = shown[^1];
        (shown[place], last.place) = (last, place);
        shown.RemoveAt(shown.Count - 1);
    }
}
