using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>How the cars drive, in the figures that a driver would tell.</summary>
static class FeelBench
{
    static readonly (string Name, Handling Row)[] cars = [.. TestCars.All];

    static readonly (string Title, Func<Handling, string> Of)[] tests =
    [
        ("0 to 100 km/h, s", row => Show(Sprint(row, 100))),
        ("top speed, km/h", row => Show(TopSpeed(row), 0)),
        ("100 to 0, m", row => Show(Braking(row), 0)),
        ("30 m curve, km/h", row => Show(Curve(row, 30), 0)),
        ("key to turning at 80, s", row => Show(Response(row), 2)),
        ("full lock at 100: slip angle", row => Show(FullLock(row), 0)),
        ("drift held, s (angle, km/h)", row => Drift(row, false)),
        ("same, drift switch on", row => Drift(row, true)),
        ("creep on 10 degrees in 20 s, mm", row => Show(Creep(row), 1)),
        ("up 18 %: 0 to 40 km/h, s (wheels spin, s)", row => Climb(row, 18)),
        ("up 30 %: the same", row => Climb(row, 30)),
        ("1 m drop: calm after, s", row => Show(Drop(row))),
        ("tap of 0.25 s at 120: turns, deg", row => Show(Tap(row))),
        ("lane change at 100: swing back, deg", row => Show(LaneChange(row))),
        ("full brake in a bend: slip angle", row => Show(BrakeInBend(row), 0)),
        ("kerb of 15 cm at 40: tilt", row => Show(Kerb(row), 0)),
        ("ramp at 70: air s, pitch", Ramp),
        ("wall at 70: bounces back, m/s", row => Show(Wall(row))),
        ("reverse for 5 s: km/h, off line, m", Reverse),
        ("at rest, mm/s", row => Show(Rest(row), 2)),
        ("random driver: most tilt", row => Show(Chaos(row), 0)),
    ];

    public static void Run()
    {
        Console.WriteLine($"{"",-34}{string.Concat(cars.Select(car => $"{car.Name,16}"))}");
        foreach (var (title, of) in tests) Console.WriteLine($"{title,-34}{string.Concat(cars.Select(car => $"{of(car.Row),16}"))}");
    }

    static string Show(float value, int digits = 1) => float.IsNaN(value) ? "-" : value.ToString($"F{digits}");

    static float Sprint(Handling row, float kmh)
    {
        TestDrive drive = new(row);
        return drive.RunUntil(() => drive.Kmh >= kmh, 40, () => drive.Drive(0, 1));
    }

    static string Climb(Handling row, float percent)
    {
        TestDrive drive = new(row, slope: MathF.Atan(percent / 100) * 180 / MathF.PI);
        float spins = 0;
        float time = drive.RunUntil(() => drive.Kmh >= 40, 20, () => drive.Drive(0, 1),
            () => spins += drive.Car.allWheelColliders.Any(wheel => wheel.wheelCollider.Hit.ForwardSlip > 0.3f) ? TestDrive.Frame : 0);
        return $"{Show(time)} ({Show(spins)})";
    }

    static float TopSpeed(Handling row)
    {
        TestDrive drive = new(row);
        float top = 0;
        drive.Run(60, () => drive.Drive(0, 1), () => top = MathF.Max(top, drive.Kmh));
        return top;
    }

    static float Braking(Handling row)
    {
        TestDrive drive = new(row);
        drive.Roll(105);
        drive.RunUntil(() => drive.Kmh <= 100, 5, () => drive.Drive(0, 0));
        var from = drive.Place;
        drive.RunUntil(() => drive.Kmh < 1, 15, () => drive.Drive(0, 0, 1));
        return Vector3.Distance(from, drive.Place);
    }

