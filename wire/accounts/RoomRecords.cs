using Newtonsoft.Json;

namespace Quarv;

/// <summary>Lets a player into the room service for a moment, under his own name and number.</summary>
public class RoomTicketResponse : Response
{
    [JsonProperty("ticket")] public string Ticket { get; set; } = "";

    /// <summary>Of the room service, on the machine of the game server.</summary>
    [JsonProperty("port")] public int Port { get; set; }
}
