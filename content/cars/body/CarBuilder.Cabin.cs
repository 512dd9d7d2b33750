using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

partial class CarBuilder
{
    const float Seal = 0.016f;

    /// <summary>Half the windscreen's width as a share of the cabin's, and how far up it reaches: pillars and roof stand little in the driver's way.</summary>
    public const float ScreenWide = 0.90f, ScreenTop = 0.95f;

    void AddWindows()
    {
        float high = cabin.Glass;
        Region side = p => leaves.SideWindow(p.Position.Z, p.Chart.Y);
        Region screen = p => leaves.Screen(p.Position, p.Chart.Y);
        Region back = p =>
        {
            var plan = cabin.OutlineAt(p.Chart.Y);
            if (p.Position.Z > plan.Middle) return 1;
            if (car.Rear == Rear.Box)
                return Regions.Both(0.04f, 0.09f - p.Position.X, p.Position.X - plan.HalfWidth * 0.76f, (0.12f - p.Chart.Y) * high,
                (p.Chart.Y - 0.72f) * high);
            // An engine behind the seats leaves a small window over a painted lid.
            float foot = car.Rear != Rear.Engine ? 0.12f : car.EngineLid == EngineLid.Glass ? 0.14f : 0.56f,
                share = car.Rear == Rear.Engine ? 0.66f : car.BackGlass;
            return Regions.Both(0.05f, p.Position.X - plan.HalfWidth * share, (foot - p.Chart.Y) * 0.6f, (p.Chart.Y - 0.86f) * 0.6f);
        };
        var sides = Glaze(side, car.BrightWindows ? CarSlot.BrightFrame : CarSlot.DarkFrame, car.BrightSill ? p => -leaves.BelowGlass(p.Position.Z, p.Chart.Y) - Seal - 0.002f : null);
        // Two doors part the glass with a post, a door and a fixed window with a thin seal; from farther off both would be dashes.
        if (car.Rear == Rear.Box)
            foreach (float z in (ReadOnlySpan<float>)[leaves.PillarZ, leaves.PillarZ - 1.15f])
                model.AddBothSides(CarSlot.DarkFrame, Lined(sides.CutLine(p => p.Position.Z - z, 0.08f)));
        else if (car.Doors > 0)
            model.AddBothSides(CarSlot.DarkFrame, sides.CutLine(p => leaves.Pillar(p.Position.Z, p.Chart.Y), car.Doors == 4 ? 0.07f : 0.022f));
        if (leaves.HasRearDoors) model.AddBothSides(CarSlot.DarkFrame, sides.CutLine(p => p.Position.Z - leaves.QuarterZ, 0.03f));
        if (car.Rows)
            for (float z = car.CowlZ - 1.9f; z > car.Tail + 0.6f; z -= 1.45f)
            {
                float post = z;
                model.AddBothSides(CarSlot.Trim, Lined(sides.CutLine(p => p.Position.Z - post, 0.09f)));
            }
        if (near && !IsHigh(car)) AddSeatsBeside(sides);
        model.AddBothSides(CarSlot.Glass, sides);
        var front = Glaze(screen);
        if (near) AddWipers(front);
        if (near && !IsHigh(car)) AddSeatsBehind(front, 0.10f);
        model.AddBothSides(CarSlot.Glass, front);
        var rear = Glaze(back);
        model.AddBothSides(CarSlot.Glass, rear);
        if (near && car.Rear is Rear.Hatch or Rear.Boot) AddSeatsBehind(rear, -0.02f);
        if (near && car.Rear is Rear.Hatch or Rear.Boot) DarkenFeet();
        if (near) AddFrameLines();
        if (near && car is { Rear: Rear.Engine, Open: false, EngineLid: EngineLid.Slots }) AddLidSlots();
    }

    /// <summary>Between a window and the dark line on the body below it no paint is left: so thin a strip would break into dashes.</summary>
    void DarkenFeet() => model.AddBothSides(CarSlot.DarkLine, Lined(shell.Cut(p =>
    {
        var plan = cabin.OutlineAt(p.Chart.Y);
        bool front = p.Position.Z > plan.Middle;
        return MathF.Max(p.Position.X - plan.HalfWidth * (front ? ScreenWide : car.BackGlass - 0.02f), (p.Chart.Y - (front ? 0.045f : 0.13f)) * 0.6f);
    })));

    /// <summary>From some metres on windows are dark plates: what one would see of the seats is drawn on them.</summary>
    void AddSeatsBehind(Patch glass, float high)
    {
        const float apart = 0.34f;
        float Seat(SurfacePoint p)
        {
            float x = MathF.Abs(p.Position.X - apart), y = p.Position.Y - car.BeltHeight - high;
            return MathF.Min(Regions.Both(0.05f, x - 0.185f, y - 0.09f), Regions.Both(0.04f, x - 0.105f, MathF.Abs(y - 0.165f) - 0.055f));
        }
        Draw(glass, Seat);
    }

