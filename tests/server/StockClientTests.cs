using System.Diagnostics;
using Quarv.Wire;

namespace Quarv.Tests;

public class StockClientTests
{
    /// <summary>Other programs speak the protocol as its makers wrote it.</summary>
    [Fact]
    public async Task The_official_client_signs_in_saves_and_hears_a_push()
    {
        string top = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(top, "QuarvDrive.slnx"))) top = Path.GetDirectoryName(top)!;
        string modules = Path.Combine(top, ".cache", "stock-client", "node_modules");
        Assert.True(Directory.Exists(modules), "The official client is missing; ./test installs it.");

        await using var room = new ServerRoom();
        using var stock = Process.Start(new ProcessStartInfo("node",
            [Path.Combine(top, "tests", "server", "stock-client.js"), $"{room.Server.Port}", ServerRoom.Key])
        {
            RedirectStandardOutput = true,
            Environment = { ["NODE_PATH"] = modules },
        })!;
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(5));
            Assert.Equal("""1 new_user {"Name":"ü€"}""", await stock.StandardOutput.ReadLineAsync(patience.Token));
            using var anna = await room.Enter('a', "Anna");
            anna.Tell(FriendEvents.Request, new() { idnumber = "-1", username = "Stock" });
            Assert.Equal("asked by Anna", await stock.StandardOutput.ReadLineAsync(patience.Token));
        }
        finally
        {
            stock.Kill();
            await stock.WaitForExitAsync();
        }
    }
}
