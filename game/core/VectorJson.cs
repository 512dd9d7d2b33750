using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quarv;

/// <summary>Vectors are stored as x, y and z. Older saves have capitals.</summary>
sealed class VectorJson : JsonConverter<Vector3>
{
    public override void WriteJson(JsonWriter writer, Vector3 value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (var (name, number) in ((string, float)[])[("x", value.X), ("y", value.Y), ("z", value.Z)])
        {
            writer.WritePropertyName(name);
            writer.WriteValue(number);
        }
        writer.WriteEndObject();
    }

    public override Vector3 ReadJson(JsonReader reader, Type objectType, Vector3 existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (JToken.Load(reader) is not JObject told) return default;
        float Number(string name) => told.GetValue(name, StringComparison.OrdinalIgnoreCase)?.Value<float>() ?? 0;
        return new(Number("x"), Number("y"), Number("z"));
    }
}
