using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The 3D picture behind the interface: what the shown cameras see of the shown scenery and things.</summary>
public static class WorldPicture
{
    /// <summary>A frame that takes so long is good enough.</summary>
    const float Fluent = 1 / 40f;

    /// <summary>Nobody minds that a photograph takes a moment, so it never looks plainer than this.</summary>
    const int Photograph = 4;

    /// <summary>Pictures from one shader that is made in advance to the next, so that they don't come late for it.</summary>
    const int Between = 6;

    static readonly RenderTarget window = new(1, 1);
    static readonly List<Camera> cameras = [];
    static readonly Sharpness sharpness = new();

    /// <summary>The last picture took long for a shader that was made in advance: that does not make the machine a slow one.</summary>
    static bool madeAhead;

    internal static Renderer? Renderer { get; private set; }

    /// <summary>0 to 5; below 2 the picture leaves out what a machine without a graphics card cannot draw in time.</summary>
    public static int Quality { get; set; } = 4;

    /// <summary>Part of the window's width and height that the picture is drawn at, at most; the interface stays sharp.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The machine is too slow for the chosen quality, and gets less of it.</summary>
    public static bool IsHeldBack => sharpness.HoldsBack;

    /// <summary>Drawn without passes over the whole picture.</summary>
    public static bool IsPlain => Effort.Of(Quality, sharpness.Plain).Plain;

    /// <summary>The player may choose another quality soon: what it needs is made before, a little with each picture.</summary>
    public static bool ExpectsChange { get; set; }

    /// <summary>The look of the light, the sky and the air.</summary>
    public static Look Look { get; set; } = Look.Day;

    /// <summary>How far rain clouds cover the sky.</summary>
    public static float Overcast { get; set; }

    /// <summary>How wet the ground is, and how much snow lies on it, from 0 to 1.</summary>
    public static float Wet { get; set; }
    public static float Snow { get; set; }

    /// <summary>
    /// Tells how long the last frame took, and how long it takes at least. While frames come late, the picture is drawn smaller and plainer.
    /// </summary>
    public static void Follow(float seconds, float least)
    {
        if (!Camera.Shown.IsEmpty && !madeAhead) sharpness.Follow(seconds, MathF.Max(least, Fluent), least);
        madeAhead = false;
    }

    /// <summary>Before the window closes.</summary>
    internal static void Close()
    {
        window.Free();
        Renderer = null;
        CardShape.EndAll();
    }

    /// <summary>What a camera sees, however small the window is. Nothing can be taken before the first picture was drawn.</summary>
    /// <param name="asIs">No better than the game looks now.</param>
    public static Pixels? Take(Camera camera, int width, int height, bool asIs = false)
    {
        if (Renderer is not { } renderer) return null;
        renderer.Prepare(asIs ? Effort.Of(Quality, sharpness.Plain) : Effort.Of(Math.Max(Quality, Photograph), plain: false), Look, new(Wet, Snow), camera.Sight.Eye);
        RenderTarget target = new(width, height);
        renderer.Draw(camera, target, leads: true);
        var seen = Pixels.Of(target);
        target.Free();
        return seen;
    }

    /// <summary>None while no camera is shown.</summary>
    public static RenderTexture2D? Draw(int width, int height)
    {
        if (Camera.Shown.IsEmpty) return null;
        cameras.Clear();
        foreach (var camera in Camera.Shown)
            if (camera.Look is null) cameras.Add(camera);
        if (cameras.Count == 0) return null;
        cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        // The last one that fills the window is what the player sees.
        var leader = cameras.FindLast(static camera => camera.Target is null);
        var renderer = Renderer ??= new();
        var effort = Effort.Of(Quality, sharpness.Plain);
        renderer.Prepare(effort, Look, new(Wet, Snow), (leader ?? cameras[0]).Sight.Eye);
        float part = Scale * sharpness.Part * effort.Fine;
        window.Resize((int)(width * part), (int)(height * part));
        if (leader is not null) renderer.Draw(leader, window, leads: true);
        foreach (var camera in cameras)
            if (camera.Target is { } target) renderer.Draw(camera, target, leads: leader is null);
        if (ExpectsChange) ExpectsChange = renderer.MakeAhead();
        else if (sharpness.MayTurn && Clock.Frame % Between == 0 && !Effort.Of(Quality, plain: false).Plain) madeAhead = renderer.MakeAhead();
        return leader is null ? null : window.Made;
    }

    /// <summary>While a page hides the world: only what stands on it.</summary>
    internal static void DrawOnPages()
    {
        foreach (var camera in Camera.Shown)
        {
            if (camera is not { IsOnPage: true, Target: { } target }) continue;
            var renderer = Renderer ??= new();
            renderer.Prepare(Effort.Of(Quality, sharpness.Plain), camera.Look ?? Look, camera.Look is null ? new(Wet, Snow) : default, camera.Sight.Eye);
            renderer.Draw(camera, target, leads: true);
        }
    }
}
