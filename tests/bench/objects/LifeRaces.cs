using System.Runtime.CompilerServices;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What it costs to ask whether a reference still lives.</summary>
static class LifeRaces
{
    sealed class Car : Component
    {
        public int Speed = 1;
    }

    sealed class Manager : SingletonBehaviour<Manager>
    {
        public static Manager? Plain;
        public int Value = 1;
    }

    sealed class Absent : SingletonBehaviour<Absent>;

    // The alternative: a comparison operator that takes destroyed things for null.
    class WithOperator
    {
        public bool Gone { get; set; }
        public int Speed = 1;

        public static bool operator ==(WithOperator? a, WithOperator? b) =>
            ReferenceEquals(a, b) || (a is null or { Gone: true } && b is null or { Gone: true });

        public static bool operator !=(WithOperator? a, WithOperator? b) => !(a == b);
        public override bool Equals(object? other) => ReferenceEquals(this, other);
        public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
    }

    public static void Run()
    {
        const int count = 2000, loops = 100;
        SceneObject garage = new("Garage");
        Car?[] cars = [.. Enumerable.Range(0, count).Select(i => i % 10 == 0 ? null : garage.Add<Car>())];
        WithOperator?[] others = [.. cars.Select(car => car is null ? null : new WithOperator())];
        WeakReference<Car>[] weak = [.. cars.Select(car => new WeakReference<Car>(car!))];
        int sum = 0;

        Race.Run("Is it there?", count * loops,
            ("plain null test", () => { for (int l = 0; l < loops; l++) foreach (var car in cars) if (car is not null) sum += car.Speed; }),
            ("car.Live()", () => { for (int l = 0; l < loops; l++) foreach (var car in cars) if (car.Live() is { } live) sum += live.Speed; }),
            ("operator ==", () => { for (int l = 0; l < loops; l++) foreach (var car in others) if (car != null) sum += car.Speed; }),
            ("weak handle", () => { for (int l = 0; l < loops;
                l++) foreach (var car in weak) if (car.TryGetTarget(out var live)) sum += live.Speed; }));

        Manager.Plain = garage.Add<Manager>();
        Race.Run("Manager.Instance", loops * count,
            ("plain static field", () => { for (int l = 0; l < loops * count; l++) sum += Manager.Plain?.Value ?? 0; }),
            ("Instance", () => { for (int l = 0; l < loops * count; l++) sum += Manager.Instance?.Value ?? 0; }));
        for (int i = 0; i < 20_000; i++) new SceneObject("Place");
        Race.Run("A manager that the scene lacks, among 20,000 objects", 1,
            ("search of the scene", () => _ = Scenes.Find<Absent>()),
            ("Instance", () => _ = Absent.Instance));
        World.Begin();
        GC.KeepAlive(sum);
    }
}