    /// <summary>From the side one sees their backs, which lean, and the rests above.</summary>
    void AddSeatsBeside(Patch glass)
    {
        var seat = new Seating(car).Seat;
        float[] places = car.Doors == 4 && car.Rear != Rear.Bed ? [seat.Z - 0.42f, seat.Z - 1.26f] : [seat.Z - 0.42f];
        Draw(glass, p => places.Min(place =>
        {
            float y = p.Position.Y - car.BeltHeight, z = MathF.Abs(p.Position.Z - place + 0.24f * y);
            return MathF.Min(Regions.Both(0.04f, z - 0.085f, y - 0.13f), Regions.Both(0.035f, z - 0.06f, MathF.Abs(y - 0.205f) - 0.06f));
        }));
    }

    void Draw(Patch glass, Region seats)
    {
        const float proud = 0.004f;
        var drawn = new Patch().Add(glass);
        drawn.Refine(p => MathF.Abs(seats(p)) < 0.06f, 0.04f);
        model.SeenFrom = SeenFrom.Afar;
        model.AddBothSides(CarSlot.DarkGlass, drawn.Cut(seats).Map(p => p.Moved(p.Normal * proud) with { Chart = new(CabinBuilder.Shaded - 0.6f, 0) }));
        model.SeenFrom = SeenFrom.Any;
    }

    void AddWipers(Patch glass)
    {
        var blade = new Patch().Add(glass)
            .CutLine(p => (p.Chart.Y - 0.075f - p.Position.X * 0.06f) * 0.7f, 0.016f, p => MathF.Abs(p.Position.X - 0.33f) - 0.27f);
        model.AddBothSides(CarSlot.Wiper, blade.Map(p => p.Moved(p.Normal * 0.014f)));
    }

    /// <summary>Slots over the engine, each a little lower than the last.</summary>
    void AddLidSlots()
    {
        shell.Refine(p => p.Position.Z < cabin.OutlineAt(0).Middle, 0.10f);
        for (float up = 0.14f; up < 0.5f; up += 0.09f)
        {
            float middle = up;
            model.AddBothSides(CarSlot.Gap, Lined(shell.CutLine(p => p.Chart.Y - middle, 0.035f,
                p => MathF.Max(p.Position.Z - cabin.OutlineAt(p.Chart.Y).Middle, p.Position.X - cabin.OutlineAt(p.Chart.Y).HalfWidth * 0.55f))));
        }
    }

    /// <summary>Cuts a window with its black border, of which a part may be bright.</summary>
    Patch Glaze(Region region, CarSlot border = CarSlot.DarkFrame, Region? sill = null)
    {
        if (!near) return shell.Cut(region);
        shell.Refine(p => MathF.Abs(region(p)) < 0.03f, 0.03f);
        var window = shell.Cut(region);
        var glass = window.Cut(p => region(p) + Seal);
        if (sill is not null) model.AddBothSides(CarSlot.BrightFrame, Lined(window.Cut(sill)));
        model.AddBothSides(border, Lined(window));
        return glass;
    }

    /// <summary>What is cut out of the shell needs an inside of its own.</summary>
    Patch Lined(Patch cut)
    {
        model.AddBothSides(CarSlot.Interior, cut.Map(Inwards).Reversed());
        return cut;
    }

    static SurfacePoint Inwards(SurfacePoint p) => p.Moved(p.Normal * -0.025f);

    void AddCabinInside()
    {
        model.AddBothSides(CarSlot.Lining, shell.Map(Inwards).Reversed());
        model.AddBothSides(CarSlot.Lining, roof.Map(Inwards).Reversed());
        // Behind the wheels an open frame lies higher than the floor of the cabin: one would see it below the bumper.
        float Ground(float z) => HasOpenFrame && ShowsTyres && z < car.RearAxle + car.ArchRadius ? MathF.Max(CornerHeight + 0.02f, car.Clearance + 0.12f) : car.Clearance + 0.12f;
        var plan = cabin.OutlineAt(0);
        plan = plan with { HalfWidth = plan.HalfWidth - 0.05f, Front = plan.Front - 0.06f, Back = plan.Back + 0.05f };
        var lining = new Patch();
        const int steps = 14;
        for (int i = 0; i < steps; i++)
        {
            Vector3 a = Edge(i), b = Edge(i + 1);
            // One smooth wall: light would show each of its pieces.
            Vector3 Inward(int at)
            {
                Vector3 from = Edge(Math.Max(at - 1, 0)), to = Edge(Math.Min(at + 1, steps));
                return Vector3.Normalize(new Vector3(to.Z - from.Z, 0, from.X - to.X));
            }
            SurfacePoint At(Vector3 p, float y, int at) => new(p with { Y = y }, Inward(at));
            lining.Quad(At(b, Ground(b.Z), i + 1), At(a, Ground(a.Z), i), At(a, a.Y, i), At(b, b.Y, i + 1));
            SurfacePoint Floor(float x, float z) => new(new(x, Ground(z), z), Vector3.UnitY);
            lining.Quad(Floor(a.X, a.Z), Floor(b.X, b.Z), Floor(0, b.Z), Floor(0, a.Z));
        }
        model.AddBothSides(CarSlot.Interior, lining);

        Vector3 Edge(int i)
        {
            var at = plan.At(2f * i / steps);
            return new(at.X, body.Top(at.X, at.Y) + 0.02f, at.Y);
        }
    }
}
