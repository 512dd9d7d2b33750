namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>What is drawn on people near by: faces, strands of hair, patterns of cloth.</summary>
    const string Faces = """

        #ifdef FACE
        uniform vec4 head; /* middle and size of the head at rest */
        uniform vec4 look; /* eye size, open lids, smile, lipstick */
        uniform vec4 traits; /* mouth width, brow thickness, brow tilt */
        uniform vec3 iris;
        uniform vec4 colours[32];
        float inside(float d) { return clamp(0.5 - d / max(fwidth(d), 1e-5), 0, 1); }

        /* Eyes, brows and mouth are drawn by formula, so they are sharp at every distance and can blink and smile. */
        vec3 face(vec3 skin, inout float gloss) {
            vec3 hair = colours[1].rgb;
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
            vec3 white = vec3(0.46, 0.45, 0.43) * (0.72 + 0.28 * smoothstep(0.010, -0.002, e.y));
            vec3 inner = mix(white, iris * (0.55 + 1.5 * smoothstep(0.002, -0.008, ball.y)), inside((away - 0.0096) * 80));
            inner = mix(inner, iris * 0.18, inside((abs(away - 0.0093) - 0.0007) * 80) * 0.8);
            inner = mix(inner, vec3(0.004), inside((away - 0.0044) * 80));
            inner = mix(inner, vec3(0.9), inside((length(ball - vec2(0.0032, 0.0038)) - 0.0019) * 80));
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

        vec3 strands(vec3 hair, inout vec3 n) {
            vec3 f = rest - head.xyz;
            float strand = texture(texture3, vec2(atan(f.x, f.z + 0.02) * 0.8, f.y / max(head.w, 0.1) * 0.2)).r;
            n = normalize(n + 0.25 * (strand - 0.5) * cross(n, vec3(0, 1, 0)));
            return hair * (0.62 + 0.75 * strand);
        }

        /* 1 stripes in the colour of the trim, 2 checks, 3 denim. */
        vec3 cloth(vec3 c, float pattern) {
            if (pattern < 0.5) return c;
            if (pattern < 1.5) return mix(c, colours[3].rgb, inside((abs(fract(rest.y * 16) - 0.5) - 0.17) / 16));
            if (pattern < 2.5) return c * (0.42 + 0.38 * step(0.5, fract(rest.y * 11)) + 0.38 * step(0.5, fract((rest.x + rest.z * 0.6) * 11)));
            return c * (0.88 + 0.24 * texture(texture3, vec2(rest.x + rest.z, rest.y * 0.6) * 13.0).r);
        }
        #endif

        """;

    /// <summary>Coats of animals near by.</summary>
    const string Furs = """
        #ifdef FUR
        uniform vec4 colours[32];
        uniform vec4 coat; /* pattern, height of the animal */
        uniform vec3 muzzle;
        float grain(vec2 p) { return texture(texture3, p / 16.0).g; }

        vec3 fur(vec3 first, vec3 n) {
            vec3 p = rest / coat.y, second = colours[15].rgb;
            float hairs = 0.90 + 0.20 * texture(texture3, vec2(p.z + p.x * 1.2, p.y * 3.0)).r;
            float paw = smoothstep(0.26, 0.10, p.y + 0.05 * grain(p.xz * 9.0));
            if (coat.x > 3.5) return first * (0.86 + 0.2 * grain(p.zy * 22.0 + p.x * 15.0));
            if (coat.x > 2.5)
                return mix(first, second, smoothstep(0.80, 0.58,
                p.y + 0.10 * (grain(p.zy * 7.0) - 0.5) + 0.10 * smoothstep(0.4, 0.0, abs(p.z)) - 0.32 * smoothstep(0.62, 0.9, p.z))) * hairs;
            if (coat.x > 1.5) {
                float bands = sin(p.z * 30.0 + 5.0 * grain(p.yz * 3.5) + abs(p.x) * 5.0) * 0.5 + 0.5;
                vec3 c = mix(first, first * vec3(0.36, 0.30, 0.26), smoothstep(0.55, 0.85, bands) * smoothstep(0.35, 0.62, p.y) * 0.85);
                float snout = smoothstep(0.125, 0.085, length((rest - muzzle) / coat.y * vec3(1.0, 1.1, 0.8)));
                return mix(c, second, max(max(paw, snout), smoothstep(0.0, -0.4, n.y) * smoothstep(0.8, 0.5, p.y))) * hairs;
            }
            if (coat.x < 0.5) return first * hairs;
            float spots = grain(p.zy * 2.6 + p.x * 0.9 + 3.7) * 0.7 + grain(p.zy * 5.5 + 8.0) * 0.3;
            return mix(first, second, smoothstep(0.555, 0.575, spots) * (1.0 - paw)) * hairs;
        }
        #endif

        """;
}
