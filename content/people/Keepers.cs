using System.Numerics;

namespace Quarv.Content;

/// <summary>Who stands before a shop, and what he says to a stranger, to its owner, and when the till is full.</summary>
sealed record Keeper(Person Person, string Name, string ToStranger, string ToOwner, string WhenFull);

/// <summary>The keepers of the ten shops. They are the same in each city.</summary>
static class Keepers
{
    public static readonly Keeper[] All =
    [
        Of(1, "man_1", "Milo", new(0.012f, 0.012f, 0.014f), new() { Hair = Hair.Slick, Top = Top.Shirt, Cut = Cut.Buttons },
            "The first drink is on the house. The house is for sale.", "Evening, boss. They are asking for your drink again.", "Boss, the till no longer closes!"),
        Of(2, "woman_1", "Greta", new(0.26f, 0.11f, 0.04f), new() { Hair = Hair.Bun, Top = Top.Shirt },
            "Smell that? It could be yours, every morning.", "Your cup is warm, and so is your till.", "Not a coin fits in here any more. Take it along!"),
        Of(3, "man_2", "Bo", new(0.5f, 0.04f, 0.03f), new() { Hair = Hair.Short, Beard = Beard.Full, Top = Top.Polo, Hat = Hat.Cap },
            "Best burgers in town. All they lack is an owner.", "Chief! The grill is hot, and business too.", "I keep the money in the bread box now. Please!"),
        Of(4, "woman_3", "Rosa", new(0.05f, 0.25f, 0.08f), new() { Hair = Hair.Bun, Top = Top.Shirt, Cut = Cut.Buttons, Glasses = Glasses.Clear },
            "Forty years of apples. Who carries on after me?", "Your market, your apples. Have one!", "Heavier than the melons, this till. Empty it, dear."),
        Of(5, "man_6", "Anselm", new(0.16f, 0.2f, 0.08f), new() { Hair = Hair.Short, Top = Top.Shirt, Hat = Hat.Sun, Shoes = Shoes.Boots },
            "Good soil, good people. It wants somebody who stays.", "The carrots ask after you.", "A good harvest, also in the till."),
        Of(6, "woman_2", "Nia", new(0.03f, 0.2f, 0.22f), new() { Hair = Hair.Curls, Top = Top.Shirt },
            "Sit down, look around. Could you see your name here?", "Hey, boss! Your table by the window is free.", "We had to start a second jar. And a third."),
        Of(7, "man_7", "Tom", new(0.55f, 0.5f, 0.4f), new() { Hair = Hair.Swept, Top = Top.Shirt },
            "Cake sells itself. The café does not, sadly.", "Fresh cake, full tables. All yours.", "The till is full, and I am only good at cake."),
        Of(8, "woman_5", "Ines", new(0.2f, 0.05f, 0.16f), new() { Hair = Hair.Bob, Top = Top.Polo },
            "Everybody says: one day I buy this café. Do you, too?", "The regulars send their love, boss.", "I would feel better if you took the money home."),
        Of(9, "man_3", "Dre", new(0.03f, 0.035f, 0.04f), new() { Hair = Hair.Buzz, Top = Top.Shirt },
            "Flip the meat, flip the sign: this one is for sale.", "Chief, they queue round the corner for you.", "Till is full. Grill is full. Everybody is full."),
        Of(10, "woman_4", "Vera", new(0.02f, 0.03f, 0.09f), new() { Hair = Hair.Tail, Top = Top.Shirt, Cut = Cut.Buttons },
            "Quiet nights, loud weekends. Want to own both?", "Your stool at the end is still yours. So is the rest.", "Boss, I am sitting on your money. Literally."),
    ];

    static Keeper Of(int number, string like, string name, Vector3 apron, Outfit outfit, string toStranger, string toOwner, string whenFull)
    {
        var model = Cast.All.First(person => person.Name == like);
        var shape = model.Shape.Height < 1.5f ? PersonShape.Woman with { Height = 1.66f, Smile = 1.2f } : model.Shape;
        return new(new($"keeper_{number}", shape, outfit with { Apron = true }, model.Colours with { Extra = apron }), name, toStranger, toOwner, whenFull);
    }
}
