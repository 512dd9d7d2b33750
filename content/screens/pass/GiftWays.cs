using static Quarv.PassGiftType;

namespace Quarv.Content;

/// <summary>The way to a gift that was taken.</summary>
static class GiftWays
{
    static readonly Dictionary<PassGiftType, string> shelves = new()
    {
        [sticker] = "Decals", [jant] = "Rims", [ring] = "Rims", [horn] = "Horn", [spoiler] = "Spoilers", [roof] = "Roof", [carwrap] = "Wraps",
        [particle] = "Upgrades",
    };

    /// <summary>None for money.</summary>
    public static Action? Of(PassGiftBaseInfo gift)
    {
        string thing = gift.imageSprite;
        if (shelves.TryGetValue(gift.GiftType, out string? shelf)) return () => Guide.To("Workshop", thing, shelf);
        return gift.GiftType switch
        {
            // Its switch is there only while that car stands in the workshop.
            carbodykit when gift.giftName == Database.Instance.CurrentCar => () => Guide.To("Workshop", thing, "Extras"),
            car or carbodykit => () => Guide.To("Garage", thing),
            garagewallpaper => () => Guide.To("Walls", thing),
            characteremote or charactertshirt or characteranditem => () => Guide.To("Characters", thing, gift.giftName.Split('/')[0]),
            allcharactersemote => () => Guide.To("Characters", thing),
            _ => null,
        };
    }
}
