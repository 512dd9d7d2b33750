using Quarv.Engine;

namespace Quarv.Content;

/// <summary>All who walk about, by the name of their kind and a number.</summary>
static class PeopleCatalogue
{
    public const string Folder = "Blueprints/AIThings/";

    public static void Fill()
    {
        var models = Cast.All.ToDictionary(person => person.Name, person => new PersonModel(person));
        foreach (var (name, model) in models)
        {
            Assets.Add(Folder + name, model.Build);
            Assets.Add(Folder + Known(name), model.BuildKnown);
        }
        // Groups know only these two, and nobody talks to his doubles.
        foreach (string talks in (string[])["man_7", "woman_5"])
        {
            PersonModel[] all = [.. Cast.All.Where(person => person.Name[..3] == talks[..3] && person.Shape.Height > 1.5f).Select(person => models[person.Name])];
            Assets.Add(Folder + talks, place => all[Random.Shared.Next(all.Length)].Build(place));
        }
        foreach (var guest in Guests.All) Assets.Add(Folder + Indoors(guest.Name), new PersonModel(guest).BuildIndoors);
        foreach (var keeper in Keepers.All)
        {
            PersonModel model = new(keeper.Person);
            Assets.Add(Folder + Known(keeper.Person.Name), model.BuildKnown);
            Assets.Add(Folder + Indoors(keeper.Person.Name), model.BuildIndoors);
        }
        foreach (var character in CharacterCast.All)
        {
            Assets.Add("CharacterIdle/Idle" + character.Id, new CharacterModel(character).BuildIdle);
            Assets.Add(character.Id, new CharacterModel(character).BuildWalking);
            Assets.Add("Driver/" + character.Id, new DriverModel(character).Build);
        }
        Add("dog", AnimalShape.Dogs);
        Add("cat", AnimalShape.Cats);
        Add("cow", AnimalShape.Cows);
        Add("horse", AnimalShape.Horse);
        Add("goat", AnimalShape.Goat);
        Add("pig", AnimalShape.Pig);
        Add("sheep", AnimalShape.Sheep);
    }

    /// <summary>Makes everybody who walks the streets or sits in a café. Call it beside the game.</summary>
    public static void Prepare()
    {
        foreach (var person in Cast.All) new PersonModel(person).Prepare();
        foreach (var guest in Guests.All) new PersonModel(guest).Form.Prepare();
    }

    /// <summary>One who looks the same each time.</summary>
    public static string Known(string name) => name + "_known";

    /// <summary>A keeper or a guest in his shop.</summary>
    public static string Indoors(string name) => name + "_indoors";

    static void Add(string family, params AnimalShape[] shapes)
    {
        for (int i = 0; i < shapes.Length; i++)
        {
            string name = $"{family}_{i + 1}";
            Assets.Add(Folder + name, new AnimalModel(name, shapes[i]).Build);
        }
    }
}
