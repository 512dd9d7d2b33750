using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

/// <summary>Looks at the save whenever it goes to the disk: a game may be killed after any of these moments.</summary>
sealed class SaveWatch<T> : IDisposable
{
    readonly Func<T> look;
    readonly LogLevel least = Log.Least;

    public List<T> Written { get; } = [];

    public SaveWatch(Func<T> look)
    {
        this.look = look;
        if (!GameManager.AppStarted)
        {
            new SceneObject("Menu").Add(new GameManager());
            World.Frame();
        }
        Log.Least = LogLevel.Info;
        Log.Written += Note;
    }

    void Note(LogLevel level, string line)
    {
        if (line.StartsWith("[DATABASE]")) Written.Add(look());
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Log.Least = least;
    }
}
