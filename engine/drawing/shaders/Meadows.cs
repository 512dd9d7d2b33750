namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>What grows on open land.</summary>
    const string Meadows = """
        // Dry in patches, lush in hollows, and never of one green.
        vec3 meadow(vec3 green, vec4 grain, vec4 broad, vec4 wide) {
            float dry = smoothstep(0.46, 0.7, 0.65 * broad.b + 0.35 * grain.g);
            #ifndef PLAIN
            green *= mix(vec3(1.0), vec3(0.70, 0.86, 0.74), smoothstep(0.47, 0.60, 0.65 * wide.r + 0.35 * broad.r) * clamp(50.0 * (green.g - green.r), 0.0, 1.0));
            #endif
            return mix(green, green * vec3(1.18, 1.02, 0.82), wide.b) * mix(vec3(0.94, 1.0, 0.96), vec3(1.10, 1.04, 0.90), dry)
                * (0.38 + 0.6 * grain.r + 0.34 * broad.g);
        }

        #ifndef PLAIN
        // Near by one sees blades. They stand upright, so on the ground they lie along the eye's way: pictures of grass that don't would look smeared.
        // They lean this way and that, and none grow on sand, which lies in grains and low ripples.
        vec3 turf(vec3 c, vec3 green, float upright, vec3 way, float far, vec4 grain) {
            float near = smoothstep(60.0, 12.0, far) * smoothstep(0.6, 0.8, upright), sandy = smoothstep(1.0, 0.82, green.g / max(green.r, 0.001));
            if (sandy > 0.0 && near > 0.0) {
                float ripple = texture(texture3, place.xz * vec2(0.31, 0.09)).r, fine = texture(texture3, place.xz * 1.7).r;
                c *= mix(1.0, 0.70 + 0.30 * ripple + 0.34 * fine, near * sandy);
                near *= 1.0 - sandy;
            }
            if (near > 0.0) {
                vec2 on = place.xz + 1.5 * (grain.rb - 0.5);
                float ahead = texture(texture3, on * vec2(0.5, way.z < 0.0 ? -0.2 : 0.2), -1.0).a,
                    across = texture(texture3, on.yx * vec2(0.5, way.x < 0.0 ? -0.2 : 0.2), -1.0).a,
                    blades = mix(ahead, across, smoothstep(0.35, 0.65, way.x * way.x / max(way.x * way.x + way.z * way.z, 1e-4)));
                c *= mix(vec3(1.0), mix(vec3(0.36, 0.44, 0.34), vec3(1.66, 1.55, 1.34), blades), near);
            }
            return c;
        }
        #endif

        // How far the borders of fields and meadows leave the straight way: hedges follow the same lines.
        float bend(float at) { return 7.0 * sin(0.0125 * at) + 3.5 * sin(0.031 * at + 1.0); }

        // The piece of land that a place belongs to, told by a number, and metres to its borders both ways.
        vec3 parcel() {
            const vec2 size = vec2(150.0, 95.0);
            vec2 at = (place.xz - vec2(bend(place.z), bend(place.x))) / size;
            float row = floor(at.y);
            at.x += fract(0.618 * row);
            vec2 cell = floor(at);
            return vec3(fract(0.37 * cell.x + 0.71 * row), (0.5 - abs(at - cell - 0.5)) * size);
        }

        // Each has a green of its own. Beyond the borders one sees the hedges between them as dark lines; on this side of them water runs off in ditches,
        // and nobody mows their banks.
        vec3 parcels(vec3 c, float there, float hedges, float ditches, float blur) {
            vec3 piece = parcel();
            float tone = piece.x, rest = min(piece.y, piece.z);
            c *= mix(vec3(1.0), mix(vec3(0.66, 0.80, 0.72), vec3(1.28, 1.14, 0.86), tone), there);
            if (ditches > 0.0 && rest < 4.0 + blur)
                c *= mix(vec3(1.0), mix(vec3(1.16, 1.10, 0.80), vec3(0.52, 0.58, 0.52), clamp((0.5 - rest) / (0.4 + blur) + 0.5, 0.0, 1.0) * min(1.0, 1.0 / (0.5 + blur))),
                    ditches * clamp((2.3 - rest) / (0.9 + blur) + 0.5, 0.0, 1.0));
            return mix(c, vec3(0.028, 0.046, 0.020), hedges * smoothstep(3.0 + blur, 1.5, fract(3.7 * tone) < 0.5 ? piece.z : rest));
        }

        // How high the rows of a field stand here; snow finds them again.
        float furrow = 0.0;

        // Drilled crops with the tracks of the tractor (1), ploughed earth (2), and what is mown to and fro (3). Rows run along x, or along z below 0.
        vec3 sown(vec3 c, float how, vec4 grain, vec4 broad) {
            float on = (how > 0.0 ? place.z - bend(place.x) : place.x - bend(place.z)) + 0.5 * (broad.g - 0.5), blur = fwidth(on) + 0.002, sort = abs(how), there = min(sort, 1.0);
            if (sort > 2.5) return c * (1.0 + 0.13 * there * clamp(sin(on * 1.4) / (blur * 1.4 + 0.12), -1.0, 1.0) * clamp(1.6 - 0.5 * blur, 0.0, 1.0));
            float apart = sort > 1.5 ? 1.05 : 0.9, row = cos(on * 6.2832 / apart) * clamp(1.35 - 1.9 * blur / apart, 0.0, 1.0) * there;
            // Rows that are too fine for the eye still show in which order they were sown.
            float band = sin(on * 0.62) * clamp(1.6 - 0.35 * blur, 0.0, 1.0) * there;
            furrow = row;
            // Where the tractor turns nothing comes up between its ruts.
            vec3 piece = parcel();
            float edge = min(piece.y, piece.z) + 1.1 * (broad.b - 0.5), turns = there * clamp((4.9 - edge) / (0.5 + blur) + 0.5, 0.0, 1.0), rut = clamp((0.26 - abs(abs(edge - 3.1) - 0.85)) / (0.1 + blur) + 0.5, 0.0, 1.0) * min(1.0, 0.5 / (0.1 + blur));
            vec3 earth = vec3(0.235, 0.180, 0.105) * (0.55 + 0.5 * grain.g + 0.4 * broad.r) * (1.0 - 0.42 * rut);
            #ifndef PLAIN
            if (turns > 0.0) {
                // Crumbs lie on it, and grass creeps in from its edge.
                float crumbs = texture(texture3, place.xz * 0.93).r;
                earth = mix(earth * (0.62 + 0.76 * crumbs), vec3(0.150, 0.150, 0.032) * (0.5 + crumbs), clamp((2.1 - min(piece.y, piece.z) + 1.6 * (crumbs - 0.5)) / (0.15 + blur) + 0.5, 0.0, 1.0));
            }
            #endif
            if (sort > 1.5) return mix(c * (1.0 + 0.42 * row + 0.10 * band) * (0.75 + 0.5 * grain.g), earth, 0.7 * turns);
            float off = abs(abs(mod(on, 18.0) - 9.0) - 0.95), wheel = clamp((0.28 - off) / blur + 0.5, 0.0, 1.0) * min(1.0, 0.56 / blur) * there;
            furrow = row - 1.5 * wheel;
            return mix(mix(c * (1.0 + 0.24 * row + 0.05 * band), vec3(0.11, 0.085, 0.05) + 0.15 * c, 0.8 * wheel), earth, 0.85 * turns);
        }

        // On a steep slope: metres along it, and up. Where it turns, the picture breaks like rock.
        vec2 upwards(vec3 n) {
            vec2 along = abs(n.z) > 2.4 * abs(n.x) ? vec2(1.0, 0.0) : abs(n.x) > 2.4 * abs(n.z) ? vec2(0.0, 1.0) : vec2(0.7, n.x * n.z < 0.0 ? 0.7 : -0.7);
            return vec2(dot(place.xz, along), place.y);
        }

        float ramp(float from, float to, float x) { return clamp((x - from) * (1.0 / (to - from)), 0.0, 1.0); }

        // Slopes that nobody mows: high grass in company, ways of sheep, earth, and rock in beds where hardly anything holds on.
        vec3 slope(vec3 c, float fall, float blur, vec4 leafy, vec4 grain, vec4 broad, vec4 wide) {
            float high = ramp(0.46, 0.60, 0.5 * broad.b + 0.5 * leafy.b), tuft = ramp(0.33, 0.67, leafy.r + 0.6 * (grain.r - 0.5));
            c *= mix(vec3(1.0), mix(vec3(0.46, 0.53, 0.42), vec3(1.20, 1.12, 0.92), tuft), 0.3 + 0.6 * high);
            // Sheep walk along a slope, always at the same height.
            float off = abs(fract(0.2 * place.y + wide.b + 0.24 * broad.g) - 0.5) * 5.0 / max(fall, 0.05),
                way = clamp((0.35 - off) / blur + 0.5, 0.0, 1.0) * min(1.0, 0.7 / blur) * ramp(0.10, 0.2, fall) * ramp(0.9, 0.6, fall) * ramp(0.42, 0.5, wide.r + 0.3 * (broad.r - 0.5));
            // The steeper it is, the more lies bare.
            float thin = 0.55 * leafy.g + 0.25 * broad.g + 0.2 * leafy.r, earth = ramp(0.0, 0.12, thin - 0.74 + 0.23 * ramp(0.15, 0.7, fall));
            c = mix(c, vec3(0.20, 0.155, 0.095) * (0.45 + 0.9 * leafy.r), max(0.6 * way, 0.85 * earth));
            float bed = fract(0.4 * place.y + 1.2 * broad.g), ledge = mix(min(5.0 * bed, 1.15 - 0.4 * bed), 0.82, min(2.0 * blur, 1.0));
            vec3 rock = vec3(0.17, 0.148, 0.12) * (0.25 + 0.9 * ledge) * (0.2 + 1.6 * grain.r) * (0.1 + leafy.r + 0.8 * grain.g);
            return mix(c, rock, ramp(0.0, 0.1, thin - 0.9 + 0.47 * ramp(0.6, 1.1, fall)));
        }

        // How much of a place is wood, which stays dark in snow.
        float wooded = 0.0;

        // Beyond the borders stand woods. Elsewhere only tops of trees tell of them, seen from afar.
        vec3 grown(vec3 c, vec2 on, float upright, float wild, float tops, vec4 grain, vec4 broad, vec4 wide) {
            // On bare land, which is wild the other way round, none grow.
            float beyond = smoothstep(20.0, 160.0, max(abs(place.x) - extent.y, abs(place.z) - extent.z)) * clamp(1.0 + wild, 0.0, 1.0), blur = dot(fwidth(place.xz), vec2(0.7)) + 0.01;
            // Turned and bent, so that no pattern comes back as a grid.
            vec2 bent = mix(0.4, 1.6, beyond) * wide.gb + 0.5 * beyond * broad.bg;
            vec4 leafy = texture(texture3, mat2(0.0192, 0.0144, -0.0144, 0.0192) * on * (1.0 + tops) + bent);
            // Near by all grass is alike: the verge of a road knows nothing of the meadow behind.
            float open = max(beyond, smoothstep(0.85, 0.95, wild) * smoothstep(50.0, 200.0, distance(place, eye))) * smoothstep(0.93, 0.975, upright) * (1.0 - tops);
            c = parcels(c, open, 0.8 * open * beyond, smoothstep(0.5, 0.95, wild) * smoothstep(0.82, 0.94, upright) * (1.0 - tops) * (1.0 - beyond), blur);
            wild *= 1.0 - beyond;
            if (wild > 0.0) c = mix(c, slope(c, sqrt(1.0 - min(upright * upright, 1.0)) / max(upright, 0.1), blur, leafy, grain, broad, wide), wild);
            // Rock shows where hills are steep.
            float crowns = leafy.g, wood = smoothstep(0.46, 0.51, wide.g * 0.7 + broad.b * 0.3 + 0.08 * (crowns - 0.5)) * beyond;
            c = mix(c, vec3(0.17, 0.15, 0.115) * (0.3 + 0.6 * broad.g + 0.8 * crowns), 0.85 * beyond * smoothstep(0.89, 0.83, upright + 0.2 * (broad.g - 0.5) + 0.12 * (crowns - 0.5)));
            c = mix(c, vec3(0.045, 0.075, 0.03) * (0.35 + 1.6 * crowns * (0.5 + 0.7 * broad.g)), wood);
            wooded = wood * (1.2 - 0.9 * crowns);
            // Crowns stand in the sun, with dark gaps between them.
            vec3 lit = vec3(0.115, 0.165, 0.045) * (0.6 + 0.8 * leafy.r) * (0.7 + 0.6 * broad.b);
            return mix(c, mix(vec3(0.022, 0.040, 0.018), lit, smoothstep(0.36, 0.60, crowns + 0.3 * (leafy.r - 0.5))), tops);
        }

        """;

    /// <summary>For green land by day, from where stones and tufts are less than a point: all that changes slowly is found at the corners.</summary>
    public const string AfarCorners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        uniform mat4 mvp;
        out vec3 place; out vec4 own; out vec3 lie; out vec4 light; out vec4 veil;
        const float above = 0.0;

        """ + CornerVeil + """
        void main() {
            place = vertexPosition; lie = vec3(vertexNormal.y, -vertexTexCoord.x, vertexTangent.z);
            own = vec4(linear(vertexColor.rgb), vertexTangent.y);
            light = vec4(fromAround(vertexNormal, texture(texture2, place.xz / extent.x + 0.5).a), max(dot(vertexNormal, sun), 0.0));
            veil = veilHere();
            gl_Position = mvp * vec4(place, 1.0);
        }
        """;

    public const string Afar = """
        #version 330
        in vec3 place; in vec4 own; in vec3 lie; in vec4 light; in vec4 veil;
        out vec4 result;
        const float above = 0.0;

        """ + Lighting + Meadows + """
        void main() {
            const vec4 grain = vec4(0.506, 0.459, 0.570, 1.0);
            vec4 broad = texture(texture3, place.xz * 0.013), wide = texture(texture3, place.xz * 0.0021);
            vec3 soil = meadow(own.rgb, grain, broad, wide);
            #ifndef PLAIN
            if (abs(lie.z) > 0.5) soil = sown(own.rgb * (0.678 + 0.4 * broad.g), lie.z, grain, broad);
            #endif
            vec3 albedo = grown(soil, place.xz, lie.x, lie.y, own.a, grain, broad, wide),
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
