using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>On every car of a shared city: speaks for its driver in a drag race, and hears the other one.</summary>
public sealed class DragRaceCar : Component
{
    RoomView view = null!;

    /// <summary>Its driver has asked somebody, or races.</summary>
    public bool isRequestPlayer;

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object)!;
        foreach (var call in (RoomCall[])[CarCalls.RaceRequest, CarCalls.RaceAnswer, CarCalls.RaceStart, CarCalls.RaceFinish, CarCalls.RaceQuit])
            view.On(call, Hear);
    }

    void Hear(RoomPlayer sender, object?[] content)
    {
        if (content is not [string json] || Utils.FromOthers<DragRaceRPCInfo>(json) is not { } info) Log.Warning("GetInfo null!!");
        // Nobody speaks for two others.
        else if (info.IsOf(sender.Name)) DragRaceTest.instance?.DragRaceRPCListener(info, sender);
    }

    public void SendRaceRequest(string requestPlayerName)
    {
        if (!view.IsMine || isRequestPlayer || DragRaceTest.instance is not { isPlaying: false, loadUI: false } || !PlayerManagerInGame.IsSlow) return;
        isRequestPlayer = true;
        Send(CarCalls.RaceRequest, new()
        {
            sendRequestPlayerID = RoomSession.Instance.Client.Name, receivePlayerID = requestPlayerName,
            sendRequestPlayerTitle = Title, sendRequestPlayerLevel = Level, sendRequestPlayerBadge = Database.Instance.PlayerBadgeData,
        });
    }

    public void SendRaceRequestAnswer(DragRaceRPCInfo info, bool answer) => Send(CarCalls.RaceAnswer, new()
    {
        sendRequestPlayerID = info.sendRequestPlayerID, sendRequestPlayerTitle = info.sendRequestPlayerTitle,
        sendRequestPlayerLevel = info.sendRequestPlayerLevel, sendRequestPlayerBadge = info.sendRequestPlayerBadge,
        receivePlayerID = info.receivePlayerID, receivePlayerTitle = Title, receivePlayerLevel = Level,
        receivePlayerBadge = Database.Instance.PlayerBadgeData, rpcType = DragRaceRPCType.RaceRequestAnswer, requestAnswer = answer,
    });

    public void SendRaceStart(DragRaceRPCInfo info)
    {
        info.rpcType = DragRaceRPCType.RaceStart;
        info.dragRaceStartTimer = (float)(RoomSession.Instance.Client.Clock + DragRaceTest.Lead);
        Send(CarCalls.RaceStart, info);
    }

    public void SendRaceFinish(DragRaceRPCInfo info) => Send(CarCalls.RaceFinish, info);
    public void SendRaceQuit(DragRaceRPCInfo info) => Send(CarCalls.RaceQuit, info);

    static VXReputationType Title => VXReputationInfo.GetReputationInfo(Database.Instance.ReputationPoint).reputationType;
    static string Level => $"{PlayerLevel.Instance?.CalculateLevel(Database.Instance.Xp) ?? 1}";

    void Send(RoomCall call, DragRaceRPCInfo info)
    {
        if (view.IsMine) view.Call(call, info.ToJson());
    }
}
