using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The sign on a tile of another shop that says: this can be won, too.</summary>
static class LotteryUIController
{
    /// <param name="key">What the shop calls it.</param>
    public static Widget Marked(string? key, Widget tile) => IsPrize(key) ? Overlay(tile, At(1, 0, Over(() => key!))) : tile;

    /// <summary>For tiles that show one thing after the other.</summary>
    public static Widget Over(Func<string> key) => Live(() => IsPrize(key()) && !LotteryController.IsItemEarnedFromLottery(key()), waits => waits ? Mark() : Gap());

    static bool IsPrize(string? key) => key is not null && StoreController.FindRewardData(key) is not null;

    static Button Mark() => new Button(Panes.Accent with { Leans = false, Corner = Corner.Round, Glow = null }, 8, 8, Picture(Icons.Token, 28)).Named("LotteryMark")
        .Does(LotteryButtonHandler.OpenLotteryPanel);
}

static class LotteryButtonHandler
{
    public static void OpenLotteryPanel() => Scenes.Find<MainMenu>()?.Open("Lottery");
}
