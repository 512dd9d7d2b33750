namespace Quarv.Engine;

/// <summary>What happens to a picture after the world is drawn.</summary>
public static partial class Shaders
{
    public const string SheetCorners = """
        #version 330
        in vec3 vertexPosition;
        out vec2 at;
        void main() { at = vertexPosition.xy * 0.5 + 0.5; gl_Position = vec4(vertexPosition.xy, 0.0, 1.0); }
        """;

    const string Sheet = """
        #version 330
        in vec2 at;
        uniform sampler2D texture0;
        uniform vec2 point; // size of one point of texture0
        out vec4 result;

        """;

    const string Grade = """
        uniform sampler2D texture2; // 16 squares, one for each level of blue
        vec3 grade(vec3 c) {
            #ifdef GRADED
            c = clamp(c, 0.0, 1.0) * 15.0;
            float left = min(floor(c.b), 14.0);
            vec2 within = (c.rg + 0.5) / 16.0;
            within.x = (left + within.x) / 16.0;
            c = mix(textureLod(texture2, within, 0.0).rgb, textureLod(texture2, within + vec2(1.0 / 16.0, 0.0), 0.0).rgb, c.b - left);
            #endif
            return c;
        }

        """;

    /// <summary>In place of how far it outshines white, a picture tells by this what carries the shade of its corners by itself.</summary>
    const string Unshaded = """
        #define UNSHADED (3.0 / 255.0)

        """;

    /// <summary>How much of the light from all round the nearest walls, kerbs and wheels take away.</summary>
    public const string Occlusion = Sheet + DepthReading + Unshaded + """
        uniform float strength, snow;
        uniform vec4 high; // tells how far over the street a place lies
        vec3 found(vec2 at, float z) { return vec3((at * 2.0 - 1.0) * lens.zw * z, z); }
        vec3 placeAt(vec2 at) {
            vec2 size = vec2(textureSize(depth, 0));
            at = (floor(at * size) + 0.5) / size;
            return found(at, away(textureLod(depth, at, 0.0).r));
        }
        void main() {
            vec3 p = placeAt(at);
            float z = min(p.z / 200.0, 0.999) * 255.0;
            result = vec4(1.0, floor(z) / 255.0, fract(z), 1.0);
            // Ledges and railings overhead are too thin for this: it would lie round them like soot.
            float low = smoothstep(4.0, 3.0, dot(high, vec4(p, 1.0)));
            // Hands at the wheel have shade of their own: this one would be dirt on their skin.
            float shaded = strength * smoothstep(120.0, 70.0, p.z) * smoothstep(0.52, 0.82, p.z) * low;
            if (shaded == 0.0) return;
            // In the hollows of a face it would be dirt: heads carry the shade that suits them.
            if (p.z < 30.0 && abs(texelFetch(texture0, ivec2(at * vec2(textureSize(texture0, 0))), 0).a - UNSHADED) < 0.002) return;
            // Near by, folds and fingers matter; farther off, doors and kerbs.
            float reach = clamp(p.z * 0.09, 0.25, 1.1);
            // A wider look keeps the single triangles of round things from showing.
            vec2 by = point * mix(2.5, 1.0, smoothstep(2.0, 12.0, p.z));
            vec3 r = placeAt(at + vec2(by.x, 0)) - p, l = p - placeAt(at - vec2(by.x, 0));
            vec3 u = placeAt(at + vec2(0, by.y)) - p, d = p - placeAt(at - vec2(0, by.y));
            vec3 n = normalize(cross(abs(u.z) < abs(d.z) ? u : d, abs(r.z) < abs(l.z) ? r : l));
            // A frame or a seam on a wall throws next to no shade: from some metres it would look like soot.
            float wall = dot(high.xyz, high.xyz) > 0.5 ? smoothstep(0.3, 0.1, abs(dot(n, high.xyz))) * smoothstep(2.0, 3.5, p.z) : 0.0;
            // Sixteen turns, one for each point of a square of four by four, which the next pass averages.
            ivec2 cell = ivec2(gl_FragCoord.xy) & 3;
            float turn = 0.3926991 * float((cell.x + cell.y * 4) * 7 & 15), sum = 0.0;
            vec2 wide = min(reach / lens.zw / p.z * 0.5, vec2(0.12));
            for (int i = 0; i < 13; i++) {
                float part = (float(i) + 0.5) / 13.0, angle = turn + float(i) * 3.3828;
                part *= 0.35 + 0.65 * part;
                vec3 v = placeAt(at + vec2(cos(angle), sin(angle)) * part * wide) - p;
                float far = dot(v, v), near = max(reach * reach - far, 0.0), out_ = dot(v, n);
                sum += near * near * near * max((out_ - 0.03 * reach - 0.002 * p.z) / (far + 0.01 * reach), 0.0) * mix(1.0, smoothstep(0.05, 0.17, out_), wall);
            }
            result.r = clamp(1.0 - sum * 2.0 * reach / (13.0 * pow(reach, 6.0)), 0.3, 1.0);
            // In its own corners snow is nearly as bright as elsewhere: it throws light from side to side.
            if (snow > 0.0) result.r = mix(result.r, 1.0, 0.7 * snow * smoothstep(0.34, 0.62, dot(textureLod(texture0, at, 0.0).rgb, vec3(0.3, 0.5, 0.2))));
            result.r = mix(1.0, result.r, shaded);
        }
        """;

