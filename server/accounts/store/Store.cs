using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using System.Threading.Channels;
using Microsoft.Data.Sqlite;

namespace Quarv.Server;

/// <summary>The server's database. One writer takes all that is waiting, commits it to the disk at once, and only then answers.</summary>
public sealed class Store : IAsyncDisposable
{
    const string Accounts = "accounts.db";
    const int MostTogether = 500;

    /// <summary>What SQLite says of a file that it can't read.</summary>
    const int Damaged = 11, NoDatabase = 26;

    /// <param name="Owner">Who wants something large.</param>
    readonly record struct Job(Action<Db> Work, Action<Exception?> End, string? Owner);

    readonly string file;
    readonly Db writer;
    readonly ConcurrentBag<Db> readers = [];
    readonly Channel<Job> jobs = Channel.CreateUnbounded<Job>(new() { SingleReader = true });
    readonly Queue<Queue<Job>> large = [];
    readonly Dictionary<string, Queue<Job>> owners = [];
    readonly Task writing;
    volatile bool ended;

    public Store(string folder)
    {
        OwnFolder.Make(folder);
        file = Path.Combine(folder, Accounts);
        writer = new(file, writes: true);
        try
        {
            writer.RunScript("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
            StoreSteps.Take(writer, StoreSteps.All, StoreSteps.Needed);
        }
        catch (Exception)
        {
            writer.Dispose();
            throw;
        }
        writing = Task.Run(Write);
    }

    /// <summary>
    /// A server that has no accounts yet begins with those of another one, which may go on meanwhile: who has played there alone keeps what no save holds.
    /// </summary>
    /// <returns>None when they are damaged, or those of a newer game: the server can do without them.</returns>
    public static bool? Begin(string folder, string other)
    {
        string own = Path.Combine(folder, Accounts), theirs = Path.Combine(other, Accounts), copy = own + ".new";
        if (File.Exists(own) || !File.Exists(theirs)) return false;
        OwnFolder.Make(folder);
        File.Delete(copy);
        try
        {
            using (Db db = new(theirs, writes: false)) db.Run($"VACUUM INTO {copy}");
            using (Db db = new(copy, writes: true)) StoreSteps.Take(db, StoreSteps.All, StoreSteps.Needed);
            File.Move(copy, own);
            return true;
        }
        catch (Exception error) when (error is SqliteException { SqliteErrorCode: Damaged or NoDatabase } or InvalidOperationException) { return null; }
        finally { File.Delete(copy); }
    }

    /// <summary>Sees what was committed before.</summary>
    public T Read<T>(Func<Db, T> look)
    {
        if (!readers.TryTake(out var reader)) reader = new(file, writes: false);
        try { return look(reader); }
        finally
        {
            readers.Add(reader);
            if (ended) CloseReaders();
        }
    }

    /// <summary>All or nothing of it is kept; when the task ends, it is on the disk.</summary>
    /// <param name="large">Whose large write it is. All small ones go before the next large one, and those who have many take turns.</param>
    public Task<T> Write<T>(Func<Db, T> work, string? large = null)
    {
        var promise = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        bool taken = jobs.Writer.TryWrite(new(db => result = work(db), error =>
        {
            if (error == null) promise.SetResult(result);
            else promise.SetException(error);
        }, large));
        if (!taken) promise.SetException(new ObjectDisposedException(nameof(Store)));
        return promise.Task;
    }

    public Task Write(Action<Db> work) => Write(db =>
    {
        work(db);
        return true;
    });

    async Task Write()
    {
        List<(Job Job, Exception? Error)> done = [];
        while (large.Count > 0 || await jobs.Reader.WaitToReadAsync())
        {
            Exception? failure = null;
            try
            {
                writer.Run($"BEGIN IMMEDIATE");
                while (done.Count < MostTogether && jobs.Reader.TryRead(out var job))
                    if (job.Owner == null) Do(job);
                    else Queue(job, job.Owner);
                if (Next() is { } next) Do(next);
                writer.Run($"COMMIT");
            }
            catch (Exception error)
            {
                failure = error;
                try { writer.Run($"ROLLBACK"); }
                catch (Exception) { /* There was none to take back. */ }
                // Whoever still waits is told, too, in place of being tried for ever.
                while (Next() is { } job) done.Add((job, error));
                while (jobs.Reader.TryRead(out var job)) done.Add((job, error));
            }
            foreach ((var job, var error) in done) job.End(failure ?? error);
            done.Clear();
        }

        void Do(Job job)
        {
            // It stands there before it runs: when the disk is full, the whole transaction may end within it.
            done.Add((job, null));
            done[^1] = (job, Try(job));
        }
    }

    void Queue(Job job, string owner)
    {
        if (!owners.TryGetValue(owner, out var own)) large.Enqueue(owners[owner] = own = []);
        own.Enqueue(job);
    }

    Job? Next()
    {
        if (!large.TryDequeue(out var own)) return null;
        var next = own.Dequeue();
        if (own.Count > 0) large.Enqueue(own);
        else owners.Remove(next.Owner!);
        return next;
    }

    Exception? Try(Job job)
    {
        writer.Run($"SAVEPOINT job");
        try
        {
            job.Work(writer);
            writer.Run($"RELEASE job");
            return null;
        }
        catch (Exception error)
        {
            try
            {
                writer.Run($"ROLLBACK TO job");
                writer.Run($"RELEASE job");
            }
            // The whole transaction has ended, for the same reason.
            catch (SqliteException) { ExceptionDispatchInfo.Throw(error); }
            return error;
        }
    }

    public async ValueTask DisposeAsync()
    {
        jobs.Writer.TryComplete();
        await writing;
        ended = true;
        CloseReaders();
        writer.Dispose();
    }

    // Taken out first: a connection that is closed while somebody reads by it ends the whole process.
    void CloseReaders()
    {
        while (readers.TryTake(out var reader)) reader.Dispose();
    }
}
