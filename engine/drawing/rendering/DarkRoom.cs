using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Turns what a camera has drawn into the picture that is seen, pass by pass.</summary>
sealed class DarkRoom
{
    const int FramesKept = 90;
    const int DestinationColour = 0x0306, Zero = 0, One = 1, Add = 0x8006;

    readonly Brush occlusion = new(Shaders.SheetCorners, Shaders.Occlusion), even = new(Shaders.SheetCorners, Shaders.OcclusionSmooth),
        laid = new(Shaders.SheetCorners, Shaders.OcclusionLaid);
    readonly Brush brightest = new(Shaders.SheetCorners, Shaders.Brightest), smaller = new(Shaders.SheetCorners, Shaders.Smaller),
        larger = new(Shaders.SheetCorners, Shaders.Larger);
    readonly Brush[] developPlain = WithLook(Shaders.DevelopPlain), develop = WithLook(Shaders.Develop),
        rushing = WithLook(Shaders.With(Shaders.Develop, "RUSHING"));
    readonly Dictionary<string, Brush> own = [];
    readonly List<Negative> negatives = [];
    readonly List<ScreenPass> passes = [];
    readonly Gradings gradings = new();
    uint grading;
    readonly Shape sheet;
    readonly PictureStore pictures;
    long frame;

    /// <param name="sheet">From -1 to 1 both ways.</param>
    public DarkRoom(Shape sheet, PictureStore pictures) => (this.sheet, this.pictures) = (sheet, pictures);

    /// <summary>Cameras of one size share a negative. Sizes that nobody draws any more are freed.</summary>
    /// <param name="blurs">What floors mirror has smaller versions of itself, which no camera may find under its own picture.</param>
    public Negative NegativeOf(int width, int height, bool blurs = false)
    {
        Negative? found = null;
        foreach (var negative in negatives)
            if (negative.Width == width && negative.Height == height && negative.Blurs == blurs) found = negative;
        if (found is null) negatives.Add(found = new(width, height) { Blurs = blurs });
        found.Used = frame;
        return found;
    }

    public void NextFrame()
    {
        frame++;
        for (int i = negatives.Count - 1; i >= 0; i--)
            if (negatives[i].Used < frame - FramesKept)
            {
                negatives[i].Dispose();
                negatives.RemoveAt(i);
            }
    }

    /// <summary>Darkens corners and the ground under things. Needs the depth of all that is solid.</summary>
    /// <param name="street">How high the street lies.</param>
    public void Shade(Negative negative, in Lens lens, float street)
    {
        Begin();
        Brush.Bind(11, negative.Depth);
        occlusion.Set("lens", lens.Reading);
        occlusion.Set("point", negative.Soft.Point);
        occlusion.Set("strength", WorldPicture.Look.Interior?.Corners ?? 1);
        occlusion.Set("snow", WorldPicture.Look.Interior is null ? WorldPicture.Snow : 0);
        occlusion.Set("high", WorldPicture.Look.Interior is null ? new Vector4(lens.Right.Y, lens.Up.Y, lens.Sight.Forward.Y, lens.Sight.Eye.Y - street) : default);
        Onto(negative.Soft, occlusion.With(0, negative.Colours.Picture));
        Onto(negative.Softer, even.With(0, negative.Soft.Picture));
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(DestinationColour, Zero, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        laid.Set("lens", lens.Reading);
        laid.Set("point", negative.Softer.Point);
        Onto(negative.Colours, laid.With(0, negative.Softer.Picture));
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthTest();
    }

    /// <summary>Smooth edges and the colours that were asked for, but no glow.</summary>
    public void DevelopPlain(Negative negative, in Lens lens, RenderTexture2D target)
    {
        Begin();
        Finish(negative, lens, target, developPlain[Graded]);
    }

    public void Develop(Negative negative, Camera camera, in Lens lens, RenderTexture2D target)
    {
        Begin();
        if (camera.Glow > 0) Glow(negative);
        Brush.Bind(11, negative.Depth);
        bool outside = camera.Target is null && WorldPicture.Look.Interior is null;
        var rush = outside && lens.FlatHalf is null ? camera.Rush : null;
        // Before anybody drives fast, or the picture would halt there.
        rushing[Graded].Make();
        var brush = (rush is null ? develop : rushing)[Graded];
        if (rush is { } now) SetRush(brush, now, lens, (float)negative.Width / negative.Height);
        brush.With(1, negative.Glow[0].Picture);
        brush.Set("mood", new Vector4(camera.Glow, 0.15f, camera.Target is null ? 0.2f : 0, camera.Open ? 1 : 0));
        brush.Set("parting", outside ? WorldPicture.Look.Parting : 0);
        brush.Set("cool", outside && lens.FlatHalf is null ? Math.Clamp(1 - WorldPicture.Look.Lamps, 0, 1) : 0);
        brush.Set("heat", new Vector2(camera.Target is null && lens.FlatHalf is null ? WorldPicture.Look.Heat : 0, (float)(Clock.Time % 1000)));
        brush.Set("lens", lens.Reading);
        Finish(negative, lens, target, brush);
    }

    static void SetRush(Brush brush, Rush rush, in Lens lens, float aspect)
    {
        Vector3 right = lens.Right, up = lens.Up, ahead = lens.Sight.Forward;
        Vector3 Seen(Vector3 way) => new(Vector3.Dot(way, right), Vector3.Dot(way, up), Vector3.Dot(way, ahead));
        brush.Set("rush", Seen(rush.Way));
        brush.Set("road", new Vector4(Seen(rush.Up), MathF.Max(Vector3.Dot(rush.Up, lens.Sight.Eye - rush.Road), 0.3f)));
        if (rush.Car is null)
        {
            brush.Set("hull", new Vector4(0, 0, -1, 0));
            return;
        }
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var part in (ReadOnlySpan<Shelter?>)[rush.Car, rush.Trailer])
            for (int i = 0; part is var (pose, half) && i < 8; i++)
            {
                var corner = half * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1);
                var (at, depth) = lens.Sight.Of(pose.Position + Vector3.Transform(corner, pose.Rotation), aspect);
                if (depth > 0) (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
            }
        // Pictures count from above, the card from below.
        brush.Set("hull", new Vector4((low.X + high.X) / 2, 1 - (low.Y + high.Y) / 2, (high.X - low.X) / 2, (high.Y - low.Y) / 2));
    }

