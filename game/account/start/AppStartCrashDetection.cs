using Quarv.Engine;

namespace Quarv;

/// <summary>Notices that the last run died in its first seconds, and lets the scene switch features off for this one.</summary>
public sealed class AppStartCrashDetection : SingletonBehaviour<AppStartCrashDetection>
{
    /// <summary>Seconds that a run must survive to count as a clean start.</summary>
    public float WaitUntilStart { get; init; } = 10;
    public bool DestroyObjectAfterStart { get; init; }

    public Signal Crashed = new();

    /// <summary>This run began after one that died.</summary>
    public bool GameOpeningAfterrCrashed { get; private set; }

    /// <summary>After a run that died this one draws as little as it can, until the player chooses.</summary>
    public static bool DrawsLittle
    {
        get => Prefstore.GetInt("DrawsLittle") == 1;
        set => Prefstore.SetInt("DrawsLittle", value ? 1 : 0);
    }

    public static bool IsCrashed
    {
        get => Prefstore.GetInt("IsCrashed") == 1;
        set => Prefstore.SetInt("IsCrashed", value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        DrawsLittle = GameOpeningAfterrCrashed = IsCrashed;
        if (GameOpeningAfterrCrashed) Crashed.Raise();
        base.OnCreated();
        IsCrashed = true;
        Prefstore.Save();
        Run(Survive);
        World.Quitting += Forget;
    }

    /// <summary>Whoever closes the window early did not crash.</summary>
    static void Forget()
    {
        IsCrashed = false;
        Prefstore.Save();
    }

    protected override void OnStarted()
    {
        if (GameOpeningAfterrCrashed && IsCrashed) Log.Warning("----- Onceki Oyun Çökdüğü için Bazı özellikler Devre Dışı bırakıldı -----");
    }

    async Routine Survive()
    {
        await Wait.RealSeconds(WaitUntilStart);
        Log.Warning(GameOpeningAfterrCrashed ? "----- Onceki seferde Coken Oyun Simdilik Acildi -----"
            : $"----- Tebrikler Oyun {WaitUntilStart} saniye sonunda ÇÖKMEDİ :D -----");
        Forget();
        if (DestroyObjectAfterStart) Object.Destroy();
        else Destroy();
    }
}
