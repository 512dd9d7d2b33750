using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

/// <summary>A program that earns and spends without end, until somebody kills it. Everything that it saves together tells the same turn.</summary>
static class Spender
{
    const int Fortune = 1_000_000;

    static Database Save => Database.Instance;

    static void Main(string[] arguments)
    {
        using var store = Open(arguments[0]);
        World.Begin();
        new SceneObject("Game").Add(new GameManager());
        World.Frame();
        Log.Least = LogLevel.Error;
        for (int turn = (Read() ?? 0) + 1; ; turn++)
        {
            Save.Cash = Fortune - turn;
            Save.Jeton = turn;
            var cars = GameConfigs.Cars.ToDictionary(car => car, car => new CarProperty { carName = car, carCurrentFuel = turn });
            cars[Database.StarterCar] = new() { carName = Database.StarterCar, carCurrentFuel = turn };
            Save.CarCustomizationInfos = cars;
            Save.Save(true);
            if (turn % 3 == 0) store.Finish();
            // Told only when it can no longer be lost.
            if (turn % 3 == 0) Console.WriteLine(turn);
        }
    }

    public static PreferenceStore Open(string folder) => Prefstore.Store = new(Path.Combine(folder, "save"));

    /// <summary>The turn that the save is of; none when it is new. It throws when its parts are of different turns.</summary>
    public static int? Read()
    {
        int turn = Save.Jeton;
        if (turn == 0) return null;
        int[] others = [Fortune - Save.Cash, Save.LocalKayitVersiyon, .. Save.CarCustomizationInfos.Values.Select(car => (int)car.carCurrentFuel)];
        return others.All(other => other == turn) ? turn
            : throw new InvalidDataException($"Turn {turn} is mixed with {others.First(other => other != turn)}.");
    }
}
