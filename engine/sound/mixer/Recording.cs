namespace Quarv.Engine;

/// A long clip that is made or read beside the game. It is not kept: whoever plays it holds it.
public sealed class Recording(Func<Clip> fetch)
{
    public Task<Clip> Fetch() => Task.Run(fetch);
}
