using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The room that the player shares with others, if any.</summary>
public static class Rooms
{
    static RoomClient? Client => RoomSession.Current;

    public static bool Inside => Client?.State == RoomState.InRoom;

    /// <summary>Whether this player decides what all of the room share.</summary>
    public static bool IsMaster => Inside && Client!.IsMaster;

    /// <summary>What the others say waits while a scene changes.</summary>
    public static bool Paused
    {
        get => Client?.Paused ?? field;
        set
        {
            field = value;
            if (Client is { } client) client.Paused = value;
        }
    }

    /// <summary>Changes the scene; the others' messages wait until its mode is there to hear them.</summary>
    public static SceneLoad LoadLevel(string scene)
    {
        Paused = Inside;
        return Scenes.Load(scene);
    }

    /// <summary>Whether the shared city is open, so that whoever enters goes straight there.</summary>
    public static bool IsUnderWay => Inside && Client!.Properties.Get<int>(RoomKeys.Status) == (int)GameStatus.Ingame;

    /// <summary>Whether friends can come along.</summary>
    public static bool IsFreeRide => Inside && Client!.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime;

    /// <summary>A free ride that has not begun ends for all when its master goes.</summary>
    public static bool EndsWithMe => IsMaster && !IsUnderWay && IsFreeRide;

    /// <summary>Others are with him, or may be sent to him at any moment: nothing leads him out of the menu unawares.</summary>
    public static bool IsAwaited => Inside || MatchmakingSystem.Instance is { startedRoomSearch: true } || RankedMatching.Instance is { IsSearching: true };

    /// <summary>Back to driving alone.</summary>
    public static void Leave()
    {
        // The service's answer would wait with all else.
        Paused = false;
        if (EndsWithMe)
        {
            Client!.SetOptions(open: false, visible: false, Client.Options.Size);
            Client.Raise(RoomScreenEvents.RoomLeft);
        }
        Client?.Leave();
        ModeManager.Played = ModeManager.Alone;
        ModeManager.type = ModeType.OfflineFree;
    }

    /// <summary>Whether an object is the player's own. What no room knows is his, too.</summary>
    public static bool Owns(SceneObject thing) => ViewOf(thing)?.IsMine ?? true;

    public static RoomView? ViewOf(SceneObject thing)
    {
        for (var at = thing; at is not null; at = at.Parent)
            if (at.Get<RoomObject>() is { } known)
                return known.View;
        return null;
    }
}

/// <summary>Ties a scene object to what all players of the room know it by.</summary>
public sealed class RoomObject(RoomView view) : Component
{
    public RoomView View => view;

    protected override void OnDestroyed()
    {
        if (view.IsMine && Rooms.Inside) RoomSession.Current?.Destroy(view);
    }
}
