using Quarv.Engine;

namespace Quarv;

/// <summary>Lets it rain over a map: in the air, on the roads, and for the ear.</summary>
public sealed class RainController : SingletonBehaviour<RainController>
{
    const float Changes = 0.25f, GetsWet = 35, Dries = 140, WetAt = 0.6f, CloudedAt = 0.3f;
    const int Most = 4200;

    /// <summary>How hard it rains now where it does so for a share of the time; the game asks the shared clock.</summary>
    public static Func<float, float> Weather { get; set; } = _ => 0;

    /// <summary>Share of the time in which it rains here.</summary>
    public required float Often { get; init; }
    public required Falling rainParticle { get; init; }

    /// <summary>Under these no rain falls.</summary>
    public IReadOnlyList<Shelter> Covers { get; init; } = [];

    CitySounds? Sounds { get => field.Live(); set; }

    public float Strength { get; private set; }

    /// <summary>Whether the player himself is under a roof; nobody else changes his rain.</summary>
    public bool InTunnel { get; private set; }

    /// <summary>What falls on him.</summary>
    public float Falls => InTunnel ? 0 : Strength;

    protected override void OnStarted()
    {
        Sounds = Scenes.Find<CitySounds>();
        // Whoever comes into a shower finds the roads wet.
        Strength = Now;
        WetRoads.Rain = Wetness;
    }

    /// <summary>It snows or it rains.</summary>
    float Now => WinterSeasonController.Instance is not null && WinterSeasonController.FallsNow ? 0 : Weather(Often);

    float Wetness => Math.Clamp(Strength / WetAt, 0, 1);

    protected override void OnFrame()
    {
        Strength += Math.Clamp(Now - Strength, -Changes * Clock.Delta, Changes * Clock.Delta);
        if (Wetness != WetRoads.Rain)
            WetRoads.Rain += Math.Clamp(Wetness - WetRoads.Rain, -Clock.Delta / Dries, Clock.Delta / GetsWet);
        WorldPicture.Overcast = Math.Clamp(Strength / CloudedAt, 0, 1);
        InTunnel = IsCovered();
        rainParticle.Enabled = Strength > 0.02f;
        rainParticle.Count = (int)(Most * Strength);
        Sounds?.Rain = Falls;
    }

    bool IsCovered()
    {
        if (CharacterHouseSystem.Instance is { Inside: not null }) return true;
        if (ThisPlayer.Position is not { } place) return false;
        foreach (var cover in Covers)
            if (cover.Holds(place)) return true;
        return false;
    }
}
