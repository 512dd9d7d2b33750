namespace Quarv.Engine;

/// <summary>What makes one engine sound unlike another. Angles are degrees of the crank, 720 for a full cycle.</summary>
public sealed record EngineKind(string Name, float Idle, float Redline, float[] Firing)
{
    /// <summary>Which of two exhaust banks each cylinder blows into; none means a single exhaust.</summary>
    public int[] Bank { get; init; } = [];

    /// <summary>How unlike the cylinders are, 0 to 1: the unevenness that makes an engine rumble instead of hum.</summary>
    public float Uneven { get; init; } = 0.2f;

    public float PipeMetres { get; init; } = 1.6f;

    /// <summary>Hertz that the silencer lets through with closed and with open throttle.</summary>
    public float MutedTo { get; init; } = 700;
    public float OpenTo { get; init; } = 3000;

    /// <summary>Set so that a full pull near the limit measures -17 LUFS for every kind.</summary>
    public float Level { get; init; } = 0.4f;

    public float Growl { get; init; } = 0.5f;
    public float Intake { get; init; } = 0.5f;
    public float Ticking { get; init; } = 0.3f;
    public float Knock { get; init; }
    public float Whistle { get; init; }
    public float Pops { get; init; } = 0.3f;

    public static readonly EngineKind SmallFour = new("small four", 850, 6500, [0, 180, 360, 540])
    { Level = 0.36f, PipeMetres = 1.9f, MutedTo = 650, OpenTo = 2300, Growl = 0.25f, Intake = 0.45f, Pops = 0 };

    public static readonly EngineKind SportyFour = new("sporty four", 950, 8000, [0, 180, 360, 540])
    { Level = 0.26f, PipeMetres = 1.3f, MutedTo = 900, OpenTo = 4200, Growl = 0.7f, Intake = 0.8f, Uneven = 0.3f, Whistle = 0.25f, Pops = 0.8f };

    public static readonly EngineKind Six = new("V6", 800, 7200, [0, 120, 240, 360, 480, 600])
    { Bank = [0, 1, 0, 1, 0, 1], Level = 0.46f, PipeMetres = 1.45f, MutedTo = 800, OpenTo = 3600, Growl = 0.5f, Intake = 0.6f,
        Uneven = 0.2f, Pops = 0.5f };

    /// <summary>Even beats for the engine, uneven ones for each exhaust: that is the burble.</summary>
    public static readonly EngineKind Eight = new("V8", 700, 6800, [0, 90, 180, 270, 360, 450, 540, 630])
    { Bank = [0, 1, 1, 0, 1, 0, 0, 1], Level = 0.27f, PipeMetres = 1.75f, MutedTo = 700, OpenTo = 3200, Growl = 0.8f, Intake = 0.5f,
        Uneven = 0.25f, Pops = 0.7f };

    public static readonly EngineKind Diesel = new("diesel", 700, 4200, [0, 180, 360, 540])
    { Level = 0.38f, PipeMetres = 2.3f, MutedTo = 550, OpenTo = 1700, Growl = 0.35f, Intake = 0.35f, Uneven = 0.25f, Knock = 0.8f,
        Whistle = 0.4f, Pops = 0 };

    public static readonly EngineKind[] All = [SmallFour, SportyFour, Six, Eight, Diesel];
}
