namespace Quarv;

/// <summary>The way to the other players.</summary>
public static class AuthenticationRoomnet
{
    public const string VERSION = "v0.9.0";

    /// <summary>Cities that players can share.</summary>
    public static List<string> listOfScenes { get; } = [.. Constants.weatherStringCouple.Values];

    public static bool InOneOfTheRealtimeMaps() => listOfScenes.Contains(Engine.Scenes.Active.Name);

    /// <summary>Whether the services can be reached.</summary>
    public static bool NetworkOn => API.Socket?.Manager?.IsOpen == true;
}
