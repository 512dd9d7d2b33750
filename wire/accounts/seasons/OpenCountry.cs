using static Quarv.PassGiftType;

namespace Quarv;

/// <summary>Where the road has no lamps, and the boot is full.</summary>
static class OpenCountry
{
    public static readonly PassSeason Season = new("Open Country", 0x2FA36B)
    {
        Normal =
        [
            new(sticker, "Goriller/182", "Mountain road"), new(gold, "50", "Gold"),
            new(horn, "22", "Rodeo horn"), new(garagewallpaper, "beton_31", "Green hills"),
            new(sticker, "Goriller/66", "Bear"), new(particle, "all", "Upgrade parts"),
            new(characteranditem, "Character_15/Character15_Shirt_ID3", "Emil, in plaid"),
            new(sticker, "Goriller/189", "Lighthouse"),
            new(charactertshirt, "Character_15/Character15_Backpack_ID3", "Emil's rucksack"),
            new(carwrap, "34", "Mountain wrap"), new(garagewallpaper, "beton_16", "Old barn"),
            new(sticker, "Goriller/69", "Fox"), new(roof, "13", "Tent for the roof"),
            new(sticker, "Goriller/200", "Windmill"), new(garagewallpaper, "beton_32", "Wall of waves"),
            new(charactertshirt, "Character_15/Character15_Hat_ID2", "Emil's sand hat"), new(gold, "100", "Gold"),
            new(sticker, "Goriller/185", "Red rocks"), new(garagewallpaper, "beton_22", "Copper wall"),
            new(characteremote, "Character_15/Character_Dance_ID13", "Emil's silly dance"),
            new(particle, "allx2", "Double upgrade parts"), new(sticker, "Goriller/194", "Under sail"),
            new(garagewallpaper, "beton_40", "Terrazzo wall"), new(jant, "40", "Off-road rims"),
            new(sticker, "Goriller/206", "Waterfall"), new(carwrap, "13", "Forest wrap"),
            new(gold, "200", "Gold"), new(sticker, "Goriller/65", "Wolf"),
            new(carbodykit, "charger", "Wide body"), new(car, "lc300", "Soraki Takane"),
        ],
        Gold =
        [
            new(garagewallpaper, "beton_29", "Coast at dusk"), new(sticker, "Goriller/181", "Palm beach"),
            new(roof, "7", "Surfboards"), new(gold, "250", "Gold"), new(carwrap, "28", "Palm wrap"),
            new(sticker, "Goriller/193", "Balloons"),
            new(characteranditem, "Character_10/CharacterShirt_17", "Luc, on holiday"),
            new(sticker, "Goriller/186", "The big wave"),
            new(charactertshirt, "Character_10/CharacterJacket_7", "Luc's woodland jacket"),
            new(carwrap, "1", "Great wave wrap"), new(sticker, "Goriller/198", "Winter road"),
            new(garagewallpaper, "beton_27", "Blue mountains"), new(particle, "allx2", "Double upgrade parts"),
            new(sticker, "Goriller/196", "Whale"), new(jant, "20", "Tree rims"),
            new(sticker, "Goriller/130", "Firebird"), new(horn, "25", "Sunrise horn"),
            new(charactertshirt, "Character_10/CharacterHat_4", "Luc's desert hat"),
            new(garagewallpaper, "beton_37", "Forest wall"), new(carwrap, "27", "Koi wrap"),
            new(gold, "400", "Gold"), new(sticker, "Goriller/204", "Pyramids"),
            new(garagewallpaper, "beton_50", "Winter wall"), new(roof, "12", "Kayak"),
            new(sticker, "Goriller/188", "Volcano"), new(carbodykit, "mustang", "Wide body"),
            new(sticker, "Goriller/207", "Blue evening"), new(gold, "500", "Gold"),
            new(carwrap, "16", "Blossom wrap"), new(car, "ftype", "Aldwin Kingfisher"),
        ],
    };
}
