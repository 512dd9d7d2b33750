using System.Text;
using Newtonsoft.Json;

namespace Quarv.Wire;

/// <summary>How records travel. Members that are null leave what the reader's record began with.</summary>
public static class WireJson
{
    static readonly JsonSerializerSettings settings = Settings(NullValueHandling.Ignore), withNulls = Settings(NullValueHandling.Include);

    static JsonSerializerSettings Settings(NullValueHandling nulls) => new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        NullValueHandling = nulls,
        MaxDepth = 32,
    };

    /// <summary>Requests name all their members, also those that are null.</summary>
    public static string WriteRequest(object? data) => JsonConvert.SerializeObject(data, withNulls);

    public static string Write(object? data) => JsonConvert.SerializeObject(data, settings);

    /// <summary>Throws a <see cref="JsonException"/> when the text says something else.</summary>
    public static T? Read<T>(ReadOnlySpan<byte> json) => json.IsEmpty
        ? default : JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(json), settings);
}
