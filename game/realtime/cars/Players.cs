using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>One car of a shared scene, and whose it is.</summary>
public sealed class PlayerInfo(SceneObject car, string name, int view)
{
    public SceneObject? playerObj => car.Live();
    public string playerName => name;

    /// <summary>Of the car's view.</summary>
    public int id => view;

    /// <summary>His number in the room.</summary>
    public int Actor => ViewIds.ActorOf(view);
}

public static class Players
{
    public static List<PlayerInfo> All { get; } = [];

    /// <summary>Names can be alike, so the proven number tells.</summary>
    public static bool IsGameMaster(RoomPlayer player) =>
        player.Get<string>("idnumber") is { Length: > 0 } number && ExternalDatabase.Instance.GameMasters.Contains(number);

    public static PlayerInfo? Find(int view) => All.Find(player => player.id == view && player.playerObj is not null);
    public static PlayerInfo? Find(string name) => All.Find(player => player.playerName == name && player.playerObj is not null);

    /// <summary>The car of a player, by his number in the room.</summary>
    public static SceneObject? CarOf(int actor) => All.Find(player => player.Actor == actor && player.playerObj is not null)?.playerObj;
}
