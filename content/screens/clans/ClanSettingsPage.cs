using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Name, motto, home and room of a clan, for who leads it. The poster shows what others would see.</summary>
sealed class ClanSettingsPage : MenuPage
{
    const int LongestMotto = 200;

    public ClanSettingsPage() : this(new()) { }

    ClanSettingsPage(ClanSettings settings) : base("Your clan", Row(Space.M,
        Live(() => (settings.description, settings.country, Mirror.clanName), _ => ClanLook.Poster(Preview(settings))).Wide(0).Grow(0.6f),
        Texts(settings).Wide(0).Grow(),
        Column(Space.M, Renaming(), Rooms(settings).Grow()).Wide(0).Grow(0.8f)).Even()) { }

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    /// <summary>Who has handed over the lead meanwhile has nothing left to change.</summary>
    protected override void OnFrame()
    {
        if (Mirror.clanRank != ClanRank.Leader) Close();
    }

    static Clan Preview(ClanSettings settings) => new()
    {
        clanName = Mirror.clanName, icon = int.TryParse(Mirror.clanIcon, out int icon) ? icon : 0, color = ClanColorPickMain.Own,
        clanDescription = settings.description, clanLocation = settings.country,
    };

    /// <summary>What was done is news, what was not stands where one reads it.</summary>
    static async void Do(Task<(bool Done, Phrase Result)> change)
    {
        (bool done, var result) = await change;
        if (result.Key != "") ClanPopupManager.ShowInfoPopup(result);
        if (!done) return;
        Cues.Heard(Cue.Coin);
    }

    static Widget Texts(ClanSettings settings)
    {
        TextField motto = new(Icons.Pencil, "What your clan is about", settings.description) { Limit = LongestMotto, Lines = 4 };
        motto.Changed += text => settings.description = text;
        Switch closed = new(!settings.isVisible);
        closed.Changed += _ => settings.PriavteClan();
        return Panel(
            Heading("What others read"),
            motto.Named("ClanMotto"),
            new Button(Panes.Sunken, Space.M, 0, Row(Space.M, Picture(Icons.Globe, 26, Colours.TextFaint), Text("").Always(home => home.Text = settings.country).Grow(),
                Picture(Icons.Next, 22, Colours.TextFaint))).High(60).Named("ClanHome").Does(() => CountryDialog.Open(settings.country, chosen => settings.country = chosen)),
            Live(() => settings.hasPrivate, isPaid => isPaid
                ? Column(Space.XS, Setting("Closed to strangers", closed.Named("ClanClosed")), Small("They see emblem and name, but not who belongs to it"))
                : Row(Space.M, Column(0, Text("Close the doors"), Small("Strangers don't see who belongs to it")).Wide(0).Grow(),
                    Priced(ClanSettings.boostPrivatePrice, "BuyPrivate", () => CarPurchasePanelInfo.PriceInfo(ClanSettings.boostPrivatePrice, true,
                        () => Do(settings.BoostPrivate()), thing: "doors that close", lasts: "You open and close them as you like.")))),
            Rest(),
            ActionButton("Save").Named("SaveClan").Does(() => Do(settings.SaveClanStettings()))
                .Always(save => save.Interactable = settings.IsChanged && !ClanPurchase.IsAsking));
    }

    static Widget Renaming()
    {
        TextField name = new(Icons.Clan, "A new name") { Limit = CreateClan.LongestName };
        return Panel(Heading("Another name"), Row(Space.S, name.Named("NewClanName").Wide(0).Grow(),
            Priced(ClanNameChanger.Price, "RenameClan", () => AskToRename(name))));
    }

    /// <summary>Without a name there is nothing to buy yet.</summary>
    static void AskToRename(TextField name)
    {
        if (string.IsNullOrWhiteSpace(name.Text)) Rename(name);
        else CarPurchasePanelInfo.PriceInfo(ClanNameChanger.Price, true, () => Rename(name), thing: "a new name for your clan", lasts: "It stays with the clan.");
    }

    static async void Rename(TextField name)
    {
        (bool done, var result) = await ClanNameChanger.SaveName(name.Text);
        if (result.Key != "") ClanPopupManager.ShowInfoPopup(result);
        if (!done) return;
        Cues.Heard(Cue.Coin);
        if (name.Live() is not null) name.Set("");
    }

    static Widget Rooms(ClanSettings settings) => Panel(Heading("Room for members"),
        Live(() => settings.maxPlayer, now => Column(Space.M, Step(settings, 0, now), Step(settings, 1, now), Step(settings, 2, now))));

    static Widget Step(ClanSettings settings, int level, int now)
    {
        var (members, price) = level == 0 ? (30, 0) : ClanSettings.Boost(level);
        return Row(Space.M, Picture(Icons.Friends, 34, now >= members ? Colours.Text : Colours.TextFaint), Strong($"{members} members").Grow(),
            now >= members ? Picture(Icons.Check, 26, Colours.TextSoft)
            : settings.NextLevel == level ? Priced(price, $"Boost{level}", () => CarPurchasePanelInfo.PriceInfo(price, true,
                () => Do(settings.BoostMemmberCount(level)), thing: $"room for {members} members", lasts: "It stays with the clan."))
            : Gold(price).Faded(0.5f)).High(56);
    }

    static Button Priced(int price, string name, Action buy) => new Button(Panes.Light with { Corner = Corner.S }, 20, 0, Middle(Gold(price))).High(54).Named(name).Does(buy)
        .Always(button => button.Interactable = !ClanPurchase.IsAsking);
}