    /// <summary>Averages the squares of four by four, but not over the edges of things.</summary>
    public const string OcclusionSmooth = Sheet + """
        void main() {
            ivec2 here = ivec2(gl_FragCoord.xy), last = textureSize(texture0, 0) - 1;
            vec3 own = texelFetch(texture0, here, 0).rgb;
            float z = own.g + own.b / 255.0, sum = 0.0, all = 0.0;
            for (int y = -2; y < 2; y++) for (int x = -2; x < 2; x++) {
                vec3 o = texelFetch(texture0, clamp(here + ivec2(x, y), ivec2(0), last), 0).rgb;
                float same = max(0.0, 1.0 - abs(o.g + o.b / 255.0 - z) / (0.0012 + 0.05 * z)) + 1e-4;
                sum += o.r * same; all += same;
            }
            result = vec4(sum / all, own.gb, 1.0);
        }
        """;

    /// <summary>Laid over the colours: of the four nearest, those at the same depth.</summary>
    public const string OcclusionLaid = Sheet + DepthReading + """
        void main() {
            float z = min(away(textureLod(depth, at, 0.0).r) / 200.0, 0.999), sum = 0.0, all = 0.0;
            vec2 spot = at / point - 0.5, part = fract(spot);
            ivec2 first = ivec2(floor(spot)), last = textureSize(texture0, 0) - 1;
            for (int i = 0; i < 4; i++) {
                ivec2 by = ivec2(i & 1, i >> 1);
                vec3 o = texelFetch(texture0, clamp(first + by, ivec2(0), last), 0).rgb;
                vec2 near = mix(1.0 - part, part, vec2(by));
                float same = (max(0.0, 1.0 - abs(o.g + o.b / 255.0 - z) / (0.0008 + 0.03 * z)) + 1e-3) * (near.x * near.y + 1e-3);
                sum += o.r * same; all += same;
            }
            result = vec4(vec3(sum / all), 1.0);
        }
        """;

    /// <summary>What outshines white, made four times smaller.</summary>
    public const string Brightest = Sheet + """
        void main() {
            vec3 sum = vec3(0.0);
            for (int i = 0; i < 4; i++) {
                vec4 c = textureLod(texture0, at + (vec2(i & 1, i >> 1) * 2.0 - 1.0) * point, 0.0);
                sum += c.rgb * c.a;
            }
            result = vec4(sum * 0.5, 1.0);
        }
        """;

    public const string Smaller = Sheet + """
        void main() {
            vec3 sum = vec3(0.0);
            for (int i = 0; i < 4; i++) sum += texture(texture0, at + (vec2(i & 1, i >> 1) * 2.0 - 1.0) * point).rgb;
            result = vec4(sum * 0.25, 1.0);
        }
        """;

    public const string Larger = Sheet + """
        void main() {
            vec3 sum = texture(texture0, at).rgb * 4.0;
            for (int i = 0; i < 4; i++) {
                vec2 by = (vec2(i & 1, i >> 1) * 2.0 - 1.0) * point;
                sum += texture(texture0, at + by).rgb + 2.0 * texture(texture0, at + (i < 2 ? vec2(by.x, 0.0) : vec2(0.0, by.x))).rgb;
            }
            result = vec4(sum / 16.0, 1.0);
        }
        """;

