using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A cloth: its colour, what is woven or printed in it, and in which colour.</summary>
public readonly record struct Cloth(Vector3 Colour, Weave Weave = Weave.None, Vector3 Ink = default, ChestPrint Chest = ChestPrint.None);

/// <summary>One piece of a wardrobe: what it is called, and what it changes about who wears it.</summary>
public sealed record Garment(Phrase Name, Cloth Cloth, Func<Person, Person> Wear);

/// <summary>How every piece of the wardrobes looks. The ids, kinds and finishes stand in the catalogues of the game.</summary>
public static class Clothes
{
    static readonly Vector3 White = new(0.74f, 0.72f, 0.68f), Ink = new(0.022f, 0.024f, 0.030f), Navy = new(0.030f, 0.055f, 0.125f),
        Blue = new(0.05f, 0.15f, 0.36f), Sky = new(0.20f, 0.42f, 0.60f), Green = new(0.045f, 0.13f, 0.065f), Khaki = new(0.34f, 0.27f, 0.15f),
        Yellow = new(0.66f, 0.42f, 0.04f), Red = new(0.50f, 0.035f, 0.030f), Grey = new(0.20f, 0.21f, 0.22f), Teal = new(0.02f, 0.22f, 0.21f),
        Plum = new(0.20f, 0.045f, 0.17f), Rose = new(0.60f, 0.22f, 0.26f), Leather = new(0.15f, 0.062f, 0.025f), Orange = new(0.65f, 0.17f, 0.02f);

    static readonly Dictionary<string, (string Name, Cloth Cloth)> cloths = new()
    {
        ["black"] = ("Black", new(Ink)), ["blue"] = ("Blue", new(Blue)), ["green"] = ("Green", new(Green)), ["khaki"] = ("Khaki", new(Khaki)),
        ["yellow"] = ("Yellow", new(Yellow)), ["red"] = ("Red", new(Red)), ["grey"] = ("Grey", new(Grey)),
        ["camo1"] = ("Woodland", new(new(0.11f, 0.15f, 0.07f), Weave.Camouflage, new(0.24f, 0.18f, 0.09f))),
        ["camo2"] = ("Desert", new(new(0.40f, 0.31f, 0.18f), Weave.Camouflage, new(0.24f, 0.16f, 0.085f))),
        ["military"] = ("Field", new(new(0.13f, 0.15f, 0.085f), Weave.Camouflage, new(0.07f, 0.085f, 0.05f))),
        ["FL"] = ("Flowers", new(Navy, Weave.Flowers, Rose)), ["scull"] = ("Skull", new(Ink, Weave.Skull, White)),
        ["Balaclava"] = ("Black", new(Ink, Weave.Knitted)),
    };

    static readonly (string Name, Cloth Cloth)[]
        shirts =
        [
            ("Bolt", new(White, Chest: ChestPrint.Bolt, Ink: Red)), ("Night skull", new(Ink, Chest: ChestPrint.Skull, Ink: White)),
            ("Gold star", new(Navy, Chest: ChestPrint.Star, Ink: Yellow)), ("Sunset", new(Plum, Chest: ChestPrint.Sun, Ink: Orange)),
            ("Surf", new(Teal, Chest: ChestPrint.Wave, Ink: White)), ("Piston", new(Grey, Chest: ChestPrint.Piston, Ink: Yellow)),
            ("Race day", new(Red, Chest: ChestPrint.Stripe, Ink: White)), ("Sailor", new(White, Weave.Stripes, Navy)),
            ("Picnic", new(Red, Weave.Checks, White)), ("Highlands", new(Green, Weave.Tartan, Red)), ("Hawaii", new(Teal, Weave.Flowers, Yellow)),
            ("Lumberjack", new(Red, Weave.Tartan, Ink)), ("Rose star", new(Rose, Chest: ChestPrint.Star, Ink: White)),
            ("Black sun", new(Yellow, Chest: ChestPrint.Sun, Ink: Ink)), ("Blue bolt", new(Sky, Chest: ChestPrint.Bolt, Ink: White)),
            ("Wool", new(new(0.55f, 0.47f, 0.34f), Weave.Knitted)),
        ],
        trousers =
        [
            ("Dark denim", new(new(0.030f, 0.045f, 0.095f), Weave.Denim)), ("Washed denim", new(new(0.15f, 0.24f, 0.38f), Weave.Denim)),
            ("White", new(White)), ("Tartan", new(Navy, Weave.Tartan, Green)), ("City camouflage", new(Grey, Weave.Camouflage, White)),
            ("Wine", new(new(0.15f, 0.020f, 0.028f))), ("Flowers", new(Sky, Weave.Flowers, White)),
        ],
        masks =
        [
            ("Red flowers", new(Red, Weave.Flowers, White)), ("Blue flowers", new(Blue, Weave.Flowers, White)), ("Stripes", new(White,
                Weave.Stripes, Red)),
            ("Tartan", new(Green, Weave.Tartan, Red)), ("Blood skull", new(new(0.20f, 0.012f, 0.012f), Weave.Skull, White)),
            ("Checks", new(Ink, Weave.Checks, White)), ("Snow", new(White, Weave.Camouflage, Grey)),
        ],
        sets = [("Plum", new(Plum)), ("Mint", new(new(0.25f, 0.50f, 0.38f))), ("Red", new(Red)), ("Ink", new(Ink)), ("Sand", new(Khaki))];

