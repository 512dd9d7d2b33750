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
    const float Pause = 2, UntilNextRun = 600;

    static readonly Dictionary<EmitType, Func<string, Task<Response>>> RequestMethodPair = new()
    {
        [EmitType.Workshop] = json => API.EmitCarCustomizationInfo(JsonConvert.DeserializeObject<WorkshopSaveStacktraceRequest>(json)!),
        [EmitType.DatabaseBackupRequest] = json => API.EmitDataBackup(JsonConvert.DeserializeObject<DataBackupRequest>(json)!),
        [EmitType.Experience] = ServerRewards.SendExperience,
        [EmitType.PassPoints] = ServerRewards.SendPassPoints,
        [EmitType.PassGift] = ServerRewards.SendPassGift,
        [EmitType.PassSkip] = ServerRewards.SendPassSkip,
        [EmitType.TimeAttack] = ServerRewards.SendTimeAttack,
        [EmitType.Race] = ServerRewards.SendRace,
        [EmitType.JudgedDrive] = ServerRewards.SendDrive,
        [EmitType.OnlineTraffic] = ServerRewards.SendOnlineDrive,
    };

    /// <summary>Whoever has earned them sends them himself just now.</summary>
    readonly HashSet<long> onTheirWay = [];

    DateTime _lastEmitTime;
    bool _emitterRunning, _again;

    static Dictionary<long, EmitQueueElement> dataToEmit {
        get => ExternalDatabase.Instance.emitQueue; set => ExternalDatabase.Instance.emitQueue = value; }

    double LeftOfRest => _lastEmitTime == default ? 0 : Rest - (DateTime.UtcNow - _lastEmitTime).Duration().TotalSeconds;

    public static void Insert(EmitQueueElement stacktraceDataToEmit)
    {
        Keep(stacktraceDataToEmit);
        Instance?.StartSendingEmits();
    }

    /// <summary>For whoever sends it himself; the outbox does it if he says that he could not.</summary>
    /// <returns>Its key.</returns>
    public static long Hold(EmitQueueElement element)
    {
        long key = Keep(element);
        Instance?.onTheirWay.Add(key);
        return key;
    }

    public static void Release(long key)
    {
        Instance?.onTheirWay.Remove(key);
        Instance?.StartSendingEmits();
    }

    static long Keep(EmitQueueElement element)
    {
        var queue = dataToEmit;
        // Two of the same moment are two.
        while (!queue.TryAdd(element.Timestamp, element)) element.Timestamp++;
        dataToEmit = queue;
        return element.Timestamp;
    }

    public static void Forget(long timestamp)
    {
        Instance?.onTheirWay.Remove(timestamp);
        var queue = dataToEmit;
        if (queue.Remove(timestamp)) dataToEmit = queue;
    }

    public void StartSendingEmits()
    {
        if (!_emitterRunning) Run(Send);
        else _again = true;
    }

    public void DeleteThisElem(long timestamp) => ExternalDatabase.Instance.elemsToDelete = [.. ExternalDatabase.Instance.elemsToDelete, timestamp];

    async Routine Send()
    {
        _emitterRunning = true;
        if (LeftOfRest is > 0 and var left) await Wait.RealSeconds((float)left);
        HashSet<long> tried = [.. ExternalDatabase.Instance.elemsToDelete];
        // What comes in meanwhile is sent, too.
        while (dataToEmit.Values.FirstOrDefault(element => !onTheirWay.Contains(element.Timestamp) && tried.Add(element.Timestamp)) is { } element)
        {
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
        // What was too much for today, for one.
        Cancel(StartSendingEmits);
        if (dataToEmit.Keys.Except(ExternalDatabase.Instance.elemsToDelete).Any()) AfterReal(_again ? Rest : UntilNextRun, StartSendingEmits);
        _again = false;
        Run(DoTheDeletion);
        Database.Instance.Save(false);
    }

    /// <summary>False when the server cannot be reached. What it can't take now stays for the next run and holds up nothing else.</summary>
    async Task<bool> Send(EmitQueueElement element, Func<string, Task<Response>> sender)
    {
        try
        {
            // A fault of the server's own passes; what it refuses it will refuse for ever.
            if (await sender(Utils.ToJson(element.DataToEmit)).OrNone() is not { Status: not Response.SessionOver, Desc: not "server error" })
                return AuthenticationRoomnet.NetworkOn;
        }
        catch (JsonException error) { Log.Warning($"An entry of the outbox cannot be read and is left out: {error.GetType().Name}"); }
        DeleteThisElem(element.Timestamp);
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
        var queue = dataToEmit;
        // Some have had their answer meanwhile.
        foreach (long gone in kept.Keys.Except(queue.Keys).ToList()) kept.Remove(gone);
        foreach (var (timestamp, element) in queue)
            if (!done.Contains(timestamp)) kept[timestamp] = element;
        dataToEmit = kept;
        ExternalDatabase.Instance.elemsToDelete = [.. ExternalDatabase.Instance.elemsToDelete.Except(done)];
    }

    static Dictionary<long, EmitQueueElement> DeletionAsync(string jsonString, List<long> done)
    {
        var queue = Utils.FromJson<Dictionary<long, EmitQueueElement>>(jsonString) ?? [];
        foreach (long timestamp in done) queue.Remove(timestamp);
        return queue;
    }

    protected override void OnStarted()
    {
        World.Paused += _ => Run(DoTheDeletion);
        Run(DoTheDeletion);
    }
}
