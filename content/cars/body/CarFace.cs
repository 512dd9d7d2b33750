namespace Quarv.Content;

/// <summary>
/// What shines in a lamp: round lenses, the whole lamp, a row of cubes, a ring, its frame, its lower or upper edge, a hook round its outer end, or
/// lines.
/// </summary>
enum LampLight { Lenses, Band, Cubes, Ring, Frame, Lower, Upper, Hook, Rows, Plain }

/// <summary>A lamp by its outline: x in percent of the half width, unrolled round the corner, y in percent of the height of nose or tail.</summary>
sealed record LampShape(string Path, LampLight Light = LampLight.Lower)
{
    public float Round { get; init; } = 0.02f;

    /// <summary>How many lenses, cubes or lines.</summary>
    public int Count { get; init; } = 2;
    public bool Framed { get; init; }
}

/// <summary>What fills a hole for air.</summary>
enum Mesh { Open, Bars, Uprights, Diamonds }

sealed record Intake(string Path, Mesh Mesh = Mesh.Bars)
{
    public float Round { get; init; } = 0.025f;
    public float Step { get; init; } = 0.036f;
    public bool Framed { get; init; }
}

/// <summary>A part of the bumper in another material, by its outline.</summary>
sealed record Panel(string Path, CarSlot Slot = CarSlot.Trim, float Proud = 0, float Round = 0.03f);

/// <summary>What makes two cars of one shape look like two makes.</summary>
sealed record CarFace(LampShape Lamp, LampShape Tail, params Intake[] Intakes)
{
    public LampShape? Second { get; init; }
    public LampShape? SecondTail { get; init; }

    /// <summary>The outline of a dark panel round the lamps of the tail.</summary>
    public string? TailPanel { get; init; }

    /// <summary>Height of the number plates, in percent.</summary>
    public float Plate { get; init; } = 42;
    public float TailPlate { get; init; } = 52;
    public float Badge { get; init; } = 90;
}
