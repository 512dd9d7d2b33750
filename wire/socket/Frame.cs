using System.Text;
using System.Text.Json;

namespace Quarv.Wire;

/// <summary>Text frames of socket.io 2: two digits for the kind, the number of an ask, a JSON list of name and data.</summary>
public static class Frame
{
    public static readonly byte[] Connected = "40"u8.ToArray(), Disconnect = "41"u8.ToArray(), Ping = "2"u8.ToArray(), Pong = "3"u8.ToArray();

    static readonly JsonReaderOptions readerOptions = new() { MaxDepth = 32 };

    public static byte[] Event(string name, string json, int? number = null) => Encoding.UTF8.GetBytes($"42{number}[\"{name}\",{json}]");

    public static byte[] Answer(int number, string json) => Encoding.UTF8.GetBytes($"43{number}[{json}]");

    public static bool Is(ReadOnlyMemory<byte> frame, string kind) => Ascii.Equals(frame.Span[..Math.Min(kind.Length, frame.Length)], kind);

    /// <summary>Takes an event ("42") or an answer ("43") apart; false when it is malformed.</summary>
    public static bool TryRead(ReadOnlyMemory<byte> frame, out Incoming incoming)
    {
        incoming = default;
        if (frame.Length < 2) return false;
        int start = 2;
        int? number = null;
        for (; start < Math.Min(frame.Length, 11) && frame.Span[start] is >= (byte)'0' and <= (byte)'9'; start++)
            number = (number ?? 0) * 10 + frame.Span[start] - '0';
        var json = frame[start..];
        var reader = new Utf8JsonReader(json.Span, readerOptions);
        try
        {
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray) return false;
            string name = "";
            if (Is(frame, "42"))
            {
                if (!reader.Read() || reader.TokenType != JsonTokenType.String) return false;
                name = reader.GetString()!;
            }
            ReadOnlyMemory<byte> data = default;
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                int from = (int)reader.TokenStartIndex;
                reader.Skip();
                if (data.IsEmpty) data = json[from..(int)reader.BytesConsumed];
            }
            incoming = new(name, number, data);
            return !reader.Read();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return false;
        }
    }
}

/// <summary>An event or an answer. Its data is only valid until the next message is received.</summary>
public readonly record struct Incoming(string Name, int? Number, ReadOnlyMemory<byte> Data)
{
    public T? Read<T>() => WireJson.Read<T>(Data.Span);
}
