using Quarv.Engine;

namespace Quarv.Content;

/// Horn and sirens of a car, by the names under which features find them.
static class CarSources
{
    const int Sirens = 4;

    public static void Build(SceneObject car)
    {
        Add(car, "RES", HornNames()[0]);
        string[] sirens = [.. SoundBook.All.Select(recipe => recipe.Name).Where(name => name.StartsWith("siren/", StringComparison.Ordinal))];
        for (int i = 0; i < Sirens; i++) Add(car, $"Siren{i + 1}", sirens[i % sirens.Length]);
    }

    static string[] HornNames() => [.. SoundBook.All.Select(recipe => recipe.Name).Where(name => name.StartsWith("horn/", StringComparison.Ordinal))];

    static void Add(SceneObject car, string name, string clip) =>
        car.AddChild(name).Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/" + clip), Loops = true, Near = 10, Far = 220 });
}
