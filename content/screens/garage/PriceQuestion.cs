using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Asks before anything is bought, and says what is missing.</summary>
static class PriceQuestion
{
    public static void Fill() => (CarPurchasePanelInfo.Asks, CarPurchasePanelInfo.Refuses, SteeringWheelManager.dialogBox)
        = (Ask, Refuse, SteeringBuyDialogBox.ShowDialogBox);

    static void Ask(Phrase thing, Price price, Action confirm, Action? refuse, Phrase lasts, Func<Widget>? picture)
    {
        if (!price.IsPaidBy(Database.Instance))
        {
            Refuse(price);
            refuse?.Invoke();
            return;
        }
        Button no = QuietButton("Not now"), yes = ActionButton("Buy").First();
        Dialogs.Ask(thing.Key == "" ? "Buy this?" : (Phrase)$"Buy {thing}?", lasts.Key == "" ? "It is yours for good." : lasts,
            Column(Space.M, [.. picture is null ? (Widget[])[] : [picture()],
                price != default ? Sums(("Price", price), ("You have", Balance(price))) : lasts.Key == "" ? Text("It costs nothing") : Gap()]), no, yes);
        // After the question is gone, so that no answer counts twice.
        yes.Does(confirm);
        if (refuse is not null) no.Does(refuse);
    }

    static void Refuse(Price price)
    {
        Cues.Heard(Cue.Error);
        var save = Database.Instance;
        Price missing = new(Math.Max(0, price.Gold - save.Gold), Math.Max(0, price.Cash - save.Cash));
        var sums = Sums(("Price", price), ("Missing", missing));
        var menu = Scenes.Find<MainMenu>();
        if (missing.Gold > 0)
            Dialogs.Ask("Not enough gold", "Missions, daily quests and films bring gold.", menu is null ? sums
                : Column(Space.L, sums, Row(Space.M, Way("Missions", "Missions").Grow(), Way("Free gifts", "Gifts").Grow())), ActionButton("All right").First());
        else if (menu is null) Dialogs.Ask("Not enough money", "Errands in the city pay five times a level.", sums, ActionButton("All right").First());
        else if (InAppDialogBox.packs.Any(pack => pack.type == PackType.Cash && pack.Gold <= save.Gold))
            Dialogs.Ask("Not enough money", "Errands in the city pay five times a level, and the store changes gold into cash.", sums,
                QuietButton("All right"), ActionButton("To the store").First().Does(() => menu.Open("Store")));
        // Whoever is in a room, or waits for a match, would drive off without the others.
        else if (Rooms.IsAwaited)
            Dialogs.Ask("Not enough money", "Errands in the city pay five times a level.", Column(Space.L, sums, Way("Free gifts", "Gifts")), ActionButton("All right").First());
        else Dialogs.Ask("Not enough money", "Errands in the city pay five times a level.", Column(Space.L, sums, Row(Space.M, Way("Free gifts", "Gifts").Grow(), Way("Career", "Career").Grow())),
            QuietButton("All right"), ActionButton("To the errands").First().Does(() => Guide.To("Maps", MapPanel.Errands)));

        Button Way(Phrase word, string page) => QuietButton(word).Does(Dialogs.Close).Does(() => menu!.Open(page));
    }

    /// <summary>Of the currencies that are asked for.</summary>
    static Price Balance(Price price) => new(price.Gold > 0 ? Database.Instance.Gold : 0, price.Cash > 0 ? Database.Instance.Cash : 0);

    static Line Sums(params (string Name, Price Price)[] lines) => Column(Space.S, [.. lines.Select(line => (Widget)Row(Space.M,
        [Text(line.Name).Grow(), .. Amounts(line.Price)]))]);

    static IEnumerable<Widget> Amounts(Price price)
    {
        if (price.Gold > 0) yield return Gold(price.Gold);
        if (price.Cash > 0) yield return Cash(price.Cash);
    }
}
