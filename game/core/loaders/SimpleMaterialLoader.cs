using Quarv.Engine;

namespace Quarv;

/// <summary>Dresses its object with materials that are named by their whole paths.</summary>
public sealed class SimpleMaterialLoader : Component
{
    public List<string> materialInfo { get; init; } = [];
    public List<Finish?> mat { get; private set; } = [];

    protected override void OnEnabled() => Load();

    public void Load()
    {
        mat = [.. materialInfo.Select(path => Assets.Has<Finish>(path) ? Assets.Load<Finish>(path) : null)];
        if (Object.Get<Visible>() is not { } mesh) return;
        mesh.Finishes = new();
        for (int i = 0; i < mat.Count; i++) mesh.Finishes.Set(i, mat[i]);
    }

    protected override void OnDestroyed()
    {
        if (Object.Get<Visible>() is { } mesh) mesh.Finishes = null;
        mat = [];
    }
}

/// <summary>Lets go of a car's meshes and materials when it goes.</summary>
public sealed class SimpleCarDestroy : Component
{
    protected override void OnDestroyed()
    {
        foreach (var mesh in Object.All<Visible>(hiddenToo: true)) (mesh.Shape, mesh.Finishes) = (null, null);
    }
}

/// <summary>Lets go of its mesh while it is hidden.</summary>
public sealed class MeshFilterDestroy : Component
{
    protected override void OnDisabled()
    {
        if (Object.Get<Visible>() is not { } mesh) return;
        mesh.Shape = null;
        Assets.UnloadUnused();
        Log.Info("Mesh Silindi. " + Object.Name);
    }
}

/// <summary>Destroys a car together with what it wears.</summary>
public sealed class TextureUnloader : Component
{
    public SceneObject? Car { get => field.Live(); set; }

    public void DestroyThisCar()
    {
        foreach (var part in Object.Children)
            if (part.Get<Visible>() is { } mesh) mesh.Finishes = null;
        Car?.Destroy();
        Assets.UnloadUnused();
    }
}
