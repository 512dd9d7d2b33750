using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The titles that reputation brings.</summary>
static class Titles
{
    public static readonly VXReputationReferenceDict All = new()
    {
        [VXReputationType.Rookie] = Title("Rookie", Icons.Helmet, 0xFF8FA1C7, 0xFF3C4A6E),
        [VXReputationType.Driver] = Title("Driver", Icons.Wheel, 0xFF4FC3B0, 0xFF12525E),
        [VXReputationType.MasterDriver] = Title("Master driver", Icons.Star, 0xFF5B9BFF, 0xFF1B2F8A),
        [VXReputationType.DriftCreator] = Title("Drift creator", Icons.Smoke, 0xFFB45CFF, 0xFF4A1690),
        [VXReputationType.Boss] = Title("Boss", Icons.Crown, 0xFFFFC545, 0xFFB5421C),
    };

    static VXReputationReference Title(string name, Icon icon, uint above, uint below) => new(icon, Emblem.Of(icon, above, below), name);
}
