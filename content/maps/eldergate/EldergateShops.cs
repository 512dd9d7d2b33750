/*
 * Holds thirty-two shop names in one shared array; readonly fixes the field but not its elements,
 * so a write to one of them would show for whoever reads it later.
 */
namespace Quarv.Content;

static class EldergateShops
{
    public static readonly string[] Names =
    [
        "The Gilded Goose", "CANDLES & WAX", "Elder Books", "Black Swan", "BAKERY", "Minster Tea", "SADDLER", "The Old Key",
        "APOTHECARY", "Brass & Bell", "Crooked Spoon", "WOOL HOUSE", "Three Keys", "Silver Thimble", "PUPPETS", "The Raven",
        "Knight's Rest", "MILLER & SON", "Cobbler", "Honey & Rye", "MAPS", "The Lantern", "Weaver's Yarn", "GREENGROCER",
        "Clockmaker", "Stone & Vine", "SMITHY", "The Cellar", "Quill & Ink", "Abbot's Ale", "ORCHARD", "The Green Man",
    ];
}
