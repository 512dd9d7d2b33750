using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class MotionTests
{
    const double Frame = 1 / 60.0;

    static Motion Driving(double clock, float speed = 20) => new(new(0, 0, speed * (float)clock), Quaternion.Identity, new(0, 0, speed));

    static Vector3 Show(RemoteMotion motion, ref double now, double seconds)
    {
        Vector3 shown = default;
        for (double end = now + seconds; now < end; now += Frame) shown = motion.Show(now, Frame)!.Value.Position;
        return shown;
    }

    [Fact]
    public void A_car_keeps_its_way_and_its_pace_in_bad_weather()
    {
        var smooth = MotionRace.Run(new MotionRace.Smooth(), new(0.1, 0.03, 0.03, seed: 2), statesPerSecond: 10);
        var easing = MotionRace.Run(new MotionRace.Easing(), new(0.1, 0.03, 0.03, seed: 2), statesPerSecond: 10);
        Assert.InRange(smooth.FarthestAside, 0, 0.2);
        Assert.InRange(smooth.Uneven / easing.Uneven, 0, 0.25);
        Assert.InRange(smooth.WorstStep, 0, 0.3);
    }

    [Fact]
    public void A_car_that_is_not_heard_of_rolls_to_a_stop()
    {
        var motion = new RemoteMotion();
        double now = 0;
        for (; now < 3; now += 0.1)
        {
            motion.Add(now, now + 0.01, Driving(now));
            double shownAt = now;
            Show(motion, ref shownAt, 0.1);
        }
        var rolled = Show(motion, ref now, 3);
        Assert.True(motion.Guessing);
        Assert.InRange(rolled.Z, 20 * 2.9f + 18, 20 * 2.9f + 22);
        Assert.Equal(rolled, Show(motion, ref now, 1), (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    [Fact]
    public void A_car_that_was_put_elsewhere_is_there_at_once_and_false_clocks_are_ignored()
    {
        var motion = new RemoteMotion();
        double now = 0.5;
        motion.Add(0.5, now, Driving(0, speed: 0));
        motion.Add(1e9, now, Driving(5));
        motion.Add(0.4, now, Driving(5));
        Assert.Equal(0, Show(motion, ref now, 0.5).Z);
        motion.Add(0.9, now, new(new(500, 0, 0), Quaternion.Identity, default));
        Assert.Equal(500, Show(motion, ref now, Frame).X);
    }
}
