using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Takes the player into a city that others drive in, too.</summary>
public static class FreeRide
{
    public const int Places = 6;

    static readonly string[] listed = ["Map", "Mode", "Password", "Status", "YetiInRoom", "IsPolice", "IsVipRoom", "DName", "DayNightValue"];

    /// <summary>Any open ride on this map, or a new one. False when the others cannot be reached.</summary>
    public static async Task<bool> Enter(Weather map)
    {
        if (!await RoomSession.Instance.Connect()) return false;
        var client = RoomSession.Instance.Client;
        client.SetMe(VxPlayerData.Card());
        var done = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        void Joined(bool created)
        {
            // The others' cars wait until there is a street for them.
            client.Paused = true;
            done.TrySetResult(true);
        }
        void Refused(RoomCode asked, string why)
        {
            if (asked == RoomCode.JoinRandom) Create(client, map);
            else done.TrySetResult(false);
        }
        void Lost(string why) => done.TrySetResult(false);
        client.Joined += Joined;
        client.Refused += Refused;
        client.Disconnected += Lost;
        client.JoinRandom("", Places, [new("Mode", Compare.Equal, 0), new("Password", Compare.Equal, ""), new("Status", Compare.Equal, 1),
            new("Map", Compare.Equal, (int)map)]);
        bool joined = await done.Task;
        client.Joined -= Joined;
        client.Refused -= Refused;
        client.Disconnected -= Lost;
        if (!joined) return false;
        Prefstore.SetString("currentMode", "onlineGameplay");
        ModeManager.type = ModeType.Online;
        return true;
    }

    static void Create(RoomClient client, Weather map) => client.Create("", new(Places, Listed: listed), new()
    {
        ["Map"] = (int)map, ["Mode"] = 0, ["Password"] = "", ["Status"] = 1, ["Scene"] = 0, ["YetiInRoom"] = false, ["IsPolice"] = true,
        ["IsVipRoom"] = false, ["DName"] = Database.Instance.Username,
        ["DayNightValue"] = map is Weather.Night or Weather.EldergateNight or Weather.SFNight ? 1 : 0,
    });

    /// <summary>Back to driving alone.</summary>
    public static void Leave()
    {
        RoomSession.Current?.Leave();
        Prefstore.SetString("currentMode", "offlineGameplay");
        ModeManager.type = ModeType.OfflineFree;
    }
}
