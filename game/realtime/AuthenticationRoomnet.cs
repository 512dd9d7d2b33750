namespace Quarv;

/// The way to the other players.
public static class AuthenticationRoomnet
{
    public const string VERSION = "v0.9.0";

    /// Whether the services can be reached.
    public static bool NetworkOn => API.Socket?.Manager?.IsOpen == true;
}
