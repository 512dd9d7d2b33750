using Quarv.Engine;
using Quarv.Objects;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How gifts are shown, wherever one gets them.</summary>
static class GiftWords
{
    /// <summary>A line for each thing in it, the car with its picture.</summary>
    public static Widget[] Lines(Hediye gift) =>
    [
        .. gift.CarId is { Length: > 0 } car ? [Column(Space.S, new ImageBox(ResourceHandler.Get<Artwork>(RT.CarSpr, car), 380, 214) { Meanwhile = Icons.CarFront },
            Heading(CarNames.Of(car)).AsWritten(), Small("A new car stands in your garage", Colours.Text))] : (Widget[])[],
        .. new (int Amount, Icon Sign, Raylib_cs.Color Colour, Phrase Name)[]
        {
            (gift.Money, Icons.Cash, Colours.Cash, "Cash"), (gift.Gold, Icons.Gold, Colours.Gold, "Gold"), (gift.Power, Icons.Engine, Colours.Text, "Engine parts"),
            (gift.Brake, Icons.Brake, Colours.Text, "Brake parts"), (gift.Grip, Icons.Rim, Colours.Text, "Tyre parts"), (gift.Nitro, Icons.Nitro, Colours.Text, "Nitro parts"),
        }.Where(line => line.Amount > 0).Select(line => Line(line.Sign, line.Colour, line.Name, line.Amount)),
    ];

    /// <summary>What support gives back, or a code brings. Nobody who drives is asked for anything.</summary>
    public static void Tell(DataToRestore grant)
    {
        string[] cars = grant.cars ?? [];
        (int Amount, Icon Sign, Raylib_cs.Color Colour, Phrase Name)[] sums = [.. new (int, Icon, Raylib_cs.Color, Phrase)[] { (grant.cash, Icons.Cash, Colours.Cash, "Cash"),
            (grant.gold, Icons.Gold, Colours.Gold, "Gold"), (grant.xp, Icons.Experience, Colours.Text, "Experience") }.Where(sum => sum.Item1 > 0)];
        if (Scenes.Find<MainMenu>() is null) Scenes.Find<Toasts>()?.Show(Icons.Gift, "A gift has come", "It is yours already");
        else Dialogs.Ask("This is yours", "It is in your save already.", Column(Space.M, [.. cars.Select(car => (Widget)Row(Space.M,
            new ImageBox(ResourceHandler.Get<Artwork>(RT.CarSpr, car), 240, 135) { Meanwhile = Icons.CarFront }, Heading(CarNames.Of(car)).AsWritten())),
            .. sums.Select(sum => Line(sum.Sign, sum.Colour, sum.Name, sum.Amount))]), ActionButton("Wonderful").Named("TakeGift"));
    }

    public static Widget Line(Icon sign, Raylib_cs.Color colour, Phrase name, int amount) => Row(Space.M, Picture(sign, 46, colour),
        Text(name, Colours.TextSoft).Grow(), Say(Words.Number(amount), TextStyles.Title).AsWritten());
}
