namespace Quarv.Engine;

/// Something large that is forgotten as soon as the graphics card has it, and fetched again if it is ever needed again.
public sealed class Supply<T>(Func<T> fetch) where T : class
{
    T? ready;

    /// Call it beside the game, so that no frame waits.
    public void Prepare() => ready ??= fetch();

    public T Take() => Interlocked.Exchange(ref ready, null) ?? fetch();
}
