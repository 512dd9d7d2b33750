using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Lights the car park by night: between the noses of parked cars, and where both begin.</summary>
static class ParkingMasts
{
    const float High = 7.4f, Apart = 24, Far = 88;

    static readonly Color light = new(255, 236, 206, 255);

    static readonly Lazy<Shape> mast = new(() =>
    {
        Patch post = Solids.Box(new(0, High / 2, 0), new(0.13f, High, 0.13f), 0.04f), lamps = new();
        post.Add(Solids.Box(new(0, 0.25f, 0), new(0.3f, 0.5f, 0.3f), 0.05f)).Add(Solids.Box(new(0, High, 0), new(2.3f, 0.08f, 0.1f), 0.02f));
        foreach (int side in (int[])[-1, 1])
        {
            post.Add(Solids.Box(new(side * 1.15f, High + 0.03f, 0), new(0.75f, 0.11f, 0.34f), 0.04f));
            lamps.Add(Solids.Box(new(side * 1.15f, High - 0.035f, 0), new(0.62f, 0.03f, 0.26f), 0.01f));
        }
        return PatchShapes.ToShape((post, 0), (lamps, 1));
    });

    public static void AddTo(Scene scene, WorldLayout world, IReadOnlyList<ParkingRace> halves)
    {
        var home = scene.Add("Masts");
        foreach (var half in halves)
            foreach (var (x, z) in ((float, float)[])[(-6, -13), (6.5f, -1)])
                Put(home, half.Start with { Position = half.Start.Position + Vector3.Transform(new(x, 0, z), half.Start.Rotation) });
        foreach (var place in Noses(world, (halves[0].Start.Position + halves[1].Start.Position) / 2)) Put(home, place);
    }

    /// <summary>Where two rows of parked cars meet, not too near to each other.</summary>
    static List<Pose> Noses(WorldLayout world, Vector3 middle)
    {
        ParkingBay[] near = [.. world.ParkingBays.Where(bay => BayRow.Fills(bay.Kind) && Vector3.Distance(bay.Pose.Position, middle) < Far)];
        List<Pose> chosen = [];
        foreach (var bay in near)
        {
            var right = Vector3.Transform(Vector3.UnitX, bay.Pose.Rotation);
            var opposite = near.Select(other => (other.Pose.Position - bay.Pose.Position) with { Y = 0 }).Where(way =>
                MathF.Abs(Vector3.Dot(way, right)) < bay.Size.X && way.Length() > bay.Size.Y * 0.8f && way.Length() < bay.Size.Y * 1.7f).ToList();
            if (opposite.Count == 0) continue;
            var place = bay.Pose.Position + bay.Pose.Forward * Vector3.Dot(opposite[0], bay.Pose.Forward) / 2 + right * bay.Size.X / 2;
            if (chosen.TrueForAll(other => Vector3.Distance(other.Position, place) > Apart)) chosen.Add(bay.Pose with { Position = place });
        }
        return chosen;
    }

    static void Put(SceneObject home, Pose place)
    {
        var post = home.AddChild("Mast");
        post.LocalPose = place;
        Finishes finishes = new();
        finishes.Set(0, new Finish(new(0.05f, 0.055f, 0.06f), Metal: 0.5f, Blur: 0.5f));
        finishes.Set(1, new Finish(default, Glow: new(5, 4.4f, 3.6f)));
        post.Add(new Visible { Shape = mast.Value, Finishes = finishes, Shadow = mast.Value });
        post.Add(new BoxCollider { Center = new(0, 1.5f, 0), Size = new(0.16f, 3, 0.16f) });
        var lamp = post.AddChild("Lamp", new(0, High - 0.2f, 0));
        lamp.LocalRotation = Euler.ToRotation(new(90, 0, 0));
        lamp.Add(new Light { Colour = light, Power = 2.6f, Reach = 26, Angle = 140 });
        lamp.Add(new Glow { Colour = light, Size = 1.5f, Power = 0.5f });
    }
}
