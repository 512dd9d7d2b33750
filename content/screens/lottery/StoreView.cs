using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Tokens for what luck keeps from one.</summary>
sealed class StoreView : Widget
{
    public StoreView() => Contains(Scroll(Grid(4, [.. StoreController.availableItems.Select(Entry)])));

    static Widget Entry(LotteryStoreItem item) => StoreController.FindRewardData(item.itemID) is not { } prize ? Gap()
        : Live(() => (IsHis: StoreController.IsHis(item), CanUse: RewardController.CanUse(prize), IsNear: Database.Instance.Jeton >= item.price),
            now => (now is (false, false, _) ? ForNobody(item, prize) : StoreItemUI(item, prize, now.IsHis, now.IsNear)).High(330));

    /// <summary>Leads to the characters.</summary>
    static Button ForNobody(LotteryStoreItem item, RewardDataAsset prize) => Item(prize.description, LotteryWords.Picture(prize), Offer.Locked, Small("First get the character", Colours.Text))
        .Named(item.itemID).Does(() => Scenes.Find<MainMenu>()?.Open("Characters"));

    static Button StoreItemUI(LotteryStoreItem item, RewardDataAsset prize, bool isHis, bool isNear)
    {
        var tile = Item(prize.description, LotteryWords.Picture(prize), isHis ? Offer.Owned : Offer.ForSale, isHis ? Row(6, Picture(Icons.Check, 22), Small("Yours", Colours.Text))
            : Row(Space.S, Tokens(item.price).Faded(isNear ? 1 : 0.6f), Rest(), item.maxPurchase > 0 ? Small($"0/{item.maxPurchase}").AsWritten() : Gap())).Named(item.itemID);
        return isHis ? tile.Off() : tile.Does(() => Ask(item, prize));
    }

    static Widget Tokens(int price) => Row(8, Picture(Icons.Token, 30, Colours.AccentText), Strong(Words.Number(price)).AsWritten());

    static void Ask(LotteryStoreItem item, RewardDataAsset prize)
    {
        int missing = item.price - Database.Instance.Jeton;
        if (missing > 0) Scenes.Find<Toasts>()?.Show(Icons.Token, $"{missing} tokens are missing", "Draws bring them, and each mark of draws");
        else Dialogs.Ask(prize.description, $"It costs {item.price} tokens. You have {Database.Instance.Jeton}.", QuietButton("Not now"), ActionButton("Buy").Named("Buy").First().Does(() => Buy(item, prize)));
    }

    static void Buy(LotteryStoreItem item, RewardDataAsset prize)
    {
        if (!StoreController.PurchaseItem(item)) return;
        LotteryWords.Cheer(LotteryWords.RankOf(prize));
        Scenes.Find<Toasts>()?.Show(Icons.Token, prize.description, LotteryWords.WhereOf(prize));
    }
}

/// <summary>For a code that somebody gave away.</summary>
sealed class CodePanel : Widget
{
    readonly TextField inputField = new(Icons.Gift, "Gift code") { Limit = 32 };
    bool isAsking;
    Phrase told = "";

    public CodePanel()
    {
        inputField.Submitted += _ => Redeem();
        Contains(Middle(Panel(
            Heading("Did somebody give you a code?"),
            Story("Each code works once for you. What it brings is yours at once. Capital letters don't matter."),
            Row(Space.M, inputField.Named("Code").Grow(), ActionButton("Redeem").Named("Redeem").Does(Redeem).Always(redeem => redeem.Interactable = !isAsking && inputField.Text.Trim() != "")),
            Small("", Colours.Warning).Always(line => line.Text = told).High(30)).UpTo(900)));
    }

    async void Redeem()
    {
        if (isAsking || inputField.Text.Trim() == "") return;
        (isAsking, told) = (true, "");
        var (outcome, isTaken) = await RedeemCodeSystem.RedeemToken(inputField.Text);
        (isAsking, told) = (false, isTaken ? "" : outcome);
        if (isTaken) inputField.Set("");
    }
}
