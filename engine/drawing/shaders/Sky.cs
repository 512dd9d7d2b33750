namespace Quarv.Engine;

public static partial class Shaders
{
    public const string SkyCorners = """
        #version 330
        in vec3 vertexPosition;
        uniform mat4 mvp;
        out vec3 way;
        void main() { way = vertexPosition; gl_Position = (mvp * vec4(vertexPosition, 1.0)).xyww; }
        """;

    public const string Sky = """
        #version 330
        in vec3 way;
        uniform sampler2D texture0;
        out vec4 result;
        void main() {
            vec3 w = normalize(way); w.y = max(w.y, 0.015);
            result = vec4(textureLod(texture0, vec2(atan(w.x, w.z) / 6.283185 + 0.5, acos(w.y) / 3.141593), 0.0).rgb, 1.0);
        }
        """;

    public const string HaloCorners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec4 vertexColor;
        layout(location = 9) in mat4 copy;
        uniform mat4 mvp; uniform vec3 right, up, eye;
        out vec2 uv; out vec4 tint;
        void main() {
            uv = vertexTexCoord; tint = vertexColor;
            vec3 lamp = mat3(copy) * vertexPosition + copy[3].xyz;
            float far = distance(eye, lamp), size = 1.5 + 0.007 * far;
            tint.rgb /= 1.0 + 0.006 * far;
            gl_Position = mvp * vec4(lamp + (right * uv.x + up * uv.y) * size, 1.0);
        }
        """;

    public const string Halo = """
        #version 330
        in vec2 uv; in vec4 tint;
        uniform float power;
        out vec4 result;
        void main() { float d = max(1.0 - length(uv), 0.0); result = vec4(tint.rgb * d * d * (0.5 + 0.5 * d) * power, 1.0); }
        """;

    /// <summary>Smoke takes the light of the hour.</summary>
    public const string Smoke = """
        #version 330
        in vec2 fragTexCoord; in vec4 fragColor;
        uniform sampler2D texture0; uniform vec3 light;
        out vec4 result;
        void main() { result = texture(texture0, fragTexCoord) * fragColor * vec4(light, 1.0); }
        """;
}
