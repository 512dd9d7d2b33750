using Quarv.Engine;

namespace Quarv;

/// <summary>What the card of somebody in the hall shows. Others say what they like, so a wrong picture gives way to the first one.</summary>
public sealed record ParkMeetingPData(string pname, string icon, string xp, string car, bool genclub, int carMat, bool Ready = false)
{
    const int LongestNumber = 9;

    public static ParkMeetingPData Of(RoomPlayer player) => new(player.Name, IconOf(player.Get<string>("iconName")), NumberOf(player.Get<string>("xp")),
        RLobbyPlayerInRoom.CarOf(player), player.Get<bool>("issub"), player.Get<int>("carMat"));

    public static string IconOf(string? icon) => icon is not null && GameConfigs.GetIconID(icon) >= 0 ? icon : "0";

    static string NumberOf(string? xp) => xp is { Length: > 0 and <= LongestNumber } && xp.All(char.IsAsciiDigit) ? xp : "0";
}
