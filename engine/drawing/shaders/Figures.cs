namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>What is drawn on people near by: faces, strands of hair, patterns of cloth.</summary>
    const string Faces = """

        #ifdef FACE
        uniform vec4 head; /* middle and size of the head at rest */
        uniform vec4 look; /* eye size, open lids, smile, lipstick or below 0 the beard */
        uniform vec4 traits; /* mouth width, brow thickness, brow tilt, eye tilt */
        uniform vec4 iris; /* its colour, and how high the face reaches into the hair */
        uniform vec4 hems; /* heights at which top and trousers end, sleeves between them, and how cloth falls */
        uniform vec4 colours[32];
        uniform vec3 mien; /* how wide the mouth is open, and where the eyes look */
        uniform vec4 arms[6]; /* shoulder, elbow and hand of each side, and how thick they are */
        /* Arms keep the light from what they lie on: folded ones would melt into the chest. */
        float underArms(vec3 n) {
            float dark = 0.0;
            for (int i = 0; i < 4; i++) {
                vec4 from = arms[i + i / 2];
                vec3 along = arms[i + i / 2 + 1].xyz - from.xyz, to = from.xyz - place;
                to += along * clamp(-dot(to, along) / max(dot(along, along), 1e-4), 0.0, 1.0);
                float near = 1.3 * from.w * from.w / max(dot(to, to), 1e-6);
                dark = max(dark, min(near, 1.0) * clamp(dot(to, n) * inversesqrt(max(dot(to, to), 1e-6)) * 1.2 + 0.25, 0.0, 1.0));
            }
            return dark;
        }
        /* Light cloth is lit from everywhere, and only what turns away from the light tells its form: without that it would be plaster. */
        vec3 draped(vec3 c, float up, float facing) {
            float pale = smoothstep(0.22, 0.50, dot(c, vec3(0.3, 0.6, 0.1)));
            return c * mix(vec3(1.0), mix(vec3(0.60, 0.60, 0.61), vec3(1.0), smoothstep(-0.75, 0.55, up)) * mix(vec3(0.70, 0.70, 0.71), vec3(1.0), smoothstep(0.05, 0.75, facing)), pale)
                #ifndef PLAIN
                * (weather.z > 1.0 ? 1.0 - 0.44 * pale : 1.0) /* The lamps of a hall would bleach it. */
                #endif
                ;
        }
        float inside(float d) { return clamp(0.5 - d / max(fwidth(d), 1e-5), 0, 1); }
        /* Of fair hair they would vanish in the face. */
        vec3 browed(vec3 hair) { return hair * mix(1.0, 0.40, smoothstep(0.10, 0.38, hair.r)); }

        /* Light goes a little way through skin: its edge is soft and red. And nobody's face is blue or grey, whatever colour the sky has. */
        vec3 onSkin(vec3 light, float turned, float up, float facing) {
            vec3 through = vec3(0.50, 0.34, 0.29);
            light += sunLight * sunlit * (max((turned + through) / (1.0 + through), 0.0) - max((turned + 0.50) / 1.50, 0.0));
            /* Round forms show their roundness in the shade, too: they are darker and redder below and towards their rims. */
            light *= mix(vec3(0.80, 0.68, 0.64), vec3(1.0), smoothstep(-0.80, 0.20, up)) * mix(vec3(0.86, 0.76, 0.72), vec3(1.0), smoothstep(0.0, 0.60, facing));
            return mix(light, dot(light, vec3(0.34, 0.50, 0.16)) * vec3(1.07, 0.97, 0.92), mix(0.75, 0.9, smoothstep(0.7, 1.3, light.b / max(light.r, 0.001))));
        }
        #ifndef PLAIN
        /* The lamps of a hall hang everywhere: a warm one at the side tells the form of a face. */
        vec3 besideLamp(vec3 n, vec3 way) { return mix(vec3(0.66, 0.52, 0.46), vec3(1.00, 0.90, 0.84), smoothstep(-0.85, 0.60, dot(n, normalize(vec3(-way.z, 0.35, way.x))))); }
        #endif
        /* Lamps shine on heads first: they would be paler than the hands. Dark skin is brown, not red. */
        vec3 rosy(vec3 skin, float up) {
            return mix(vec3(1.00, 1.03, 1.06), vec3(0.98, 0.89, 0.85), smoothstep(-0.27, -0.12, up)) * mix(vec3(0.88, 1.10, 1.22), vec3(1.0), smoothstep(0.07, 0.34, skin.r));
        }
        /* The head shades the neck, from the edge of the jaw on: a gap below the ear would be a light patch. */
        vec3 chinShade(vec3 f) {
            float below = f.y + 0.065 + 0.71 * clamp(f.z, -0.03, 0.07);
            return 1.0 - vec3(0.16, 0.27, 0.32) * smoothstep(0.003, -0.010, below) * (1.0 - smoothstep(-0.15, -0.23, f.y)) * smoothstep(0.075, -0.01, f.z);
        }
        /* A fine one on brow, nose and cheeks: from the sun, and from the sky where there is none. */
        vec3 sheen(vec3 n, vec3 way, vec3 light) {
            float high = max(dot(n, normalize(vec3(0.0, 0.75, 0.0) - way)), 0.0), low = max(dot(n, normalize(sun - way)), 0.0);
            return (light * 0.026 * pow(high, 36.0) + sunLight * sunlit * 0.032 * pow(low, 28.0)) * smoothstep(-0.20, -0.08, (rest.y - head.y) / head.w);
        }

        /* How thick it grows at a place; from afar it is the same everywhere. */
        #ifdef GLIMPSED
        float sparse(vec2 at) { return 0.0; }
        #else
        float sparse(vec2 at) { return texture(texture3, at).r - 0.5; }
        #endif

        float hairy = 0.0; /* How far skin is covered: what is painted there takes the light like the hair beside it. */
        /* How far a place lies within the line up to which the skin is hair, so that no edge of triangles is seen. */
        float haired(vec3 f) {
            vec3 oval = vec3(0.086, iris.w, 0.098), q = (f - vec3(0.0, -0.010, 0.105)) / oval, e = (vec3(abs(f.x), f.yz) - vec3(0.084, -0.012, 0.0)) / vec3(0.030, 0.036, 0.030);
            float face_ = length(q) * (length(q) - 1.0) / max(length(q / oval), 1e-4), ear = (length(e) - 1.0) * 0.031;
            float nape = (f.y + 0.020 - 0.45 * min(f.z, 0.0)) * 0.48;
            if (iris.w <= 0.0) return -1.0;
            /* Long hair has none before the ear. */
            if (iris.w > 0.095) nape = min(nape, 0.5 * (f.y - 0.045 + 4.0 * max(-0.01 - f.z, 0.0)));
            return min(min(face_, ear), nape);
        }
        /* Round ear and temple it is cut to a clear edge, and fades only into the neck. */
        float rooted(vec3 f, float grown) {
            float neck = smoothstep(-0.020, -0.055, f.z), soft = max(mix(0.0007, 0.0040, neck), 0.6 * fwidth(grown));
            return grown < -0.012 ? 0.0 : smoothstep(-soft, soft, grown + mix(0.002, 0.010, neck) * sparse(vec2(f.x + f.z, f.y) * 21.0));
        }

        /* Over the lip; with a goatee round the mouth and over the chin. Towards its edge it is shorter. */
        float smallBeard(vec3 f, float side) {
            if (look.w > -0.015) return 0.0;
            float over = f.y + 0.0425 + 7.0 * f.x * f.x, lip = max(max(over, -0.0150 - over + 0.12 * side), side - 0.034);
            if (look.w < -0.025) {
                float mouth = (length(vec2(f.x / 0.0265, (f.y + 0.0630) / 0.0125)) - 1.0) * 0.012;
                lip = max(max(over, side - mix(0.0335, 0.0200, smoothstep(-0.055, -0.105, f.y))), -mouth);
            }
            return lip > 0.008 ? 0.0 : 0.95 * smoothstep(0.0040, -0.0075, lip - 0.010 * sparse(vec2(f.x * 30.0, f.y * 9.0))) * smoothstep(0.038, 0.050, f.z);
        }

        #ifdef GLIMPSED
        /* What is left of a face some steps away, where an eye is two points wide. */
        vec3 face(vec3 skin, inout float gloss, inout vec3 n) {
            vec3 hair = colours[1].rgb, f = (rest - head.xyz) / head.w;
            skin *= rosy(skin, f.y);
            vec3 c = skin;
            float side = abs(f.x), front = smoothstep(0.02, 0.06, f.z);
            c *= chinShade(f);
            vec2 white = vec2(side - 0.0335, f.y + 0.001) / (vec2(0.0190, 0.0108) * look.x);
            c = mix(c, mix(skin * 1.3, vec3(0.40), 0.25 + 0.45 * smoothstep(0.04, 0.32, skin.r)), 0.85 * front * smoothstep(1.3, 0.7, length(white)));
            c = mix(c, iris.rgb * 0.35, 0.95 * front * smoothstep(1.4, 0.6, length(vec2(side - 0.0325, f.y)) / 0.0110));
            vec2 brow = vec2((side - 0.035) / 0.021, (f.y - 0.0265 - 0.2 * (side - 0.035) * traits.z) / (0.0060 * traits.y));
            c = mix(c, browed(hair), 0.7 * front * smoothstep(1.5, 0.5, length(brow)));
            vec2 mouth = vec2(f.x / (0.026 * traits.x), (f.y + 0.0600) / 0.009);
            hairy = rooted(f, haired(f));
            c = mix(c, hair, max(hairy, smallBeard(f, side)));
            return mix(c, mix(skin * vec3(0.66, 0.34, 0.32), vec3(0.40, 0.05, 0.055), look.w), 0.8 * front * smoothstep(1.4, 0.5, length(mouth)));
        }
        vec3 strands(vec3 hair, inout vec3 n) { return hair; }
        vec3 fingers(vec3 skin, inout float gloss) { return skin; }
        bool clean() { return true; }
        #else
        uniform int marked;
        uniform vec4 hand, marks[45]; /* three rows each: place and size, way and kind, outwards */
        /* No further shade falls on people, or they would look dirty. Only hands at a wheel need it. */
        bool clean() { return marked == 0 || part == 1 || part == 0 && rest.y > head.y - 0.20 * head.w; }

        /* Knuckles are a little redder, their skin lies in creases, and nails shine. */
        vec3 fingers(vec3 skin, inout float gloss) {
            vec3 p = vec3(abs(rest.x), rest.yz), c = skin;
            if (marked == 0 || length(p - hand.xyz) > hand.w) return c;
            /* Blood shows through it in patches: all of one tone it would be wax. Up the arm that fades. */
            vec3 blood = mix(vec3(0.88, 0.76, 0.71), vec3(1.01, 0.97, 0.95), smoothstep(0.28, 0.72, 0.6 * texture(texture3, rest.yz * 5.0 + 1.7 * rest.x).r + 0.4 * texture(texture3, rest.zy * 14.0 + rest.x).r));
            c *= mix(vec3(1.0), blood, smoothstep(1.0, 0.55, length(p - hand.xyz) / hand.w));
            for (int i = 0; i < marked; i++) {
                vec3 d = (p - marks[i * 3].xyz) / marks[i * 3].w, way = marks[i * 3 + 1].xyz, out_ = marks[i * 3 + 2].xyz;
                float far = dot(d, d), kind = marks[i * 3 + 1].w;
                if (far > 5.0) continue;
                float along = dot(d, way), up = dot(d, out_), side = dot(d, cross(way, out_));
                if (kind < 1.5) {
                    c *= mix(vec3(1.0), vec3(0.92, 0.58, 0.48), 0.72 * smoothstep(2.8, 0.2, far) * smoothstep(-0.3, 0.5, up));
                    if (kind < 0.5) continue;
                    /* Three, bent round the joint. */
                    float fold = along * (1.0 + 0.35 * side * side), line = min(abs(fold), abs(abs(fold) - 0.34) + 0.02);
                    c *= 1.0 - 0.34 * smoothstep(0.10, 0.02, line) * smoothstep(0.95, 0.45, abs(side)) * smoothstep(0.2, 0.6, up);
                } else if (kind > 2.5) c *= mix(vec3(1.0), vec3(0.62, 0.42, 0.36), (1.0 - marks[i * 3 + 2].w) * smoothstep(0.55, 0.05, abs(side)) * smoothstep(2.1, 0.8, abs(along)));
                else if (up > 0.0) {
                    float round_ = along > 0.0 ? 0.45 : 0.62;
                    vec2 q = abs(vec2(side, along)) - vec2(0.80, 1.0) + round_;
                    float edge_ = length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - round_, on = smoothstep(0.05, -0.05, edge_);
                    c *= mix(vec3(1.0), vec3(0.66, 0.42, 0.36), 0.85 * smoothstep(0.20, 0.0, abs(edge_ - 0.02)) * smoothstep(1.1, 0.6, along));
                    vec3 plate = mix(skin * vec3(1.08, 0.86, 0.90) + 0.02, skin * 0.85 + 0.16, max(0.5 * smoothstep(0.80, 0.55, length(vec2(side, along + 1.05))), smoothstep(0.72, 0.80, along + 0.12 * side * side)));
                    c = mix(c, plate, on);
                    gloss = mix(gloss, 0.55, on);
                }
            }
            return c;
        }

        /* Long hair falls from its parting: around tells the hairs apart, whichever way they run. */
        vec3 falling(vec3 hair, inout vec3 n) {
            vec3 f = (rest - head.xyz) / head.w;
            float on = clamp(f.z, -0.03, 0.06), off = f.x + 0.012;
            /* Beside the neck it looks forward: there they lie side by side. */
            float beside = max(0.088 - abs(off), 0.0) * smoothstep(-0.070, -0.040, f.z) * smoothstep(-0.04, -0.08, f.y);
            float around = sign(off) * (on + beside + 0.187 + 0.10 * atan(f.z - on, abs(off) + 0.001));
            float bundle = texture(texture3, vec2(around * 4.5, f.y * 0.8)).g, fine = texture(texture3, vec2(around * 8.0 + 0.3 * bundle, f.y * 0.4)).r,
                single = texture(texture3, vec2(around * 19.0 + 0.5 * bundle, f.y * 0.7 + 0.4)).r, strand = mix(fine, single, 0.4);
            n = normalize(n + (0.7 * (bundle - 0.5) + 0.25 * (strand - 0.5)) * cross(n, vec3(0, 1, 0)));
            hair *= mix(vec3(0.66, 0.59, 0.52), vec3(1.14, 1.12, 1.08), smoothstep(0.25, 0.75, bundle));
            /* Each hair mirrors the light a little higher or lower: together they show a soft band. */
            float band = (n.y - 0.50 + 0.5 * (strand - 0.5)) * 3.6, low = smoothstep(-0.22, 0.06, f.y);
            return hair * (0.46 + 0.22 * low + 0.62 * strand) + (hair * 0.9 + 0.012) * exp(-band * band) * (0.15 + 0.9 * strand);
        }

        vec3 strands(vec3 hair, inout vec3 n) {
            if (iris.w > 0.095) return falling(hair, n);
            vec3 f = rest - head.xyz;
            /* Tufts, and single hairs in them; over the crown they run to the back. */
            float up = smoothstep(0.45, 0.9, n.y), tall = f.y / max(head.w, 0.1);
            vec2 lies = mix(vec2(atan(f.x, f.z + 0.02) * 0.8, tall * 0.2), vec2(f.x / max(head.w, 0.1) * 6.0, f.z * 1.2), up);
            float strand = mix(texture(texture3, lies).r, texture(texture3, lies * vec2(3.1, 1.0) + 0.37).r, 0.45);
            n = normalize(n + 0.80 * (strand - 0.5) * mix(cross(n, vec3(0, 1, 0)), vec3(1, 0, 0), up));
            /* No two locks have the same tone. */
            hair *= mix(vec3(0.74, 0.70, 0.66), vec3(1.20, 1.17, 1.12), smoothstep(0.25, 0.75, texture(texture3, lies * vec2(0.9, 0.6) + 0.61).r));
            /* Light lies on it as a band; towards the neck it is darker. */
            float band = (n.y - 0.62) * 4.5, low = smoothstep(-0.10, 0.10, f.y / head.w);
            return hair * (0.42 + 0.25 * low + 0.68 * strand) + (hair * 1.1 + 0.012) * exp(-band * band) * (0.25 + 0.9 * strand);
        }

        /* Eyes, brows and mouth are painted by formula, so they are sharp at every distance and can blink and smile. */
        vec3 face(vec3 skin, inout float gloss, inout vec3 n) {
            vec3 hair = colours[1].rgb, f = (rest - head.xyz) / head.w;
            float side = abs(f.x), s = look.x;
            if (marked == 0) skin *= rosy(skin, f.y);
            vec3 c = skin, blood = skin * vec3(1.20, 0.62, 0.54);
            float front = smoothstep(0.030, 0.06, f.z);
            c = mix(c, blood, 0.50 * front * smoothstep(0.029, 0.004, length(vec2(side - 0.046, (f.y + 0.030) * 1.3))));
            c = mix(c, blood, 0.48 * front * smoothstep(0.018, 0.004, length(vec2(side, f.y + 0.026))));
            c = mix(c, blood, 0.60 * smoothstep(0.070, 0.080, side));
            float grows = smallBeard(f, side);
            if (look.w < 0.0 && look.w > -0.015) {
                float edge = -0.046 + max(side - 0.034, 0.0) * 0.30 + 0.062 * smoothstep(0.054, 0.072, side) * smoothstep(0.056, 0.024, f.z);
                float lips = length(vec2(f.x / 0.034, (f.y + 0.0590 - 6.0 * f.x * f.x) / 0.0150));
                grows = max(grows, 0.85 * smoothstep(edge + 0.017, edge + 0.001, f.y) * smoothstep(0.80, 1.15, lips) * smoothstep(-0.01, 0.02, f.z) * smoothstep(-0.125, -0.105, f.y));
            }
            if (grows > 0.0) {
                /* Light lies on the round of the chin; below it and under the lip hair is darker. */
                float hairs = sparse(vec2(f.x * 34.0, f.y * 7.0)), chin = (f.y + 0.086) / 0.011, lit = look.w < -0.015 ? exp(-chin * chin) * smoothstep(0.026, 0.004, side) : 0.0;
                vec3 beard = hair * (1.0 + 1.6 * hairs) + 0.012 * max(sparse(vec2(f.x * 21.0, f.y * 5.0)), 0.0) + (hair * 0.8 + 0.10 * skin) * lit * (0.6 + 1.8 * hairs);
                c = mix(c, mix(skin * 0.5, beard, 0.92), grows);
            }
            c *= chinShade(f);
            float grown = haired(f), root = rooted(f, grown);
            hairy = root;
            /* It stands off a little: its rim is round, and throws a soft shade on the skin beside it. */
            vec3 rim = rising(n, grown) * smoothstep(0.0045, 0.0005, grown);
            c *= mix(vec3(1.0), vec3(0.66, 0.52, 0.47), smoothstep(-0.0060, -0.0005, grown) * smoothstep(-0.065, -0.030, f.z));
            if (root > 0.0) {
                vec3 turned = normalize(n - 0.7 * step(dot(rim, rim), 4.0) * rim);
                c = mix(c, strands(hair, turned) * (1.0 - 0.15 * uv.x), root);
                n = normalize(mix(n, turned, root));
                gloss = mix(gloss, 0.1, root);
            }
            if (f.z < 0.04 || root >= 1.0) return c;

            /* Large eyes, told by few shapes: a lid, a white, a disc that is light below, and one spark. */
            vec2 e = vec2(side - 0.0335, f.y + 0.0010) / s;
            e.y -= e.x * traits.w;
            float across = min(abs(e.x) / 0.0188, 1.0), bow = sqrt(1.0 - across * across * across);
            float upper = mix(-0.0075, look.w > 0.0 ? 0.0102 : 0.0086, look.y) * bow - e.y, lower = e.y + 0.0088 * bow;
            c = mix(c, skin * vec3(0.74, 0.56, 0.50), 0.55 * smoothstep(0.0050, 0.0, abs(upper + 0.0040)) * smoothstep(1.0, 0.7, across));
            vec2 ball = (vec2(f.x - sign(f.x) * 0.0325, f.y + 0.0006) - mien.yz) / s;
            float away = length(ball);
            /* In a dark face they would glow by night. */
            vec3 inner = vec3(0.70, 0.69, 0.68) * (0.50 + 0.50 * smoothstep(0.04, 0.32, skin.r));
            vec3 disc = mix(iris.rgb * 0.55, iris.rgb * 2.1 + 0.03, smoothstep(0.004, -0.009, ball.y));
            disc = mix(disc, iris.rgb * 0.12, smoothstep(0.0094, 0.0112, away));
            inner = mix(inner, disc, inside((away - 0.0116) * 80));
            inner = mix(inner, vec3(0.004), inside((away - 0.0057) * 80));
            inner *= mix(0.42, 1.0, smoothstep(0.0, 0.0052, upper));
            inner = mix(inner, vec3(1.3), inside((length(ball - vec2(0.0036, 0.0044)) - 0.0025) * 80));
            float seen = inside(-min(upper, lower) * 80) * step(across, 0.999);
            c = mix(c, inner, seen);
            gloss = mix(gloss, 0.4, seen);
            float thick = (0.0012 + 0.0014 * smoothstep(-0.014, 0.018, e.x)) * (look.w > 0.0 ? 1.45 : 1.0);
            float lash = max(abs(upper + thick * 0.6) - thick, abs(e.x - 0.0006) - 0.0198);
            c = mix(c, mix(hair * 0.25, vec3(0.010, 0.007, 0.006), 0.7), inside(lash * 80));
            c = mix(c, skin * vec3(0.46, 0.26, 0.22), 0.55 * inside((abs(lower + 0.0003) - 0.0005) * 80) * step(across, 0.97));

            /* brows */
            vec2 b = vec2(side - 0.0345, f.y - 0.0245 - 0.008 * (s - 1.0));
            b.y -= 0.0030 - 13.0 * b.x * b.x + b.x * (0.20 * traits.z - 0.06);
            float ends = smoothstep(-0.0235, -0.016, b.x) * smoothstep(0.0230, 0.004, b.x);
            float brow = abs(b.y) - 0.0054 * traits.y * (0.25 + 0.75 * ends);
            c = mix(c, mix(browed(hair), skin * 0.3, 0.22), 0.94 * inside(max(brow, abs(b.x) - 0.0225) * 80));

            /* Grey hair comes with lines: from the nose past the mouth, under the eyes and over the brows. */
            float old = smoothstep(0.15, 0.30, hair.b);
            if (old > 0.0) {
                float fold = abs(side - 0.0175 - 0.62 * (-0.0270 - f.y)) + 0.004 * smoothstep(0.012, 0.018, abs(f.y + 0.0440));
                float bag = abs(e.y + 0.0175 - 14.0 * e.x * e.x) + 0.004 * smoothstep(0.010, 0.015, abs(e.x));
                float worry = abs(abs(f.y - 0.0535 + 5.0 * side * side) - 0.0042) + 0.004 * smoothstep(0.016, 0.030, side);
                c = mix(c, skin * vec3(0.58, 0.40, 0.35), old * max(0.60 * smoothstep(0.0022, 0.0004, fold),
                    0.45 * smoothstep(0.0020, 0.0003, min(bag, worry))));
            }

            /* A mouth is a line that smiles, with a hint of lips. */
            float wide = 0.0255 * traits.x, end = clamp(1.0 - side * side / (wide * wide), 0.0, 1.0);
            float open_ = 0.0225 * mien.x * sqrt(end);
            float y = f.y + 0.0605 - f.x * f.x * 15.0 * look.z - f.x * 0.05 - 0.2 * open_, lips = y > 0.0 ? y - 0.0050 * end : -y - 0.0078 * sqrt(end) - open_;
            vec3 lip = mix(skin * vec3(0.98, 0.60, 0.54), vec3(0.52, 0.060, 0.065), look.w) * (y > 0.0 ? 0.82 : 1.06);
            float on = smoothstep(0.0010, -0.0014, lips) * step(side, wide);
            c = mix(c, lip, (0.55 + 0.6 * look.w) * on);
            gloss = mix(gloss, 0.30, on);
            if (mien.x > 0.0) {
                vec3 within = mix(vec3(0.060, 0.008, 0.010), vec3(0.32, 0.060, 0.060), smoothstep(0.55, 0.95, -y / max(open_, 1e-4)));
                within = mix(within, vec3(0.66, 0.63, 0.59), inside((-y - 0.30 * open_) * 80) * inside((side - 0.72 * wide) * 80));
                c = mix(c, within, inside(max(max(y, -y - open_), side - 0.96 * wide) * 80));
            }
            float line = max(side - wide * 1.08, abs(y) - 0.0013 * (0.45 + 0.55 * end));
            return mix(c, skin * vec3(0.26, 0.09, 0.07), 0.92 * inside(line * 80));
        }

        #endif

        float stitch(float d, float along) { return inside((abs(d) - 0.0009) * 30) * step(0.35, fract(along * 160.0)); }
        float edge(float d) { return inside((abs(d) - 0.0012) * 30); }
        /* What is sewn on stands off a little, and throws a soft shade round it, most of all below. */
        float sewn(float d, float below) { return max(0.22 * edge(d), (below > 0.0 ? 0.46 : 0.20) * smoothstep(0.011, 0.0, d) * step(0.0, d)); }

        /* The print: 1 stripes in the colour of the trim, 2 checks, 3 denim, 4 camouflage, 5 knitted, 6 flowers, 7 tartan. */
        vec3 printed(vec3 c, int print, bool skirt) {
            vec3 other = colours[3].rgb;
            vec2 at = vec2(skirt ? atan(rest.x, rest.z) * 0.1768 : rest.x + rest.z * 0.6, rest.y); /* ten checks round a skirt */
            #ifdef GLIMPSED
            const float weave = 0.5;
            #else
            float weave = texture(texture3, vec2(rest.x + rest.z, rest.y * 0.6) * 13.0).r;
            #endif
            if (print == 1) return mix(c, other, inside((abs(fract(rest.y * 16) - 0.5) - 0.17) / 16));
            if (print == 2) return c * (0.42 + 0.38 * step(0.5, fract(at.y * 11)) + 0.38 * step(0.5, fract(at.x * 11)));
            if (print == 3) return c * (0.84 + 0.32 * weave);
            if (print == 4) {
                float a = texture(texture3, at * 2.2 + 0.3).g, b = texture(texture3, at * 3.1 + 0.7).g;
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
                return mix(c, other, inside(min(teeth, nose) * 60) * step(0.0, rest.z));
            }
            return c * (0.94 + 0.12 * weave);
        }

        /* 1 bolt, 2 star, 3 skull, 4 wave, 5 sun, 6 piston, 7 a broad stripe. Larger on the back; 8 more on the back alone. */
        vec3 emblem(vec3 c, int kind) {
            bool behind = rest.z < 0.0;
            if (kind > 7 && !behind) return c;
            kind %= 8;
            if (kind == 0) return c;
            vec3 ink = colours[3].rgb;
            vec2 p = vec2(rest.x, (rest.y / head.y - 0.745) * 1.65) / (behind && kind != 7 ? 0.130 : 0.095);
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

        /* Cloth folds where it is pressed together: at elbows, knees and hems. */
        vec3 folded(vec3 c, inout vec3 n) {
            vec2 p = vec2(abs(rest.x), rest.y) / head.y;
            /* No two legs or arms fold alike. */
            float own = hems.w + (rest.x > 0.0 ? 0.37 : 0.0), much = 0.25 + 0.75 * fract(own * 5.3), slant = fract(own * 3.1) - 0.5;
            float wander = sin(rest.x * 34.0 + rest.z * 27.0 + rest.y * 9.0 + own * 40.0), along, deep;
            if (part == 5) {
                float knee = (p.y - 0.285 - 0.05 * fract(own * 7.7)) / 0.045, hip = (p.y - 0.510) / 0.035, low = (rest.y - hems.z) / head.y;
                deep = 0.6 * much * exp(-knee * knee) * smoothstep(0.06, -0.05, rest.z) + (1.15 - much) * smoothstep(0.085, 0.0, low) + 0.6 * exp(-hip * hip);
                along = p.y + (p.y > 0.4 ? 0.55 * (abs(p.x) - 0.02) : 0.5 * rest.z / head.y + slant * rest.x);
            } else {
                float arm = dot(p - vec2(0.103, 0.838), vec2(0.62, -0.78)), elbow = (arm - 0.170) / 0.045, hem = (p.y - 0.605) / 0.045;
                bool sleeve = p.x > 0.115 + 0.35 * max(0.80 - p.y, 0.0);
                deep = sleeve ? (0.4 + 0.6 * much) * exp(-elbow * elbow) + 0.5 * smoothstep(0.230, 0.290, arm) : 0.55 * much * exp(-hem * hem);
                along = sleeve ? arm + 0.45 * rest.z / head.y : p.y + (0.25 + 0.5 * slant) * rest.x;
                /* Towards the arm the chest is drawn into slanting folds; what hangs below the hips falls in upright ones. */
                float pit = (p.y - 0.775 + 0.5 * (p.x - 0.085)) / 0.030;
                if (!sleeve) deep += 0.5 * exp(-pit * pit) * smoothstep(0.045, 0.090, p.x);
                if (!sleeve && p.y < 0.52) { deep = 0.8 * smoothstep(0.52, 0.40, p.y); along = 0.045 * atan(rest.x, rest.z); }
            }
            /* Round ridges between narrow valleys, each of which runs out somewhere. */
            float turn = (along + 0.004 * wander) * (135.0 + 40.0 * slant), wave = sin(turn);
            deep *= 0.15 + 0.85 * smoothstep(-0.5, 0.8, sin(floor(turn / 3.1416 + 0.5) * 2.39 + rest.x * 26.0 + rest.z * 21.0 + own * 9.0));
            if (part == 2) deep *= smoothstep(0.0, 0.012, abs(p.y - 0.52));
            float pale = smoothstep(0.22, 0.50, c.g);
            float steep = (1.0 + 0.5 * pale) * deep * cos(turn) * clamp(wave * 6.0, -1.0, 1.0) * 0.75;
            /* The slope is exact at each point; only the way along the cloth comes from its neighbours. */
            vec3 slope = rising(n, along);
            n = normalize(n - steep * step(dot(slope, slope), 4.0) * slope); /* Where arm and chest meet in the picture it would be endless. */
            return c * (1.0 - (0.34 + 0.20 * pale) * deep * smoothstep(0.55, 0.0, abs(wave)));
        }

        /* Seams, pockets and buttons, placed by how high the middle of the head stands. Cuts: 1 buttons, 2 a zip, 3 a hood's pocket and strings. */
        vec3 cloth(vec3 c, float pattern, inout vec3 n) {
            int cut = int(pattern) / 32 % 8;
            c = printed(c, int(pattern) % 32, part == 5 && cut == 4);
            if (part == 2) c = emblem(c, int(pattern) / 256);
            #ifdef GLIMPSED
            return c;
            #endif
            if (part == 7) {
                /* Laces */
                vec2 foot = vec2(abs(abs(rest.x) / head.y - 0.0565), rest.z / head.y);
                float lace = 0.0016 - abs(fract(foot.y * 95.0 + foot.x * 12.0) - 0.5) / 95.0;
                lace = max(max(lace, rest.y / head.y - 0.060), max(foot.x - 0.0125, abs(foot.y - 0.040) - 0.022));
                return mix(c, c.g > 0.3 ? c * 0.45 : max(c.r, max(c.g, c.b)) < 0.18 ? c * 2.2 + 0.02 : vec3(0.62), inside(lace * 60.0));
            }
            if (part == 5 && cut == 4) return c;
            if (part == 2 || part == 5) {
                c = folded(c, n);
                /* Hems are turned over and sewn; what is knitted ends in ribs. */
                float arm = hems.y - dot(vec2(abs(rest.x), rest.y), vec2(0.6222, -0.7828)), low = rest.y - (part == 5 ? hems.z : hems.x);
                bool sleeve = part == 2 && arm < 0.06 && abs(rest.x) > 0.17 * head.y;
                float off = sleeve ? arm : low;
                if (cut == 3 || part == 2 && int(pattern) % 32 == 5) {
                    float rib = sin((sleeve ? rest.z : atan(rest.x, rest.z) * 0.15) * 900.0);
                    c *= 1.0 - step(off, 0.052) * (0.13 + 0.13 * rib) - 0.35 * edge(off - 0.052);
                }
                else c *= 1.0 - 0.34 * edge(off - 0.020) - 0.20 * smoothstep(0.010, 0.0, off - 0.020) * step(0.020, off);
            }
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
                    dark = max(dark, sewn(patch_, -back.y));
                }
                dark = max(dark, 0.30 * edge(rest.z - 0.004) * step(0.075, side));
                if (rest.z > 0.0 && hems.z < 0.1 * head.y) {
                    /* Pressed trousers have a crease, one side of which lies in the shade. Denim is worn pale over thigh and knee. */
                    float off = side - 0.0575 * head.y, press = off / 0.011, worn = off / 0.042;
                    vec2 pale = (y - vec2(0.415, 0.285)) / vec2(0.065, 0.035);
                    if (int(pattern) % 32 != 3) c *= 1.0 - 0.42 * sign(rest.x) * press * exp(-press * press) * smoothstep(0.50, 0.42, y);
                    else c = mix(c, c * 1.30 + 0.012, exp(-worn * worn) * (0.75 * exp(-pale.x * pale.x) + 0.65 * exp(-pale.y * pale.y)));
                }
            }
            if (part == 2) {
                float mid = step(0.0, rest.z);
                /* The yoke over the shoulder blades. */
                dark = max(dark, 0.32 * edge((y - 0.812) * 1.65) * step(side, 0.150) * (1.0 - mid));
                if (cut == 1) {
                    dark = max(dark, 0.35 * edge(rest.x - 0.014) * mid);
                    vec2 button = vec2(rest.x, (fract(y * 22.0) - 0.5) / 22.0 * 1.65);
                    float round_ = inside((length(button) - 0.0052) * 30) * mid;
                    c = mix(c, mix(c, vec3(0.7), 0.65), round_);
                    dark = max(dark, 0.5 * edge(length(button) - 0.0055) * mid);
                    vec2 chest = vec2(rest.x + 0.082, (y - 0.765) * 1.65);
                    dark = max(dark, sewn(max(abs(chest.x) - 0.036, abs(chest.y) - 0.040 + 0.2 * abs(chest.x)), -chest.y) * mid);
                }
                if (cut == 2) {
                    float teeth = inside((side - 0.0045) * 30) * mid;
                    c = mix(c, vec3(0.42) * (0.5 + 0.5 * step(0.5, fract(rest.y * 210.0))), teeth);
                    dark = max(dark, 0.4 * edge(side - 0.011) * mid);
                    vec2 hand = vec2(side - 0.095, (y - 0.625) * 1.65);
                    dark = max(dark, 0.5 * edge(hand.x + hand.y * 0.35) * step(abs(hand.y), 0.065) * mid);
                }
                /* What is open in front has pockets with flaps, and one on the chest. */
                if (cut == 0 && int(pattern) / 256 > 7) {
                    vec2 hand = vec2(side - 0.098, (y - 0.632) * 1.65), chest = vec2(rest.x + 0.112, (y - 0.742) * 1.65 + 0.12 * (rest.x + 0.112));
                    dark = max(dark, sewn(max(abs(hand.x) - 0.040, abs(hand.y) - 0.014), -hand.y) * mid);
                    dark = max(dark, sewn(max(abs(chest.x) - 0.026, abs(chest.y) - 0.0060), -chest.y) * mid);
                }
                if (cut == 3) {
                    vec2 pouch = vec2(side, (y - 0.625) * 1.65);
                    float shape = max(max(side - 0.115, abs(pouch.y) - 0.062), side * 0.8 + pouch.y - 0.098);
                    dark = max(dark, sewn(shape, -pouch.y) * mid);
                    /* Two strings with a knot each, which throw a little shade. */
                    vec2 string = vec2(side - 0.030 - 0.05 * (0.84 - y), (max(y - 0.868, 0.762 - y)) * 1.65);
                    float hangs = min(length(max(vec2(abs(string.x), string.y), 0.0)) - 0.0042, length(vec2(string.x, (y - 0.762) * 1.1)) - 0.0058);
                    c = mix(c, colours[3].rgb, inside(hangs * 30.0) * mid);
                    dark = max(dark, 0.45 * smoothstep(0.0065, 0.0, hangs) * step(0.0, hangs) * mid);
                }
                dark = max(dark, 0.28 * edge(rest.z + 0.006) * step(0.10, side) * step(side, 0.19) * step(y, 0.74));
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
        /* Round patches, others on each kind. A picture drawn so large would show its corners. */
        float blots(vec3 p) {
            float own = 4.4 + 2.0 * (coat.y - 1.38), y = p.y + 0.13 * sin(9.0 * p.z + own) + 0.05 * sin(21.0 * p.z + 8.0 * p.y) + 0.6 * p.x,
                z = p.z + 0.12 * sin(8.0 * p.y + 1.3 + own) + 0.05 * sin(19.0 * p.y - 9.0 * p.z) - 0.5 * p.x;
            return sin(5.3 * z + own + 0.8) + 0.8 * sin(4.6 * y + 2.2 * z + own);
        }

        /* Hair lies in short strokes along the body and down the legs, dark at their roots, and in tufts that each throw the light another way. */
        float tuft = 0.5, hair = 0.5, crisp = 0.0;
        void comb() {
            vec3 p = rest / coat.y, looks = abs(cross(dFdx(rest), dFdy(rest)));
            vec2 lies = p.y < 0.55 || looks.z > max(looks.x, looks.y) ? vec2(looks.x > looks.z ? p.z : p.x, p.y)
                : looks.y > looks.x ? p.xz : vec2(p.y + 0.35 * p.z, p.z - 0.35 * p.y);
            lies *= max(coat.y / 0.6, 1.0); /* No hair of a horse is longer than that of a dog. */
            tuft = texture(texture3, lies * vec2(2.6, 0.8)).r;
            /* On head and legs it is short: long strokes would show no more than a smooth skin there. */
            crisp = coat.z > 0.75 ? max(smoothstep(0.60, 0.42, p.y), smoothstep(0.46, 0.34, length(p - muzzle / coat.y))) : 0.0;
            hair = mix(texture(texture3, lies * vec2(4.2, 0.6) + 0.05 * tuft).r, texture(texture3, lies * vec2(9.0, coat.z > 0.75 ? 2.6 : 1.3) + 0.4).r, 0.45 + 0.40 * crisp);
        }
        float lock() { return clamp(0.5 + (0.5 + 0.5 * coat.z) * (0.3 * (tuft - 0.5) + (1.7 + 0.5 * crisp) * (hair - 0.5)), 0.0, 1.0); }
        vec3 brushed(vec3 n) { return normalize(n + 1.3 * (lock() - 0.5) * vec3(0.3, 1.0, 0.6)); }

        /* A dog has a hood, and a cloak from the back over croup and thighs onto the tail: a patch that ended at a joint would take it apart. */
        vec3 piebald(vec3 p, vec3 first, vec3 second, float white, vec3 n) {
            vec2 nose = muzzle.zy / coat.y, side = p.zy, croup = vec2(0.41 - nose.x, 0.92), head = side - nose + vec2(0.293, -0.073);
            float wild = 0.030 * sin(13.0 * p.z + 5.0 * p.y + 9.0 * coat.y + 6.0 * p.x) + 0.022 * sin(24.0 * p.y - 17.0 * p.z)
                + 0.10 * (hair - 0.5) + 0.05 * (tuft - 0.5);
            vec2 back = vec2(0.9 * coat.y + 0.02, 0.06);
            float t = clamp(dot(side - croup, back) / dot(back, back), -0.28, 1.0);
            float cloak = length(side - croup - t * back) - mix(0.30, 0.19, t);
            float hood = -dot(head, vec2(0.33, 0.944)) - 0.29;
            float dark = smoothstep(0.025, -0.025, min(cloak, hood) + wild) * (1.0 - white);
            float low = smoothstep(0.70, 0.45, p.y);
            first *= mix(vec3(1.0), vec3(0.80, 0.75, 0.68), low * (0.35 + 0.65 * smoothstep(0.3, -0.6, n.z)));
            return mix(first, second, dark);
        }

        vec3 fur(vec3 first, vec3 n) {
            vec3 p = rest / coat.y, second = colours[15].rgb;
            /* Bellies are in the shade of the body, and hair hides some of the light from itself. */
            vec3 hairs = (0.42 + 0.88 * lock()) * mix(vec3(1.10, 0.98, 0.84), vec3(1.0), lock()) * mix(0.52, 1.0, smoothstep(-0.9, 0.2, n.y)) * mix(0.72, 1.0, smoothstep(0.0, 0.24, p.y));
            /* Little light falls between legs, and the roots of white hair are a warm grey. */
            hairs *= mix(vec3(1.0), mix(vec3(0.58, 0.51, 0.44), vec3(1.0), smoothstep(0.25, 0.60, lock())), crisp * smoothstep(0.2, 0.6, first.g))
                * (coat.z > 0.75 ? mix(1.0, 0.66, smoothstep(0.62, 0.50, p.y) * smoothstep(0.125, 0.070, abs(p.x))) : 1.0);
            float paw = smoothstep(0.26, 0.10, p.y + 0.05 * grain(p.xz * 9.0));
            if (coat.x > 3.5) return first * (0.62 + 0.60 * grain(p.zy * 30.0 + p.x * 21.0)) * mix(0.6, 1.0, smoothstep(-0.9, 0.1, n.y));
            if (coat.x > 2.5)
                return mix(first, second, smoothstep(0.80, 0.58,
                p.y + 0.10 * (grain(p.zy * 7.0) - 0.5) + 0.10 * smoothstep(0.4, 0.0, abs(p.z)) - 0.9 * (coat.z - 0.5) * smoothstep(0.42, 0.16, length(p - muzzle / coat.y)))) * hairs;
            if (coat.x > 1.5) {
                /* Broad over the back, they end in points on the flanks. */
                float bands = sin(p.z * 40.0 + 11.0 * grain(p.yz * 5.0) + abs(p.x) * 7.0) * 0.5 + 0.5 + 0.3 * (hair - 0.5), thin = mix(1.0, 0.42, smoothstep(0.50, 0.98, p.y));
                vec3 c = mix(first, first * vec3(0.42, 0.34, 0.28), smoothstep(thin, thin + 0.3, bands) * 0.85);
                float snout = smoothstep(0.125, 0.085, length((rest - muzzle) / coat.y * vec3(1.0, 1.1, 0.8)));
                return mix(c, second, max(max(paw, snout), smoothstep(0.0, -0.4, n.y) * smoothstep(0.8, 0.5, p.y))) * hairs;
            }
            if (coat.x < 0.5) return first * hairs;
            float blaze = smoothstep(0.13, 0.10, length((rest - muzzle) / coat.y * vec3(1.9, 0.9, 0.55)));
            if (coat.z > 0.75) return piebald(p, first, second, max(paw, blaze), n) * hairs;
            float spots = blots(p) + 0.5 * (hair - 0.5);
            return mix(first, second, smoothstep(0.30, 0.37, spots) * (1.0 - max(paw, blaze))) * hairs;
        }
        #endif

        """;
}
