using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What moves on a fountain: clear water round its strands, waves that run down it, drops that leap from the top and spray at the foot.</summary>
sealed class FountainWater : CityPlace
{
    const float Seen = 90;
    const int Waves = 5;

    static readonly Lazy<Shape> film = new(() => Round(0.02f, [.. Enumerable.Range(0, 8).Select(i => Fountains.Fall(i / 7f))])), wave = new(() => Round(0, (1, -0.09f), (1.012f, -0.02f), (1.004f, 0.1f)));

    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map) => root.AddChild("Fountains").Add(new All());

    static Shape Round(float aside, params (float Radius, float Height)[] rings) =>
        Solids.Lathe(30, true, [.. rings.Reverse().Select(ring => (ring.Radius + aside, ring.Height))]).Map(point => new(Upright(point.Position), Upright(point.Normal))).ToShape();

    static Vector3 Upright(Vector3 p) => new(-p.Y, p.X, p.Z);

    static Finishes Clear(float cover)
    {
        Finishes finishes = new();
        finishes.Set(0, new(0.62f, 0.78f, 0.84f), coat: 0.5f, cover: cover);
        return finishes;
    }

    sealed class All : Component
    {
        protected override void OnStarted()
        {
            foreach (var copy in Scenes.Find<Scenery>()?.Model.Copies ?? [])
            {
                if (copy.Model is not PropKind { Name: var name } || name != Fountains.Strands.Name) continue;
                var place = Object.AddChild("Fountain");
                place.Position = copy.Position;
                float size = new Vector3(copy.Pose.M11, copy.Pose.M12, copy.Pose.M13).Length();
                var water = place.AddChild("Water");
                water.Active = false;
                water.LocalScale = new(size);
                Fill(water, size);
                place.Add(new RestsAfar(water, Seen));
            }
        }

        static void Fill(SceneObject water, float size)
        {
            water.AddChild("Film").Add(new Visible { Shape = film.Value, Finishes = Clear(0.34f), Glass = true, Mirrors = false });
            for (int i = 0; i < Waves; i++)
            {
                var ring = water.AddChild("Wave");
                ring.Add(new Visible { Shape = wave.Value, Finishes = Clear(0.3f), Glass = true, Mirrors = false });
                ring.Add(new Falls(i / (float)Waves));
            }
            var jet = water.AddChild("Jet", new(0, 2.5f, 0));
            jet.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
            jet.Add(new Particles { Look = ParticleLook.Drop, Colour = Colours.Hex(0xF2FAFF, 0.85f), Rate = 70, Life = 1.15f, Holds = 0.7f, Speed = 4.6f * MathF.Sqrt(size), Spread = 12, SizeFrom = 0.05f * size, SizeTo = 0.07f * size, Gravity = 9.8f });
            var foot = water.AddChild("Spray", new(0, 0.74f, 0));
            foot.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
            foot.Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xF4FAFC, 0.13f), Rate = 26, Life = 1.3f, Speed = 0.5f, Spread = 60, SizeFrom = 0.35f * size, SizeTo = 0.9f * size, Gravity = 0.2f, Box = new(1.5f * size, 1.5f * size, 0.05f) });
        }
    }

    /// <summary>Slides down over the strands, faster and faster.</summary>
    sealed class Falls(float late) : Component
    {
        protected override void OnFrame()
        {
            float part = ((float)(Clock.Time % 1000) * 1.1f + late) % 1;
            var (radius, height) = Fountains.Fall(part);
            (Object.LocalPosition, Object.LocalScale) = (new(0, height, 0), new(radius + 0.03f, 1, radius + 0.03f));
        }
    }
}
