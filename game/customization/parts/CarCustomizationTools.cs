using Quarv.Engine;

namespace Quarv;

/// <summary>Fits the changeable parts of a car.</summary>
public sealed partial class CarCustomizationTools : Component
{
    /// <summary>On a car that was sold with a wing this one is that.</summary>
    public const int StockSpoiler = 2;

    const int StrongestNitro = 3;
    const string SpoilerPath = "CarSpoiler/", RoofPath = "CarRoof/", ringPath = "Rings/", ExtPath = "Sounds/car/exhaust ";

    public required CarCustomization carCustomization { get; init; }

    /// <summary>A fitted part becomes a neighbour of its slot. A car without slots can't wear such parts.</summary>
    public SceneObject[] spoilerTransforms = [], roofTransforms = [];

    /// <summary>There is a wide body for the car; it has a wing from the factory; it is sold with the strongest nitro.</summary>
    public bool haveBodyKit, SpoilerOriginal, FF;

    /// <summary>The wing of the factory, which can be taken off.</summary>
    public SceneObject? stockSpoiler { get => field.Live(); set; }

    public SceneObject? currentTrailerObject { get => field.Live(); set; }
    public SceneObject? currentSpoilerObject { get => field.Live(); set; }
    public SceneObject? currentRoofObject { get => field.Live(); private set; }

    /// <summary>Where the front view lies for this car: a number of a list, or a length in metres.</summary>
    public int fC;
    public bool fCman;

    /// <summary>What is fitted now; -1 for what the car came with.</summary>
    public int currentCarJant { get; private set; } = -1;
    public int currentCarRing { get; private set; } = -1;
    public int currentCarHorn { get; private set; } = -1;
    public int currentCarSpoiler { get; private set; } = -1;
    public int currentCarRoof { get; private set; } = -1;
    public int currentCarExhaust { get; private set; } = -1;
    public int currentCarTrailer { get; private set; } = -1;
    public int currentCarBodyKit { get; private set; } = -1;

    /// <summary>-1 shows plates, and the extension of the van.</summary>
    public int curPlateOff { get; private set; } = -1;
    public int curExtOff { get; private set; } = -1;

    /// <summary>The horn of the factory, which has no number.</summary>
    public Clip? StockHorn { get => field ?? Horn?.Clip; private set; }

    /// <summary>Once, as a customer hears it.</summary>
    public void SoundHorn()
    {
        if (Horn is not { } horn) return;
        horn.Stop();
        horn.Volume = Volumes.Street;
        horn.PlayOnce(horn.Clip);
    }

    SoundSource? Horn => Object.Find("RES")?.Get<SoundSource>();
    static CarCustomizationMarketManager? Workshop => CarCustomizationMarketManager.Instance;
    CarProperty Saved => carCustomization.currentCarProperty;

    /// <summary>It leaves the factory with its wing on.</summary>
    protected override void OnCreated()
    {
        if (SpoilerOriginal) currentCarSpoiler = StockSpoiler;
    }

    /// <summary>Whether a record knows the wing and the nitro that the car came with.</summary>
    internal bool HasFactoryParts(CarProperty record) =>
        (!SpoilerOriginal || record.carSpoiler.Contains(StockSpoiler)) && (!FF || record.carCurrentNitroLvl == StrongestNitro);

    internal void AddFactoryParts(CarProperty record)
    {
        if (FF) record.carCurrentNitroLvl = StrongestNitro;
        if (SpoilerOriginal && !record.carSpoiler.Contains(StockSpoiler))
            (record.currentCarSpoiler, record.carSpoiler) = (StockSpoiler, [.. record.carSpoiler, StockSpoiler]);
    }
}
