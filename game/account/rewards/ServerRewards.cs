using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv;

/// <summary>Experience and season points, which the game server keeps. What it cannot take now waits in the outbox, and counts once.</summary>
public static class ServerRewards
{
    public static void GiveExperience(int xp) =>
        _ = Give(new QuizResultRequest(xp, 0, Database.Instance.Username) { rewardKey = NewKey() }, EmitType.Experience, Send);

    public static void GivePassPoints(int points) =>
        _ = Give(new PassCompleteMissionRequest(points) { rewardKey = NewKey() }, EmitType.PassPoints, Send);

    static string NewKey() => Guid.NewGuid().ToString("N");

    /// <summary>It lies in the outbox before it is sent: whoever saves now has it.</summary>
    static async Task Give<T>(T request, EmitType type, Func<T, Task<Response>> send) where T : Request
    {
        long waiting = EmitQueueManager.Keep(new(type, request, DateTime.UtcNow));
        if (await send(request).OrNone() is null) EmitQueueManager.Instance?.StartSendingEmits();
        else EmitQueueManager.Forget(waiting);
    }

    public static Task<Response> SendExperience(string json) => Send(JsonConvert.DeserializeObject<QuizResultRequest>(json)!);
    public static Task<Response> SendPassPoints(string json) => Send(JsonConvert.DeserializeObject<PassCompleteMissionRequest>(json)!);

    static async Task<Response> Send(QuizResultRequest request)
    {
        var reply = await API.EmitQuizResult(request);
        // The server knows the last save only; what was earned since stays.
        if (reply.Success && reply.xp > Database.Instance.Xp)
        {
            Database.Instance.Xp = reply.xp;
            Database.Instance.Save(true);
        }
        return Later(reply);
    }

    static async Task<Response> Send(PassCompleteMissionRequest request) => Later(await API.EmitPassCompleteMission(request));

    /// <summary>Too many at once are not lost: they wait as if nobody had answered.</summary>
    static Response Later(Response reply) => reply.code == ResultEvents.TooSoon ? throw new APIException(RequestMethod.Socket, new InvalidOperationException(reply.Desc)) : reply;
}
