namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>The sky is a sheet as wide as the picture, behind all else.</summary>
    public const string SkyCorners = """
        #version 330
        in vec3 vertexPosition;
        uniform vec3 ahead, right, up; // to the middle, the right edge and the upper edge of the picture
        out vec3 way;
        void main() {
            way = ahead + right * vertexPosition.x + up * vertexPosition.y;
            gl_Position = vec4(vertexPosition.xy, 1.0, 1.0);
        }
        """;

    public const string Sky = """
        #version 330
        in vec3 way;
        uniform sampler2D texture0; uniform sampler2D texture3; uniform float opaque, wisps, overcast, soft, stars; uniform vec3 sun;
        out vec4 result;
        void main() {
            vec3 w = normalize(way); w.y = max(w.y, 0.015);
            // The picture is soft; pulled about in small curls its clouds get edges. The sun stays round.
            vec2 at = w.xz / (w.y + 0.2), curl = (texture(texture3, at * 0.31).gb - 0.5) * 0.045 + (texture(texture3, at * 1.3).gb - 0.5) * 0.022;
            w += vec3(curl.x, curl.y * 0.5, curl.y) * wisps * min(w.y * 5.0, 1.0) * smoothstep(0.9992, 0.996, dot(w, sun));
            w = normalize(w);
            // One row fills all below the horizon: without blur its grain would draw out into lines.
            result = textureLod(texture0, vec2(atan(w.x, w.z) / 6.283185 + 0.5, acos(min(w.y, 1.0)) / 3.141593), max(soft, 4.0 * smoothstep(0.06, 0.015, w.y)));
            if (stars > 0.0) {
                // One at most in each square. Most are hardly seen, a few are bright, and any glow of the sky outshines them.
                vec2 on = w.xz / (1.0 + w.y) * 52.0, cell = floor(on);
                vec3 chance = fract(sin(vec3(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)), dot(cell, vec2(419.2, 371.9)))) * 43758.5453);
                float great = pow(chance.z, 24.0), off = distance(on, cell + 0.2 + 0.6 * chance.xy) / (length(fwidth(on)) + 1e-5) / (0.55 + 0.35 * great);
                result.rgb += stars * (0.07 + 0.30 * pow(chance.z, 5.0) + 0.75 * great) * exp(-off * off) * step(0.35, chance.z) * smoothstep(0.08, 0.45, w.y)
                    * smoothstep(0.34, 0.12, max(result.r, max(result.g, 0.5 * result.b))) * mix(vec3(0.80, 0.90, 1.0), vec3(1.0, 0.90, 0.76), chance.x);
            }
            #ifdef OVERCAST
            // Low clouds in the light of the town. They go on down to the horizon, where one row would stand on the sea as upright lines.
            vec2 sheet = w.xz / (w.y - clamp(0.015 - normalize(way).y, 0.0, 0.06) + 0.14);
            float folds = 0.62 * texture(texture3, sheet * 0.021).g + 0.26 * texture(texture3, sheet * 0.05).b + 0.12 * texture(texture3, sheet * 0.13).r;
            vec3 town = textureLod(texture0, vec2(atan(w.x, w.z) / 6.283185 + 0.5, 0.47), 5.0).rgb;
            // Higher up no cloud lies over one town alone.
            town = mix(town, textureLod(texture0, vec2(0.5), 11.0).rgb, smoothstep(0.0, 0.5, w.y));
            town = mix(dot(town, vec3(0.3, 0.5, 0.2)) * vec3(0.93, 0.99, 1.12), town, 0.2);
            // They are brightest low over the land, by day and over its lamps.
            town *= (stars > 0.0 ? mix(0.62, 1.45, smoothstep(0.36, 0.62, folds)) : mix(0.62, 1.12, smoothstep(0.34, 0.66, folds))) * mix(1.45, 1.0, smoothstep(0.0, 0.45, w.y));
            // Under their edge a last strip of light stays, before which one makes out the land by night.
            town = mix(town * (stars > 0.0 ? 1.0 + 0.8 * smoothstep(0.64, 0.40, folds) : 1.0) * vec3(1.06, 1.0, 0.94), town, smoothstep(0.02, 0.16, w.y));
            // Over the open sea nothing stands before the light of a town beyond it: by night it would shine like the sun.
            float bright = dot(town, vec3(0.3, 0.5, 0.2)), much = stars > 0.0 ? max(bright - 0.5, 0.0) : 0.0;
            town *= 1.0 - much * much / (much + 0.3) / max(bright, 0.5);
            result = mix(result, vec4(town, 0.0), overcast);
            #endif
            result.a = max(result.a, opaque);
        }
        """;

    /// <summary>Lays one side of the surroundings into the picture of all directions.</summary>
    public const string Fold = """
        #version 330
        in vec2 at;
        uniform sampler2D texture0; uniform vec3 ahead, right, up; uniform float wide;
        out vec4 result;
        void main() {
            float turn = (at.x - 0.5) * 6.283185, down = at.y * 3.141593;
            vec3 way = vec3(sin(turn) * sin(down), cos(down), cos(turn) * sin(down));
            float far = dot(way, ahead), across = dot(way, right), high = dot(way, up);
            if (max(abs(across), abs(high)) > far * 1.01) discard;
            result = texture(texture0, vec2(across, high) / far / wide * 0.5 + 0.5);
        }
        """;
}