    static readonly Dictionary<string, Garment> all = [];

    static Clothes()
    {
        foreach (var item in CharacterManager.characterMaterialList["Character_10"].Values) all[item.characterSubID] = First(item);
        foreach (var (id, names) in QVCharacterCustomizationInfo.QVCharacterCustomizationMaterialNames) all[id] = Second(id,
            names.FirstOrDefault() ?? "");
    }

    public static Garment? Find(string id) => all.GetValueOrDefault(id);

    public static Person Dress(Person person, IEnumerable<string> pieces) =>
        pieces.Aggregate(person, (wearer, id) => Find(id) is { } piece ? piece.Wear(wearer) : wearer);

    /// <summary>Names end in a colour, or in a number for what has a design of its own.</summary>
    static (string Name, Cloth Cloth) Of(string finish, (string, Cloth)[] designs)
    {
        string end = finish[(finish.LastIndexOf('_') + 1)..];
        return cloths.TryGetValue(end, out var plain) ? plain : designs[(Number(end) - 1) % designs.Length];
    }

    static int Number(string id) => int.Parse(string.Concat(id.Reverse().TakeWhile(char.IsDigit).Reverse()));

    static Garment First(CharacterCustomizationMaterialList item)
    {
        string finish = item.characterCustomizationMaterials[0];
        var (name, cloth) = Of(finish.StartsWith("Head", StringComparison.Ordinal) ? "black" : finish, finish.StartsWith("Shirt",
            StringComparison.Ordinal) ? shirts
            : finish.StartsWith("Pants", StringComparison.Ordinal) ? trousers : masks);
        switch (CharacterManager.GetCharacterPriceInfo("Character_10", item.characterSubID)!.itemType)
        {
            case CharacterCustomizationItemType.Hat:
                return new(name, cloth, who => who with { Outfit = who.Outfit with { Hat = Hat.Bucket }, Colours = Hatted(who.Colours, cloth) });
            case CharacterCustomizationItemType.Glasses:
                return new(name, cloth, who => who with { Outfit = who.Outfit with { Glasses = Glasses.Goggles },
                    Colours = who.Colours with { Lens = cloth.Colour * 0.5f } });
            case CharacterCustomizationItemType.Shirt:
                return new(name, cloth, who => Topped(who, Top.Shirt, Cut.Plain, cloth));
            case CharacterCustomizationItemType.Jacket:
                var (rig, under) = (Of(item.characterCustomizationMaterials[1], shirts), Of(item.characterCustomizationMaterials[2], shirts));
                bool flowered = item.characterCustomizationMaterials[2] == "Shirt_FL";
                return new($"{(Phrase)name} and {(Phrase)rig.Name}", cloth, who =>
                {
                    var dressed = Topped(who, flowered ? Top.Jacket : Top.Bomber, Cut.Zip, cloth);
                    return dressed with
                    {
                        Outfit = dressed.Outfit with { Rig = !flowered },
                        Colours = dressed.Colours with { Rig = rig.Cloth.Colour, Under = under.Cloth.Colour, UnderPrint = under.Cloth.Weave,
                            Trim = flowered ? under.Cloth.Ink : rig.Cloth.Colour },
                    };
                });
            case CharacterCustomizationItemType.Pant:
                return new(name, cloth, who => who with { Colours = Legged(who.Colours, cloth) });
            case CharacterCustomizationItemType.Face:
                var beard = finish == "Head" ? Beard.None : finish.EndsWith("beard", StringComparison.Ordinal) ? Beard.Full : Beard.Moustache;
                return new(beard switch { Beard.None => "Shaved", Beard.Full => "Beard", _ => "Moustache" }, new(Leather),
                    who => who with { Outfit = who.Outfit with { Beard = beard } });
            case var mask:
                var face = mask switch { CharacterCustomizationItemType.Balaclava => FaceCloth.Balaclava,
                    CharacterCustomizationItemType.Shemagh => FaceCloth.Scarf, _ => FaceCloth.Mask };
                return new(name, cloth, who => Masked(who, face, cloth));
        }
    }

