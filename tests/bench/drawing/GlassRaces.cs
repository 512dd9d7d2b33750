using System.Numerics;
using System.Text.RegularExpressions;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Bench;

/// <summary>
/// What it costs that the glass of towers mirrors its own kind and has bars of its own: a boulevard that ends at two of them, in turn with the glass
/// that all houses have.
/// </summary>
static partial class GlassRaces
{
    const int Width = 640, Height = 360;

    public static void Run()
    {
        using var window = new GameWindow(960, 540, "Bench");
        BenchScene.Name = Constants.MetroCityMedium;
        int usual = WorldPicture.Quality;
        var eye = StreetRaces.StandAtCorner();
        var layout = WorldMap.Instance!.Layout;
        var from = layout.OnGround(new(-700, 57)) + 2 * Vector3.UnitY;
        eye.Object.WorldPose = new(from, Euler.Along(layout.OnGround(new(-888, 60)) + 34 * Vector3.UnitY - from), Vector3.One);
        // What is near comes in its full form.
        for (int i = 0; i < 40; i++, Thread.Sleep(10)) StreetRaces.Draw();
        foreach (int quality in (ReadOnlySpan<int>)[0, usual])
        {
            WorldPicture.Quality = quality;
            StreetRaces.Draw();
            var old = Old(WorldPicture.Renderer!, Effort.Of(quality, false).Plain);
            BareStreet before = new(eye, Width, Height, old), now = new(eye, Width, Height);
            Console.WriteLine($"\nThe towers of {BenchScene.Name} at quality {quality}");
            double[] best = StreetRaces.Time(before.Draw, now.Draw);
            StreetRaces.Print(best[0], best[0], "with the glass of other houses");
            StreetRaces.Print(best[1], best[0], "with their own");
        }
        WorldPicture.Quality = usual;
    }

    [GeneratedRegex(@"float isTower\(\) \{[^}]*\}")]
    private static partial Regex Tower();

    /// <summary>The walls without all that only towers have, in the light of the game.</summary>
    static Brush Old(Renderer game, bool plain)
    {
        if (!Tower().IsMatch(Shaders.Town)) throw new InvalidOperationException("The glass of towers has changed.");
        string text = Tower().Replace(Shaders.Town, "float isTower() { return 0.0; }");
        ShaderText surface = Shaders.With(Shaders.With(text, "SMOOTH"), $"ONLY {(int)Matter.Cell}"), corners = Shaders.With(Shaders.Corners, "STANDING");
        var brush = new Brush(plain ? Shaders.Plain(corners) : corners, plain ? Shaders.Plain(surface) : surface, game.TellOfLight)
            .With(0, game.Sceneries[0].Facades).With(3, Textures.Load(Textures.Noise(256), 256, 256, TextureWrap.Repeat, blends: false).Id);
        var lit = game.Paint.Lit;
        (var other, lit[^1]) = (lit[^1], brush);
        StreetRaces.Draw();
        lit[^1] = other;
        return brush;
    }
}
