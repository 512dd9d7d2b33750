namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Cars, people and whatever else has finishes: clear coat, metal, glass, cloth, skin.</summary>
    public const string Finished = Light + """
        in vec3 rest; flat in vec3 glow; flat in int part;
        uniform vec4 wear; /* shift of the picture, whether it mirrors */
        #ifdef FIGURE
        uniform vec4 head; /* middle and size of the head at rest */
        uniform vec4 look; /* eye size, open lids, smile, lipstick */
        uniform vec4 traits; /* mouth width, brow thickness, brow tilt */
        uniform vec3 iris; uniform vec3 hair;
        float inside(float d) { return clamp(0.5 - d / max(fwidth(d), 1e-5), 0, 1); }

        /* Eyes, brows and mouth are drawn by formula, so they are sharp at every distance and can blink and smile. */
        vec3 face(vec3 skin, vec3 hair, inout float gloss) {
            vec3 f = (rest - head.xyz) / head.w;
            float side = abs(f.x);
            vec3 c = skin;
            float front = smoothstep(0.035, 0.06, f.z);
            c = mix(c, skin * vec3(1.18, 0.66, 0.60), 0.42 * front * smoothstep(0.026, 0.006, length(vec2(side - 0.043, (f.y + 0.028) * 1.2))));
            c = mix(c, skin * vec3(1.10, 0.72, 0.66), 0.30 * front * smoothstep(0.018, 0.004, length(vec2(side, f.y + 0.026))));
            if (f.z < 0.04) return c;
            float s = look.x;
            vec2 e = vec2(side - 0.0335, f.y - 0.002) / s;
            e.y -= e.x * 0.10;
            float lid = e.y > 0 ? 0.0094 * look.y : 0.0080;
            float open = length(e / vec2(0.0172, max(lid, 0.0005))) - 1;
            float lash = length((e - vec2(0.0008, 0.0006)) / vec2(0.0196, max(lid, 0.0005) + 0.0028)) - 1;
            c = mix(c, skin * vec3(0.62, 0.50, 0.46), 0.55 * smoothstep(0.9, 0.0, open) * step(0, e.y));
            c = mix(c, mix(hair * 0.3, vec3(0.012, 0.008, 0.007), 0.8), inside(lash) * smoothstep(-0.002, 0.001, e.y + abs(e.x) * 0.12));
            vec2 ball = vec2(f.x - sign(f.x) * 0.0335, f.y - 0.0022) / s;
            float away = length(ball);
            vec3 white = vec3(0.80, 0.79, 0.77) * (0.72 + 0.28 * smoothstep(0.010, -0.002, e.y));
            vec3 inner = mix(white, iris * (0.55 + 1.5 * smoothstep(0.002, -0.008, ball.y)), inside((away - 0.0096) * 80));
            inner = mix(inner, iris * 0.18, inside((abs(away - 0.0093) - 0.0007) * 80) * 0.8);
            inner = mix(inner, vec3(0.004), inside((away - 0.0044) * 80));
            inner = mix(inner, vec3(1.6), inside((length(ball - vec2(0.0032, 0.0038)) - 0.0019) * 80));
            float seen = inside(open);
            c = mix(c, inner, seen);
            gloss = mix(gloss, 0.6, seen);
            /* brows */
            vec2 b = vec2(side - 0.035, f.y - 0.0285 - 0.004 * (s - 1));
            b.y -= 0.0035 - 14.0 * b.x * b.x + b.x * (0.06 + 0.25 * traits.z);
            float brow = max(abs(b.x) - 0.0185, abs(b.y) - 0.0040 * traits.y * (1 - 0.55 * smoothstep(-0.005, 0.0185, b.x)));
            c = mix(c, mix(hair, skin * 0.25, 0.25), 0.88 * inside(brow * 80));
            /* mouth */
            float curve = -0.0592 + f.x * f.x * 13 * look.z;
            float lips = length(vec2(f.x / (0.0215 * traits.x), (f.y - curve) / (f.y > curve ? 0.0056 : 0.0078))) - 1;
            c = mix(c, mix(skin * vec3(0.98, 0.56, 0.52), vec3(0.46, 0.045, 0.05), look.w), 0.85 * smoothstep(0.12, -0.12, lips));
            float line = max(side - 0.0235 * traits.x, abs(f.y - curve) - 0.0009);
            c = mix(c, skin * vec3(0.30, 0.12, 0.10), 0.9 * inside(line * 80));
            return c;
        }
        #endif

        /* What a surface mirrors: the sky over a line of houses over the road. */
        vec3 surroundings(vec3 back, float blur) {
            vec3 sky = linear(skyAt(vec3(back.x, abs(back.y) + 0.02, back.z), 1.5 + blur * 8.0)) / powers.z;
            float turn = atan(back.x, back.z) * 1.3, roofs = 0.20 + 0.22 * texture(texture3, vec2(turn * 0.16, 0.37)).b, soft = 0.02 + blur * 0.4;
            vec3 walls = (skyLight * 0.17 + sunLight * 0.05) * vec3(1.0, 0.94, 0.86);
            walls += powers.y * vec3(1.0, 0.62, 0.28) * 0.5 * smoothstep(0.62, 0.8, texture(texture3, vec2(turn, back.y * 2.5)).r) * (1.0 - blur);
            vec3 road = vec3(0.07) * (skyLight + sunLight * max(sun.y, 0.0) * 0.5) * smoothstep(-0.9, 0.0, back.y);
            vec3 seen = mix(road, mix(walls, sky, smoothstep(roofs - soft, roofs + soft, back.y)), smoothstep(-soft, soft, back.y));
            if (powers.x > 0.0 && back.y > 0.05) {
                vec3 lamps = texture(texture2, (place.xz + back.xz / back.y * 6.0) / extent.x + 0.5).rgb;
                seen += lamps * lamps * lamps * powers.x * 0.8;
            }
            return seen;
        }

        void main() {
            vec3 n = normalize(normal), way = normalize(place - eye), back = reflect(way, n);
            vec3 base = tint.rgb;
            #ifndef FIGURE
            vec2 on = wear.xy == vec2(0.0) ? uv : fract(uv + wear.xy);
            vec3 print = what.w > 0.5 ? linear(texture(texture0, vec2(on.x, (on.y + what.w - 1.0) / 8.0)).rgb) : vec3(1.0);
            base *= print;
            #else
            const vec3 print = vec3(1.0);
            #endif
            float coat = what.x * wear.z, metal = what.y * wear.z, blur = what.z, cover = tint.a, wrap = 0.0;
            #ifdef FIGURE
            if (part == 0) { base = face(base, hair, coat); wrap = 0.2; }
            #endif
            float turned = dot(n, sun), facing = max(dot(-way, n), 0.0);
            vec3 c = base * daylight(n, (turned + wrap) / (1.0 + wrap)) * (1.0 - metal * 0.7);
            c += base * metal * surroundings(back, blur) * 1.5;
            float edge = pow(1.0 - facing, 4.5), mirrored = coat * (0.09 + 0.75 * edge);
            #ifdef FIGURE
            mirrored *= 0.3;
            #endif
            vec3 mirror = surroundings(back, 0.0);
            mirror = mix(mirror, vec3(dot(mirror, vec3(0.3, 0.5, 0.2))), 0.4); /* A pure blue mirror turns red paint purple. */
            c = mix(c, mirror, mirrored) + glow * print;
            if (coat > 0.5 && turned > 0.0) c += sunLight * pow(max(dot(back, sun), 0.0), 420.0) * 2.0 * housesLeave(n);
            if (cover < 1.0) cover = clamp(cover + mirrored * 1.2, 0.0, 1.0);
            result = vec4(finish(c), cover);
        }
        """;
}