    void Finish(Negative negative, in Lens lens, RenderTexture2D target, Brush brush)
    {
        brush.With(0, negative.Colours.Picture);
        brush.Set("point", negative.Colours.Point);
        if (grading != 0) brush.With(2, grading);
        if (passes.Count == 0) Onto(target.Id, target.Texture.Width, target.Texture.Height, brush);
        else
        {
            Onto(negative.Second, brush);
            Brush.Bind(11, negative.Depth);
            Lay(negative, lens, target);
        }
        Rlgl.EnableColorBlend();
    }

    /// <summary>Which of two brushes: without a colour look, or with one.</summary>
    int Graded => grading == 0 ? 0 : 1;

    static Brush[] WithLook(ShaderText surface) => [new(Shaders.SheetCorners, surface), new(Shaders.SheetCorners, Shaders.With(surface, "GRADED"))];

    /// <summary>Whether the camera that was gathered for has something of its own.</summary>
    public bool HasPasses => passes.Count > 0 || grading != 0;

    public void Gather(Camera camera)
    {
        passes.Clear();
        foreach (var pass in ScreenPass.Shown)
            if (pass.Object == camera.Object) passes.Add(pass);
        passes.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        grading = gradings.Of(camera);
    }

    /// <summary>Each reads what the one before has made.</summary>
    void Lay(Negative negative, in Lens lens, RenderTexture2D target)
    {
        var (from, to) = (negative.Second, negative.Colours);
        foreach (var pass in passes)
        {
            if (!own.TryGetValue(pass.Code, out var brush)) own[pass.Code] = brush = new(Shaders.SheetCorners, Shaders.Own(pass.Code));
            brush.With(0, from.Picture);
            if (pass.Picture is { } picture) brush.With(1, pictures.Of(picture));
            brush.Set("point", from.Point);
            brush.Set("lens", lens.Reading);
            brush.Set("time", (float)(Clock.Time % 1000));
            foreach (var (name, value) in pass.Values) brush.Set(name, value);
            if (pass == passes[^1]) Onto(target.Id, target.Texture.Width, target.Texture.Height, brush);
            else Onto(to, brush);
            (from, to) = (to, from);
        }
    }

    /// <summary>Small pictures of what outshines white, each spread over the next larger one.</summary>
    void Glow(Negative negative)
    {
        var steps = negative.Glow;
        brightest.Set("point", negative.Colours.Point);
        Onto(steps[0], brightest.With(0, negative.Colours.Picture));
        for (int i = 1; i < steps.Length; i++) Onto(steps[i], With(smaller, steps[i - 1]));
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(One, One, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        for (int i = steps.Length - 1; i > 0; i--) Onto(steps[i - 1], With(larger, steps[i]));
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();

        static Brush With(Brush brush, Plate from)
        {
            brush.Set("point", from.Point);
            return brush.With(0, from.Picture);
        }
    }

    static void Begin()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
    }

    void Onto(Plate sheet, Brush brush) => Onto(sheet.Target, sheet.Width, sheet.Height, brush);

    void Onto(uint target, int width, int height, Brush brush)
    {
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, width, height);
        brush.Draw(sheet);
    }
}
