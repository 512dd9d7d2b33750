using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>One car from near, and its tail.</summary>
sealed class CarClose : CarStage
{
    public CarClose() => Step("Look at the tail", robot =>
    {
        robot.Picture("front");
        Scenes.FindAll<Camera>().First(camera => camera.Object.Name == "Eye").Object.Destroy();
        Look(new(-0.2f, 0.62f, 0), 8, 32, 7.4f, 30);
        robot.Wait(0.2f);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Park("m5", default, 0);
        Look(new(0.1f, 0.55f, 0), 7, 180 - 36, 7.4f, 30);
    }
}

/// <summary>The driver's place of eight cars: three kinds of dashboard, an old one, one with much wood, and three with the engine behind the seats.</summary>
sealed class Seats : CarStage
{
    static readonly string[] cars = ["gtr", "308", "tesla", "old car 1", "rolls royce", "aventador", "chiron", "i8"];

    public Seats()
    {
        for (int i = 1; i < cars.Length; i++)
        {
            string car = cars[i];
            Step($"Sit in {CarNames.Of(car)}", robot =>
            {
                Roster.Dressed(robot);
                robot.Picture($"{Array.IndexOf(cars, car)}");
                foreach (var old in Scenes.Active.Roots.Where(thing => thing.Get<VHC_CarControllerV3>() is not null).ToList()) old.Destroy();
                robot.Wait(0.1f);
                Sit(car);
                robot.Wait(0.2f);
            });
        }
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Sit(cars[0]);
    }

    static void Sit(string id)
    {
        var car = Park(id, default, 0);
        car.Object.Get<CarBodyController>()!.Enabled = false;
        car.Object.Get<CarBodyController>()!.InteriorON();
        var eye = car.Object.GetBelow<VHC_HoodCamera>(hiddenToo: true)!.Object.AddChild("Eye");
        eye.LocalRotation = Euler.ToRotation(new(2, 0, 0));
        eye.Add(new Camera { Fov = 65, Near = 0.05f });
    }
}

/// <summary>Everything that opens on three cars, from both ends: with the engine in front, behind the seats, and none at all.</summary>
sealed class CarOpened : CarStage
{
    static readonly string[] cars = ["m5", "aventador", "tesla"];

    public CarOpened() => Step("Open doors, hoods and boots", robot =>
    {
        foreach (var doors in Scenes.FindAll<DoorSet>())
        {
            doors.Run(doors.Prepare);
            while (!doors.IsReady) robot.Wait(0.1f);
            doors.OpenAll(true);
        }
        robot.Wait(1.5f);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < cars.Length; i++)
        {
            Park(cars[i], new(i * 4.9f - 4.9f, 0, 3.4f), 180 + 32);
            Park(cars[i], new(i * 4.9f - 4.9f, 0, -3.4f), 34);
        }
        Look(new(0, 0.3f, -0.2f), 22, 0, 21, 30);
    }
}

/// <summary>Lamps of three cars in the dark: parked with their lights on, braking, and turning off.</summary>
sealed class CarNight : CarStage
{
    public override void Open()
    {
        Ground(Quarv.Engine.Look.Night);
        Park("911newrs", new(-3.4f, 0, 1.2f), 180 + 24).lowBeamHeadLightsOn = true;
        VHC_CarControllerV3 braking = Park("a7", new(0.4f, 0, 2.2f), 14), turning = Park("mustang", new(4.3f, 0, 0.4f), -8);
        (braking.lowBeamHeadLightsOn, turning.lowBeamHeadLightsOn) = (true, true);
        braking.Object.Add(new Foot());
        turning.indicatorsOn = VHC_CarControllerV3.IndicatorsOn.All;
        Look(new(0.4f, 0.5f, 0), 11, 0, 12.5f, 38);
    }

    /// <summary>Keeps the brake pressed.</summary>
    sealed class Foot : Component
    {
        protected override void OnFrame()
        {
            var car = Object.Get<VHC_CarControllerV3>()!;
            (car.externalController, car.brakeInput) = (true, 1);
        }
    }
}

/// <summary>Cars with work to do, and cars with moving parts.</summary>
sealed class SpecialCars : CarStage
{
    static readonly (string Id, float X, float Z)[] cars =
    [
        ("bus", -9.5f, 15), ("truck", -3f, 15.5f), ("fire_merso", 3f, 15), ("ambulance_transit", 8.3f, 13.5f),
        ("police_mustang", -7.6f, 5), ("van", -2.6f, 5.5f), ("formulacar", 2.6f, 5), ("snowmobile", 7, 5),
        ("s2000", -5.6f, -2.5f), ("miata", -1.9f, -2.7f), ("nsx", 1.9f, -2.7f), ("ae86", 5.6f, -2.5f),
    ];

