using System.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Stages;

/// <summary>A game server of the stage's own, whose time can be moved on. Its neighbours are accounts without a game around them.</summary>
sealed class Town : TimeProvider
{
    readonly AccountServer server;
    readonly string folder = Directory.CreateTempSubdirectory("quarv-drive-town").FullName;

    public Town()
    {
        server = new(folder, JWTEncoder.secretKey, new() { EventsPerSecond = 1000, EventBurst = 1000, NewcomersPoints = 1e9 }, this);
        Task.Run(() => server.Start(IPAddress.Loopback, 0)).Wait();
        UdpRoomServer rooms = new(new(RoomProtocol.Rules(), server.RoomTickets.Read));
        rooms.Start(IPAddress.Loopback, 0);
        server.RoomTickets.Port = () => rooms.Port;
        GameServer.Address = () => new($"ws://127.0.0.1:{server.Port}");
    }

    /// <summary>It begins on the same day of the same season each time.</summary>
    public TimeSpan Ahead { get; set; } = new DateTime(2030, 7, 2, 12, 0, 0) - DateTime.UtcNow;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + Ahead;

    /// <summary>What somebody writes into it by hand who runs a server.</summary>
    public void Support(string statement)
    {
        using Db db = new(Path.Combine(folder, "accounts.db"), writes: true);
        db.RunScript(statement);
    }

    public Neighbour Enter(string name, object save) => Task.Run(() => Neighbour.Enter(server.Port, name, save)).Result;

    /// <summary>A street full of them: their points fall from the first to the last.</summary>
    public List<Neighbour> Fill(int count, int best = 9000)
    {
        string[] names = ["Marta", "Jonas", "Ilse", "Tomasz", "Aylin", "Henrik", "Noor", "Luca", "Femke", "Diego", "Yuki", "Olga", "Sami", "Greta", "Pavel", "Zoe"];
        string[] cars = ["m5e60", "supra", "urus", "f488", "raptor", "i20", "718", "mustang"];
        List<Neighbour> all = [.. Enumerable.Range(0, count).Select(i => Enter(names[i % names.Length] + (i < names.Length ? "" : $"{i}"), new
        {
            Xp = 180_000 - i * 4000 > 0 ? 180_000 - i * 4000 : 400 + i, CurrentIcon = $"{i * 7 % 26}", Cars = cars[..(1 + i % cars.Length)], ReputationPoint = 9000 - i * 150,
            MostUsedCar = new Dictionary<string, int> { [cars[i % cars.Length]] = 12 }, MultiplayerStats = new { parkingRace = 40 - i, quiz = i },
            DragRaceWinCount = 31 - i, PlayerBadgeData = new { CharacterHousePlayerBadge = 1, CharacterOnlineCafePlayerBadge = 1 },
        }))];
        (string Name, int Icon, float[] Colour)[] clans = [("Night Shift", 19, [0.45f, 0.4f, 1]), ("Coast Riders", 39, [0.1f, 0.75f, 0.8f]), ("Old Iron", 3, [1, 0.6f, 0.25f]), ("Sunday Club", 18, [0.95f, 0.8f, 0.3f])];
        Task.Run(async () =>
        {
            for (int i = 0; i < Math.Min(count, clans.Length); i++)
            {
                await all[i].Ask(ClanEvents.Create, new(clans[i].Name));
                await all[i].Ask(ClanEvents.ModifyIcon, new("", clans[i].Icon, clans[i].Colour));
            }
        }).Wait();
        for (int i = 0; i < count; i++) all[i].Earn(best * (count - i) / count);
        return all;
    }
}

sealed class Neighbour
{
    const int MostAtOnce = 3000;

    readonly SocketClient client;
    readonly TaskCompletionSource entered = new(TaskCreationOptions.RunContinuationsAsynchronously);

    Neighbour(int port, string name)
    {
        string platform = Convert.ToHexStringLower(Guid.NewGuid().ToByteArray());
        client = new(() => new($"ws://127.0.0.1:{port}"), work => work());
        client.On(Pushes.Test, async token =>
        {
            var claims = JObject.Parse(JWTEncoder.Decode(token.jwt));
            claims["success"] = 1;
            await Ask(SessionEvents.Verification, new(JWTEncoder.Encode(claims.ToString(Formatting.None)))
                { GooglePlayId = SealedText.Seal(platform, JWTEncoder.secretKey, (string)claims["session"]!), Username = name });
            entered.TrySetResult();
        });
        client.Start();
    }

    public string Id { get; private set; } = "";

    public static async Task<Neighbour> Enter(int port, string name, object save)
    {
        var neighbour = new Neighbour(port, name);
        await neighbour.entered.Task;
        neighbour.Id = (await neighbour.Ask(AccountEvents.GetUser, new(probe: true))).IdNumber!;
        await neighbour.Ask(AccountEvents.SetUser, new(JsonConvert.SerializeObject(save)) { LocalKayitVersiyon = 1 });
        return neighbour;
    }

    public async Task<TReply> Ask<TRequest, TReply>(Ask<TRequest, TReply> ask, TRequest request) where TReply : Response, new()
    {
        var (reply, _) = await client.Ask<TReply>(ask.Name, WireJson.WriteRequest(request));
        await Task.Yield();
        return reply;
    }

    public void Tell<T>(Tell<T> tell, T message) => client.Emit(tell.Name, WireJson.WriteRequest(message));

    public void On<T>(Push<T> push, Action<T> hears) => client.On(push, hears);

    /// <summary>Points of this week.</summary>
    public void Earn(int points)
    {
        for (; points > 0; points -= MostAtOnce)
        {
            int now = Math.Min(points, MostAtOnce);
            _ = Task.Run(() => Ask(ResultEvents.Quiz, new(now, 0))).Result;
        }
    }
}
