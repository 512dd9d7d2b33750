namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Sun, shadow, lamps, haze and tone: one text for streets, cars, people, leaves, water and smoke.</summary>
    const string Lighting = """
        uniform sampler2D texture0;   // pictures
        uniform sampler2D texture1;   // sky
        uniform sampler2D texture2;   // lamplight and nearness of houses, from above
        uniform sampler2D texture3;   // noise
        uniform sampler2D around;     // what lies round the thing that shines most; its fourth colour is how far it outshines white
        uniform sampler2D nearShadow; uniform sampler2D farShadow; uniform sampler2D movingShadow;
        uniform mat4 nearSun; uniform mat4 farSun; uniform mat4 movingSun;
        uniform vec3 eye, sun, sunLight, skyLight, groundLight;
        uniform vec4 powers;          // lamps, windows, exposure, haze
        uniform vec4 weather;         // how wet, how snowy, sharpness of the picture around, how hot; in a room how far off its windows are
        #ifdef DAMP
        #define WET weather.x
        #else
        #define WET 0.0
        #endif
        #ifdef SNOWY
        #define SNOW weather.y
        #else
        #define SNOW 0.0
        #endif
        uniform float time;
        uniform vec4 extent;          // metres of the picture from above, half the built land, how far rain clouds cover the sky
        uniform sampler2D floorPicture;
        uniform vec4 floorMirror;     // height, strength, blur, whether only where it is wet
        uniform int lights;           // lamps that move: place and reach, way and edge of the cone, colour
        uniform int shone;            // which of them fall on this
        uniform vec4 lightFrom[12], lightWay[12], lightColour[12];
        uniform int broken;           // lamps of the street that give no light: place and reach, colour
        uniform vec4 brokenAt[4], brokenLight[4];

        vec2 onGlobe(vec3 way) { return vec2(atan(way.x, way.z) / 6.283185 + 0.5, acos(clamp(way.y, -1.0, 1.0)) / 3.141593); }
        vec3 skyAt(vec3 way, float blur) { return textureLod(texture1, onGlobe(way), blur).rgb; }
        vec3 linear(vec3 c) { return c * c * (c * 0.305306 + 0.682171) + c * 0.012523; }
        vec3 mirrorAt(vec3 way, float blur) {
            vec4 seen = textureLod(around, onGlobe(way), blur + weather.z);
            return linear(seen.rgb) / powers.z * (1.0 + seen.a * 5.0);
        }
        #ifdef PLAIN
        #ifndef GL_ARB_texture_gather
        vec4 textureGather(sampler2D map, vec2 on) {
            ivec2 first = ivec2(floor(on * vec2(textureSize(map, 0)) - 0.5));
            return vec4(texelFetch(map, first + ivec2(0, 1), 0).r, texelFetch(map, first + ivec2(1, 1), 0).r, texelFetch(map, first + ivec2(1, 0), 0).r, texelFetch(map, first, 0).r);
        }
        #endif
        // Between four points an edge runs straight; one alone would draw it as a saw.
        float four(sampler2D map, vec2 on, float deep) {
            vec2 part = fract(on * vec2(textureSize(map, 0)) - 0.5);
            vec4 left = step(deep, textureGather(map, on));
            left.xy = mix(left.wx, left.zy, part.x);
            return mix(left.x, left.y, part.y);
        }
        #endif
        vec3 grounded = vec3(0.0); // Which way flat ground looks: there a shadow begins right at the foot of what throws it.
        // Tells slack how much nearer to the sun a thing must be, slope how much deeper such ground lies at the next point, across and down.
        float lit(sampler2D map, vec3 p, float slack, vec2 slope) {
            #ifdef PLAIN
            return four(map, p.xy, p.z - slack);
            #endif
            // Nine points, the outer ones weighted by how far the middle lies between them: edges without steps.
            vec2 at = p.xy * vec2(textureSize(map, 0)), part = fract(at);
            ivec2 first = ivec2(floor(at)) - 1;
            vec3 across = vec3(1.0 - part.x, 1.0, part.x), down = vec3(1.0 - part.y, 1.0, part.y);
            // What throws a shadow from close by rises into it softly: its points are too coarse for an edge there.
            float sum = 0.0, soft = 1.4 / slack, deep = (grounded.y > 0.7 ? 0.3 : 2.4) - (p.z - dot(part + 0.5, slope)) * soft;
            slope *= soft;
            for (int y = 0; y < 3; y++) for (int x = 0; x < 3; x++)
                sum += clamp(texelFetch(map, first + ivec2(x, y), 0).r * soft + deep - float(x) * slope.x - float(y) * slope.y, 0.0, 1.0) * across[x] * down[y];
            return sum / 4.0;
        }
        // How much deeper level ground lies from one point of a shadow's picture to the next. Spread is the half of its side, squared, over its depth.
        vec2 slopeOf(mat4 map, float spread, float size) {
            return spread / (size * max(dot(grounded, sun), 0.08)) * vec2(dot(grounded, vec3(map[0][0], map[1][0], map[2][0])), dot(grounded, vec3(map[0][1], map[1][1], map[2][1])));
        }
        // Far away four points are enough.
        float farLit(vec3 p) {
            #ifdef PLAIN
            return texture(farShadow, p.xy).r > p.z - 0.0004 ? 1.0 : 0.0;
            #endif
            float size = float(textureSize(farShadow, 0).x), slack = 2.4;
            vec2 at = p.xy * size - 0.5, part = fract(at), slope = vec2(0.0);
            ivec2 first = ivec2(floor(at));
            // Behind the parapet of a roof a low sun would shine through in teeth.
            if (grounded.y > 0.7) { slack = 1.5; slope = slopeOf(farSun, 256.0, size); }
            vec4 deep = vec4(p.z - dot(part, slope)) + vec4(0.0, slope.x, slope.y, slope.x + slope.y);
            vec4 left = clamp((vec4(texelFetch(farShadow, first, 0).r, texelFetch(farShadow, first + ivec2(1, 0), 0).r,
                texelFetch(farShadow, first + ivec2(0, 1), 0).r, texelFetch(farShadow, first + ivec2(1, 1), 0).r) - deep) * 3500.0 + slack, 0.0, 1.0);
            left.xy = mix(left.xz, left.yw, part.x);
            return mix(left.x, left.y, part.y);
        }
        vec3 sunwards = vec3(0.0); // How far off its own shadow a thing asks for the sun.
        float farHousesLeave(vec3 n) {
            vec3 p = (farSun * vec4(place + sunwards + n * 0.35, 1.0)).xyz * 0.5 + 0.5;
            vec2 edge = abs(p.xy - 0.5);
            return max(edge.x, edge.y) < 0.495 ? farLit(p) : 1.0;
        }
        #ifndef PLAIN
        // A low sun throws shadows far. There their edges are wide, and posts and branches leave hardly a trace.
        // So it is by the moon, or signs would lay dark bars over a road.
        float melted(float sharp, vec3 p, vec3 n, float high) {
            const float across = 150.0, deep = 1800.0, wide = 1.6;
            // Around this place the ground itself lies at other depths.
            vec2 slope = vec2(dot(n, vec3(nearSun[0][0], nearSun[1][0], nearSun[2][0])), dot(n, vec3(nearSun[0][1], nearSun[1][1], nearSun[2][1]))) * 0.5 * across / high;
            float shade = 0.0, far = 0.0, looks = 0.0;
            vec2 turned = vec2(wide, 0.0);
            // From the rim inwards. Mostly the first looks agree.
            for (float i = 15.0; i >= 0.0; i--) {
                turned = mat2(-0.7374, 0.6755, -0.6755, -0.7374) * turned;
                vec2 off = sqrt(i / 15.0) * turned;
                float behind = (p.z - textureLod(nearShadow, p.xy + off / across, 0.0).r) * deep + dot(off, slope), thrown = smoothstep(1.5, 4.0, behind);
                shade += thrown;
                far += thrown * smoothstep(4.0, 14.0, behind);
                looks++;
                if (looks == 4.0 && (shade == 0.0 && sharp > 0.99 || shade == 4.0 && sharp < 0.01)) return sharp;
            }
            if (shade == 0.0) return sharp;
            // In the shadow of a parapet close by, another one far off must not let light in.
            float close = (p.z - textureLod(nearShadow, p.xy, 0.0).r) * deep;
            return mix(sharp, 1.0 - smoothstep(3.0, 14.5, shade), far / shade * mix(smoothstep(1.5, 4.0, close), 1.0, sharp));
        }
        #endif
        float housesLeave(vec3 n) {
            vec3 p = (nearSun * vec4(place + sunwards + n * 0.06, 1.0)).xyz * 0.5 + 0.5;
            vec2 edge = abs(p.xy - 0.5);
            if (max(edge.x, edge.y) >= 0.49) return farHousesLeave(n);
            // The flatter the sun shines on something, the more its own shadow's points differ in depth.
            float high = clamp(dot(n, sun), 0.15, 1.0);
            float size = float(textureSize(nearShadow, 0).x), slack = 0.00004 + 0.17 / size * sqrt(1.0 - high * high) / high;
            vec2 slope = vec2(0.0);
            #ifndef PLAIN
            if (grounded.y > 0.7) {
                slack = 0.00004 / max(dot(grounded, sun), 0.08);
                slope = slopeOf(nearSun, 6.25, size);
            }
            #endif
            float left = lit(nearShadow, p, slack, slope);
            #ifndef PLAIN
            if ((sun.y < 0.5 || powers.x > 1.2) && n.y > 0.7) left = melted(left, p, n, high);
            #endif
            return left;
        }
        #if defined(ROOM) && !defined(PLAIN)
        float dots();
        // The farther in, the wider are the edges of what falls through a window.
        float throughWindow(vec3 p, vec3 n) {
            vec3 x = vec3(movingSun[0][0], movingSun[1][0], movingSun[2][0]), y = vec3(movingSun[0][1], movingSun[1][1], movingSun[2][1]),
                z = vec3(movingSun[0][2], movingSun[1][2], movingSun[2][2]);
            float high = max(dot(n, sun), 0.15), scale = 0.5 * length(x), deep = 0.5 * length(z), level = length(sun.xz);
            float away = max((weather.w - dot(place.xz, sun.xz) / level) / level, 0.0), wide = clamp(0.008 * away * away, 0.025, 0.30), shade = 0.0;
            #ifdef FIGURE
            wide = min(wide, 0.09);
            #endif
            // Turned a little from point to point, or one would see where the looks lie.
            float turn = 6.2832 * dots();
            vec2 slope = vec2(dot(n, normalize(x)), dot(n, normalize(y))) / high, turned = vec2(cos(turn), sin(turn));
            for (float i = 0.5; i < 32.0; i++) {
                turned = mat2(-0.7374, 0.6755, -0.6755, -0.7374) * turned;
                vec2 to = sqrt(i / 32.0) * wide * turned;
                shade += smoothstep(0.03, 0.08, (p.z - textureLod(movingShadow, p.xy + to * scale, 0.0).r) / deep + dot(to, slope));
            }
            #ifdef FIGURE
            shade = mix(shade, 32.0, 0.35); /* Who stands in it upright would be white. */
            #endif
            return 1.0 - shade / 32.0;
        }
        #endif
        float unhoused = 1.0; // What houses leave of the sun, once sunshine was asked for.
        float sunshine(vec3 n) {
            float sum = unhoused = housesLeave(n);
            vec3 p = (movingSun * vec4(place + n * 0.02, 1.0)).xyz * 0.5 + 0.5;
            vec2 edge = abs(p.xy - 0.5);
            if (max(edge.x, edge.y) >= 0.49 || p.z >= 1.0) return sum;
            #if defined(ROOM) && !defined(PLAIN)
            return min(sum, throughWindow(p, n));
            #endif
            // By night one looks in vain for what throws them: the soft shade below a thing is enough.
            if (powers.x > 1.2) return sum;
            float left = lit(movingShadow, p, grounded.y > 0.7 ? 0.0003 : 0.0006 / clamp(dot(n, sun), 0.12, 1.0), vec2(0.0));
            #ifndef PLAIN
            // Far behind the thing its shadow melts away: from a low sun it would lie across the road long before one sees what throws it.
            if (left < 1.0 && sun.y < 0.4) {
                // Its farthest part near by counts: below a car the sun finds gaps, and what closes them behind would leave a dark spot.
                vec3 by = vec3(0.008, -0.008, 0.0);
                float first = min(textureLod(movingShadow, p.xy, 0.0).r, min(min(textureLod(movingShadow, p.xy + by.xz, 0.0).r, textureLod(movingShadow, p.xy + by.yz, 0.0).r),
                    min(textureLod(movingShadow, p.xy + by.zx, 0.0).r, textureLod(movingShadow, p.xy + by.zy, 0.0).r)));
                left = mix(left, 1.0, 0.9 * smoothstep(0.004, 0.034, p.z - first));
            }
            #endif
            return min(sum, left);
        }
        // Two lobes side by side, each with a bright core and a wide, weak spill; nowhere has their light an edge. They begin at the bumper, lie clear of
        // whoever drives behind their car, light what lies and what stands by the same measure, and fade far ahead and above.
        float headlight(vec3 from, vec3 way, float reach, float top) {
            float level = length(way.xz);
            vec2 ahead = way.xz / max(level, 0.01);
            float far = dot(from.xz, ahead), side = dot(from.xz, vec2(ahead.y, -ahead.x));
            // On the ground some of it falls beside the bumper; the lamps' own car stays dark.
            float lies = smoothstep(-0.15, -0.45, from.y), begins = mix(0.2, -2.5, lies);
            if (far < begins) return 0.0;
            vec2 off = (side + vec2(-0.7, 0.7) * (1.0 + 0.16 * max(far, 0.0))) / (1.3 + 0.15 * max(far, 0.0));
            off *= off;
            // Far aside nothing is left of the spill, or fields and squares would be lit from the bumper on.
            vec2 spill = 1.0 + 0.09 * off, lobes = 1.0 / ((1.0 + off) * (1.0 + off)) + 0.16 / (spill * spill);
            float high = (from.y - far * (way.y / max(level, 0.01) + top)) / (0.5 + 0.035 * far), left = 1.0 - far * far / (reach * reach);
            return (lobes.x + lobes.y) * smoothstep(begins, mix(1.7, 11.0, lies), far) * left * left / (1.0 + far * far * 0.0006)
                * mix(1.0, 0.06, smoothstep(-0.3, 1.3, high));
        }
        float beamed = 0.0; // How much light of headlights falls here.
        float tarred = 0.0; // Whether it is a road.
        float whiteness = 0.1; // How much light it throws back: eyes that are set for asphalt would see sand and white posts as lamps.
        // Grass would glow like poison, most of all in the shade of a low sun.
        float whitenessOf(vec3 c) { return dot(c, vec3(0.3, 0.6, 0.1)) + mix(9.0, 2.0, smoothstep(1.0, 1.3, powers.x)) * max(c.g - max(c.r, c.b), 0.0); }
        float outdoors = 1.0; // What reaches it from outside: within a car by night, next to nothing.
        vec3 moving(vec3 n) {
            vec3 sum = vec3(0.0);
            int i = 0;
            // Machines without a graphics card work through one more round of a loop that asks first.
            do {
                vec3 from = place - lightFrom[i].xyz; float away = length(from), reach = lightFrom[i].w;
                if ((shone >> i & 1) == 1 && away < reach) {
                    vec3 to = from / max(away, 0.01);
                    float met = dot(n, -to);
                    if (lightColour[i].w > 0.0) {
                        float beam = headlight(from, lightWay[i].xyz, reach, lightColour[i].w - 2.0)
                            * (0.75 + 0.25 * met) * smoothstep(-0.7, 0.1, met);
                        vec3 part = lightColour[i].rgb * beam * 0.16 / (0.09 + whiteness + 2.5 * whiteness * whiteness);
                        part *= mix(1.0 - 0.1 * WET, 2.0 + 1.0 * WET, tarred) / (1.0 + mix(0.3, 0.9, tarred) * part.r);
                        // Its own headlights would shine through the dashboard on the driver's hands.
                        sum += part * smoothstep(0.3, 1.0, outdoors);
                        beamed += part.r;
                    }
                    else if (lightColour[i].w < -1.5)
                        sum += lightColour[i].rgb * pow(1.0 - away / reach, 2.0) / (1.0 + 20.0 * away * away)
                            * (0.4 + 0.6 * max(met, 0.0)) * 0.12 / (0.09 + max(whiteness - 0.2, 0.0));
                    else {
                        float edge = lightWay[i].w, facing = dot(to, lightWay[i].xyz), fall = 1.0 - away / reach;
                        float cone = edge < -0.99 ? 1.0 : smoothstep(edge, mix(edge, 1.0, 0.92), facing)
                            + 0.22 * smoothstep(edge - 0.35, edge + 0.05, facing);
                        // Roads are met at a flat angle; without the constant part they would stay dark.
                        sum += lightColour[i].rgb * cone * smoothstep(0.0, 2.5, away) * fall * fall
                            / (1.0 + away * away * 0.0016) * (0.45 * (lightColour[i].w < 0.0 ? smoothstep(-0.7, 0.2, met) : 1.0) + 0.55 * max(met, 0.0));
                    }
                }
            } while (++i < lights);
            // Snow throws back nearly all of it: eyes get used to that, too.
            return sum / (1.0 + SNOW * 0.7 * max(sum.r, sum.b));
        }
        // The root of half the lamplight on the ground, and how open the sky is there.
        vec4 fromAbove(vec2 at) {
            vec4 lamps = texture(texture2, at / extent.x + 0.5);
            for (int i = 0; i < broken; i++) {
                vec2 off = (at - brokenAt[i].xz) / brokenAt[i].w;
                float far = dot(off, off), edge = clamp(1.0 - far / 6.0, 0.0, 1.0);
                lamps.rgb = sqrt(max(lamps.rgb * lamps.rgb - 0.5 * brokenLight[i].rgb * edge * edge / pow(1.0 + far * 2.2, 1.5), vec3(0.0)));
            }
            return lamps;
        }
        vec3 fromSky(vec3 n) {
            // A low sun makes its half of the sky glow: a warm edge on all that looks that way.
            float flat_ = 1.0 - max(sun.y, 0.0); flat_ *= flat_ * flat_;
            // What looks the other way is dark against it.
            float towards = dot(n.xz, sun.xz), open = 1.0;
            if (sun.y < 0.4) {
                // And whoever looks into the sun sees little of what stands before it.
                vec3 way = place - eye;
                float off = length(way);
                open -= 0.5 * smoothstep(0.4, 0.2, sun.y) * smoothstep(0.5, 0.95, dot(way, sun) / off) * smoothstep(8.0, 60.0, off) * (1.0 - max(n.y, 0.0));
            }
            return mix(groundLight, skyLight, n.y * 0.5 + 0.5) * (1.0 - 0.62 * smoothstep(0.5, 0.2, sun.y) * smoothstep(0.0, 0.7, -towards)) * open + sunLight * (0.30 * flat_ * flat_ * max(towards, 0.0));
        }
        // Where houses hide the sky, their sunny sides throw warm light back.
        // By night some of the dim blue light of the sky comes down into every yard, or its walls would be black.
        vec3 fromAround(vec3 n, float open) { return mix(sunLight * 0.13 + skyLight * (1.1 * smoothstep(1.0, 1.3, powers.x)), fromSky(n), open); }
        // Against a low sun one sees only the shaded sides of what is far, also of what is white, round or thin.
        float against(float facing) {
            if (sun.y > 0.5 || facing <= 0.0) return facing;
            vec3 way = place - eye;
            float off = length(way);
            return facing * (1.0 - 0.8 * smoothstep(0.5, 0.15, sun.y) * smoothstep(40.0, 90.0, off) * smoothstep(0.1, 0.9, dot(way, sun) / off));
        }
        float ownLamps = 1.0; // How much light lamps under the land throw here.
        uniform float buried; // Whether it drives or walks there.
        float leafy = 0.0; // Whether it is a crown, which lamps light from below and from beside.
        // By night eyes are set for dark asphalt: the paler a thing is, the less of it they let in.
        float letIn() { return 0.75 / (0.5 + 1.3 * whiteness); }
        // What the lamps of the street leave at a place, by one law for road, wall, paint, cloth, leaf and snow: a warm pool below each, and next to
        // nothing between.
        vec3 lamplight(vec3 root, vec3 n) {
            vec3 sum = root * root * 2.0;
            float most = max(sum.r, sum.b);
            // By night a crown is dark, and lamps light it from below. What lies on the ground, leaves or setts, is lit as that is.
            float under = leafy * smoothstep(1.0, 1.3, powers.x) * smoothstep(0.1, 0.5, above), low = 1.0 - smoothstep(2.0, 10.0 + 4.0 * leafy - 7.0 * under, above);
            // In the last light of day one still makes them out.
            sum *= max(powers.x, min(2.2 * powers.x, 2.2)) * low * most * most / (most * most + 0.16) * 1.2 * letIn() * mix(0.45 + 0.55 * n.y, mix(1.0 - 0.5 * n.y, max(0.6 - 0.7 * n.y, 0.06), under), leafy);
            return max(sum, 0.0) / (1.0 + (0.4 + 0.8 * whiteness) * max(sum.r, sum.b));
        }
        float sunlit = 0.0; // How much of the sun falls here, once daylight was asked for.
        vec3 daylight(vec3 n, float facing) {
            // What stands upright is lit from the ground before it.
            vec4 lamps = fromAbove(place.xz + n.xz * 1.8);
            float open = mix(lamps.a, 1.0, smoothstep(0.0, 14.0, above)), deep = max(smoothstep(-1.0, -5.0, above), buried);
            vec3 light = fromAround(n, open) * (1.0 - 0.9 * deep);
            // A moon throws weak shadows: black ones would lie on the ground as things of their own, and the trees above would float.
            if (facing > 0.0) { sunlit = sunshine(n); light += sunLight * facing * (powers.x > 1.2 ? 0.5 + 0.5 * sunlit : sunlit); }
            if (powers.x > 1.2) light *= 1.15 * letIn();
            vec3 pool = lamplight(lamps.rgb, n) * (1.0 - deep);
            // Nobody sees a lamp in the last sun.
            if (powers.x < 1.2) pool *= 1.0 - 0.85 * sunlit * clamp(2.0 * facing, 0.0, 1.0);
            // A wet road throws most of it on, away from the eye.
            light += pool * (1.0 + 0.3 * tarred * min(WET, floorMirror.y) * (1.0 - 0.6 * max(pool.r, pool.b)));
            // Under the land burn lamps of its own, by day and by night.
            light += deep * ownLamps * vec3(0.55, 0.45, 0.31) * mix(1.0, 0.42, smoothstep(0.9, 1.3, powers.x)) / powers.z; // By night eyes are wide open.
            light *= outdoors;
            // Under street lamps one hardly makes out what headlights add.
            if (shone != 0) light += moving(n) * (1.0 - 0.6 * min(pool.r, 1.0));
            return light;
        }
        vec3 toned(vec3 c) {
            c *= powers.z;
            // What is too bright stays below white, with its form and its colour.
            float most = max(c.r, max(c.g, c.b)), over = max(most - 0.7, 0.0);
            c *= 1.0 - over * over / (over + 1.4) / max(most, 0.7);
            c = clamp((c * (2.51 * c + 0.03)) / (c * (2.43 * c + 0.59) + 0.14), 0.0, 1.0);
            #ifdef PLAIN
            c = sqrt(c) * (1.09 - 0.09 * c);
            #else
            c = pow(c, vec3(0.4545));
            #endif
            return mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 0.9);
        }
        // Haze lies low: from above one sees farther. Where the world ends it hides all, so that land and sea melt into the sky.
        float thickness(vec3 place) {
            float far = distance(place, eye), part = far / 4000.0;
            return far * (1.0 + part * part) * powers.w / (1.0 + max(eye.y + place.y, 0.0) * 0.004);
        }
        vec3 hazed(vec3 c) {
            vec3 way = place - eye;
            way.y = max(way.y, 0.0) + length(way) * 0.015;
            vec3 air = skyAt(normalize(way), 4.0);
            // By day rain clouds are darker than the sky behind them: as pale as that, far hills would be holes in them.
            air = mix(air, vec3(dot(air, vec3(0.3, 0.5, 0.2))), 0.6 * extent.w) * (1.0 - 0.2 * extent.w * max(1.0 - powers.x, 0.0));
            return mix(c, air, 1.0 - exp(-pow(thickness(place), 1.25)));
        }
        // By the blue light of the moon one hardly tells what is green, and yellow fields are the darkest. In the beam of a lamp they are pale.
        vec3 told(vec3 c, vec3 light) {
            if (powers.x > 1.2) {
                // Pale sand and gravel would lie there like ice.
                float grey = dot(c, vec3(0.10, 0.50, 0.40)), lamps = smoothstep(-0.05, 0.8, light.r - 0.6 * light.b);
                return 1.0 / (1.0 + 0.12 * max(light.r - 1.0, 0.0)) * mix(mix(vec3(0.82, 1.0, 0.9), vec3(1.04, 0.93, 0.75), smoothstep(0.08, 0.25, grey)) * grey, c, 0.36 + 0.32 * lamps) * mix(1.5 / (1.0 + 9.0 * grey), 1.0, lamps);
            }
            return powers.x > 0.5 ? mix(c, vec3(1.0, 0.97, 0.8) * dot(c, vec3(0.3, 0.6, 0.1)), 0.6 * smoothstep(1.2, 2.6, light.g)) : c;
        }
        // In the beams of headlights road, sand and grass have one light, and by night little colour of their own.
        vec3 inBeam(vec3 c, vec3 light) {
            return beamed > 0.0 ? mix(c, vec3(1.06, 0.98, 0.86) * dot(c, vec3(0.3, 0.6, 0.1)), min(0.9, 1.2 * beamed / (0.05 + max(light.r, beamed))) * smoothstep(0.9, 1.3, powers.x)) : c;
        }
        // Wood and stone that no lamp reaches are blue shapes by night.
        vec3 unlit(vec3 c, vec3 light) {
            return powers.x > 1.2 ? mix(vec3(0.36, 0.46, 0.60) * dot(c, vec3(0.25, 0.5, 0.25)), c, 0.3 + 0.7 * smoothstep(-0.02, 0.10, light.r - 0.8 * light.b)) : c;
        }
        // Where no lamp shines by night a car is no brighter than the meadow behind it.
        vec3 dusky(vec3 light, float least) { return powers.x > 1.2 ? light * mix(least, 1.0, smoothstep(0.0, 0.15, light.r - 0.8 * light.b)) : light; }
        // What stands in the water is dark up to where waves reach.
        vec3 soaked(vec3 c, float grain) {
            float shore = place.y + 1.5;
            return shore < 1.5 && shore > -0.6 ? c * mix(vec3(0.26, 0.33, 0.25), vec3(1.0), smoothstep(0.8, 1.3, shore + 0.4 * (grain - 0.5))) : c;
        }
        // How far light outshines white; the passes that follow let it spread. Lamps do so sooner than what lies in the sun.
        float shine(vec3 c, vec3 glow) {
            return clamp(max(max(c.r, max(c.g, c.b)) * powers.z - 5.6, max(glow.r, max(glow.g, glow.b)) * powers.z - 1.2) * 0.25, 0.0, 1.0);
        }

        """;

    /// <summary>What the air before a place makes of a colour.</summary>
    const string Veil = """
        vec3 veiled(vec3 c) {
            #ifdef PLAIN
            float thick = thickness(place);
            return mix(c, air, thick / (thick + 0.85));
            #else
            return hazed(c);
            #endif
        }

        """;

    /// <summary>For what is so far away that the air between is found at its corners: what it adds, and how much it lets through.</summary>
    const string CornerVeil = """
        #ifdef PLAIN
        uniform vec3 airTowards, airAway;
        vec3 air;
        #endif

        """ + Lighting + Veil + """
        vec4 veilHere() {
            #ifdef PLAIN
            vec2 way = place.xz - eye.xz;
            air = mix(airAway, airTowards, 0.5 + 0.5 * dot(way, sun.xz) * inversesqrt(dot(way, way) + 0.01));
            #endif
            // Air dims all colours alike, so two of them tell how.
            vec3 black = veiled(vec3(0.0));
            return vec4(black, veiled(vec3(1.0)).r - black.r);
        }

        """;

    /// <summary>For all surfaces.</summary>
    const string Light = """
        #version 330
        in vec3 place; in vec2 uv; in vec3 normal; in vec4 tint; flat in vec4 what; in float above;
        out vec4 result;
        #ifdef PLAIN
        in vec3 air;
        #endif

        """ + Lighting + Veil + """
        vec3 finish(vec3 c) { return veiled(toned(c)); }
        // What a car mirrors in any street: the sky, a dark line of trees and houses before it, the road. Things seen from elsewhere would look like dents.
        // By night the lamps where a mirrored ray meets their height, and lit windows over a dark road.
        // A lid mirrors lamps far down the street, which slide over it as soft streaks.
        vec3 streetAt(vec3 way, float soft, float lid) {
            vec2 to = normalize(way.xz + 0.0001);
            float grain = textureLod(texture3, to * 0.12 + place.xz * 0.0017, 3.5).g, rim = 0.10 + 0.18 * grain, up = way.y;
            vec3 sky = linear(skyAt(normalize(vec3(way.x, max(up, 0.0) + 0.12, way.z)), 3.0 + 13.0 * min(soft, 0.3))) / powers.z * (1.0 + 0.5 * smoothstep(0.7, 0.1, up));
            vec3 houses = 0.09 * skyLight + 0.02 * sunLight, road = (0.15 * skyLight + 0.06 * sunLight * max(sun.y, 0.0)) * smoothstep(-1.1, -0.1, up);
            if (powers.x > 1.2) {
                vec3 lamps = texture(texture2, (place.xz + to * min(6.0 * length(way.xz) / max(up, 0.05), 20.0) * (1.0 + 4.0 * lid)) / extent.x + 0.5).rgb;
                float streak = lid * smoothstep(0.35, 0.75, max(lamps.r, lamps.b));
                lamps *= lamps;
                houses = 0.06 * skyLight + lamps * powers.x * (0.03 + 0.5 * smoothstep(0.30, 0.20, abs(up - 0.16)) * smoothstep(0.35, 0.55, grain));
                road = 0.05 * skyLight + 0.05 * powers.x * lamps;
                sky = min(0.5 * sky + lamps * lamps * powers.x * 6.0 * smoothstep(0.2, 0.4, up), vec3(0.26) / powers.z) * (1.0 - 0.7 * lid) + lamps * (7.0 * streak / powers.z);
            }
            return mix(mix(road, houses, smoothstep(-0.05 - soft, 0.02, up)), sky, smoothstep(rim - soft, rim + soft, up));
        }
        vec3 streetAt(vec3 way, float soft) { return streetAt(way, soft, 0.0); }
        // Lacquer tints what it mirrors: a grey sky on it would turn red paint pink, a blue one purple.
        vec3 lacquered(vec3 mirror, vec3 base) {
            return mix(mirror, vec3(dot(mirror, vec3(0.3, 0.5, 0.2))), 0.7) * mix(vec3(1.0), base / max(max(base.r, max(base.g, base.b)), 0.02), 0.5);
        }
        // One sees the form of a car by the horizon in its lacquer: road below it, the bright end of the sky above.
        float polish(vec3 back) {
            return mix(mix(0.62, 0.70, smoothstep(-0.50, -0.04, back.y)), mix(1.85, 0.95, smoothstep(0.03, 0.5, back.y)), smoothstep(-0.01, 0.02, back.y));
        }
        // Sheet metal bulges a little, also where its form here is flat: so each flank and tail shows the horizon, higher towards its ends,
        // and to whoever looks from above, too.
        vec3 bulged(vec3 back, vec3 n, float above, float aside) {
            float steep = 1.0 - n.y * n.y, level = 0.9 * n.y + 0.6 * (min(above, 0.30) - 0.06) - 0.03 * aside * aside;
            return vec3(back.x, mix(back.y, level, 0.9 * steep * steep), back.z);
        }
        // Which way a number rises over a surface, and by how much for each metre. Taken off n, it turns the surface as if that rose so high.
        vec3 rising(vec3 n, float number) {
            vec3 dx = dFdx(place), dy = dFdy(place), a = cross(dy, n), b = cross(n, dx);
            return (dFdx(number) * a + dFdy(number) * b) / dot(dx, a);
        }
        // Over the picture, each value as often as any other.
        float dots() { return fract(52.983 * fract(dot(gl_FragCoord.xy, vec2(0.06711, 0.00584)))); }
        #ifdef COPIES
        // What hides the player's car goes dot by dot. The last few would be holes in the wall behind.
        void dissolve() {
            float gone = fract(what.x) * 2.125;
            if (gone > 0.01 && (gone > 0.72 || dots() >= 1.0 - gone)) discard;
        }
        #endif
        // A smaller version of what the floor mirrors, without the steps of its points.
        vec4 softBelow(vec2 at, float size) {
            vec2 whole = vec2(textureSize(floorPicture, int(size))), spot = at * whole - 0.5, f = fract(spot), g = 1.0 - f;
            vec2 far = f * f * f / 6.0, near = g * g * g / 6.0, second = 2.0 / 3.0 - 0.5 * f * f * (2.0 - f), third = 1.0 - near - second - far;
            vec2 first = near + second, last = third + far, low = (spot - f - 0.5 + second / first) / whole, high = (spot - f + 1.5 + far / last) / whole;
            return (textureLod(floorPicture, low, size) * first.x + textureLod(floorPicture, vec2(high.x, low.y), size) * last.x) * first.y
                + (textureLod(floorPicture, vec2(low.x, high.y), size) * first.x + textureLod(floorPicture, high, size) * last.x) * last.y;
        }
        // Floors show the scene upside down: how much of it, and what.
        vec4 mirroredBelow(vec3 n, vec3 way, float ripple, float pool) {
            if (floorMirror.y <= 0.0 || n.y < 0.9) return vec4(0.0);
            #ifndef IMPRINT
            if (floorMirror.w < 0.0) return vec4(0.0);
            #endif
            float high = abs(place.y - floorMirror.x), edge = pow(1.0 - clamp(-way.y, 0.0, 1.0), 4.0);
            vec2 at = gl_FragCoord.xy / vec2(textureSize(floorPicture, 0)) * 0.5 + vec2(0.2, 1.0) * ripple;
            if (floorMirror.w == 1.0) {
                // Between pools asphalt is rough: it draws what is bright out into long streaks, and mirrors little else.
                // Each part is as soft as they lie apart, or a streak would break into steps.
                float down = clamp(0.17 / distance(place, eye), 0.006, 0.026), soft = log2(down * float(textureSize(floorPicture, 0).y)) + 0.6;
                // The sky is no lamp: drawn out as one it would make the road ahead white.
                float night = smoothstep(0.3, 1.4, powers.x), lamps = mix(0.7, 13.0, night),
                    sky = dot(skyAt(vec3(way.x, 0.1, way.z), 5.0), vec3(0.3, 0.5, 0.2)) * mix(1.2, 2.6, extent.w); // Under rain clouds it is brightest low over the land.
                sky *= sky;
                vec3 drawn = vec3(0.0), all = vec3(0.0);
                // They waver with the grain of the road, widen and fade.
                float sway = textureLod(texture3, place.xz * 0.45, 1.0).g - 0.5;
                for (int i = 0; i < 8; i++) {
                    float by = (float(i) - 3.0) * 1.5;
                    vec4 part = textureLod(floorPicture, at + vec2((sway * 0.5 + (i % 2 == 0 ? 0.16 : -0.16) * abs(by)) * down, by * down), soft + 0.5 + 0.12 * abs(by));
                    vec3 c = linear(part.rgb);
                    float bright = max(dot(c, vec3(0.3, 0.5, 0.2)) - sky, 0.0), near = 1.0 - 0.13 * abs(by);
                    all += c * (1.0 + part.a * 3.0) * near;
                    drawn += c * (0.25 + lamps * bright * bright + 6.0 * part.a) * near;
                }
                // What shines low over the land, lamps, shops and the last light of the sky, reaches down the whole road as a soft sheen.
                float low = -way.y / max(length(way.xz), 0.001), rise = low / max(abs(dFdy(low)), 0.00001) / (2.0 * float(textureSize(floorPicture, 0).y));
                if (night > 0.0) {
                    vec3 far_ = linear(textureLod(floorPicture, vec2(at.x, at.y + rise - 0.03), 4.0).rgb) + linear(textureLod(floorPicture, vec2(at.x, at.y + rise - 0.10), 4.5).rgb);
                    drawn += far_ * (night * 1.9 * exp(-3.5 * rise) * (0.4 + 0.6 * smoothstep(0.0, 0.14, rise)) * (1.0 + 0.8 * sway));
                }
                // Shop fronts and signs leave their colours on it.
                drawn = max(mix(vec3(dot(drawn, vec3(0.35, 0.45, 0.2))), drawn, 1.0 + 1.3 * night), vec3(0.0));
                // Rain falls into pools, too: what they mirror is drawn out as well.
                return vec4(mix(drawn * 0.22, all / 4.9, pool) / powers.z,
                    floorMirror.y * (0.25 - 0.25 * pool + night * mix(1.25, 0.35, pool) + 0.75 * edge) * smoothstep(4.0, 1.0, high));
            }
            vec4 seen = floorMirror.w <= 0.0 ? softBelow(at, floor(floorMirror.z * 6.0 + 0.5)) : textureLod(floorPicture, at, floorMirror.z * 6.0);
            return vec4(linear(seen.rgb) / powers.z * (1.0 + seen.a * 3.0),
                min(floorMirror.y * (0.25 + 0.75 * edge) + 0.3 * edge * step(0.5, 1.0 - floorMirror.w), 1.0) * smoothstep(0.5, 0.15, high));
        }
        // Plain pictures go to the window as they are, without the passes that read how bright it is.
        vec4 solid(vec3 c, vec3 glow) {
            #ifdef PLAIN
            return vec4(finish(c), 1.0);
            #else
            return vec4(finish(c), shine(c, glow));
            #endif
        }

        """;
}
