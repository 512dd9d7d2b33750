namespace Quarv.Engine;

/// <summary>What lies on the ground and on things.</summary>
public static partial class Shaders
{
    /// <summary>Flat dark patches, each told by its sides and its middle.</summary>
    public const string BlotCorners = """
        #version 330
        in vec3 vertexPosition;
        layout(location = 9) in mat4 patch_;
        uniform mat4 mvp, nearSun;
        uniform sampler2D nearShadow;
        uniform float sunny; // how much of the light comes from the sun, where it shines
        out vec2 uv; flat out float dark; flat out float round_; flat out vec2 axles;
        void main() {
            dark = patch_[0].w; round_ = patch_[1].w; axles = vec2(patch_[2].w, patch_[3].w);
            if (round_ < 0.0) {
                // Only light from the sky is kept off all round; the sun throws a shadow of its own.
                float lit = 0.0;
                for (int i = 0; i < 4; i++) {
                    vec3 p = (nearSun * vec4(patch_[3].xyz + vec3(float(i % 2) - 0.5, 0.2, float(i / 2) - 0.5), 1.0)).xyz * 0.5 + 0.5;
                    lit += 0.25 * step(p.z - 0.0004, textureLod(nearShadow, p.xy, 0.0).r);
                }
                dark *= 1.0 - sunny * lit;
                uv = vertexPosition.xy;
                gl_Position = mvp * vec4(patch_[3].xyz + patch_[0].xyz * uv.x + patch_[1].xyz * uv.y + patch_[2].xyz * (1.0 - 2.5 * uv.y * uv.y), 1.0);
                return;
            }
            // Under a car it reaches out a little on all sides, or in shade and by night one would not see it.
            uv = vertexPosition.xy * (axles.x > axles.y ? vec2(1.14, 1.16) : vec2(1.0));
            gl_Position = mvp * vec4(patch_[3].xyz + patch_[0].xyz * uv.x + patch_[1].xyz * uv.y
                + patch_[2].xyz * (1.0 - 2.5 * uv.y * uv.y), 1.0);
            // A little nearer than it is: where the road rises behind a car it would sink in and end in a straight line.
            // Not so between the axles: from beside the car it would lie over the tyres.
            if (axles.x > axles.y) gl_Position.z -= mix(0.05, 0.26, smoothstep(0.4, 1.0, abs(vertexPosition.y))) * (gl_Position.w - gl_Position.z) / max(gl_Position.w, 1.0);
        }
        """;

    public const string Blot = """
        #version 330
        in vec2 uv; flat in float dark; flat in float round_; flat in vec2 axles;
        out vec4 result;
        void main() {
            if (round_ < 0.0) {
                float near = max(1.0 - length(max(abs(uv) - axles, 0.0) / (1.0 - axles)), 0.0);
                result = vec4(mix(vec3(0.014, 0.018, 0.03), vec3(0.05, 0.10, 0.20), clamp(-round_ - 1.0, 0.0, 1.0)), dark * near * near);
                return;
            }
            vec2 inside = clamp((1.0 - abs(uv)) / vec2(0.38, 0.22), 0.0, 1.0);
            float cover = round_ > 0.5 ? clamp(1.15 - length(uv), 0.0, 1.0) : inside.x * inside.y;
            cover *= cover * (3.0 - 2.0 * cover);
            if (axles.x > axles.y) {
                // Light comes in under both ends; where a tyre stands there is none.
                float end = uv.y > 0.0 ? (1.16 - uv.y) / (1.16 - axles.x) : (1.16 + uv.y) / (1.16 + axles.y);
                vec2 within = min(vec2((1.14 - abs(uv.x)) / 0.5, end / 0.95), 1.0);
                cover = 0.92 * smoothstep(0.0, 1.0, 1.0 - length(1.0 - within));
                vec2 foot = vec2((abs(uv.x) - 0.77) / 0.24, (uv.y - (uv.y > 0.0 ? axles.x : axles.y)) / 0.15);
                cover = max(cover, 1.1 * smoothstep(1.0, 0.35, length(foot)));
            }
            // Shade on snow is blue.
            result = vec4(mix(vec3(0.014, 0.018, 0.03), vec3(0.05, 0.10, 0.20), clamp(round_ - 1.0, 0.0, 1.0)), min(cover * dark, 0.97));
        }
        """;

    /// <summary>Stripes of rubber or snow with soft edges and a trace of the tread.</summary>
    public const string Marks = Light + """
        void main() {
            float side = abs(uv.x), cover = tint.a * smoothstep(1.0, 0.55, side) * smoothstep(0.0, 1.1, uv.y) * 0.78
                * (0.62 + 0.38 * texture(texture3, vec2(uv.x * 0.11, uv.y * 0.05)).r);
            cover *= 0.95 + 0.05 * cos(uv.x * 14.0);
            vec3 n = normalize(normal), c = linear(tint.rgb);
            #ifdef SNOWY
            // In snow it is a groove with the print of the tread, and one of its sides lies in shade.
            float bars = uv.y * 9.0 + 1.2 * side, fine = clamp(fwidth(bars), 0.0, 1.0);
            c *= mix(0.84 + 0.30 * smoothstep(0.25, 0.75, abs(fract(bars) * 2.0 - 1.0)), 1.0, fine);
            side += 0.34 * (texture(texture3, place.xz * 1.9).r - 0.45); // It has crumbled in.
            float wall = smoothstep(0.62, 0.76, side) * smoothstep(1.0, 0.9, side), shaded = smoothstep(0.05, -0.35, -sign(uv.x) * dot(normalize(rising(n, uv.x)), sun));
            c = mix(c, vec3(0.12, 0.17, 0.25), wall);
            cover = tint.a * smoothstep(0.0, 1.1, uv.y) * max(smoothstep(0.80, 0.62, side), wall * shaded * 0.8) * (0.75 + 0.25 * smoothstep(0.30, 0.55, texture(texture3, place.xz * 0.31).g));
            #endif
            result = vec4(finish(c * daylight(n, dot(n, sun))), cover);
        }
        """;
}
