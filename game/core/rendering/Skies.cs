using Quarv.Engine;

namespace Quarv;

/// <summary>Hangs a bright sky over a hall, or leaves it black.</summary>
public sealed class SkyboxController : Component
{
    public Look? Skybox { get; private set; }

    public void AddSkyboxMaterial()
    {
        Skybox = Assets.Load<Look>("ReflectionProbes/gokyuzu_gunduz4");
        WorldPicture.Look = WorldPicture.Look.Under(Skybox);
    }

    public void RemoveSkyboxMaterial()
    {
        Skybox = null;
        WorldPicture.Look = WorldPicture.Look.Under(null);
    }

    protected override void OnCreated() => RemoveSkyboxMaterial();
}

/// <summary>Changes between the surroundings of one car and those of all.</summary>
public sealed class SkyboxTesting : Component
{
    public SceneObject? TargetObject { get => field.Live(); set; }
    public SceneObject? TargetObjectAllCars { get => field.Live(); set; }
    public Look? RProbe { get; private set; }
    public Look? RProbeAllCars { get; private set; }

    public void CreateReflection() => TargetObject?.Add(new ReflectionProbe {
        Texture = Assets.Load<Look>("ReflectionProbes/ReflectionProbe-1"), Intensity = 1.2f });

    public void DestroyTarget()
    {
        RProbe = Remove(TargetObject) ?? RProbe;
        RProbeAllCars = Remove(TargetObjectAllCars) ?? RProbeAllCars;
    }

    static Look? Remove(SceneObject? target)
    {
        if (target?.Get<ReflectionProbe>() is not { } probe) return null;
        probe.Destroy();
        return probe.Texture;
    }
}