    readonly List<VHC_CarControllerV3> parked = [];

    public SpecialCars() => Step("Open what opens", robot =>
    {
        robot.Picture("closed");
        foreach (var car in parked)
        {
            var loader = car.Object.Get<MaterialLoader>()!;
            loader.ambulanceDoorObject?.Get<Animator>()?.SetBool("isOpen", true);
            loader.cabrioIntObject?.Get<Animator>()?.SetBool("isOpen", true);
            if (car.Object.Get<CarCustomization>()!.carBody[0].Get<Animator>() is { } lamps) lamps.SetBool("isOpen", true);
        }
        robot.Wait(3);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        foreach (var (id, x, z) in cars) parked.Add(Park(id, new(x, 0, z), 180 + 30));
        Look(new(0, 0, 4.6f), 21, 0, 34, 25);
    }
}

/// <summary>The truck's four trailers, and two for cars; then the backs of two, which their driver sees all the time.</summary>
sealed class CarTrailers : CarStage
{
    public CarTrailers() => Step("Look from behind", robot =>
    {
        robot.Picture("all");
        Scenes.FindAll<Camera>().First(camera => camera.Object.Name == "Eye").Object.Destroy();
        foreach (var old in Scenes.Active.Roots.Where(thing => thing.Name is not ("Ground" or "Eye" or "Scripts")).ToList()) old.Destroy();
        robot.Wait(0.2f);
        Stand("0", new(-2.4f, 0, 5));
        Stand("2", new(2.4f, 0, 5));
        Look(new(0, 1.6f, 6), 8, 192, 17, 30);
        robot.Wait(0.3f);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < 4; i++) Stand($"{i}", new(i * 5.2f - 7.8f, 0, 5));
        Stand("m1", new(-2.6f, 0, -8));
        Stand("m2", new(2.6f, 0, -8));
        Park("truck", new(10.6f, 0, -6.5f), 180 + 30);
        Look(new(0.4f, 0, 0.8f), 23, 0, 33, 38);
    }

    static void Stand(string name, Vector3 at) => Assets.Load<Template>("Trailers/" + name)!.Create(null, trailer =>
        (trailer.LocalPosition, trailer.LocalRotation) = (at + new Vector3(0, CarDrive.RootHeight, 0), Euler.ToRotation(new(0, 180 + 30, 0))));
}

/// <summary>Head lamps and tail lamps of eight makers, from as near as one stands beside them.</summary>
sealed class CarLampsNear : CarStage
{
    static readonly string[] cars = ["308", "m5", "gtr", "a7", "mustang", "tesla", "cadillac", "old car 2"];

    public CarLampsNear()
    {
        foreach (string id in cars)
            Step($"Look at the lamps of {CarNames.Of(id)}", robot =>
            {
                foreach (var old in Scenes.Active.Roots.Where(thing => thing.Get<VHC_CarControllerV3>() is not null).ToList()) old.Destroy();
                robot.Wait(0.1f);
                Park(id, default, 0);
                robot.Wait(0.3f);
                var form = CarForms.Get(id);
                foreach (var (name, lamp, way) in ((string, Vector3, int)[])[("head", form.HeadLamp, 1), ("tail", form.TailLamp, -1)])
                {
                    foreach (var eye in Scenes.FindAll<Camera>().Where(camera => camera.Object.Name == "Eye").ToList()) eye.Object.Destroy();
                    Look(lamp + new Vector3(0, CarDrive.RootHeight, 0), 10, way > 0 ? 212 : -32, 2.1f, 26);
                    robot.Wait(0.1f);
                    robot.Picture($"{Array.IndexOf(cars, id)}-{name}");
                }
            });
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Look(new(0, 0.6f, 0), 10, 200, 6, 30);
    }
}

/// <summary>Cars of the forties and fifties: bright bumpers, white tyres, and wings that grow with the years.</summary>
sealed class Fifties : CarStage
{
    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        string[] cars = ["streamliner", "old car 2", "cadillac"];
        for (int i = 0; i < cars.Length; i++)
        {
            Park(cars[i], new(i * 4.6f - 4.6f, 0, 3.2f), 180 + 40);
            Park(cars[i], new(i * 4.6f - 4.6f, 0, -3.2f), 42);
        }
        Look(new(0, 0.2f, 0), 17, 0, 19, 32);
    }
}
