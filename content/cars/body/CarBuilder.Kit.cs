using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    const float KitWide = 0.055f, KitReach = 0.13f;

    /// <summary>Wide arches, a splitter and skirts that go over the body as it is.</summary>
    void AddKit()
    {
        foreach (float axle in (ReadOnlySpan<float>)[car.FrontAxle, car.RearAxle])
        {
            List<(SurfacePoint, SurfacePoint)> rim = [];
            var arch = new Patch().Add(wall);
            arch = arch.Cut(p => MathF.Abs(p.Position.Z - axle) > car.ArchRadius + KitReach + 0.05f ? 1
                : FromAxle(p.Position, axle) - car.ArchRadius - KitReach);
            arch.Refine(_ => true, 0.05f);
            Vector3 Wide(SurfacePoint p)
            {
                float share = Math.Clamp(1 - (FromAxle(p.Position, axle) - car.ArchRadius) / KitReach, 0, 1);
                return p.Position + new Vector3(0.002f + KitWide * MathF.Sqrt(share), 0, 0);
            }
            arch.Cut(p => FromAxle(p.Position, axle) - car.ArchRadius - 0.004f, rim);
            model.AddBothSides(CarSlot.Paint, arch.Map(p => new(Wide(p), Vector3.Normalize(p.Normal + Lean(p, axle)), p.Chart)), CarPiece.Kit);
            model.AddBothSides(CarSlot.Trim, rim.Select(edge => (At(edge.Item1), At(edge.Item2))).ToList()
                .Walls(p => p.Position - new Vector3(KitWide, 0, 0)), CarPiece.Kit);
            SurfacePoint At(SurfacePoint p) => p with { Position = Wide(p) };
        }
        AddBlade(0, 0.52f, 0.075f, body.Bottom(car.Nose) - 0.006f);
        AddBlade(0.80f, 1.24f, 0.055f, car.Clearance - 0.004f);
        AddBlade(TubTurn, 2, 0.045f, body.Bottom(car.Tail) + 0.012f);
    }

    /// <summary>Where the corner over the tyre begins.</summary>
    float TubTurn
    {
        get
        {
            float turn = 2;
            while (body.Wall(turn, 0.05f).X < Tub) turn -= 0.01f;
            return turn;
        }
    }

    /// <summary>Arches catch the light from where they bend away.</summary>
    Vector3 Lean(SurfacePoint p, float axle)
    {
        Vector2 away = Vector2.Normalize(new(p.Position.Z - axle, p.Position.Y - car.WheelRadius));
        return new Vector3(0, away.Y, away.X) * 0.55f;
    }

    /// <summary>A flat blade along the lower edge of the body.</summary>
    void AddBlade(float from, float to, float wide, float y)
    {
        float[] turns = [.. Enumerable.Range(0, 15).Select(i => from + (to - from) * i / 14)];
        Vector3 Edge(float turn, float part)
        {
            Vector3 at = body.Wall(turn, 0.05f), ahead = body.Wall(MathF.Max(turn - 0.01f, 0), 0.05f),
                behind = body.Wall(MathF.Min(turn + 0.01f, 2), 0.05f);
            Vector3 out_ = Vector3.Normalize(new(ahead.Z - behind.Z, 0, behind.X - ahead.X));
            float fade = from > 0 && to < 2 ? MathF.Min(1, MathF.Min(turn - from, to - turn) * 14) : 1;
            float[] reach = [-0.10f, 1, 1, -0.10f];
            float[] height = [0, 0, 0.014f, 0.016f];
            return at with { Y = y + height[(int)part] } + out_ * (reach[(int)part] > 0 ? wide * fade : reach[(int)part]);
        }
        model.AddBothSides(CarSlot.Gloss, Skin.Of(Edge, turns, [0, 1, 2, 3]), CarPiece.Kit);
    }

    /// <summary>A rack with boards for the sea.</summary>
    void AddLoad()
    {
        var roof = cabin.OutlineAt(1);
        float high = cabin.RoofTop(0, roof.Middle) + 0.09f, half = roof.HalfWidth * 0.86f;
        foreach (float along in (ReadOnlySpan<float>)[0.2f, 0.5f, 0.8f])
        {
            float z = roof.Back + (roof.Front - roof.Back) * along;
            model.Add(CarSlot.Trim, Solids.Box(new(0, high, z), new(half * 2, 0.03f, 0.05f), 0.01f), CarPiece.Extension);
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(half - 0.02f, high - 0.05f, z), new(0.04f, 0.12f, 0.06f), 0.01f), CarPiece.Extension);
        }
        foreach (var (x, slot, length) in ((float, CarSlot, float)[])[(-0.34f, CarSlot.SecondPaint, 2.3f), (0.26f, CarSlot.BeaconRed, 2.1f)])
        {
            model.Add(slot, Solids.Pebble(new(x, high + 0.055f, roof.Middle), new(0.52f, 0.065f, length), 2.5f, 24, 6), CarPiece.Extension);
            model.Add(CarSlot.Trim, Solids.Box(new(x, high + 0.12f, roof.Middle - length * 0.38f), new(0.012f, 0.11f, 0.13f), 0.004f),
                CarPiece.Extension);
        }
    }
}
