namespace Quarv.Content;

static class BayShops
{
    public static readonly string[] Names =
    [
        "CABLE COFFEE", "Fog & Foam", "BAY BOOKS", "The Steep", "SOURDOUGH", "Crab Corner", "VINYL HILL", "Painted Gull",
        "NOODLE BAR", "Red Tower Deli", "BIKE LIFT", "Gull & Sons", "TAQUERIA SOL", "Moon Gate Tea", "HARDWARE", "Pier Arcade",
        "LAUNDRY", "Harbor Light", "KITES", "Corner Diner", "OYSTERS", "The Last Stop", "FLOWERS", "Hill Barber",
        "GALLERY 9", "Surf & Turf", "PRINT SHOP", "Cedar Soap", "DONUTS", "Old Mint Bar", "SHOES", "Lantern House",
    ];
}
