namespace Quarv.Engine;

/// <summary>A long clip that is made or read beside the game. It is not kept: whoever plays it holds it.</summary>
public sealed class Recording(Func<Clip> fetch)
{
    readonly Lock door = new();
    Task<Clip>? running;

    /// <summary>Who asks while it is being made waits for the same clip.</summary>
    public Task<Clip> Fetch()
    {
        lock (door) return running ??= Task.Run(Make);
    }

    Clip Make()
    {
        try
        {
            return fetch();
        }
        finally
        {
            lock (door) running = null;
        }
    }
}
