namespace Quarv.Engine;

/// <summary>What all shaders are made of: corners, then light, then one text for each family of materials.</summary>
/// <remarks>
/// Machines that draw without a graphics card work through both sides of every `if`, but leave loops. What is dear and seldom needed therefore stands
/// in a loop that runs once or not at all: `for (float once = stars; once > 0.0; once = 0.0)`.
/// </remarks>
public static partial class Shaders
{
    /// <summary>Leaves out soft shadow edges, mirrors and wear, for machines that draw without a graphics card.</summary>
    public static string Plain(string shader) => With(shader, "PLAIN");

    public static string With(string shader, string choice) => shader.Replace("#version 330", $"#version 330\n#define {choice}");

    /// <summary>
    /// One layout of corners for everything. Houses carry their material in the tangent. Cars and people carry the
    /// number of a part and look its finish up; people also carry joints (tangent) and their shares (colour).
    /// </summary>
    public const string Corners = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
        #ifdef COPIES
        layout(location = 9) in mat4 copy; // the pose of one copy; its last row has the copy's colour and variant
        #endif
        uniform mat4 mvp; uniform mat4 matModel;
        out vec3 place; out vec2 uv; out vec3 normal; out vec4 tint; flat out vec4 what; out float above;
        #ifdef FINISHED
        uniform vec4 colours[32]; uniform vec4 looks[32]; uniform vec4 glows[32]; uniform float ground;
        out vec3 rest; flat out vec3 glow; flat out int part; flat out vec3 middle;
        #ifdef DENTED
        uniform int dented; uniform vec4 dents[6], pushes[6]; // middle and reach of each, and which way it goes in
        out float hurt;
        float broken; // lamps on the side that was hit
        #endif
        #endif
        #ifdef ADORNED
        uniform vec4 edges[32]; uniform vec3 printedFrom;
        out vec3 restNormal; flat out vec4 edgeColour; flat out float over;
        #endif
        #ifdef FIGURE
        uniform vec4 joints[112];
        #endif
        uniform vec3 eye;
        #if !defined(FINISHED) && !defined(STANDING)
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
        vec3 bent(vec3 from, bool lies) {
            vec3 to = from;
            hurt = broken = 0.0;
            for (int i = 0; i < dented; i++) {
                vec3 off = from - dents[i].xyz;
                float deep = length(pushes[i].xyz), side = dents[i].x < 0.0 ? -1.0 : 1.0;
                vec3 inwards = pushes[i].xyz / deep, along = normalize(vec3(inwards.z, 0.0, -inwards.x) + vec3(1e-4, 0.0, 0.0));
                // Sheet metal stays flat: it gives way as one slanting plate with straight edges, not as a bowl.
                float across = dot(off, along) / dents[i].w, high = off.y / dents[i].w;
                float near = smoothstep(0.0, 0.5, 1.0 - max(abs(across + 0.2 * high), abs(1.1 * high - 0.15 * across)));
                float pushed = deep * near * clamp(0.75 + 0.5 * side * dot(off, vec3(along.x < 0.0 ? -along : along)) / dents[i].w, 0.4, 1.2);
                // What stood out is pressed flat; what lay deeper stays behind it.
                float pressed = max(pushed - 0.75 * max(dot(off, inwards), 0.0), 0.0) + 0.75 * near * min(max(-dot(off, inwards), 0.0), deep);
                if (lies) pressed = max(0.9 * pressed - 0.02, 0.0);
                to += inwards * pressed;
                // The edge of a hood stands up.
                to.y += 0.3 * pressed * smoothstep(0.02, 0.2, from.y) * (1.0 - abs(inwards.y));
                // Farther in the lid above buckles to a ridge.
                float in_ = dot(off, inwards), ridge = clamp(1.0 - abs(in_ - 0.42) / 0.36, 0.0, 1.0) * smoothstep(0.02, 0.16, from.y) * smoothstep(0.46, 0.36, from.y)
                    * smoothstep(1.0, 0.5, abs(across)) * inwards.z * inwards.z * smoothstep(0.08, 0.2, deep);
                to.y += 0.2 * ridge;
                hurt = max(hurt, max(near * min(pressed * 9.0 + 0.12, 1.0), 0.8 * smoothstep(0.0, 0.3, ridge)));
                broken = max(broken, step(length(off), 1.25 * dents[i].w) * step(0.0, from.x * side)); // A lamp breaks as a whole.
            }
            return to;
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
            hurt = broken = 0.0;
            if (dented > 0) {
                // Plates and letters lie on the folds.
                float number = looks[int(vertexTexCoord.x + 0.5)].w;
                bool lies = number > 0.5 && number < 8.5;
                p.xyz = bent(vertexPosition, lies);
                if (hurt > 0.0) {
                    // Light follows the new form.
                    const float step = 0.04;
                    float here = hurt, lamps = broken;
                    vec3 t = normalize(cross(n, abs(n.y) < 0.9 ? vec3(0.0, 1.0, 0.0) : vec3(1.0, 0.0, 0.0))) * step, s = cross(n, t);
                    vec3 turned = cross(bent(vertexPosition + t, lies) - bent(vertexPosition - t, lies), bent(vertexPosition + s, lies) - bent(vertexPosition - s, lies));
                    n = normalize(turned / (4.0 * step * step) + 0.25 * n);
                    hurt = here; broken = lamps;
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
                place += out_ * length(copy[1].xyz) * smoothstep(-0.80, -0.55, dot(normal, to));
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
            tint = colours[part]; what = looks[part]; glow = glows[part].rgb; uv = vertexTangent.xy; rest = vertexPosition; above = place.y - ground; middle = matModel[3].xyz;
            #ifndef FIGURE
            // What turns fast has its spokes as a soft shade, and mirrors nothing that one could tell.
            if (uv.x > 15.5) { tint.rgb *= 17.0 - uv.x; what.xy = vec2(0.06, 0.0); }
            #endif
            #ifdef FIGURE
            uv = vec2(vertexTexCoord.y, 0.0); // the shade that other parts throw
            #endif
            #ifdef DENTED
            hurt = max(hurt, 0.04 * broken);
            if (broken > 0.3 && what.w < 8.5 && dot(glow, glow) > 0.0) { glow = vec3(0.0); tint.rgb *= 0.25; }
            #endif
            #ifdef COPIES
            above = place.y - copy[3].y; middle = copy[3].xyz;
            #endif
            #ifdef ADORNED
            rest += printedFrom; restNormal = vertexNormal; edgeColour = edges[part]; over = glows[part].w;
            #endif
            #else
            tint = vertexColor; what = vertexTangent; above = vertexColor.a * 31.875;
            #ifdef MARKS
            above = 0.0;
            #endif
            #if !defined(STANDING)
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
            nearer *= (0.004 + 0.0006 * off) / off;
            p = vec4(place + nearer, 1.0);
            gl_Position = lift * p;
            #else
            gl_Position = mvp * p;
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
        uniform sampler2D texture0; uniform float snow;
        void main() { if (what.x > 6.5 && (texture(texture0, uv).a < 0.4 || snow > 0.0 && what.y < -0.5)) discard; } // Buried grass throws no shadow.
        """;
}
