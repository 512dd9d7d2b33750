using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Square depth pictures of two bytes a point where the system allows it; the library itself only makes them twice as large.</summary>
static unsafe class CardDepth
{
    const int Flat = 0x0DE1, Depth = 0x1902, TwoBytes = 0x81A5, Short = 0x1403;

    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> define = Find();

    public static uint Load(int size)
    {
        if (define is null) return Rlgl.LoadTextureDepth(size, size, false);
        uint picture = Rlgl.LoadTextureDepth(1, 1, false);
        Rlgl.EnableTexture(picture);
        define(Flat, 0, TwoBytes, size, size, 0, Depth, Short, null);
        Rlgl.DisableTexture();
        return picture;
    }

    static delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> Find() =>
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1", out nint library)
            && NativeLibrary.TryGetExport(library, "glTexImage2D", out nint found)
            ? (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)found : null;
}
