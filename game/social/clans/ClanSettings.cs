using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>What a leader changes about his clan. It begins with what holds now, and nothing of it counts before it is saved.</summary>
public sealed class ClanSettings
{
    const int First = 40, Most = 50;

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    public ClanSettings() => GetCurrentValues();

    public static int boostTo40Price { get; } = 500;
    public static int boostTo50Price { get; } = 1000;
    public static int boostPrivatePrice { get; } = 500;

    public string description { get; set; } = "";
    public string country { get; set; } = "";

    /// <summary>The right to close the clan to strangers' eyes is paid.</summary>
    public bool hasPrivate => Mirror.clanHasPrivate;
    public bool isVisible { get; private set; } = true;
    public int maxPlayer => Mirror.clanMaxCount;

    /// <summary>The step that can be bought next: 1 or 2, and 0 when there is none.</summary>
    public int NextLevel => maxPlayer switch { Most => 0, First => 2, _ => 1 };

    public bool IsChanged => (description, country, isVisible) != (Mirror.clanDescription, Mirror.clanCountry, Mirror.clanVisibility);

    public static (int Members, int Price) Boost(int level) => level == 1 ? (First, boostTo40Price) : (Most, boostTo50Price);

    public void GetCurrentValues() =>
        (description, country, isVisible) = (Mirror.clanDescription, Mirror.clanCountry, Mirror.clanVisibility);

    public void PriavteClan() => isVisible = !isVisible;

    public async Task<(bool Done, Phrase Result)> SaveClanStettings()
    {
        if (ClanPurchase.IsAsking) return (false, "");
        if (!RLobbyChat.MayWrite && description != Mirror.clanDescription) return (false, RLobbyChat.Muted);
        if (string.IsNullOrWhiteSpace(description)) return (false, "Clan Description can't be empty!");
        return await Change(0, country, hasPrivate) ? (true, "Successfully changed clan Settings!") : (false, "Nobody answers. Try again in a moment.");
    }

    public async Task<(bool Done, Phrase Result)> BoostPrivate()
    {
        if (ClanPurchase.IsAsking) return (false, "");
        if (hasPrivate) return (false, "Your clan has that already.");
        if (Database.Instance.Gold < boostPrivatePrice) return (false, "You don't have enough gold to unlock account visibility option!");
        return await Change(boostPrivatePrice, Mirror.clanCountry, true)
            ? (true, "Now that you have visibility option unlocked, you can hide your clan from other players!") : (false, ClanPurchase.NobodyAnswers);
    }

    async Task<bool> Change(int price, string place, bool isPrivate)
    {
        string text = string.IsNullOrWhiteSpace(description) ? Mirror.clanDescription : description;
        bool visible = isVisible;
        var reply = await ClanPurchase.Ask(price, API.EmitSaveClanSettings(new(Mirror.clanId, text, place, visible, isPrivate)), _ =>
            (Mirror.clanDescription, Mirror.clanCountry, Mirror.clanVisibility, Mirror.clanHasPrivate) = (text, place, visible, isPrivate));
        if (reply is not { Success: true, code: 0 }) return false;
        // The server may have cleaned the text.
        await ClanSystemController.Load();
        if (description == text) description = Mirror.clanDescription;
        return true;
    }

    /// <param name="level">1 for 40 members, 2 for 50.</param>
    public async Task<(bool Done, Phrase Result)> BoostMemmberCount(int level)
    {
        if (ClanPurchase.IsAsking) return (false, "");
        var (members, price) = Boost(level);
        if (Database.Instance.Gold < price) return (false, "You don't have enough gold for boost max clan member count!");
        var reply = await ClanPurchase.Ask(price, API.EmitBoostClan(new(level)), _ => Mirror.clanMaxCount = members);
        return reply switch
        {
            { Success: true } => (true, (Phrase)$"Now your clan max player count is {members} !"),
            null => (false, ClanPurchase.NobodyAnswers),
            _ => (false, "Your clan has that already."),
        };
    }
}

/// <summary>Emblem and colour, tried before they are paid.</summary>
public sealed class ClanEmblemManager
{
    public const int Price = 300;

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    public ClanEmblemManager() => ClearChangesExit();

    /// <summary>The number of its picture.</summary>
    public int selectedIndex { get; private set; }

    public bool IsChanged => $"{selectedIndex}" != Mirror.clanIcon || !ClanColorPickMain.tempColor.SequenceEqual(ClanColorPickMain.Own);

    public void ShowIcon(int index) => selectedIndex = index;

    /// <summary>Back to what the clan wears.</summary>
    public void ClearChangesExit()
    {
        selectedIndex = int.TryParse(Mirror.clanIcon, out int icon) ? icon : 0;
        ClanColorPickMain.tempColor = ClanColorPickMain.Own;
    }

    public async Task<(bool Done, Phrase Result)> SaveAndExit()
    {
        if (ClanPurchase.IsAsking) return (false, "");
        if (!IsChanged) return (false, "Your clan has that already.");
        if (!CarPurchasePanelInfo.CanPay(Price, true)) return (false, "");
        var (icon, colour) = (selectedIndex, ClanColorPickMain.tempColor);
        var reply = await ClanPurchase.Ask(Price, API.EmitChangeClanIcon(new(Mirror.clanId, icon, colour)), _ =>
            (Mirror.clanIcon, Mirror.clanColor) = ($"{icon}", colour));
        return reply is { Success: true } ? (true, "Your clan drives under its new emblem.") : (false, ClanPurchase.NobodyAnswers);
    }
}

/// <summary>The colour that is picked for the emblem.</summary>
public static class ClanColorPickMain
{
    /// <summary>Red, green and blue, 0 to 1.</summary>
    public static float[] tempColor { get; set; } = [1, 1, 1];

    /// <summary>What the clan wears; white before it has chosen.</summary>
    public static float[] Own => ExternalDatabase.Instance.clanColor is [>= 0 and <= 1, >= 0 and <= 1, >= 0 and <= 1] colour ? colour : [1, 1, 1];
}

public static class ClanColorPicker
{
    /// <summary>Emblem and cars show it at once.</summary>
    public static Color CurrentColor { set => ClanColorPickMain.tempColor = [value.R / 255f, value.G / 255f, value.B / 255f]; }
}
