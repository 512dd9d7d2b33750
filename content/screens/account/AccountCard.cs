using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Where the player's progress is kept, and how he goes on with it elsewhere. The key itself is never shown.</summary>
sealed class AccountCard : Widget
{
    const int MostShown = 4;

    /// <param name="isBrief">Where there is little room.</param>
    public AccountCard(bool isBrief) => Contains(Card(Panes.Panel, Space.L, Space.M, Row(Space.M,
        Picture(Icons.Key, 40, Colours.TextSoft),
        Column(2, Strong("Your progress"), isBrief ? Gap() : Small("").Always(where => where.Text = AuthenticationRoomnet.NetworkOn
            ? "Kept here and on the game server" : "Kept here until the server answers")).Grow(),
        SmallButton("Other machine").Named("TakeKey").Does(TakeAlong),
        SmallButton("Other account").Named("UseKey").Does(Change))));

    static void TakeAlong() => Dialogs.Ask("Play on another machine",
        "Your account has a key. Copy it, open your profile on the other machine, and choose 'Other account' there. Whoever has the key can play as you: give it to nobody.",
        Column(Space.S, [.. OtherSave.Left.Select(Kept)]),
        QuietButton("Not now"), ActionButton("Copy the key", Icons.Key).Named("CopyKey").Does(Copy));

    static void Copy()
    {
        Raylib.SetClipboardText(PlatformAccount.Id);
        Scenes.Find<Toasts>()?.Show(Icons.Key, "The key is copied", "Paste it on the other machine");
    }

    /// <summary>He has played on two machines, and went on with the other save.</summary>
    internal static Widget Kept(CloudCopy left)
    {
        var has = TwoMachines.Has(left);
        return Card(Panes.Sunken, Space.L, Space.M, Row(Space.M,
            Column(Space.XS, Strong("You have left this one"), Row(Space.M, has[..2]), Row(Space.M, [.. has[2..], TwoMachines.When(left.Day)])).Grow(),
            QuietButton("Go on with it").Named("TakeBack").Does(Dialogs.Close).Does(() => OtherSave.Take(left))));
    }

    static void Change() => Dialogs.Ask("Use another account",
        "Copy its key on the machine where you play it. What you have played here is kept, and comes back when you return to this account.",
        Column(Space.S, [.. SavesAside.All().Take(MostShown).Select(other => QuietButton($"Back to {other.Name}", Icons.Person).Named("BackTo").Does(Dialogs.Close)
            .Does(() => Leave(other.Key)))]),
        QuietButton("Not now"), ActionButton("Paste the key", Icons.Key).Named("PasteKey").Does(() => Take(Raylib.GetClipboardText_())));

    internal static async void Take(string? pasted)
    {
        string key = (pasted ?? "").Trim().ToLowerInvariant();
        if (!PlatformAccount.IsId(key)) Dialogs.Ask("That is no key", "A key has 32 letters and digits. Copy it once more on the other machine.", ActionButton("All right"));
        else if (key == PlatformAccount.Id) Dialogs.Ask("You are there already", "This is the key of the account that you play now.", ActionButton("All right"));
        else if (SavesAside.Has(key)) Leave(key);
        else
            switch (await KeyCheck.Ask(key))
            {
                case KeyAnswer.Known: Leave(key); break;
                case KeyAnswer.Unknown: Dialogs.Ask("This server doesn't know the key", "Start the game with --server HOST, where you play it", ActionButton("All right")); break;
                default: Dialogs.Ask("The game server doesn't answer", "Your other account comes from there. Try again in a moment.", ActionButton("All right")); break;
            }
    }

    /// <summary>Names what stays behind, and how he comes back to it.</summary>
    internal static void Leave(string key)
    {
        var save = Database.Instance;
        Dialogs.Ask($"You leave {save.Username}",
            "All of it is kept on this machine and on the game server: 'Other account' brings you back. Elsewhere its key does.",
            TwoMachines.Sum("This stays behind", TwoMachines.Has(save), default),
            QuietButton("Stay").Named("Stay"),
            QuietButton("Copy its key", Icons.Key).Named("CopyLeft").Does(Copy).Does(() => Leave(key)),
            ActionButton("Change over").Named("ChangeOver").Does(() => ServisKontrol.Instance?.UseAccount(key)));
    }
}
