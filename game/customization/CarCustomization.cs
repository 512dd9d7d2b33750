using Quarv.Engine;

namespace Quarv;

/// <summary>The paintable and changeable parts of a car, and the record that it shows: its look follows from that alone.</summary>
public sealed class CarCustomization : Component
{
    public SceneObject? carBodyColor { get => field.Live(); set; }
    public List<SceneObject> carBody = [];
    public SceneObject? carInteriorColor { get => field.Live(); set; }
    public SceneObject? carCaliberObject { get => field.Live(); set; }
    public List<SceneObject> carCaliberObjects = [];
    public SceneObject? carJantObject { get => field.Live(); set; }
    public List<SceneObject> carJantObjects = [];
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

    /// <summary>What the car wears now: in the workshop with all that is not paid yet.</summary>
    public CarProperty Worn => Pending ?? (tried ??= Deep<CarProperty>.Way.Copy(currentCarProperty));

    CarProperty? Pending => Workshop is { } shop && shop.buyedCarProperty.carName == currentCarName && IsMyCar() ? shop.buyedCarProperty : null;
    CarProperty? tried;
    static CarCustomizationMarketManager? Workshop => CarCustomizationMarketManager.Instance;

    /// <summary>Shows the car as the player has saved it.</summary>
    public void CarSpawned()
    {
        if (!IsMyCar()) return;
        if (Database.Instance.CarCustomizationInfos.GetValueOrDefault(currentCarName) is { } saved) currentCarProperty = RecordCheck.Sound(saved);
        if (Tools is { } tools && !tools.HasFactoryParts(currentCarProperty))
        {
            Save(tools.AddFactoryParts);
            if (Pending is { } worn) tools.AddFactoryParts(worn);
        }
        isLoad = true;
        RadioSystem.Instance?.RadioFollow(Object);
        // A match of two teams gives the cars their colours itself.
        if (!IsTeamMatch) LoadInfo();
    }

    static bool IsTeamMatch => OBRManager.Instance is not null && OBRManager.isTeamMatch;

    /// <summary>Shows another player's car as he has made it; what makes no sense in his record is stock.</summary>
    public void LoadOnline(CarProperty playerProperty)
    {
        (currentCarProperty, isLoad) = (RecordCheck.Sound(playerProperty), true);
        Tools?.AddFactoryParts(currentCarProperty);
        LoadInfo();
    }

    public void LoadInfo()
    {
        tried = null;
        Show();
        if (IsMyCar() && Object.Get<VHC_CarControllerV3>() is { } car) VHC_SceneManager.carSpawned.Raise(car);
    }

    /// <summary>Makes the car look and drive as the record says that it wears. Only what differs is changed.</summary>
    public void Show()
    {
        var look = Worn;
        carDecalHandler?.LoadDecals(look.carCurrentSticker);
        Tools?.Fit(look);
        carPerformance?.LoadPerformance(look);
        Object.Get<CarCustomizationMaterial>()?.LoadColor();
    }

    CarCustomizationTools? Tools => Object.Get<CarCustomizationTools>();
    public CarCustomizationPerformance? carPerformance => Object.Get<CarCustomizationPerformance>();

    /// <summary>Tries something on: it is worn at once and waits for the purchase.</summary>
    public void Change(Action<CarProperty> change)
    {
        change(Worn);
        Show();
    }

    /// <summary>Saves one choice that costs nothing, and nothing else of what the car wears.</summary>
    public void Keep(Action<CarProperty> choose)
    {
        Save(choose);
        Change(choose);
    }

    /// <summary>Only the player's own car writes his save, and only what has changed.</summary>
    void Save(Action<CarProperty> choose)
    {
        choose(currentCarProperty);
        if (!IsMyCar()) return;
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        if (!records.TryGetValue(currentCarName, out var record)) return;
        string before = Utils.ToJson(record);
        choose(record);
        if (Utils.ToJson(record) == before) return;
        save.CarCustomizationInfos = records;
        save.Save(true);
    }

    public void RemoveFrontSuspension() => carPerformance?.DefaultFrontSuspension();
    public void RemoveRearSuspension() => carPerformance?.DefaultRearSuspension();
    public void RemoveCamber() => carPerformance?.DefaultCamber();
    public void RemoveCarJantSize() => carPerformance?.DefaultJantSize();

    /// <param name="bought">The car has a bar of its own on the roof; a built-in one shines in any case.</param>
    public void ShowLightBar(bool on, bool bought)
    {
        cakar?.Active = on && bought;
        realCakar?.Active = on;
        isCakarActive = on;
    }
}
