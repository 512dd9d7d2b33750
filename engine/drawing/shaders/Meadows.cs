namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>What grows on open land.</summary>
    const string Meadows = """
        // Dry in patches, and never of one green.
        vec3 meadow(vec3 green, vec4 grain, vec4 broad, vec4 wide) {
            float dry = smoothstep(0.46, 0.7, 0.65 * broad.b + 0.35 * grain.g);
            return mix(green, green * vec3(1.25, 1.02, 0.75), wide.b) * mix(vec3(0.9, 1.0, 0.95), vec3(1.16, 1.06, 0.85), dry)
                * (0.3 + 0.6 * grain.r + 0.5 * broad.g);
        }

        // Beyond the borders stand woods. Elsewhere only tops of trees tell of them, seen from afar.
        vec3 wooded(vec3 c, float upright, float tops, vec4 grain, vec4 broad, vec4 wide) {
            // Turned and bent by the other fields, so that no pattern comes back as a grid.
            float crowns = texture(texture3, mat2(0.0192, 0.0144, -0.0144, 0.0192) * place.xz + 1.6 * wide.gb + 0.5 * broad.bg).g,
                beyond = smoothstep(20.0, 160.0, max(abs(place.x) - extent.y, abs(place.z) - extent.z)),
                wood = smoothstep(0.46, 0.51, wide.g * 0.7 + broad.b * 0.3 + 0.08 * (crowns - 0.5)) * beyond;
            // Rock shows where hills are steep.
            c = mix(c, vec3(0.17, 0.15, 0.115) * (0.3 + 0.6 * broad.g + 0.8 * crowns), 0.85 * beyond * smoothstep(0.89, 0.83, upright + 0.2 * (broad.g - 0.5) + 0.12 * (crowns - 0.5)));
            return mix(c, vec3(0.045, 0.075, 0.03) * (0.35 + 1.6 * crowns * (0.5 + 0.7 * broad.g)) * mix(1.0, 0.4 + 1.2 * grain.g, tops), max(wood, tops));
        }

        """;

    /// <summary>For green land by day, from where stones and tufts are less than a point: all that changes slowly is found at the corners.</summary>
    public const string AfarCorners = """
        #version 330
        in vec3 vertexPosition; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        uniform mat4 mvp;
        out vec3 place; out vec4 own; out float upright; out vec4 light; out vec4 veil;
        const float above = 0.0;

        """ + CornerVeil + """
        void main() {
            place = vertexPosition; upright = vertexNormal.y;
            own = vec4(linear(vertexColor.rgb), vertexTangent.y);
            light = vec4(fromSky(vertexNormal) * texture(texture2, place.xz / extent.x + 0.5).a, max(dot(vertexNormal, sun), 0.0));
            veil = veilHere();
            gl_Position = mvp * vec4(place, 1.0);
        }
        """;

    public const string Afar = """
        #version 330
        in vec3 place; in vec4 own; in float upright; in vec4 light; in vec4 veil;
        out vec4 result;
        const float above = 0.0;

        """ + Lighting + Meadows + """
        void main() {
            const vec4 grain = vec4(0.506, 0.459, 0.570, 1.0);
            vec4 broad = texture(texture3, place.xz * 0.013), wide = texture(texture3, place.xz * 0.0021);
            vec3 albedo = wooded(meadow(own.rgb, grain, broad, wide), upright, own.a, grain, broad, wide),
                c = albedo * (light.rgb + sunLight * light.a * farHousesLeave(vec3(0.0, 1.0, 0.0)));
            #ifdef PLAIN
            float shines = 1.0;
            #else
            float shines = shine(c, vec3(0.0));
            #endif
            result = vec4(toned(c) * veil.a + veil.rgb, shines);
        }
        """;
}
