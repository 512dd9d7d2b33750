using Newtonsoft.Json;

namespace Quarv;

public enum EmitType { Workshop = 2, DatabaseBackupRequest = 3 }

/// A request that waits on the device until the game server has taken it.
public sealed class EmitQueueElement
{
    [JsonProperty] public EmitType Type { get; private set; }
    [JsonProperty] public object DataToEmit { get; private set; }

    /// Its key: when it was made, in steps of 100 nanoseconds.
    [JsonProperty] public long Timestamp { get; private set; }

    public EmitQueueElement(EmitType type, object dataToEmit, DateTime date) =>
        (Type, DataToEmit, Timestamp) = (type, dataToEmit, date.ToFileTimeUtc());

    [JsonConstructor]
    EmitQueueElement() => DataToEmit = "";
}