    static Garment Second(string id, string finish)
    {
        int number = Number(id);
        switch (id[(id.IndexOf('_') + 1)..id.IndexOf("_ID", StringComparison.Ordinal)])
        {
            case "Hair" when id.StartsWith("Character_", StringComparison.Ordinal):
                return Coloured("Sea blue", new(0.02f, 0.16f, 0.30f), (colours, colour) => colours with { Hair = colour });
            case "Hair":
                var hair = finish switch { "hair_black" => ("Black", new Vector3(0.012f, 0.010f, 0.010f)), "hair_brown" => ("Brown", new(0.085f,
                    0.034f, 0.014f)),
                    "hair_red" => ("Copper", new(0.36f, 0.070f, 0.016f)), "hair_white" => ("Silver", new(0.55f, 0.55f, 0.57f)),
                    _ => ("Blond", new(0.55f, 0.35f, 0.13f)) };
                return Coloured(hair.Item1, hair.Item2, (colours, colour) => colours with { Hair = colour });
            case "Eyes":
                var eyes = finish switch { "eyes_amber" => ("Amber", new Vector3(0.30f, 0.13f, 0.02f)), "eyes_black" => ("Black", new(0.020f,
                    0.014f, 0.012f)),
                    "eyes_blue" => ("Blue", new(0.06f, 0.20f, 0.42f)), "eyes_green" => ("Green", new(0.06f, 0.22f, 0.07f)),
                    "eyes_red" => ("Ruby", new(0.36f, 0.020f, 0.020f)), _ => ("Gold", new(0.50f, 0.33f, 0.03f)) };
                return Coloured(eyes.Item1, eyes.Item2, (colours, colour) => colours with { Eyes = colour });
            case "Skin":
                var skin = finish switch { "skin_dark" => ("Dark", new Vector3(0.17f, 0.075f, 0.040f)), "skin_light" => ("Tan", new(0.60f, 0.33f,
                    0.20f)),
                    _ => ("Pale", new(0.80f, 0.52f, 0.42f)) };
                return Coloured(skin.Item1, skin.Item2, (colours, colour) => colours with { Skin = colour });
            case "Gloves":
                return Coloured(number == 1 ? "Leather" : "Wool", number == 1 ? Leather : Rose, (colours,
                    colour) => colours with { Gloves = colour }) is var gloves
                    ? gloves with { Wear = who => gloves.Wear(who) with { Outfit = who.Outfit with { Gloves = true } } } : gloves;
            case "Backpack":
                var pack = sets[(number + 1) % sets.Length];
                return new(pack.Name, pack.Cloth, who => who with { Outfit = who.Outfit with { Pack = true },
                    Colours = who.Colours with { Extra = pack.Cloth.Colour } });
            case "Mask":
                var mask = masks[(number - 1) % masks.Length];
                return new(mask.Name, mask.Cloth, who => Masked(who, number % 3 == 0 ? FaceCloth.Balaclava : FaceCloth.Mask, mask.Cloth));
            case "Shoes":
                var shoes = new[] { ("Orange", Orange), ("Black", Ink), ("Sand", Khaki) }[(number - 1) % 3];
                return Coloured(shoes.Item1, shoes.Item2, (colours, colour) => colours with { Shoes = colour });
            case "Hat":
                var hat = new[] { ("Black", Ink), ("Sand", Khaki), ("Wine", new Vector3(0.16f, 0.020f, 0.030f)), ("Snow", White) }[number - 1];
                return new(hat.Item1, new(hat.Item2), who => who with { Colours = Hatted(who.Colours, new(hat.Item2)) });
            case "Helmet":
                var helmet = new[] { ("Flame", Orange), ("Night", Ink), ("Ice", Sky) }[number - 1];
                return new(helmet.Item1, new(helmet.Item2), who => who with { Colours = Hatted(who.Colours, new(helmet.Item2)) });
            case "Body" when id.StartsWith("Character13", StringComparison.Ordinal):
                var suit = new[] { ("Flame", Orange, White), ("Night", Ink, Yellow), ("Ice", Sky, White), ("Racing green", Green,
                    Yellow) }[number - 1];
                Cloth overall = new(suit.Item2, Ink: suit.Item3, Chest: ChestPrint.Bolt);
                return new(suit.Item1, overall, who => who with { Colours = Legged(who.Colours with { Top = suit.Item2, Trim = suit.Item3 },
                    overall) });
            case "Body" when id.StartsWith("Character12", StringComparison.Ordinal):
                var dress = sets[(number - 1) % sets.Length];
                return new($"{(Phrase)dress.Name} coat", dress.Cloth, who => Topped(who, Top.Coat, Cut.Plain, dress.Cloth));
            case "Body":
                var hood = shirts[(number - 1) % shirts.Length];
                return new(hood.Name, hood.Cloth, who => Topped(who, Top.Hooded, Cut.Hood, hood.Cloth));
            case "Shirts":
                var top = sets[(number - 1) % sets.Length];
                Cloth printed = top.Cloth with { Ink = White, Chest = (ChestPrint)(number % 5 + 1) };
                return new($"{(Phrase)top.Name} shirt", printed, who => Topped(who, Top.Shirt, Cut.Plain, printed));
            case "Shirt":
                var shirt = shirts[8 + number];
                return new(shirt.Name, shirt.Cloth, who => Topped(who, Top.Shirt, Cut.Buttons, shirt.Cloth));
            case var legs:
                bool girl = id.StartsWith("Character12", StringComparison.Ordinal);
                var trouser = girl ? sets[(number - 1) % sets.Length] : trousers[(number - 1) % trousers.Length];
                var bottom = legs == "Shorts" ? Bottom.Shorts : girl ? Bottom.Leggings : Bottom.Trousers;
                return new(trouser.Name, trouser.Cloth, who => who with { Outfit = who.Outfit with { Bottom = bottom },
                    Colours = Legged(who.Colours, trouser.Cloth) });
        }
    }

    static Garment Coloured(string name, Vector3 colour, Func<Palette, Vector3, Palette> change) =>
        new(name, new(colour), who => who with { Colours = change(who.Colours, colour) });

    static Palette Hatted(Palette colours, Cloth cloth) => colours with { Hat = cloth.Colour, HatPrint = cloth.Weave };
    static Palette Legged(Palette colours, Cloth cloth) => colours with { Legs = cloth.Colour, LegsPrint = cloth.Weave };

    static Person Masked(Person who, FaceCloth kind, Cloth cloth) => who with { Outfit = who.Outfit with { Face = kind },
        Colours = who.Colours with { Mask = cloth.Colour, MaskPrint = cloth.Weave } };

    static Person Topped(Person who, Top top, Cut cut, Cloth cloth) => who with
    {
        Outfit = who.Outfit with { Top = top, Cut = cut },
        Colours = who.Colours with { Top = cloth.Colour, TopPrint = cloth.Weave, Trim = cloth.Ink == default ? cloth.Colour * 0.7f : cloth.Ink,
            Chest = cloth.Chest },
    };
}
