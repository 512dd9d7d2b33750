using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the player leave his car, walk as his character, ride along with others, and drive on.</summary>
public sealed partial class DriverMovementSystem : Component
{
    const string Usual = "Character_0";

    public static DriverMovementSystem? instance { get => field.Live(); private set; }
    public static DriverMovementSystem? Instance => instance;

    /// <summary>He is out of his car: on foot, or with somebody else.</summary>
    public bool isCharacter { get; private set; }

    /// <summary>He rides in another player's car.</summary>
    public bool isPassenger { get; private set; }

    /// <summary>The same, once all has been changed over.</summary>
    public bool isPassengerUpdate { get; private set; }

    /// <summary>The person who walks; none before the first time.</summary>
    public SceneObject? character { get => field.Live(); private set; }
    public required SceneObject characterCamera { get; init; }
    public SceneObject? myCharacterHead => character?.Get<CharacterSerializer>()?.characterHead;

    /// <summary>The own car, as it was left or taken last.</summary>
    public SceneObject? myCar { get => field.Live(); private set; }
    public MaterialLoader? myCarMaterialLoader => myCar?.Get<MaterialLoader>();

    /// <summary>The car of another that he looks at or rides in.</summary>
    public SceneObject? followOtherCar { get => field.Live(); set; }

    /// <summary>Where he has last stepped out.</summary>
    public Vector3 pos { get; private set; }

    /// <summary>Fixed when the scene begins.</summary>
    public CharacterInfo characterInfo { get; private set; } = new(Usual, [Usual]);

    /// <summary>Whether the button that lets him out can be pressed.</summary>
    public bool CanExit { get; private set; }

    /// <summary>He has changed over between car, feet and another's car.</summary>
    public Signal Changed = new();

    public ThirdPersonCamera View => characterCamera.Get<ThirdPersonCamera>()!;
    public ThirdPersonController? Walker => character?.Get<ThirdPersonController>();

    static VHC_Camera? CarCamera => VHC_SceneManager.Instance?.activePlayerCamera;
    static SceneObject? OwnCar => NetworkManager.Instance?.localCar ?? ThisPlayer.Car?.Object;

    protected override void OnCreated()
    {
        if (instance is { } other && other != this) Object.Destroy();
        else instance = this;
        characterCamera.Active = false;
    }

    protected override void OnStarted()
    {
        string chosen = Database.Instance.CharacterInfo.currentCharacter;
        characterInfo = new(Assets.Has<Template>(chosen) ? chosen : Usual, [Usual]);
        LevelLoader.CarRecovered += RecoveryCharacter;
    }

    protected override void OnDestroyed()
    {
        LevelLoader.CarRecovered -= RecoveryCharacter;
        if (instance == this) instance = null;
    }

    /// <param name="state">The car stands on the ground and is slow enough.</param>
    public void MyCarGroundSpeedControl(bool state) => CanExit = state && !ThisPlayer.IsHeldInCar;

    /// <summary>Where one can step out of a car; zero when there is no free side.</summary>
    public static Vector3 GetCharacterPos(SceneObject car)
    {
        // Far from the own car the street may not be hard yet.
        Scenes.Find<SolidWorld>()?.Harden(new(car.Position.X, car.Position.Z));
        return car.Get<MaterialLoader>()?.CharacterExitPosition() ?? default;
    }

    /// <summary>Whether there is a free side, which is then where he steps out.</summary>
    public bool IsRayControl()
    {
        if (OwnCar is not { } car || GetCharacterPos(car) is var place && place == default) return false;
        pos = place;
        return true;
    }

    /// <summary>Leaves the own car, or gets back into it. Who finds no place to stand stays inside.</summary>
    public void OpenCloseSystem(bool state)
    {
        if (OwnCar is not { } car || state && !IsRayControl()) return;
        (myCar, isCharacter) = (car, state);
        var controller = car.Get<VHC_CarControllerV3>()!;
        controller.DisableCruiseController();
        var seenFrom = CarCamera?.cam.Object.DrawnPose;
        if (state) ShowFromOutside();
        Park(controller, state);
        if (state) Bring();
        if (character is { } person)
        {
            person.Active = state;
            Tell(shown: state, passenger: false);
        }
        UseCamera(walking: state);
        if (state)
        {
            View.Behind(Euler.From(car.Rotation).Y);
            if (seenFrom is { } eye) View.Come(eye);
            if (CarSeat.Of(car, pos) is { } seat)
            {
                Walker!.Lead(seat.Out(pos, View.Yaw));
                View.Watch(pos);
            }
        }
        Changed.Raise();
    }

