using System.Globalization;
using Quarv.Engine;

namespace Quarv;

/// <summary>Holds the paints that a car can wear, each kind sorted by its number.</summary>
public sealed class MaterialLoaderInRunTime : Component
{
    const string path = "Cars/", normalPath = "/Normal renkler", LevelPath = "Cars/CommonMaterials";

    public string carName = "";

    /// <summary>Paints of this car alone, then those that all cars share.</summary>
    public IReadOnlyList<Finish> materialNormal = [], materialsMat = [], materialsCrome = [], materialsArmy = [], materialsCandy = [],
        materialsVinlys = [], materialsQuarv = [];

    protected override void OnCreated()
    {
        carName = Object.Name.Replace("(Copy)", "");
        materialNormal = Load(path + carName + normalPath);
        (materialsMat, materialsCrome, materialsArmy) = (Load(LevelPath + "/mat"), Load(LevelPath + "/crome"), Load(LevelPath + "/army"));
        (materialsCandy, materialsVinlys, materialsQuarv) = (Load(LevelPath + "/candy"), Load(LevelPath + "/vinlys"),
            Load(LevelPath + "/packcolors"));
        if (materialNormal.Count == 0) Log.Info("Material Normal Empty");
        if (new[] { materialsMat, materialsCrome, materialsArmy, materialsCandy, materialsVinlys }.Any(set => set.Count == 0))
            Log.Info("Materials Empty");
    }

    /// <summary>What is not named by a number comes last.</summary>
    static IReadOnlyList<Finish> Load(string folder) =>
    [
        .. Assets.Paths.Where(asset => asset.StartsWith(folder + "/", StringComparison.Ordinal) && Assets.Has<Finish>(asset))
            .OrderBy(asset => int.TryParse(asset.AsSpan(folder.Length + 1), CultureInfo.InvariantCulture, out int number) ? number : int.MaxValue)
                .Select(asset => Assets.Load<Finish>(asset)!),
    ];
}
