using System.Security.Cryptography;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Codes by which players bring their friends into the game.</summary>
sealed class Invites
{
    const int CodeLength = 6;
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public Invites(AccountServer server)
    {
        var store = server.Store;
        server.Socket.On(FriendEvents.NewInviteCode,
            (player, _) => store.Write(db => new CheckInvIdResponse { inviteCode = CodeOf(db, player.Account) }));
        server.Socket.On(FriendEvents.ConfirmInvite, (player, request) => store.Write(db =>
        {
            string owner = db.Text($"SELECT owner FROM invite WHERE code = {request.numberid}") ?? throw new Refusal("unknown code");
            if (owner == player.Account) throw new Refusal("this is your own code");
            if (db.Run($"INSERT OR IGNORE INTO invited (idnumber, owner) VALUES ({player.Account}, {owner})") == 0)
                throw new Refusal("only one code for each player");
            return new Response();
        }));
        server.Socket.On(FriendEvents.InviteStat, (player, _) => new InviteStatsResponse
        {
            inviteCompleteFriendCount = store.Read(db => Came(db, player.Account)),
        });
        server.Socket.On(FriendEvents.GetSocialRewards, (player, _) => new GetSocialRewardsResponse
        {
            socailRewards = store.Read(db => Accounts.Claims(db, player.Account, "social")),
        });
    }

    /// <summary>Whoever has only made an account did not come to play, whatever his save says.</summary>
    public static int Came(Db db, string id) =>
        db.Number($"SELECT count(*) FROM invited WHERE owner = {id} AND EXISTS (SELECT 1 FROM weekly WHERE weekly.idnumber = invited.idnumber AND points > 0)");

    static string CodeOf(Db db, string id)
    {
        while (true)
        {
            if (db.Text($"SELECT code FROM invite WHERE owner = {id}") is { } code) return code;
            db.Run($"INSERT OR IGNORE INTO invite (code, owner) VALUES ({RandomNumberGenerator.GetString(Letters, CodeLength)}, {id})");
        }
    }
}
