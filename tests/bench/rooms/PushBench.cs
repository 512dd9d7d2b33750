using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// Cars of two players touch. Both games run in one world, far apart, each with its own car and a copy of the other's; a third pair
/// stands in a single game and shows how it should end.
/// </summary>
static class PushBench
{
    const float Latency = 0.05f, Jitter = 0.03f, Gap = 0.1f, Near = 30;
    static readonly Vector3 elsewhere = new(1000, 0, 0);

    enum Road { OneGame, Shown, GivesWay, GivesWayWhenNear, OfEqualWeight }

    /// <summary>One player's car as the other's game has it.</summary>
    sealed class Copy(VHC_CarControllerV3 real, VHC_CarControllerV3 copy, VHC_CarControllerV3 other, Vector3 shift, Road road)
    {
        readonly RemoteMotion shown = new();
        readonly SharedBody body = new(copy.Rigid);
        readonly Queue<(double Due, double Clock, Motion State)> wire = new();
        readonly Random random = new(1);
        (double Clock, Motion State)? last;
        double sent = -1;

        public void Step()
        {
            double now = Clock.Time;
            if (now - sent >= Gap - 0.001)
            {
                sent = now;
                wire.Enqueue((now + Latency + Jitter * random.NextSingle(), now,
                    new(real.Object.Position + shift, real.Object.Rotation, real.Rigid.Velocity)));
            }
            while (wire.TryPeek(out var next) && next.Due <= now)
            {
                wire.Dequeue();
                shown.Add(next.Clock, now, next.State);
                last = (next.Clock, next.State);
            }
            (copy.gasInput, copy.brakeInput, copy.steerInput, copy.direction, copy.currentGear) = (real.gasInput, real.brakeInput, real.steerInput,
                real.direction, real.currentGear);
            var late = shown.Show(now, Clock.Step);
            if (road == Road.OfEqualWeight && copy.Rigid.Mass != other.Rigid.Mass) copy.Rigid.Mass = other.Rigid.Mass;
            bool near = road is Road.GivesWay or Road.OfEqualWeight || road == Road.GivesWayWhenNear
                && Vector3.Distance(copy.Object.Position, other.Object.Position) < Near;
            if (near && last is { } said) body.Draw(said.State, now - said.Clock);
            else if (late is { } pose) body.Glide(pose, isParked: false);
            Physics.Ignore(copy.Rigid, other.Rigid, body.IsWild);
        }
    }

    public static void Run()
    {
        var cars = TestCars.All.ToDictionary(car => car.Name, car => car.Row);
        foreach (var (pusher, pushed) in new[] {
            ("starter", "starter"), ("off-roader", "starter"), ("starter", "bus"), ("supercar", "off-roader"), ("bus", "starter") })
        {
            Console.WriteLine($"{pusher} pushes a standing {pushed} from the side, 6 s of gas");
            foreach (var road in Enum.GetValues<Road>())
            {
                var (other, _, _) = Play(cars[pusher], cars[pushed], new(0, 0, 14), 90, gas: 0, road);
                Console.WriteLine($"  {road,-16} {other,5:0.0} m");
            }
        }
        Console.WriteLine("two starters meet head on");
        foreach (var road in Enum.GetValues<Road>())
        {
            var (_, knock, back) = Play(cars["starter"], cars["starter"], new(0.3f, 0, 40), 180, gas: 1, road);
            Console.WriteLine($"  {road,-16} a knock of {knock:0} km/h, thrown back at {back:0} km/h");
        }
    }

    static (float Pushed, float Knock, float Back) Play(Handling a, Handling b, Vector3 place, float heading, float gas, Road road)
    {
        World.Begin();
        SceneObject ground = new("Ground") { LocalPosition = new(0, -1, 0) };
        ground.Add(new BoxCollider { Size = new(30_000, 2, 30_000), Surface = GroundKind.Asphalt });
        VHC_CarControllerV3 mine = Put(a, default, 0), his = Put(b, road == Road.OneGame ? place : place + elsewhere, heading);
        List<Copy> copies = road == Road.OneGame ? []
            : [new(his, Put(b, place, heading), mine, -elsewhere, road), new(mine, Put(a, elsewhere, 0), his, elsewhere, road)];

        void Go(float seconds, float mineGas, float hisGas, float brake, Action? watch = null)
        {
            for (float t = 0; t < seconds; t += Clock.Step)
            {
                (mine.gasInput, mine.brakeInput, his.gasInput, his.brakeInput) = (mineGas, brake, hisGas, brake);
                foreach (var copy in copies) copy.Step();
                World.Frame(Clock.Step);
                watch?.Invoke();
            }
        }

        Go(2, 0, 0, 0.5f);
        Vector3 began = his.Object.Position, before = mine.Rigid.Velocity;
        float knock = 0, back = 0;
        Go(6, 1, gas, 0, () =>
        {
            var now = mine.Rigid.Velocity;
            (knock, back, before) = (MathF.Max(knock, (now - before).Length() * 3.6f), MathF.Max(back, -now.Z * 3.6f), now);
        });
        return (his.Object.Position.Z - began.Z, knock, back);
    }

    static VHC_CarControllerV3 Put(Handling row, Vector3 at, float heading)
    {
        var car = new Template("car", place => CarDrive.Build(place, row)).Create();
        car.WorldPose = Pose.Identity with {
            Position = at + Vector3.UnitY * (CarDrive.RootHeight + 0.01f), Rotation = Euler.ToRotation(new(0, heading, 0)) };
        var drive = car.Get<VHC_CarControllerV3>()!;
        drive.externalController = true;
        return drive;
    }
}
