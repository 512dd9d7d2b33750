using System.Numerics;
using _Scripts.API;
using Quarv.Engine;

namespace Quarv;

/// <summary>The paintable and changeable parts of a car, and the record that it shows.</summary>
public sealed class CarCustomization : Component
{
    public SceneObject? carBodyColor { get => field.Live(); set; }
    public List<SceneObject> carBody = [];
    public SceneObject? carInteriorColor { get => field.Live(); set; }
    public SceneObject? carCaliberObject { get => field.Live(); set; }
    public List<SceneObject> carCaliberObjects = [];
    public SceneObject? carJantObject { get => field.Live(); set; }
    public List<SceneObject> carJantObjects = [], defRingObjects = [];
    public SceneObject? carLightObject { get => field.Live(); set; }
    public List<SceneObject> carLightObjects = [];
    public SceneObject? carRearLightObject { get => field.Live(); set; }
    public List<SceneObject> carRearLightObjects = [];
    public SceneObject? carWindow { get => field.Live(); set; }
    public List<SceneObject> windows = [];
    public SceneObject? carPlate { get => field.Live(); set; }
    public List<SceneObject> carPlateObject = [], carPlateTextObjects = [];
    public SceneObject? neon { get => field.Live(); set; }
    public SceneObject? carNeonObject { get => field.Live(); set; }
    public List<SceneObject> carNeonObjects = [];
    public SceneObject? cakar { get => field.Live(); set; }
    public SceneObject? realCakar { get => field.Live(); set; }
    public SceneObject? bodyKit { get => field.Live(); set; }
    public SceneObject? extObject { get => field.Live(); set; }
    public SceneObject? carDecalParent { get => field.Live(); set; }
    public SceneObject? FL { get => field.Live(); set; }
    public SceneObject? FR { get => field.Live(); set; }
    public SceneObject? RL { get => field.Live(); set; }
    public SceneObject? RR { get => field.Live(); set; }
    public float FrontBK = 1, RearBK = 1;
    public int RingType;
    public bool isCakarActive = true, isCarBodyKitActive = true, isLoad;

    public string currentCarName = "";
    public CarProperty currentCarProperty = new();

    protected override void OnCreated() => currentCarName = Object.Name.Replace("(Copy)", "");

    /// <summary>Draws the decals of the record.</summary>
    public CarDecalHandler? carDecalHandler { get => field.Live(); set; }

    protected override void OnStarted()
    {
        CarCustomizationMarketManager.Instance?.carCustomizationBuyedEvent += CarSpawned;
        if (IsMyCar()) CarSpawned();
    }

    protected override void OnDestroyed() => CarCustomizationMarketManager.Instance?.carCustomizationBuyedEvent -= CarSpawned;

    public bool IsMyCar() => Rooms.Owns(Object) && Object.Get<VHC_CarControllerV3>() is not { externalController: true };

    /// <summary>Shows the car as the player has saved it.</summary>
    public void CarSpawned()
    {
        if (!IsMyCar()) return;
        if (Database.Instance.CarCustomizationInfos.GetValueOrDefault(currentCarName) is { } saved) currentCarProperty = RecordCheck.Sound(saved);
        isLoad = true;
        Object.Get<CarCustomizationPerformance>()?.LoadPerformance(currentCarProperty);
        Object.Get<CarCustomizationTools>()?.LoadSignals(currentCarProperty);
        Object.Get<CarCustomizationTools>()?.LoadCarTruckTrailer(currentCarProperty);
        RadioSystem.Instance?.RadioFollow(Object);
        // A match of two teams gives the cars their colours itself.
        if (!IsTeamMatch) LoadInfo();
    }

    static bool IsTeamMatch => Scenes.Active.Name == "OnlineBattleRoyale" && QuarvPrefs.GetString("currentMode", "offlineGameplay") == "OBR"
        && QuarvPrefs.GetString("OBR_MODE", "") == "OBR_2V2";

    /// <summary>Shows another player's car as he has made it; what makes no sense in his record is stock.</summary>
    /// <param name="customization">Whose decals to draw.</param>
    public void LoadOnline(CarProperty playerProperty, CarCustomization? customization = null)
    {
        (currentCarProperty, isLoad) = (RecordCheck.Sound(playerProperty), true);
        LoadInfoOnline(customization ?? this);
    }

