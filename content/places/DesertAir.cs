using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Dry air is never empty: dust hangs behind every car, weeds roll over the road, and whirls of sand walk over the plain.</summary>
sealed class DesertAir : CityPlace
{
    const int Weeds = 4, Whirls = 2;

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Plan.IsBarren) return;
        root.AddChild("Dust").Add(new DustTrails());
        for (int i = 0; i < Weeds; i++)
        {
            var weed = root.AddChild("Tumbleweed");
            weed.AddChild("Ball").Add(new Visible { Shape = tumbleweed.Value, Shadow = tumbleweed.Value });
            weed.AddChild("Shade").Add(new Blot { Wide = Tumbleweed.Radius, Front = Tumbleweed.Radius, Back = -Tumbleweed.Radius, Dark = 0.6f });
            weed.Add(new Tumbleweed(map, i));
        }
        for (int i = 0; i < Whirls; i++) root.AddChild("Whirl").Add(new Whirl(map, i));
    }

    static readonly Lazy<Shape> tumbleweed = new(() => Prop.ShapeOf(pen =>
    {
        var dice = new Random(4);
        int[] straws = [0xB8935C, 0x9E7A4A, 0xCBA86E, 0x8A683E];
        // Twigs grow from the heart outwards and bend round; nobody sees through them.
        pen.Lathe(new Vector3(0, -0.2f, 0), Vector3.UnitY, 7, Facing.Plain(0x7A5C38), (0, 0), (0.2f, 0.07f), (0.25f, 0.2f), (0.19f, 0.33f), (0, 0.4f));
        for (int i = 0; i < 190; i++)
        {
            var a = Trees.OnBall(dice);
            var b = Vector3.Normalize(a + 0.8f * Trees.OnBall(dice));
            float away = 0.32f + 0.15f * dice.NextSingle();
            var s = Facing.Plain(straws[i % 4]);
            pen.Bar(a * 0.2f, away * Vector3.Normalize(a + 0.5f * b), 0.02f, s);
            pen.Bar(away * Vector3.Normalize(a + 0.5f * b), b * away * 0.96f, 0.014f, s);
        }
    }));

    /// <summary>Every car has a trail of its own, also those of others.</summary>
    sealed class DustTrails : Component
    {
        protected override void OnStarted() => After(0, Look, every: 1);

        static void Look()
        {
            foreach (var car in Scenes.FindAll<VHC_CarControllerV3>())
                if (car.Object.Get<DustTrail>() is null) car.Object.Add(new DustTrail());
        }
    }

    /// <summary>Seen from afar for as long as it hangs in the air; the faster the car, the longer it is.</summary>
    sealed class DustTrail : Component
    {
        const float Slowest = 5, Hangs = 8;

        Particles dust = null!;
        Vector3 last;
        float wait, speed;

        protected override void OnCreated()
        {
            var place = Object.AddChild("Dust trail");
            place.LocalPosition = new(0, -0.1f, -1.6f);
            place.LocalRotation = Euler.ToRotation(new(-70, 0, 0));
            dust = place.Add(new Particles { Look = ParticleLook.Dust, Emitting = false, Rate = 0, Life = Hangs, Comes = 0.05f, Speed = 2, Spread = 65, SizeFrom = 1.5f, SizeTo = 9, Inherit = 0.14f,
                Gravity = -0.06f, Spreads = true, Box = new(0.8f, 0.2f, 0.1f) });
            last = Object.Position;
        }

        protected override void OnFrame()
        {
            if (Clock.Delta <= 0) return;
            var at = Object.Position;
            speed = float.Lerp(speed, MathF.Min(Vector3.Distance(at, last) / Clock.Delta, 120), MathF.Min(1, 6 * Clock.Delta));
            last = at;
            dust.PerMetre = WorldPicture.Quality < 2 ? 0.7f : 2.2f;
            if ((wait -= Clock.Delta) > 0) return;
            wait = 0.12f;
            int? colour = speed > Slowest && Physics.Ray(at + 0.4f * Vector3.UnitY, -Vector3.UnitY, out var hit, 2.2f, Layers.Mask("Road")) ? GroundKind.Of(hit.Surface).Dust : null;
            dust.Emitting = colour is not null && Database.Instance.UseSmokeEffect;
            // What hangs in the sun is paler than what lies there. One sees the land through it.
            if (colour is { } own) dust.Colour = Colours.Hex(own).Towards(Colours.Hex(0xF4DDBC), 0.35f).At(Math.Clamp(speed / 25, 0.4f, 1));
        }
    }

    /// <summary>Rolls and hops with the wind, always somewhere before the car.</summary>
    sealed class Tumbleweed(WorldMap map, int number) : Component
    {
        public const float Radius = 0.42f;
        const float Far = 150, Clear = 0.85f, Kicked = 2.9f;

        static readonly Vector2 wind = Vector2.Normalize(new(0.35f, 1));

        readonly Random dice = new(number + 40);

        /// <summary>It rolls round posts and letterboxes.</summary>
        SolidProps? Solid => field.Live() ?? (field = Scenes.Find<SolidProps>());

        Vector2 at = new(1e6f);
        float rolled, pace = 4;

        protected override void OnFrame()
        {
            // Wet ones are too heavy for the wind.
            bool rolls = WorldPicture.Wet < 0.3f && WorldPicture.Snow < 0.3f;
            foreach (var part in Object.Children) part.Active = rolls;
            if (ThisPlayer.Place is not { } player) return;
            Vector2 eye = new(player.Position.X, player.Position.Z);
            if (Vector2.Distance(at, eye) > Far || map.Plan.QuarterAt(at) == Quarters.Rock)
            {
                Vector2 ahead = new(player.Forward.X, player.Forward.Z);
                at = eye + ahead * (30 + 100 * dice.NextSingle()) - wind * (20 + 60 * dice.NextSingle()) + new Vector2(30 * (dice.NextSingle() - 0.5f), 0);
                pace = 2.5f + 3.5f * dice.NextSingle();
            }
            // Whoever drives into it kicks it away.
            if (Vector2.Distance(at, eye) < Kicked) at = eye + Vector2.Normalize(at - eye + new Vector2(0.01f, 0)) * Kicked;
            float gust = 0.55f + 0.45f * MathF.Sin((float)Clock.Time * 0.5f + number), step = pace * gust * Clock.Delta;
            var before = at;
            at += wind * step;
            if (Solid is { } solid)
            {
                at = solid.Squares.Beside(at, Clear);
                // What stops it would gather them all: it rolls along there until the wind has it again.
                if (Vector2.Dot(at - before, wind) < 0.5f * step)
                    at = solid.Squares.Beside(before + (number % 2 == 0 ? 1.5f : -1.5f) * step * new Vector2(wind.Y, -wind.X), Clear);
            }
            rolled += step;
            float hop = 0.14f * MathF.Max(0, MathF.Sin(rolled * 0.9f + number)) * gust;
            Object.Position = new(at.X, map.Height(at.X, at.Y) + RoadSizes.KerbHeight, at.Y);
            var ball = Object.Children[0];
            ball.LocalPosition = new(0, Radius * 0.84f + hop, 0);
            ball.LocalRotation = Quaternion.CreateFromAxisAngle(new(wind.Y, 0, -wind.X), rolled / Radius) * Quaternion.CreateFromYawPitchRoll(number, number * 2, 0);
        }
    }

    /// <summary>A column of dust that turns as it wanders over the plain, wider at its top and never near the road.</summary>
    sealed class Whirl(WorldMap map, int number) : Component
    {
        const float Near = 170, Far = 650, Tall = 30, Turns = 4.2f;
        const int Parts = 9;

        readonly Random dice = new(number + 7);
        Vector2 middle = new(1e6f);

        protected override void OnCreated()
        {
            for (int i = 0; i < Parts; i++)
            {
                float high = (i + 0.5f) / Parts;
                var part = Object.AddChild("Part");
                part.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
                // At its foot it tears sand off the ground; higher up it thins out.
                part.Add(new Particles { Look = ParticleLook.Dust, Colour = Colours.Hex(0xC4925E, 0.62f - 0.34f * high), Rate = 18, Life = 1.5f, Comes = 0.2f, Speed = 1.5f, Spread = 40,
                    SizeFrom = 1.6f + 3 * high, SizeTo = 3.4f + 6 * high, Gravity = -1.2f, Drawn = 0.06f, Box = new(0.3f + high, 0.3f + high, 0.5f * Tall / Parts) });
            }
        }

        protected override void OnFrame()
        {
            if (ThisPlayer.Position is not { } player) return;
            Vector2 eye = new(player.X, player.Z);
            if (Vector2.Distance(middle, eye) is < Near or > Far)
            {
                float way = dice.NextSingle() * MathF.Tau;
                middle = eye + (240 + 260 * dice.NextSingle()) * new Vector2(MathF.Cos(way), MathF.Sin(way));
            }
            // By night the ground is cool, and wet sand does not rise.
            bool rises = WorldPicture.Look.Stars < 0.5f && WorldPicture.Wet < 0.2f && WorldPicture.Snow < 0.2f;
            float t = (float)Clock.Time;
            for (int i = 0; i < Parts; i++)
            {
                var part = Object.Children[i];
                part.Get<Particles>()!.Emitting = rises;
                float high = (i + 0.5f) / Parts, wide = 0.7f + 4 * high * high, bend = 3 * high * MathF.Sin(0.4f * t + 2 * high + number);
                var (sin, cos) = MathF.SinCos(Turns * t - 5 * high);
                part.LocalPosition = new(wide * cos + bend, Tall * high, wide * sin);
            }
            middle += 3 * Clock.Delta * new Vector2(MathF.Sin(t * 0.07f + number), MathF.Cos(t * 0.05f));
            Object.Position = new(middle.X, map.Height(middle.X, middle.Y), middle.Y);
        }
    }
}
