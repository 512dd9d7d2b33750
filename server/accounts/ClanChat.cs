using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>What the members of a clan write to each other.</summary>
sealed class ClanChat
{
    const int LongestMessage = 200, Shown = 50, Kept = 200, TooFast = 1, Muted = 2;

    readonly AccountServer server;
    readonly ConcurrentDictionary<string, Allowance> talking = [];
    Store Store => server.Store;

    public ClanChat(AccountServer server)
    {
        this.server = server;
        server.Socket.On(ClanEvents.GetMessages, (player, _) => Store.Read(db => Messages(db, Clans.Led(db, player.Account, Clans.Member))));
        server.Socket.On(ClanEvents.SendMessage, Send);
        server.Socket.On(ClanEvents.PinMessage, Pin);
    }

    static GetClanMessagesResponse Messages(Db db, long clan)
    {
        var latest = db.List($"""
            SELECT sender, username, text, id,
                rank FROM clan_message JOIN account ON idnumber = sender WHERE clan = {clan} ORDER BY number DESC LIMIT {Shown}
            """, Read);
        latest.Reverse();
        string? pinned = db.Text($"SELECT pinned FROM clan WHERE id = {clan}");
        return new() { clanMessages = latest, pinMessage = pinned == null ? null : JsonConvert.DeserializeObject<ClanMessage>(pinned) };
    }

    static ClanMessage Read(SqliteDataReader row) =>
        new() { playerId = row.GetString(0), playerName = row.GetString(1), message = row.GetString(2), messageId = row.GetString(3),
            rank = row.GetInt32(4) };

    async Task<Response> Send(SocketSession player, SendClanMessageRequest request)
    {
        string id = player.Account, text = Words.Clean(request.message, LongestMessage, isSaid: true);
        if (text == "" || !Words.IsKey(request.messageId, 32)) throw new Refusal("empty message");
        if (!talking.GetOrAdd(id, _ => new(1, 3)).Take()) throw new Refusal("too many messages", TooFast);
        var (members, message) = await Store.Write(db =>
        {
            if (Profiles.IsMuted(db, id, server.Seconds)) throw new Refusal("banned from the chat", Muted);
            long clan = Clans.Led(db, id, Clans.Member);
            int rank = db.Number($"SELECT rank FROM member WHERE idnumber = {id}");
            if (db.Run($"""
                INSERT OR IGNORE INTO clan_message (clan, id, sender, rank, text, time) VALUES ({clan}, {request.messageId}, {id}, {rank},
                    {text}, {server.Seconds})
                """) == 0) throw new Refusal("known message");
            // Its own last lines: what others write makes nobody forget.
            db.Run($"""
                DELETE FROM clan_message WHERE clan = {clan} AND number <= (
                    SELECT number FROM clan_message WHERE clan = {clan} ORDER BY number DESC LIMIT 1 OFFSET {Kept})
                """);
            return (Clans.Members(db, clan), new ClanMessage {
                playerId = id, playerName = Profiles.NameOf(db, id), message = text, messageId = request.messageId, rank = rank });
        });
        Tell(members, Pushes.ClanMessage, message);
        return new();
    }

    /// <summary>The text is looked up: whoever pins cannot put words into another's mouth.</summary>
    async Task<Response> Pin(SocketSession player, PinMessageRequest request)
    {
        var (members, message) = await Store.Write(db =>
        {
            long clan = Clans.Led(db, player.Account, Clans.CoLeader);
            var message = db.First($"""
                SELECT sender, username, text, id,
                    rank FROM clan_message JOIN account ON idnumber = sender WHERE clan = {clan} AND id = {request.message?.messageId}
                """, Read) ?? throw new Refusal("unknown message");
            db.Run($"UPDATE clan SET pinned = {JsonConvert.SerializeObject(message)} WHERE id = {clan}");
            return (Clans.Members(db, clan), message);
        });
        Tell(members, Pushes.PinnedMessage, message);
        return new();
    }

    void Tell(List<string> members, Push<NewClanMessageResponse> push, ClanMessage said)
    {
        foreach (string member in members)
            server.Socket.Push(member, push, new() {
                playerId = said.playerId, playerName = said.playerName, message = said.message, messageId = said.messageId, rank = said.rank });
    }
}
