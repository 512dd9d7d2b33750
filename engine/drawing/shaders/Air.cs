namespace Quarv.Engine;

public static partial class Shaders
{
    const string DepthReading = """
        uniform sampler2D depth;
        uniform vec4 lens; // near and far plane, half the picture at a metre; a negative plane means no perspective
        float away(float d) { return lens.x < 0.0 ? -lens.x + d * (lens.y + lens.x) : lens.x * lens.y / (lens.y - d * (lens.y - lens.x)); }

        """;

    /// <summary>Smoke, sparks and the shine of lamps: small sheets that turn to the eye, each told in four vectors.</summary>
    public const string AirCorners = """
        #version 330
        in vec3 vertexPosition;
        layout(location = 9) in mat4 bit; // place and size; colour; way and turn; picture, softness, how much it adds, how far it takes light
        uniform mat4 mvp; uniform vec3 right, up;
        out vec2 uv; out vec4 tint; flat out vec4 how; flat out vec2 sunward; flat out vec3 sunny;
        vec3 place; const float above = 1.5;

        """ + Lighting + DepthReading + """
        // A lamp is seen or not as a whole, so that its shine is never cut by what stands before it.
        float seen(vec4 middle) {
            #ifdef PLAIN
            return 1.0;
            #else
            if (lens.y <= 0.0) return 1.0;
            vec3 p = middle.xyz / middle.w * 0.5 + 0.5;
            if (middle.w < 0.1 || any(greaterThan(abs(p.xy - 0.5), vec2(0.5)))) return 0.0;
            vec2 by = clamp(0.06 / lens.zw / middle.w, vec2(0.0008), vec2(0.01));
            float own = middle.w * 0.985 - 0.25, sum = 0.0;
            for (int i = 0; i < 5; i++) {
                vec2 at = p.xy + by * (i == 4 ? vec2(0.0) : vec2(i & 1, i >> 1) * 2.0 - 1.0);
                sum += step(own, away(textureLod(depth, at, 0.0).r));
            }
            return sum / 5.0;
            #endif
        }

        void main() {
            how = bit[3]; sunny = vec3(1.0); uv = vertexPosition.xy; place = bit[0].xyz;
            vec3 along = bit[2].xyz, side, high;
            float size = bit[0].w, s = sin(bit[2].w), c = cos(bit[2].w);
            if (dot(along, along) > 0.0) {
                side = normalize(cross(along, bit[2].w > 0.5 ? vec3(0.0, -1.0, 0.0) : place - eye) + right * 1e-5) * size; /* What lies is flat on the road. */
                high = along + normalize(along) * size;
            } else {
                side = (right * c + up * s) * size;
                high = (up * c - right * s) * size;
            }
            gl_Position = mvp * vec4(place + side * uv.x + high * uv.y, 1.0);
            tint = bit[1];
            if (how.w < 0.0) {
                // A street lamp that the road draws out: it stands as far off and as high over the eye as these numbers tell.
                vec4 lamp = mvp * vec4(eye.x + how.y * normalize(place.xz - eye.xz).x, eye.y - 1.0 - how.w, eye.z + how.y * normalize(place.xz - eye.xz).y, 1.0);
                if (lamp.y < lamp.w) tint.a *= seen(lamp);
                how.yw = vec2(0.03, 0.0);
            }
            if (how.y < 0.0) tint.a *= seen(mvp * vec4(place, 1.0));
            vec3 light = linear(tint.rgb);
            sunward = vec2(0.0);
            if (how.w > 0.0) {
                float shone = sunshine(vec3(0.0, 1.0, 0.0));
                vec4 lamps = fromAbove(place.xz);
                whiteness = 1.0; // Or dust in the beams would be one white glare.
                vec3 ambient = mix(groundLight, skyLight, 0.65) * 1.1, near = lamps.rgb * lamps.rgb * 1.4 * powers.x + moving(vec3(0.0)) * 0.8;
                if (how.y > 0.1) {
                    // By night mist is grey, and where no lamp reaches it one hardly sees it.
                    float night = smoothstep(0.6, 1.4, powers.x), red = 1.0 - how.w;
                    ambient = mix(ambient, vec3(dot(ambient, vec3(0.3, 0.5, 0.2))) * 0.8, night);
                    tint.a *= mix(1.0, 0.6 + 0.4 * smoothstep(0.0, 0.5, max(near.r, near.b) + 0.3 * red), night);
                    near += vec3(0.26, 0.02, 0.012) * red * (0.4 + 0.6 * night) / powers.z;
                }
                vec3 falls = ambient + sunLight * max(0.42, 0.8 * sun.y) * shone;
                // Smoke is white: it throws the light of the whole sky about, not only the red of an evening or of one lamp.
                bool smoke = how.x < 4.0 && fract(how.x) > 0.0 || how.x > 19.5;
                if (smoke) {
                    falls = mix(falls, vec3(dot(falls, vec3(0.3, 0.5, 0.2))) * vec3(1.12, 1.09, 1.06), 0.6);
                    falls *= mix(0.74, 1.0, smoothstep(0.15, 0.5, sun.y)); // Before a low sun it is no brighter than the walls around.
                    near = mix(near, vec3(dot(near, vec3(0.3, 0.5, 0.2))), 0.55) + vec3(0.16, 0.012, 0.006) * (1.0 - how.w) / powers.z;
                }
                // Snow in the air is as white as that on the ground, and by day as cool: pictures are graded warm.
                if ((how.x <= 4.0 || how.x > 7.5 && how.x < 11.5) && fract(how.x) == 0.0 && how.z == 0.0) light *= mix(vec3(1.0), mix(vec3(1.7), vec3(1.84, 1.86, 3.5), smoothstep(1.2, 0.9, powers.x)), SNOW);
                light *= falls + near;
                // In the shadow of houses, too, one side has the lighter sky.
                sunny = mix(vec3(1.0), sunLight / max(max(sunLight.r, sunLight.g), max(sunLight.b, 0.001)), 0.4 - 0.3 * shone);
                vec3 towards = sun * (0.25 + 0.3 * shone) + up * (smoke ? 0.42 : 0.25);
                sunward = vec2(dot(towards, side), dot(towards, high)) / vec2(length(side), length(high));
                tint.rgb = hazed(toned(light));
            }
        }
        """;

