using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The water of fountains: drops that fall from the rim of the bowl, a plume that leaps from its top, and a thin film that glitters behind them.</summary>
sealed class FountainWater : CityPlace
{
    const int Covers = 6, Strips = 54, Spouts = 16;

    /// <summary>Strips of several strengths, none of which one could make out alone.</summary>
    static readonly Lazy<Shape> film = new(() =>
    {
        var rings = Enumerable.Range(0, 7).Select(i => Fountains.Fall(i / 6f)).ToArray();
        (Patch, int)[] strips = [.. Enumerable.Range(0, Strips).Select(i =>
        {
            Patch strip = new();
            for (int k = 1; k < rings.Length; k++) strip.Quad(At(i, k - 1), At(i, k), At(i + 1, k), At(i + 1, k - 1));
            return (strip, i * 5 % 7 % Covers);
        })];
        return PatchShapes.ToShape(strips);

        SurfacePoint At(int strip, int ring)
        {
            var (sin, cos) = MathF.SinCos(strip * MathF.Tau / Strips);
            // Bent a little, so that it mirrors now here and now there.
            float turn = strip * MathF.Tau / Strips + 0.5f * MathF.Sin(strip * 2.3f);
            return new(new(rings[ring].Radius * cos, rings[ring].Height, rings[ring].Radius * sin), Vector3.Normalize(new(MathF.Cos(turn), 0.25f, MathF.Sin(turn))));
        }
    });

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map) => root.AddChild("Fountains").Add(new All());

    static Finishes Clear()
    {
        Finishes finishes = new();
        for (int i = 0; i < Covers; i++) finishes.Set(i, new(0.74f, 0.85f, 0.9f), coat: 0.4f, cover: 0.12f + 0.06f * i);
        return finishes;
    }

    sealed class All : Component
    {
        protected override void OnStarted()
        {
            foreach (var copy in Scenes.Find<Scenery>()?.Model.Copies ?? [])
            {
                if (copy.Model is not PropKind { Name: var name } || name != Fountains.Falls.Name) continue;
                var place = Object.AddChild("Fountain");
                place.Position = copy.Position;
                var water = place.AddChild("Water");
                water.Active = false;
                Fill(water, new Vector3(copy.Pose.M11, copy.Pose.M12, copy.Pose.M13).Length());
                place.Add(new RestsAfar(water, Fountains.Moves));
            }
        }

        static void Fill(SceneObject water, float size)
        {
            const float gravity = 9.8f;
            foreach (float speed in (ReadOnlySpan<float>)[7, -11])
            {
                var sheet = water.AddChild("Film");
                sheet.LocalScale = new(size * (speed > 0 ? 1 : 0.985f), size, size * (speed > 0 ? 1 : 0.985f));
                sheet.Add(new Visible { Shape = film.Value, Finishes = Clear(), Glass = true, Mirrors = false });
                sheet.Add(new Drifts(speed));
            }
            // Drops that fall the height of the bowl and vanish in the basin.
            float falls = MathF.Sqrt(2 * 1.3f * size / gravity);
            for (int i = 0; i < Spouts; i++)
            {
                float turn = i * MathF.Tau / Spouts;
                var (sin, cos) = MathF.SinCos(turn);
                var spout = water.AddChild("Spout", size * new Vector3(1.2f * cos, 1.97f, 1.2f * sin));
                spout.LocalRotation = Euler.Along(new(0.4f * cos, -1, 0.4f * sin));
                spout.Add(new Particles { Look = ParticleLook.Drop, Colour = Colours.Hex(0xF2FAFF, 0.55f), Rate = 60, Life = 0.9f * falls, Holds = 0.7f, Comes = 0.05f, Speed = 0.9f, Drawn = 0.2f, Spread = 9,
                    SizeFrom = 0.07f * size, SizeTo = 0.12f * size, Gravity = gravity, Box = size * new Vector3(0.24f, 0.02f, 0.02f) });
            }
            // The jet is one plume, thick at its foot and thin at its top, from which veils fall back into the bowl.
            float strong = MathF.Sqrt(size);
            Particles Plume(string name, float speed, float spread, float cover) => Up(water.AddChild(name, new(0, 2.42f * size, 0))).Add(new Particles
            {
                Look = ParticleLook.Drop, Colour = Colours.Hex(0xD8EDFF, cover), Rate = 90, Life = 0.8f * strong, Comes = 0.02f, Speed = speed * strong, Spread = spread, Gravity = gravity,
            });
            var core = Plume("Jet", 4.5f, 1.5f, 0.34f);
            (core.Drawn, core.Holds, core.SizeFrom, core.SizeTo) = (0.05f, 0.1f, 0.16f * size, 0.42f * size);
            var veil = Plume("Veil", 3.9f, 9, 0.15f);
            (veil.Rate, veil.Trails, veil.Holds, veil.SizeFrom, veil.SizeTo) = (170, 0.06f, 0.4f, 0.14f * size, 0.4f * size);
            Up(water.AddChild("Spray", new(0, 0.74f * size, 0))).Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xF4FAFC, 0.13f), Rate = 26, Life = 1.3f, Speed = 0.5f, Spread = 60, SizeFrom = 0.35f * size, SizeTo = 0.9f * size, Gravity = 0.2f, Box = new(1.5f * size, 1.5f * size, 0.05f) });
        }
    }

    static SceneObject Up(SceneObject thing)
    {
        thing.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
        return thing;
    }

    /// <summary>Turns so slowly that one sees only the water run.</summary>
    /// <param name="speed">Degrees a second.</param>
    sealed class Drifts(float speed) : Component
    {
        protected override void OnFrame() => Object.LocalRotation = Euler.ToRotation(new(0, (float)(Clock.Time % 360) * speed, 0));
    }
}
