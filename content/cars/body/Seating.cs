using System.Numerics;

namespace Quarv.Content;

/// <summary>Where the driver sits, reaches and looks, in the space of the builder. Left is at -x.</summary>
readonly record struct Seating
{
    // Metres between eye, steering wheel, dashboard and seat of a grown driver.
    const float Reach = 0.58f, BehindRoofEdge = 0.19f, EyeOverSeat = 0.67f, LeastRise = 0.32f;

    /// <summary>The upper end of the dials' numbers above the dashboard.</summary>
    public const float DialsTop = 0.050f;

    /// <summary>Degrees that a steering wheel leans away from the driver.</summary>
    public const float WheelLean = 20;

    public static float WheelRadius(CarShape car) => car.Old ? 0.195f : 0.182f;

    /// <summary>How far before and above its middle the inner edge of the rim ends.</summary>
    public static Vector2 RimInside(CarShape car)
    {
        var (sin, cos) = MathF.SinCos(WheelLean * MathF.PI / 180);
        return (WheelRadius(car) - 0.016f) * new Vector2(sin, cos);
    }

    public Seating(CarShape car)
    {
        float roofEdge = car.CowlZ - car.ScreenRun * 1.11f,
            side = car.Rear is Rear.FreeWheels or Rear.Track ? 0 : -car.Width * (car.Width > 2.2f ? 0.27f : 0.205f);
        float wheel = MathF.Min(roofEdge - BehindRoofEdge + Reach, car.CowlZ - 0.46f);
        Eye = new(side, MathF.Min(car.Height - 0.22f, car.BeltHeight + 0.335f), wheel - Reach);
        // Behind an upright windscreen he sits lower, or the roof would cover the sky.
        CabinForm cabin = new(car, new(car));
        var edge = cabin.Shell(0, CarBuilder.ScreenTop);
        Eye = Eye with { Y = Math.Clamp(edge.Y - 0.03f - LeastRise * (edge.Z - Eye.Z), Eye.Y - 0.06f, Eye.Y) };
        if (car.Rows || car.Rear == Rear.Cargo) Eye = Eye with { Y = car.BeltHeight + 0.55f };
        if (car.Rear == Rear.Track) Eye = new(side, SnowmobileBuilder.Saddle + EyeOverSeat, car.FrontAxle - SnowmobileBuilder.Bar - 0.42f);
        Dash = wheel + 0.17f;
        // The hood over the dials stays under the windscreen.
        float up = 0;
        // It is lowest over the hood's outer end.
        Vector3 Screen(float up) => cabin.Shell((MathF.Abs(side) + 0.17f) / (cabin.OutlineAt(up).HalfWidth * 1.72f), up);
        while (up < 1 && Screen(up).Z > Dash + 0.19f) up += 0.02f;
        DashTop = MathF.Min(Eye.Y - 0.2f, car.Rows || car.Rear == Rear.Cargo ? 9 : MathF.Min(car.CowlHeight + 0.05f, Screen(up).Y - (car.Dashboard == Dashboard.Sporty ? 0.105f : 0.085f)));
        // The rim passes just over the dials as one looks at them.
        var inner = RimInside(car);
        float over = (DashTop + DialsTop - Eye.Y) * (Reach + inner.X) / (Dash - Eye.Z);
        SteeringWheel = new(side, Eye.Y + Math.Clamp(over - inner.Y, -0.38f, -0.27f), wheel);
        if (car.Rear == Rear.FreeWheels) SteeringWheel = Eye + new Vector3(0, -0.27f, 0.44f);
        if (car.Rear == Rear.Track) SteeringWheel = new(0, SnowmobileBuilder.BarHeight, car.FrontAxle - SnowmobileBuilder.Bar);
        Seat = new(side, Eye.Y - EyeOverSeat, Eye.Z + 0.10f);
        // He sits far behind his bar, and sees it nevertheless.
        if (car.Rear == Rear.Track) Eye += new Vector3(0, -0.06f, -0.08f);
        float outer = (MathF.Abs(side) + 0.165f) / (car.Width / 2 - 0.13f);
        bend = 0.035f * outer * outer;
        // In a single-seater he lies more than he sits.
        Floor = car.Rear == Rear.Track ? SnowmobileBuilder.Board : car.Rear == Rear.FreeWheels ? Seat.Y + 0.08f : MathF.Min(MathF.Max(car.Clearance + 0.10f, Seat.Y - 0.34f), Seat.Y - 0.10f);
    }

    readonly float bend;

    public Vector3 Eye { get; }
    public Vector3 SteeringWheel { get; }

    /// <summary>Middle of the cushion, on its top.</summary>
    public Vector3 Seat { get; }

    /// <summary>The face of the dashboard and its upper edge.</summary>
    public float Dash { get; }
    public float DashTop { get; }
    public float Floor { get; }

    /// <summary>The middle of the driver's dials.</summary>
    public Vector3 Dials => new(SteeringWheel.X, DashTop - 0.028f, Dash - 0.007f - bend);
}
