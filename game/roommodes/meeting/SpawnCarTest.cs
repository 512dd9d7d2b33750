using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A place of a hall onto which somebody else's car rolls. No room knows that copy.</summary>
public sealed class SpawnCarTest : Component
{
    const float Way = 2.6f, Fastest = 1.8f, Slowing = 1.5f, Near = 0.04f, Idle = 0.12f, Apart = 0.4f;

    bool brakes, rolls;

    /// <summary>It stands on its place.</summary>
    public Signal<VHC_CarControllerV3> Arrived = new();

    public SceneObject? SpawnedCar { get => field.Live(); private set; }
    public VHC_CarControllerV3? Opponent => SpawnedCar?.Get<VHC_CarControllerV3>();

    /// <param name="carName">Its number in the catalogue; what is none brings nothing.</param>
    public SceneObject? SpawnOpponent(string carName) => int.TryParse(carName, out int number) && number >= 0 && number < GameConfigs.Cars.Count
        && Assets.Load<Template>(GameConfigs.Cars[number]) is { } template ? Spawn(template, null, drivesIn: true) : null;

    /// <param name="look">As its driver has made it.</param>
    public SceneObject Spawn(Template template, CarProperty? look, bool drivesIn)
    {
        (brakes, rolls) = (false, drivesIn);
        return SpawnedCar = template.Create(null, car =>
        {
            var start = Object.Position + new Vector3(0, VHC_CarControllerV3.RootHeight, 0) - (drivesIn ? Object.Forward * Way : default);
            car.LocalPose = car.LocalPose with { Position = start, Rotation = Object.Rotation };
            if (car.Get<VHC_CarControllerV3>() is { } drive)
            {
                (drive.externalController, drive.canControl, drive.RunEngineAtAwake) = (true, false, false);
                car.Position += Object.Forward * MathF.Min(0, RoomOf(drive));
            }
            car.Add(new ShownLook(look));
        });
    }

    /// <summary>Ever slower. Who has braked stays, wherever others push him.</summary>
    protected override void OnStep()
    {
        if (brakes || SpawnedCar?.Get<RigidBody>() is not { } body) return;
        float left = MathF.Min(Vector3.Dot(Object.Position - body.Object.Position, Object.Forward), Opponent is { } longer ? RoomOf(longer) : Way);
        brakes = !rolls || left <= Near;
        body.Velocity = (brakes ? default : Object.Forward * MathF.Min(Fastest, left * Slowing)) with { Y = body.Velocity.Y };
        if (Opponent is { } car) (car.gasInput, car.brakeInput, car.NGear) = brakes ? (0, 1, false) : (Idle, 0, true);
        if (brakes && Opponent is { } there) Arrived.Raise(there);
    }

    /// <summary>Metres to the player's car where that stands ahead: a bus would push it off its place.</summary>
    static float RoomOf(VHC_CarControllerV3 car)
    {
        if (GarageManager.Instance?.currentCar?.Get<VHC_CarControllerV3>() is not { } own) return Way;
        var to = car.Object.WorldPose.Inward(own.Object.WorldPose).Position;
        return to.Z > 0 && MathF.Abs(to.X) < car.Half.X + own.Half.X ? to.Z - car.Half.Z - own.Half.Z - Apart : Way;
    }

    /// <summary>Dresses a car as its driver has made it.</summary>
    sealed class ShownLook(CarProperty? look) : Component
    {
        protected override void OnStarted()
        {
            if (look is not null) Object.Get<CarCustomization>()?.LoadOnline(look);
        }
    }
}
