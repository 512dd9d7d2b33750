using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Lets a newcomer of a shared city see the lights as the master does. Afterwards each plays his own.</summary>
public sealed class OnlineTrafficSystemController : SingletonBehaviour<OnlineTrafficSystemController>
{
    /// <summary>What the log says of a question that was sent.</summary>
    public const string Asked = "Master'a Bilgi gönderildi.";

    const float AnswersAfter = 1;

    /// <summary>Holds all lights of the scene.</summary>
    public SceneObject? trafficLight { get => field.Live(); set; }
    public List<OTLGroup> OTLGroupInfo = [];
    public List<OTLGroupBase> OtlGroupBaseInfo = [];

    public static OnlineTrafficSystemController? instance => Instance;

    static bool InTrafficMode => ModeManager.Played == ModeManager.Traffic;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this || RoomSession.Current is not { } room) return;
        room.On(CityEvents.LightsAsked, (sender, _) => { if (!InTrafficMode) ConnectInfoToMasterListener(sender.Actor); });
        room.On(CityEvents.Lights, (sender, content) => { if (!InTrafficMode && sender == room.Master) SetOTLInfo(content); });
    }

    /// <summary>The master's lights begin with the phases they were made with.</summary>
    public void SetupTL()
    {
        foreach (var sub in OTLGroupInfo.SelectMany(group => group.OTLSubInfo))
            if (sub.light is { } light) light.isFirst = false;
        trafficLight?.Active = true;
    }

    public void SendConnectInfoToMaster()
    {
        RoomSession.Current?.Raise(CityEvents.LightsAsked);
        Log.Error(Asked);
    }

    public void ConnectInfoToMasterListener(int senderID)
    {
        Log.Info($"mastera bilgi geldi {senderID}");
        if (Rooms.IsMaster && RoomSession.Current!.Me!.Actor != senderID) Run(SendInfo(senderID));
    }

    public async Routine SendInfo(int player)
    {
        await Wait.RealSeconds(AnswersAfter);
        GetInfo();
        GetOTLInfo(player);
    }

    public void GetInfo()
    {
        GetReferenceInBaseInfo();
        foreach (var (group, told) in OTLGroupInfo.Zip(OtlGroupBaseInfo))
            foreach (var (sub, entry) in group.OTLSubInfo.Zip(told.OTLBase))
                if (sub.light is { } light)
                {
                    entry.OTLIndex = sub.OTLIndex = light.lightToPlay;
                    entry.OTLRemainingTime = sub.OTLRemainingTime = light.remainingTime;
                }
    }

    public void GetOTLInfo(int pl)
    {
        if (RoomSession.Current is not { } room || room.Players.Find(player => player.Actor == pl) is not { } asking) return;
        room.RaiseTo(asking, CityEvents.Lights, OtlGroupBaseInfo.ToJson(), (float)room.Clock);
        Log.Info("Bilgi gönderildi.");
    }

    public void SetOTLInfo(object?[] data)
    {
        if (data is not [string text, float sent] || !float.IsFinite(sent) || Utils.FromOthers<List<OTLGroupBase?>>(text) is not { } told) return;
        float now = (float)RoomSession.Current!.Clock;
        Log.Info($"Lights of {told.Count} groups, sent at {sent}, here at {now}");
        OtlGroupBaseInfo = [.. told.Select(group => group ?? new())];
        trafficLight?.Active = true;
        foreach (var (group, entries) in OTLGroupInfo.Zip(OtlGroupBaseInfo))
            foreach (var (sub, entry) in group.OTLSubInfo.Zip(entries.OTLBase ?? []))
                if (sub.light is { } light && entry is { OTLIndex: >= 0 } && entry.OTLIndex < light.lights.Count
                    && float.IsFinite(entry.OTLRemainingTime))
                    light.GetLightInfoToMasterClient(entry.OTLIndex, entry.OTLRemainingTime, sent, now);
    }

    /// <summary>Makes room for what is told of each light.</summary>
    public void GetReferenceInBaseInfo() =>
        OtlGroupBaseInfo = [.. OTLGroupInfo.Select(group => new OTLGroupBase { OTLBase = [.. group.OTLSubInfo.Select(_ => new OTLBase())] })];
}
