using Newtonsoft.Json;

namespace Quarv;

/// Lets a player into the room service for a moment, under his own name and number.
public class RoomTicketResponse : Response
{
    [JsonProperty("ticket")] public string Ticket { get; set; } = "";

    /// Of the room service, on the machine of the game server.
    [JsonProperty("port")] public int Port { get; set; }
}
