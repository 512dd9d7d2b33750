using System.Numerics;

namespace Quarv.Engine;

/// <summary>Something laid over the whole picture of the camera on the same object, like drops on its glass.</summary>
/// <param name="code">
/// GLSL with a function <c>vec3 pass(vec2 at)</c>, where at runs from (0, 0) at the lower left to (1, 1). It may call
/// <c>vec3 seen(vec2 at)</c> for the picture so far, <c>vec3 given(vec2 at)</c> for <see cref="Picture"/> and
/// <c>float far(vec2 at)</c> for metres from the eye, and read <c>time</c> and <c>point</c>, the size of one point.
/// </param>
public class ScreenPass(string code) : ShownComponent<ScreenPass>
{
    public string Code => code;
    public Pixels? Picture { get; set; }

    /// <summary>Passes with a lower number come first.</summary>
    public int Order { get; set; }

    /// <summary>Uniforms that the code declares as vec4.</summary>
    public Dictionary<string, Vector4> Values { get; } = [];
}

/// <summary>Keeps what is at one distance sharp and lets the rest blur.</summary>
public sealed class DepthOfField : ScreenPass
{
    public DepthOfField() : base("""
        uniform vec4 focus;
        float blur(vec2 at) { float z = far(at); return clamp(max(abs(z - focus.x) - focus.z, 0.0) / z * focus.y, 0.0, 1.0); }
        vec3 pass(vec2 at) {
            float wide = blur(at) * 0.012, all = 1.0;
            vec3 sum = seen(at);
            if (wide < 0.0003) return sum;
            for (int i = 1; i < 28; i++) {
                float angle = float(i) * 2.39996, part = sqrt(float(i) / 28.0);
                vec2 by = vec2(cos(angle), sin(angle) * point.y / point.x) * part;
                vec2 other = at + by * max(wide, 0.0005);
                // Sharp things do not bleed into what lies behind them.
                float share = clamp(blur(other) * 0.012 / max(wide, 1e-4) + 0.05, 0.0, 1.0);
                sum += seen(other) * share; all += share;
            }
            return sum / all;
        }
        """) => Set();

    /// <summary>Metres from the eye.</summary>
    public float Distance { get; set { field = value; Set(); } } = 8;
    public float Strength { get; set { field = value; Set(); } } = 1;

    /// <summary>Metres before and behind that distance which are as sharp.</summary>
    public float Depth { get; set { field = value; Set(); } }

    void Set() => Values["focus"] = new(Distance, Strength, Depth, 0);
}
