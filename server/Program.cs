using System.Net;
using System.Runtime.InteropServices;

namespace Quarv.Server;

/// <summary>Runs the services alone, for games on other machines.</summary>
public static class Program
{
    const int UsualPort = 1111, UsualRoomPort = 1112;
    const string KeySetting = "QUARV_KEY", Help = "Usage: [--listen ADDRESS] [--port NUMBER] [--room-port NUMBER] [--data FOLDER]";

    static readonly TimeSpan aMinute = TimeSpan.FromMinutes(1);

    public static async Task<int> Main(string[] words)
    {
        var address = IPAddress.Loopback;
        int port = UsualPort, roomPort = UsualRoomPort;
        string folder = "server-data";
        for (int i = 0; i < words.Length; i += 2)
        {
            string value = i + 1 < words.Length ? words[i + 1] : "";
            bool known = words[i] switch
            {
                "--listen" => IPAddress.TryParse(value, out address!),
                "--port" => int.TryParse(value, out port) && port is >= 0 and <= 65535,
                "--room-port" => int.TryParse(value, out roomPort) && roomPort is >= 0 and <= 65535,
                "--data" => (folder = value) != "",
                _ => false,
            };
            if (!known) return Complain($"'{words[i]} {value}' is not understood.\n{Help}");
        }
        string? key = Environment.GetEnvironmentVariable(KeySetting);
        if (string.IsNullOrEmpty(key)) key = SharedKey.Of(folder);
        else if (!IPAddress.IsLoopback(address) && !SharedKey.IsSafe(key))
            return Complain($"{KeySetting} has to be 16 digits that nobody guesses. Without it the server makes a key and tells it.");

        bool? begun = Store.Begin(folder, OwnFolder.OfGames);
        if (begun != false) Tell(begun == true ? "League, clans and friends of the games on this machine are here, too."
            : "League, clans and friends of the games on this machine can't be read: the server begins without them.");

        var ended = new TaskCompletionSource();
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            ended.TrySetResult();
        }
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        await using var servers = new ServerPair(folder, key) { Log = Tell, Failed = why => Complain(why) };
        try
        {
            var addresses = await servers.Start(address, port, roomPort);
            Tell($"Listening on {address}: rooms from UDP port {roomPort}, accounts on TCP port {addresses.AccountsPort}");
            Tell($"Games join with {KeySetting}={key}");
        }
        catch (IOException error)
        {
            return Complain(error.Message);
        }
        using var tidy = new Timer(_ => servers.Tidy(), null, aMinute, aMinute);
        await ended.Task;
        return 0;
    }

    static int Complain(string why)
    {
        Tell(Console.Error, why);
        return 2;
    }

    static void Tell(string what) => Tell(Console.Out, what);

    static void Tell(TextWriter terminal, string what)
    {
        try { terminal.WriteLine(what); }
        catch (IOException) { /* Whoever started it has left the terminal since, or his disk is full: the players play on. */ }
    }
}