    /// <summary>Smooth edges, the glow of what is bright, a little more contrast and darker corners.</summary>
    public const string Develop = Sheet + Grade + DepthReading + """
        uniform sampler2D texture1; // the glow
        uniform vec4 mood;          // glow, contrast, darkness of the corners, whether the background stays open
        uniform float parting;      // how far shade and light part in colour
        uniform float cool;         // how much bluer what is far looks by day
        uniform vec3 rush;          // how far the eye moves meanwhile: right, up and ahead
        uniform vec4 road;          // which way is up from the road, and how high the eye is over it
        uniform vec4 hull;          // where in the picture the car is that drives: its middle and half its size, or less than nothing for an eye within it
        uniform vec2 heat;          // how hot the ground is, and the time
        float bright(vec2 at) { return dot(textureLod(texture0, at, 0.0).rgb, vec3(0.3, 0.59, 0.11)); }
        float beside(int x, int y) {
            ivec2 place = clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), textureSize(texture0, 0) - 1);
            return dot(texelFetch(texture0, place, 0).rgb, vec3(0.3, 0.59, 0.11));
        }

        // Follows an edge both ways to its ends, and shifts the point by as much as the edge would cover of it.
        vec2 smoothed() {
            vec2 x = vec2(point.x, 0.0), y = vec2(0.0, point.y);
            float m = beside(0, 0), s = beside(0, -1), n = beside(0, 1), w = beside(-1, 0), e = beside(1, 0);
            float high = max(m, max(max(s, n), max(w, e))), low = min(m, min(min(s, n), min(w, e))), range = high - low;
            if (range < max(0.03, high * 0.1)) return at;
            float sw = beside(-1, -1), se = beside(1, -1), nw = beside(-1, 1), ne = beside(1, 1);
            float level = abs(nw + sw - 2.0 * w) + 2.0 * abs(n + s - 2.0 * m) + abs(ne + se - 2.0 * e);
            float upright = abs(nw + ne - 2.0 * n) + 2.0 * abs(w + e - 2.0 * m) + abs(sw + se - 2.0 * s);
            bool lies = level >= upright;
            float before = (lies ? s : w) - m, after = (lies ? n : e) - m, steep = 0.25 * max(abs(before), abs(after));
            vec2 across = lies ? y : x, along = lies ? x : y;
            if (abs(before) >= abs(after)) across = -across;
            float half_ = m + 0.5 * (abs(before) >= abs(after) ? before : after);
            vec2 back = at + across * 0.5, forth = back;
            float a = 0.0, b = 0.0, reachA = 0.0, reachB = 0.0;
            bool endA = false, endB = false;
            for (int i = 0; i < 9; i++) {
                float by = i < 4 ? 1.0 : i < 7 ? 2.0 : 4.0;
                if (!endA) { reachA += by; a = bright(back - along * reachA) - half_; endA = abs(a) >= steep; }
                if (!endB) { reachB += by; b = bright(forth + along * reachB) - half_; endB = abs(b) >= steep; }
                if (endA && endB) break;
            }
            float nearer = reachA < reachB ? a : b;
            float shift = (nearer < 0.0) != (m < half_) ? 0.5 - min(reachA, reachB) / (reachA + reachB) : 0.0;
            float lone = clamp(abs((2.0 * (s + n + w + e) + sw + se + nw + ne) / 12.0 - m) / range, 0.0, 1.0);
            lone = lone * lone * (3.0 - 2.0 * lone);
            return at + across * max(shift, lone * lone * 0.6);
        }

        // Over hot ground the air bends what lies behind it, the farther the more.
        vec2 trembling() {
            float far = smoothstep(130.0, 700.0, away(textureLod(depth, at, 0.0).r));
            if (far == 0.0) return vec2(0.0);
            float wave = sin(at.y * 310.0 - heat.y * 7.0 + 3.0 * sin(at.x * 37.0 + heat.y * 1.3)), slow = sin(at.x * 90.0 + at.y * 140.0 + heat.y * 4.1);
            vec2 by = far * heat.x * vec2(0.00055 * (wave + slow), 0.0011 * wave * slow);
            // What stands before it is not bent with it.
            float nearest = min(textureLod(depth, at + by + point, 0.0).r, textureLod(depth, at + by - point, 0.0).r);
            return away(nearest) > 100.0 ? by : vec2(0.0);
        }

        #ifdef RUSHING
        // What flies past beside the car is drawn out towards where it drives, and so is the road. The car, what lies ahead and all that one reads there stay sharp.
        // What the driver sees of his own car.
        bool own(vec2 at) {
            float far = away(textureLod(depth, at, 0.0).r);
            return far < 2.7 && abs(at.x * 2.0 - 1.0) * lens.z * far < 1.6;
        }
        vec3 rushing(vec2 from, vec3 c) {
            bool seated = hull.z < 0.0;
            if (seated && own(at)) return c;
            vec2 shape = vec2(lens.z / lens.w, 1.0), sight = (at * 2.0 - 1.0) * lens.zw;
            float far = away(textureLod(depth, at, 0.0).r), down = -dot(road.xyz, vec3(sight, 1.0)) / road.w;
            // Beside the street all goes as if in a wide tunnel, whose walls have no edges that would tear.
            float near = max(down, length(sight * vec2(0.16, 0.11))), aside = abs(sight.x - rush.x / max(rush.z, 0.01)) / lens.z;
            // Between the car's wheels only the road itself.
            float clear = seated ? 1.0 : smoothstep(0.0, 0.03, length(max(abs(at - hull.xy) - hull.zw, 0.0) * shape));
            float flies = max(smoothstep(mix(0.965, 0.80, clear), mix(0.995, 0.95, clear), down * far), clear * smoothstep(0.32, 0.64, aside) * 0.8 * smoothstep(0.05, 0.42, rush.z)) * smoothstep(90.0, 30.0, far);
            vec2 way = (sight * rush.z - rush.xy) * near / (1.0 + abs(rush.z) * near) / lens.zw * (0.5 * flies);
            float length_ = length(way * shape);
            if (length_ < point.y * 1.2) return c;
            way *= min(1.0, 0.034 / length_);
            length_ = min(length_, 0.034);
            // Away from the car, so that nothing of it gets into the road.
            if (!seated) way = -way;
            // Steps of two points leave no teeth. What lies far behind a post or a pane does not shine through it.
            float steps = clamp(ceil(length_ / point.y / 2.0), 2.0, 12.0), count = 1.0, behind = far * 1.5 + 1.0;
            // From one row of points to the next and back: long edges would be combs.
            vec2 across = vec2(-way.y / point.y, way.x / point.x) * point / length(way / point);
            for (float i = 0.0; i < steps; i++) {
                vec2 there = from - way * ((i + 0.5) / steps) + across * (mod(i, 2.0) - 0.5);
                if (seated && own(there)) break;
                float deep = away(textureLod(depth, there, 0.0).r);
                if (deep > behind || !seated && deep < far * 0.7) continue;
                c += textureLod(texture0, there, 0.0).rgb;
                count++;
            }
            return c / count;
        }
        #endif

        void main() {
            vec2 from = smoothed();
            if (heat.x > 0.0) from += trembling();
            vec3 c = textureLod(texture0, from, 0.0).rgb;
            #ifdef RUSHING
            c = rushing(from, c);
            #endif
            c = 1.0 - (1.0 - c) * (1.0 - clamp(texture(texture1, at).rgb * mood.x, 0.0, 1.0));
            c = mix(c, c * c * (3.0 - 2.0 * c), mood.y);
            c *= mix(vec3(1.0), mix(vec3(0.86, 1.0, 1.10), vec3(1.07, 1.0, 0.90), smoothstep(0.10, 0.62, dot(c, vec3(0.3, 0.59, 0.11)))), parting);
            if (cool > 0.0) c *= mix(vec3(1.0), vec3(0.86, 0.97, 1.10), cool * smoothstep(30.0, 420.0, away(textureLod(depth, at, 0.0).r)));
            vec2 corner = at - 0.5;
            c *= 1.0 - mood.z * smoothstep(0.15, 0.75, dot(corner, corner) * 1.6);
            c = grade(c);
            // Half a step of grain keeps the night sky free of bands.
            c += (fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453) - 0.5) / 255.0;
            result = vec4(c, mood.w > 0.0 && textureLod(depth, at, 0.0).r >= 1.0 ? 0.0 : 1.0);
        }
        """;

