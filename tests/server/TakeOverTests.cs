using System.Diagnostics;
using Quarv.Server;

namespace Quarv.Tests;

public class TakeOverTests
{
    [Fact]
    public async Task When_the_first_game_ends_the_next_one_runs_the_services_on_the_same_data()
    {
        string folder = Directory.CreateTempSubdirectory("shared").FullName;
        Assert.Equal(SharedKey.Of(folder), SharedKey.Of(folder));
        var first = new LocalServers(folder, () => new(folder, ServerRoom.Key));
        Until(() => first.RunsHere && first.Addresses != null);
        await using (var second = new LocalServers(folder, () => new(folder, ServerRoom.Key)))
        {
            Until(() => second.Addresses != null);
            Assert.Equal((false, first.Addresses), (second.RunsHere, second.Addresses));
            int moved = 0;
            second.Moved += () => moved++;
            using (var player = await Player.Enter(first.Addresses!.AccountsPort, new('a', 32))) await player.Save(3);

            await first.DisposeAsync();
            Until(() => second.RunsHere && moved == 1);
            using var again = await Player.Enter(second.Addresses!.AccountsPort, new('a', 32));
            Assert.Equal(3, (await again.GetUser()).LastSaveNo);
        }
        Directory.Delete(folder, recursive: true);
    }

    static void Until(Func<bool> reached)
    {
        for (long start = Stopwatch.GetTimestamp(); !reached(); Thread.Sleep(10))
            Assert.True(Stopwatch.GetElapsedTime(start).TotalMinutes < 5, "It took too long.");
    }
}
