using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What decorates halls and squares for Halloween.</summary>
static class HalloweenForge
{
    static readonly Facing sheet = Facing.Plain(0xEDF2FF, 0.1f, 0.5f), dark = Facing.Plain(0x0C0C12), thread = Facing.Plain(0xC8CCD8, 0.1f, 0.25f),
        bulb = Facing.Plain(0xFF8A2A, 0.2f, 2.4f), green = Facing.Plain(0x8ADB3A, 0.2f, 2f), wire = Facing.Plain(0x15171A);

    static readonly Lazy<Shape> ghost = new(() => Prop.ShapeOf(DrawGhost)), web = new(() => Prop.ShapeOf(DrawWeb)),
        body = new(() => Prop.ShapeOf(pen => SeasonThings.Ball(pen, default, 0.07f, dark, 8, 6, 1.3f))), wing = new(() => Prop.ShapeOf(DrawWing)),
        garland = new(() => Prop.ShapeOf(DrawGarland));

    public static void Fill()
    {
        Assets.Add("Blueprints/Pumpkin", place =>
        {
            AddPumpkin(place, Random.Shared.Next(PumpkinForge.Count), 1);
            place.LocalRotation = Euler.ToRotation(new(0, Random.Shared.Next(360), 0));
            place.Add(new SphereCollider { Center = new(0, 0.4f, 0), Radius = 0.9f, Trigger = true });
        });
        Assets.Add("Blueprints/GarageHalloweenProps", place => DressHall(place, 0x7A3AE0));
        Assets.Add("Blueprints/WorkshopHalloweenProps", place => DressHall(place, 0x3AB060));
        Assets.Add("Blueprints/HalloweenProps", DressSquare);
    }

    /// <summary>The wall behind the car is the one that the menu shows.</summary>
    static void DressHall(SceneObject hall, int glow)
    {
        foreach (var (x, z, size, turn, face) in ((float, float, float, float, int)[])[
            (3.9f, -3.4f, 0.85f, -35, 0), (4.7f, -2.9f, 0.55f, -10, 1), (-4.6f, -4.4f, 1, 25, 2), (-5.4f, -3.7f, 0.6f, 40, 4),
            (0.6f, -10.8f, 1.1f, 0, 3),
            (1.6f, -11.1f, 0.7f, -10, 4), (-0.3f, -11.2f, 0.8f, 12, 1)])
            AddPumpkin(Put(hall, new(x, 0, z), turn), face, size);
        AddGhost(hall, new(5.4f, 2.4f, -9.5f), -20);
        AddGhost(hall, new(-7.2f, 2.9f, -9.8f), 25);
        for (int i = -1; i <= 1; i++) Put(hall, new(i * 7.6f, 4.3f, -12.2f), 0).Add(new Visible { Shape = garland.Value });
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Put(hall, new(side * 8.6f, 4.9f, -12.2f), 0).Add(new Visible { Shape = web.Value });
        AddBats(hall, new(0, 4, -6), 5, 3.6f);
        var shine = Put(hall, new(0, 4.2f, -8.5f), 0);
        shine.Add(new Light { Colour = Colours.Hex(glow), Power = 2.6f, Reach = 13 });
    }

