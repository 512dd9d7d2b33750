using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Gulls over harbours, vultures over what the desert has kept, and pigeons on squares that fly up before a car.</summary>
sealed class CityBirds : CityPlace
{
    const float Seen = 170;

    static readonly Facing white = Facing.Plain(0xF2F4F6, 0.1f), grey = Facing.Plain(0xB4BECA, 0.1f), slate = Facing.Plain(0x8E9AAA, 0.1f), green = Facing.Plain(0x5E8A80, 0.3f), dark = Facing.Plain(0x3A4250, 0.1f), black = Facing.Plain(0x2A2422),
        beak = Facing.Plain(0xF0A63A);

    static readonly Lazy<Shape> gull = new(() => Prop.ShapeOf(pen => DrawBody(pen, white, white, 1))),
        pigeon = new(() => Prop.ShapeOf(pen => DrawBody(pen, grey, green, 0.74f))), gullWing = new(() => Prop.ShapeOf(pen => DrawWing(pen, white, dark, 1))),
        vulture = new(() => Prop.ShapeOf(pen => DrawBody(pen, black, black, 1.5f))), vultureWing = new(() => Prop.ShapeOf(pen => DrawWing(pen, black, dark, 2.1f))),
        pigeonWing = new(() => Prop.ShapeOf(pen => DrawWing(pen, grey, dark, 0.66f)));

