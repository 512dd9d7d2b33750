using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Finds clicks that began and ended between two frames. The window library only tells how the button stands in the end.</summary>
static unsafe partial class QuickClicks
{
    static readonly Func<bool> pressedSince = OperatingSystem.IsWindows() ? WasPressedOnWindows : OperatingSystem.IsLinux() ? WatchX() : () => false;
    static bool wasDown;

    /// <summary>Once a frame. True when the player clicked and the button is up again.</summary>
    public static bool Missed()
    {
        bool pressed = pressedSince();
        var (before, down) = (wasDown, Raylib.IsMouseButtonDown(MouseButton.Left));
        wasDown = down;
        return pressed && !down && !before && Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen();
    }

    static bool WasPressedOnWindows() => (GetAsyncKeyState(1) & 1) != 0;

    /// <summary>A connection of its own hears every press of the mouse.</summary>
    static Func<bool> WatchX()
    {
        const int AllMasters = 1, RawPress = 15;
        try
        {
            nint display = XOpenDisplay(null);
            if (display == 0 || XQueryExtension(display, "XInputExtension", out int opcode, out _, out _) == 0) return () => false;
            byte* bits = stackalloc byte[4] { 0, 1 << (RawPress - 8), 0, 0 };
            var mask = new EventMask { Device = AllMasters, Length = 4, Bits = bits };
            _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            _ = XFlush(display);
            return () => WasPressed(display, opcode);
        }
        catch (DllNotFoundException) { return () => false; }
    }

    static bool WasPressed(nint display, int opcode)
    {
        var (pressed, next) = (false, default(Event));
        while (XPending(display) > 0)
        {
            _ = XNextEvent(display, &next);
            if (next.Extension != opcode || XGetEventData(display, &next) == 0) continue;
            pressed |= ((RawEvent*)next.Data)->Button == 1;
            XFreeEventData(display, &next);
        }
        return pressed;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(32)] public int Extension;
        [FieldOffset(48)] public nint Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("user32")] private static partial short GetAsyncKeyState(int key);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport("libX11.so.6")] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial int XQueryExtension(nint display, string name,
        out int opcode, out int firstEvent, out int firstError);
    [LibraryImport("libX11.so.6")] private static partial int XFlush(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XPending(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XNextEvent(nint display, Event* next);
    [LibraryImport("libX11.so.6")] private static partial int XGetEventData(nint display, Event* next);
    [LibraryImport("libX11.so.6")] private static partial void XFreeEventData(nint display, Event* next);
    [LibraryImport("libXi.so.6")] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
