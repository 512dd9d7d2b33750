using System.Collections.Concurrent;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What the people of the town drive: cars of the catalogue in everyday colours, in light forms and without an engine of their own.
/// </summary>
static class TrafficCars
{
    public const string Folder = "New Traffic Cars/";

    public static readonly string[] Town = ["golf", "civic", "fiat", "q7", "clio", "doblo", "c180", "CHR"];

    /// <summary>Where people carry more than themselves.</summary>
    public static readonly string[] Country =
        ["golf", "fiat", "doblo", "clio", "f150", "golf", "fiat", "ranger", "doblo", "clio", "f150", "golf", "truck"];

    /// <summary>Yellow, with a lamp on its roof.</summary>
    public const string Cab = "cab";

    /// <summary>Where most have themselves driven.</summary>
    public static readonly string[] Avenues = [Cab, "golf", Cab, "civic", Cab, "q7", Cab, "c180", "doblo", "CHR"];

    public static readonly string[] All = [.. Town.Union(Country).Union(Avenues)];

    /// <summary>The car of the catalogue that it is.</summary>
    public static string ModelOf(string id) => id == Cab ? "w140" : id;

    static readonly ConcurrentDictionary<string, Task> shaping = [];

    /// <summary>What the people of a world drive; the same cars stand at its kerbs.</summary>
    public static string[] Of(WorldPlan plan) => plan.Cars.Length > 0 ? plan.Cars : Town;

    /// <summary>Makes or reads their forms beside the game, once.</summary>
    public static Task Shape(params IEnumerable<string> ids) =>
        Task.WhenAll(ids.Select(id => shaping.GetOrAdd(id, id => Workshop.Run(() => CarForms.Get(ModelOf(id))))));

    static readonly Surface tyres = new("standing tyres", 0.62f);

    public static void Fill()
    {
        foreach (string id in All) Assets.Add(Folder + id, place => Build(place, CarForms.Get(ModelOf(id)), id == Cab));
    }

    static void Build(SceneObject place, CarForm form, bool isCab)
    {
        (place.Tag, place.Layer) = (VHC_CarControllerV3.TrafficCar, GameLayers.Traffic);
        var row = CarHandling.Of(form.Row);
        place.Add(new RigidBody { Mass = row.Mass, CenterOfMass = new(0, -0.4f, 0),
            InertiaBox = new(row.Width, row.Height * 0.63f, row.Length * 0.92f), Weightless = true });
        place.Add(new ConvexCollider { Points = CarDrive.Block(row), Surface = VHC_CarControllerV3.Bodywork });
        Collider[] feet = [.. form.Wheels.Select(wheel =>
            place.Add(new SphereCollider { Center = wheel, Radius = form.WheelRadius, Surface = tyres, Enabled = false }))];
        var car = place.Add(new TrafficCar
        {
            Length = row.Length, Width = row.Width, RootHeight = CarDrive.RootHeight, FrontAxle = form.Wheels[0].Z,
            RearAxle = form.Wheels[2].Z, Feet = feet,
        });
        place.Add(new TrafficSkin(() => new(car.Speed, car.Steering, car.Braking, car.Loose ? 2 : car.Turning), form, isCab));
        StreetSounds.AddPassing(place, car);
        place.Add(new Blot { Wide = row.Width * 0.56f, Front = row.Length * 0.5f, Back = -row.Length * 0.5f, Height = -CarDrive.RootHeight,
            Axles = (form.Wheels[0].Z, form.Wheels[2].Z) });
    }
}
