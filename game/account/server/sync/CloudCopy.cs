using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quarv;

/// <summary>A save from the game server. It is read whole before any of it counts, so that a damaged one changes nothing.</summary>
public sealed class CloudCopy
{
    /// <summary>Every save has these; a text without them is none.</summary>
    static readonly string[] always = [nameof(Database.Cash), nameof(Database.Cars)];

    /// <summary>Who the player is comes from the sign-in and from the server's own replies.</summary>
    static readonly string[] never =
    [
        nameof(Database.UserId), nameof(Database.IdNumber), nameof(Database.Username), nameof(Database.Banned),
        nameof(Database.GooglePlayId), nameof(Database.GameCenterId), nameof(Database.GameCenterNewId), nameof(Database.HuaweiID),
        .. MachineSettings.Members,
    ];

    static readonly JsonSerializer reader = JsonSerializer.Create(Utils.settings);

    readonly Dictionary<PropertyInfo, object> values = [];

    CloudCopy(string json) => Json = json;

    public string Json { get; }

    public int Cash => Get<int>(nameof(Database.Cash));
    public int Gold => Get<int>(nameof(Database.Gold));
    public int Cars => Get<string[]>(nameof(Database.Cars))!.Length;

    /// <summary>When it was played last; the first day of all where an older game has written it.</summary>
    public DateTime Day => Get<DateTime>(nameof(Database.LastDay));
    internal int Number => Get<int>(nameof(Database.LocalKayitVersiyon));
    internal Dictionary<string, int> Trail => Get<Dictionary<string, int>>(nameof(Database.Trail)) ?? [];
    internal Dictionary<string, int> Taken => Get<Dictionary<string, int>>(nameof(Database.Taken)) ?? [];
    internal Dictionary<string, float> Achievements => Get<Dictionary<string, float>>(nameof(Database.Achievements)) ?? [];

    T? Get<T>(string member) => values.TryGetValue(typeof(Database).GetProperty(member)!, out object? value) ? (T)value : default;

    /// <summary>None when the text is no save, or a member has another form than it should.</summary>
    public static CloudCopy? Read(string text)
    {
        try
        {
            // Texts that look like dates stay texts.
            using var json = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var record = JObject.Load(json);
            if (!always.All(record.ContainsKey)) return null;
            var copy = new CloudCopy(text);
            foreach (var entry in record.Properties())
                if (!never.Contains(entry.Name) && typeof(Database).GetProperty(entry.Name) is { CanWrite: true } member
                    && entry.Value.ToObject(member.PropertyType, reader) is { } value)
                    copy.values[member] = value;
            return copy;
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>Events are raised and settings applied, but nothing counts as earned.</summary>
    public void Apply(int number) => Database.WithoutEarning(() =>
    {
        var save = Database.Instance;
        // One of an older game has none.
        save.Trail = [];
        foreach (var (member, value) in values) member.SetValue(save, value);
        // What is played from here on counts as newer than the copy.
        save.LocalKayitVersiyon = Math.Max(save.LocalKayitVersiyon, Math.Max(number, 1));
        save.Taken = Taken;
    });
}
