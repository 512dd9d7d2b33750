using Raylib_cs;

namespace Quarv.Engine;

/// The 3D picture behind the interface: what the shown cameras see of the shown scenery and things.
public static class WorldPicture
{
    static Renderer? renderer;
    static readonly RenderTarget window = new(1, 1);

    /// 0 to 5; below 2 the picture leaves out what a machine without a graphics card cannot draw in time.
    public static int Quality
    {
        get;
        set
        {
            if (value < 2 != field < 2) renderer = null;
            field = value;
        }
    } = 3;

    /// Part of the window's width and height that the picture is drawn at; the interface stays sharp.
    public static float Scale { get; set; } = 1;

    /// The look of the light, the sky and the air.
    public static Look Look { get; set; } = Look.Day;

    /// None while no camera is shown.
    internal static RenderTexture2D? Draw(int width, int height)
    {
        if (Camera.Shown.Count == 0) return null;
        renderer ??= new(Quality < 2);
        renderer.Detail = 0.55f + 0.15f * Quality;
        renderer.Prepare(Look, ReflectionProbe.Shown.Count > 0 ? ReflectionProbe.Shown[^1].Mirrored ?? Look : Look);
        window.Resize((int)(width * Scale), (int)(height * Scale));
        var seen = false;
        foreach (var camera in Camera.Shown.OrderBy(camera => camera.Order))
        {
            seen |= camera.Target is null;
            renderer.Draw(camera, (camera.Target ?? window).Made);
        }
        return seen ? window.Made : null;
    }
}
