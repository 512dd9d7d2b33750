using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What lies over the whole picture, against the same street without it, at each level of quality.</summary>
static class LensRaces
{
    public static void Run()
    {
        using var window = new GameWindow(960, 540, "Bench");
        int usual = WorldPicture.Quality;
        var camera = StreetRaces.StandAtCorner();
        var eye = camera.Object;
        // At 100 km/h.
        Shelter car = new(new(eye.Position + 6.5f * eye.Forward - Vector3.UnitY, eye.Rotation, Vector3.One), new(1, 0.7f, 2.4f));
        Rush rush = new(eye.Forward * 0.55f, eye.Position - StreetRaces.Eyes * Vector3.UnitY, Vector3.UnitY, car);
        var look = eye.Add(new ColourTable { Picture = ColourLooks.All[2].Paint(), Enabled = false });
        var glass = eye.Add(new WetGlass { Amount = 0.8f, Enabled = false });
        glass.Flow(0.5f, 1);
        foreach (var lamp in Glow.Shown) lamp.Flare = 1;
        Console.WriteLine($"\nOver the picture of a street in {BenchScene.Name}");
        foreach (int level in (ReadOnlySpan<int>)[0, 2, 4, 5])
        {
            WorldPicture.Quality = level;
            double[] best = StreetRaces.Time(() => Draw(false, false), () => Draw(true, false), () => Draw(true, true),
                () => Draw(false, false, rush));
            StreetRaces.Print(best[0], best[0], $"level {level}, plain");
            StreetRaces.Print(best[1], best[0], $"level {level}, a colour look");
            StreetRaces.Print(best[2], best[0], $"level {level}, a colour look and drops on the lens");
            StreetRaces.Print(best[3], best[0], $"level {level}, at 100 km/h");
        }
        WorldPicture.Quality = usual;

        void Draw(bool graded, bool wet, Rush? fast = null)
        {
            camera.Rush = fast;
            (look.Enabled, glass.Enabled) = (graded, wet);
            StreetRaces.Draw();
        }
    }
}
