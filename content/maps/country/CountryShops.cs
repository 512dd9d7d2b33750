namespace Quarv.Content;

static class CountryShops
{
    public static readonly string[] Names =
    [
        "BAKERY", "The Brown Hen", "POST", "Honey & Hay", "Valley Cheese", "IRONMONGER", "Apple Cellar", "Rosie's Flowers",
        "VILLAGE SHOP", "The Old Plough", "Wool & Needle", "DAIRY", "Lake Fish", "Mill Flour", "SADDLES", "Corner Tea",
        "BUTCHER", "The Blue Jug", "Seeds & Tools", "Barber Tom",
    ];
}
