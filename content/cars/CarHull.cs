using System.Numerics;

namespace Quarv.Content;

/// <summary>The outline that a car hits others with.</summary>
static class CarHull
{
    /// <summary>Ramps and kerbs pass below it.</summary>
    const float Lowest = 0.3f;

    static readonly float[] around = [0, 0.5f, 0.86f, 1.14f, 1.5f, 2];

    public static Vector3[] Of(CarShape car)
    {
        if (car.Rear is Rear.FreeWheels or Rear.Track) return [];
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        Vector3 origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        List<Vector3> points = [];
        void Add(Vector3 at) => points.AddRange(at.X < 0.01f ? [at - origin] : [at - origin, at * new Vector3(-1, 1, 1) - origin]);
        foreach (float turn in around)
        {
            Add(body.Wall(turn, 0.4f) with { Y = car.Clearance + Lowest });
            Add(body.Wall(turn, 1));
            if (!car.Open) Add(cabin.Shell(turn, 1));
        }
        if (car.Rear == Rear.Cargo)
            foreach (float y in (ReadOnlySpan<float>)[car.WheelRadius * 2, car.CargoHeight]) Add(new(car.Width / 2, y, car.End));
        return [.. points];
    }
}