    public const string Air = """
        #version 330
        in vec2 uv; in vec4 tint; flat in vec4 how; flat in vec2 sunward; flat in vec3 sunny;
        uniform sampler2D texture0;
        uniform vec4 clear[5]; // from the eye into a box that clouds leave to be seen: each of its axes, 1 at its sides; then its size and its wheels, 1 as large as a tyre
        out vec4 result;

        """ + DepthReading + """
        void main() {
            vec2 cell = vec2(mod(floor(how.x), 4.0), floor(how.x / 4.0)), at = uv * vec2(0.49, -0.49) + 0.5;
            vec4 puff = texture(texture0, (cell + at) / vec2(4.0, 6.0));
            bool heap = how.x > 19.5;
            float gone = fract(how.x), smoke = float(heap || how.x < 7.5);
            float cover = puff.a * tint.a * (heap ? smoothstep(1.35 * gone - 0.42, 0.95 * gone + 0.36, puff.b) : clamp(1.0 - gone * 3.0 * (0.75 - puff.b), 0.0, 1.0));
            #ifndef PLAIN
            if (how.y > 0.0 && lens.y > 0.0) {
                float behind = away(texelFetch(depth, ivec2(gl_FragCoord.xy), 0).r);
                // Thick smoke wells up from the ground: it reaches a little through it, or every kerb and painted line would cut it into strips.
                float room = (behind - away(gl_FragCoord.z)) / how.y;
                cover *= clamp(room + (heap ? 0.9 : 0.0), 0.0, 1.0);
                if (heap) cover = mix(cover, 1.0 - pow(1.0 - min(cover, 1.0), 2.4), smoothstep(4.0, 1.0, room) * smoothstep(0.04, 0.2, gone) * smoothstep(0.7, 0.35, gone));
                if (how.y > 0.1 && clear[0].w + clear[1].w + clear[2].w != 0.0) {
                    vec4 at = vec4((gl_FragCoord.xy / vec2(textureSize(depth, 0)) * 2.0 - 1.0) * lens.zw * behind, behind, 1.0);
                    vec3 within = vec3(dot(clear[0], at), dot(clear[1], at), dot(clear[2], at));
                    // The road below a car is no part of it, and its sides end softly.
                    float low = smoothstep(-0.88 + 0.2 * smoke, -0.96 + 0.1 * smoke, within.y),
                        out_ = smoothstep(0.92, 1.0, max(max(abs(within.x), abs(within.z)), within.y)) + low * (1.0 - smoke);
                    // Smoke leaves the tyres black, and the dark road that they stand on, or the car would float.
                    float beside = smoothstep(0.0, 1.0, length(max(abs(within.xz) - vec2(0.60, 0.40), 0.0) / vec2(0.60, 0.70)));
                    out_ = mix(out_, mix(out_, beside, low), smoke);
                    // It rolls over the lower corners of the tail, and only there. From beside the car these stay whole: the wheel would seem to stand without them.
                    float side = smoothstep(1.0, 2.0, abs(clear[0].w)),
                        corner = smoothstep(0.4, 0.9, abs(within.x)) * smoothstep(0.35, -0.5, within.y) * smoothstep(-0.3, -0.6, within.z);
                    out_ = max(out_, 0.12 * corner * smoke * (1.0 - side));
                    // There one sees how it wells up where the tyre turns on the road, and rolls out below the tail, whose underside goes softly into it.
                    float under = smoothstep(-0.64, -0.84, within.y) * smoothstep(0.84, 0.70, abs(within.x)); // Higher up it would whiten the bumper between clean wheels.
                    out_ = max(out_, smoke * max(low, under) * smoothstep(-0.40, -0.62, within.z) * step(1.0, abs(clear[0].w)));
                    cover *= mix(0.025 - 0.021 * smoke, 1.0, min(out_, 1.0));
                    // It begins behind and below the tyres: through smoke, rims would seem to stand without them.
                    vec3 wheel = within * clear[3].xyz;
                    vec2 off = vec2(wheel.y - clear[4].x, abs(wheel.z - clear[4].y) - clear[4].z);
                    // From beside the car, the far wheels stay in it, and the near ones come out of it with their outer sides.
                    float aside = abs(wheel.x) - clear[3].w;
                    // The bumper round them comes out of it softly; the road beside them does not.
                    float body = smoothstep(-0.92, -0.5, off.x);
                    cover *= 1.0 - 0.9 * smoke * smoothstep(1.08 + 0.92 * body, 1.01, length(off)) * smoothstep(0.12 + 0.6 * body, 0.04 + 0.4 * body, aside) * smoothstep(-1.0, -0.8 + 0.7 * side, aside)
                        * (1.0 - side * step(wheel.x * clear[0].w, 0.0));
                    // What hangs behind the side windows is seen through their dark glass.
                    vec3 from = vec3(clear[0].w, clear[1].w, clear[2].w);
                    float pane = (0.8 * sign(from.x) - from.x) / (within.x - from.x);
                    vec3 through = mix(from, within, pane);
                    float high = 0.95 - 1.5 * max(-through.z - 0.3, 0.0);
                    if (abs(from.x) > 1.0 && pane > 0.0 && pane < 1.0)
                        cover *= 1.0 - 0.85 * smoke * smoothstep(0.0, 0.15, through.y) * smoothstep(high, high - 0.1, through.y) * smoothstep(0.7, 0.5, through.z);
                    // What else stands near by stays solid, too: under a thin veil a parked car would seem to dissolve. Only smoke hides it.
                    cover *= 1.0 - 0.85 * (1.0 - smoke) * smoothstep(-0.80, -0.50, within.y) * smoothstep(24.0, 14.0, behind);
                }
            }
            #endif
            float lit = dot(puff.rg * 2.0 - 1.0, sunward) * 1.5 + (puff.b - 0.5) * 0.6;
            // Fresh puffs are small: with all their lumps they would look like stones.
            if (how.x < 4.0) lit *= 0.5 + 0.25 * smoothstep(0.0, 0.04, fract(how.x));
            vec3 c = tint.rgb * max(1.0 + how.w * lit, 0.25) * mix(vec3(1.0), sunny, clamp(0.3 + lit, 0.0, 1.0) * how.w);
            if (heap) {
                // Light goes far into smoke: each puff is bright above and blue-grey below as a whole, its lumps only hint at their form.
                float bright = clamp(0.5 + 0.75 * dot(puff.rg * 2.0 - 1.0, sunward) + 0.42 * dot(uv, sunward), 0.0, 1.0);
                // Fresh ones are small: so dark, they would look like stones.
                float old = smoothstep(0.05, 0.4, gone);
                c = tint.rgb * mix(mix(vec3(0.80, 0.82, 0.86), vec3(0.52, 0.56, 0.64), old), vec3(1.12 + 0.1 * old), bright);
                // Coloured smoke, too, is nearly white where the light falls on it.
                c = mix(c, vec3(max(c.r, max(c.g, c.b))), 0.12 + 0.4 * bright);
            }
            // Bright clouds keep their form, too.
            c -= how.w * 0.6 * max(c - 0.8, 0.0);
            result = vec4(c * cover, cover * (1.0 - how.z));
        }
        """;

    public const string SpriteCorners = """
        #version 330
        in vec3 vertexPosition;
        uniform mat4 mvp; uniform vec3 middle, side, high; uniform vec4 part;
        out vec2 uv;
        void main() { uv = (vertexPosition.xy * vec2(0.5, -0.5) + 0.5) * part.zw + part.xy;
            gl_Position = mvp * vec4(middle + side * vertexPosition.x + high * vertexPosition.y, 1.0); }
        """;

    public const string Sprite = """
        #version 330
        in vec2 uv;
        uniform sampler2D texture0; uniform vec4 colour;
        out vec4 result;
        void main() { result = texture(texture0, uv) * colour; }
        """;
}