    /// <summary>So that the car is whole again, and is seen from behind when he comes back.</summary>
    static void ShowFromOutside()
    {
        if (CarCamera is not { } camera) return;
        camera.cameraSwitchCount = 0;
        camera.ChangeCamera();
    }

    static void Park(VHC_CarControllerV3 car, bool state)
    {
        car.Held = false;
        if (state)
        {
            car.EndNitro();
            Clock.Scale = 1;
        }
        car.canControl = !state;
        (car.Rigid.Kinematic, car.Rigid.Continuous) = (state, !state);
        if (car.Object.Get<AvatarHandler>()?.avatarRoot is { } driver) driver.Active = !state;
        // The street wakes round his feet now.
        Wake(car.Object, !state);
    }

    /// <summary>Whether people come out where this car is.</summary>
    static void Wake(SceneObject car, bool wakes)
    {
        foreach (var detector in car.Children)
            if (detector.Get<NodeDetector>() is not null || detector.Get<IdleNodeDetector>() is not null) detector.Active = wakes;
    }

    /// <summary>The first time he is made, for all who are in the room; later he is only shown.</summary>
    void Bring()
    {
        float heading = Euler.From(myCar!.Rotation).Y;
        Pose place = new(pos, Euler.ToRotation(new(0, heading, 0)), Vector3.One);
        if (character is null)
            character = Rooms.Inside ? NetworkManager.Bring(characterInfo.currentCharacter, place)
                : Assets.Load<Template>(characterInfo.currentCharacter)!.Create(null, person => person.LocalPose = place);
        character.Active = true;
        Walker!.StandAt(pos, heading);
        View.target = Walker;
    }

    void UseCamera(bool walking)
    {
        characterCamera.Active = walking;
        if (CarCamera is { } camera) (camera.isRendering, camera.cam.Object.Active) = (!walking, !walking);
        VHC_SceneManager.Instance?.mainCamera = walking ? View.cam : null;
    }

    void Tell(bool shown, bool passenger)
    {
        if (character?.Get<CharacterSerializer>() is not { } voice) return;
        if (shown) voice.SendRPCCharacterOpen([true, false]);
        else voice.SendRPCCharacterClose([!passenger, passenger], passenger ? followOtherCar : null);
    }

    /// <summary>The game has put his car somewhere else, and him beside it.</summary>
    public void RecoveryCharacter()
    {
        if (!isCharacter || isPassenger || OwnCar is not { } car) return;
        Log.Info("Karakter konumu resetleniyor.");
        CharacterHouseSystem.Instance?.EndVisit();
        var controller = car.Get<VHC_CarControllerV3>()!;
        (controller.Rigid.Kinematic, controller.Rigid.Continuous) = (false, true);
        StandBesideCar();
        AfterReal(0.5f, () =>
        {
            if (isCharacter) (controller.Rigid.Continuous, controller.Rigid.Kinematic) = (false, true);
        });
    }

    /// <summary>Where nobody drives: on the pavement, or in the row of parked cars if that lies behind them and he would have to walk round one.</summary>
    static Vector3? OffTheRoad(SceneObject car)
    {
        const float close = 0.7f, edge = 1;
        if (WorldMap.Instance?.Layout is not { } world || world.Walkside(car.Position) is not { } side || car.Get<MaterialLoader>() is not { } doors) return null;
        float away = DriverDistanceController.AwayFrom(car, side.Position), row = away - close;
        bool isBehindParked = away > DriverDistanceController.Beside && row < RoadSizes.ParkingLane + edge && world.StripAt(car.Position).Strip.Parking;
        var toCar = Vector3.Normalize((car.Position - side.Position) with { Y = 0 });
        return (isBehindParked ? Free(side.Position + toCar * row) : null) ?? Free(side.Position);

        // At the height of the car, or a few steps from there if something stands in the way.
        Vector3? Free(Vector3 place)
        {
            foreach (float steps in (ReadOnlySpan<float>)[0, -1, 1, -2, 2, -3, 3])
                if (doors.GroundAt(place + side.Forward * steps + Vector3.UnitY * VHC_CarControllerV3.RootHeight) is { } ground) return ground;
            return null;
        }
    }

    /// <summary>He stands beside it again, off the road; false when it lies on its side, or has no room round it.</summary>
    public bool StandBesideCar()
    {
        const float upright = 0.7f;
        if (OwnCar is not { } car || car.Up.Y < upright || !IsRayControl()) return false;
        pos = OffTheRoad(car) ?? pos;
        CharacterHouseSystem.Instance?.EndVisit();
        float heading = Euler.From(car.Rotation).Y;
        Walker?.StandAt(pos, heading);
        View.Behind(heading);
        return true;
    }
}
