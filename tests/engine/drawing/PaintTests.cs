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
}
