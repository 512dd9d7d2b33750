using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What the people of the town drive: cars of the catalogue in everyday colours, in light forms and without an engine of their own.
/// </summary>
static class TrafficCars
{
    public const string Folder = "New Traffic Cars/";

    /// <summary>The same cars stand at the kerbs.</summary>
    public static readonly string[] Ids = ["golf", "civic", "fiat", "q7", "clio", "doblo", "c180", "CHR"];

    static readonly Lazy<Task> shaping = new(() => Task.WhenAll(Ids.Select(id => Workshop.Run(() => CarForms.Get(id)))));

    /// <summary>Makes or reads their forms beside the game, once.</summary>
    public static Task Shaping => shaping.Value;

    static readonly Surface tyres = new("standing tyres", 0.62f);

    public static void Fill()
    {
        foreach (string id in Ids) Assets.Add(Folder + id, place => Build(place, CarForms.Get(id)));
    }

    static void Build(SceneObject place, CarForm form)
    {
        (place.Tag, place.Layer) = ("TrafficCar", GameLayers.Traffic);
        var row = CarHandling.Of(form.Row);
        place.Add(new RigidBody { Mass = row.Mass, CenterOfMass = new(0, -0.2f, 0),
            InertiaBox = new(row.Width, row.Height * 0.63f, row.Length * 0.92f), Weightless = true });
        place.Add(new ConvexCollider { Points = CarDrive.Hull(row), Surface = VHC_CarControllerV3.Bodywork });
        Collider[] feet = [.. form.Wheels.Select(wheel =>
            place.Add(new SphereCollider { Center = wheel, Radius = form.WheelRadius, Surface = tyres, Enabled = false }))];
        var car = place.Add(new TrafficCar
        {
            Length = row.Length, Width = row.Width, RootHeight = CarDrive.RootHeight, FrontAxle = form.Wheels[0].Z,
            RearAxle = form.Wheels[2].Z, Feet = feet,
        });
        place.Add(new TrafficSkin(car, form));
        StreetSounds.AddPassing(place, car);
        place.Add(new Blot { Wide = row.Width * 0.56f, Front = row.Length * 0.53f, Back = -row.Length * 0.53f, Height = -CarDrive.RootHeight });
    }
}
