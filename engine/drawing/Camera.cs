using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where the tyres of a car are, in its box: how far aside their outer sides, how high the rear axle, how far front and rear ones along; and how large.</summary>
public readonly record struct Axles(float Aside, float High, float Front, float Rear, float Radius);

/// <summary>Looks along its object's z. Cameras are drawn by rising order, each into its target or, without one, into the window.</summary>
public class Camera : ShownComponent<Camera>
{
    readonly float[] reaches = new float[32];

    /// <summary>Degrees from the upper to the lower edge.</summary>
    public float Fov { get; set; } = 58;

    /// <summary>Half the height of the picture in metres when the camera draws without perspective, as the minimap's does.</summary>
    public float? FlatHalf { get; set; }

    /// <summary>Metres before which nothing is drawn: less for an eye inside a car.</summary>
    public float Near { get; set; } = 0.3f;

    /// <summary>Metres from which things that can move are left out; ground, houses and sky are seen however far they are.</summary>
    public float Far { get; set; } = float.MaxValue;

    public int Order { get; set; }

    /// <summary>Layers that are drawn; all when none is named.</summary>
    public string[]? Mask { get; set; }

    public RenderTarget? Target { get; set; }

    /// <summary>Its picture stands on a page: it is drawn also while that page hides the world.</summary>
    public bool IsOnPage { get; set; }

    /// <summary>Its own light and sky, for a world that is seen on a page alone.</summary>
    public Look? Look { get; set; }

    /// <summary>Leaves open what lies behind all things, instead of the sky.</summary>
    public bool Open { get; set; }

    /// <summary>How strongly bright things shine over their edges; 0 for not at all.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Draws out what flies past at the sides of the picture.</summary>
    public Rush? Rush { get; set; }

    /// <summary>Smoke and dust go past what stands in it, so that the car that is followed is never lost in them.</summary>
    public Shelter? Clear { get; set; }

    /// <summary>Of the car in it.</summary>
    public Axles Axles { get; set; }

    /// <summary>
    /// Whoever stands right before it dissolves in dots, so that nobody's back fills the picture, and cars of the street go that hide the one in <see cref="Clear"/>.
    /// </summary>
    public bool SeesPast { get; set; }

    /// <summary>Its picture of the world fills the window: of those without a target it is drawn last.</summary>
    public static Camera? InWindow
    {
        get
        {
            Camera? last = null;
            foreach (var camera in Shown)
                if (camera is { Target: null, FlatHalf: null } && (last is null || camera.Order > last.Order)) last = camera;
            return last;
        }
    }

    /// <summary>Adds a layer to the picture or takes it away.</summary>
    public void Show(string layer, bool shown)
    {
        var now = Mask ?? Enumerable.Range(0, 32).Select(Layers.Name).OfType<string>();
        Mask = [.. now.Where(name => name != layer), .. shown ? [layer] : Array.Empty<string>()];
    }

    /// <summary>Metres from which on the things of a layer are left out; 0 for never.</summary>
    public void Reach(string layer, float metres) => reaches[Layers.Number(layer)] = metres;

    internal float ReachOf(int layer) => reaches[layer] is > 0 and float metres ? MathF.Min(metres, Far) : Far;

    internal uint Seen => Mask is { } layers ? Layers.Mask(layers) : Layers.All;

    public Sight Sight
    {
        get
        {
            var pose = Object.DrawnPose;
            return new(pose.Position, pose.Position + Vector3.Transform(Vector3.UnitZ, pose.Rotation), Fov,
                Vector3.Transform(Vector3.UnitY, pose.Rotation));
        }
    }
}

/// <param name="Way">Metres that the eye moves while a picture is taken.</param>
/// <param name="Road">A place on the road, and the way that is up from it.</param>
/// <param name="Car">Stays sharp; none for an eye within it, round which all that is near does.</param>
/// <param name="Trailer">So does what it pulls.</param>
public readonly record struct Rush(Vector3 Way, Vector3 Road, Vector3 Up, Shelter? Car, Shelter? Trailer = null);
