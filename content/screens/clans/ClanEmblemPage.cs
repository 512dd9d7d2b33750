using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the clan paints on its cars. It is tried on a garage door and over a car before it is paid.</summary>
sealed class ClanEmblemPage : MenuPage
{
    const int Columns = 8;

    readonly ClanEmblemManager emblem;

    public ClanEmblemPage() : this(new()) { }

    ClanEmblemPage(ClanEmblemManager emblem) : base("Emblem", Row(Space.M,
        Column(Space.M,
            Live(() => (emblem.selectedIndex, ClanLook.ColourOf(ClanColorPickMain.tempColor)), now => Door(now.selectedIndex, now.Item2)).Grow(),
            Panel(Picker(), Row(Space.M, Gold(ClanEmblemManager.Price).Grow(), ActionButton("Paint it", Icons.Paint).Named("PaintEmblem").Does(() =>
                    CarPurchasePanelInfo.PriceInfo(ClanEmblemManager.Price, true, () => Save(emblem), thing: "this emblem", lasts: "It stays with the clan."))
                .Always(paint => paint.Interactable = emblem.IsChanged && !ClanPurchase.IsAsking)))).Wide(0).Grow(0.62f),
        Panel(Scroll(Grid(Columns, [.. Enumerable.Range(1, ClanEmblems.Count - 1).Select(number => Choice(emblem, number))]))).Wide(0).Grow()).Even()) => this.emblem = emblem;

    protected override void OnFrame()
    {
        if (ExternalDatabase.Instance.clanRank != ClanRank.Leader) Close();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        emblem.ClearChangesExit();
    }

    static ColourPicker Picker()
    {
        // It begins with the clan's own colour: who changes the picture alone keeps it.
        ColourPicker picker = new(ClanLook.ColourOf(ClanColorPickMain.Own));
        picker.Changed += now => ClanColorPicker.CurrentColor = now;
        return picker;
    }

    static Widget Door(int number, Color colour) => new Card(new Pane(Colours.Hex(0x39414F), Colours.Hex(0x20252F)) { Corner = Corner.L }, 0, 0,
        new Drawing(0, 0, (painter, box) =>
        {
            // The slats of a garage door.
            for (float y = box.Y + 46; y < box.Bottom - 10; y += 46)
            {
                painter.Fill(new(box.X, y, box.W, 3), 0, Colours.Black.At(0.35f));
                painter.Fill(new(box.X, y + 3, box.W, 2), 0, Colours.White.At(0.06f));
            }
        }),
        new Overlay(Space.L, Space.L, Column(Space.M,
            Middle(new ImageBox(ClanLook.Emblem($"{number}"), 260, 260) { Tint = colour }).Grow(),
            Middle(Card(Panes.Hud, Space.M, 6, Row(10, new ImageBox(ClanLook.Emblem($"{number}"), 26, 26) { Tint = colour },
                Tag(PlainText.Of(ExternalDatabase.Instance.clanName), Colours.TextSoft).AsWritten(), Strong(Database.Instance.Username).AsWritten()))))));

    static Button Choice(ClanEmblemManager emblem, int number) => new Button(Panes.Raised, Space.S, Space.S,
            Middle(new ImageBox(ClanLook.Emblem($"{number}"), 84, 84).Always(picture => picture.Tint = ClanLook.ColourOf(ClanColorPickMain.tempColor)))).High(136)
        .Named($"Emblem{number}").Does(() => emblem.ShowIcon(number))
        .Always(item => item.Pane = emblem.selectedIndex == number ? Panes.Chosen : Panes.Raised);

    static async void Save(ClanEmblemManager emblem)
    {
        (bool done, var result) = await emblem.SaveAndExit();
        if (result.Key != "") ClanPopupManager.ShowInfoPopup(result);
        if (done) Cues.Heard(Cue.Coin);
    }
}