    static readonly Lazy<Shape> pigeonFolded = new(() => Prop.ShapeOf(pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lathe(new Vector3(side * 0.045f, 0.025f, 0.1f), -Vector3.UnitZ, 8, slate, (0, 0), (0.045f, 0.05f), (0.05f, 0.13f), (0.03f, 0.25f), (0, 0.33f));
            pen.Lathe(new Vector3(side * 0.046f, 0.026f, 0.1f), -Vector3.UnitZ, 8, dark, (0.048f, 0.14f), (0.044f, 0.17f));
        }
    }));

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        foreach (var place in map.Places("Ship").Concat(map.Places("Lighthouse"))) AddGulls(Home(root, map, place, 260), 7);
        foreach (var place in map.Places("Headframe").Concat(map.Places("Wreck"))) AddGulls(Home(root, map, place, 420), 3, vulture.Value, vultureWing.Value);
        foreach (var place in map.Places("Fountain").Concat(map.Places("ChristmasTree")))
            AddPigeons(Home(root, map, place, Seen), 11, place.Kind == "Fountain" ? 9 : 7);
    }

    static SceneObject Home(SceneObject root, WorldMap map, Place place, float seen)
    {
        var home = root.AddChild("Birds");
        home.Position = map.OnGround(place.Position);
        var flock = home.AddChild("Flock");
        flock.Active = false;
        home.Add(new RestsAfar(flock, seen));
        return flock;
    }

    static void AddGulls(SceneObject home, int count, Shape? body = null, Shape? wing = null)
    {
        for (int i = 0; i < count; i++) Make(home, body ?? gull.Value, wing ?? gullWing.Value, wings => new Gull(wings, i));
    }

    static void AddPigeons(SceneObject home, int count, float away)
    {
        for (int i = 0; i < count; i++) Make(home, pigeon.Value, pigeonWing.Value, wings =>
        {
            var folded = wings[0].Parent!.AddChild("Folded");
            folded.Add(new Visible { Shape = pigeonFolded.Value });
            return new Pigeon(wings, folded, i, away);
        });
    }

    static void Make(SceneObject home, Shape body, Shape wing, Func<SceneObject[], Component> flies)
    {
        var bird = home.AddChild("Bird");
        bird.Add(new Visible { Shape = body, Shadow = body });
        SceneObject[] wings = [bird.AddChild("Wing"), bird.AddChild("Wing")];
        foreach (var side in wings) side.Add(new Visible { Shape = wing });
        wings[1].LocalScale = new(-1, 1, 1);
        bird.Add(flies(wings));
    }

    static void Flap(SceneObject[] wings, float degrees)
    {
        wings[0].LocalRotation = Euler.ToRotation(new(0, 0, degrees));
        wings[1].LocalRotation = Euler.ToRotation(new(0, 0, -degrees));
    }

    /// <summary>Glides in wide rounds, and beats its wings now and then.</summary>
    sealed class Gull(SceneObject[] wings, int number) : Component
    {
        protected override void OnFrame()
        {
            float t = (float)Clock.Time, wide = 16 + 5 * (number % 4), speed = (0.22f + 0.03f * (number % 3)) * (number % 2 == 0 ? 1 : -1),
                turn = t * speed + number * 2.1f;
            var (sin, cos) = MathF.SinCos(turn);
            Object.LocalPosition = new(wide * sin + 9 * MathF.Sin(t * 0.07f + number), 17 + 3 * MathF.Sin(t * 0.31f + number * 1.3f) + number,
                wide * cos);
            Object.LocalRotation = Euler.ToRotation(new(0, turn * 180 / MathF.PI + (speed > 0 ? 90 : -90), speed > 0 ? -16 : 16));
            float beats = Math.Clamp(MathF.Sin(t * 0.9f + number * 1.9f) * 3, 0, 1);
            Flap(wings, 8 + beats * 26 * MathF.Sin(t * 11 + number));
        }
    }

    /// <summary>Pecks until somebody comes too near, takes a round over the roofs, and lands again.</summary>
    sealed class Pigeon(SceneObject[] wings, SceneObject folded, int number, float away) : Component
    {
        const float Fear = 8, Round = 7, Shy = 12;

        const float Above = 3;

        float flown = Round, turn, ground = float.NaN;

        protected override void OnFrame()
        {
            float t = (float)Clock.Time;
            Vector3 spot = Spot(t);
            if (float.IsNaN(ground)) ground = Ground(spot);
            spot.Y = ground + 0.1f;
            if (flown >= Round)
            {
                Object.LocalPosition = spot;
                bool pecks = MathF.Sin(t * 0.8f + number * 2.7f) > 0.2f;
                turn = number * 83 + 25 * MathF.Sin(t * 0.21f + number);
                Object.LocalRotation = Euler.ToRotation(new(pecks ? 22 + 16 * MathF.Sin(t * 9 + number) : 0, turn, 0));
                Show(false);
                if (ThisPlayer.Position is { } car && Vector3.Distance(car, Object.Position) < Fear + number % 3
                    && ThisPlayer.Car is { speed: > 4 }) flown = 0;
                return;
            }
            Show(true);
            flown += Clock.Delta;
            if (flown >= Round) ground = float.NaN;
            // Round what stands in the middle, never through it.
            float way = MathF.Min(flown / Round, 1), high = MathF.Sin(way * MathF.PI), far = new Vector2(spot.X, spot.Z).Length() + 5 * high;
            var (sin, cos) = MathF.SinCos(MathF.Atan2(spot.X, spot.Z) + way * MathF.Tau);
            var last = Object.LocalPosition;
            Object.LocalPosition = new(far * sin, spot.Y + 9.5f * MathF.Pow(high, 0.7f), far * cos);
            var step = Object.LocalPosition - last;
            if (step.X * step.X + step.Z * step.Z > 1e-6f) turn = MathF.Atan2(step.X, step.Z) * 180 / MathF.PI;
            Object.LocalRotation = Euler.ToRotation(new(-12 * MathF.Cos(way * MathF.PI), turn, 0));
            // Over heads it flies higher: right before the eye it would hide the road.
            float near = Vector3.Distance(Object.Position, Sound.Ear.Place);
            if (near < Shy) Object.LocalPosition += (Shy - near) * Vector3.UnitY;
            Flap(wings, 6 + 30 * MathF.Sin(t * 31 + number));
        }

        /// <summary>On the ground it has them folded.</summary>
        void Show(bool flies)
        {
            foreach (var wing in wings) wing.Active = flies;
            folded.Active = !flies;
        }

        float Ground(Vector3 spot)
        {
            var above = Object.Parent!.Position + spot + Vector3.UnitY * Above;
            return Physics.Ray(above, -Vector3.UnitY, out var hit, 2 * Above) ? hit.Point.Y - above.Y + Above : 0;
        }

        /// <summary>It walks a little.</summary>
        Vector3 Spot(float t)
        {
            var (sin, cos) = MathF.SinCos(number * 0.63f + 0.5f * MathF.Sin(number * 7.1f));
            float far = away + 1.7f * MathF.Sin(number * 3.3f);
            return new(far * sin + 0.4f * MathF.Sin(t * 0.13f + number), 0, far * cos + 0.4f * MathF.Cos(t * 0.11f + number));
        }
    }

    /// <summary>Slender towards both ends, with a neck, a beak and a fan of a tail.</summary>
    static void DrawBody(PropPen pen, Facing feathers, Facing neck, float size)
    {
        (float Radius, float Along)[] body = [(0.03f, 0), (0.08f, 0.1f), (0.112f, 0.22f), (0.105f, 0.34f), (0.06f, 0.45f), (0, 0.48f)];
        pen.Lathe(new Vector3(0, 0, -0.24f) * size, Vector3.UnitZ, 10, feathers, [.. body.Select(ring => (ring.Radius * size, ring.Along * size))]);
        SeasonThings.Ball(pen, new Vector3(0, 0.05f, 0.17f) * size, 0.072f * size, neck, 8, 6);
        SeasonThings.Ball(pen, new Vector3(0, 0.1f, 0.22f) * size, 0.06f * size, neck, 8, 6);
        Vector3 tip = new(0, 0.085f, 0.34f), left = new(0.022f, 0.1f, 0.27f), right = new(-0.022f, 0.1f, 0.27f);
        Sheet(pen, beak, size, left, right, tip);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Sheet(pen, feathers, size, new(0, 0.05f, -0.14f), new(side * 0.05f, 0.01f, -0.16f), new(side * 0.1f, -0.02f, -0.36f), new(0, 0.03f, -0.38f));
            Sheet(pen, dark, size, new(0, 0.03f, -0.38f), new(side * 0.1f, -0.02f, -0.36f), new(side * 0.09f, -0.025f, -0.42f), new(0, 0.025f, -0.45f));
        }
    }

    /// <summary>Broad up to the bend, then pointed, with dark ends.</summary>
    static void DrawWing(PropPen pen, Facing feathers, Facing tips, float size)
    {
        Vector3 front = new(0.05f, 0.04f, 0.13f), back = new(0.05f, 0.04f, -0.15f), bend = new(0.34f, 0.07f, 0.17f), under = new(0.34f, 0.05f, -0.14f),
            far = new(0.56f, 0.04f, 0.09f), low = new(0.54f, 0.03f, -0.09f), end = new(0.74f, 0.01f, -0.05f);
        Sheet(pen, feathers, size, front, bend, under, back);
        Sheet(pen, feathers, size, bend, far, low, under);
        Sheet(pen, tips, size, far, end, low);
    }

    /// <summary>Seen from both sides.</summary>
    static void Sheet(PropPen pen, Facing s, float size, params Vector3[] corners)
    {
        for (int i = 2; i < corners.Length; i++)
        {
            pen.Triangle(corners[0] * size, corners[i - 1] * size, corners[i] * size, s);
            pen.Triangle(corners[0] * size, corners[i] * size, corners[i - 1] * size, s);
        }
    }
}
