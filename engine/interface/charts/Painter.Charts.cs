using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed partial class Painter
{
    const string chartCorners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec4 vertexColor; in vec4 vertexTangent;
        uniform mat4 mvp; uniform vec2 window; uniform float unit;
        out vec4 colour; out vec2 edge;
        vec2 seen(vec4 at) { return at.xy / at.w * window * 0.5; }
        void main() {
            vec4 at = mvp * vec4(vertexPosition, 1);
            colour = vertexColor; edge = vec2(0, 1);
            if (vertexTexCoord != vec2(0)) {
                // Lines grow by half a pixel on both sides, over which they fade.
                vec2 along = normalize(vertexTexCoord);
                float metre = max(0.0001, distance(seen(at), seen(mvp * vec4(vertexPosition + vec3(along.x, 0, along.y), 1))));
                edge.y = max(vertexTangent.x * metre, vertexTangent.y * unit);
                edge.x = vertexTangent.z * (edge.y + 1);
                vec2 side = vertexTexCoord * (abs(edge.x) / metre);
                at = mvp * vec4(vertexPosition + vec3(side.x, 0, side.y), 1);
            }
            gl_Position = at;
        }
        """;

    const string roundCode = """
        uniform vec3 round;
        float within() { return clamp(round.z + 0.5 - distance(gl_FragCoord.xy, round.xy), 0.0, 1.0); }
        """;

    const string chartCode = "#version 330\n" + roundCode + """
        in vec4 colour; in vec2 edge; uniform float opacity; out vec4 finalColor;
        void main() {
            float alpha = colour.a * clamp(edge.y + 0.5 - abs(edge.x), 0.0, 1.0) * within() * opacity;
            finalColor = vec4(colour.rgb * alpha, alpha);
        }
        """;

    const string discCode = "#version 330\n" + roundCode + """
        in vec2 fragTexCoord; in vec4 fragColor; uniform sampler2D texture0; out vec4 finalColor;
        void main() { finalColor = texture(texture0, fragTexCoord) * fragColor * within(); }
        """;

    Brush? chartBrush;
    Shader? disc;
    int discAt;
    Vector3? round;

    /// <summary>Cuts off all that lies outside the largest circle in a box; it does not nest.</summary>
    public Disc Within(Box box)
    {
        var at = Seen(box);
        round = new(at.Centre.X, WindowPixels.Y - at.Centre.Y, MathF.Min(at.W, at.H) / 2);
        if (disc is null) discAt = Raylib.GetShaderLocation((disc = Raylib.LoadShaderFromMemory(null, discCode)).Value, "round");
        Raylib.BeginShaderMode(disc.Value);
        Raylib.SetShaderValue(disc.Value, discAt, round.Value, ShaderUniformDataType.Vec3);
        return new(this);
    }

    public readonly record struct Disc(Painter Painter) : IDisposable
    {
        public void Dispose()
        {
            Raylib.EndShaderMode();
            Painter.round = null;
        }
    }

    public void Chart(Chart chart, in ChartView view)
    {
        // What was painted before lies below it.
        Rlgl.DrawRenderBatchActive();
        Brush.Forget();
        var window = WindowPixels;
        var box = Seen(view.Box);
        var (size, at) = (box.Size / window, box.Centre / window * 2 - Vector2.One);
        var brush = chartBrush ??= new(chartCorners, chartCode);
        brush.Set("window", window);
        brush.Set("unit", Scale * zoom);
        brush.Set("opacity", opacity);
        brush.Set("round", round ?? new(0, 0, 1e6f));
        Brush.Lens = new Matrix4x4(size.X, 0, 0, at.X, 0, size.Y, 0, -at.Y, 0, 0, 0, 0, 0, 0, 0, 1) * view.Lens;
        foreach (var sheet in chart.Sheets) brush.Draw(sheet);
        Rlgl.DisableShader();
    }

    /// <summary>Of a picture that is painted by itself, and none for the window.</summary>
    Vector2? sheetPixels;

    Vector2 WindowPixels => sheetPixels ?? Canvas.Window * Canvas.Scale;

    /// <summary>Paints a picture of its own, a design unit for each of its points.</summary>
    internal void Onto(RenderTarget target, Action<Painter, Box> paint)
    {
        Raylib.BeginTextureMode(target.Made);
        Raylib.ClearBackground(Colours.Night);
        sheetPixels = new(target.Width, target.Height);
        Begin(1);
        try { paint(this, new(0, 0, target.Width, target.Height)); }
        finally
        {
            End();
            sheetPixels = null;
            Raylib.EndTextureMode();
        }
    }
}
