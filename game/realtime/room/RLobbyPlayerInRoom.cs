using Quarv.Engine;

namespace Quarv;

/// <summary>Another member of a room, as he shows himself. What others say of themselves is taken only where it makes sense.</summary>
public sealed class RLobbyPlayerInRoom(RoomPlayer player)
{
    readonly VxPlayerData card = player.Get<string>("data") is { Length: > 0 } data && Utils.FromOthers<VxPlayerData>(data) is { } read ? read : new();

    public RoomPlayer Player => player;
    public string Name => player.Name;
    public string IdNumber => player.Get<string>("idnumber") ?? "";
    public string Icon => card.icon ?? "";
    public int Level => Math.Clamp(card.level, 1, PlayerLevel.Highest);
    public bool IsClub => player.Get<bool>("issub");
    public CarProperty? Look => card.carProperty;

    public string Car => CarOf(player);

    /// <summary>Some car of this game, whatever he says. Who waits for a race tells its number.</summary>
    public static string CarOf(RoomPlayer player) => player.Get<string>("carName") is not { } car ? Database.StarterCar : GameConfigs.Cars.Contains(car) ? car
        : int.TryParse(car, out int number) && number >= 0 && number < GameConfigs.Cars.Count ? GameConfigs.Cars[number] : Database.StarterCar;

    public bool IsFriend => QVClientCallbacks.IsFriend(player.Get<string>("idnumber") ?? "");
    public bool IsAsked => SearchAddPlayer.sendeds.Contains(IdNumber);
}
