using static Quarv.PassGiftType;

namespace Quarv;

/// <summary>Neon, empty streets, and whoever is still awake.</summary>
static class NightShift
{
    public static readonly PassSeason Season = new("Night Shift", 0x8A4BFF)
    {
        Normal =
        [
            new(sticker, "Goriller/184", "Moon over town"), new(gold, "50", "Gold"),
            new(horn, "21", "Night ferry horn"), new(garagewallpaper, "beton_36", "Wall of stars"),
            new(sticker, "Goriller/70", "Night owl"), new(particle, "all", "Upgrade parts"),
            new(characteranditem, "Character_11/Character_Body_ID2", "Bram and his shirt"),
            new(sticker, "Goriller/197", "Eighties sun"),
            new(charactertshirt, "Character_11/Character_Body_ID15", "Bram's blue bolt"), new(carwrap, "15", "Galaxy wrap"),
            new(garagewallpaper, "beton_33", "Eighties wall"), new(sticker, "Goriller/80", "Bat"),
            new(ring, "4", "Blue rings"), new(garagewallpaper, "beton_49", "Wall of bats"),
            new(sticker, "Goriller/191", "Far planet"),
            new(charactertshirt, "Character_11/Character_Shorts_ID5", "Bram's city shorts"), new(gold, "100", "Gold"),
            new(sticker, "Goriller/81", "Black cat"), new(garagewallpaper, "beton_18", "Green tiles"),
            new(allcharactersemote, "Character_Dance_ID3", "Finger guns, a dance"), new(particle, "allx2", "Double upgrade parts"),
            new(sticker, "Goriller/144", "Neon bend"), new(garagewallpaper, "beton_44", "Paint splashes"),
            new(jant, "28", "Swirl rims"), new(sticker, "Siyah/144", "Skyline"),
            new(carwrap, "42", "Skyline wrap"), new(gold, "200", "Gold"),
            new(sticker, "Goriller/201", "Last tunnel"), new(carbodykit, "s2000", "Wide body"),
            new(car, "wraith", "Aldwin Nightingale"),
        ],
        Gold =
        [
            new(garagewallpaper, "beton_41", "Neon hexagons"), new(sticker, "Goriller/118", "Violet flame"),
            new(horn, "12", "Night train horn"), new(gold, "250", "Gold"), new(carwrap, "29", "Eighties wrap"),
            new(sticker, "Goriller/205", "Visitors"),
            new(characteranditem, "Character_12/Character12_Body_ID4", "Jule in her coat"),
            new(sticker, "Goriller/125", "Lucky eight"),
            new(charactertshirt, "Character_12/Character12_Body_ID1", "Jule's plum coat"),
            new(carwrap, "30", "Aurora wrap"), new(sticker, "Goriller/183", "Night drive"),
            new(garagewallpaper, "beton_28", "City at night"), new(particle, "allx2", "Double upgrade parts"),
            new(sticker, "Goriller/135", "Ghost"), new(jant, "39", "Turbine rims"),
            new(sticker, "Goriller/187", "Northern lights"), new(roof, "3", "Taxi sign"),
            new(charactertshirt, "Character_12/Character12_Gloves_ID1", "Jule's leather gloves"),
            new(garagewallpaper, "beton_39", "Rose wall"), new(carwrap, "36", "Blue fire wrap"),
            new(gold, "400", "Gold"), new(sticker, "Goriller/72", "Panther"),
            new(garagewallpaper, "beton_46", "Zigzag wall"), new(spoiler, "10", "Slotted spoiler"),
            new(sticker, "Siyah/121", "Winged skull"), new(carbodykit, "chiron", "Wide body"),
            new(sticker, "Goriller/133", "Violet piston"), new(gold, "500", "Gold"),
            new(carwrap, "25", "Circuit wrap"), new(car, "cadillac", "Brannor Boulevard"),
        ],
    };
}
