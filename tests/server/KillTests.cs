using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class KillTests : IDisposable
{
    const int Rounds = 6, Players = 16;

    readonly string folder = Directory.CreateTempSubdirectory("killed").FullName;
    readonly int[] acknowledged = new int[Players];

    /// <summary>A real process, ended without a word in the middle of its work.</summary>
    [Fact]
    public async Task What_the_server_acknowledged_survives_its_death()
    {
        for (int round = 0; round <= Rounds; round++)
        {
            using var server = Start(out int port);
            try
            {
                var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(index => Player.Enter(port, index.ToString("x32"))));
                for (int i = 0; i < Players; i++)
                {
                    int number = acknowledged[i];
                    var kept = await players[i].GetUser();
                    Assert.True(kept.LastSaveNo >= number, $"Save {number} is lost, {kept.LastSaveNo} is there.");
                    if (number > 0) Assert.Equal(Content(kept.LastSaveNo), kept.Data);
                    acknowledged[i] = kept.LastSaveNo;
                }
                if (round == Rounds) break;
                int[] before = [.. acknowledged];
                Task[] saving = [.. players.Select(SaveOn)];
                // In the middle of their work, however slow the machine is.
                for (int i = 0; i < 6000 && Enumerable.Range(0, Players).Any(player => acknowledged[player] == before[player]); i++) await Task.Delay(10);
                await Task.Delay(40 * round);
                server.Kill();
                await Task.WhenAll(saving);
                foreach (var player in players) player.Dispose();
            }
            finally
            {
                server.Kill();
                await server.WaitForExitAsync();
            }
        }
        Assert.All(acknowledged, number => Assert.True(number > Rounds));
    }

    [Fact]
    public async Task Players_get_into_rooms_after_the_machine_has_slept()
    {
        int port;
        using (var free = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0))) port = ((IPEndPoint)free.Client.LocalEndPoint!).Port;
        using var server = Start(out _, port);
        try
        {
            foreach (string signal in (string[])["-STOP", "-CONT"])
            {
                using var kill = Process.Start("bash", ["-c", $"kill {signal} {server.Id}"]);
                await kill.WaitForExitAsync();
                await Task.Delay(300);
            }
            using var link = new UdpLink(() => new(IPAddress.Loopback, port));
            string? answer = null;
            link.Closed += why => answer = why;
            link.Open("stranger"u8);
            for (; answer == null; await Task.Delay(10)) link.Poll();
            Assert.Equal("refused", answer);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
    }

    /// <summary>Its terminal is gone, or its log lies on a full disk.</summary>
    [Fact]
    public async Task Players_play_on_when_nobody_can_read_what_the_server_tells()
    {
        int port;
        using (TcpListener free = new(IPAddress.Loopback, 0))
        {
            free.Start();
            port = ((IPEndPoint)free.LocalEndpoint).Port;
        }
        using var server = Process.Start(new ProcessStartInfo("bash",
            ["-c", $"exec dotnet '{typeof(AccountServer).Assembly.Location}' --port {port} --room-port 0 --data '{folder}' > /dev/full 2>&1"])
            { Environment = { ["QUARV_KEY"] = ServerRoom.Key, ["QUARV_SERVERS"] = folder } })!;
        try
        {
            using var player = await Player.Enter(port, new('a', 32));
            Assert.True((await player.Ask(BoardEvents.CarSalesPoint, new("golf"))).Success);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
    }

    [Fact]
    public async Task Whoever_runs_the_server_reads_which_key_games_need()
    {
        using var server = Start(out _);
        try { Assert.EndsWith(ServerRoom.Key, await server.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromMinutes(5))); }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
    }

    async Task SaveOn(Player player, int index)
    {
        try
        {
            while (true)
            {
                int next = acknowledged[index] + 1;
                if ((await player.Save(next, Content(next))).Success) acknowledged[index] = next;
            }
        }
        catch (AnswerLost) { /* The server is gone. */ }
    }

    static string Content(int number) => $$"""{"Cash":{{number}},"Notes":"{{new string('n', number % 20 * 500)}}"}""";

    Process Start(out int port, int roomPort = 0)
    {
        var process = Process.Start(new ProcessStartInfo("dotnet",
            [typeof(AccountServer).Assembly.Location, "--port", "0", "--room-port", $"{roomPort}", "--data", folder])
        {
            RedirectStandardOutput = true,
            // It would begin with what other games on this machine have.
            Environment = { ["QUARV_KEY"] = ServerRoom.Key, ["QUARV_SERVERS"] = folder },
        })!;
        string line = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server did not start.");
        port = int.Parse(line[(line.LastIndexOf(' ') + 1)..]);
        return process;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
