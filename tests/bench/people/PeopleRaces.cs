using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Twenty of the player's characters, dressed from their wardrobes, against as many walkers of the street.</summary>
static class PeopleRaces
{
    const int People = 20, Rounds = 60;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        double walkers = Draw(window, i => $"{PeopleCatalogue.Folder}{(i % 12 < 7 ? $"man_{i % 12 + 1}" : $"woman_{i % 12 - 6}")}");
        double dressed = Draw(window, i => CharacterCast.All[i % 16].Id);
        Console.WriteLine($"{People} dressed people: {dressed / walkers:0.00} times {People} walkers ({dressed:0.0} ms, {walkers:0.0} ms)");
    }

    static double Draw(GameWindow window, Func<int, string> who)
    {
        World.Begin();
        new SceneObject("Eye") { Position = new(0, 2.4f, -7), Rotation = Euler.ToRotation(new(10, 0, 0)) }.Add(new Camera { Fov = 60 });
        for (int i = 0; i < People; i++)
        {
            var one = Assets.Load<Template>(who(i))!.Create();
            one.LocalPosition = new(i % 7 * 1.2f - 3.6f, 0, i / 7 * 1.6f);
            if (one.Get<Dresser>() is { } dresser)
                dresser.Wear(ClothingItem.Of(dresser.characterName).Where(item => item.Slot != ClothesStore.Dance).DistinctBy(item => item.Slot)
                    .ToDictionary(item => item.Slot, item => item.Id));
        }
        do
        {
            World.Frame();
            Thread.Sleep(20);
        }
        while (FigureForm.Making > 0);
        World.Frame(); // what was made last is put on
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            var watch = Stopwatch.StartNew();
            window.Draw(false);
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
        }
        return best;
    }
}
