namespace Quarv.Content;

static class UrbanShops
{
    public static readonly string[] Neons =
        ["HOTEL", "JAZZ", "DINER", "COCKTAILS", "WINE BAR", "CINEMA", "DANCING", "OPEN ALL NIGHT", "STEAKS", "PALACE", "ARCADE", "NOODLES"];

    public static readonly string[] Names =
    [
        "DELI 24", "Third Rail", "RIVET & SONS", "Night Owl Diner", "PAWN & LOAN", "Lucky Noodles", "BAGELS", "The Fire Escape",
        "RECORDS", "Five Cent Coffee", "HATS & COATS", "Corner Pharmacy", "TAILOR", "Uptown Shoes", "PIZZA SLICE", "Water Tower Bar",
        "LOCKSMITH", "Elevated Books", "HOT DOGS", "Brick Lane Toys", "CAMERAS", "The Last Edition", "LAUNDROMAT", "Steam & Press",
        "BARBER", "Ironside Tools", "JAZZ CELLAR", "Yellow Cab Lunch", "STATIONER", "Penny Arcade", "FLOWERS", "Union Hardware",
    ];
}
