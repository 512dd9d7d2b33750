namespace Quarv;

/// <summary>What rules, people and sounds find in a part of a world. The kinds with their houses and trees stand in content/maps/quarters.</summary>
public abstract record Quarter
{
    /// <summary>Beside its roads lies open ground, onto which one can drive.</summary>
    public bool IsOpen { get; init; }

    public bool IsPaved { get; init; }

    /// <summary>Leaves and birds are louder than people.</summary>
    public bool IsGreen { get; init; }

    /// <summary>Cattle graze behind the fences.</summary>
    public bool IsPasture { get; init; }

    /// <summary>People stand about and talk.</summary>
    public bool IsMeetingPlace { get; init; }
}
