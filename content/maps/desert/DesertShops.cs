namespace Quarv.Content;

static class DesertShops
{
    public static readonly string[] Names =
    [
        "LAST CHANCE", "Cold Water", "ROAD DINER", "Snake Pit", "ICE BAR", "Canyon Gallery", "DUSTY'S BAR", "Coyote Café",
        "TYRES", "Sundown Travel", "PIE", "Gold Pan", "RADIATORS", "Cactus Candy", "HATS & BOOTS", "The Mirage",
    ];
}
