using Raylib_cs;

namespace Quarv;

/// Names what a loader fetches, within the folder of its kind.
public abstract class BaseAssetInfo
{
    public string assetName { get; set; } = "";
}

public sealed class AssetInfo : BaseAssetInfo;

public sealed class ImageAssetInfo : BaseAssetInfo
{
    public Color imgColor { get; set; } = Color.White;
}

/// One part of a model.
public sealed class SubMeshAssetInfo : BaseAssetInfo
{
    public string subMeshName { get; set; } = "";

    /// For touching, not for looking at.
    public bool isCollider { get; set; }
}

/// Folders of car materials.
public enum CarMatAssetType { Shared, Interiors, Exteriors, Wheels, Army, Candy, Crome, Mat, Normal, Vinlys, TrafficCarsMat }

public class MaterialAssetInfo : BaseAssetInfo
{
    public CarMatAssetType matType { get; set; }
}

/// One that several cars wear.
public sealed class SharedMaterialAssetInfo : MaterialAssetInfo
{
    public CarMatAssetType sharedMatType { get; set; }
}
