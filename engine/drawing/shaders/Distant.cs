namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>
    /// For walls and roofs by day, from where rooms, grime and the shadows of small things can't be made out: the same look for less work.
    /// All that changes slowly is found at the corners.
    /// </summary>
    public const string DistantCorners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        uniform mat4 mvp;
        out vec3 place; out vec2 uv; out vec3 normal; out vec4 tint; flat out vec4 what; out float above; out vec4 light; out vec4 veil;

        """ + CornerVeil + """
        void main() {
            place = vertexPosition; uv = vertexTexCoord; normal = vertexNormal; tint = vertexColor; what = vertexTangent; above = vertexColor.a * 31.875;
            float open = mix(texture(texture2, (place.xz + normal.xz * 1.8) / extent.x + 0.5).a, 1.0, smoothstep(0.0, 14.0, above));
            light = vec4(fromAround(normal, open), max(dot(normal, sun), 0.0));
            veil = veilHere();
            gl_Position = mvp * vec4(place, 1.0);
        }
        """;

    public static readonly string Distant = """
        #version 330
        #define DISTANT
        in vec3 place; in vec2 uv; in vec3 normal; in vec4 tint; flat in vec4 what; in float above; in vec4 light; in vec4 veil;
        out vec4 result;

        """ + Lighting + FrontRows + Fronts + """
        void main() {
            vec3 n = normal, way = place - eye, albedo = linear(tint.rgb), glow = vec3(0.0);
            float far = length(way), gloss = what.z; way /= far;
            #if ONLY == 2
            vec4 front = facade(albedo, glow, way, n, far);
            albedo = front.rgb; gloss = front.a;
            float tower = isTower();
            #else
            glow = albedo * abs(what.y) * max(powers.x * 0.6, what.y < 0.0 ? 0.6 : 0.0);
            const float tower = 0.0;
            #endif
            vec3 c = soaked(albedo, 0.5) * (light.rgb + (light.a > 0.0 ? sunLight * light.a * farHousesLeave(n) : vec3(0.0))) + glow;
            #ifdef PLAIN
            if (gloss > 0.3) c = mix(c, linear(skyAt(vec3(-way.x, 0.3, way.z), 4.0)) / powers.z * mix(vec3(1.0), vec3(0.46, 0.54, 0.64), tower), 0.12 + 0.2 * tower);
            float shines = 1.0;
            #else
            if (gloss > 0.0) {
                vec3 back = reflect(way, n), houses = (skyLight * 0.16 + sunLight * 0.05) * vec3(1.0, 0.94, 0.86),
                    seen = linear(skyAt(vec3(back.x, abs(back.y) + 0.02, back.z), 2.0));
                float edge = pow(1.0 - clamp(dot(-way, n), 0.0, 1.0), 5.0), pane = tower * smoothstep(0.1, 0.85, gloss);
                #if ONLY == 2
                seen = opposite(back, n, houses, seen, far);
                #else
                seen = mix(houses, seen, smoothstep(0.02, 0.42, back.y));
                #endif
                seen *= 1.3 / powers.z * mix(vec3(1.0), vec3(0.46, 0.60, 0.82), pane * max(smoothstep(0.25, 0.6, seen.r), smoothstep(0.0, 0.5, edge)));
                seen += pane * sunLight * 5.0 * smoothstep(0.9975, 0.9993, dot(back, sun));
                c = mix(c, seen, gloss * (0.07 + 0.75 * edge) + (gloss > 0.6 ? 0.1 : 0.0) + pane * 0.34 * (1.0 - edge));
            }
            float shines = shine(c, glow);
            #endif
            #if ONLY == 2
            c *= 1.0 - bars;
            #endif
            result = vec4(toned(c) * veil.a + veil.rgb, shines);
        }
        """;
}
