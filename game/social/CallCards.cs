using Quarv.Engine;

namespace Quarv;

/// <summary>Of all who ask something of the player a few are shown where he is, one after another. On their page all wait on.</summary>
public abstract class CallCards<T> : Component where T : class
{
    const int MostCards = 3;
    const double Patience = 10;

    readonly HashSet<string> shown = [];
    double since;

    /// <summary>Who is shown now, for a while.</summary>
    public T? Head { get; private set; }

    /// <summary>All who wait for an answer, the longest first.</summary>
    protected abstract IReadOnlyList<T> Waiting { get; }
    protected abstract string IdOf(T caller);

    protected override void OnFrame()
    {
        // The server's list may have come anew, with the same in it.
        if (Head is { } now && (Clock.RealTime - since > Patience || !Waiting.Any(caller => IdOf(caller) == IdOf(now)))) Head = null;
        if (Head is not null || shown.Count >= MostCards || Waiting.FirstOrDefault(caller => !shown.Contains(IdOf(caller))) is not { } next) return;
        shown.Add(IdOf(next));
        (Head, since) = (next, Clock.RealTime);
    }

    /// <summary>He waits on without it.</summary>
    public void PutAside() => Head = null;
}
