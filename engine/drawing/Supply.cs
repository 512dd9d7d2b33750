namespace Quarv.Engine;

/// <summary>Something large that is forgotten as soon as the graphics card has it, and fetched again if it is ever needed again.</summary>
public sealed class Supply<T>(Func<T> fetch) where T : class
{
    T? ready;

    /// <summary>Call it beside the game, so that no frame waits.</summary>
    public void Prepare() => ready ??= fetch();

    public T Take() => Interlocked.Exchange(ref ready, null) ?? fetch();
}
