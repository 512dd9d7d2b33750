using System.Diagnostics;

namespace Quarv.Tests;

public sealed class KilledSaveTests : WorldTest
{
    const int Rounds = 8;

    readonly string folder = Directory.CreateTempSubdirectory("killed-save").FullName;

    public override void Dispose()
    {
        Prefstore.Store = new();
        Directory.Delete(folder, true);
        base.Dispose();
    }

    /// <summary>A real process, ended without a word in the middle of its work.</summary>
    [Fact]
    public void Whoever_is_killed_while_he_earns_and_spends_finds_a_balance_that_he_once_had()
    {
        int safe = 0;
        for (int round = 0; round < Rounds; round++)
        {
            using var program = Process.Start(new ProcessStartInfo("dotnet", [typeof(Spender).Assembly.Location, folder]) {
                RedirectStandardOutput = true })!;
            string? told = program.StandardOutput.ReadLine();
            Thread.Sleep(Random.Shared.Next(60));
            program.Kill();
            while (program.StandardOutput.ReadLine() is { } later) told = later;
            program.WaitForExit();

            using var store = Spender.Open(folder);
            int found = Spender.Read() ?? 0;
            Assert.True(found >= int.Parse(told!), $"Turn {told} was on the disk, and {found} came back.");
            Assert.True(found > safe, "Nothing was saved.");
            safe = found;
        }
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*"));
    }
}
