using static Quarv.PassGiftType;

namespace Quarv;

/// <summary>Numbers on the doors, and the lights about to go out.</summary>
static class RaceDay
{
    public static readonly PassSeason Season = new("Race Day", 0xE8432E)
    {
        Normal =
        [
            new(sticker, "Goriller/226", "Helmet"), new(gold, "50", "Gold"), new(horn, "18", "Goal horn"),
            new(garagewallpaper, "beton_24", "Finish line"), new(sticker, "Goriller/110", "Flying eight"),
            new(particle, "all", "Upgrade parts"),
            new(characteranditem, "Character_13/Character13_Body_ID4", "The Other One"),
            new(sticker, "Goriller/224", "Brake disc"),
            new(charactertshirt, "Character_13/Character13_Helmet_ID1", "Flame helmet"),
            new(carwrap, "2", "Rally eight wrap"), new(garagewallpaper, "beton_21", "Corrugated wall"),
            new(sticker, "Goriller/225", "Cone"), new(spoiler, "4", "Double deck spoiler"),
            new(garagewallpaper, "beton_12", "White brick"), new(sticker, "Goriller/213", "Turbo"),
            new(charactertshirt, "Character_13/Character13_Body_ID1", "Flame suit"), new(gold, "100", "Gold"),
            new(sticker, "Goriller/111", "Sixty-four"), new(garagewallpaper, "beton_25", "Seventies wall"),
            new(allcharactersemote, "Character_Dance_ID4", "Jazz, a dance"), new(particle, "allx2", "Double upgrade parts"),
            new(sticker, "Goriller/148", "Chequers"), new(garagewallpaper, "beton_20", "Brushed steel"),
            new(jant, "15", "Blade rims"), new(sticker, "Goriller/219", "Winged wheel"),
            new(carwrap, "24", "Swoosh wrap"), new(gold, "200", "Gold"),
            new(sticker, "Goriller/75", "Bulldog"), new(carbodykit, "i20", "Wide body"),
            new(car, "miata", "Soraki Hotaru"),
        ],
        Gold =
        [
            new(garagewallpaper, "beton_45", "Race track"), new(sticker, "Goriller/124", "Burning wheel"),
            new(horn, "26", "Winner's horn"), new(gold, "250", "Gold"), new(carwrap, "20", "Endurance wrap"),
            new(sticker, "Goriller/220", "Nitro can"), new(characteranditem, "Character_4/", "Chiara, on race day"),
            new(sticker, "Goriller/145", "Rally stripes"), new(spoiler, "11", "Giant spoiler"),
            new(carwrap, "37", "Wings wrap"), new(sticker, "Goriller/218", "Rev counter"),
            new(garagewallpaper, "beton_23", "Racing stripes"), new(particle, "allx2", "Double upgrade parts"),
            new(sticker, "Goriller/67", "Lion"), new(jant, "12", "Deep star rims"),
            new(sticker, "Goriller/154", "Turbo stripes"), new(ring, "0", "Red rings"),
            new(roof, "2", "Roof scoop"), new(garagewallpaper, "beton_26", "Wall of arrows"),
            new(carwrap, "43", "Dazzle wrap"), new(gold, "400", "Gold"),
            new(sticker, "Goriller/231", "Eight cylinders"), new(garagewallpaper, "beton_48", "A hundred years"),
            new(spoiler, "5", "Swan neck spoiler"), new(sticker, "Goriller/123", "Burning skull"),
            new(carbodykit, "fgt", "Wide body"), new(sticker, "Goriller/134", "Hot"), new(gold, "500", "Gold"),
            new(sticker, "Text/34", "Legend"), new(car, "new24car", "Solvane Zenith"),
        ],
    };
}
