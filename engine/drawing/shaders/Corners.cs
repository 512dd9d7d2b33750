namespace Quarv.Engine;

/// <summary>What all shaders are made of: corners, then light, then one text for each family of materials.</summary>
/// <remarks>
/// Machines that draw without a graphics card work through both sides of every `if`, and at least once through every loop. What is dear and seldom
/// needed therefore is text of its own, left out by `#ifdef` wherever the game knows that before it draws.
/// </remarks>
public static partial class Shaders
{
    /// <summary>Leaves out soft shadow edges, mirrors and wear, for machines that draw without a graphics card.</summary>
    public static ShaderText Plain(ShaderText shader) => With(shader, "PLAIN").After("#extension GL_ARB_texture_gather : enable");

    public static ShaderText With(ShaderText shader, string choice) => shader.After($"#define {choice}");

    /// <summary>
    /// One layout of corners for everything. Houses carry their material in the tangent. Cars and people carry the
    /// number of a part and look its finish up; people also carry joints (tangent) and their shares (colour).
    /// </summary>
    public static readonly string Corners = $"#version 330\n#define TILES {FrontSheet.Grounds}.0\n" + """
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        #ifdef COPIES
        layout(location = 9) in mat4 copy; // the pose of one copy; its last row has the copy's colour and variant
        #endif
        uniform mat4 mvp; uniform mat4 matModel;
        out vec3 place; out vec2 uv; out vec3 normal; out vec4 tint; flat out vec4 what; out float above;
        #ifdef FINISHED
        uniform vec4 colours[32]; uniform vec4 looks[32]; uniform vec4 glows[32]; uniform float ground;
        out vec3 rest; flat out vec3 glow; flat out int part; flat out vec3 middle, across;
        #ifdef DENTED
        uniform int dented; uniform vec4 dents[6], pushes[6]; // middle and reach of each, and which way it goes in
        out vec4 harm; // scratched, in a broken lamp, in a lid, and how far that stands up
        float hurt, raised, struck;
        #endif
        #endif
        #ifdef ADORNED
        uniform vec4 edges[32];
        out vec3 restNormal; flat out vec4 edgeColour; flat out float over;
        #endif
        #ifdef TURNING
        invariant gl_Position; // What is sketched first and then painted must lie at the same depth.
        #endif
        #ifdef FIGURE
        uniform vec4 joints[112];
        #endif
        uniform vec3 eye;
        #ifndef FINISHED
        uniform vec4 weather;
        #endif
        #ifdef PLAIN
        uniform vec3 airTowards, airAway, sun; // haze under the sun and on the other side
        out vec3 air;
        #endif
        #ifdef LIFTED
        uniform mat4 lift; // from the world to the picture
        #endif
        #ifdef DENTED
        // A flat hollow with straight flanks: sheet metal bends along few lines.
        float hollow(float away) { float x = clamp((1.0 - abs(away)) / 0.85, 0.0, 1.0); return x * (1.3 - 0.3 * x); }

        /* Where a place lies now. A lid is told by the share of the way from its hinge to its edge, and by its length. */
        vec3 bent(vec3 from, vec2 lid, bool lies) {
            vec3 to = from, folded = vec3(0.0), tail = vec3(0.0);
            hurt = raised = struck = 0.0;
            for (int i = 0; i < dented; i++) {
                vec3 off = from - dents[i].xyz;
                float deep = length(pushes[i].xyz), wide = dents[i].w, side = dents[i].x < 0.0 ? -1.0 : 1.0;
                vec3 inwards = pushes[i].xyz / deep, along = normalize(vec3(inwards.z, 0.0, -inwards.x) + vec3(1e-4, 0.0, 0.0));
                float end = inwards.z * inwards.z, a = dot(off, along) / wide, in_ = dot(off, inwards), across = hollow(a);
                if (lid.y > 0.0 && inwards.z < -0.7) {
                    // A lid stays one piece: pushed together it rises to a ridge between hinge and edge, and its edge comes off.
                    float size = lid.y, stiff = deep * mix(across, 1.0, 0.55), top = 0.52 + 0.08 * side * a, s = clamp(lid.x, 0.0, 1.0),
                        slope = s < top ? s / top : (1.0 - s) / (1.0 - top), high = 0.62 * sqrt(0.5 * size * stiff) * smoothstep(0.03, 0.12, deep);
                    // Its edge is bent up where it was hit.
                    float up = high * (1.015 - sqrt((1.0 - slope) * (1.0 - slope) + 0.03) + s * (0.14 + 0.3 * clamp(1.0 - 1.6 * abs(a), 0.0, 1.0)));
                    if (up > raised) { raised = up; folded = inwards * stiff * s + vec3(0.0, up, 0.0); }
                    hurt = max(hurt, across * smoothstep(0.35, 0.0, in_));
                    continue;
                }
                // A lamp breaks as a whole; a hard hit breaks both.
                struck = max(struck, step(0.0, from.x * side + step(0.16, deep)) * step(abs(off.z), 0.75) * step(abs(off.x), 1.2 * wide) * step(0.02, deep));
                if (inwards.z > 0.3) {
                    // A tail stays one sheet, whatever its form: it is pushed in along one crease over the bumper, and a boot lid bulges before it.
                    float near = smoothstep(1.0, 0.0, abs(a) * wide / (0.35 + 0.5 * wide)), crease = from.y + 0.08 - 0.1 * side * from.x,
                        level = max(1.04 - sqrt(crease * crease + 0.0016) * (crease > 0.0 ? 2.2 : 1.3), 0.0),
                        bulge = smoothstep(0.0, 0.25, in_) * smoothstep(0.6, 0.25, in_) * smoothstep(0.0, 0.25, from.y) * smoothstep(0.55, 0.3, from.y);
                    float back = smoothstep(0.55, 0.0, in_), hangs = back * smoothstep(-0.1, -0.4, from.y);
                    vec3 pushed = near * (inwards * (1.45 * deep * level * back - (lies ? 0.008 : 0.0)) + vec3(0.0, deep * (0.3 * bulge - 0.45 * hangs), 0.0));
                    // Where two hollows meet the deeper one stays.
                    if (dot(pushed, pushed) > dot(tail, tail)) tail = pushed;
                    hurt = max(hurt, near * level);
                    continue;
                }
                float level = mix(hollow(1.5 * off.y / wide), 1.0 - 0.4 * smoothstep(0.2, 0.7, abs(off.y)), end);
                // What stood out is pressed flat; what lay deeper stays behind it.
                float near = across * level, push = deep * near * (1.0 + end * (0.35 * smoothstep(-0.12, -0.2, off.y) + 0.5 * hollow(2.2 * a))),
                    pressed = max(push - 0.75 * max(in_, 0.0), 0.0) + (lies ? 0.2 : 0.75) * near * min(max(-in_, 0.0), deep);
                // Sheet metal folds in uneven ridges: pressed flat, the end of a car would look sliced off.
                float fold = abs(2.0 * fract(2.6 * from.y + 0.55 * from.x * side + 0.15) - 1.0), loose_ = smoothstep(-0.16, -0.30, from.y) * smoothstep(0.4, 0.1, in_);
                pressed *= 1.0 - end * smoothstep(0.05, 0.14, deep) * mix(0.55 * fold, 0.85 * smoothstep(-0.9, 0.9, from.x * side), loose_);
                if (lies) pressed = max(pressed - 0.012, 0.0);
                to += inwards * pressed;
                // Behind the bumper the wing buckles out.
                float wing = (in_ - 0.3) / 0.17;
                to.x += sign(from.x) * end * 0.28 * deep * near * max(1.0 - wing * wing, 0.0);
                // The bumper hangs on the side that was hit.
                to.y -= end * 0.7 * deep * smoothstep(-0.12, -0.24, from.y) * smoothstep(0.4, 0.1, in_) * smoothstep(-0.6, 0.8, from.x * side);
                hurt = max(hurt, near * smoothstep(0.3, 0.0, in_));
            }
            // However often it was hit, the frame below holds.
            return from + (to - from) * min(1.0, 0.36 / max(distance(to, from), 1e-4)) + folded + tail;
        }
        #endif
        void main() {
            vec4 p = vec4(vertexPosition, 1.0); vec3 n = vertexNormal;
            #ifdef FIGURE
            vec4 a = vec4(0), b = vec4(0), c = vec4(0);
            for (int i = 0; i < 4; i++) {
                int j = int(vertexTangent[i] + 0.5) * 3;
                a += joints[j] * vertexColor[i]; b += joints[j + 1] * vertexColor[i]; c += joints[j + 2] * vertexColor[i];
            }
            p = vec4(dot(a, p), dot(b, p), dot(c, p), 1);
            n = vec3(dot(a.xyz, n), dot(b.xyz, n), dot(c.xyz, n));
            #endif
            #ifdef DENTED
            harm = vec4(0.0);
            if (dented > 0) {
                // Plates and letters lie on the folds.
                float number = looks[int(vertexTexCoord.x + 0.5)].w;
                bool lies = number > 0.5 && number < 8.5;
                vec2 lid = vertexTangent.zw;
                p.xyz = bent(vertexPosition, lid, lies);
                // What lines a tail stays behind its metal.
                p.xyz += 0.25 * vertexColor.g * (p.xyz - vertexPosition);
                harm = vec4(hurt, struck * vertexColor.r, abs(lid.y) > 0.0, raised);
                if (distance(p.xyz, vertexPosition) > 0.0005) {
                    // Light follows the new form.
                    const float step = 0.03;
                    vec3 t = normalize(cross(n, abs(n.y) < 0.9 ? vec3(0.0, 1.0, 0.0) : vec3(1.0, 0.0, 0.0))) * step, s = cross(n, t);
                    vec2 far = vec2(lid.y == 0.0 ? 0.0 : 1.0 / lid.y, 0.0);
                    vec3 turned = cross(bent(vertexPosition + t, lid + t.z * far, lies) - bent(vertexPosition - t, lid - t.z * far, lies),
                        bent(vertexPosition + s, lid + s.z * far, lies) - bent(vertexPosition - s, lid - s.z * far, lies));
                    n = normalize(turned / (4.0 * step * step) + 0.1 * n);
                }
            }
            #endif
            #ifdef COPIES
            place = copy[0].xyz * p.x + copy[1].xyz * p.y + copy[2].xyz * p.z + copy[3].xyz;
            normal = copy[0].xyz * n.x + copy[1].xyz * n.y + copy[2].xyz * n.z;
            #ifdef TURNING
            // Tufts of leaves show their face to every eye. Those on the far side of a crown are hidden by it.
            bool turns = vertexTangent.y > 4.0;
            float capped = floor(vertexTangent.y / 16.0), heart = place.y;
            if (turns) {
                vec3 to = normalize(eye - place), aside = normalize(vec3(to.z, 0.0, -to.x) + vec3(0.001, 0.0, 0.0)), up = cross(to, aside);
                normal = normalize(normal);
                vec2 off = vec2(vertexTangent.y - 16.0 * capped - 8.0, vertexTangent.z);
                vec3 out_ = aside * off.x + up * off.y;
                // The camera behind a car passes through crowns: they open before it tuft by tuft. Hedges, which it looks over, stay whole.
                float open = vertexColor.a * 31.875 > 1.3 ? smoothstep(1.5, 3.7, distance(eye, place)) : 1.0;
                place += out_ * (open * length(copy[1].xyz) * smoothstep(-0.80, -0.55, dot(normal, to)));
                // Each is round, so that light gathers on its upper side.
                normal = normalize(normal + 0.5 * out_ * inversesqrt(dot(off, off)) + 0.2 * to);
            }
            #endif
            p.xyz = place;
            #elif defined(STANDING)
            place = p.xyz; normal = n;
            #else
            place = (matModel * p).xyz; normal = mat3(matModel) * n;
            #endif
            uv = vertexTexCoord;
            #ifdef FINISHED
            part = int(vertexTexCoord.x + 0.5);
            tint = colours[part]; what = looks[part]; glow = glows[part].rgb; uv = vertexTangent.xy; rest = vertexPosition; above = place.y - ground; middle = matModel[3].xyz; across = matModel[0].xyz;
            #ifndef FIGURE
            // What turns fast has its spokes as a soft shade, and mirrors nothing that one could tell.
            if (uv.x > 15.5) { tint.rgb *= 17.0 - uv.x; what.xy = vec2(0.06, 0.0); }
            #endif
            #ifdef FIGURE
            uv = vec2(vertexTexCoord.y, 0.0); // the shade that other parts throw
            #endif
            #ifdef DENTED
            if (harm.y > 0.5) glow = vec3(0.0);
            #endif
            #ifdef COPIES
            above = place.y - copy[3].y; middle = copy[3].xyz; across = copy[0].xyz;
            #endif
            #ifdef ADORNED
            restNormal = vertexNormal; edgeColour = edges[part]; over = glows[part].w;
            #endif
            #else
            tint = vertexColor; what = vertexTangent; above = vertexColor.a * 31.875;
            #ifdef MARKS
            above = 0.0;
            #endif
            #ifdef STANDING
            // Under the land all has a quarter in its last number: corners only know how high they are above it.
            if ((what.x < 1.5 || what.x == 2.0 && what.y == TILES) && abs(fract(what.w) - 0.25) < 0.01) above = -6.0;
            // Ploughs have thrown snow against the kerbs: what stands upright there becomes a low bank.
            if (weather.y > 0.0 && what.x == 0.0 && abs(what.w - 2.0) < 0.1 && n.y < 0.3) {
                if (above < 0.06) place += 0.45 * weather.y * n;
                p.xyz = place;
                normal = normalize(n + vec3(0.0, 2.6 * weather.y, 0.0));
            }
            #else
            // Its last number also tells what snow does to it.
            int season = what.x == 0.0 || what.x == 7.0 || what.x == 8.0 ? int(floor((what.w + 2.0) / 16.0)) : 0;
            what.w -= 16.0 * float(season);
            #endif
            #ifdef COPIES
            // Only cells use their third number for something else than the share of the copy's colour.
            float gone = floor(copy[0].w * 0.5), rungs = floor(copy[1].w * 0.5);
            vec3 own = vec3(copy[0].w - 2.0 * gone, copy[1].w - 2.0 * rungs, copy[2].w);
            above += 3.5 * rungs;
            if (what.x == 2.0) {
                tint.rgb *= own; if (copy[3].w != 0.0) what.z = copy[3].w;
                // Cars of one kind have eight plates among them.
                if (what.w == 0.125) uv.y -= 0.125 * mod(floor(255.0 * own.b + 0.5), 8.0);
            }
            else if (what.x == 0.0 && what.z < 0.0) {
                float on = float(copy[3].w == -what.z); tint.rgb *= 0.25 + 0.75 * on; what.yz = vec2(what.y * on, 0.0); }
            else tint.rgb *= mix(vec3(1.0), own, clamp(what.w, 0.0, 1.0) * float(what.x == 0.0 || what.x > 3.5));
            if (what.x == 0.0 && copy[3].w < 0.0) what.y = 0.0;
            // Twigs in place of fallen leaves have their own colours.
            if (weather.y > 0.0 && season > 3) { tint.rgb = 0.3 + 0.7 * vertexColor.rgb; what.z = 0.25; }
            what.x += gone / 34.0;
            #ifdef TURNING
            if (turns) { what.yz = vec2(2.0, 0.0003 * capped); above = max(above + place.y - heart, 0.0); }
            #endif
            #endif
            #endif
            #ifdef LIFTED
            // Towards the eye, so that it shows over what it lies on without a shift on the screen.
            vec3 nearer = eye - place; float off = length(nearer);
            nearer *= (0.004 + 0.0006 * off + 0.4 * harm.w) / off; // Between its corners a ridge is higher.
            p = vec4(place + nearer, 1.0);
            gl_Position = lift * p;
            #else
            gl_Position = mvp * p;
            #endif
            #ifdef STANDING
            // Snow buries what is painted on a road: these corners lie where nothing is drawn.
            if (weather.y > 0.0 && what.x == 0.0 && abs(what.w - 0.5) < 0.05) gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
            #endif
            #ifdef PLAIN
            // Haze changes slowly, so its colour is found at the corners.
            vec2 way = place.xz - eye.xz;
            air = mix(airAway, airTowards, 0.5 + 0.5 * dot(way, sun.xz) * inversesqrt(dot(way, way) + 0.01));
            #endif
        }
        """;

    public const string Depth = """
        #version 330
        void main() {}
        """;

    public const string LeafDepth = """
        #version 330
        in vec2 uv; flat in vec4 what;
        uniform sampler2D texture0;
        void main() { if (what.x > 6.5 && texture(texture0, uv).a < 0.4) discard; }
        """;
}
