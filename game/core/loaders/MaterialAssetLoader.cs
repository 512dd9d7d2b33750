using Quarv.Engine;

namespace Quarv;

/// <summary>Dresses one mesh of a car from the car's own material folders, slot by slot.</summary>
public sealed class MaterialAssetLoader : Component
{
    static readonly Dictionary<CarMatAssetType, string> kvp = new()
    {
        [CarMatAssetType.Shared] = "Shared",
        [CarMatAssetType.Interiors] = "Interiors",
        [CarMatAssetType.Exteriors] = "Exteriors",
        [CarMatAssetType.Wheels] = "Wheels",
        [CarMatAssetType.Army] = "army",
        [CarMatAssetType.Candy] = "candy",
        [CarMatAssetType.Crome] = "crome",
        [CarMatAssetType.Mat] = "mat",
        [CarMatAssetType.Normal] = "Normal renkler",
        [CarMatAssetType.Vinlys] = "vinlys",
    };

    /// <summary>False while a car is being dressed; who reads a car's materials waits for it.</summary>
    public static bool AllFinished { get; private set; }

    /// <summary>One entry for each slot of the mesh.</summary>
    public List<MaterialAssetInfo> materialInfos { get; init; } = [];

    /// <summary>A car outside the usual tree names its id here.</summary>
    public bool racingCar { get; set; }
    public string racingCarCarName { get; set; } = "";

    /// <summary>The slot of the body paint, or -1.</summary>
    public int normalColorIndex { get; private set; } = -1;
    public bool carBody => normalColorIndex >= 0;
    public string carName { get; private set; } = "";
    public Finish?[] materials { get; private set; } = [];

    Visible? rend => Object.Get<Visible>();

    protected override void OnCreated()
    {
        normalColorIndex = materialInfos.FindIndex(info => info.matType == CarMatAssetType.Normal);
        materials = new Finish?[materialInfos.Count];
        Color();
    }

    protected override void OnStarted()
    {
        AllFinished = false;
        LoadAsset();
        AllFinished = true;
    }

    /// <summary>The standard paint, so that the body is never bare.</summary>
    public void Color()
    {
        carName = NameOfCar();
        if (!carBody) return;
        materials[normalColorIndex] = ResourceHandler.Get<Finish>(RT.CarMaterial, $"{carName}/{kvp[CarMatAssetType.Normal]}/0");
        Put(normalColorIndex);
    }

    public void LoadAsset()
    {
        carName = NameOfCar();
        for (int i = 0; i < materialInfos.Count; i++)
        {
            // The paint that the car has by now stays.
            if (i == normalColorIndex || PathOf(materialInfos[i]) is not { } path) continue;
            materials[i] = ResourceHandler.Get<Finish>(RT.CarMaterial, path);
            Put(i);
        }
    }

    string? PathOf(MaterialAssetInfo info) => info switch
    {
        { matType: CarMatAssetType.TrafficCarsMat } => null,
        SharedMaterialAssetInfo { sharedMatType: not CarMatAssetType.Shared } shared => $"Shared/{shared.sharedMatType}/{info.assetName}",
        { matType: CarMatAssetType.Shared } => $"Shared/{info.assetName}",
        _ => $"{carName}/{kvp[info.matType]}/{info.assetName}",
    };

    void Put(int slot)
    {
        if (rend is { } visible) (visible.Finishes ??= new()).Set(slot, materials[slot]);
    }

    string NameOfCar() => racingCar ? racingCarCarName
        : (Object.Root.GetBelow<MaterialLoader>(hiddenToo: true)?.Object ?? Object.Root).Name.Replace("(Copy)", "");
}
