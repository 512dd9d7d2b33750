using Newtonsoft.Json;

namespace Quarv;

public enum EmitType
{
    Workshop = 2, DatabaseBackupRequest = 3, Experience = 4, PassPoints = 5, TimeAttack = 6, Race = 7, JudgedDrive = 8, OnlineTraffic = 9,
    PassGift = 10, PassSkip = 11,
}

/// <summary>A request that waits on the device until the game server has taken it.</summary>
public sealed class EmitQueueElement
{
    [JsonProperty] public EmitType Type { get; private set; }
    [JsonProperty] public object DataToEmit { get; private set; }

    /// <summary>Its key: when it was made, in steps of 100 nanoseconds.</summary>
    [JsonProperty] public long Timestamp { get; internal set; }

    public EmitQueueElement(EmitType type, object dataToEmit, DateTime date) =>
        (Type, DataToEmit, Timestamp) = (type, dataToEmit, date.ToFileTimeUtc());

    [JsonConstructor]
    EmitQueueElement() => DataToEmit = "";
}
