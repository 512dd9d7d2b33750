namespace Quarv;

/// <summary>What cars are called on screen; their ids are keys only.</summary>
public static class CarNames
{
    public static IReadOnlyDictionary<string, string> All { get; set; } = new Dictionary<string, string>();

    public static string Of(string id) => All.GetValueOrDefault(id, id);
}
