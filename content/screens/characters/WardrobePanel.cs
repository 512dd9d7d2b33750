using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All that the shown character can wear and dance, shelf by shelf. A click tries it on; the cart adds up what is not paid.</summary>
sealed class WardrobePanel : Widget
{
    const float CardWidth = 168, Height = 172;

    readonly ClothesStore? store = CharacterSystem.Instance?.Store;
    readonly string[] shelves;
    readonly Dictionary<string, IReadOnlyList<ClothingItem>> items;
    readonly Choice shelf;

    public WardrobePanel()
    {
        var all = ClothingItem.Of(CharacterSystem.Instance?.currentCharacterName ?? "");
        items = all.GroupBy(item => item.Slot).ToDictionary(group => group.Key, group => (IReadOnlyList<ClothingItem>)[.. group]);
        shelves = [.. items.Keys];
        shelf = new Choice([.. shelves.Select(NameOf)]).Starts(Math.Max(0, Array.FindIndex(shelves, name => items[name].Any(item => Guide.IsTo(item.Id)))));
        shelf.Changed += _ => CharactersPage.Show(shelves[shelf.Index]);
        Contains(Column(Space.S,
            Row(Space.L, shelves.Length > 6 ? DropDown(shelf).Wide(260) : Tabs(shelf), Rest(), Live(() => (store?.Total,
                store?.Cart.Any(), store?.isBuyingCharacter), _ => Cart()))
                .High(56),
            Live(Fitting, wide => new ScrollView(true, new Rows<ClothingItem>(() => items[shelves[shelf.Index]], wide, 1, Space.S, Entry) { Across = true })
                { Bleed = Space.Edge }.Bring(() => items[shelves[shelf.Index]].ToList().FindIndex(item => Guide.IsTo(item.Id)), wide + Space.S)).High(Height)));
    }

    /// <summary>A shelf that nearly fills the page reaches its margin.</summary>
    float Fitting()
    {
        float fits = (Box.W + Space.S) / items[shelves[shelf.Index]].Count - Space.S;
        return fits is > CardWidth - 14 and < CardWidth + 36 ? fits : CardWidth;
    }

    static string NameOf(string slot) => slot switch
    {
        "CharacterHat" or "Hat" => "Hats",
        "CharacterGlasses" => "Goggles",
        "CharacterBody" or "Body" => "Tops",
        "CharacterPant" or "Pants" => "Trousers",
        "CharacterFace" => "Beard",
        "CharacterMask" or "Mask" => "Masks",
        "Shirt" => "Shirts",
        "Backpack" => "Rucksacks",
        "SkinColor" => "Skin",
        "Head" => "Helmets",
        "Dance" => "Dances",
        _ => slot,
    };

    Widget Cart()
    {
        if (store is { isBuyingCharacter: false }) return Small("Try anything on. To buy it, get the character first");
        if (store?.Total is not { } sum || !store.Cart.Any()) return Gap();
        return Row(Space.M, Small("Tried on"), sum.Gold > 0 ? Gold(sum.Gold) : Gap(), sum.Cash > 0 ? Cash(sum.Cash) : Gap(),
            ActionButton("Buy", Icons.Cart).Named("Buy clothes").Does(store.Confirm));
    }

    Widget Entry(Slot<ClothingItem> slot) => new Button(Panes.Panel, Space.S, 10, Column(6,
            Overlay(Live(() => slot.Item, Shown), At(1, 0, LotteryUIController.Over(() => slot.Item.Id))).Grow(),
            Strong("").Always(name => name.Text = TitleOf(slot.Item)),
            Live(() => (slot.Item, store?.IsOwned(slot.Item), store?.IsWorn(slot.Item)), _ => Note(slot.Item))))
        .Always(card =>
        {
            card.Object.Name = slot.Item.Id;
            card.Pane = Guide.Lit(store?.IsWorn(slot.Item) == true ? Panes.Picked : Panes.Panel, slot.Item.Id);
        })
        .Does(() =>
        {
            if (Waits(slot.Item) is not null) PassLock.Open(store!.currentCharacterName, slot.Item);
            else if (store?.IsWorn(slot.Item) == true && slot.Item is { IsDefault: false } and not { Slot: ClothesStore.Dance }) store.TakeOff(slot.Item);
            else
            {
                store?.Try(slot.Item);
                CharactersPage.Show(slot.Item.Slot);
            }
        });

    /// <summary>The season that has to bring it.</summary>
    PassSeason? Waits(ClothingItem item) => store is null || store.IsOwned(item) ? null : PassLock.Of(store.currentCharacterName, item);

    Widget Note(ClothingItem item)
    {
        if (store is null) return Gap();
        bool worn = store.IsWorn(item);
        if (store.IsOwned(item)) return Small(item.Slot == ClothesStore.Dance ? "Yours" : worn ? "Worn" : "Yours", Colours.TextSoft);
        if (Waits(item) is { } season) return PassLock.Mark(season);
        var price = ClothesStore.PriceOf(item);
        return price.Gold > 0 ? Gold(price.Gold, 22) : price.Cash > 0 ? Cash(price.Cash, 22) : Small("Free");
    }

    static Phrase TitleOf(ClothingItem item) => item.Slot == ClothesStore.Dance ? DanceOf(item).Name : Clothes.Find(item.Id)?.Name ?? item.Id;

    static (string Name, Icon Sign) DanceOf(ClothingItem item) => SignOf(CharacterEmotePriceInfo.Find(item.Id, IsFemale));

    public static (string Name, Icon Sign) SignOf(CharacterEmotesEnum? dance) => dance switch
    {
        CharacterEmotesEnum.waving => ("Wave", Icons.Wave),
        CharacterEmotesEnum.victory => ("Victory", Icons.Victory),
        CharacterEmotesEnum.salute => ("Salute", Icons.Salute),
        CharacterEmotesEnum.shootingGun => ("Finger guns", Icons.FingerGuns),
        CharacterEmotesEnum.jazzDancing => ("Jazz", Icons.Jazz),
        CharacterEmotesEnum.punchingBag => ("Boxing", Icons.Boxing),
        CharacterEmotesEnum.houseDancing => ("House", Icons.House),
        CharacterEmotesEnum.lockingHiphop => ("Locking", Icons.Locking),
        CharacterEmotesEnum.sillyDancing => ("Silly", Icons.Silly),
        CharacterEmotesEnum.snakeHiphop => ("Snake", Icons.Snake),
        CharacterEmotesEnum.macarena => ("Beach party", Icons.BeachParty),
        CharacterEmotesEnum.shoppingCart => ("Shopping cart", Icons.Trolley),
        CharacterEmotesEnum.bodyHiphop => ("Body roll", Icons.BodyRoll),
        _ => ("Dance", Icons.Person),
    };

    static bool IsFemale => CharacterEmotePriceInfo.femaleCharacters.Contains(CharacterSystem.Instance?.currentCharacterName ?? "");

    /// <summary>The piece itself, or the sign of a dance.</summary>
    static Widget Shown(ClothingItem item) => item.Slot == ClothesStore.Dance ? At(0.5f, 0.5f, Picture(DanceOf(item).Sign, 66))
        : new ImageBox(WardrobePictures.Of(item), 0, 0);
}
