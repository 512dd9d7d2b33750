using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Two friends who look for rivals together.</summary>
sealed partial class PlayerQueue
{
    /// <summary>Only who was asked can answer. Yes opens a room for the two, which is closed to others until one of them looks for rivals.</summary>
    GenericRoomResponse Reply(SocketSession player, ReplyOnlineBattleRoyaleInviteRequest request)
    {
        if (!invitations.TryRemove((request.friendId, player.Account), out long asked) || server.Seconds - asked > ToAnswer) throw new Refusal("no such invitation");
        var seat = Sit(player);
        GenericRoomResponse reply = new();
        if (request.reply)
            lock (door)
            {
                Leave(player.Account);
                reply = Answer(OpenFor(request.friendId, seat, request));
            }
        server.Socket.Push(request.friendId, Pushes.ObrInvitationReply, new()
        {
            Status = Response.Done, reply = request.reply, friendUsername = seat.Name, friendId = seat.Id, reason = request.reason == "notInMenu" ? request.reason : "", room = reply.room,
        });
        return reply;
    }

    /// <summary>Who asked comes into the room of who said yes. After a match its number leads both friends into one, whoever is there first.</summary>
    GenericRoomResponse Follow(SocketSession player, GenericRoomRequest request)
    {
        var seat = Sit(player);
        string? mate = calls.GetValueOrDefault(player.Account) is { } last && last.Match == request.roomName ? last.Mate : null;
        lock (door)
        {
            var room = rooms.Values.SelectMany(open => open).FirstOrDefault(room => room.Expected == player.Account && (mate is null ? room.Number == request.roomName : room.Seats.Any(other => other.Id == mate)));
            if (room is null && mate is null) throw new Refusal("no such room");
            Leave(player.Account);
            if (room is null) return Answer(OpenFor(mate!, seat, request));
            room.Expected = "-";
            room.Parties[0].Add(seat);
            Enter(seat, room);
            return Answer(room);
        }
    }

    /// <summary>Closed to all but one.</summary>
    WaitingRoom OpenFor(string friend, Seat seat, GenericRoomRequest request)
    {
        var room = Open((WaitingRoom.Teams, KeyOf(request).Item2, KeyOf(request).Item3));
        room.Expected = friend;
        room.Parties.Add([seat]);
        Enter(seat, room);
        return room;
    }

    GenericRoomResponse Unlock(SocketSession player, GenericRoomRequest request)
    {
        lock (door)
        {
            if (!seats.TryGetValue(player.Account, out var seat)) throw new Refusal("not in the queue", Unknown);
            if (!seat.Room.IsLocked) return Answer(seat.Room);
            seat.Room.Expected = null;
            foreach (var mate in seat.Room.Seats) mate.Since = server.Seconds;
            return Gathered(player, seat.Room);
        }
    }
}
