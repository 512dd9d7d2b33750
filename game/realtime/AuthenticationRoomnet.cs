namespace Quarv;

/// The way to the other players.
public static class AuthenticationRoomnet
{
    public const string VERSION = "v0.9.0";

    /// Cities that players can share.
    public static List<string> listOfScenes { get; } = [.. Constants.weatherStringCouple.Values];

    public static bool InOneOfTheRealtimeMaps() => listOfScenes.Contains(Engine.Scenes.Active.Name);

    /// Whether the services can be reached.
    public static bool NetworkOn => API.Socket?.Manager?.IsOpen == true;
}
