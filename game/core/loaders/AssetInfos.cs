using Raylib_cs;

namespace Quarv;

/// <summary>Names what a loader fetches, within the folder of its kind.</summary>
public abstract class BaseAssetInfo
{
    public string assetName { get; set; } = "";
}

public sealed class AssetInfo : BaseAssetInfo;

public sealed class ImageAssetInfo : BaseAssetInfo
{
    public Color imgColor { get; set; } = Color.White;
}

/// <summary>One part of a model.</summary>
public sealed class SubMeshAssetInfo : BaseAssetInfo
{
    public string subMeshName { get; set; } = "";

    /// <summary>For touching, not for looking at.</summary>
    public bool isCollider { get; set; }
}

/// <summary>Folders of car materials.</summary>
public enum CarMatAssetType { Shared, Interiors, Exteriors, Wheels, Army, Candy, Crome, Mat, Normal, Vinlys, TrafficCarsMat }

public class MaterialAssetInfo : BaseAssetInfo
{
    public CarMatAssetType matType { get; set; }
}

/// <summary>One that several cars wear.</summary>
public sealed class SharedMaterialAssetInfo : MaterialAssetInfo
{
    public CarMatAssetType sharedMatType { get; set; }
}
