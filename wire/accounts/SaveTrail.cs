using System.Text.Json;

namespace Quarv;

/// <summary>How one save stands to another. Of saves without a trail, or with the same, only their numbers tell.</summary>
public enum SaveOrder { Alike, Earlier, Later, Parted }

/// <summary>
/// How far each machine had come when a save was written. Whoever goes on with a save knows all that it knew. Where neither of two knows the other,
/// both machines were played alone.
/// </summary>
public static class SaveTrail
{
    public const string Member = "Trail";

    /// <summary>In place of a machine: the number with which the account was started over. What was before doesn't count any more.</summary>
    public const string Beginning = "";

    const int Most = 16;

    public static SaveOrder To(this Dictionary<string, int> trail, Dictionary<string, int> other)
    {
        if (trail.Count == 0 || other.Count == 0) return SaveOrder.Alike;
        int begun = trail.GetValueOrDefault(Beginning).CompareTo(other.GetValueOrDefault(Beginning));
        if (begun != 0) return begun < 0 ? SaveOrder.Earlier : SaveOrder.Later;
        return (trail.Knows(other), other.Knows(trail)) switch
        {
            (true, true) => SaveOrder.Alike, (true, false) => SaveOrder.Later, (false, true) => SaveOrder.Earlier, _ => SaveOrder.Parted,
        };
    }

    static bool Knows(this Dictionary<string, int> trail, Dictionary<string, int> other) =>
        other.All(machine => trail.GetValueOrDefault(machine.Key) >= machine.Value);

    /// <summary>After both.</summary>
    public static Dictionary<string, int> With(this Dictionary<string, int> trail, Dictionary<string, int> other) =>
        trail.Concat(other).GroupBy(machine => machine.Key, machine => machine.Value).OrderByDescending(machine => machine.Key == Beginning ? int.MaxValue : machine.Max())
            .Take(Most).ToDictionary(machine => machine.Key, machine => machine.Max());

    public static Dictionary<string, int> Read(string? save, string member = Member)
    {
        try
        {
            if (save is null) return [];
            using var document = JsonDocument.Parse(save);
            return Read(document.RootElement, member);
        }
        catch (JsonException) { return []; }
    }

    public static Dictionary<string, int> Read(JsonElement save, string member = Member)
    {
        Dictionary<string, int> trail = [];
        if (save.ValueKind != JsonValueKind.Object || !save.TryGetProperty(member, out var machines) || machines.ValueKind != JsonValueKind.Object) return trail;
        foreach (var machine in machines.EnumerateObject())
            if (machine.Value.ValueKind == JsonValueKind.Number && machine.Value.TryGetInt32(out int number)) trail[machine.Name] = number;
        return trail;
    }
}
