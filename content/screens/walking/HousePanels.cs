using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>At the door of a house: a price, a way in, a way out, and the dark in between.</summary>
sealed class HousePanels : Widget
{
    const float CarOffer = 130;

    static CHUISystem? Door => CHUISystem.Instance;

    public static bool Asks => Door is { buyHousePanel: true };

    public HousePanels() => Contains(
        Live(() => Door?.Offered, offered => offered is null ? Gap() : Offer(offered)),
        Screen(Bottom(Live(() => PhotoModeController.IsOn ? default : (Door?.enterHouseButton, Door?.exitHouseButton,
                DriverMovementUISystem.Instance is { enterCarButton: true } or { enterPassengerButton: true }), state =>
                state.Item1 == true ? Answer("Go in", "EnterHouse", Icons.Door, () => Door?.EnterHouse(), state.Item3)
                : state.Item2 == true ? Answer("Go out", "ExitHouse", Icons.Leave, () => Door?.ExitHouse(), state.Item3) : Gap()))),
        Live(() => CharacterHouseSystem.Instance is { enterHouseFadeImage: > 0.01f }, dark => dark
            ? new Drawing(0, 0, (painter, box) => painter.Fill(box, 0,
                Colours.Black.At(CharacterHouseSystem.Instance?.enterHouseFadeImage ?? 0))) : Gap()));

    /// <param name="besideCar">Then its button stands below.</param>
    static Widget Answer(string words, string name, Icon icon, Action does, bool besideCar)
    {
        HotKey key = new(KeyboardKey.Enter, does) { Rank = HotKey.Door };
        return Column(Space.S, ActionButton(words, icon).Named(name).Does(does),
            Middle(Card(Panes.Pill, Space.S, 2, Strong("Enter"))).Always(says => says.Opacity = key.IsHeard ? 1 : 0), Gap().High(besideCar ? CarOffer : 0)).With(key);
    }

    static Widget Offer(CharacterHouseInfoClass house) => RoadQuestion("A home of your own", Column(Space.M,
            Story("One bright room with a view over the city. The key is yours for good, whoever you are.", Colours.Text),
            house.housePriceIsGold ? GoldTag(house.housePrice) : CashTag(house.housePrice)),
        "Not now", () => Door?.CloseBuyHouse(), "Buy", () => Door?.ConfirmBuyHousePanel());

    protected override void OnEnabled() => Door?.Bought += Greet;
    protected override void OnDisabled() => Door?.Bought -= Greet;

    static void Greet() => Scenes.Find<Toasts>()?.Show(Icons.Home, "Welcome home", "Your door is open", Colours.Cash);
}
