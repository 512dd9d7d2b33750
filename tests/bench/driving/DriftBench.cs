using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Bench;

/// <summary>Whether the drift bets can be won: somebody without a player drives their courses by keys, from careful to wild.</summary>
static class DriftBench
{
    /// <summary>km/h on the straights; metres a second squared on the brakes.</summary>
    const float Fast = 130, Slows = 6;

    static DriverDriftMissionSystem Drifts => DriverDriftMissionSystem.Instance!;
    static VHC_CarControllerV3 Car => ThisPlayer.Car!;

    public static void Run()
    {
        DriverMissionSystem.Wanted = true;
        foreach (var (map, car) in new[] { Constants.MountainTrackSummer06, Constants.DocksWinterNight, Constants.SFDay }
            .SelectMany(map => new[] { Database.StarterCar, "m4" }.Select(car => (map, car))))
        {
            World.Begin();
            Database.Instance.CurrentCar = car;
            LevelLaunch.FreeDrive();
            _ = Scenes.Load(map);
            while (ThisPlayer.Car is null)
            {
                World.Frame();
                Thread.Sleep(2);
            }
            Console.WriteLine($"\n{map}, {car}");
            foreach (var mission in Drifts.driverDriftMissionList)
                foreach (float into in (float[])[45, 52, 60, 68]) Try(mission, into);
        }
        DriverMissionSystem.Wanted = false;
    }

    static void Try(DriverDriftMissionInfo mission, float into)
    {
        Robot robot = new();
        Drifts.StopMission();
        Drifts.StartNPC();
        var course = mission.Course;
        Car.StandAt(course.At(0).Position + Vector3.UnitY * 0.9f, course.At(0).Rotation);
        robot.Wait(1.5f);
        Drifts.DriftMissionConfirmPanel(mission);
        Drifts.DriftMissionConfirmYes();
        DriftDriver driver = new(course, into);
        float slid = 0, time = 0;
        while (Drifts.isMissionActive && time < 200)
        {
            var keys = driver.Keys(Car);
            robot.Holding = keys.Contains;
            robot.Wait(0.05f);
            time += 0.05f;
            if (Car.allWheelColliders[0].driftValue > 0.25f) slid += 0.05f;
        }
        robot.Holding = null;
        Console.WriteLine($"  course {mission.missionID}, {course.Length:0} m, {into:0} km/h into bends: {mission.Seconds - Drifts.countTimer,4:0.0} s of {mission.Seconds:0}, "
            + $"{Drifts.score.Sum} of {mission.Points} points, {driver.Part:0%} of the way, slid for {slid:0.0} s, {Drifts.panel}");
        if (Drifts.panel == DriftPanel.Reward) Drifts.ClaimReward();
        robot.Wait(3);
    }

    sealed class DriftDriver(Course course, float into)
    {
        readonly List<(float From, float To)> bends = [.. course.Bends(60).Select(bend => (bend.From, bend.To))];
        float along;

        const float Spins = 0.6f, Far = 0.6f;

        static float Sideways(VHC_CarControllerV3 car)
        {
            var way = Vector3.Transform(car.Rigid.Velocity, Quaternion.Conjugate(car.Object.Rotation));
            return way.Z < 3 ? 0 : MathF.Atan2(way.X, way.Z);
        }

        public float Part => along / course.Length;

        public HashSet<KeyboardKey> Keys(VHC_CarControllerV3 car)
        {
            while (along < course.Length && Vector3.Dot(course.At(along + 1).Position - car.Object.Position, course.At(along).Forward) < 0) along += 1;
            float speed = car.speed / 3.6f, turn = car.Rigid.AngularVelocity.Y;
            var way = Vector3.Transform(course.At(along + 4 + 0.36f * speed).Position - car.Object.Position, Quaternion.Conjugate(car.Object.Rotation));
            float aside = MathF.Atan2(way.X, way.Z) - 0.16f * turn;
            var bend = bends.Find(bend => bend.To > along);
            float before = bend.To > 0 ? bend.From - 8 - along : float.MaxValue, slow = into / 3.6f,
                most = before > 0 ? MathF.Sqrt(slow * slow + 2 * Slows * before) : slow;
            HashSet<KeyboardKey> keys = [speed < MathF.Min(most, Fast / 3.6f) ? KeyboardKey.W : speed > most + 1 ? KeyboardKey.S : KeyboardKey.Null];
            // Whoever feels the wheels spin, or the car turn too far, takes his foot off.
            if (car.allWheelColliders.Max(wheel => MathF.Abs(wheel.wheelCollider.Hit.ForwardSlip)) > Spins || MathF.Abs(Sideways(car)) > Far)
                keys.Remove(KeyboardKey.W);
            if (MathF.Abs(aside) > 0.05f) keys.Add(aside > 0 ? KeyboardKey.D : KeyboardKey.A);
            if (before < 4 && MathF.Abs(aside) > 0.2f && car.speed > 40 && MathF.Abs(turn) < 1.4f) keys.Add(KeyboardKey.Space);
            return keys;
        }
    }
}
