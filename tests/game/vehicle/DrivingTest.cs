using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The starter car on a wide asphalt ground, with the manager and camera of its scene.</summary>
public abstract class DrivingTest : WorldTest
{
    protected const float Frame = 1 / 60f;

    static DrivingTest() => Catalogue.Fill();

    protected readonly VHC_SceneManager manager;
    protected readonly VHC_CarControllerV3 car;

    protected DrivingTest()
    {
        // Another test may have left a trailer behind the starter car.
        Prefstore.Store = new();
        Database.Instance.CurrentCamera = 1;
        SceneObject ground = new("Ground") { LocalPosition = new(0, -1, 0) };
        ground.Add(new BoxCollider { Size = new(4000, 2, 4000), Surface = GroundKind.Asphalt });
        manager = new SceneObject("Manager").Add(new VHC_SceneManager());
        car = Spawn();
    }

    protected static VHC_CarControllerV3 Spawn(Action<SceneObject>? set = null) =>
        Assets.Load<Template>("308")!.Create(null, place =>
        {
            place.LocalPosition = new(0, CarDrive.RootHeight, 0);
            set?.Invoke(place);
        }).Get<VHC_CarControllerV3>()!;

    /// <summary>A map with one street along z, which leads through the middle.</summary>
    protected static WorldMap Street(Railway? railway = null, params Way[] others)
    {
        WorldPlan plan = new("town", "Town", 1, new(600, 600), (_, _) => 0, [new("Street", RoadKind.Street, 0, [new(0, -150), new(0, 150)]), .. others], [], [],
            [[new(-300, -300), new(300, -300), new(300, 300), new(-300, 300)]], []) { Railway = railway };
        return new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)));
    }

    protected static void Run(float seconds) => World.Run(seconds);

    /// <summary>Waits until the engine runs.</summary>
    protected void Start()
    {
        Run(1.2f);
        Assert.True(car.engineRunning);
    }

    protected void Roll(float kmh)
    {
        car.Rigid.Velocity = car.Object.Forward * kmh / 3.6f;
        foreach (var wheel in car.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
        Run(0.05f);
    }
}
