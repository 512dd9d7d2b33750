namespace Quarv.Engine;

/// <summary>
/// Finds the tyre force that fits the speeds after the step. With the speeds before it, wheels chatter at 0.02 s
/// and lose half their cornering grip.
/// </summary>
static class Tyre
{
    const float Slow = 0.05f, MostOther = 8;

    /// <param name="along">Speed of the contact along the wheel, gravity of the step included.</param>
    /// <param name="give">Speed that a newton gives the contact within the step.</param>
    public static float Forward(Wheel wheel, float radius, float load, float along, float give, float brake, float seconds)
    {
        var curve = wheel.Forward;
        float perTorque = seconds / wheel.Inertia(radius);
        float driven = wheel.Spin + perTorque * wheel.MotorTorque, stop = perTorque * brake;
        float other = Math.Clamp(wheel.Touch.SidewaysSlip / wheel.Sideways.ExtremumSlip, -MostOther, MostOther);
        ForceSearch search = new(load * curve.Most, wheel.PushForward);
        float slip, spin;
        do
        {
            spin = Braked(driven - perTorque * search.Force * radius, stop);
            float rolls = along + search.Force * give, turns = spin * radius;
            slip = (turns - rolls) / MathF.Max(MathF.Max(MathF.Abs(rolls), MathF.Abs(turns)), Slow);
        }
        while (!search.Settles(load * Share(curve, slip, other)));
        wheel.Spin = spin;
        wheel.Touch.ForwardSlip = slip;
        return wheel.PushForward = search.Force;
    }

    /// <param name="speed">Of the contact over the ground.</param>
    public static float Sideways(Wheel wheel, float load, float across, float speed, float give)
    {
        var curve = wheel.Sideways;
        float per = 1 / MathF.Max(speed, Slow);
        float other = Math.Clamp(wheel.Touch.ForwardSlip / wheel.Forward.ExtremumSlip, -MostOther, MostOther);
        ForceSearch search = new(load * curve.Most, wheel.PushSideways);
        float slip;
        do slip = (across + search.Force * give) * per;
        while (!search.Settles(load * Share(curve, -slip, other)));
        wheel.Touch.SidewaysSlip = Math.Clamp(slip, -1, 1);
        return wheel.PushSideways = search.Force;
    }

    public static void SpinFreely(Wheel wheel, float radius, float seconds)
    {
        float perTorque = seconds / wheel.Inertia(radius);
        wheel.Spin = Braked(wheel.Spin + perTorque * wheel.MotorTorque, perTorque * wheel.BrakeTorque);
        wheel.Touch.ForwardSlip = wheel.Touch.SidewaysSlip = 0;
    }

    static float Braked(float spin, float stop) => MathF.Abs(spin) <= stop ? 0 : spin - MathF.CopySign(stop, spin);

    /// <summary>A tyre has one grip for both directions: it acts against the common slip.</summary>
    static float Share(in FrictionCurve curve, float slip, float other)
    {
        float own = slip / curve.ExtremumSlip, all = MathF.Sqrt(own * own + other * other);
        return all < 1e-5f ? 0 : curve.At(all * curve.ExtremumSlip) * own / all;
    }
}
