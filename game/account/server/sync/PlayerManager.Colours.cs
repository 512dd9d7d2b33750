using Raylib_cs;

namespace Quarv.Managers;

/// <summary>The colours by which players of a room tell each other apart, in the order in which they are handed out.</summary>
public sealed partial class PlayerManager
{
    public static IReadOnlyDictionary<string, Color> pColors { get; } = new[]
    {
        0xFF356D, 0x35B6FF, 0xFFC23D, 0x4BDC7A, 0xB47BFF, 0xFF8A3D, 0x2FE0D0, 0xFF7BD1, 0xC9E04A, 0x8FA3FF,
    }.Select((rgb, i) => (Key: $"{i + 1}", Colour: new Color(rgb >> 16, rgb >> 8 & 255, rgb & 255, 255))).ToDictionary(entry => entry.Key, entry => entry.Colour);
}
