using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The body ends higher behind the rear wheels: from behind one sees the tyres that it stands on, and what hangs between them.</summary>
sealed partial class CarBuilder
{
    bool ShowsTyres => car.Rear != Rear.Cargo && !car.Rows;

    /// <summary>The frames of pickups and vans lie open; other cars have a bumper that comes down between the tyres.</summary>
    bool HasOpenFrame => car.Rear is Rear.Bed or Rear.Box;

    /// <summary>Half the width of what comes down, which closes the way from tyre to tyre.</summary>
    float Tub => HasOpenFrame ? 0 : MathF.Max(MathF.Max(HalfWidth - car.TyreWidth - 0.06f, HalfWidth * 0.58f), BesidePipes);

    /// <summary>All pipes come out of it: beside it they would hang in the air.</summary>
    float BesidePipes
    {
        get
        {
            var (places, radius) = PipesOf(car);
            if (places.Length == 0) return 0;
            float lowest = body.Bottom(car.Tail) + TailHeight * PipeHeight(car) - radius;
            return HalfWidth * places[^1] + radius + 0.022f + MathF.Max(CornerHeight - lowest, 0) * Slant;
        }
    }

    /// <summary>The lower edge of the corners over the tyres; behind a long tail it is higher, or the driver would not see them.</summary>
    float CornerHeight => MathF.Max(0.18f + 0.33f * (car.RearAxle - car.Tail - car.WheelRadius * 0.7f), MathF.Min(car.WheelRadius * (HasOpenFrame ? 1.5f : 1.1f), body.Bottom(car.Tail) + TailHeight * (HasOpenFrame ? 0.3f : IsClassic ? 0.14f : 0.19f)));

    /// <summary>Its sides lean outwards.</summary>
    const float Slant = 0.75f;

    void LiftTail(Patch floor)
    {
        float tub = Tub, from = car.RearAxle - car.ArchRadius, high = CornerHeight, low = HasOpenFrame ? MathF.Max(car.Clearance + 0.07f, high - 0.07f) : MathF.Max(car.Clearance + 0.02f, high - 0.20f);
        // It goes on where the sill ends, and rises towards the tail.
        float Edge(float z) => low + (high - low) * Math.Clamp((from - z) / MathF.Max((from - car.Tail) * 0.7f, 0.1f), 0, 1);
        Region Under(Func<float, float> edge) => p => Regions.Both(0.03f, p.Position.Z - car.RearAxle, p.Position.Y - edge(p.Position.Z),
            tub == 0 ? -1 : tub + (p.Position.Y - high) * Slant - p.Position.X);
        Region open = Under(Edge), over = Under(_ => high);
        Refine(p => p.Z < car.RearAxle && MathF.Min(MathF.Abs(open(new(p, default))), MathF.Abs(over(new(p, default)))) < 0.05f, 0.05f);
        // The side comes down to the wheel as a thin skirt: were it solid, it would hide the tyre from behind.
        List<(SurfacePoint, SurfacePoint)> rim = [];
        var skirt = new Patch().Add(wall).Cut(over, rim);
        skirt.Cut(open);
        // In the arch it would stand before the rim.
        skirt.Cut(p => FromAxle(p.Position, car.RearAxle) - car.ArchRadius);
        rim.RemoveAll(edge => FromAxle((edge.Item1.Position + edge.Item2.Position) / 2, car.RearAxle) < car.ArchRadius);
        // Thinned for those farther off, it would hang down in tatters.
        model.SeenFrom = SeenFrom.Near;
        if (near) model.AddBothSides(CarSlot.Gap, skirt.Map(p => p.Moved(p.Normal * -0.012f)).Reversed());
        model.SeenFrom = SeenFrom.Any;
        model.AddBothSides(CarSlot.Gap, rim.Walls(p => new(MathF.Min(tub, p.Position.X), p.Position.Y, p.Position.Z)));
        wall.Cut(open);
        floor.Cut(p => MathF.Max(p.Position.Z - car.RearAxle, tub - (high - body.Bottom(car.Tail)) * Slant - p.Position.X));
        if (tub > 0)
        {
            AddTub(tub, from, _ => high);
            // In a slide one sees past the tub: what holds the wheels is dark, and fills the arch.
            model.Add(CarSlot.Gap, Solids.Box(new(0, car.WheelRadius * 0.95f, car.RearAxle), new(car.Width - car.TyreWidth * 2, car.WheelRadius, car.WheelRadius), 0.02f));
        }
        else
        {
            // Before the axle the way to the front is closed, or the road would shine through below the bumper.
            float foot = car.WheelRadius * 0.55f;
            model.Add(CarSlot.Gap, Solids.Box(new(0, (foot + high) / 2, car.RearAxle + car.WheelRadius * 0.6f), new(car.Width - car.TyreWidth * 2, high - foot, car.WheelRadius), 0.02f));
            if (near) AddFrame(high);
        }
    }

    /// <summary>The side of what comes down, as far back as the tail is at each height.</summary>
    void AddTub(float wide, float from, Func<float, float> edge)
    {
        float high = edge(car.Tail), low = body.Bottom(car.Tail);
        SurfacePoint At(int along, int rise)
        {
            float up = rise / 3f, share = up * (high - low) / TailHeight, x = wide + (up - 1) * (high - low) * Slant;
            float z = float.Lerp(from, TailAt(share) + body.OutlineAt(share).SetbackAt(x, false), along / 4f);
            return new(new(x, float.Lerp(body.Bottom(z), edge(z), up), z), Vector3.UnitX);
        }
        Patch side = new();
        for (int along = 0; along < 4; along++)
            for (int rise = 0; rise < 3; rise++)
                side.Quad(At(along, rise), At(along + 1, rise), At(along + 1, rise + 1), At(along, rise + 1));
        // It goes on as the bumper does beside it, which is dark below but on old cars.
        model.AddBothSides(IsClassic ? CarSlot.Paint : CarSlot.Trim, side);
    }

    /// <summary>Rails, an axle with its gears, and a silencer across.</summary>
    void AddFrame(float high)
    {
        float axle = car.RearAxle, length = axle - car.Tail;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(HalfWidth * 0.46f, high + 0.01f, axle - length * 0.46f), new(0.07f, 0.10f, length * 0.9f), 0.01f));
        model.Add(CarSlot.Interior, Solids.Box(new(0, car.WheelRadius, axle), new(car.Width - car.TyreWidth * 2, 0.09f, 0.09f), 0.03f));
        model.Add(CarSlot.Interior, Solids.Pebble(new(0.06f, car.WheelRadius, axle), new(0.27f, 0.27f, 0.30f), 2.4f, 14, 8));
        model.Add(CarSlot.Interior, Solids.Pebble(new(0.05f, high - 0.05f, car.Tail + 0.34f), new(0.62f, 0.15f, 0.24f), 4, 16, 8));
    }
}
