using System.Numerics;

namespace Quarv;

/// <summary>Everybody begins with the same car and nobody has chosen its colour, so the factory delivers it in many: each player's number says which is his.</summary>
public static class StarterColour
{
    /// <summary>As linear light.</summary>
    public static IReadOnlyList<Vector3> All { get; set; } = [];

    /// <summary>None for cars that one buys as one has seen them, and for who has no number yet.</summary>
    public static Vector3? Of(string car, string number) =>
        car == Database.StarterCar && ulong.TryParse(number, out ulong player) && All.Count > 0 ? All[(int)(player % (ulong)All.Count)] : null;

    /// <summary>Others can't know it from a record that has no paint.</summary>
    public static CarProperty Told(CarProperty record, string car, string number)
    {
        if (record.carBodyColor is null && Of(car, number) is { } colour) record.carBodyColor = [.. ColorPickUtil.ColorToArray(Lacquer.FromLight(colour)), record.matIndex];
        return record;
    }
}
