using Quarv.Engine;

namespace Quarv;

/// <summary>What each ground does to a tyre. The first one counts wherever no other fits.</summary>
public sealed class VHC_GroundMaterials : DataAsset
{
    public const string Path = "VHC_GroundMaterials";

    public static VHC_GroundMaterials Instance => Assets.Load<VHC_GroundMaterials>(Path)!;

    public GroundMaterialFrictions[] frictions = [];

    /// <summary>The place in the list of what a collider is made of.</summary>
    public int IndexOf(Surface surface)
    {
        for (int i = frictions.Length - 1; i > 0; i--)
            if (frictions[i].groundMaterial == surface)
                return i;
        return 0;
    }
}

public sealed record GroundMaterialFrictions
{
    public required GroundKind groundMaterial;
    public float forwardStiffness = 1, sidewaysStiffness = 1;

    /// <summary>Slip from which a tyre smokes, marks apart.</summary>
    public float slip = 0.25f;

    /// <summary>Rolling resistance as a share of the load.</summary>
    public float damp = 0.012f;
    public Template? groundParticles;
}
