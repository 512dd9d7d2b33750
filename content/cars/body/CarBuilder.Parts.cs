using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

public sealed partial class CarBuilder
{
    private const float Gap = 0.007f;

    private float DoorFront => car.FrontAxle - car.ArchRadius - 0.09f;
    private float PillarZ => DoorFront - (car.Doors == 4 ? 1.02f : car.Rear == Rear.Engine ? 1.05f : 1.3f);

    private float RearDoorEnd => MathF.Max(car.RearAxle - 0.05f, car.Rear == Rear.Bed ? car.BackZ + 0.06f : float.MinValue);

    private void AddPanelGaps()
    {
        var edge = body.OutlineAt(1);
        Region hood = p => edge.Distance(p.Position.X, p.Position.Z) + 0.035f;
        model.AddBothSides(CarSlot.Gap, top.CutLine(hood, Gap, p => car.CowlZ - 0.3f - p.Position.Z));
        AddBumperLines();
        if (car.Rear == Rear.Box) AddSlidingDoor();
        if (car.Doors == 0) return;
        Region front = Door(DoorFront, PillarZ);
        model.AddBothSides(CarSlot.Gap, wall.CutLine(front, Gap));
        if (car.Doors == 4) model.AddBothSides(CarSlot.Gap, wall.CutLine(Door(PillarZ, RearDoorEnd), Gap));
        AddLidLines();
        AddHandles();
    }

    private void AddLidLines()
    {
        Region atTail = p => p.Position.Z - car.Tail - 0.3f;
        model.AddBothSides(CarSlot.Gap, wall.CutLine(Back(-1, car.Rear is Rear.Boot or Rear.Engine ? 0.72f : 0.77f, 0.42f, 2, 0.05f), Gap, atTail));
        if (car.Rear == Rear.Box)
            foreach (var part in (Patch[])[wall, shell]) model.AddBothSides(CarSlot.Gap, part.CutLine(p => p.Position.X - 0.004f, Gap, atTail));
        if (car.Rear == Rear.Boot) model.AddBothSides(CarSlot.Gap, top.CutLine(p => p.Position.X - HalfWidth * 0.72f, Gap, p => p.Position.Z - car.BackZ - 0.4f));
        if (car.Rear == Rear.Bed) model.AddBothSides(CarSlot.Gap, wall.CutLine(p => p.Position.Z - car.BackZ + 0.03f, Gap * 1.6f));
    }

    private void AddSlidingDoor()
    {
        Region side = p => MathF.Max(car.Width * 0.33f - p.Position.X, p.Chart.Y - 0.9f);
        foreach (float z in (float[])[PillarZ, PillarZ - 1.15f])
            model.AddBothSides(CarSlot.Gap, shell.CutLine(p => p.Position.Z - z, Gap, side));
        model.AddBothSides(CarSlot.Gap, wall.CutLine(Door(PillarZ - 0.02f, PillarZ - 1.15f), Gap));
        model.AddBothSides(CarSlot.Gap, wall.CutLine(p => (p.Chart.Y - 0.93f) * 0.9f, 0.022f, p => MathF.Max(p.Position.Z - PillarZ + 1.2f, car.RearAxle - 0.4f - p.Position.Z)));
    }

    /// <summary>Where the bumpers meet the wings: short lines from the arches to the lamps.</summary>
    private void AddBumperLines()
    {
        if (car.Cladding > 0 || car.Rows) return;
        model.AddBothSides(CarSlot.Gap, wall.CutLine(p => (p.Chart.Y - 0.68f) * FaceHeight, Gap, p => MathF.Max(car.FrontAxle - p.Position.Z, p.Position.Z - car.Nose + 0.5f)));
        model.AddBothSides(CarSlot.Gap, wall.CutLine(p => (p.Chart.Y - 0.56f) * TailHeight, Gap, p => MathF.Max(p.Position.Z - car.RearAxle, car.Width * 0.39f - p.Position.X)));
    }

