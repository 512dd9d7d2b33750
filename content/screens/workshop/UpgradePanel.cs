using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Power, grip, brakes and nitro: what the next level brings, and what it costs.</summary>
sealed class UpgradePanel : Widget
{
    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;

    readonly Dictionary<Upgrade, Shine> shines = Upgrade.All.ToDictionary(upgrade => upgrade, _ => new Shine());

    UpgradePanel() => Contains(Panel([Heading("Upgrades"), .. Upgrade.All.Select(Entry)]).Named("Upgrades"));

    public static Widget Make() => new UpgradePanel();

    protected override void OnEnabled()
    {
        CarCustomizationMarketManager.upgradeLevel += Gleam;
        Shop?.notEnoughParticlePanel += AskForParts;
    }

    protected override void OnDisabled()
    {
        CarCustomizationMarketManager.upgradeLevel -= Gleam;
        Shop?.notEnoughParticlePanel -= AskForParts;
    }

    void Gleam(Upgrade upgrade) => Run(Pass(shines[upgrade]));

    static async Routine Pass(Shine shine)
    {
        for (float time = 0; time < CarCustomizationMarketManager.UpgradeSeconds; time += Clock.RealDelta)
        {
            shine.Time = time * 1.6f % 1;
            await Wait.Frame;
        }
        shine.Time = 1;
    }

    Widget Entry(Upgrade upgrade) => Overlay(
        Card(Panes.Raised, Space.M, Space.S, Live(() => (CarCustomizationMarketManager.LevelOf(upgrade), upgrade.Parts(Database.Instance)),
            now => Row(Space.M, Picture(IconOf(upgrade), 40), Column(Space.XS, Row(Strong(upgrade.Name).Grow(), Collected(now.Item1, now.Item2)),
                Small(Brings(upgrade, now.Item1)), Steps(now.Item1)).Grow(), Offer(upgrade, now.Item1, now.Item2)))),
        shines[upgrade]).Named(upgrade.Name);

    /// <summary>What he has for the last level, on whichever he is now. Beside the button that says so it stands only when he has more.</summary>
    static Widget Collected(int level, int parts) => parts <= (level + 1 == Upgrade.Last ? Upgrade.PartsNeeded : 0) ? Gap()
        : Row(Space.XS, Picture(Icons.Gears, 20, Colours.TextSoft), Small($"{parts}").AsWritten());

    static Widget Steps(int level) => new Drawing(120, 8, (painter, box) =>
    {
        for (int i = 0; i < Upgrade.Last; i++)
            painter.Fill(new(box.X + i * 42, box.Y, 36, box.H), 3, i < level ? Colours.White : Colours.White.At(0.16f), leans: true);
    });

    static Widget Offer(Upgrade upgrade, int level, int parts)
    {
        if (level == Upgrade.Last) return Row(Space.XS, Picture(Icons.Check, 24, Colours.TextSoft), Small("Complete"));
        Widget price = level + 1 < Upgrade.Last ? Cash(upgrade.PriceOf(level + 1), 23)
            : Row(Space.XS, Picture(Icons.Gears, 26), Strong($"{Math.Min(parts, Upgrade.PartsNeeded)}/{Upgrade.PartsNeeded}"));
        return new Button(Panes.Light with { Leans = false, Corner = Corner.S }, Space.S, 0, Middle(price)).High(54).Wide(136)
            .Named($"Upgrade {upgrade.Name}").Hinted(level + 1 < Upgrade.Last ? "Build in the next level" : "The last level takes parts that you collect")
            .Does(() => Shop?.UpgradeLevelConfirmPanel(upgrade))
            .Always(button => button.Interactable = Shop is { isUpgrade: false });
    }

    static Phrase Brings(Upgrade upgrade, int level) =>
        level == Upgrade.Last ? Figure(upgrade, level) : $"{Figure(upgrade, level)}  >  {Figure(upgrade, level + 1)}";

    static Phrase Figure(Upgrade upgrade, int level)
    {
        CarProperty record = new();
        upgrade.Level(record) = level;
        var figures = CarFigures.Of(Database.Instance.CurrentCar, record);
        return upgrade == Upgrade.Power ? (Phrase)$"{Words.Number(figures.Power)} hp"
            : upgrade == Upgrade.Brakes ? (Phrase)$"{Words.Number(figures.Brake / 100f, 2)} g"
            : upgrade == Upgrade.Grip ? Words.Share(grip[level] / 100f)
            : $"{CarCustomizationPerformance.nitroUpgradeLimit[level]:0}";
    }

    static readonly int[] grip = [10, 41, 63, 80];

    static Icon IconOf(Upgrade upgrade) => upgrade == Upgrade.Power ? Icons.Engine : upgrade == Upgrade.Grip ? Icons.Wheel
        : upgrade == Upgrade.Brakes ? Icons.Brake : Icons.Nitro;

    static void AskForParts(Upgrade upgrade)
    {
        Cues.Heard(Cue.Error);
        int needed = Upgrade.PartsNeeded, there = upgrade.Parts(Database.Instance);
        Dialogs.Ask("Parts are missing",
            $"The last level takes {needed} parts for {(Phrase)upgrade.Name}. You have {there}. Daily gifts and missions bring them, and the store sells them.",
            QuietButton("All right"), ActionButton("To the store").First().Does(() => Scenes.Find<MainMenu>()?.Open("Store")));
    }
}
