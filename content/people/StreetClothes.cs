/*
 * Chooses outfits and colours for people of the street by person and weather. Of puts a person's
 * own outfit before three from the list for sex and size, Suits tells whether an outfit goes with
 * a sky, and ForBeach and Warm derive new ones for sand and snow. Of goes by name and height
 * alone, so a person gets the same set at each call; beach colours come from the Random handed in.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What people of the street wear besides their own outfit, so that nobody meets his double at the next corner.</summary>
static class StreetClothes
{
    /// <summary>
    /// Both the number of outfits added and the step from one name digit to the next, so that a
    /// person starts where the digit before left off.
    /// </summary>
    const int Each = 3;

    static readonly Vector3[] bright =
        [new(0.50f, 0.43f, 0.32f), new(0.80f, 0.22f, 0.14f), new(0.08f, 0.50f, 0.56f), new(0.86f, 0.58f, 0.08f), new(0.82f, 0.34f, 0.44f), new(0.30f, 0.56f, 0.80f)];

    /// <summary>
    /// Taken by position, so an entry put in the middle changes what others wear. The lists may
    /// differ in length, but none may be empty, since the index is a remainder by that length.
    /// </summary>
    static readonly Outfit[] men =
    [
        new() { Hair = Hair.Short, Top = Top.Shirt, Carried = Carried.Phone },
        new() { Hair = Hair.Swept, Top = Top.Sweater, Glasses = Glasses.Clear, Carried = Carried.ShoulderBag },
        new() { Hair = Hair.Buzz, Top = Top.Hooded, Cut = Cut.Hood, Hat = Hat.Cap, Carried = Carried.Cup },
        new() { Hair = Hair.Slick, Top = Top.Jacket, Carried = Carried.Bag },
        new() { Hair = Hair.Short, Beard = Beard.Full, Top = Top.Coat, Shoes = Shoes.Boots, Carried = Carried.Cup },
        new() { Hair = Hair.Curls, Top = Top.Polo, Bottom = Bottom.Shorts, Carried = Carried.Bag },
        new() { Hair = Hair.Waves, Beard = Beard.Goatee, Top = Top.Bomber, Cut = Cut.Zip, Pack = true },
        new() { Hair = Hair.Short, Top = Top.Shirt, Cut = Cut.Buttons, Bottom = Bottom.Shorts, Hat = Hat.Sun, Carried = Carried.Phone },
    ],
    women =
    [
        new() { Hair = Hair.Waves, Top = Top.Coat, Shoes = Shoes.Boots, Carried = Carried.ShoulderBag },
        new() { Hair = Hair.Tail, Top = Top.Sweater, Bottom = Bottom.Leggings, Carried = Carried.Phone },
        new() { Hair = Hair.Long, Top = Top.Tank, Bottom = Bottom.LongSkirt, Carried = Carried.Bag },
        new() { Hair = Hair.Bob, Top = Top.Shirt, Cut = Cut.Buttons, Carried = Carried.Cup },
        new() { Hair = Hair.Curls, Top = Top.Hooded, Cut = Cut.Hood, Bottom = Bottom.Leggings, Pack = true },
        new() { Hair = Hair.Bun, Top = Top.Jacket, Bottom = Bottom.Skirt, Shoes = Shoes.Boots, Carried = Carried.Bag },
        new() { Hair = Hair.Long, Top = Top.Polo, Bottom = Bottom.Skirt, Glasses = Glasses.Dark, Carried = Carried.Cup },
        new() { Hair = Hair.Waves, Top = Top.Bomber, Cut = Cut.Zip, Bottom = Bottom.Leggings, Hat = Hat.Beanie, Carried = Carried.Phone },
    ],
    boys =
    [
        new() { Hair = Hair.Curls, Top = Top.Hooded, Cut = Cut.Hood }, new() { Hair = Hair.Buzz, Top = Top.Sweater, Bottom = Bottom.Shorts, Pack = true },
        new() { Hair = Hair.Short, Top = Top.Polo, Hat = Hat.Beanie },
    ],
    girls =
    [
        new() { Hair = Hair.Bob, Top = Top.Hooded, Cut = Cut.Hood, Bottom = Bottom.Leggings }, new() { Hair = Hair.Long, Top = Top.Shirt, Pack = true },
        new() { Hair = Hair.Curls, Top = Top.Shirt, Bottom = Bottom.Shorts, Hat = Hat.Sun },
    ];

    /// <summary>The person's own first.</summary>
    public static Outfit[] Of(Person person)
    {
        // The prefix must match in case and decides for children too; a height of exactly 1.5
        // counts as grown.
        bool female = person.Name.StartsWith("woman", StringComparison.Ordinal), child = person.Shape.Height < 1.5f;
        var all = child ? female ? girls : boys : female ? women : men;
        // The name has to end in a digit. With eight outfits the digit 2 starts at 6 and takes 6,
        // 7 and 0; digits 0 to 7 all start at different places, and 8 starts where 0 does. A
        // child's list has just three, so each child gets them all.
        int first = (person.Name[^1] - '0') * Each;
        return [person.Outfit, .. Enumerable.Range(first, Each).Select(i => all[i % all.Length])];
    }

    /// <summary>Nobody wears a sun hat by night, and in the rain neither bare arms and legs nor what the sun asks for.</summary>
    public static bool Suits(Outfit outfit, Outdoors sky) => sky == Outdoors.Fair || outfit is { Hat: not Hat.Sun, Glasses: not Glasses.Dark, Shoes: not Shoes.None }
        && (sky != Outdoors.Rain || outfit is { Bottom: Bottom.Trousers or Bottom.Leggings, Top: not (Top.Tank or Top.Polo or Top.Shirt) });

    /// <summary>The same people on a beach, barefoot.</summary>
    public static Outfit ForBeach(Person person)
    {
        var (own, isWoman) = (person.Outfit, person.Name.StartsWith("woman", StringComparison.Ordinal));
        // What is not set here falls back to its default: whatever the person carries is not taken
        // over. Any hat becomes a sun hat, but a bare head stays bare.
        return new()
        {
            Hair = own.Hair, Beard = own.Beard, Hat = own.Hat == Hat.None ? Hat.None : Hat.Sun, Glasses = own.Glasses,
            Top = isWoman ? Top.Tank : Top.None, Bottom = Bottom.Shorts, Shoes = Shoes.None,
        };
    }

    /// <summary>Light and bright, as one likes it in the sun.</summary>
    public static Palette ForBeach(Palette colours, Random random)
    {
        // The second number is a step of 1 to 5 round the six colours, so the legs never match the
        // top: top 4 and step 3 give 7 % 6 = 1.
        int top = random.Next(bright.Length), other = 1 + random.Next(bright.Length - 1);
        return colours with { Top = bright[top], Legs = bright[(top + other) % bright.Length], LegsPrint = Weave.None, Hat = new(0.66f, 0.52f, 0.30f) };
    }

    /// <summary>The same people when snow lies: long sleeves and legs, boots and gloves, and many a cap.</summary>
    public static Outfit Warm(Outfit outfit) => outfit with
    {
        Top = !outfit.HasSleeves ? Top.Coat : outfit.Top == Top.Sweater ? Top.Bomber : outfit.Top,
        Cut = !outfit.HasSleeves ? Cut.Plain : outfit.Top == Top.Sweater ? Cut.Zip : outfit.Cut,
        Bottom = outfit.Bottom switch { Bottom.Shorts => Bottom.Trousers, Bottom.Skirt or Bottom.LongSkirt => Bottom.Leggings, var own => own },
        Hat = outfit.Hat is Hat.Sun or Hat.Cap || outfit is { Hat: Hat.None, Hair: Hair.Short or Hair.Buzz or Hair.Waves or Hair.Bob } ? Hat.Beanie : outfit.Hat,
        Shoes = Shoes.Boots, Gloves = true,
    };
}
