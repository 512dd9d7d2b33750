namespace Quarv.Content;

static class CountryShops
{
    public static readonly string[] Names =
    [
        "BAKERY", "The Brown Hen", "POST", "Honey & Hay", "Valley Pears", "IRONMONGER", "Apple Cellar", "Rosie's Flowers",
        "VILLAGE SHOP", "The Old Plough", "Wool & Needle", "ORCHARD", "Lake Fish", "Mill Flour", "BICYCLES", "Corner Tea",
        "GREENGROCER", "The Blue Jug", "Seeds & Tools", "Barber Tom",
    ];
}
