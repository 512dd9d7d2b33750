using Quarv.Engine;

namespace Quarv;

/// <summary>Gives an object its own surroundings to mirror, and takes them away.</summary>
public sealed class ReflectionProbeController : Component
{
    public required SceneObject TargetObject { get; init; }
    public ReflectionProbe? TargetProbe { get => field.Live(); private set; }

    /// <summary>What the last probe showed.</summary>
    public Look? ProbeTexture { get; private set; }

    public void CreateReflection() =>
        TargetProbe = TargetObject.Add(new ReflectionProbe {
            Texture = Assets.Load<Look>("ReflectionProbes/AllCars/ReflectionProbe-0"), Intensity = 1.2f });

    public void DestroyReflection()
    {
        if (TargetObject.Get<ReflectionProbe>() is not { } probe) return;
        ProbeTexture = probe.Texture;
        probe.Destroy();
    }
}

/// <summary>Lets all that is below an object mirror its surroundings, or not.</summary>
public sealed class ReflectionProbeTogglerRecursive : Component
{
    public SceneObject? Root { get => field.Live(); set; }
    public bool EnableReflectionProbes { get; set; } = true;

    public void ApplyToggle()
    {
        if (Root is null)
        {
            Log.Error("Root Transform atanmamış!");
            return;
        }
        Log.Info($"Reflection Probes {(EnableReflectionProbes ? "enabled" : "disabled")} on {ToggleRecursive(Root)} renderers.");
    }

    /// <summary>How many there were.</summary>
    public int ToggleRecursive(SceneObject node)
    {
        var all = node.All<Visible>(hiddenToo: true);
        foreach (var visible in all) visible.Mirrors = EnableReflectionProbes;
        return all.Count;
    }

    protected override void OnStarted() => ApplyToggle();
}

/// <summary>What the cars of the large showroom mirror; once one is bought, the lights change.</summary>
public sealed class AllCarsReflection : Component
{
    readonly ReflectionProbe probe = new() { Texture = Assets.Load<Look>("ReflectionProbes/AllCars/ReflectionProbe-0"), Intensity = 1.4f };

    public AracSatinAnim? anim { get => field.Live(); private set; }

    public void CarBuy()
    {
        probe.Texture = Assets.Load<Look>("ReflectionProbes/AllCars/_ReflectionProbe-0");
        Log.Warning("CarBuy");
    }

    protected override void OnCreated()
    {
        Object.Add(probe);
        Log.Info("Creating the probe");
        anim = ScriptManager.GetObject<AracSatinAnim>("AracSatinAnim");
        if (anim is null) Log.Error(ScriptManager.Instance?.dict.ContainsKey("AracSatinAnim") == true ? "Anim NULL" : "ScriptManager Null");
        else anim.AnimationStarted += CarBuy;
    }

    protected override void OnDestroyed()
    {
        Log.Info("Removing the probe from memory...");
        probe.Destroy();
        anim?.AnimationStarted -= CarBuy;
    }
}
