using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// <summary>Sounds that go on after the pause.</summary>
    public readonly List<SoundSource> Calanlar = [];

    /// <summary>Whether the game stands still. A street that is shared with others goes on.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Neither is the street still covered, nor does the end of a level lie over it.</summary>
    public static bool IsRideSeen => DriverMovementReferenceSystem.Instance?.loadAdditive?.loadingCanvas is not { Active: true }
        && !kq_SceneLoader.IsCovering && StartPointScript.Instance is not { IsOver: true };

    /// <summary>How fast time went before; slow motion goes on after the pause.</summary>
    float pace = 1;

    public void Pause()
    {
        if (Rooms.Inside) return;
        if (!IsPaused) pace = Clock.Scale;
        IsPaused = true;
        Clock.Scale = 0;
        Calanlar.AddRange(Hush.All());
    }

    /// <summary>Lets only the time go on.</summary>
    public void ZamanDevam()
    {
        Clock.Scale = IsPaused ? pace : 1;
        IsPaused = false;
        Sound.Volume = firstVolume;
    }

    public void Resume()
    {
        ZamanDevam();
        foreach (var source in Calanlar.Live())
            if (Hush.IsSignal(source)) source.Play();
            else source.Resume();
        Calanlar.Clear();
        if (!ThisPlayer.IsOut && ThisPlayer.Car is { } car) (car.Rigid.Kinematic, car.Rigid.Continuous) = (false, true);
    }
}
