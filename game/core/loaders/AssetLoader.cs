using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>
/// Fetches a picture, a mesh or a material when its object appears and drops it when the object goes,
/// so that nothing unseen stays in the memory.
/// </summary>
public sealed class AssetLoader : Component
{
    public RT assetType { get; set; }
    public BaseAssetInfo assetInfo { get; set; } = new AssetInfo();

    /// <summary>The last load is complete.</summary>
    public bool allFinished { get; private set; }

    public ImageBox? _img { get => field.Live(); private set; }

    protected override void OnEnabled()
    {
        allFinished = false;
        LoadAsset();
    }

    protected override void OnDisabled()
    {
        if (Object.Get<ImageBox>() is { } image) (image.Tint, image.Art) = (Color.Black, null);
    }

    protected override void OnDestroyed()
    {
        if (assetType == RT.Material) Assets.UnloadUnused();
    }

    public void LoadAsset()
    {
        _img = Object.Get<ImageBox>();
        if (assetType is RT.Meshes or RT.CarInteriorMesh or RT.CarExteriorMesh) SetSubMesh();
        else if (assetType == RT.Material) SetMaterial();
        else if (_img is { } image) (image.Tint, image.Art) = (TintOf(), Get<Artwork>());
        else if (Object.Get<Sprite>() is { } sprite)
        {
            (sprite.Colour, sprite.Picture) = (Color.White, Get<Pixels>());
            return;
        }
        allFinished = true;
    }

    public void UnLoadAsset()
    {
        if (_img is { } image) image.Art = null;
    }

    public void SetSubMesh()
    {
        if (assetInfo is not SubMeshAssetInfo info) return;
        if (Get<Template>() is not { } template)
        {
            Log.Warning("No game object found at " + info.assetName);
            return;
        }
        var model = template.Create(null, built => built.Active = false);
        var part = model.All<Visible>(hiddenToo: true).Find(visible => visible.Object.Name == info.subMeshName)?.Shape;
        model.DestroyNow();
        if (part is null) return;
        if (info.isCollider && Object.Get<MeshCollider>() is { } collider)
            collider.Mesh = new([.. part.Corners.Select(corner => corner.Position)], [.. part.Order.Select(corner => (int)corner)]);
        else if (Object.Get<Visible>() is { } visible) visible.Shape = part;
    }

    void SetMaterial()
    {
        if (Object.Get<Visible>() is not { } visible) return;
        (visible.Finishes ??= new()).Set(0, Get<Finish>());
    }

    Color TintOf() => assetInfo is ImageAssetInfo info ? info.imgColor : Color.White;

    T? Get<T>() where T : class => ResourceHandler.Get<T>(assetType, assetInfo.assetName);
}

/// <summary>Reloads or drops the assets of all loaders at once.</summary>
public sealed class AssetLoaderManager : Component
{
    public void LoadAll() => Scenes.FindAll<AssetLoader>(hiddenToo: true).ForEach(loader => loader.LoadAsset());

    public void UnloadAll()
    {
        Scenes.FindAll<AssetLoader>(hiddenToo: true).ForEach(loader => loader.UnLoadAsset());
        Assets.UnloadUnused();
    }
}
