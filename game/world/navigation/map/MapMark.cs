using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv;

/// <summary>Puts a place on the map for as long as its object is shown.</summary>
public sealed class MapMark(MissionType kind) : Component
{
    static readonly List<MapMark> shown = [];

    public static ReadOnlySpan<MapMark> Shown => CollectionsMarshal.AsSpan(shown);

    /// <summary>Of all that are shown, each once.</summary>
    public static IEnumerable<MissionType> Kinds => shown.Select(mark => mark.Kind).Distinct().Order();

    /// <summary>Where the player wants to be led; he chooses it on the open map.</summary>
    public static MapMark? Chosen { get => field.Live(); set; }

    public MissionType Kind => kind;

    /// <summary>For a place that is called otherwise than all of its kind.</summary>
    public string? Name { get; init; }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled()
    {
        shown.Remove(this);
        if (Chosen == this) Chosen = null;
    }
}

/// <summary>The arrow of a car, and later of a walker, on the map: it shows where he looks.</summary>
public sealed class MapArrow : Component
{
    static readonly List<MapArrow> shown = [];

    public static ReadOnlySpan<MapArrow> Shown => CollectionsMarshal.AsSpan(shown);

    /// <summary>The friend that the player wants to be led to.</summary>
    public static MapArrow? Chosen { get => field.Live(); set; }

    /// <summary>That of the police flashes like their lamps: drivers have one colour each, the first of them red.</summary>
    public Raylib_cs.Color Colour
    {
        get => !IsOfPolice ? field : (int)(Clock.RealTime * 4) % 2 == 0 ? Colours.White : new(0x4F, 0x8B, 0xFF, 0xFF);
        set;
    } = Colours.White;

    public bool IsOfPolice { get; set; }

    /// <summary>Whose it is; none for the player's own and for those without one.</summary>
    public string? Name { get; set; }

    /// <summary>Against the usual size.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Whether it stands for the player of this machine.</summary>
    public bool IsOwn { get; set; }

    protected override void OnEnabled() => shown.Add(this);

    /// <summary>Whoever is in a house is to be found before its door.</summary>
    protected override void OnLateFrame()
    {
        if (Object.Parent is not { } own) return;
        Object.LocalPosition = CHSceneReference.Instance?.DoorOf(own.Position) is { } door
            ? own.WorldPose.Inward(Pose.Identity with { Position = door }).Position : default;
    }

    protected override void OnDisabled()
    {
        shown.Remove(this);
        if (Chosen == this) Chosen = null;
    }
}
