using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Which points of a shape are painted where others already stand. The drawing library leaves no choice.</summary>
static partial class DepthTest
{
    const uint Equal = 0x0202, AtMost = 0x0203;

    static readonly Action<uint> choose = OperatingSystem.IsWindows() ? ChooseOnWindows : OperatingSystem.IsMacOS() ? ChooseOnMac : Choose;

    /// <summary>Only what lies just as deep as the sketch before it, or whatever nothing hides.</summary>
    public static void Ask(bool sketched) => choose(sketched ? Equal : AtMost);

    [LibraryImport("libGL.so.1", EntryPoint = "glDepthFunc")] private static partial void Choose(uint function);
    [LibraryImport("opengl32", EntryPoint = "glDepthFunc")] private static partial void ChooseOnWindows(uint function);
    [LibraryImport("/System/Library/Frameworks/OpenGL.framework/OpenGL", EntryPoint = "glDepthFunc")] private static partial void ChooseOnMac(uint function);
}
