using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed partial class ShadowMapTests
{
    /// <summary>Cards that know OpenGL 3.3 and nothing newer would draw no shadow, and the world would lie in the dark.</summary>
    [Fact]
    public void A_shadow_is_drawn_without_colours()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(64, 64, "Shadow");
        try
        {
            const int drawn = 0x0C01, read = 0x0C02;
            ShadowMap map = new(10);
            map.Resize(16);
            map.Begin(default, 1, Vector3.UnitY);
            Ask(drawn, out int colours);
            Ask(read, out int seen);
            Assert.Equal((0, 0), (colours, seen));
        }
        finally { Raylib.CloseWindow(); }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glGetIntegerv")] private static partial void Ask(int what, out int answer);
}
