using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed class PaintTests
{
    [Fact]
    public void Every_shader_compiles()
    {
        var broken = new List<string>();
        void Hear(LogLevel level, string line) { if (level >= LogLevel.Error) broken.Add(line); }
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(64, 64, "Shaders");
        Log.Written += Hear;
        try
        {
            foreach (bool plain in (bool[])[false, true])
                foreach (var spell in Enum.GetValues<Spell>())
                {
                    var paints = new Paints(plain, spell, 0, 0, 0, _ => { });
                    for (int i = 0; i < paints.Lit.Length; i++)
                    {
                        int before = broken.Count;
                        paints.Lit[i].Make();
                        if (broken.Count > before) broken[^1] = $"{i}, plain {plain}, {spell}";
                    }
                }
        }
        finally
        {
            Log.Written -= Hear;
            Raylib.CloseWindow();
        }
        Assert.Empty(broken);
    }

    /// <summary>Many graphics cards know no power of what is below zero, not even its square, and paint black instead.</summary>
    [Fact]
    public void No_shader_takes_the_power_of_what_may_be_below_zero() =>
        Assert.All([Shaders.Corners, Shaders.Finished, Shaders.Town, Shaders.Water], text => Assert.DoesNotMatch(@"pow\((\([^()]* - |1\.0 - (max|abs)\()", text));

    [Fact]
    public void Shaders_that_nobody_has_needed_yet_take_little_memory()
    {
        _ = new Paints(plain: false, Spell.Dry, 0, 0, 0, _ => { });
        long before = GC.GetAllocatedBytesForCurrentThread();
        _ = new Paints(plain: true, Spell.Snowy, 0, 0, 0, _ => { });
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 1, 500_000);
    }

    /// <summary>Whoever drives when it begins to rain would else wait for all of them.</summary>
    [Fact]
    public void Paints_for_wet_ground_come_one_by_one_while_rain_begins_and_at_once_where_it_rains()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(64, 64, "Rain");
        try
        {
            var renderer = new Renderer();
            Spell At(float wet)
            {
                renderer.Prepare(Effort.Of(0, plain: true), Look.Day, new(wet, 0), default);
                return renderer.Paint.Spell;
            }
            Assert.Equal(Spell.Dry, At(0));
            Assert.Equal(Spell.Dry, At(0.001f));
            int pictures = 0;
            while (At(0.001f + 0.0001f * pictures) == Spell.Dry) pictures++;
            Assert.InRange(pictures, 7, 100);
            Assert.Equal((Spell.Wet, Spell.Dry, Spell.Wet), (At(1), At(0), At(1)));
        }
        finally { Raylib.CloseWindow(); }
    }

    [Fact]
    public void A_page_is_drawn_whole_while_a_picture_on_it_gets_another_size()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(64, 64, "Page");
        try
        {
            RenderTarget page = new(8, 8), picture = new(4, 4);
            _ = picture.Texture;
            Raylib.BeginTextureMode(page.Made);
            picture.Resize(6, 6);
            _ = picture.Texture;
            Raylib.ClearBackground(Color.Red);
            Raylib.EndTextureMode();
            Assert.Equal((Color.Red.R, Color.Red.G), (Pixels.Of(page).Rgba[0], Pixels.Of(page).Rgba[1]));
        }
        finally { Raylib.CloseWindow(); }
    }
}
