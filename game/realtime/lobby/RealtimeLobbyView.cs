using Quarv.Engine;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>Names for rooms, and a colour for each player in one.</summary>
public static class RealtimeLobbyView
{
    const string ownInfo = "'s Room", Colour = "ColorInfo";

    /// <summary>Somebody who copies every colour of another must not make him talk without end.</summary>
    static readonly Allowance repaints = new(0.2, 5);

    /// <summary>The colour that the player has taken last. The room tells it a moment later.</summary>
    static string? taken;

    static int roomNameIndex;

    /// <summary>Names are counted anew for each connection.</summary>
    static RoomClient? counted;

    /// <summary>The list as it was last seen: in a room the service sends none.</summary>
    public static IReadOnlyCollection<RoomListing> roomInfos { get; private set; } = [];

    static RoomClient Client => RoomSession.Instance.Client;

    public static IReadOnlyCollection<RoomListing> ReadRooms() =>
        Client.State == RoomState.Lobby ? roomInfos = [.. Client.Rooms.Values] : roomInfos;

    /// <summary>One that no listed room has.</summary>
    public static string GiveRoomName()
    {
        if (counted != Client) (counted, roomNameIndex) = (Client, 0);
        while (true)
        {
            string name = Client.Name + (roomNameIndex > 0 ? $"{roomNameIndex}" : "") + ownInfo;
            if (ReadRooms().All(room => room.Name != name)) return name;
            roomNameIndex++;
        }
    }

    /// <summary>After a refusal: a room that is not listed has the last name.</summary>
    public static string GiveNextRoomName()
    {
        roomNameIndex++;
        return GiveRoomName();
    }

    /// <summary>The first colour that nobody else in the room has; the first of all when there are more players than colours.</summary>
    public static string GetAvailableColor()
    {
        // His own comes along from the room before.
        HashSet<string?> tempColors = [.. Client.Players.Where(player => player != Client.Me).Select(player => player.Get<string>(Colour))];
        return PlayerManager.pColors.Keys.FirstOrDefault(colour => !tempColors.Contains(colour)) ?? "1";
    }

    /// <summary>Takes a colour, and shows the others what tags and maps need.</summary>
    public static void SetMinimapColor()
    {
        taken = GetAvailableColor();
        Client.SetMe(new(VxPlayerData.Signs()) { [Colour] = taken });
        Client.Flush();
    }

    public static void KeepOwnColor(RoomPlayer _, IReadOnlyDictionary<string, object?> changed)
    {
        if (changed.ContainsKey(Colour)) KeepOwnColor();
    }

    /// <summary>Of two who took one colour at once, the later one takes the next.</summary>
    public static void KeepOwnColor()
    {
        // Until the last choice is heard, each word of the others would be answered with one more.
        if (Client.Me is not { } me || me.Get<string>(Colour) is not { } own || own != taken) return;
        // While a scene loads, the own choice may be heard after that of the other.
        if (Client.Players.Exists(other => other.Actor < me.Actor && other.Get<string>(Colour) == own)
            && Client.Players.Count <= PlayerManager.pColors.Count && repaints.Take()) SetMinimapColor();
    }
}
