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

    /// <summary>Some car of this game, whatever he says.</summary>
    public string Car => player.Get<string>("carName") is { } car && GameConfigs.Cars.Contains(car) ? car : Database.StarterCar;

    public bool IsFriend { get; } = ExternalDatabase.Instance.QVFriendIds.Contains(player.Get<string>("idnumber") ?? "");
    public bool IsAsked => SearchAddPlayer.sendeds.Contains(IdNumber);
}
