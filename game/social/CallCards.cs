using Quarv.Engine;

namespace Quarv;

/// <summary>Of all who ask something of the player a few are shown where he is, one after another. On their page all wait on.</summary>
public abstract class CallCards<T> : Component where T : class
{
    const int MostCards = 3;
    const float Patience = 10;

    readonly HashSet<string> shown = [];
    float seen;

    /// <summary>Who is shown now, for a while.</summary>
    public T? Head { get; private set; }

    /// <summary>All who wait for an answer, the longest first.</summary>
    protected abstract IReadOnlyList<T> Waiting { get; }
    protected abstract string IdOf(T caller);

    protected override void OnFrame()
    {
        // The server's list may have come anew, with the same in it.
        if (Head is { } now && (seen > Patience || !Waiting.Any(caller => IdOf(caller) == IdOf(now)))) Head = null;
        if (Head is not null || shown.Count >= MostCards || Waiting.FirstOrDefault(caller => !shown.Contains(IdOf(caller))) is not { } next) return;
        shown.Add(IdOf(next));
        (Head, seen) = (next, 0);
    }

    /// <summary>In each frame in which the player has the card before him: only then does its time run.</summary>
    public void Show() => seen += Clock.RealDelta;

    /// <summary>He waits on without it.</summary>
    public void PutAside() => Head = null;
}
