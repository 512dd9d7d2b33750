using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Engine;

namespace Quarv;

/// <summary>The one JSON form of stored records and of what players exchange.</summary>
public static class Utils
{
    public static JsonSerializerSettings settings = new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        NullValueHandling = NullValueHandling.Ignore,
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        CheckAdditionalContent = true,
        Converters = { new VectorJson() },
    };

    public static string ToJson(object? obj, bool pretty = false) =>
        JsonConvert.SerializeObject(obj, pretty ? Formatting.Indented : Formatting.None, settings);

    public static T? FromJson<T>(string? json) => FromJson(json, default(T));

    /// <summary>What cannot be read is logged and gives the default.</summary>
    public static T? FromJson<T>(string? json, T? deflt)
    {
        try
        {
            if (json is "" && Nullable.GetUnderlyingType(typeof(T)) is null && typeof(T).IsValueType)
                throw new JsonReaderException("There is no text.");
            return JsonConvert.DeserializeObject<T>(json!, settings);
        }
        catch (Exception error)
        {
            Log.Error($"FromJson Error: {error.Message}{error.Source}\n{Readable(json)}");
            Log.Error($"FromJson Error source: {error.Message}{error.Source}\n{error.StackTrace}");
            return deflt;
        }
    }

    /// <summary>From another player. What cannot be read gives the default, and none of it is kept: he may have sent anything.</summary>
    public static T? FromOthers<T>(string? json)
    {
        try { return JsonConvert.DeserializeObject<T>(json ?? "", settings); }
        catch (Exception)
        {
            Log.Error($"Another player sent no {typeof(T).Name}.");
            return default;
        }
    }

    static string? Readable(string? json)
    {
        try { return JsonToPretty(json!); }
        catch (Exception) { return json; }
    }

    public static JObject ToJObj(object obj) => JObject.FromObject(obj, JsonSerializer.Create(settings));

    public static string JsonToPretty(string json) => JToken.Parse(json).ToString(Formatting.Indented);

    public static string Base64Encode(string plainText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(plainText));
}

public static class JsonExtensions
{
    public static string ToJson(this object? obj, bool pretty = false) => Utils.ToJson(obj, pretty);

    /// <summary>Every value under that name, each before those inside it.</summary>
    public static List<JToken> FindTokens(this JToken containerToken, string name)
    {
        List<JToken> matches = [];
        FindTokens(containerToken, name, matches);
        return matches;
    }

    public static void FindTokens(JToken containerToken, string name, List<JToken> matches)
    {
        if (containerToken is JObject record)
            foreach (var member in record.Properties())
            {
                if (member.Name == name) matches.Add(member.Value);
                FindTokens(member.Value, name, matches);
            }
        else if (containerToken is JArray list)
            foreach (var element in list) FindTokens(element, name, matches);
    }
}
