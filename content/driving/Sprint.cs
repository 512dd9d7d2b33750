using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Finds the torque that brings a car to 100 km/h in its time, by driving it there on paper.</summary>
static class Sprint
{
    const float Step = 0.02f, LaunchDelay = 0.45f, ShiftLag = 0.12f, Gravity = 9.81f;

    // What wheelspin leaves of the best grip, and how far the weight moves back, as a share of the push in g.
    const float Spinning = 0.93f, WeightMoves = 0.2f;

    public static float Torque(Handling row)
    {
        float perUnit = row.Mass * row.Radius, low = 0.5f;
        // Beyond it there is more smoke, not more speed.
        float high = row.Drive == VHC_CarControllerV3.WheelType.AWD ? 9 : 6.5f;
        Curve[] gears = [.. Enumerable.Range(0, row.Gears).Select(gear => VHC_CarControllerV3.TorqueOfGear(gear, row.Gears, row.TopSpeed))];
        for (int i = 0; i < 12; i++)
        {
            float middle = (low + high) / 2;
            if (Time(row, gears, middle) > 0.88f * row.To100) low = middle; else high = middle;
        }
        return high * perUnit;
    }

    /// <param name="push">Torque by weight and radius: m/s2 of one wheel at the full curve.</param>
    static float Time(Handling row, Curve[] gears, float push)
    {
        float time = LaunchDelay, kmh = 0, goal = MathF.Min(100, row.TopSpeed * 0.97f), grip = Grip(row);
        for (int gear = 0; kmh < goal && time < 90; time += Step)
        {
            if (gear < row.Gears - 1 && kmh >= row.TopSpeed * 0.85f * 0.9f * (gear + 1) / row.Gears)
            {
                gear++;
                time += row.ShiftTime + ShiftLag;
            }
            kmh += MathF.Max(MathF.Min(2 * push * gears[gear].At(kmh * 0.91f), grip) - 0.15f, 0.01f) * 3.6f * Step;
        }
        return time;
    }

    /// <summary>m/s2 that the driven wheels can push with.</summary>
    static float Grip(Handling row)
    {
        float hold = row.Grip * 1.1f * Spinning, front = row.FrontWeight;
        return Gravity * row.Drive switch
        {
            VHC_CarControllerV3.WheelType.FWD => hold * front / (1 + WeightMoves * hold),
            VHC_CarControllerV3.WheelType.RWD => hold * row.RearGrip * (1 - front) / (1 - WeightMoves * hold * row.RearGrip),
            _ => hold,
        };
    }
}
