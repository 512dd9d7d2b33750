using Quarv.Engine;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

public static partial class Kit
{
    public static Line Cash(long amount, float size = 27) => Sum(Icons.Cash, Colours.Cash, amount, size);
    public static Line Gold(long amount, float size = 27) => Sum(Icons.Gold, Colours.Gold, amount, size);

    public static Card CashTag(long amount) => Tagged(Colours.Cash, Cash(amount));
    public static Card GoldTag(long amount) => Tagged(Colours.Gold, Gold(amount));

    /// <summary>A balance in the top bar, with the way to more of it.</summary>
    public static Button CashBalance(Func<long> amount) => Balance(Icons.Cash, Colours.Cash, amount).Named("Cash");
    public static Button GoldBalance(Func<long> amount) => Balance(Icons.Gold, Colours.Gold, amount).Named("Gold");

    static Button Balance(Icon icon, Color colour, Func<long> amount)
    {
        Counter counter = new(amount, TextStyles.Number, Colours.Text) { Digits = 2 };
        counter.Began += () => Cues.Heard(Cue.Coin);
        return new Button(Panes.Pill, 0, 0, Row(Space.S, Gap(6), Picture(icon, 31, colour),
            counter.Always(sum => sum.Waits = CashGoldSlider.Instance is { isAnim: false }),
            Live(() => counter.Way, way => way == 0 ? Picture(Icons.Plus, 20, Colours.TextFaint)
                : Picture(way > 0 ? Icons.Up : Icons.Down, 20, way > 0 ? Colours.Cash : Colours.Warning)), Gap(6))).High(60);
    }

    static Line Sum(Icon icon, Color colour, long amount, float size) =>
        Row(10, Picture(icon, size * 1.15f, colour), Say(Words.Number(amount), TextStyles.Number with { Size = size }).Firm());

    static Card Tagged(Color colour, Widget sum) => Card(new Pane(colour.At(0.15f), Edge: colour.At(0.35f)) { Corner = Corner.S }, 14, 7, sum);
}
