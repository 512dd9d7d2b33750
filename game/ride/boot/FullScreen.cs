using Quarv.Engine;

namespace Quarv;

/// <summary>Belongs to this machine, not to the account.</summary>
public static class FullScreen
{
    internal const string Key = "FullScreen";

    public static bool IsOn
    {
        get => GameWindow.IsFull;
        set
        {
            GameWindow.IsFull = value;
            Prefstore.SetInt(Key, value ? 1 : 0);
        }
    }

    public static void Restore() => GameWindow.IsFull = Prefstore.GetInt(Key) == 1;
}
