using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Twenty of the player's characters, dressed from their wardrobes, against as many walkers of the street.</summary>
static class PeopleRaces
{
    const int People = 20;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        World.Begin();
        new SceneObject("Eye") { Position = new(0, 2.4f, -7), Rotation = Euler.ToRotation(new(10, 0, 0)) }.Add(new Camera { Fov = 60 });
        var walkers = Gather(i => $"{PeopleCatalogue.Folder}{(i % 12 < 7 ? $"man_{i % 12 + 1}" : $"woman_{i % 12 - 6}")}");
        var dressed = Gather(i => CharacterCast.All[i % 16].Id);
        var costs = FrameRace.Costs(window, new("Nobody"), walkers, dressed);
        Console.WriteLine($"{People} dressed people: {(costs[2].Drawn - costs[0].Drawn) / (costs[1].Drawn - costs[0].Drawn):0.00} times {People} walkers");
    }

    static SceneObject Gather(Func<int, string> who)
    {
        SceneObject group = new("People");
        for (int i = 0; i < People; i++)
        {
            var one = Assets.Load<Template>(who(i))!.Create(group, one =>
            {
                one.LocalPosition = new(i % 7 * 1.2f - 3.6f, 0, i / 7 * 1.6f);
                if (one.Get<ThirdPersonController>() is not null) WalkRaces.Lead(one);
            });
            if (one.Get<Dresser>() is { } dresser)
                dresser.Wear(ClothingItem.Of(dresser.characterName).Where(item => item.Slot != ClothesStore.Dance).DistinctBy(item => item.Slot)
                    .ToDictionary(item => item.Slot, item => item.Id));
        }
        return group;
    }
}