    /// <summary>Blends the steps of edges along their direction, found from four neighbours: for machines without a graphics card.</summary>
    public const string DevelopPlain = Sheet + Grade + """
        float bright(vec3 c) { return dot(c, vec3(0.3, 0.59, 0.11)); }
        vec3 seen(vec2 by) { return textureLod(texture0, at + by * point, 0.0).rgb; }
        void main() {
            vec3 middle = seen(vec2(0));
            float a = bright(seen(vec2(-1, -1))), b = bright(seen(vec2(1, -1))), c = bright(seen(vec2(-1, 1))),
                d = bright(seen(vec2(1, 1))), m = bright(middle);
            vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
            along = clamp(along / (min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03, 0.008)), -4.0, 4.0);
            vec3 near = 0.5 * (seen(along * -0.17) + seen(along * 0.17)), wide = near * 0.5 + 0.25 * (seen(along * -0.5) + seen(along * 0.5));
            float found = bright(wide), low = min(m, min(min(a, b), min(c, d))), high = max(m, max(max(a, b), max(c, d)));
            result = vec4(grade(found < low || found > high ? near : wide), 1.0);
        }
        """;

    /// <summary>The frame round the code of a camera's own pass.</summary>
    public static string Own(string code) => Sheet + DepthReading + """
        uniform sampler2D texture1; uniform float time;
        vec3 seen(vec2 at) { return textureLod(texture0, at, 0.0).rgb; }
        vec3 given(vec2 at) { return textureLod(texture1, at, 0.0).rgb; }
        float far(vec2 at) { return away(textureLod(depth, at, 0.0).r); }

        """ + code + """

        void main() { result = vec4(pass(at), textureLod(texture0, at, 0.0).a); }
        """;
}
