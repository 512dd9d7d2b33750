using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Square depth pictures of two bytes a point where the system allows it; the library itself only makes them twice as large.</summary>
static unsafe class CardDepth
{
    const int Flat = 0x0DE1, Depth = 0x1902, TwoBytes = 0x81A5, Short = 0x1403, None = 0;

    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> define =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D");
    static readonly delegate* unmanaged<int, void> draw = (delegate* unmanaged<int, void>)Find("glDrawBuffer"),
        read = (delegate* unmanaged<int, void>)Find("glReadBuffer");

    public static uint Load(int size)
    {
        if (define is null) return Rlgl.LoadTextureDepth(size, size, false);
        uint picture = Rlgl.LoadTextureDepth(1, 1, false);
        Rlgl.EnableTexture(picture);
        define(Flat, 0, TwoBytes, size, size, 0, Depth, Short, null);
        Rlgl.DisableTexture();
        return picture;
    }

    /// <summary>To draw depth alone.</summary>
    public static uint TargetOf(uint picture)
    {
        uint target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, picture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(target);
        // A card that knows OpenGL 3.3 and nothing newer draws nothing at all where it looks for colours in vain.
        if (draw is not null) draw(None);
        if (read is not null) read(None);
        Rlgl.DisableFramebuffer();
        return target;
    }

    static nint Find(string function) =>
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1",
            out nint library) && NativeLibrary.TryGetExport(library, function, out nint found) ? found : 0;
}