    /// <summary>The highest speed at which it stays on a circle, steering by keys.</summary>
    static float Curve(Handling row, float radius)
    {
        float best = 0;
        for (float kmh = 40; kmh < 100; kmh += 2)
        {
            TestDrive drive = new(row);
            drive.Roll(kmh);
            var middle = drive.Place + new Vector3(radius, 0, 0);
            float off = 0;
            drive.Run(9, () =>
            {
                var from = drive.Place - middle;
                float beyond = new Vector2(from.X, from.Z).Length() - radius;
                float turning = Vector3.Dot(drive.Car.Object.Forward, Vector3.Normalize(middle - drive.Place with { Y = 0 }));
                drive.AtSpeed(Math.Clamp(beyond * 0.5f - turning * 2.5f + 0.45f, -1, 1), kmh);
                if (drive.Time > 2.5f) off = MathF.Max(off, beyond);
            });
            if (off > 2.5f || drive.Kmh < kmh - 6) break;
            best = kmh;
        }
        return best;
    }

    /// <summary>From the key going down to half of the yaw rate that comes.</summary>
    static float Response(Handling row)
    {
        List<float> rates = [];
        TestDrive drive = new(row);
        drive.Roll(80);
        drive.Run(0.3f, () => drive.AtSpeed(0, 80));
        drive.Run(1.5f, () => drive.AtSpeed(1, 80), () => rates.Add(drive.YawRate));
        return rates.FindIndex(rate => rate > rates.Max() * 0.6f) * TestDrive.Frame;
    }

    static float FullLock(Handling row)
    {
        TestDrive drive = new(row);
        drive.Roll(100);
        float most = 0;
        drive.Run(3, () => drive.Drive(1, 0.4f), () => most = MathF.Max(most, MathF.Abs(drive.SlipAngle)));
        return most;
    }

    /// <summary>Handbrake at 70, then throttle; the keys keep the tail where it is.</summary>
    static string Drift(Handling row, bool switched)
    {
        TestDrive drive = new(row);
        if (switched) drive.SwitchToDrift();
        drive.Roll(70);
        drive.Run(0.5f, () => drive.Drive(1, 0.6f));
        drive.Run(0.45f, () => drive.Drive(1, 0.2f, 0, 1));
        float heldFor = 0, sum = 0, speeds = 0;
        int frames = 0;
        bool lost = false;
        drive.Run(6, () => drive.Drive(MathF.Abs(drive.SlipAngle) > 32 ? -1 : MathF.Abs(drive.SlipAngle) < 20 ? 1 : 0, 1), () =>
        {
            float angle = MathF.Abs(drive.SlipAngle);
            lost |= drive.Time > 1.6f && angle is < 10 or > 75 || drive.Kmh < 15;
            if (lost) return;
            heldFor += TestDrive.Frame;
            sum += angle;
            speeds += drive.Kmh;
            frames++;
        });
        return $"{heldFor:F1} ({sum / Math.Max(frames, 1):F0}, {speeds / Math.Max(frames, 1):F0})";
    }

    static float Creep(Handling row)
    {
        TestDrive drive = new(row, slope: 10);
        drive.Run(2, () => drive.Drive(0, 0));
        var from = drive.Place;
        drive.Run(20, () => drive.Drive(0, 0));
        return Vector3.Distance(from, drive.Place) * 1000;
    }

    static float Drop(Handling row)
    {
        TestDrive drive = new(row, drop: 40);
        drive.Body.Teleport(new(0, CarDrive.RootHeight + 1, 0), Quaternion.Identity);
        float last = 0;
        drive.Run(4, () => drive.Drive(0, 0, 0.3f), () => last = MathF.Abs(drive.Body.Velocity.Y) > 0.05f ? drive.Time : last);
        return last - 0.45f;
    }

    static float Tap(Handling row)
    {
        TestDrive drive = new(row);
        drive.Roll(120);
        drive.Run(0.3f, () => drive.AtSpeed(0, 120));
        drive.Run(0.25f, () => drive.AtSpeed(1, 120));
        drive.Run(2, () => drive.AtSpeed(0, 120));
        return Euler.From(drive.Car.Object.Rotation).Y;
    }

