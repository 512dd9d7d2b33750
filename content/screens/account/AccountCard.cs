using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Where the player's progress is kept, and how he goes on with it elsewhere. The key itself is never shown.</summary>
sealed class AccountCard : Widget
{
    /// <param name="isBrief">Where there is little room.</param>
    public AccountCard(bool isBrief) => Contains(Card(Panes.Panel, Space.L, Space.M, Row(Space.M,
        Picture(Icons.Key, 40, Colours.TextSoft),
        Column(2, Strong("Your progress"), isBrief ? Gap() : Small("").Always(where => where.Text = AuthenticationRoomnet.NetworkOn
            ? "Kept here and on the game server" : "Kept here until the server answers")).Grow(),
        SmallButton("Other machine").Named("TakeKey").Does(TakeAlong),
        SmallButton("Other account").Named("UseKey").Does(Change))));

    static void TakeAlong() => Dialogs.Ask("Play on another machine",
        "Your account has a key. Copy it, open your profile on the other machine, and choose 'Other account' there. Whoever has the key can play as you: give it to nobody.",
        QuietButton("Not now"), ActionButton("Copy the key", Icons.Key).Named("CopyKey").Does(() =>
        {
            Raylib.SetClipboardText(PlatformAccount.Id);
            Scenes.Find<Toasts>()?.Show(Icons.Key, "The key is copied", "Paste it on the other machine");
        }));

    static void Change() => Dialogs.Ask("Use another account",
        "Copy its key on the machine where you play it. What you have played here is kept, and comes back when you return to this account.",
        QuietButton("Not now"), ActionButton("Paste the key", Icons.Key).Named("PasteKey").Does(() => Take(Raylib.GetClipboardText_())));

    internal static void Take(string? pasted)
    {
        string key = (pasted ?? "").Trim().ToLowerInvariant();
        if (!PlatformAccount.IsId(key)) Dialogs.Ask("That is no key", "A key has 32 letters and digits. Copy it once more on the other machine.", ActionButton("All right"));
        else if (key == PlatformAccount.Id) Dialogs.Ask("You are there already", "This is the key of the account that you play now.", ActionButton("All right"));
        else ServisKontrol.Instance?.UseAccount(key);
    }
}
