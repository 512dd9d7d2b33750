using Quarv.Engine;
using Quarv.Managers;
using Quarv.Objects;

namespace Quarv;

/// <summary>Codes that bring friends into the game, and the gifts for those who came.</summary>
public static class QVShare
{
    public const int rewardGold = 40, ShortestCode = 4;

    static string drawn = "";

    /// <summary>One for each friend who has come, in this order.</summary>
    public static IReadOnlyList<Hediye> Gifts
    {
        get
        {
            string told = ExternalDatabase.Instance.infosFromServer.GetValueOrDefault("invite_rewards_with_nitro") ?? "";
            if (told != drawn) (drawn, field) = (told, Utils.FromOthers<List<Hediye>>(told) ?? []);
            return field ?? [];
        }
    }

    /// <summary>Whether the player can still say who has brought him.</summary>
    public static bool OnPanelOpen => !Database.Instance.IsInvitedByFriend;

    /// <summary>The count of the last account load may be old.</summary>
    public static async void UpdateInviteGUI()
    {
        if (await API.EmitGetInviteStats().OrNone() is not { Success: true } reply) return;
        ExternalDatabase.Instance.inviteCompleteFriendCount = reply.inviteCompleteFriendCount;
        GameMissionManager.Instance.GameMissionControl();
    }

    /// <summary>The player's own code; nothing when nobody answers.</summary>
    public static async Task<string?> SendInvite() => await API.EmitCheckInvite().OrNone() is { Success: true } reply ? reply.inviteCode : null;

    /// <summary>What goes to a friend with the code.</summary>
    public static string TextFor(string code) => string.Join('\n', new Phrase[]
    {
        "Enter your friend's code, join the game and enjoy Quarv Drive with your friend!", $"Reference ID: {code}",
        ExternalDatabase.Instance.infosFromServer.GetValueOrDefault("StoreLink") is { Length: > 0 } store ? (Phrase)$"Store Link: {store}" : "",
    }.Select(line => line.Said).Where(line => line != ""));

    /// <summary>False when the code is none; nothing when nobody answers.</summary>
    public static async Task<bool?> SendClaimInviteFromFriend(string code)
    {
        if (!OnPanelOpen || code.Trim().Length < ShortestCode) return false;
        var reply = await API.EmitSendInvite(new(code.Trim())).OrNone();
        if (reply is { Success: true }) TakeGold();
        return reply?.Success;
    }

    /// <summary>Gold and its mark are one save. Also for the next account load, when the answer to the code got lost.</summary>
    public static void TakeGold()
    {
        var save = Database.Instance;
        if (save.IsInvitedByFriend) return;
        save.IsInvitedByFriend = true;
        save.Gold += rewardGold;
        save.Save(true);
        PlayerManager.SaveUserData();
    }
}

/// <summary>One step of the ladder of gifts.</summary>
public sealed class InviteGiftObject(int index, Hediye gift)
{
    public int index { get; } = index;
    public Hediye gift { get; } = gift;

    public bool IsReached => index < ExternalDatabase.Instance.inviteCompleteFriendCount;
    public bool IsRedeemed => Database.Instance.RedeemedGifts.Contains(index);

    /// <summary>What was shown is paid, once.</summary>
    public bool Claim()
    {
        if (!IsReached || IsRedeemed) return false;
        var save = Database.Instance;
        save.RedeemedGifts = [.. save.RedeemedGifts, index];
        gift.Give();
        save.Save(true);
        PlayerManager.SaveUserData();
        return true;
    }
}
