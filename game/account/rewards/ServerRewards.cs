using Newtonsoft.Json;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>Experience and season points, which the game server keeps. What it cannot take now waits in the outbox, and counts once.</summary>
public static class ServerRewards
{
    /// <param name="gold">Only a quiz brings any.</param>
    /// <returns>None when it comes later.</returns>
    public static Task<Response?> GiveExperience(int xp, int gold = 0) =>
        Give(new QuizResultRequest(xp, gold, Database.Instance.Username) { rewardKey = NewKey() }, EmitType.Experience, Send);

    public static void GivePassPoints(int points) =>
        _ = Give(new PassCompleteMissionRequest(points) { rewardKey = NewKey() }, EmitType.PassPoints, Send);

    public static void ClaimPassGift(string giftId, bool isGold) =>
        _ = Give(new RedeemPassGiftRequest(giftId, isGold), EmitType.PassGift, API.EmitRedeemPassGift);

    /// <summary>The gold is taken with the answer, however late it comes.</summary>
    public static Task<Response?> SkipPassLevel(int points, int price) =>
        Give(new PassSkipRequest(points, price) { rewardKey = NewKey() }, EmitType.PassSkip, Send);

    public static bool IsSkipOnItsWay => ExternalDatabase.Instance.emitQueue.Any(waits => waits.Value.Type == EmitType.PassSkip);

    /// <summary>A level that was won. The answer has the new total.</summary>
    public static Task<Response?> GiveTimeAttack(int level) =>
        Give(new TimeAttackResultRequest(level) { rewardKey = NewKey() }, EmitType.TimeAttack, request => Send(request, API.EmitTimeAttackResult));

    public static Task<Response?> GiveRace(int level) =>
        Give(new TimeAttackResultRequest(level) { rewardKey = NewKey() }, EmitType.Race, request => Send(request, API.EmitRaceResult));

    public static Task<Response?> GiveDrive(TrafficResultRequest drive)
    {
        drive.rewardKey = NewKey();
        return Give(drive, EmitType.JudgedDrive, request => Send(request, API.EmitTrafficResult));
    }

    /// <summary>A race through the traffic.</summary>
    public static Task<Response?> GiveOnlineDrive(OTDResultRequest drive)
    {
        drive.rewardKey = NewKey();
        return Give(drive, EmitType.OnlineTraffic, request => Send(request, API.EmitOTDResult));
    }

    static string NewKey() => Guid.NewGuid().ToString("N");

    /// <summary>It lies in the outbox before it is sent, and on the disk when the frame ends.</summary>
    static async Task<Response?> Give<T>(T request, EmitType type, Func<T, Task<Response>> send) where T : Request
    {
        long waiting = EmitQueueManager.Hold(new(type, request, DateTime.UtcNow));
        LateSave.Write();
        var reply = await send(request).OrNone();
        if (reply is null) EmitQueueManager.Release(waiting);
        else EmitQueueManager.Forget(waiting);
        return reply;
    }

    public static Task<Response> SendExperience(string json) => Send(JsonConvert.DeserializeObject<QuizResultRequest>(json)!);
    public static Task<Response> SendPassPoints(string json) => Send(JsonConvert.DeserializeObject<PassCompleteMissionRequest>(json)!);
    public static Task<Response> SendPassGift(string json) => API.EmitRedeemPassGift(JsonConvert.DeserializeObject<RedeemPassGiftRequest>(json)!);
    public static Task<Response> SendPassSkip(string json) => Send(JsonConvert.DeserializeObject<PassSkipRequest>(json)!);

    public static Task<Response> SendTimeAttack(string json) => Send(JsonConvert.DeserializeObject<TimeAttackResultRequest>(json)!, API.EmitTimeAttackResult);
    public static Task<Response> SendRace(string json) => Send(JsonConvert.DeserializeObject<TimeAttackResultRequest>(json)!, API.EmitRaceResult);
    public static Task<Response> SendDrive(string json) => Send(JsonConvert.DeserializeObject<TrafficResultRequest>(json)!, API.EmitTrafficResult);

    public static Task<Response> SendOnlineDrive(string json) => Send(JsonConvert.DeserializeObject<OTDResultRequest>(json)!, API.EmitOTDResult);

    static async Task<Response> Send<T>(T level, Func<T, Task<TrafficResultResponse>> ask)
    {
        // The answer is a new total, made from the last save that the server has.
        PlayerManager.SaveUserData();
        var reply = await ask(level);
        if (reply.Success && reply.xp > Database.Instance.Xp)
        {
            Database.Instance.Xp = reply.xp;
            LateSave.Write();
        }
        return Later(reply);
    }

    static async Task<Response> Send(QuizResultRequest request)
    {
        var save = Database.Instance;
        // An earlier server answers only with new totals, made from the last save that it has.
        if (request.gold > 0) PlayerManager.SaveUserData();
        int before = save.Gold;
        var reply = await API.EmitQuizResult(request);
        int gold = reply.Success ? Math.Clamp(reply.goldWon ?? reply.gold - before, 0, request.gold) : 0;
        // What was earned or spent since stays.
        if (reply.Success && (reply.xp > save.Xp || gold > 0))
        {
            save.Xp = Math.Max(save.Xp, reply.xp);
            save.Gold += gold;
            save.QuizWinLimit += gold;
            // By then the outbox has let go of it, too: otherwise a game that is killed would ask for the gold again.
            LateSave.Write();
        }
        return Later(reply);
    }

    static async Task<Response> Send(PassCompleteMissionRequest request)
    {
        var reply = await API.EmitPassCompleteMission(request);
        if (reply.Success) PassBaseInfos.TakePoints(reply.points);
        return Later(reply);
    }

    static async Task<Response> Send(PassSkipRequest request)
    {
        var reply = await Send((PassCompleteMissionRequest)request);
        if (!reply.Success) return reply;
        Database.Instance.Gold -= Math.Min(Database.Instance.Gold, request.price);
        LateSave.Write();
        return reply;
    }

    /// <summary>Too many at once are not lost: they wait as if nobody had answered.</summary>
    static Response Later(Response reply) => reply.code == ResultEvents.TooSoon ? throw new APIException(RequestMethod.Socket, new InvalidOperationException(reply.Desc)) : reply;
}
