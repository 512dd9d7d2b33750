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
    public static readonly GroundKind Grass = new("grass", 0.55f, 0.07f, TyreNoise.Grass, 0x7E6A4A);

    /// <summary>Under the tyres of winter.</summary>
    public static readonly GroundKind Snow = new("snow", 0.85f, 0.035f, TyreNoise.Snow, 0xE8EEF5);

    /// <summary>Gravel and dirt under tyres that were made for them.</summary>
    public static readonly GroundKind RoughTyres = new("rough tyres", 0.88f, 0.028f, TyreNoise.Gravel, 0x8F7B5E);

    public static readonly GroundKind Gravel = new("gravel", 0.62f, 0.05f, TyreNoise.Gravel, 0x9A8D78) { Rough = RoughTyres };
    public static readonly GroundKind Dirt = new("dirt", 0.6f, 0.055f, TyreNoise.Dirt, 0x8A6A48) { Rough = RoughTyres };

    static readonly GroundKind RoughSand = new("rough tyres on sand", 0.72f, 0.032f, TyreNoise.Sand, 0xD8B684) { Depth = 0.06f },
        RoughEarth = new("rough tyres on dry earth", 0.88f, 0.026f, TyreNoise.Gravel, 0xC99A6A);

    public static readonly GroundKind Sand = new("sand", 0.52f, 0.04f, TyreNoise.Sand, 0xD8B684) { Rough = RoughSand, Depth = 0.23f };

    /// <summary>Baked by the sun, with loose stones on it.</summary>
    public static readonly GroundKind DryEarth = new("dry earth", 0.66f, 0.04f, TyreNoise.Dirt, 0xC99A6A) { Rough = RoughEarth };

    /// <summary>The bed of a dried lake: nearly as good as a runway.</summary>
    public static readonly GroundKind Clay = new("clay", 0.86f, 0.014f, TyreNoise.Concrete, 0xE2D0AC);

    /// <summary>In the order that tyres know them by.</summary>
    public static readonly GroundKind[] All = [Asphalt, Grass, Gravel, Sand, Snow, Concrete, Cobbles, Dirt, RoughTyres, DryEarth, Clay, RoughSand, RoughEarth];

    /// <summary>From 4 km/h on a wheel begins to plough, from 18 on it sinks in to the axle; from 45 on it rises, and at 95 it rides on top.</summary>
    const float Ploughs = 4, Sinks = 18, Rises = 45, Rides = 95;

    public float Grip => grip;
    public float Drag => drag;
    public TyreNoise Noise => noise;

    /// <summary>What it is under tyres that were made for it.</summary>
    public GroundKind? Rough { get; private init; }

    /// <summary>How much more it holds back whoever is slow. It never stops a car that starts.</summary>
    public float Depth { get; private init; }

    /// <summary>At so many km/h.</summary>
    public float DragAt(float speed) => drag + Depth * Between(Ploughs, Sinks, speed) * (1 - Between(Rises, Rides, speed));

    static float Between(float from, float to, float speed) => Math.Clamp((speed - from) / (to - from), 0, 1);

    /// <summary>By now: a firm road hisses in the rain.</summary>
    public TyreNoise Heard => marks && WetRoads.Rain > 0.3f ? TyreNoise.Wet : noise;
    public int? Dust => dust;
    public bool LeavesMarks => marks;

    /// <summary>The ground under a wheel; whatever else is touched rolls like asphalt.</summary>
    public static GroundKind Of(Surface surface) => surface as GroundKind ?? Asphalt;
}
