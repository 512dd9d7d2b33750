using System.Globalization;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The phone itself: who the player is and how far he has come, his wallet, and what he can open.</summary>
sealed class PhonePage : Widget
{
    const float Pad = 24, AppSide = 70;

    static readonly TextStyle small = TextStyles.Small with { Size = 21 };
    static readonly Pane glass = new(Colours.Night.At(0.42f), Edge: Colours.White.At(0.12f)) { Corner = 20 };

    readonly PhoneController phone = new();
    readonly Action close;

    public PhonePage(Action close, Func<PhoneController, Widget[]> apps)
    {
        this.close = close;
        Contains(new RoadSide(Overlay(new PhoneBody(), new Overlay(Pad, Pad, Column(Space.S,
                Status(),
                Live(() => phone.walletPage, wallet => wallet ? Wallet() : Main(apps(phone))).High(0).Grow(),
                Middle(new Button(Panes.Bare, 0, 0, Middle(new Drawing(120, 6, (painter, box) => painter.Fill(box, 3, Colours.White.At(0.85f))))) { IsBodiless = true }
                    .Sized(200, 26).Named("Home").Does(Back)))))
            .Sized(PhoneBody.Wide, PhoneBody.High).With(new Opening { From = new(90, 0) }), close));
        this.With(phone).With(new Back(Back));
    }

    public static bool IsOut { get; private set; }

    protected override void OnEnabled() => IsOut = true;
    protected override void OnDisabled() => IsOut = false;

    void Back()
    {
        if (phone.walletPage) phone.OpenMainPage();
        else close();
    }

    static Widget Status() => Row(Say("", TextStyles.Number with { Size = 21 }).AsWritten()
        .Always(time => time.Text = DateTime.Now.ToString("HH:mm", CultureInfo.InvariantCulture)).Wide(80), Rest()).High(26);

    Widget Main(Widget[] apps) => Column(Space.M,
        Live(() => (phone.username, phone.profileIcon, phone.expText), _ => Card(glass, Space.M, Space.M, Column(Space.S,
            Row(Space.S, RoomWords.Face(() => phone.profileIcon, 66),
                Column(0, Strong(phone.username).AsWritten(), Say($"Level {phone.levelText}", small, Colours.TextSoft)).Grow()),
            new Bar(() => PlayerLevel.Instance?.Progress ?? 0, Colours.White, 8) { Grows = false },
            Column(0, Say($"{Words.Number(phone.expText)} experience", small, Colours.TextSoft),
                Say(phone.levelText == PlayerLevel.Highest ? "The highest level" : (Phrase)$"{Words.Number(OnlineLevelCounter.requiredExp)} points to level {phone.levelText + 1}",
                    small, Colours.TextSoft))))),
        new Button(glass, Space.M, 0, Row(Space.S, Picture(Icons.Cash, 30, Colours.Cash),
            new Counter(() => phone.cashCount, TextStyles.Number, Colours.Text) { Digits = 2 }, Rest(), Picture(Icons.Next, 20, Colours.TextSoft)))
            .High(58).Named("Wallet").Hinted("Wallet").Does(phone.OpenWalletPage),
        Rest(),
        new Grid(3, Space.XS, apps));

    Widget Wallet() => Column(Space.M,
        Row(Space.S, IconButton(Icons.Back, 44).Named("LeaveWallet").Does(phone.OpenMainPage), Heading("Wallet")),
        Note(Icons.Cash, "Cash", () => phone.cashCount, 0x1FA876, 0x0B5A4A),
        Note(Icons.Gold, "Gold", () => phone.goldCount, 0xE2A32B, 0x8A4E0C),
        Rest(),
        new Paragraph("Errands in the city bring cash, and each day brings some gold.", small, Colours.TextSoft));

    static Widget Note(Icon icon, string name, Func<long> amount, int above, int below) =>
        Card(new Pane(Colours.Hex(above), Colours.Hex(below), Edge: Colours.White.At(0.25f), Shadow: 20) { Corner = 20 }, Space.M, Space.M, Column(0,
            Row(Tag(name, Colours.White).Grow(), Picture(icon, 34, Colours.White)), Rest(),
            new Counter(amount, TextStyles.Title with { Size = 38 }, Colours.White) { Digits = 2 })).High(136);

    /// <param name="on">Has a light while it is.</param>
    public static Button App(Icon icon, string name, int above, int below, Action does, Func<bool>? on = null) => new Button(Panes.Bare, 0, 0, Column(5,
        Middle(new Drawing(AppSide, AppSide, (painter, box) =>
        {
            painter.Fill(box, 19, Colours.Hex(above), Colours.Hex(below));
            painter.Icon(icon, box.Middle(40, 40), Colours.White);
            if (on?.Invoke() == true) painter.Edge(box.Inset(-4), 23, Colours.White, width: 3);
        })), Say(name, small, align: 0.5f), Gap(Space.S))) { IsBodiless = true, PressedSize = 0.85f }.Named(name).Does(does);
}
