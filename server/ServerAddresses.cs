using Newtonsoft.Json;

namespace Quarv.Server;

/// <summary>Where the services of this machine are, as all games of a user read it.</summary>
public sealed record ServerAddresses(int AccountsPort)
{
    public Uri Accounts => new($"ws://127.0.0.1:{AccountsPort}");

    internal static ServerAddresses? Read(string file)
    {
        try { return JsonConvert.DeserializeObject<ServerAddresses>(File.ReadAllText(file)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException) { return null; }
    }

    /// <summary>Whoever reads it at that moment finds the old file or the new one, never a part.</summary>
    internal void Write(string file)
    {
        File.WriteAllText(file + ".new", JsonConvert.SerializeObject(new { AccountsPort }));
        File.Move(file + ".new", file, overwrite: true);
    }
}