    private Region Door(float front, float back) => p => p.Position.Z > car.Nose - 0.5f || p.Position.Z < car.Tail + 0.4f ? 1 : Regions.Both(0.06f,
        p.Position.Z - front, back - p.Position.Z, car.Clearance + 0.1f - p.Position.Y,
        car.ArchRadius + 0.07f - FromAxle(p.Position, car.RearAxle));

    private void AddHandles()
    {
        float[] backs = car.Doors == 4 ? [PillarZ, MathF.Max(RearDoorEnd, PillarZ - 0.95f)] : [PillarZ];
        foreach (float back in backs)
        {
            float z = back + 0.14f;
            model.AddBothSides(car.Cladding > 0 ? CarSlot.Trim : CarSlot.Paint, Solids.Box(OnWall(z, 0.84f, 0.012f), new(0.03f, 0.026f, 0.19f), 0.012f));
        }
    }

    private Vector3 OnWall(float z, float up, float proud)
    {
        float low = body.Bottom(z);
        return new(body.OutlineAt(up).WidthAt(z) + proud, low + (body.Shoulder(z) - low) * up, z);
    }

    private void AddSmallParts()
    {
        if (car.Rows || car.Rear == Rear.Cargo) AddTruckMirrors(); else AddMirrors();
        if (car.Rows) AddBusDoors();
        AddPlates();
        if (car.Rear != Rear.Engine) model.Add(CarSlot.Chrome, Solids.Pebble(new(0, car.Clearance + FaceHeight * 0.92f, body.OutlineAt(0.92f).Front + 0.012f), new(0.10f, 0.05f, 0.03f), 2.4f, 10, 4));
        if (car.Wing) AddWing();
        AddRoofParts();
        if (car.SpareWheel) AddSpareWheel();
        if (car.Rear is Rear.Boot or Rear.Hatch or Rear.Engine && car is { Cladding: 0, Rows: false })
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(car.Width * 0.27f, body.Bottom(car.Tail) + TailHeight * 0.12f, body.OutlineAt(0.12f).Back + 0.08f), new(0.15f, 0.06f, 0.14f), 0.025f));
    }

    private void AddRoofParts()
    {
        var edge = cabin.OutlineAt(1);
        float RoofAt(float z) => cabin.RoofTop(0, z);
        if (car.Rear is Rear.Boot or Rear.Hatch && !car.Rows)
            model.Add(CarSlot.Trim, Solids.Pebble(new(0, RoofAt(edge.Back + 0.22f), edge.Back + 0.22f), new(0.028f, 0.06f, 0.15f), 2, 8, 4));
        if (car.Rear == Rear.Hatch && !car.SpareWheel && !car.Rows)
            model.Add(CarSlot.Paint, Solids.Pebble(new(0, RoofAt(edge.Back) - 0.008f, edge.Back - 0.01f), new(edge.HalfWidth * 1.72f, 0.04f, 0.30f), 5, 16, 4));
        if (!car.RoofRails) return;
        float high = cabin.RoofTop(edge.HalfWidth, edge.Middle);
        model.AddBothSides(CarSlot.Chrome, Solids.Box(new(edge.HalfWidth - 0.02f, high + 0.03f, edge.Middle), new(0.035f, 0.03f, (edge.Front - edge.Back) * 0.8f), 0.012f));
        foreach (float along in (float[])[0.12f, 0.5f, 0.88f])
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(edge.HalfWidth - 0.02f, high, edge.Back + (edge.Front - edge.Back) * along), new(0.03f, 0.05f, 0.09f), 0.01f));
    }

    private void AddMirrors()
    {
        float z = car.CowlZ - 0.62f, x = cabin.OutlineAt(0.1f).WidthAt(z), y = body.Shoulder(z) + 0.1f;
        var turn = Matrix4x4.CreateRotationY(-0.18f);
        model.AddBothSides(CarSlot.Paint, Solids.Pebble(new(x + 0.13f, y + 0.015f, z), new(0.22f, 0.14f, 0.15f), 3.2f, 12, 6, turn));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(x + 0.02f, y - 0.045f, z), new(0.14f, 0.035f, 0.06f), 0.015f));
        model.AddBothSides(CarSlot.Chrome, Solids.Pebble(new(x + 0.13f, y + 0.015f, z - 0.052f), new(0.165f, 0.095f, 0.05f), 5, 12, 4, turn));
    }

    private void AddTruckMirrors()
    {
        float z = car.CowlZ - 0.02f, y = car.BeltHeight + 0.55f, x = HalfWidth + 0.13f;
        model.AddBothSides(CarSlot.Trim, Solids.Pebble(new(x, y, z), new(0.2f, 0.46f, 0.15f), 4, 12, 6));
        model.AddBothSides(CarSlot.Chrome, Solids.Box(new(x, y, z - 0.068f), new(0.15f, 0.38f, 0.02f), 0.008f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(x - 0.12f, y + 0.18f, z - 0.03f), new(0.24f, 0.035f, 0.035f), 0.01f));
    }

    /// <summary>Two glazed doors on the kerb side only.</summary>
    private void AddBusDoors()
    {
        foreach (float z in (float[])[car.FrontAxle + 1.45f, car.FrontAxle - 2.6f])
        {
            float low = car.Clearance + 0.06f, high = car.Height - 0.42f, middle = (low + high) / 2;
            model.Add(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.03f, middle, z), new(0.09f, high - low, 1.24f), 0.015f));
            foreach (int leaf in (int[])[-1, 1])
                model.Add(CarSlot.SecondPaint, Solids.Box(new(HalfWidth - 0.02f, middle, z + leaf * 0.3f), new(0.09f, high - low - 0.14f, 0.52f), 0.02f));
        }
    }

    private void AddPlates()
    {
        float front = car.CarFace.Plate, reach = 0.06f / FaceHeight, proud = car.Cladding > 0 && front < 0.36f ? 0.03f : 0;
        float foremost = MathF.Max(body.OutlineAt(front - reach).Front, body.OutlineAt(front + reach).Front);
        model.Add(CarSlot.Plate, Plate(new(0, car.Clearance + FaceHeight * front, foremost + 0.006f + proud), 1));
        if (car.Rear == Rear.Cargo) return;
        float back = car.Rear is Rear.Boot or Rear.Engine ? 0.5f : 0.46f;
        float hindmost = MathF.Min(body.OutlineAt(back - 0.08f).Back, body.OutlineAt(back + 0.08f).Back);
        model.Add(CarSlot.Plate, Plate(new(0, car.Clearance + 0.1f + TailHeight * back, hindmost - 0.004f), -1));
    }

    private static Patch Plate(Vector3 centre, int towards)
    {
        var patch = new Patch();
        SurfacePoint At(float x, float y) => new(centre + new Vector3(x * 0.26f * towards, y * 0.056f, 0), Vector3.UnitZ * towards, new((1 - x) / 2, (1 - y) / 2));
        patch.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
        return patch;
    }

    private void AddSpareWheel()
    {
        float radius = car.WheelRadius;
        var turn = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.12f, car.BeltHeight - 0.12f, car.Tail - 0.07f);
        Patch Turned(Patch patch) => patch.Map(p => new(Vector3.Transform(p.Position, turn), Vector3.TransformNormal(p.Normal, turn)));
        model.Add(CarSlot.Trim, Turned(Solids.Lathe(24, true, (radius * 0.72f, 0.125f), (radius * 0.9f, 0.115f), (radius, 0.06f), (radius, -0.12f))));
        model.Add(CarSlot.Paint, Turned(Solids.Lathe(24, false, (0.005f, 0.13f), (radius * 0.72f, 0.125f))));
    }

    private void AddWing()
    {
        bool onRoof = car.Rear == Rear.Hatch;
        float y = car.TailHeight + 0.17f, z = car.Tail + 0.2f, wide = 0.84f;
        if (onRoof) (y, z, wide) = (car.Height + 0.05f, cabin.OutlineAt(1).Back - 0.02f, 0.62f);
        model.Add(CarSlot.Trim, Solids.Box(new(0, y, z), new(car.Width * wide, 0.028f, 0.26f), 0.012f, Matrix4x4.CreateRotationX(0.1f)));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(car.Width * 0.27f, y - 0.11f, z + 0.02f), new(0.02f, 0.22f, 0.14f), 0.008f));
    }
}
