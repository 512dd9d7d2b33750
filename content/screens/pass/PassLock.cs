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

    public static PassSeason? Of(string character, ClothingItem item)
    {
        var (kind, name) = GiftOf(character, item);
        return PassSeasons.Of(kind, name);
    }

    /// <summary>The gift with which a season brings a character; he is for sale, too.</summary>
    public static PassThing? Bringing(string character) => PassSeasons.All.SelectMany(season => season.All)
        .FirstOrDefault(gift => gift.Kind == PassGiftType.characteranditem && gift.Name.StartsWith(character + "/", StringComparison.Ordinal));

    /// <summary>Some dances are for all characters, others for one.</summary>
    static (PassGiftType Kind, string Name) GiftOf(string character, ClothingItem item) =>
        item.Slot != ClothesStore.Dance ? (PassGiftType.charactertshirt, $"{character}/{item.Id}")
        : PassSeasons.Of(PassGiftType.allcharactersemote, item.Id) is not null ? (PassGiftType.allcharactersemote, item.Id)
        : (PassGiftType.characteremote, $"{character}/{item.Id}");

    public static Widget Mark(PassSeason season) => Row(6, Picture(Icons.Lock, 18, Colours.TextSoft), Small(Note(season), Colours.Text));

    /// <summary>When its season comes; the name of the one that runs.</summary>
    public static Phrase Note(PassSeason season) => DaysTo(season) switch
    {
        0 => (Phrase)$"{(Phrase)season.Name} pass",
        1 => "Tomorrow",
        int days => $"In {days} days",
    };

    /// <summary>0 while it runs.</summary>
    public static int DaysTo(PassSeason season)
    {
        var now = SafeDateTime.Running;
        int runs = PassBaseInfos.Left is not null && int.TryParse(PassBaseInfos.Season, out int told) ? told : PassSeasons.NumberAt(now);
        int number = PassSeasons.Next(season, runs);
        return number == runs ? 0 : Math.Max(1, (int)Math.Ceiling((PassSeasons.EndOf(number - 1) - now).TotalDays));
    }

    public static string? KeyOf(ToolTypes kind, int part) => kinds.TryGetValue(kind, out var gift) ? $"{(int)gift}/{part}" : null;

    public static void Open(ToolTypes kind, int part) => Open(kinds[kind], $"{part}");

    public static void Open(string character, ClothingItem item)
    {
        var (kind, name) = GiftOf(character, item);
        Open(kind, name);
    }

    /// <summary>Leads to the gift; one of another season is not on the page yet.</summary>
    public static void Open(PassGiftType kind, string name)
    {
        if (PassSeasons.Of(kind, name) is not { } season || PassSeasons.Find(kind, name) is not { } gift) return;
        int days = DaysTo(season);
        if (days == 0) Guide.To("Pass", PassSeasons.PictureOf(gift));
        else
            Dialogs.Ask(gift.Title, days == 1 ? (Phrase)$"It comes tomorrow, with the season {(Phrase)season.Name}."
                : $"It comes in {days} days, with the season {(Phrase)season.Name}.", ActionButton("All right").First());
    }
}
