using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Holds the picture of the world that lies behind the interface, and a blurred copy for the glass.</summary>
public sealed class Backdrop : IDisposable
{
    const string blurCode = """
        #version 330
        in vec2 fragTexCoord; uniform sampler2D texture0; uniform vec2 stride; out vec4 finalColor;
        void main() {
            vec3 sum = texture(texture0, fragTexCoord).rgb * 0.2270270;
            sum += (texture(texture0, fragTexCoord + stride * 1.3846154).rgb + texture(texture0, fragTexCoord - stride * 1.3846154).rgb) * 0.3162162;
            sum += (texture(texture0, fragTexCoord + stride * 3.2307692).rgb + texture(texture0, fragTexCoord - stride * 3.2307692).rgb) * 0.0702703;
            finalColor = vec4(sum, 1);
        }
        """;

    const string glassCode = """
        #version 330
        in vec2 fragTexCoord; in vec4 fragColor;
        uniform sampler2D texture0; uniform sampler2D behind; uniform vec2 window; uniform float opacity;
        out vec4 finalColor;
        void main() {
            float shape = texture(texture0, fragTexCoord).a * opacity;
            vec3 seen = texture(behind, gl_FragCoord.xy / window).rgb * 1.25;
            finalColor = vec4(mix(seen, fragColor.rgb, fragColor.a) * shape, shape);
        }
        """;

    /// <summary>How bright a blurred world shines through.</summary>
    public static readonly Color Dimmed = new(150, 155, 175, 255);

    readonly Shader blur = Raylib.LoadShaderFromMemory(null, blurCode);
    readonly Shader glass = Raylib.LoadShaderFromMemory(null, glassCode);
    readonly int width, height, behindAt, windowAt, opacityAt, strideAt;
    readonly RenderTexture2D half, quarter, first, second;

    public Backdrop(int width, int height)
    {
        (this.width, this.height) = (width, height);
        (behindAt, windowAt, opacityAt) = (Raylib.GetShaderLocation(glass, "behind"), Raylib.GetShaderLocation(glass, "window"),
            Raylib.GetShaderLocation(glass, "opacity"));
        strideAt = Raylib.GetShaderLocation(blur, "stride");
        Sharp = Target(width, height);
        half = Target(width / 2, height / 2);
        quarter = Target(width / 4, height / 4);
        first = Target(width / 8, height / 8);
        second = Target(width / 8, height / 8);
    }

    public RenderTexture2D Sharp { get; }

    /// <summary>The blurred copy holds the world alone, without the interface over it.</summary>
    public bool IsOfWorld { get; set; }

    public void Dispose()
    {
        foreach (var target in (ReadOnlySpan<RenderTexture2D>)[Sharp, half, quarter, first, second]) Raylib.UnloadRenderTexture(target);
        Raylib.UnloadShader(blur);
        Raylib.UnloadShader(glass);
    }

    /// <summary>May be called while something is being drawn into the sharp picture: it goes on there afterwards.</summary>
    public void Blur(int rounds = 3)
    {
        IsOfWorld = false;
        // Halving step by step keeps thin bright lines from turning into stripes.
        Copy(Sharp, half);
        Copy(half, quarter);
        Copy(quarter, first);
        for (int i = 0; i < rounds; i++)
        {
            Smear(first, second, new Vector2(1f / first.Texture.Width, 0));
            Smear(second, first, new Vector2(0, 1f / first.Texture.Height));
        }
    }

    /// <summary>A copy of the blurred picture that stays as it is.</summary>
    public RenderTexture2D Keep()
    {
        uint frame = Rlgl.GetActiveFramebuffer();
        var kept = Target(first.Texture.Width, first.Texture.Height);
        // Making a target leaves none active.
        Rlgl.EnableFramebuffer(frame);
        Copy(first, kept);
        return kept;
    }

    /// <summary>A question over a page leaves the blurred page here, and its glass would go on showing it.</summary>
    public void Take(RenderTexture2D kept)
    {
        Copy(kept, first);
        IsOfWorld = true;
    }

    public void DrawSharp() => Draw(Sharp, width, height, Color.White);

    public void DrawBlurred() => Draw(first, width, height, Dimmed);

    public void BeginGlass(float opacity)
    {
        Raylib.BeginShaderMode(glass);
        Raylib.SetShaderValueTexture(glass, behindAt, first.Texture);
        Raylib.SetShaderValue(glass, windowAt, new Vector2(width, height), ShaderUniformDataType.Vec2);
        Raylib.SetShaderValue(glass, opacityAt, opacity, ShaderUniformDataType.Float);
    }

    public void EndGlass() => Raylib.EndShaderMode();

    void Copy(RenderTexture2D from, RenderTexture2D to)
    {
        var before = Enter(to);
        Draw(from, to.Texture.Width, to.Texture.Height, Color.White);
        Leave(before);
    }

    void Smear(RenderTexture2D from, RenderTexture2D to, Vector2 stride)
    {
        var before = Enter(to);
        Raylib.BeginShaderMode(blur);
        Raylib.SetShaderValue(blur, strideAt, stride, ShaderUniformDataType.Vec2);
        Draw(from, to.Texture.Width, to.Texture.Height, Color.White);
        Raylib.EndShaderMode();
        Leave(before);
    }

    // The drawing library's own texture mode cannot be nested, so this sets aside what it holds and puts it back.
    internal static (uint, Matrix4x4) Enter(RenderTexture2D target)
    {
        Rlgl.DrawRenderBatchActive();
        var before = (Rlgl.GetActiveFramebuffer(), Rlgl.GetMatrixProjection());
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, target.Texture.Width, target.Texture.Height);
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(Matrix4x4.CreateOrthographicOffCenter(0, target.Texture.Width,
            target.Texture.Height, 0, 0, 1)));
        Rlgl.PushMatrix();
        Rlgl.LoadIdentity();
        Rlgl.DisableColorBlend();
        return before;
    }

    internal void Leave((uint Frame, Matrix4x4 Projection) before)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
        Rlgl.PopMatrix();
        Rlgl.EnableFramebuffer(before.Frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.SetMatrixProjection(before.Projection);
    }

    // Render textures are stored upside down, hence the negative height.
    static void Draw(RenderTexture2D from, int width, int height, Color tint) =>
        Raylib.DrawTexturePro(from.Texture, new(0, 0, from.Texture.Width, -from.Texture.Height), new(0, 0, width, height), Vector2.Zero, 0, tint);

    static RenderTexture2D Target(int width, int height)
    {
        var target = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
        return target;
    }
}
