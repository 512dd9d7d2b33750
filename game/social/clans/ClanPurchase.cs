using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>What a clan costs: one request at a time, paid when the answer is a yes, and both are one save.</summary>
public static class ClanPurchase
{
    public const string NobodyAnswers = "Nobody answers. You pay only if it came through.";

    const string Kind = "clan";

    public static bool IsAsking { get; private set; }

    /// <summary>All of a clan that costs something; none when he doesn't lead one.</summary>
    static string? State => ExternalDatabase.Instance is { clanRank: ClanRank.Leader } clan
        ? $"{clan.clanId} {clan.clanName} {clan.clanIcon} {string.Join(' ', clan.clanColor)} {clan.clanMaxCount} {clan.clanHasPrivate}" : null;

    /// <summary>The clan was loaded.</summary>
    internal static void Settle()
    {
        if (!IsAsking) Owed.Settle(Kind, State);
    }

    /// <summary>None when nobody answers.</summary>
    internal static async Task<T?> Ask<T>(int price, Task<T> promise, Action<T> take) where T : Response
    {
        IsAsking = true;
        Owed.Note(Kind, price, State ?? "");
        var reply = await promise.OrNone();
        IsAsking = false;
        if (reply is not null) Owed.Forget(Kind);
        if (reply is not { Success: true, code: 0 }) return reply;
        ClanSystemController.Write(() => take(reply));
        if (price > 0)
        {
            var save = Database.Instance;
            save.Gold -= Math.Min(save.Gold, price);
            save.Save(true);
            PlayerManager.SaveUserData();
        }
        return reply;
    }
}

public static class CreateClan
{
    public const int Price = 3500, LongestName = 20;

    /// <summary>Whether the clan is there, and what the founder reads.</summary>
    public static async Task<(bool Done, Phrase Result)> SendCreateClan(string clanName)
    {
        if (ClanPurchase.IsAsking) return (false, "");
        if (!RLobbyChat.MayWrite) return (false, RLobbyChat.Muted);
        if (string.IsNullOrWhiteSpace(clanName)) return (false, "Clan name can't be empty!");
        if (!CarPurchasePanelInfo.CanPay(Price, true)) return (false, "You have not enough money for creating clan!");
        if (clanName.Trim().Length > LongestName) return (false, "Clan name can't exceed 20 characters!");
        var reply = await ClanPurchase.Ask(Price, API.EmitCreateClan(new(clanName)), founded =>
        {
            if (founded.clan is not { } clan) return;
            ExternalDatabase.Instance.SetClanInfos(clan);
            ExternalDatabase.Instance.clanRank = ClanRank.Leader;
        });
        if (reply is { Success: true, code: 0 }) ClanSystemController.Instance?.ChagePanel((int)ClubPanelSelection.ownClan);
        return reply switch
        {
            null => (false, ClanPurchase.NobodyAnswers),
            { Success: true, code: 0 } => (true, "Clan has been successfully created!"),
            { Success: true, code: 2 } => (false, "The name you specified is already being used."),
            { Success: false, code: 1 } => (false, "Clan name can't exceed 20 characters."),
            _ => (false, "Unknown error."),
        };
    }
}

public static class ClanNameChanger
{
    public const int Price = 250;

    /// <summary>Whether the clan has the name now, and what its leader reads.</summary>
    public static async Task<(bool Done, Phrase Result)> SaveName(string name)
    {
        name = name.Trim();
        if (ClanPurchase.IsAsking) return (false, "");
        if (!RLobbyChat.MayWrite) return (false, RLobbyChat.Muted);
        if (name == "") return (false, "Clan name can't be empty!");
        if (name == ExternalDatabase.Instance.clanName) return (false, "Your clan has that already.");
        if (!CarPurchasePanelInfo.CanPay(Price, true)) return (false, "");
        if (name.Length > CreateClan.LongestName) return (false, "Clan name can't exceed 20 characters!");
        var mirror = ExternalDatabase.Instance;
        var reply = await ClanPurchase.Ask(Price, API.EmitChangeClanName(new(mirror.clanId, name)), _ => mirror.clanName = name);
        if (reply is not { Success: true }) return (false, reply?.Desc ?? ClanPurchase.NobodyAnswers);
        await ClanSystemController.Load();
        return (true, "Your clan has its new name.");
    }
}
