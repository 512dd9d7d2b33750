namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Corners of a thread lie on its line and are pushed aside here, a point farther than it is thick.</summary>
    public const string ThreadCorners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        #ifdef COPIES
        layout(location = 9) in mat4 copy;
        #endif
        uniform mat4 mvp; uniform vec3 eye;
        uniform float point; // of the picture, in metres, as seen from a metre away
        out vec3 place; out vec2 uv; out vec3 normal; out vec4 tint; flat out vec4 what; out float above;
        #ifdef PLAIN
        uniform vec3 airTowards, airAway, sun;
        out vec3 air;
        #endif
        void main() {
            place = vertexPosition; vec3 along = vertexNormal; tint = vertexColor; what = vertexTangent; above = vertexColor.a * 31.875;
            #ifdef COPIES
            place = mat3(copy) * place + copy[3].xyz;
            along = mat3(copy) * along;
            above += 3.5 * floor(copy[1].w * 0.5);
            if (copy[0].w > 17.5) place = copy[3].xyz; // half gone with what it hangs on
            #endif
            vec3 to = place - eye;
            float size = point * length(to);
            normal = normalize(cross(along, to) + 1e-6);
            // One can tell a thread that fills a quarter of a point.
            uv = vec2(vertexTexCoord.x * (0.5 * vertexTexCoord.y + size), max(vertexTexCoord.y, 0.25 * size));
            place += normal * uv.x;
            #ifdef PLAIN
            vec2 way = place.xz - eye.xz;
            air = mix(airAway, airTowards, 0.5 + 0.5 * dot(way, sun.xz) * inversesqrt(dot(way, way) + 0.01));
            #endif
            gl_Position = mvp * vec4(place, 1.0);
            #ifdef CASTS
            if (vertexTexCoord.y < 0.06) gl_Position = vec4(0.0, 0.0, -2.0, 1.0); // The sun shines round a wire.
            #endif
        }
        """;

    /// <summary>Covers as much of each point as the thread does, so that it stays whole from any distance.</summary>
    public const string Thread = Light + """
        uniform float point;
        void main() {
            vec3 to = eye - place; float size = point * length(to), off = abs(uv.x), half_ = 0.5 * uv.y;
            float cover = clamp((min(off + 0.5 * size, half_) - max(off - 0.5 * size, -half_)) / size, 0.0, 1.0);
            if (cover < 0.02) discard;
            float across = clamp(uv.x / max(half_, size), -1.0, 1.0);
            vec3 n = normalize(normal * across + normalize(to) * sqrt(1.0 - across * across)), albedo = linear(tint.rgb);
            vec3 c = albedo * (daylight(n, dot(n, sun)) + what.y * powers.x * 0.6);
            result = vec4(finish(c), cover);
        }
        """;
}
