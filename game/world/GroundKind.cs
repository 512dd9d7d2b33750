using Quarv.Engine;

namespace Quarv;

/// <summary>What one drives on: how it holds, brakes, sounds and looks under a tyre. Colliders of the ground carry it as their surface.</summary>
/// <param name="Grip">Of tyres, against dry asphalt.</param>
/// <param name="Drag">Of rolling, as a share of the weight.</param>
/// <param name="Dust">Colour of what flies up behind a wheel; none on firm ground.</param>
public sealed class GroundKind(string name, float grip, float drag, TyreNoise noise, int? dust = null, bool marks = false)
    : Surface(name, 0.6f * grip)
{
    public static readonly GroundKind Asphalt = new("asphalt", 1, 0.012f, TyreNoise.Asphalt, marks: true);
    public static readonly GroundKind Concrete = new("concrete", 0.98f, 0.013f, TyreNoise.Concrete, marks: true);
    public static readonly GroundKind Cobbles = new("cobbles", 0.88f, 0.018f, TyreNoise.Cobbles, marks: true);
    public static readonly GroundKind Grass = new("grass", 0.55f, 0.07f, TyreNoise.Grass, 0x6B6A45);
    public static readonly GroundKind Gravel = new("gravel", 0.62f, 0.05f, TyreNoise.Gravel, 0x9A8D78);
    public static readonly GroundKind Sand = new("sand", 0.5f, 0.09f, TyreNoise.Sand, 0xC9B184);

    /// <summary>Under the tyres of winter.</summary>
    public static readonly GroundKind Snow = new("snow", 0.85f, 0.035f, TyreNoise.Snow, 0xE8EEF5);

    public static readonly GroundKind Dirt = new("dirt", 0.6f, 0.055f, TyreNoise.Dirt, 0x8A6A48);

    /// <summary>Gravel and dirt under tyres that were made for them.</summary>
    public static readonly GroundKind RoughTyres = new("rough tyres", 0.88f, 0.028f, TyreNoise.Gravel, 0x8F7B5E);

    /// <summary>In the order that tyres know them by.</summary>
    public static readonly GroundKind[] All = [Asphalt, Grass, Gravel, Sand, Snow, Concrete, Cobbles, Dirt, RoughTyres];

    public float Grip => grip;
    public float Drag => drag;
    public TyreNoise Noise => noise;

    /// <summary>By now: a firm road hisses in the rain.</summary>
    public TyreNoise Heard => marks && WetRoads.Rain > 0.3f ? TyreNoise.Wet : noise;
    public int? Dust => dust;
    public bool LeavesMarks => marks;

    /// <summary>The ground under a wheel; whatever else is touched rolls like asphalt.</summary>
    public static GroundKind Of(Surface surface) => surface as GroundKind ?? Asphalt;
}
