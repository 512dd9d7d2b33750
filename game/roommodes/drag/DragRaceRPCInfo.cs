using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

namespace Quarv;

/// <summary>What one driver tells the other. The numbers travel.</summary>
public enum DragRaceRPCType { RaceRequest, RaceRequestAnswer, RaceStart, RaceFinish, RaceQuit, FinishTime }

/// <summary>A drag race between two of a room, as both know it: who asked, who was asked, and how each has done.</summary>
public sealed class DragRaceRPCInfo
{
    /// <summary>Names in the room.</summary>
    public string sendRequestPlayerID = "", receivePlayerID = "";

    public VXReputationType sendRequestPlayerTitle, receivePlayerTitle;
    public string sendRequestPlayerLevel = "", receivePlayerLevel = "";
    public DragRaceRPCType rpcType;
    public bool requestAnswer;

    /// <summary>By the room's clock.</summary>
    public float dragRaceStartTimer;

    /// <summary>Seconds from the start to the line.</summary>
    public float sendRequestPlayerFinishTime = float.MaxValue, receivePlayerFinishTime = float.MaxValue;

    /// <summary>km/h at the line.</summary>
    public float sendFinishSpeed, receiveFinishSpeed;

    public bool sendRequestFinished, receivePlayerFinished;
    public PlayerBadgeSaveData? receivePlayerBadge, sendRequestPlayerBadge;

    public bool IsOf(string name) => name == sendRequestPlayerID || name == receivePlayerID;
}
