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

    public static bool IsCrashed
    {
        get => Prefstore.GetInt("IsCrashed") == 1;
        set => Prefstore.SetInt("IsCrashed", value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        GameOpeningAfterrCrashed = IsCrashed;
        if (GameOpeningAfterrCrashed) Crashed.Raise();
        base.OnCreated();
        IsCrashed = true;
        Prefstore.Save();
        Run(Survive);
    }

    protected override void OnStarted()
    {
        if (GameOpeningAfterrCrashed && IsCrashed) Log.Warning("----- Onceki Oyun Çökdüğü için Bazı özellikler Devre Dışı bırakıldı -----");
    }

    async Routine Survive()
    {
        await Wait.RealSeconds(WaitUntilStart);
        if (GameOpeningAfterrCrashed) Log.Warning("----- Onceki seferde Coken Oyun Simdilik Acildi -----");
        else
        {
            Log.Warning($"----- Tebrikler Oyun {WaitUntilStart} saniye sonunda ÇÖKMEDİ :D -----");
            IsCrashed = false;
            Prefstore.Save();
        }
        if (DestroyObjectAfterStart) Object.Destroy();
        else Destroy();
    }
}
