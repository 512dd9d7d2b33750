namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Paints of more than one colour.</summary>
    const string Adornments = """
        #ifdef ADORNED
        in vec3 restNormal; flat in vec4 edgeColour; flat in float over;
        uniform vec3 printLow, printSize; uniform float printRepeats; uniform mat4 matModel;

        /* Two strands over, two under, each row a step further; each shines across its own fibres. */
        vec3 woven(vec3 colour, vec3 n, vec3 way) {
            const float wide = 0.02;
            vec3 a = abs(restNormal), u = a.y > max(a.x, a.z) ? vec3(1, 0, 0) : a.x > a.z ? vec3(0, 0, 1) : vec3(1, 0, 0),
                v = a.y > max(a.x, a.z) ? vec3(0, 0, 1) : vec3(0, 1, 0);
            vec2 at = vec2(dot(rest, u), dot(rest, v)) / wide, cell = floor(at), off = abs(fract(at) - 0.5) * 2.0;
            float lies = step(mod(cell.x + cell.y, 4.0), 1.5), grain = length(fwidth(rest)) / wide;
            vec3 light = normalize(sun - way), sky = normalize(vec3(0, 1, 0) - way);
            vec3 along = normalize(mat3(matModel) * u), down = normalize(mat3(matModel) * v);
            vec4 slant = vec4(dot(light, along), dot(sky, along), dot(light, down), dot(sky, down));
            vec4 shine = pow(max(1.0 - slant * slant, 0.0), vec4(6.0));
            vec2 strands = vec2(shine.x + shine.y, shine.z + shine.w) * 0.5;
            float round = 1.0 - 0.55 * pow(mix(off.x, off.y, lies), 3.0);
            float seen = 1.0 - smoothstep(0.7, 1.9, grain);
            /* Black strands one way, strands in the colour the other. */
            vec3 black = vec3(0.006 + 0.03 * strands.x), dyed = (colour * 0.45 + 0.012) * (0.45 + 0.9 * strands.y);
            return mix(0.5 * (black + dyed), mix(dyed, black, lies) * round, seen);
        }

        /* Which of the five views a point belongs to; what it is given may be a place or a step. */
        vec2 inView(vec3 p, vec3 a, vec3 side) {
            return a.y > max(a.x, a.z) ? p.zx : a.x > a.z ? vec2(p.z * side.x, -p.y) : vec2(-p.x * side.z, -p.y);
        }

        vec4 printed() {
            vec3 a = abs(restNormal), side = sign(restNormal), share = (rest - printLow) / printSize;
            vec4 view = a.y > max(a.x, a.z) ? vec4(0.0, 0.56, 0.7, 0.44) : a.x > a.z ? vec4(0.0, side.x > 0.0 ? 0.0 : 0.28, 1.0, 0.28)
                : vec4(0.7, side.z > 0.0 ? 0.56 : 0.78, 0.3, 0.22);
            vec2 at = inView(share - 0.5, a, side) + 0.5;
            at = printRepeats > 0.0 ? fract(at) : clamp(at, 0.003, 0.997);
            /* Where one view meets the next, their places are far apart on the picture. A flank seen flat would be a smear without the half. */
            return textureGrad(texture0, view.xy + at * view.zw, 0.5 * inView(dFdx(share), a, side) * view.zw, 0.5 * inView(dFdy(share), a, side) * view.zw);
        }

        vec3 adorned(vec3 base, vec3 n, vec3 way, float facing) {
            if (over > 1.5) {
                vec4 ink = printed();
                /* A gap pales where it is thinner than a point of the picture. */
                float dark = (over - 2.0) * min(0.005 / length(fwidth(rest)), 1.0);
                base = mix(base, linear(ink.rgb) * (1.0 - dark), ink.a);
            }
            else if (over > 0.5) base = woven(base, n, way);
            return mix(base, edgeColour.rgb, edgeColour.a * smoothstep(0.1, 0.85, 1.0 - facing));
        }
        #endif

        """;
}
