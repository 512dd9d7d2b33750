using Raylib_cs;

namespace Quarv.Engine;

/// The 3D picture behind the interface: what the shown cameras see of the shown scenery and things.
public static class WorldPicture
{
    /// Part of the window's width and height that the picture is drawn at; the interface stays sharp.
    public static float Scale { get; set; } = 1;

    /// The look of the light, the sky and the air.
    public static Look Look { get; set; } = Look.Day;

    /// None while no camera is shown.
    public static RenderTexture2D? Draw(int width, int height) => null;
}
