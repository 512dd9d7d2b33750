using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What a tile says of a thing that only the season pass gives. A click on it leads there.</summary>
static class PassLock
{
    static readonly Dictionary<ToolTypes, PassGiftType> kinds = new()
    {
        [ToolTypes.Jant] = PassGiftType.jant, [ToolTypes.Ring] = PassGiftType.ring, [ToolTypes.Horn] = PassGiftType.horn,
        [ToolTypes.Spoiler] = PassGiftType.spoiler, [ToolTypes.Roof] = PassGiftType.roof, [ToolTypes.Wrap] = PassGiftType.carwrap,
    };

    /// <summary>The season that a part waits for; none when it is for sale, or his already.</summary>
    public static PassSeason? Of(ToolTypes kind, int part) => kinds.TryGetValue(kind, out var gift) && PassSeasons.Of(gift, $"{part}") is { } season
        && !WorkshopItemGifter.CheckIfExistsJantButton(kind, $"{part}") ? season : null;

    public static PassSeason? Of(DecalPriceInfo design) => PassSeasons.Of(PassGiftType.sticker, design.decalName) is { } season
        && !WorkshopItemGifter.CheckIfExists(WorkshopItemType.Decal, design.decalName) ? season : null;

    public static PassSeason? OfKit(string car) => PassSeasons.Of(PassGiftType.carbodykit, car) is { } season
        && !WorkshopItemGifter.CheckIfExists(WorkshopItemType.CarBodyKit, car) ? season : null;

    public static PassSeason? OfWall(string wall) => GarageCustomizer.Owns(wall) ? null : PassSeasons.Of(PassGiftType.garagewallpaper, wall);

    /// <summary>Some dances are for all characters, others for one.</summary>
    public static PassSeason? Of(string character, ClothingItem item) => item.Slot != ClothesStore.Dance
        ? PassSeasons.Of(PassGiftType.charactertshirt, $"{character}/{item.Id}")
        : PassSeasons.Of(PassGiftType.allcharactersemote, item.Id) ?? PassSeasons.Of(PassGiftType.characteremote, $"{character}/{item.Id}");

    public static Widget Mark(PassSeason season) => Row(6, Picture(Icons.Lock, 18, Colours.TextSoft), Small(Note(season), Colours.Text));

    public static Phrase Note(PassSeason season) => $"{season.Name} pass";

    public static void Open() => Scenes.Find<MainMenu>()?.Open("Pass");
}
