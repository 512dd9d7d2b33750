using System.Numerics;

namespace Quarv;

public enum Control { None, Lights, Stop, Roundabout }
/// <summary>
/// From wide to narrow. Highways are motorways through open land, without kerbs, lamps and rails. Slip roads join motorways from the side; lanes are
/// cobbled; gravel and dirt are tracks that only players drive.
/// </summary>
public enum RoadKind { Motorway, Avenue, Highway, Street, Country, Slip, Alley, Lane, Gravel, Dirt, Runway }
/// <summary>A bridge spans water; a deck climbs over whatever lies below, a tunnel dives under it, and both meet it nowhere but at their ends.</summary>
public enum Over { Ground, Bridge, Deck, Tunnel }

/// <summary>Everything a person decides about a world. Positions are (x, z) in metres, z is north.</summary>
/// <param name="Height">Where it sinks below the level of all water lies a lake or a river.</param>
/// <param name="Land">Its edges within the borders are quays.</param>
public sealed record WorldPlan(string Id, string Title, int Seed, Vector2 Size, Func<float, float, float> Height, Way[] Ways,
    Junction[] Junctions, District[] Districts, Vector2[][] Land, Place[] Anchors)
{
    public const float WaterLevel = -1.5f;

    public Beyond Beyond { get; init; } = new();

    /// <summary>How much its streets climb at most, between the level crossings. Wide roads stay below the usual.</summary>
    public float Steepest { get; init; } = 0.14f;

    /// <summary>Lines on which trams run in the middle of the streets, with a turntable at both ends.</summary>
    public Vector2[][] Rails { get; init; } = [];

    public Railway? Railway { get; init; }

    /// <summary>Its long bridges hang between towers of stone.</summary>
    public bool HasStoneBridges { get; init; }

    /// <summary>The tint of its asphalt: bleached by the sun, or new and dark.</summary>
    public int Asphalt { get; init; } = 0xE0E0E0;

    /// <summary>Cars stand on small stones along its streets.</summary>
    public bool HasSetts { get; init; }

    /// <summary>The colour of the small stones between its kerbs and its trees; none where slabs reach the kerb.</summary>
    public int? Setts { get; init; }

    /// <summary>What its picture in the menu shows: the middle, and metres from the lower to the upper edge.</summary>
    public (Vector2 Middle, float Tall) Picture { get; init; } = (default, 1150);

    public Wall[] Walls { get; init; } = [];
    public RoofedPlace[] Halls { get; init; } = [];

    /// <summary>From bank to bank, for people and bicycles.</summary>
    public (Vector2 From, Vector2 To)[] FootBridges { get; init; } = [];

    /// <summary>Mesas and walls of canyons.</summary>
    public Rock[] Rocks { get; init; } = [];
    public RockArch[] Arches { get; init; } = [];
    public BayRow[] Bays { get; init; } = [];
    public Loop[] Loops { get; init; } = [];
    public PlannedRoute[] Routes { get; init; } = [];
    public Level[] Levels { get; init; } = [];


    /// <summary>No city hums beyond its quarters, and its water has no waves.</summary>
    public bool IsRural { get; init; }

    /// <summary>Sand, stones and scrub in place of grass and trees, also beyond its borders.</summary>
    public bool IsBarren { get; init; }

    /// <summary>Names over its shops.</summary>
    public string[] Shops { get; init; } = [];

    /// <summary>Words of glass tubes on its theatres and bars.</summary>
    public string[] Neons { get; init; } = [];

    public LightWall[] Screens { get; init; } = [];

    /// <summary>Pipes below its streets let off steam.</summary>
    public bool HasSteam { get; init; }

    /// <summary>Ids of what its people drive and park; the usual cars of a town without any.</summary>
    public string[] Cars { get; init; } = [];

    /// <summary>Junctions that the driving school leads through, with a turn to the right.</summary>
    public string[]? Tutorial { get; init; }

    /// <summary>Where tracks have a mound that throws fast cars into the air.</summary>
    public Vector2[] Jumps { get; init; } = [];

    /// <summary>Parts of the world that a scene may be limited to, by name.</summary>
    public Dictionary<string, Bounds> Regions { get; init; } = [];

    /// <summary>Near which a ride through the whole world begins; its middle without it.</summary>
    public Vector2? Start { get; init; }

    /// <summary>Where one begins in a region, and which way one looks; without it in its middle.</summary>
    public Dictionary<string, (Vector2 At, float Heading)> Starts { get; init; } = [];

    public bool IsLand(Vector2 at) => Array.Exists(Land, land => Lines.Encloses(land, at));

    /// <summary>The kind of quarter at a place; none outside of all.</summary>
    public Quarter? QuarterAt(Vector2 at) => Districts.FirstOrDefault(district => Lines.Encloses(district.Area, at))?.Quarter;
}

/// <summary>A road as one draws it on a map: through these points, with rounded corners. Where two cross is a junction.</summary>
/// <param name="Bend">How far before a corner the curve begins.</param>
/// <param name="OneWay">From its first point to its last.</param>
/// <param name="Lanes">Each way, if it has not as many as others of its kind.</param>
/// <param name="Limit">In km/h, if it is not that of its kind.</param>
/// <param name="Leads">Leads to a sight: nothing tall stands in its middle, so that one steers by what lies ahead.</param>
public sealed record Way(string Name, RoadKind Kind, float Bend, Vector2[] Points, Over Over = Over.Ground, bool Leads = false, bool OneWay = false,
    int Lanes = 0, int Limit = 0);

/// <summary>Gives the junction at this place a name of its own and, if told, another rule than its roads suggest.</summary>
public sealed record Junction(string Name, Vector2 Position, Control? Control = null);

/// <summary>Earlier districts win where two overlap.</summary>
/// <param name="Walls">Colours of its houses, if it has its own: one knows the quarter by them.</param>
public sealed record District(string Name, Quarter Quarter, Vector2[] Area, int[]? Walls = null);

/// <param name="Name">What is written over its door, if it has a name of its own.</param>
public sealed record Place(string Kind, string Id, Vector2 Position, float Heading = 0, string? Name = null);

/// <summary>Moving pictures on a front: the middle of its lower edge on the map, the way in which it shines, and metres over the street.</summary>
public sealed record LightWall(Vector2 Position, float Heading, float Low, Vector2 Size);

/// <summary>A town wall. Where a road passes through it stands a gate.</summary>
public sealed record Wall(string Name, Vector2[] Points);

/// <summary>Rock that rises straight from the land, level on top.</summary>
/// <param name="Outline">Runs anticlockwise.</param>
public sealed record Rock(string Name, Vector2[] Outline, float High);

/// <summary>A bridge of rock from one wall to another; a road leads through below.</summary>
/// <param name="High">Metres of free room under its middle.</param>
/// <param name="Deep">Metres that one drives under it.</param>
public sealed record RockArch(Vector2 From, Vector2 To, float High, float Deep);

/// <summary>A round trip through named junctions that shows the world at its best.</summary>
public sealed record Loop(string Name, string[] Via);

/// <summary>A drive through named junctions that a feature uses.</summary>
public sealed record PlannedRoute(string Kind, string Id, params string[] Via);
