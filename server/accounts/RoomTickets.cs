using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Proves a player's name to the room service. The key never leaves this process, so nobody can write a ticket for another name.</summary>
public sealed class RoomTickets
{
    const int Seconds = 60;

    readonly string key = RandomNumberGenerator.GetHexString(64);
    readonly TimeProvider clock;
    readonly ConcurrentDictionary<string, long> used = [];

    internal RoomTickets(AccountServer server)
    {
        clock = server.Clock;
        server.Socket.On(AccountEvents.RoomTicket, (player, _) => new RoomTicketResponse
        {
            Ticket = server.Store.Read(db =>
            {
                Saves.RefuseBanned(db, player.Account);
                return Write(Profiles.NameOf(db, player.Account), player.Account);
            }),
            Port = Port?.Invoke() ?? throw new Refusal("there is no room service"),
        });
    }

    /// <summary>Where the room service has room for one more.</summary>
    public Func<int>? Port { get; set; }

    string Write(string name, string number) =>
        SignedToken.Create(new JObject
        {
            // Two of one second would be the same, and each counts once.
            ["name"] = name, ["number"] = number, ["until"] = Now + Seconds, ["salt"] = RandomNumberGenerator.GetHexString(16),
        }.ToString(Newtonsoft.Json.Formatting.None), key);

    /// <summary>Who stands on a ticket that this server has written and that still counts. It counts once.</summary>
    public RoomPass? Read(string ticket)
    {
        if (SignedToken.Read(ticket, key) is not { } text) return null;
        var claims = JObject.Parse(text);
        long until = long.Parse((string)claims["until"]!, CultureInfo.InvariantCulture);
        foreach (var (old, end) in used)
            if (end < Now) used.TryRemove(old, out _);
        return until >= Now && used.TryAdd(ticket, until) ? new((string)claims["name"]!, (string)claims["number"]!) : null;
    }

    long Now => clock.GetUtcNow().ToUnixTimeSeconds();
}