    /// <summary>Right, left, and then how far it still turns on its own.</summary>
    static float LaneChange(Handling row)
    {
        TestDrive drive = new(row);
        drive.Roll(100);
        drive.Run(0.5f, () => drive.AtSpeed(1, 100));
        drive.Run(0.75f, () => drive.AtSpeed(-1, 100));
        float most = 0;
        drive.Run(0.5f, () => drive.AtSpeed(0, 100));
        drive.Run(2, () => drive.AtSpeed(0, 100), () => most = MathF.Max(most, MathF.Abs(drive.SlipAngle)));
        return most;
    }

    static float BrakeInBend(Handling row)
    {
        TestDrive drive = new(row);
        drive.Roll(80);
        drive.Run(1.5f, () => drive.AtSpeed(0.6f, 80));
        float most = 0;
        drive.RunUntil(() => drive.Kmh < 25, 5, () => drive.Drive(0.6f, 0, 1), () => most = MathF.Max(most, MathF.Abs(drive.SlipAngle)));
        return most;
    }

    static TestDrive Towards(Handling row, float kmh, Vector3 size, Vector3 middle, float pitch = 0)
    {
        TestDrive drive = new(row);
        new SceneObject("Obstacle") { Position = middle,
            Rotation = Euler.ToRotation(new(pitch, 0, 0)) }.Add(new BoxCollider { Size = size, Surface = GroundKind.Concrete });
        drive.Roll(kmh);
        return drive;
    }

    static float Kerb(Handling row)
    {
        var drive = Towards(row, 40, new(60, 0.3f, 60), new(0, 0, 45));
        float most = 0;
        drive.Run(3, () => drive.AtSpeed(0.05f, 40), () => most = MathF.Max(most, drive.Tilt));
        return most;
    }

    static string Ramp(Handling row)
    {
        var drive = Towards(row, 70, new(8, 1, 12), new(0, 0.72f, 30), -12);
        float air = 0, pitch = 0;
        drive.Run(5, () => drive.AtSpeed(0, 70), () =>
        {
            if (drive.Car.allWheelColliders.All(wheel => !wheel.wheelCollider.Grounded)) air += TestDrive.Frame;
            pitch = MathF.Max(pitch, drive.Tilt);
        });
        return $"{air:F1}, {pitch:F0}";
    }

    static float Wall(Handling row)
    {
        var drive = Towards(row, 70, new(30, 6, 2), new(0, 2, 30));
        float back = 0;
        drive.Run(3, () => drive.Drive(0, 0.5f), () => back = MathF.Min(back, drive.Forward));
        return -back;
    }

    static string Reverse(Handling row)
    {
        TestDrive drive = new(row);
        drive.Run(5, () => drive.Drive(0, 0, 1));
        return $"{drive.Kmh:F0}, {MathF.Abs(drive.Place.X):F1}";
    }

    static float Rest(Handling row)
    {
        TestDrive drive = new(row);
        float most = 0;
        drive.Run(0.7f, () => drive.Drive(0, 0), () => most = MathF.Max(most, drive.Body.Velocity.Length() * 1000));
        return most;
    }

    static float Chaos(Handling row)
    {
        TestDrive drive = new(row);
        Random random = new(5);
        float most = 0;
        for (int i = 0; i < 60; i++)
        {
            float steer = random.Next(-1, 2), gas = random.Next(0, 3) > 0 ? 1 : 0, hand = random.Next(0, 8) == 0 ? 1 : 0,
                brake = gas == 0 ? random.Next(0, 2) : 0;
            drive.Run(random.NextSingle() * 1.6f, () => drive.Drive(steer, gas, brake, hand), () => most = MathF.Max(most, drive.Tilt));
        }
        return most;
    }
}
