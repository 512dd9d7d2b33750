using _Scripts.API;
using Newtonsoft.Json;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Sends what must reach the game server one day: an element stays on the device, also across restarts, until the server has taken it.
/// </summary>
public sealed class EmitQueueManager : SingletonBehaviour<EmitQueueManager>
{
    const int Rest = 10;
    const float Pause = 2;

    static readonly Dictionary<EmitType, Func<string, Task<Response>>> RequestMethodPair = new()
    {
        [EmitType.Workshop] = json => API.EmitCarCustomizationInfo(JsonConvert.DeserializeObject<WorkshopSaveStacktraceRequest>(json)!),
        [EmitType.DatabaseBackupRequest] = json => API.EmitDataBackup(JsonConvert.DeserializeObject<DataBackupRequest>(json)!),
        [EmitType.Experience] = ServerRewards.SendExperience,
        [EmitType.PassPoints] = ServerRewards.SendPassPoints,
    };

    DateTime _lastEmitTime;
    bool _emitterRunning;

    static Dictionary<long, EmitQueueElement> dataToEmit {
        get => ExternalDatabase.Instance.emitQueue; set => ExternalDatabase.Instance.emitQueue = value; }

    bool IsResting => _lastEmitTime != default && (int)(DateTime.UtcNow - _lastEmitTime).Duration().TotalSeconds < Rest;

    public static void Insert(EmitQueueElement stacktraceDataToEmit)
    {
        var queue = dataToEmit;
        queue[stacktraceDataToEmit.Timestamp] = stacktraceDataToEmit;
        dataToEmit = queue;
        Instance?.StartSendingEmits();
    }

    public void StartSendingEmits()
    {
        if (!_emitterRunning) Run(Send);
    }

    public void DeleteThisElem(long timestamp) => ExternalDatabase.Instance.elemsToDelete = [.. ExternalDatabase.Instance.elemsToDelete, timestamp];

    async Routine Send()
    {
        if (IsResting) return;
        _emitterRunning = true;
        foreach (var element in dataToEmit.Values)
        {
            if (ExternalDatabase.Instance.elemsToDelete.Contains(element.Timestamp)) continue;
            if (!RequestMethodPair.TryGetValue(element.Type, out var sender))
            {
                DeleteThisElem(element.Timestamp);
                continue;
            }
            var sending = Send(element, sender);
            _lastEmitTime = DateTime.UtcNow;
            await Wait.Seconds(Pause);
            if (!await sending) break;
        }
        _emitterRunning = false;
        Run(DoTheDeletion);
        Database.Instance.Save(false);
    }

    /// <summary>False when the server cannot be reached; the element stays for the next run.</summary>
    async Task<bool> Send(EmitQueueElement element, Func<string, Task<Response>> sender)
    {
        if (await sender(Utils.ToJson(element.DataToEmit)).OrNone() is not { } reply) return false;
        if (reply.Success || reply.Desc == "missing_information") DeleteThisElem(element.Timestamp);
        return true;
    }

    async Routine DoTheDeletion()
    {
        await Wait.Frame;
        var done = ExternalDatabase.Instance.elemsToDelete;
        if (done.Count == 0) return;
        string text = QuarvPrefs.GetString("emitQueue", "{}");
        // Backups of whole saves lie in it, so it is read beside the game.
        var kept = await Task.Run(() => DeletionAsync(text, done));
        foreach (var (timestamp, element) in dataToEmit)
            if (!done.Contains(timestamp)) kept[timestamp] = element;
        dataToEmit = kept;
        ExternalDatabase.Instance.elemsToDelete = [.. ExternalDatabase.Instance.elemsToDelete.Except(done)];
    }

    static Dictionary<long, EmitQueueElement> DeletionAsync(string jsonString, List<long> done)
    {
        var queue = JsonConvert.DeserializeObject<Dictionary<long, EmitQueueElement>>(jsonString, Utils.settings) ?? [];
        foreach (long timestamp in done) queue.Remove(timestamp);
        return queue;
    }

    protected override void OnStarted()
    {
        World.Paused += _ => Run(DoTheDeletion);
        Run(DoTheDeletion);
    }
}