    public void LoadInfoOnline(CarCustomization custom) => Load(custom);

    public void LoadInfo() => Load(null);

    void Load(CarCustomization? decals)
    {
        carDecalHandler?.AwakeDelayed(decals);
        Object.Get<CarCustomizationMaterial>()?.LoadInfo();
        if (IsMyCar() && Object.Get<VHC_CarControllerV3>() is { } car) VHC_SceneManager.carSpawned.Raise(car);
    }

    /// <param name="bought">The car has a bar of its own on the roof; a built-in one shines in any case.</param>
    public void ShowLightBar(bool on, bool bought)
    {
        cakar?.Active = on && bought;
        realCakar?.Active = on;
        isCakarActive = on;
    }
}

/// <summary>Upgrades and suspension of a car.</summary>
public sealed class CarCustomizationPerformance : Component
{
    public required Wheel wColliderFL { get; init; }
    public required Wheel wColliderFR { get; init; }
    public required Wheel wColliderRL { get; init; }
    public required Wheel wColliderRR { get; init; }
    public required VHC_WheelCollider CamberFL { get; init; }
    public required VHC_WheelCollider CamberFR { get; init; }
    public required VHC_WheelCollider CamberRL { get; init; }
    public required VHC_WheelCollider CamberRR { get; init; }
    public SceneObject? curSpeed { get => field.Live(); set; }
    public string zerotoHundS1 = "", zerotoHundS2 = "", zerotoHundS3 = "";
    /// <summary>By the nitro level.</summary>
    public static readonly float[] nitroUpgradeLimit = [0, 100, 150, 250];
    public int carCurrentNitroLvl;

    /// <summary>Takes over the upgrades that the car's record tells.</summary>
    public void LoadPerformance(CarProperty record)
    {
        carCurrentNitroLvl = Object.Get<CarCustomizationTools>() is { FF: true } ? nitroUpgradeLimit.Length - 1
            : Math.Clamp(record.carCurrentNitroLvl, 0, nitroUpgradeLimit.Length - 1);
        Object.Get<VHC_CarControllerV3>()?.maxNosSize = nitroUpgradeLimit[carCurrentNitroLvl];
    }

    public void SpeedometerOnOff(bool spdBool)
    {
        if (curSpeed is { } text) text.Active = spdBool;
    }
}

/// <summary>Fits the changeable parts of a car.</summary>
public sealed class CarCustomizationTools : Component
{
    public required CarCustomization carCustomization { get; init; }
    public SceneObject[] spoilerTransforms = [], roofTransforms = [];
    public bool haveBodyKit, SpoilerOriginal, RoofOriginal, ExhaustOriginal, ringOriginal, FF;
    public int spoInt;
    public SceneObject? currentTrailerObject { get => field.Live(); set; }
    public SceneObject? currentSpoilerObject { get => field.Live(); set; }

    /// <summary>Where the front view lies for this car: a number of a list, or a length in metres.</summary>
    public int fC;
    public bool fCman;

    /// <summary>A burst of flames, and its bang, are under way.</summary>
    public bool traRec, traRec2;

    /// <summary>Horn and light bar, as the car's record tells.</summary>
    public void LoadSignals(CarProperty record)
    {
        if (record.currentCarHorn >= 0 && SceneHornArray.Instance is { } scene && record.currentCarHorn < scene.horns.Length)
            Object.Find("RES")?.Get<SoundSource>()?.Clip = scene.horns[record.currentCarHorn].Value;
        carCustomization.ShowLightBar(record.carPoliceLight == 1 || carCustomization.realCakar is not null, record.carPoliceLight == 1);
    }

    /// <summary>The trailer that the truck pulls.</summary>
    public void LoadCarTruckTrailer(CarProperty record)
    {
        if (record.currentTruckTrailer >= 0) Object.Get<TrailerConnect>()?.ConnectTruckTrailder(record.currentTruckTrailer);
    }

    public void BurnFire(int vE) { }
    public void BurnExh(int vE) { }
}
