using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Horn, mirrors and the sensor of the player's car.</summary>
public sealed partial class VHC_MobileButtons
{
    /// <summary>The horn has yet to be taken from the car.</summary>
    public static bool state;
    public static SoundSource? hornAudio { get => field.Live(); set; }
    public static SceneObject? ambulanceDoor { get => field.Live(); set; }

    public SceneObject? activeCar { get => field.Live(); set; }

    public SceneObject? sensor { get => field.Live(); set; }

    /// <summary>The arrow to the target makes room for the lower mirror.</summary>
    public Widget? HedefOku { get => field.Live(); set; }
    public VHC_Mirror[] Aynalar = [];
    public int aynaIndex;

    public void HornSetUp()
    {
        state = ThisPlayer.Car is null;
        if (ThisPlayer.Car is not { } car)
        {
            Log.Info("activeCar : none");
            return;
        }
        activeCar = car.Object;
        hornAudio = car.Object.Find("RES")?.Get<SoundSource>();
        if (hornAudio is { } horn) horn.Loops = Rooms.Inside;
        if (!Rooms.Inside) return;
        SetIbre(car.Object);
        if (LevelLoader.Instance is { } level) level.activeCar = car.Object;
    }

    public void HornPlay()
    {
        Log.Info("[PARK] HornPlay");
        if (hornAudio is not { } horn)
        {
            HornSetUp();
            return;
        }
        horn.Volume = Volumes.Street;
        horn.Play();
    }

    public void HornStop()
    {
        if (hornAudio is not { } horn) return;
        horn.Loops = false;
        horn.Stop();
    }

    /// <summary>Takes the parking sensor of a car that a level hands over, silent until it is wanted.</summary>
    public void SensorSetUp(SceneObject car)
    {
        if (car.Find("Sensor") is not { } found) return;
        sensor = found;
        SensorOnOff(true);
    }

    /// <summary>True mutes it.</summary>
    public void SensorOnOff(bool state) => sensor?.Get<SensorScript>()?.mute = state;

    public void SetIbre(SceneObject car) => VHC_SceneManager.Instance?.activePlayerCanvas?.NeedleKurMultiPlayer(car);

    /// <summary>Takes every mirror of the scene and switches it off.</summary>
    public void Kuruldu()
    {
        Aynalar = [.. Scenes.FindAll<VHC_Mirror>(hiddenToo: true)];
        foreach (var mirror in Aynalar) mirror.Object.Active = false;
    }

    public void Mirrors()
    {
        activeCar ??= ThisPlayer.Car?.Object;
        if (activeCar?.Find("ChassisJoint(Copy)/Chassis/Mirrors") is not { Children.Count: >= 2 } mirrors) return;
        if (mirrors.Children[1].Get<VHC_Mirror>() is { } first && mirrors.Children[0].Get<VHC_Mirror>() is { } second) Aynalar = [first, second];
        if (Aynalar.Length == 2) Ayna();
    }

    /// <summary>One mirror, the other, both, none.</summary>
    public void Ayna()
    {
        if (Aynalar.Live().Count() != 2)
        {
            Aynalar = [];
            Mirrors();
            return;
        }
        if (aynaIndex > 3) aynaIndex = 0;
        (Aynalar[0].Object.Active, Aynalar[1].Object.Active) = (aynaIndex is 0 or 2, aynaIndex is 1 or 2);
        if (HedefOku is { } arrow) arrow.Moved = new Vector2(-2, aynaIndex is 1 or 2 ? 50 : 0);
        aynaIndex++;
    }
}