    static void DressSquare(SceneObject square)
    {
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            AddPumpkin(Put(square, new(7.5f * sin, 0, 7.5f * cos), i * 40), i % PumpkinForge.Count, 0.7f + 0.25f * (i * 5 % 4));
        }
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + 0.4f);
            AddGhost(square, new(11 * sin, 2.6f + i % 2, 11 * cos), i * 90 + 23);
        }
        AddBats(square, new(0, 11, 0), 9, 9);
        Put(square, default, 0).Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0x9A6AE8, 0.16f), Rate = 7, Life = 7,
            Speed = 0.25f, Spread = 180,
            SizeFrom = 2.5f, SizeTo = 6, Gravity = -0.02f, Box = new(13, 0.3f, 13) });
        Put(square, new(0, 3, 0), 0).Add(new Light { Colour = Colours.Hex(0xFF8A3A), Power = 2.2f, Reach = 22 });
    }

    static SceneObject Put(SceneObject home, Vector3 at, float turn)
    {
        var place = home.AddChild("Halloween");
        (place.LocalPosition, place.LocalRotation) = (at, Euler.ToRotation(new(0, turn, 0)));
        return place;
    }

    public static void AddPumpkin(SceneObject place, int face, float size)
    {
        place.LocalScale = new(size);
        var shape = PumpkinForge.Shape(face);
        place.Add(new Visible { Shape = shape, Shadow = shape, To = 250 });
        place.AddChild("Candle", new(0, 0.4f, 0.62f)).Add(new Glow { Colour = Colours.Hex(0xFFA040), Size = 0.5f * size, Power = 0.3f });
    }

    static void AddGhost(SceneObject home, Vector3 at, float turn)
    {
        var floats = Put(home, at, turn).AddChild("Ghost");
        floats.Add(new Visible { Shape = ghost.Value, To = 250 });
        floats.Add(new GiftAnimation { endPos = new(0, 0.5f, 0), speed = 1.6f + at.X % 1, rotSpeed = 0 });
    }

    static void AddBats(SceneObject home, Vector3 at, int count, float wide)
    {
        for (int i = 0; i < count; i++)
        {
            var bat = Put(home, at, 0).AddChild("Bat");
            bat.Add(new Visible { Shape = body.Value, To = 160 });
            SceneObject[] wings = [bat.AddChild("Wing"), bat.AddChild("Wing")];
            foreach (var side in wings) side.Add(new Visible { Shape = wing.Value, To = 160 });
            wings[1].LocalScale = new(-1, 1, 1);
            bat.Add(new Flight(wings, i, wide));
        }
    }

    static void DrawGhost(PropPen pen)
    {
        pen.Lathe(0, 0, 22, sheet, (0.40f, 0), (0.33f, 0.35f), (0.27f, 0.7f), (0.25f, 0.95f), (0.21f, 1.12f), (0.11f, 1.24f), (0, 1.27f));
        // The hem is torn.
        for (int i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 11);
            var (sin2, cos2) = MathF.SinCos((i + 1) * MathF.Tau / 11);
            var (sin3, cos3) = MathF.SinCos((i + 0.5f) * MathF.Tau / 11);
            Vector3 a = new(0.4f * cos, 0, 0.4f * sin), b = new(0.4f * cos2, 0, 0.4f * sin2), tip = new(0.43f * cos3, -0.22f, 0.43f * sin3);
            pen.Triangle(a, tip, b, sheet);
            pen.Triangle(a, b, tip, sheet);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) SeasonThings.Ball(pen, new(side * 0.09f, 0.98f, 0.21f), 0.045f, dark, 10, 7, 1.4f);
        SeasonThings.Ball(pen, new(0, 0.8f, 0.235f), 0.045f, dark, 10, 7, 1.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 0.24f, 0.72f, 0.05f), new(side * 0.44f, 0.82f, 0.2f), 0.1f, sheet);
    }

    /// <summary>Half a wheel of threads that hangs from a wall.</summary>
    static void DrawWeb(PropPen pen)
    {
        const int spokes = 8, rings = 6;
        static Vector3 At(int spoke, float ring)
        {
            var (sin, cos) = MathF.SinCos(spoke * MathF.PI / (spokes - 1));
            return new(ring * 0.3f * cos, -ring * 0.24f * sin, 0.05f * ring);
        }
        for (int i = 0; i < spokes; i++)
        {
            pen.Bar(default, At(i, rings), 0.012f, thread);
            for (int ring = 1; i > 0 && ring <= rings; ring++)
            {
                // Threads sag between the spokes.
                Vector3 from = At(i - 1, ring), to = At(i, ring), low = (from + to) / 2 * 0.93f;
                pen.Bar(from, low, 0.009f, thread);
                pen.Bar(low, to, 0.009f, thread);
            }
        }
        SeasonThings.Ball(pen, new(0.3f, -1.25f, 0.3f), 0.08f, dark, 10, 7);
        pen.Bar(new(0.3f, -1.2f, 0.3f), new(0.3f, -0.5f, 0.2f), 0.008f, thread);
    }

    static void DrawWing(PropPen pen)
    {
        Vector3 root = new(0.03f, 0, 0.07f), tail = new(0.03f, 0, -0.07f), bend = new(0.24f, 0, 0.13f), tip = new(0.5f, 0, -0.02f),
            a = new(0.33f, 0, -0.07f), b = new(0.17f, 0, -0.13f);
        foreach (var (x, y, z) in ((Vector3, Vector3, Vector3)[])[(root, bend, b), (root, b, tail), (bend, tip, a), (bend, a, b)])
        {
            pen.Triangle(x, y, z, dark);
            pen.Triangle(x, z, y, dark);
        }
    }

    /// <summary>Bulbs on a wire that sags between two nails.</summary>
    static void DrawGarland(PropPen pen)
    {
        const int bulbs = 14;
        static Vector3 At(float i) => new((i / bulbs - 0.5f) * 7.6f, -0.9f * (1 - MathF.Pow(2 * i / bulbs - 1, 2)), 0);
        for (int i = 0; i < bulbs; i++)
        {
            pen.Bar(At(i), At(i + 1), 0.02f, wire);
            SeasonThings.Ball(pen, At(i + 0.5f) - new Vector3(0, 0.08f, 0), 0.065f, i % 4 == 3 ? green : bulb, 10, 7);
        }
    }

    /// <summary>Round and round with quick wings.</summary>
    sealed class Flight(SceneObject[] wings, int number, float wide) : Component
    {
        protected override void OnFrame()
        {
            float t = (float)Clock.Time, turn = t * (0.55f + 0.05f * (number % 3)) + number * 1.7f,
                away = wide * (0.6f + 0.4f * MathF.Sin(number * 2.1f + t * 0.3f));
            var (sin, cos) = MathF.SinCos(turn);
            Object.LocalPosition = new(away * sin, 0.5f * MathF.Sin(t * 1.3f + number) + 0.15f * number % 1.2f, away * cos);
            Object.LocalRotation = Euler.ToRotation(new(0, turn * 180 / MathF.PI + 90, -15));
            float flap = 45 * MathF.Sin(t * 19 + number);
            wings[0].LocalRotation = Euler.ToRotation(new(0, 0, flap));
            wings[1].LocalRotation = Euler.ToRotation(new(0, 0, -flap));
        }
    }
}
