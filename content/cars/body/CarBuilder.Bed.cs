using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The tray of a pickup: lined with ribbed rubber, between rails as thick as a hand.</summary>
sealed partial class CarBuilder
{
    void CutBed()
    {
        List<(SurfacePoint, SurfacePoint)> rim = [];
        float front = cabin.OutlineAt(0).Back - 0.07f, back = car.Tail + 0.13f, side = HalfWidth - 0.13f, ground = car.BeltHeight - 0.46f;
        const float corner = 0.08f;
        Region open = p => Regions.Both(corner, p.Position.Z - front, back - p.Position.Z, p.Position.X - side);
        if (near) Refine(p => p.Y > ground && MathF.Abs(open(new(p, default))) < 0.05f, 0.05f);
        top.Cut(open, rim);
        void Line(Patch patch) => model.AddBothSides(CarSlot.Tyre, patch, CarPiece.Body);
        // The gate is thinner at its foot.
        float foot = back + 0.08f;
        Line(rim.Walls(p => p.Position with { Y = ground, Z = MathF.Max(p.Position.Z, foot) }));
        Patch bed = new();
        SurfacePoint At(float x, float z) => new(new(x, ground, z), Vector3.UnitY);
        bed.Quad(At(0, front), At(side, front), At(side, foot), At(0, foot));
        Line(bed);
        if (!near) return;
        // Behind the open gate the ends of both sides would be hollow.
        float tail = new[] { 0.5f, 0.75f, 1 }.Max(share => body.OutlineAt(share).Back + body.OutlineAt(share).SetbackAt(side, false)) + 0.012f;
        Patch end = new();
        SurfacePoint Post(float y, float z) => new(new(side + 0.002f, y, z), -Vector3.UnitX);
        end.Quad(Post(ground - 0.06f, tail), Post(ground - 0.06f, foot + 0.01f), Post(body.Top(side, foot) - 0.01f, foot + 0.01f), Post(body.Top(side, tail) - 0.01f, tail));
        Line(end);
        // Closed all round and sunk into the body: a thin sheet would fray at its edges. It runs between the opening and the body's own edge, or it
        // would stick out where the tail is round.
        (float Wide, float Out, float Up)[] profile = [(0, -0.012f, -0.060f), (0, -0.014f, 0.014f), (0, -0.004f, 0.026f), (1, -0.020f, 0.026f), (1, -0.004f, 0.016f), (1, 0, -0.020f)];
        Curve Part(Func<(float Wide, float Out, float Up), float> value) => new([.. profile.Select((point, i) => ((float)i, value(point)))]);
        Curve wide = Part(point => point.Wide), outwards = Part(point => point.Out), up = Part(point => point.Up);
        Vector3 Rail(float fromMiddle, float part)
        {
            var wall = body.Wall(2 - fromMiddle, 1);
            Vector2 edge = new(wall.X, wall.Z), inside = new(MathF.Min(edge.X, side - corner), MathF.Max(edge.Y, back + corner));
            var way = Vector2.Normalize(edge - inside);
            float room = Vector2.Distance(edge, inside) - corner - car.EdgeRound * 0.4f;
            var at = inside + way * (corner + wide.At(part) * room + outwards.At(part));
            return new(at.X, body.Top(at.X, at.Y) + up.At(part), at.Y);
        }
        float[] along = [.. body.OutlineAt(1).Steps(120, 1.7f).Where(turn => turn >= 1 && body.Wall(turn, 1).Z < front + 0.03f).Select(turn => 2 - turn).Order()];
        model.AddBothSides(CarSlot.Trim, Skin.Of(Rail, along, [0, 1, 2, 3, 4, 5]));
        float length = front - foot, middle = (front + foot) / 2, high = car.BeltHeight - 0.07f - ground;
        for (float x = 0.08f; x < side - 0.05f; x += 0.16f)
        {
            Line(Solids.Box(new(x, ground + 0.010f, middle), new(0.07f, 0.020f, length - 0.04f), 0.006f));
            Line(Solids.Box(new(x, ground + high / 2, front - 0.008f), new(0.07f, high, 0.022f), 0.006f));
        }
        for (float z = foot + 0.12f; z < front - 0.05f; z += 0.24f)
            Line(Solids.Box(new(side - 0.006f, ground + high / 2, z), new(0.022f, high, 0.07f), 0.006f));
        Line(Solids.Box(new(side - 0.10f, ground + 0.12f, car.RearAxle), new(0.22f, 0.24f, car.ArchRadius * 1.9f), 0.05f));
    }
}
