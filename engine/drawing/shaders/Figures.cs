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

        #ifdef GLIMPSED
        /* What is left of a face some steps away, where an eye is two points wide. */
        vec3 face(vec3 skin, inout float gloss) {
            vec3 hair = colours[1].rgb, f = (rest - head.xyz) / head.w, c = skin;
            float side = abs(f.x), front = smoothstep(0.02, 0.06, f.z);
            float jaw = smoothstep(-0.040, -0.058, f.y - max(side - 0.03, 0.0) * 0.9) * front;
            c = mix(c, mix(skin * 0.62, hair, 0.25), look.w > 0.0 ? 0.0 : jaw * 0.25);
            c *= 1.0 - 0.30 * smoothstep(-0.088, -0.125, f.y) * (1.0 - smoothstep(-0.15, -0.23, f.y)) * smoothstep(0.075, -0.01, f.z);
            vec2 eye_ = vec2((side - 0.0335) / 0.020, (f.y - 0.002) / 0.0095);
            c = mix(c, vec3(0.10, 0.085, 0.08), 0.75 * front * smoothstep(1.5, 0.5, length(eye_)));
            vec2 brow = vec2((side - 0.035) / 0.021, (f.y - 0.0290 - 0.2 * (side - 0.035) * traits.z) / (0.0055 * traits.y));
            c = mix(c, hair, 0.6 * front * smoothstep(1.5, 0.5, length(brow)));
            vec2 mouth = vec2(f.x / (0.026 * traits.x), (f.y + 0.0600) / 0.009);
            return mix(c, mix(skin * vec3(0.66, 0.34, 0.32), vec3(0.40, 0.05, 0.055), look.w), 0.8 * front * smoothstep(1.4, 0.5, length(mouth)));
        }
        vec3 strands(vec3 hair, inout vec3 n) { return hair; }
        #else

        /* Eyes, brows and mouth are drawn by formula, so they are sharp at every distance and can blink and smile. */
        vec3 face(vec3 skin, inout float gloss) {
            vec3 hair = colours[1].rgb;
            vec3 f = (rest - head.xyz) / head.w;
            float side = abs(f.x), s = look.x;
            vec3 c = skin, blood = skin * vec3(1.16, 0.66, 0.60);
            float front = smoothstep(0.030, 0.06, f.z), grain = texture(texture3, f.xy * 9.0).r - 0.5;
            c = mix(c, blood, 0.38 * front * smoothstep(0.030, 0.006, length(vec2(side - 0.043, (f.y + 0.024) * 1.2))));
            c = mix(c, blood, 0.35 * front * smoothstep(0.018, 0.004, length(vec2(side, f.y + 0.027))));
            c = mix(c, blood, 0.45 * smoothstep(0.070, 0.080, side));
            c *= 1.0 + 0.05 * grain;
            /* Whoever wears no colour on the lips shows where a beard would grow. */
            float jaw = smoothstep(-0.040, -0.058, f.y - max(side - 0.03, 0.0) * 0.9) * smoothstep(-0.01, 0.03, f.z);
            c = mix(c, mix(skin * 0.62, hair, 0.25), look.w > 0.0 ? 0.0 : jaw * (0.20 + 0.10 * grain));
            /* The head shades the neck. */
            c *= 1.0 - 0.30 * smoothstep(-0.088, -0.125, f.y) * (1.0 - smoothstep(-0.15, -0.23, f.y)) * smoothstep(0.075, -0.01, f.z);
            if (f.z < 0.04) return c;

            /* The opening is an almond that rises outwards; lids are told by how far they stand open. */
            s *= 1.12;
            vec2 e = vec2(side - 0.0335, f.y - 0.0015) / s;
            e.y -= e.x * 0.13;
            float bow = 1.0 - pow(min(abs(e.x) / 0.0178, 1.0), 2.2);
            float upper = 0.0074 * look.y * bow - e.y, lower = e.y + 0.0072 * bow, open = min(upper, lower);
            float corner = smoothstep(0.0225, 0.0165, abs(e.x));
            c = mix(c, skin * vec3(0.66, 0.52, 0.48), 0.50 * corner * smoothstep(0.0075, 0.0, abs(e.y - 0.0085 * bow - 0.0035)) * step(0.0, e.y));
            c = mix(c, skin * vec3(0.80, 0.62, 0.58), 0.35 * corner * smoothstep(0.006, 0.0, abs(e.y + 0.0092 * bow + 0.001)));
            float crease = abs(e.y - 0.0078 * bow - 0.0036 + 0.0012 * look.y);
            c = mix(c, skin * vec3(0.42, 0.26, 0.22), 0.55 * corner * inside((crease - 0.00055) * 60));
            vec2 ball = vec2(f.x - sign(f.x) * 0.0335, f.y - 0.0014) / s;
            float away = length(ball), turn = atan(ball.y, ball.x);
            vec3 white = vec3(0.58, 0.56, 0.54) * mix(0.45, 1.0, smoothstep(0.0, 0.0055, upper)) * mix(0.85, 1.0, smoothstep(0.0, 0.003, lower));
            white = mix(white, blood, 0.35 * smoothstep(0.010, 0.0175, abs(e.x)));
            float rays = 0.75 + 0.5 * texture(texture3, vec2(turn * 0.9, away * 6.0)).r;
            vec3 disc = iris * rays * (0.70 + 1.5 * smoothstep(0.003, -0.0075, ball.y)) * mix(0.5, 1.0, smoothstep(0.0, 0.004, upper));
            disc = mix(disc, iris * 0.15, smoothstep(0.0072, 0.0090, away));
            vec3 inner = mix(white, disc, inside((away - 0.0090) * 80));
            inner = mix(inner, vec3(0.004), inside((away - 0.0040) * 80));
            inner = mix(inner, vec3(1.1), inside((length(ball - vec2(0.0030, 0.0036)) - 0.0015) * 80));
            inner += vec3(0.16) * inside((length(ball - vec2(-0.0026, -0.0034)) - 0.0012) * 80);
            float seen = inside(-open * 80) * step(abs(e.x), 0.0177);
            c = mix(c, inner, seen);
            gloss = mix(gloss, 0.5, seen);
            vec3 lashes = mix(hair * 0.3, vec3(0.012, 0.008, 0.007), 0.8);
            float thick = 0.0011 + 0.0013 * smoothstep(-0.012, 0.016, e.x) + (look.w > 0.0 ? 0.0006 : 0.0);
            c = mix(c, lashes, inside((abs(upper + thick * 0.5) - thick * smoothstep(0.0200, 0.0165, abs(e.x))) * 80) * smoothstep(0.0205,
                0.0185, abs(e.x)));
            c = mix(c, lashes, 0.35 * inside((abs(lower) - 0.0004) * 80) * corner);

            /* brows of single hairs */
            vec2 b = vec2(side - 0.035, f.y - 0.0270 - 0.004 * (s - 1));
            b.y -= 0.0035 - 14.0 * b.x * b.x + b.x * (0.06 + 0.25 * traits.z);
            float ends = smoothstep(-0.0205, -0.010, b.x) * smoothstep(0.0205, 0.012, b.x);
            float brow = abs(b.y) - 0.0042 * traits.y * (1 - 0.55 * smoothstep(-0.005, 0.0185, b.x)) * ends;
            float hairs = texture(texture3, vec2((b.x + b.y * 1.2) * 26.0, b.y * 4.0)).r;
            c = mix(c, mix(hair, skin * 0.25, 0.25) * (0.7 + 0.6 * hairs), inside((brow + (hairs - 0.5) * 0.0016) * 80) * (ends > 0.0 ? 0.92 : 0.0));

            /* mouth */
            float wide = 0.0252 * traits.x, curve = -0.0588 + f.x * f.x * 12 * look.z, end = clamp(1.0 - pow(side / wide, 2.0), 0.0, 1.0);
            float bow2 = 0.0062 - 0.0016 * smoothstep(0.006, 0.0, side), y = f.y - curve;
            float lips = y > 0.0 ? y - bow2 * sqrt(end) : -y - 0.0086 * sqrt(end);
            vec3 lip = mix(skin * vec3(0.96, 0.56, 0.52), vec3(0.46, 0.05, 0.055), look.w) * (y > 0.0 ? 0.80 : 1.08);
            float on = smoothstep(0.0010, -0.0012, lips) * step(side, wide);
            c = mix(c, lip, 0.85 * on);
            gloss = mix(gloss, 0.34, on);
            float line = max(side - wide * 1.06, abs(y) - 0.0010 * (0.4 + 0.6 * end));
            c = mix(c, skin * vec3(0.24, 0.09, 0.08), 0.9 * inside(line * 80));
            return c;
        }

        vec3 strands(vec3 hair, inout vec3 n) {
            vec3 f = rest - head.xyz;
            float strand = texture(texture3, vec2(atan(f.x, f.z + 0.02) * 0.8, f.y / max(head.w, 0.1) * 0.2)).r;
            n = normalize(n + 0.25 * (strand - 0.5) * cross(n, vec3(0, 1, 0)));
            return hair * (0.62 + 0.75 * strand);
        }

        #endif

        float stitch(float d, float along) { return inside((abs(d) - 0.0009) * 30) * step(0.35, fract(along * 160.0)); }
        float edge(float d) { return inside((abs(d) - 0.0012) * 30); }

        /* The print: 1 stripes in the colour of the trim, 2 checks, 3 denim, 4 camouflage, 5 knitted, 6 flowers, 7 tartan. */
        vec3 printed(vec3 c, int print) {
            vec3 other = colours[3].rgb;
            vec2 at = vec2(rest.x + rest.z * 0.6, rest.y);
            #ifdef GLIMPSED
            const float weave = 0.5;
            #else
            float weave = texture(texture3, vec2(rest.x + rest.z, rest.y * 0.6) * 13.0).r;
            #endif
            if (print == 1) return mix(c, other, inside((abs(fract(rest.y * 16) - 0.5) - 0.17) / 16));
            if (print == 2) return c * (0.42 + 0.38 * step(0.5, fract(at.y * 11)) + 0.38 * step(0.5, fract(at.x * 11)));
            if (print == 3) return c * (0.84 + 0.32 * weave);
            if (print == 4) {
                float a = texture(texture3, at * 0.9 + 0.3).g, b = texture(texture3, at * 1.3 + 0.7).g;
                return mix(mix(c, c * vec3(2.1, 1.35, 1.05), smoothstep(0.50, 0.52, a)), c * 0.28, smoothstep(0.56, 0.58, b));
            }
            if (print == 5) return c * (0.78 + 0.30 * abs(sin(rest.y * 420.0 + 1.5 * sin(at.x * 420.0))));
            if (print == 6) {
                vec2 cell = fract(at * vec2(13.0, 13.0) + vec2(0.5 * step(0.5, fract(at.y * 6.5)), 0)) - 0.5;
                float petals = length(cell) - 0.23 - 0.09 * cos(atan(cell.y, cell.x) * 5.0);
                return mix(mix(c, other, inside(petals / 13.0)), vec3(0.75, 0.42, 0.05), inside((length(cell) - 0.09) / 13.0));
            }
            if (print == 7) {
                float broad = 0.5 * step(0.6, fract(at.x * 9.0)) + 0.5 * step(0.6, fract(at.y * 9.0));
                float thin = max(step(0.955, fract(at.x * 9.0 + 0.7)), step(0.955, fract(at.y * 9.0 + 0.7)));
                return mix(mix(c, other, 0.75 * broad), vec3(0.7, 0.66, 0.5), 0.5 * thin);
            }
            if (print == 8) {
                vec2 f = (rest.xy - head.xy) / head.w - vec2(0.0, -0.030);
                float side = abs(f.x), jaw = max(side - 0.036 - 0.2 * f.y, abs(f.y + 0.022) - 0.026);
                float teeth = max(jaw, 0.0016 - abs(fract(f.x * 85.0) - 0.5) / 85.0);
                teeth = max(teeth, 0.0014 - abs(f.y + 0.024));
                float nose = max(side - 0.008 - f.y * 0.3, abs(f.y - 0.006) - 0.008);
                return mix(c, other, inside(min(teeth, max(length(vec2(side - 0.045, f.y - 0.002)) - 0.020, -nose)) * 60) * step(0.0, rest.z));
            }
            return c * (0.94 + 0.12 * weave);
        }

        /* 1 bolt, 2 star, 3 skull, 4 wave, 5 sun, 6 piston, 7 a broad stripe. */
        vec3 emblem(vec3 c, int kind) {
            if (kind == 0) return c;
            vec3 ink = colours[3].rgb;
            vec2 p = vec2(rest.x, (rest.y / head.y - 0.745) * 1.65) / 0.095;
            float d = 9.0, side = abs(p.x);
            if (kind == 1) d = max(max(abs(p.x + p.y * 0.35 + (p.y > 0.0 ? -0.28 : 0.28)) - 0.30 * (1.0 - abs(p.y) * 0.75), abs(p.y) - 1.0), -1.0);
            if (kind == 2) {
                float a = atan(p.x, p.y), step_ = 1.256637, turn = abs(mod(a + step_ * 0.5, step_) - step_ * 0.5);
                d = length(p) * cos(turn) * 1.0 + length(p) * sin(turn) * 0.72 * 1.0 - 0.46 - 0.35 * smoothstep(0.62, 0.0, turn);
            }
            if (kind == 3) {
                d = min(length(p - vec2(0.0, 0.18)) - 0.66, max(side - 0.36, abs(p.y + 0.52) - 0.30));
                d = max(d, 0.19 - length(vec2(side - 0.27, p.y - 0.08)));
                d = max(d, 0.05 - max(side - 0.05, abs(p.y + 0.26) - 0.09));
                d = max(d, p.y < -0.50 ? 0.035 - abs(fract(p.x * 4.0 + 0.5) - 0.5) / 4.0 : -1.0);
            }
            if (kind == 4) d = max(max(abs(fract(p.y * 2.0 - 0.22 * sin(p.x * 5.0)) - 0.5) - 0.22, length(p) - 0.95), -1.0);
            if (kind == 5) d = min(length(p) - 0.50, max(abs(length(p) - 0.80) - 0.14, 0.30 - abs(sin(atan(p.y, p.x) * 6.0)) * 0.9));
            if (kind == 6) d = min(max(side - 0.46, abs(p.y - 0.45) - 0.36), min(max(side - 0.13, abs(p.y + 0.25) - 0.5), length(p + vec2(0.0,
                0.72)) - 0.25));
            if (kind == 6) d = max(d, 0.04 - abs(abs(p.y - 0.52) - 0.10));
            if (kind == 7) d = abs(p.y) - 0.55;
            return mix(c, ink, inside(d * 3.0));
        }

        /* Seams, pockets and buttons, placed by how high the middle of the head stands. Cuts: 1 buttons, 2 a zip, 3 a hood's pocket and strings. */
        vec3 cloth(vec3 c, float pattern) {
            int cut = int(pattern) / 32 % 8;
            c = printed(c, int(pattern) % 32);
            if (part == 2 && rest.z > 0.0) c = emblem(c, int(pattern) / 256);
            #ifdef GLIMPSED
            return c;
            #endif
            float y = rest.y / head.y, side = abs(rest.x), dark = 0.0;
            if (part == 5) {
                if (y < 0.60 && rest.z > 0.0) {
                    float pocket = (y - 0.595) * 1.65 + (side - 0.060) * 0.9;
                    dark = max(dark, 0.5 * edge(pocket) * step(0.060, side) * step(0.545, y));
                    dark = max(dark, 0.45 * edge(rest.x - 0.004) * step(0.525, y));
                    dark = max(dark, 0.35 * stitch(length(vec2(rest.x - 0.004, max(0.552 - y, 0.0) * 1.6)) - 0.024, y) * step(0.0,
                        rest.x) * step(0.53, y));
                }
                dark = max(dark, 0.45 * edge((y - 0.591) * 1.65));
                if (rest.z < 0.0) {
                    vec2 back = vec2(side - 0.085, (y - 0.552) * 1.65);
                    float patch_ = max(abs(back.x) - 0.042, abs(back.y) - 0.046 + 0.25 * abs(back.x));
                    dark = max(dark, 0.45 * edge(patch_));
                }
                dark = max(dark, 0.30 * edge(rest.z - 0.004) * step(0.075, side));
            }
            if (part == 2) {
                float low = 0.56, mid = step(0.0, rest.z);
                if (cut == 1) {
                    dark = max(dark, 0.35 * edge(rest.x - 0.014) * mid);
                    vec2 button = vec2(rest.x, (fract(y * 22.0) - 0.5) / 22.0 * 1.65);
                    float round_ = inside((length(button) - 0.0052) * 30) * mid;
                    c = mix(c, mix(c, vec3(0.7), 0.65), round_);
                    dark = max(dark, 0.5 * edge(length(button) - 0.0055) * mid);
                    vec2 chest = vec2(rest.x + 0.082, (y - 0.765) * 1.65);
                    dark = max(dark, 0.4 * edge(max(abs(chest.x) - 0.036, abs(chest.y) - 0.040 + 0.2 * abs(chest.x))) * mid);
                }
                if (cut == 2) {
                    float teeth = inside((side - 0.0045) * 30) * mid;
                    c = mix(c, vec3(0.42) * (0.5 + 0.5 * step(0.5, fract(rest.y * 210.0))), teeth);
                    dark = max(dark, 0.4 * edge(side - 0.011) * mid);
                    vec2 hand = vec2(side - 0.095, (y - 0.625) * 1.65);
                    dark = max(dark, 0.5 * edge(hand.x + hand.y * 0.35) * step(abs(hand.y), 0.065) * mid);
                }
                if (cut == 3) {
                    vec2 pouch = vec2(side, (y - 0.625) * 1.65);
                    float shape = max(max(side - 0.115, abs(pouch.y) - 0.062), side * 0.8 + pouch.y - 0.098);
                    dark = max(dark, 0.5 * edge(shape) * mid);
                    float cord = abs(side - 0.030 - 0.01 * sin(y * 60.0)) - 0.0032;
                    c = mix(c, colours[3].rgb, inside(cord * 30) * mid * step(0.795, y) * step(y, 0.865));
                }
                dark = max(dark, 0.28 * edge(rest.z + 0.006) * step(0.10, side) * step(y, 0.80));
            }
            return c * (1.0 - dark);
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
