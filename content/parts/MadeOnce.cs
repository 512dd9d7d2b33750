using System.Collections.Concurrent;

namespace Quarv.Content;

/// <summary>
/// Makes things beside the game, each once for all who ask, and keeps them as long as someone holds them. They are small: nobody waits for the cars
/// that are made meanwhile.
/// </summary>
/// <param name="run">Where they are made, if not among all that the game does beside.</param>
sealed class MadeOnce<TKey, T>(Func<TKey, T> make, Func<Func<T>, Task<T>>? run = null) where TKey : notnull where T : class
{
    sealed class Entry
    {
        public Task<T>? Making;
        public WeakReference<T>? Made;
    }

    readonly ConcurrentDictionary<TKey, Entry> entries = new();

    public Task<T> this[TKey key]
    {
        get
        {
            var entry = entries.GetOrAdd(key, _ => new());
            lock (entry)
            {
                if (entry.Made?.TryGetTarget(out var made) == true) return Task.FromResult(made);
                return entry.Making ??= run is null ? Task.Run(() => Make(key, entry)) : run(() => Make(key, entry));
            }
        }
    }

    T Make(TKey key, Entry entry)
    {
        try
        {
            var made = make(key);
            lock (entry) entry.Made = new(made);
            return made;
        }
        finally
        {
            lock (entry) entry.Making = null;
        }
    }
}
