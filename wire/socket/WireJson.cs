using System.Text;
using Newtonsoft.Json;

namespace Quarv.Wire;

/// How records travel. Members that are null leave what the reader's record began with.
public static class WireJson
{
    static readonly JsonSerializerSettings settings = Settings(NullValueHandling.Ignore), withNulls = Settings(NullValueHandling.Include);

    static JsonSerializerSettings Settings(NullValueHandling nulls) => new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        NullValueHandling = nulls,
        MaxDepth = 32,
    };

    /// Requests name all their members, also those that are null.
    public static string WriteRequest(object? data) => JsonConvert.SerializeObject(data, withNulls);

    public static string Write(object? data) => JsonConvert.SerializeObject(data, settings);

    /// Throws a <see cref="JsonException"/> when the text says something else.
    public static T? Read<T>(ReadOnlySpan<byte> json) => json.IsEmpty ? default : JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(json), settings);
}
