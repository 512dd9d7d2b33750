namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Roads, walls, grass and all plain things of the town.</summary>
    public static readonly string Town = Light + Shallows + FrontRows + Fronts + """
        uniform vec3 airAway;
        float line(float x, float width, float blur) { return clamp((0.5 * width - abs(x)) / blur + 0.5, 0.0, 1.0) * min(1.0, width / blur); }

        // What lies on a street runs out before a crossing, where it would end as if cut off. With a half in the last number the road goes on as another piece.
        float untilCrossing() { return fract(what.w) > 0.4 ? 1.0 : smoothstep(0.0, 3.5, min(uv.y, what.z - uv.y)); }

        // In the desert nobody paints bays or edges: the wind would cover them, and where it lies still its sand reaches into the lanes.
        bool isSandy() { return tint.r > 1.2 * tint.b; }
        float blown(float inwards, float along, float grain) {
            vec2 lies = vec2(along * 0.037, 0.5 + 0.2 * sign(uv.x));
            float reach = 0.7 * smoothstep(0.50, 0.72, texture(texture3, lies).g) + 0.5 * (texture(texture3, lies * 7.0).r - 0.4) - 0.3;
            // Rain washes it off.
            // It thins out towards the lane: a sharp edge would look torn, as it has no thickness.
            return smoothstep(0.40, -0.45, inwards - reach + 0.25 * (grain - 0.5)) * (1.0 - SNOW) * smoothstep(0.5, 0.0, WET);
        }

        // Lane lines, bays, zebra crossings and stop lines, from the numbers of lanes alone. Tells how far off the middle of the nearest lane is.
        float markings(out float off) {
            float half_ = what.y, length_ = what.z, code = floor(what.w);
            float forth = mod(code, 8.0), back = mod(floor(code / 8.0), 8.0), flags = floor(code / 64.0);
            bool parking = mod(flags, 2.0) > 0.5;
            // A planted middle is taken out, as if both halves met.
            float middle = mod(flags, 16.0) > 7.5 ? 1.3 : 0.0, right = sign(uv.x) * max(abs(uv.x) - middle, 0.0);
            half_ -= middle;
            float side = parking ? 2.2 : 0.5, lane = (2.0 * half_ - 2.0 * side) / (forth + back);
            float bx = fwidth(uv.x) + 0.002, by = fwidth(uv.y) + 0.002, x = right + half_ - side;
            off = abs(x - (clamp(floor(x / lane), 0.0, forth + back - 1.0) + 0.5) * lane);
            bool atEnd = uv.y > length_ * 0.5;
            float rest = atEnd ? length_ - uv.y : uv.y;
            bool crossing = mod(floor(flags / (atEnd ? 4.0 : 2.0)), 2.0) > 0.5;
            float paint = 0.0, clear_ = crossing ? 5.6 : 0.0;
            if (crossing) {
                // As many as fit whole between the kerbs: a part of one would look like a line that lies beside them.
                float bars = clamp((0.26 - abs(fract(uv.x * floor(what.y) / (what.y - 0.15)) - 0.5)) / bx + 0.5, 0.0, 1.0);
                bars = mix(bars, 0.52, clamp(bx * 2.0 - 0.5, 0.0, 1.0));
                paint = bars * line(rest - 2.2, 3.0, by);
                bool arriving = atEnd ? x > back * lane : x < back * lane;
                if (arriving && x > 0.0 && x < lane * (forth + back)) paint = max(paint, line(rest - 5.0, 0.45, by));
            }
            if (rest > clear_) {
                float k = clamp(floor(x / lane + 0.5), 0.0, forth + back), d = x - k * lane;
                // In dry land nobody paints more than he must.
                float apart = isSandy() ? 18.0 : 7.5, dashes = clamp((1.5 - abs(mod(uv.y, apart) - 0.5 * apart)) / by + 0.5, 0.0, 1.0);
                float lines = line(d, 0.13, bx) * dashes;
                if (k == back && middle > 0.0) lines = line(abs(uv.x) - middle - 0.12, 0.13, bx);
                else if (k == back && forth * back > 0.0) { if (forth + back > 3.0) lines = line(abs(d) - 0.13, 0.12, bx); }
                else if (k == 0.0 || k == forth + back) lines = isSandy() ? 0.0 : line(d, parking ? 0.1 : 0.14, bx) * (parking ? 0.8 : 1.0);
                // The eye follows a line farther than so few points would show it.
                paint = max(paint, min(lines * max((bx / 0.05 - 1.6) * smoothstep(5.0, 1.5, bx), 1.0), 1.0));
                if (parking && !isSandy() && rest > 8.0 && abs(right) > half_ - side) paint = max(paint, 0.8 * line(mod(uv.y, 6.0) - 3.0, 0.1, by));
            }
            return paint;
        }

        // By night eyes are set for what lamps light, and a road without them is dark.
        float darkRoad() { return 1.0 - 0.15 * clamp(powers.x - 1.0, 0.0, 1.0); }

        // Cars drip where they stand: a dark spot with a ragged edge, and drops around it.
        float oil(vec2 off, float grain) {
            float away = length(off) + 0.7 * (grain - 0.5);
            return 1.0 - 0.34 * smoothstep(0.5, 0.0, away) - 0.16 * smoothstep(0.62, 0.8, grain) * smoothstep(0.9, 0.4, away);
        }

        // Patches of younger asphalt, their borders worn away.
        float mended(float seed) {
            vec2 tile = vec2(floor(uv.x / 3.0), floor(uv.y / 7.0)), in_ = vec2(uv.x / 3.0, uv.y / 7.0) - tile;
            float chance = hash(tile + seed), inside = min(min(in_.x - 0.1, 0.75 - in_.x) * 3.0, min(in_.y - 2.0 * chance, 0.8 - in_.y) * 7.0);
            return chance < 0.09 ? 1.0 - 0.16 * smoothstep(0.0, 0.3, inside) : 1.0;
        }

        // Where streets cross, wheels go straight on and round the corners; uv is metres from the middle along the greater street.
        // Tells how far off the middles of the three ways are, and which of them there are.
        vec3 ways(vec4 arms, vec2 corner, out vec3 off) {
            vec2 lane = 1.65 + 1.3 * mod(floor(what.w / vec2(32.0, 16.0)), 2.0);
            off = vec3(abs(uv) - lane, length(corner) - what.z + 0.5 * (lane.x + lane.y));
            bool turns = (uv.x > 0.0 ? arms.x : arms.y) * (uv.y > 0.0 ? arms.z : arms.w) > 0.0 && min(corner.x, corner.y) > 0.0;
            return vec3(arms.z * arms.w, arms.x * arms.y, float(turns));
        }
        vec4 armsHere() { return mod(floor(what.w / vec4(1.0, 2.0, 4.0, 8.0)), 2.0); }

        // A wide yard was laid in courses, each with a grey of its own and sealed with tar against the next. Cars have dripped where they stood.
        float yard(float grain) {
            vec2 course = vec2(uv.x / 6.0 + 0.07 * (texture(texture3, vec2(uv.y * 0.013, 0.31)).g - 0.5), 0.0);
            course.y = uv.y / 27.0 + hash(vec2(floor(course.x), 3.0));
            vec2 to = (0.5 - abs(fract(course) - 0.5)) * vec2(6.0, 27.0);
            float blur = fwidth(uv.x) + fwidth(uv.y) + 0.004, tone = mix(0.80, 1.12, hash(floor(course)));
            tone *= 1.0 - 0.46 * max(line(to.x, 0.09, blur), line(to.y, 0.07, blur));
            vec2 spot = uv / 4.7, place_ = floor(spot);
            float chance = hash(place_ + 17.0);
            return chance < 0.65 ? tone : tone * oil((fract(spot) - 0.3 - 0.4 * vec2(hash(place_), chance)) * 4.7, grain);
        }

        float crossed(float grain) {
            float tone = mended(what.z);
            if (what.z <= 0.0) return tone * yard(grain);
            vec4 arms = armsHere();
            vec2 corner = what.z - abs(uv);
            vec3 off, there = ways(arms, corner, off), wheel = smoothstep(0.35, 0.0, abs(abs(off) - 0.75)) * there;
            tone *= 1.0 - 0.21 * max(wheel.x, max(wheel.y, wheel.z));
            // The joint between two courses of asphalt, each with its own grey, was sealed with tar.
            float joint = uv.x + 0.5 * (texture(texture3, vec2(uv.y * 0.021, what.z)).g - 0.5);
            tone *= mix(1.06, 1.16, smoothstep(-0.1, 0.1, joint)) * (1.0 - 0.3 * line(joint, 0.04, fwidth(uv.x) + 0.004));
            // Plain where the streets begin, as they are there.
            return mix(1.0, tone, smoothstep(0.0, 3.0, min(corner.x, corner.y)));
        }

        // Where two avenues cross, nobody may wait on the yellow grid.
        float hatched() {
            if (what.w < 48.0 || what.w > 63.5) return 0.0;
            float rim = what.z - 0.9 - max(abs(uv.x), abs(uv.y)), blur = fwidth(uv.x) + fwidth(uv.y) + 0.004;
            if (abs(what.z - 12.0) > 5.0 || rim < 0.0) return 0.0;
            vec2 bars = abs(fract(vec2(uv.x + uv.y, uv.x - uv.y) / 3.4) - 0.5) * 3.4;
            return max(line(min(bars.x, bars.y), 0.17, blur), line(rim - 0.1, 0.2, blur));
        }

        // Wheels polish two tracks into each lane, and oil drips between them. Whole blocks were paved anew, each with a grey of its own.
        // Then what drips from cars, and what the wind leaves along the kerb. Larger marks lie on the road as pictures.
        vec3 wear(float off, float grain, float broad) {
            float tone = 0.82 + 0.44 * clamp(1.25 - 2.2 * abs(off - 0.78), 0.0, 1.0);
            float worn = untilCrossing();
            #ifdef PLAIN
            return vec3(mix(1.0, tone, worn));
            #endif
            // Seen from a car, half the picture is road: old patches and a dark trace of oil between the wheels keep it from being one grey plane.
            tone *= mended(what.z) * (1.0 - 0.13 * smoothstep(0.5, 0.0, off + 0.6 * (grain - 0.5))) * mix(0.93, 1.05, smoothstep(1.0, 0.45, abs(off - 0.78) + 0.5 * broad));
            float gutter = what.y - abs(uv.x), rest = uv.x > 0.0 ? what.z - uv.y : uv.y;
            // One runs into the next: a straight joint across half the road would look like a wire's shadow.
            float block = uv.y / 34.0 + hash(vec2(what.z, sign(uv.x))) + 0.03 * (broad - 0.5), first = floor(block);
            float grey = mix(hash(vec2(first, sign(uv.x)) + what.zz), hash(vec2(first + 1.0, sign(uv.x)) + what.zz), smoothstep(0.92, 1.0, block - first));
            tone *= mix(0.95, 1.10, grey) * (1.0 - 0.35 * smoothstep(0.4, 0.1, gutter));
            float flags = floor(what.w / 64.0);
            if (mod(flags, 2.0) > 0.5 && gutter < 2.2) {
                float bay = floor((uv.y + 3.0) / 6.0), chance_ = hash(vec2(bay, what.z + sign(uv.x)));
                tone *= mix(1.0, oil(vec2(gutter - 1.1, (uv.y - bay * 6.0) * 0.7 + sign(uv.x) * 0.9), grain), smoothstep(0.3, 0.9, chance_));
            }
            else {
                // Most of all where cars wait.
                tone *= 1.0 - 0.30 * smoothstep(0.42, 0.0, off + 0.5 * (grain - 0.5)) * smoothstep(26.0, 5.0, rest);
            }
            float dust = smoothstep(1.5, 0.2, gutter + 1.6 * (broad - 0.5) + 0.8 * (grain - 0.5));
            return mix(vec3(1.0), tone * mix(vec3(1.0), vec3(1.34, 1.20, 0.98), dust), worn);
        }

        """ + Ruts + """
        #ifdef INLAYS
        // Two tracks beside the middle of a street: setts, steel rails with a groove, and between them the cable's slot in its steel frame.
        // Road is metres across and along. Gives how much of it is steel.
        float tracks(vec2 road, float grain, inout vec3 albedo, inout float paint) {
            float off = abs(abs(road.x) - 1.6), b = fwidth(road.x) + 0.002, bed = line(off, 1.72, b);
            vec2 sett = vec2(road.x / 0.215, road.y / 0.13);
            sett.x += 0.5 * mod(floor(sett.y), 2.0) + 0.3 * hash(vec2(floor(sett.y), 3.0));
            vec2 rim = 0.5 - abs(fract(sett) - 0.5), fine = fwidth(sett);
            float joints = max(smoothstep(0.10, 0.04, rim.x), smoothstep(0.16, 0.06, rim.y)), known = clamp(1.4 - 1.6 * max(fine.x, fine.y), 0.0, 1.0);
            vec3 stone = vec3(0.122, 0.116, 0.108) * (0.42 + 0.5 * grain + 0.8 * mix(0.5, hash(floor(sett)), known)) * (1.0 - 0.62 * mix(0.26, joints, known));
            albedo = mix(albedo, stone, bed);
            float steel = max(line(off - 0.575, 0.06, b), max(line(off - 0.475, 0.022, b), line(off - 0.045, 0.04, b))),
                gap = max(line(off - 0.515, 0.05, b), line(off, 0.05, b));
            albedo = mix(albedo * (1.0 - 0.92 * gap), vec3(0.23, 0.225, 0.215) * (0.7 + 0.6 * grain), steel);
            paint *= 1.0 - max(steel, gap);
            return steel;
        }

        // Two rows of bays, head to head.
        float bays() {
            float bx = fwidth(uv.x) + 0.002, by = fwidth(uv.y) + 0.002;
            return max(line(mod(uv.x + 1.35, 2.7) - 1.35, 0.12, bx), line(uv.y, 0.12, by));
        }
        #endif

        """ + Barren + Meadows + """
        // Out of town roads and land are one piece, and asphalt ends in a ragged edge. Light knows a softer one: it would cut them out by night.
        float asphalt = 0.0, verge = 0.0, brink = 0.0;
        // Rain darkens what faces up and fills its hollows. Snow lies there, grey and thin where wheels pass. Gives how much it mirrors.
        float weathered(inout vec3 albedo, inout vec3 n, int kind, float far, float grain, float broad, float dent) {
            // Roads and walls with a quarter in their last number lie under the land and stay dry.
            float up = (kind > 3 ? smoothstep(0.4, 0.66, n.y - 0.4 * min(above, 1.0) + 0.4 * (broad - 0.5) + 0.4 * (grain - 0.5)) : smoothstep(0.35, 0.8, n.y)) * (kind <= 1 && abs(fract(what.w) - 0.25) < 0.01 ? 0.0 : 1.0), damp = WET * up;
            bool road = kind == 1 || kind == 3;
            // By night wet land would be one black field, and at the edge of a road both meet softly.
            vec2 dims = mix(vec2(0.78, kind == 5 ? 0.62 : 0.45), vec2(0.6, 0.2), clamp(powers.x - 1.0, 0.0, 1.0));
            // Sand drinks it and turns dark.
            if (kind > 3) dims.y = mix(dims.y, 0.62, (1.0 - 0.5 * clamp(powers.x - 1.0, 0.0, 1.0)) * smoothstep(0.05, 0.12, albedo.r - 1.3 * albedo.b));
            albedo *= 1.0 - mix(dims.y, dims.x, road ? 1.0 : asphalt) * damp;
            float deep = 0.0;
            #ifdef SNOWY
            // Boughs bear it, too, once their leaves have gone.
            if (kind == 0 && what.w < -0.5) up = 0.9 * smoothstep(0.64, 0.84, n.y + 0.25 * (grain - 0.5));
            // The wind has swept it off some ledges of a rock.
            if (kind == 0 && abs(what.w - 1.4) < 0.05) {
                up = smoothstep(0.32, 0.64, n.y + 1.5 * min(texture(texture3, place.xz * 0.0067 + place.yy * vec2(0.013, 0.021)).g - 0.48, 0.0));
                // Beside blue snow dry stone would be as yellow as sand.
                albedo = mix(albedo, dot(albedo, vec3(0.3, 0.6, 0.1)) * vec3(0.62, 0.68, 0.80), SNOW);
                // Snow has slid down the slope against its back.
                if (what.w > 1.42) { up = 1.0; n = normalize(n + vec3(0.0, 1.3 * SNOW, 0.0)); }
            }
            // Waves keep the foot of a beach free of it, where sand is dark and grey.
            if (kind > 3) {
                float dry = smoothstep(0.30, 0.62, place.y + 1.5 + 0.3 * (broad - 0.5));
                up *= dry;
                albedo = mix(albedo, dot(albedo, vec3(0.3, 0.6, 0.1)) * vec3(0.50, 0.52, 0.56), SNOW * (1.0 - dry) * smoothstep(0.0, 0.06, albedo.r - 1.3 * albedo.b));
            }
            // On cars it lies thin on roof, hood and boot: paint shows through and round it, and windows stay free.
            bool thin = kind == 0 && what.z > 0.3;
            if (thin) up = min(up, smoothstep(0.86, 0.98, n.y));
            #ifdef COPIES
            if (thin) up *= smoothstep(0.55, 0.75, above);
            #endif
            #ifdef STANDING
            // Ploughs have thrown some over the kerb.
            if (kind == 0 && what.w > 1.5) up = 1.0;
            #endif
            // Snow that lies on things, or round their feet, is as white on all its sides; in hollows its own light is less.
            float hollow = 1.0;
            #ifdef COPIES
            bool lain = kind == 0 && abs(what.w + 0.25) < 0.05;
            if (lain) {
                // A mound runs out into crumbs, no higher than the snow round it.
                if (uv.y > 0.0 && uv.y < 0.35 && uv.y < 0.06 + 0.8 * (texture(texture3, place.xz * 0.83).r - 0.34)) discard;
                up = 1.0; hollow = min(albedo.b / 0.775, 1.0);
            }
            #else
            const bool lain = false;
            #endif
            // Every house has some blown against its foot. What stands in the streets has mounds of its own, a balcony has no foot, and into tunnels it does not come.
            #if !defined(PLAIN) && !defined(COPIES)
            // A quay has its foot in the water: there this number stands still.
            bool stands = fwidth(above) > 0.5 * fwidth(place.y);
            if (stands && (kind == 0 && what.z < 0.3 && what.w < 1.5 && abs(fract(what.w) - 0.25) > 0.01 || kind == 2) && abs(n.y) < 0.5 && above > 0.0 && above < 0.5 && far < 120.0) {
                float foot = smoothstep(0.03, -0.03, above - 0.05 - (kind == 2 ? 0.40 : 0.12) * max(texture(texture3, vec2(place.x + place.z, place.x - place.z) * 0.11).g - 0.36, 0.0));
                up = max(up, foot);
                n = normalize(n + vec3(0.0, 1.1 * foot, 0.0));
            }
            #endif
            #ifdef COPIES
            // The bright green of a cactus would glow in all that white.
            if (kind == 0) albedo *= mix(vec3(1.0), vec3(0.52, 0.48, 0.9), SNOW * smoothstep(0.0, 0.03, min(albedo.g - albedo.r, albedo.r - 1.3 * albedo.b)));
            #else
            // Seen from afar high land is white, with some grey rock where it is steep.
            float remote = kind == 4 ? smoothstep(150.0, 600.0, far) : 0.0;
            if (remote > 0.0 && uv.x <= 0.0) {
                up = mix(up, smoothstep(0.30, 0.62, n.y + 0.3 * (broad - 0.5)), remote);
                albedo = mix(albedo, vec3(dot(albedo, vec3(0.3, 0.6, 0.1))) * vec3(0.95, 0.93, 0.95), 0.85 * remote);
            }
            #endif
            deep = SNOW * up;
            if (kind == 4) {
                // Summer's green has gone out of what still shows, and snow clings to hedges and vines.
                albedo = mix(albedo, vec3(dot(albedo, vec3(0.3, 0.6, 0.1))) * vec3(1.0, 0.98, 0.85), 0.5 * SNOW);
                #ifdef COPIES
                albedo *= 1.0 - 0.4 * SNOW;
                deep = max(deep, 0.01 * SNOW); // Told below.
                #else
                deep = max(deep, SNOW * smoothstep(0.62, 0.78, 0.5 * grain + 0.42 * min(above, 1.0)));
                #endif
            }
            float afar = smoothstep(250.0, 900.0, far), ledge = -1.0;
            #if !defined(GREEN) && !defined(COPIES)
            // On bare rock every ledge bears it: only the slope counts, for its grains would be rows of dots.
            if (kind == 4 && uv.x > 0.0) {
                vec3 slope = normalize(normal);
                // The wind leaves much on one and little on the next: alike, they would be the layers of a cake.
                float swept = smoothstep(0.36, 0.60, textureLod(texture3, place.xz * 0.0043 + place.yy * vec2(0.0071, 0.0113), 2.0).g);
                deep = ledge = SNOW * smoothstep(0.0, 0.16, slope.y - mix(0.34, 0.66, max(swept, smoothstep(700.0, 1500.0, far))));
                deep = ledge = max(deep, 0.9 * SNOW * shelf);
                n = normalize(mix(n, slope, deep));
                // Against its foot it has drifted, here high and there low.
                if (uv.y < 0.0) {
                    float high = 60.0 + 60.0 * uv.y, drift = 0.8 + 8.0 * smoothstep(0.40, 0.62, textureLod(texture3, place.xz * 0.013, 2.0).g);
                    drift = SNOW * smoothstep(drift + 0.7, drift - 0.7, high + 1.6 * (grain - 0.5));
                    deep = ledge = max(ledge, drift);
                    n = normalize(n + vec3(0.0, 1.3 * drift, 0.0));
                }
            }
            #endif
            if (deep > 0.0) {
                float ploughed = 0.0;
                vec3 pressed = vec3(0.0);
                waves = textureLod(texture3, place.xz * 0.021, 4.0).r - 0.5;
                if (road || kind == 5 || far < 50.0) clumps = clumped(place.xz * 0.57);
                if (road) pressed = drifts(albedo, n, kind == 3, grain, broad);
                else {
                    if (kind == 5) pressed = ploughedOutside(albedo, n, grain, broad, ploughed);
                    // From afar these pictures would come back as a net.
                    deep = ledge < 0.0 ? smoothstep(0.28, 0.62, deep * (0.6 + mix(0.3 * grain + 0.35 * broad, 0.325, afar))) : ledge;
                }
                if (thin) deep = 0.68 * SNOW * up;
                // The wind has heaped it up and left blue hollows between.
                float heap = broad + 0.2 * grain;
                // Mounds over what lies buried melt into the land.
                float land = kind > 3 ? 1.0 : lain && uv.x < 0.5 ? smoothstep(0.5, 0.15, above) * smoothstep(0.70, 0.92, n.y) : 0.0;
                #ifndef PLAIN
                if (land > 0.0) {
                    float own = heap;
                    // Drifts lie across the wind, steep behind and long before, and over furrows snow is thin.
                    vec2 blown = mat2(0.8, 0.6, -0.6, 0.8) * place.xz;
                    heap = 0.72 * texture(texture3, blown * vec2(0.011, 0.026)).g + 0.12 * texture(texture3, blown * vec2(0.05, 0.09)).r + 0.16 * texture(texture3, place.xz * 0.0021).r - 0.02 + 0.07 * furrow;
                    deep *= 1.0 - 0.4 * smoothstep(0.2, 0.9, -furrow + 1.2 * (broad - 0.5));
                    if (far < 260.0) {
                        // Their lee sides turn away from the sun, and the wind has cut low ridges into them.
                        vec2 at = blown * vec2(0.011, 0.026), next = vec2(0.0, 0.06), cut = blown * vec2(0.035, 0.15) + 0.2 * broad, by = vec2(0.0, 0.03);
                        float steep = textureLod(texture3, at + next, 4.0).g - textureLod(texture3, at - next, 4.0).g,
                            ridge = textureLod(texture3, cut + by, 3.0).r - textureLod(texture3, cut - by, 3.0).r, near = land * (1.0 - ploughed) * (1.0 - far / 260.0);
                        ridge *= 0.35 + 0.65 * smoothstep(0.35, 0.6, textureLod(texture3, blown * 0.006, 3.0).b);
                        n = normalize(n - vec3(0.6, 0.0, 0.8) * ((2.2 * steep + 1.5 * ridge) * deep * near));
                        heap -= (0.3 * max(ridge, 0.0) + 0.7 * max(steep, 0.0)) * near;
                    }
                    // On far slopes so many of them would lie side by side as a net.
                    heap = mix(heap, 0.43 + 0.2 * texture(texture3, place.xz * 0.0007).g, smoothstep(120.0, 600.0, far));
                    heap = mix(own, heap, land);
                }
                #endif
                if (lain) heap = mix(heap, 0.52 + 0.1 * grain, smoothstep(0.02, 0.42, above)); // A mound is whiter than the hollows round it.
                heap = mix(heap, 0.36 + 0.3 * texture(texture3, place.xz * 0.00047).r, afar);
                vec3 snow = mix(mix(vec3(0.47, 0.56, 0.71), vec3(0.54, 0.62, 0.75), land), vec3(0.64, 0.705, 0.80), smoothstep(0.36, 0.57, heap)) * (0.94 + 0.1 * grain);
                snow *= mix(vec3(0.36, 0.46, 0.64), vec3(1.0), hollow);
                #if !defined(PLAIN) && !defined(COPIES)
                // On a roof the rows of tiles show through it, and here and there some has slid off.
                if (kind == 2 && above > 2.0 && n.y < 0.98 && far < 220.0) {
                    float slope_ = 1.0 - far / 220.0, slid = 0.75 * texture(texture3, uv * vec2(0.061, 0.083) + 0.001 * place.xz).b + 0.25 * texture(texture3, uv * vec2(0.31, 0.43)).r + 0.12;
                    snow *= 1.0 - 0.11 * slope_ * smoothstep(0.25, 0.06, fwidth(uv.y) * 8.0) * smoothstep(0.2, 1.0, sin(50.265 * uv.y)) - 0.10 * slope_ * smoothstep(0.40, 0.62, slid);
                    deep *= 1.0 - 0.75 * slope_ * smoothstep(0.76, 0.81, slid);
                }
                #endif
                #ifndef COPIES
                // Far slopes are blue, with bare woods on them: on plain white their trees would seem to float in the sky.
                if (kind == 4) {
                    snow *= mix(vec3(1.0), vec3(0.52, 0.62, 0.81), afar * (0.5 + 0.5 * smoothstep(1.0, 0.95, n.y)));
                    snow = mix(snow, vec3(0.085, 0.093, 0.110), min(wooded, 0.9) * smoothstep(120.0, 350.0, far));
                }
                #endif
                #ifdef COPIES
                // The sides of a clipped hedge stay green; from afar that would be a strip of summer.
                if (kind == 4) deep = SNOW * max(smoothstep(0.6, 0.9, n.y), 0.55 * smoothstep(50.0, 180.0, far));
                #endif
                albedo = road ? mix(albedo, pressed, deep) : mix(mix(albedo, snow, deep), pressed, ploughed);
                powder = max(deep, ploughed) * (1.0 - 0.7 * slush);
                #ifndef PLAIN
                if (!road && far < 50.0 && ledge < 0.0) {
                    // What lies as it fell is softly uneven, and here and there a crystal glints.
                    float calm = deep * (1.0 - ploughed) * (1.0 - far / 50.0);
                    vec2 lean = 0.035 * clumps.yz;
                    #ifdef COPIES
                    if (!thin) lean = mix(lain ? 1.2 * lean + 0.018 * clumped(place.xz * 1.9 + place.yy).yz : 3.0 * lean, lean, !lain ? 0.0 : uv.x < 0.0 ? 0.6 * land : land); // On things it lies in lumps.
                    if (lain && uv.x > 0.5) albedo *= 1.0 - vec3(0.18, 0.15, 0.10) * (calm * smoothstep(0.22, 0.48, broad + 0.5 * waves) * smoothstep(0.12, 0.02, above));
                    #else
                    // What ploughs have thrown up lies in clods.
                    if (kind == 0 && what.w > 1.5) {
                        vec3 clods = clumped(place.xz * 1.3);
                        lean = 1.5 * lean + 0.045 * clods.yz;
                        albedo *= 1.0 + calm * min(1.2 * clods.x, 0.0);
                    }
                    // People have trodden it.
                    float many = kind == 2 && above < 0.7 && n.y > 0.8 ? smoothstep(0.22, 0.48, broad + 0.5 * waves) : 0.0;
                    if (many > 0.0) {
                        vec4 steps = lumps(place.xz * 3.4, sun.xz, 0.5 * many * many, vec4(0.36, 0.44, 2.2, 2.4));
                        // The side of a print towards the sun lies in its own shade, and so does some of its bottom: lit as a round hollow it would look like a lump.
                        float shaded = smoothstep(-0.5, 0.4, dot(steps.xy, normalize(sun.xz + vec2(0.001))));
                        lean = mix(lean, 0.3 * steps.xy, steps.z);
                        albedo *= 1.0 - calm * mix(vec3(0.18, 0.15, 0.10) * many, mix(vec3(0.28, 0.23, 0.14), vec3(0.62, 0.52, 0.36), shaded), steps.z);
                    }
                    #endif
                    n = normalize(n - vec3(lean.x, 0.0, lean.y) * calm);
                    albedo += 0.5 * calm * smoothstep(0.74, 0.84, texture(texture3, place.xz * 1.3).r) * smoothstep(30.0, 8.0, far) * smoothstep(0.5, 0.8, n.y); // On steep sides it would run down in streaks.
                }
                #endif
            }
            #endif
            // Water stands in hollows and along the kerb, and mirrors more than the film between.
            if (kind == 5) { road = asphalt > 0.5; damp *= 1.0 - 0.8 * brink; } // A film of water runs off at the edge.
            // Their edges are soft: a sharp one would lie there like spilled film.
            float pools = 0.6 * smoothstep(0.47, 0.66, 0.77 * broad + 0.20 * dent + 0.03 * grain);
            if (kind == 1) pools = max(pools, untilCrossing() * smoothstep(1.0, 0.5, what.y - abs(uv.x) + 1.5 * (broad - 0.5)));
            // Country roads shed their water. Some stays in the ruts: a pool under an open sky would lie there like a stain.
            if (kind == 5) pools = what.z > 0.5 ? 0.4 * smoothstep(0.42, 0.08, abs(abs(abs(uv.x) - 1.65) - 0.78)) * smoothstep(0.35, 0.6, broad) : 0.0;
            if (slush > 0.0) return 0.35 * slush * deep;
            return damp * (1.0 - smoothstep(0.3, 0.55, deep)) * (kind == 5 ? mix(0.10, 0.36 + 0.64 * pools, asphalt) : road ? 0.36 + 0.64 * pools : kind > 3 ? 0.10 : 0.35);
        }

        float trodden = 1.0; // How bright a dry track is beside the sand round it, in whatever light falls on both.

        // Roads out of town run out into the grass. On a piece of road uv is metres across and along; where some meet, it is how far the loose and the paved ones are away.
        vec3 track(vec3 green, vec4 grain, vec4 broad, float stones, out float wet) {
            // The wide one has two lanes each way.
            float sort = mod(what.w, 4.0);
            bool fork = what.z < 0.5, earthen = abs(sort - 2.0) < 0.5, wide = sort > 2.5, paved = sort < 0.5 || wide, dry = what.w > 63.5, atEnd = uv.y > what.z * 0.5;
            float across = abs(uv.x), rest = fork ? 0.0 : min(uv.y, what.z - uv.y), ragged = 1.3 * (grain.r - 0.5) + 1.1 * (broad.g - 0.5);
            float loose = fork ? uv.x : across - what.y, hard = fork ? uv.y : paved ? loose : 9.0;
            float meets = mod(floor(what.w / (atEnd ? 16.0 : 4.0)), 4.0);
            // Where a track leaves a paved road, wheels have carried earth out, and the asphalt crumbles.
            float crumbles = !paved && meets == 1.0 ? 0.8 : 0.1;
            if (crumbles > 0.5) hard = max(rest - 2.0 - 5.0 * (grain.r - 0.5) - 2.5 * (grain.b - 0.5) - 0.8 * (stones - 0.5), loose);
            vec3 pebbles = vec3(0.27, 0.235, 0.185) * (0.45 + 0.5 * grain.g + 0.6 * stones),
                earth = vec3(0.165, 0.105, 0.062) * (0.5 + 0.5 * grain.r + 0.5 * stones + 0.3 * broad.b);
            if (dry) pebbles = earth = green * (0.80 + 0.32 * stones);
            float cover = smoothstep(0.3, -0.3, min(loose, crumbles > 0.5 ? hard : hard - 0.75) + ragged), rut = 0.0;
            if (!paved && !fork) {
                rut = smoothstep(0.42, 0.1, abs(across - 0.82 + 0.2 * (broad.r - 0.5))) * smoothstep(0.0, 5.0, rest);
                if (meets > 1.5) earth = mix(earth, pebbles, smoothstep(0.5, -0.5, rest - 3.0 - 2.0 * ragged));
                cover *= 1.0 - (earthen ? 0.95 : 0.6) * smoothstep(0.62, 0.2, across + 0.7 * ragged) * smoothstep(2.0, 9.0, rest) * (1.0 - rut);
            }
            vec3 c = mix(green, (earthen ? earth : pebbles) * (1.0 - 0.22 * rut), cover);
            if (dry && (fork || !paved)) {
                // Wheels have pressed the sand into two ruts, here deep and there hardly, with a low rim on both sides. Between them lies what they threw up, and along both sides a low, pale bank.
                float edge = loose + 0.5 * ragged, bed = smoothstep(0.25, -0.25, edge) * smoothstep(0.0, 1.5, hard), away_ = abs(across - 0.82 + 0.16 * (broad.r - 0.5)) + 0.08 * (grain.r - 0.5),
                    there = fork ? 0.0 : smoothstep(0.0, 5.0, rest) * (0.35 + 0.65 * smoothstep(0.36, 0.58, texture(texture3, vec2(uv.y * 0.011, 0.5 + 0.3 * sign(uv.x))).g)), worn = there * smoothstep(0.27, 0.15, away_);
                #ifndef PLAIN
                // Tyres leave their blocks in it.
                worn *= 1.0 - 0.35 * smoothstep(0.09, 0.02, fwidth(uv.y)) * smoothstep(-0.2, 0.5, sin(27.0 * uv.y + 9.0 * abs(across - 0.82)));
                #endif
                trodden = mix(mix(1.0 + 0.10 * smoothstep(0.4, 0.1, abs(edge - 0.4)), 0.85 * (0.8 + 0.4 * stones), bed), 0.72, worn) * (1.0 + 0.10 * there * smoothstep(0.11, 0.02, abs(away_ - 0.34)));
                c = green;
            }
            // Water stands where a rut is deepest, with mud round it; its edge is that of the hollow.
            float hollow = earthen && !dry ? 0.5 * rut * cover + 0.3 * broad.r + 0.4 * grain.b + 0.05 * stones : 0.0;
            c *= 1.0 - 0.45 * smoothstep(0.74, 0.90, hollow);
            wet = 0.8 * smoothstep(0.885, 0.96, hollow);
            c = mix(c, vec3(0.040, 0.030, 0.020), 0.8 * wet);
            asphalt = smoothstep(crumbles, -crumbles, hard + 0.20 * (grain.g - 0.42));
            // The sun fades what is dark by night.
            trodden = mix(trodden * mix(trodden, 1.0, smoothstep(0.5, 1.2, powers.x)), 1.0, max(asphalt, SNOW));
            // Pale gravel in the light that dark asphalt needs would draw a bright line.
            verge = mix(0.12 * smoothstep(0.55, -0.2, hard), 1.0, asphalt * asphalt * asphalt);
            brink = smoothstep(-0.8, 0.0, hard);
            if (asphalt <= 0.0) return c;
            vec3 old = vec3(0.112, 0.108, 0.103) * (0.24 + 0.2 * grain.r + 0.5 * broad.g + 1.0 * stones) * darkRoad();
            if (paved && !fork) {
                float bx = fwidth(uv.x) + 0.002, by = fwidth(uv.y) + 0.002;
                float off = abs(abs(across - (wide ? 3.5 : 0.0)) - 1.65);
                // Where roads meet, the tracks of wheels run out: an edge across the road would look like another asphalt.
                old *= 1.0 + (0.20 * smoothstep(0.46, 0.10, abs(off - 0.78)) - 0.18 * smoothstep(0.55, 0.0, off)) * smoothstep(0.0, 9.0, rest);
                vec2 tile = vec2(uv.x / 3.3, uv.y / 11.0), in_ = fract(tile);
                if (!dry && hash(floor(tile) + what.zz) < 0.1)
                    old *= 1.0 - 0.16 * smoothstep(-0.05, 0.3, min(min(in_.x - 0.16, 0.8 - in_.x) * 3.3, min(in_.y, 0.45 - in_.y) * 11.0) + 0.7 * (grain.g - 0.5));
                float dashes = clamp((1.5 - abs(mod(uv.y, 9.0) - 4.5)) / by + 0.5, 0.0, 1.0), side = line(across - what.y + (wide ? 0.75 : 0.32), 0.12, bx);
                float middle = wide ? line(across - 0.14, 0.12, bx) : line(uv.x, 0.12, bx) * (dry ? 1.0 : dashes);
                if (wide) side = max(side, line(across - 3.5, 0.12, bx) * dashes);
                // Chipped in crumbs: a soft gap would look as if a line were broken.
                float held = (0.7 + 0.3 * grain.g) * (1.0 - 0.55 * smoothstep(0.26, 0.20, stones + 0.25 * grain.g));
                if (dry) { old = mix(old, vec3(0.62, 0.36, 0.05), middle * held); middle = 0.0; }
                float lines = max(side, middle);
                old = mix(old, vec3(0.62, 0.61, 0.57), lines * held);
                if (dry) old = mix(old, green * (0.66 + 0.5 * stones), blown(-loose, uv.y, grain.r));
            }
            else if (fork) old = mix(old, vec3(0.62, 0.61, 0.57), line(hard + what.y, 0.12, fwidth(hard) + 0.002) * (0.7 + 0.3 * grain.g));
            return mix(c, old, asphalt);
        }

        #ifndef PLAIN
        // Hot air over level ground mirrors the sky like pools of water, which flee from whoever comes.
        vec3 mirage(vec3 light, int kind, vec3 way, float far) {
            float here = kind == 1 || kind == 3 || asphalt > 0.5 ? 1.0 : kind == 4 ? 0.75 * max(uv.y, 0.0) : 0.0;
            if (here == 0.0) return light;
            float pools = texture(texture3, place.xz * 0.0031 + vec2(time * 0.0017, 0.0)).g;
            here *= weather.w * smoothstep(0.024, 0.010, -way.y) * smoothstep(70.0, 170.0, far) * smoothstep(0.30, 0.55, pools);
            return mix(light, linear(skyAt(normalize(vec3(way.x, 0.05 - 2.5 * way.y, way.z)), 2.5)) / powers.z, 0.82 * here);
        }
        #endif

        #ifndef PLAIN
        // What a film of water shows of all that stands around.
        vec3 filmed(vec3 way, vec3 n, vec4 grain, float damp) {
            return mirrorAt(normalize(reflect(way, n) + vec3(grain.g - 0.5, 0.0, grain.b - 0.5) * 0.05 * (1.0 - damp)), 4.0 - 2.5 * damp);
        }
        #endif

        #if defined(STANDING) && !defined(PLAIN)
        // In a tunnel lamps hang in two rows, twelve metres apart: each throws a pool on the road and an arc on the wall beside it.
        // On walls and whatever else stands there, uv counts their tiles, five from lamp to lamp and from the top of the painted foot up.
        float underLamps(int kind, vec3 n) {
            float along = kind == 1 ? uv.y / (3.0 * what.z / floor(0.25 * what.z + 0.5)) : 0.2 * uv.x, high = kind == 1 ? 0.0 : 1.5 + 2.4 * uv.y;
            vec2 off = vec2(12.0 * abs(fract(along) - 0.5), 0.0);
            off.y = 12.0 - off.x;
            if (n.y < -0.5) return 0.5 + 1.6 * smoothstep(4.5, 1.0, off.x) * smoothstep(3.0, 0.5, abs(abs(2.4 * uv.y) - 5.3));
            float down = max(5.2 - high, 0.0), aside = kind == 1 ? abs(abs(uv.x) - 0.62 * what.y) : 4.0;
            vec2 far = off * off + down * down + aside * aside, falls = down * (n.y > 0.5 ? down : aside) / (far * far);
            return 0.34 + 64.0 * (falls.x + falls.y);
        }
        #endif

        void main() {
            #ifdef COPIES
            dissolve();
            #endif
            vec3 n = normalize(normal), way = place - eye;
            float far = length(way); way /= far;
            #ifndef COPIES
            grounded = n;
            #endif
            #ifdef ONLY
            const int kind = ONLY;
            #else
            int kind = int(what.x + 0.5);
            #endif
            #if defined(PLAIN) && defined(SMOOTH)
            const vec4 grain = vec4(0.5), broad = vec4(0.5);
            #else
            vec2 on = abs(n.y) > 0.5 ? place.xz : vec2(dot(place.xz, vec2(-n.z, n.x)), place.y * 1.7);
            vec4 grain = texture(texture3, (kind == 4 && n.y < 0.7 ? upwards(n) : on) * 0.21), broad = texture(texture3, on * 0.013);
            #endif
            vec3 albedo = linear(tint.rgb), glow = vec3(0.0);
            float gloss = 0.0;
            if (kind == 0) {
                gloss = what.z;
                glow = albedo * abs(what.y) * max(powers.x * 0.6, what.y < 0.0 ? 0.6 : 0.0);
                #ifndef PLAIN
                bool rock = abs(what.w - 1.4) < 0.05;
                if (what.w < -0.5 || rock) {
                    vec3 side = abs(n);
                    vec2 small = place.xz * 0.9, large = small;
                    if (rock) {
                        small = (side.y > max(side.x, side.z) ? place.xz : side.x > side.z ? place.zy : place.xy) * 0.17;
                        large = vec2((place.x + place.z) * 0.011, place.y * 0.12);
                    }
                    else if (n.y <= 0.5) {
                        float turn = atan(n.x, n.z);
                        small = vec2(turn * 0.477, place.y * 0.37); large = vec2(turn * 0.318, place.y * 0.11);
                    }
                    vec4 rough = texture(texture3, small), bands = texture(texture3, large);
                    if (rock) {
                        // Weathered in bands, with lichen where the sky reaches it.
                        albedo *= (0.15 + 0.9 * rough.r + 0.8 * bands.g) * mix(0.6, 1.0, smoothstep(0.0, 0.3, above));
                        albedo = mix(albedo, vec3(0.16, 0.17, 0.07), 0.6 * smoothstep(0.52, 0.62, rough.g) * smoothstep(0.0, 0.7, n.y));
                    }
                    else if (n.y > 0.5) albedo *= mix(0.35 + 1.3 * rough.r, 1.0, clamp(far / 45.0, 0.0, 1.0)); // Earth lies in crumbs.
                    else {
                        // Furrows run up the bark of a trunk, which is dark at its foot and in the rain.
                        float furrows = smoothstep(0.0, 0.16, abs(bands.g - 0.5)) * smoothstep(0.0, 0.10, abs(bands.r - 0.47));
                        albedo *= mix((0.42 + 0.72 * furrows) * (0.62 + 0.8 * rough.r), 0.84, clamp(far / 70.0, 0.0, 1.0)) * mix(0.72, 1.0, smoothstep(0.0, 0.7, above)) * (1.0 - 0.5 * WET);
                    }
                }
                #ifdef STANDING
                // Paint on the road: wheels and frost have chipped it.
                if (abs(what.w - 0.5) < 0.05) albedo = mix(vec3(0.085), albedo, smoothstep(0.12, 0.42, 0.55 * grain.g + 0.45 * broad.r));
                #endif
                // Kerbstones, a metre each, grimy above the gutter.
                if (what.w > 1.5) albedo *= (0.62 + 0.25 * grain.r + 0.3 * broad.g + 0.16 * hash(vec2(floor(abs(uv.x) + 0.5), 5.0)))
                    * (1.0 - 0.65 * line(fract(uv.x + 0.5) - 0.5, 0.022, fwidth(uv.x) + 0.002)) * (n.y > 0.5 ? 1.0 : mix(0.55, 1.0, smoothstep(0.0, 0.1, above)));
                #endif
            }
            else if (kind == 1 || kind == 3) {
                #ifdef PLAIN
                float stones = 0.5;
                #else
                float stones = mix(texture(texture3, place.xz * 0.57, -0.8).r, 0.5, clamp(far / 32.0, 0.0, 1.0));
                #endif
                albedo = linear(tint.rgb) * vec3(0.108, 0.109, 0.111) * (0.34 * grain.r + 0.7 * broad.g + 1.25 * stones) * darkRoad();
                float steel = 0.0, off = 0.0, paint = kind == 1 ? markings(off) * (0.62 + 0.38 * grain.g) : 0.0;
                if (kind == 1) albedo *= wear(off, grain.r, broad.g);
                #ifndef PLAIN
                else albedo *= what.y > 0.5 ? oil(uv, grain.r) : crossed(grain.r);
                #endif
                #ifdef INLAYS
                if (kind == 3 && what.w > 255.5) paint = bays() * smoothstep(0.1, 0.5, grain.g);
                else if (kind == 1 ? what.w > 1023.5 : what.w > 63.5) steel = tracks(kind == 3 && what.w > 127.5 ? uv.yx : uv, grain.r, albedo, paint);
                #endif
                #ifndef PLAIN
                // Frost chips paint in crumbs, most of all where wheels pass. Soft bare patches would look like dirt.
                paint *= 1.0 - 0.6 * smoothstep(0.26, 0.20, stones + 0.25 * grain.g - (kind == 1 ? 0.05 * smoothstep(0.45, 0.1, abs(off - 0.78)) : 0.0));
                #endif
                albedo = mix(albedo, vec3(0.66, 0.65, 0.61), paint);
                #ifndef PLAIN
                if (kind == 3) albedo = mix(albedo, vec3(0.60, 0.36, 0.05), hatched() * smoothstep(0.25, 0.6, 0.5 * grain.g + 0.5 * broad.r));
                #endif
                if (kind == 1 && isSandy()) albedo = mix(albedo, vec3(0.33, 0.145, 0.066) * (0.65 + 0.7 * stones), untilCrossing() * blown(what.y - abs(uv.x) - 0.5, uv.y, grain.r));
                gloss = max(0.05, 0.55 * steel);
            }
            else if (kind == 2) {
                vec4 front = facade(albedo, glow, way, n, far);
                albedo = front.rgb;
                gloss = front.a;
            }
            else if (kind == 4) {
                // Pale sand takes the colour of the evening.
                albedo *= mix(vec3(1.0), vec3(0.74, 0.62, 0.60), smoothstep(0.5, 0.2, sun.y) * smoothstep(0.45, 0.75, albedo.g));
                vec4 wide = texture(texture3, place.xz * 0.0021);
                #ifndef GREEN
                if (uv.x > 0.0) albedo = mix(meadow(albedo, grain, broad, wide), barren(albedo, uv, grain, broad, wide, far, n), min(uv.x, 1.0));
                else
                #endif
                #ifdef PLAIN
                albedo = meadow(albedo, grain, broad, wide);
                #else
                if (what.z == 0.0) albedo = turf(meadow(albedo, grain, broad, wide), albedo, n.y, way, far, grain);
                else albedo = sown(albedo * (0.45 + 0.45 * grain.r + 0.4 * broad.g), what.z, grain, broad);
                #endif
                albedo = grown(albedo, n.y < 0.78 ? upwards(n) : place.xz, n.y, -uv.x, what.y, grain, broad, wide);
            }
            else if (kind == 5) {
                #ifdef PLAIN
                float stones = 0.5;
                #else
                float stones = mix(texture(texture3, place.xz * 0.57, -0.8).r, 0.5, clamp(far / 32.0, 0.0, 1.0));
                #endif
                vec4 wide = texture(texture3, place.xz * 0.0021);
                #ifndef GREEN
                float soil = floor(what.w / 64.0);
                vec3 rough = n; // Its pebbles don't lie on the road.
                if (soil > 0.5) albedo = barren(albedo, vec2(soil > 1.5 && soil < 2.5 ? 2.0 : 1.0, float(soil > 2.5)), grain, broad, wide, far, rough);
                else
                #endif
                #ifdef PLAIN
                albedo = meadow(albedo, grain, broad, wide);
                #else
                albedo = what.w < 63.5 ? turf(meadow(albedo, grain, broad, wide), albedo, n.y, way, far, grain) : meadow(albedo, grain, broad, wide);
                #endif
                albedo = track(albedo, grain, broad, stones, gloss);
            }
            // Waves run up the sand as a film of water with foam at its edge, and leave it dark.
            float shore = place.y + 1.5, film = 0.0, sea = 0.0;
            if (kind > 3 && shore < 0.9 && n.y > 0.4) {
                float reach = 0.26 + 0.10 * sin(time * 0.8 + 9.0 * broad.r + place.x * 0.03) + 0.16 * (broad.g - 0.5) + 0.10 * (grain.r - 0.5);
                film = clamp(1.0 - shore * abs(shore) / (reach * reach), 0.0, 1.0);
                albedo *= mix(0.5, 1.0, smoothstep(0.34, 0.62, shore));
                // Where the sea begins it looks as the sea does, or that would end in a line.
                sea = film * smoothstep(0.20, 0.02, shore + 0.05 * (broad.g - 0.5));
                albedo = mix(albedo, mix(vec3(0.026, 0.098, 0.100), vec3(0.050, 0.245, 0.250), sea), film);
                // The last wave leaves a line of bubbles, and behind it a lace of them that tears.
                float past = reach - shore, bubbles = 0.5 * texture(texture3, place.xz * 1.5).g + 0.5 * texture(texture3, place.xz * 4.1).r, lace = smoothstep(-0.01, 0.01, past) * smoothstep(0.20, 0.0, past);
                albedo = mix(albedo, vec3(0.74, 0.77, 0.76), 0.85 * max(smoothstep(0.022, 0.004, abs(past)) * (0.3 + 0.7 * smoothstep(0.40, 0.56, bubbles)), lace * smoothstep(0.50, 0.62, bubbles + 0.12 * lace)));
            }
            #ifdef STANDING
            else if (kind == 0 || kind == 2) albedo = soaked(albedo, grain.g);
            #endif
            float damp = WET + SNOW > 0.0 ? weathered(albedo, n, kind, far, grain.r, broad.g, grain.g) : 0.0;
            damp = max(damp, 0.5 * film * (1.0 - sea));
            tarred = kind == 5 ? verge : float(kind == 1 || kind == 3);
            #ifdef STANDING
            // Arrows are lit as the lines beside them.
            if (kind == 0 && abs(what.w - 0.5) < 0.05) tarred = 1.0;
            #endif
            whiteness = whitenessOf(albedo);
            // Painted lines are lit nearly as the asphalt round them, or they would be darker than it.
            if (tarred > 0.95) whiteness = mix(0.06, whiteness, 0.7 + 0.3 * SNOW);
            float facing = dot(n, sun);
            if (kind == 0 || kind == 2) facing = against(facing);
            // The sun falls through panes. Shadows of other towers would lie on them as on plaster.
            if (kind == 2) facing *= 1.0 - isTower() * mix(0.6 * smoothstep(0.45, 0.2, sun.y), 1.0, smoothstep(0.5, 0.8, gloss)) * smoothstep(400.0, 150.0, far);
            #ifdef COPIES
            // A low, strong sun would cut what is round in two: gold and black.
            float evening = kind == 0 && abs(what.w + 0.25) > 0.05 && powers.x < 1.2 ? smoothstep(0.45, 0.2, sun.y) : 0.0; // Snow round a foot is lit as that on the ground.
            facing *= mix(1.0, smoothstep(-0.05, 0.8, facing), evening);
            #endif
            #if defined(STANDING) && !defined(PLAIN)
            if (kind < 3 && above < -1.0) ownLamps = underLamps(kind, n);
            #endif
            vec3 light = daylight(n, facing);
            #ifdef COPIES
            light += sunLight * vec3(0.05, 0.06, 0.08) * (evening * smoothstep(0.5, -0.3, dot(n, sun)));
            #endif
            // Beside warm gravel the blue shade of a post would be a stripe of paint.
            if (kind != 2 && sun.y < 0.5 && powers.x < 1.2 && n.y > 0.5)
                light = mix(light, dot(light, vec3(0.35, 0.5, 0.15)) * vec3(1.32, 0.90, 0.80), 0.9 * smoothstep(0.5, 0.3, sun.y) * (1.0 - sunlit) * (1.0 - SNOW));
            // In the shade of a sunset balconies are as dark as the wall that they hang on.
            if (kind == 0 && sun.y < 0.45 && powers.x < 1.2)
                light *= 1.0 - 0.45 * smoothstep(3.0, 4.5, above) * smoothstep(0.2, 0.0, sunlit * dot(n, sun));
            // By night shops and lamps light a street's foot, and over some storeys its fronts turn dark and greyish blue, but not where a spotlight falls.
            if (kind == 0 || kind == 2) light *= mix(vec3(1.0), vec3(0.50, 0.44, 0.47), smoothstep(4.0, 18.0, above) * smoothstep(1.0, 1.4, powers.x) * smoothstep(1.8, 0.3, light.r));
            // Snow stays white by night.
            float pale = (kind == 0 && (what.w > 1.5 || abs(what.w + 0.25) < 0.05) ? 1.0 : 0.7) * powder * smoothstep(1.0, 1.2, powers.x); // Kerbs and mounds lie in what covers the ground.
            bool matt = kind == 0 && what.y == 0.0 && gloss <= 0.35 && tarred < 0.95;
            if (kind > 3) albedo = tarred > 0.95 ? albedo * (1.0 - 0.1 * smoothstep(1.0, 1.2, powers.x)) : mix(told(albedo, light), albedo, pale);
            else if (matt) {
                albedo = mix(unlit(albedo, light), albedo, pale);
                // What one drives and walks on is as dark between the lamps as the asphalt beside it.
                if (n.y > 0.7 && powers.x > 1.2) albedo *= mix(mix(0.5, 1.0, smoothstep(0.0, 0.2, light.r - 0.8 * light.b)), 1.0, pale);
            }
            // A far white house would hang before the dark land as a scrap of paper.
            #ifdef COPIES
            bool sinks = matt;
            #else
            bool sinks = kind == 2;
            #endif
            float lost = sinks && powers.x > 1.2 ? smoothstep(160.0, 340.0, far) * (1.0 - pale) : 0.0;
            if (lost > 0.0) {
                albedo = mix(albedo, told(albedo, light), lost);
                light = mix(light, dusky(light, 0.8), lost);
            }
            // A lawn between kerbs stays green in it, or it would seem to end there and go on as asphalt.
            if (kind > 3 || matt) albedo = mix(inBeam(albedo, light), albedo, kind == 4 && what.w > 0.5 ? 0.65 : 0.0);
            albedo *= trodden;
            #ifndef GREEN
            #ifdef COPIES
            // Red stones beside the road are as dull as the ground by night: in blue light they would be pink.
            if (kind == 4 && uv.x > 0.0 && uv.x < 1.5) albedo = mix(albedo, dot(albedo, vec3(0.3, 0.6, 0.1)) * vec3(0.93, 0.65, 0.49), 0.85 * smoothstep(1.05, 1.3, powers.x));
            #endif
            // The moon draws the edges of rocks and picks out their ledges.
            if (kind == 4 && uv.x > 0.0 && powers.x > 1.2) {
                float rim = 1.0 - max(dot(-way, n), 0.0);
                light += skyLight * (smoothstep(0.85, 0.6, n.y) * (0.5 + 2.6 * rim * rim * rim) + 1.1 * smoothstep(0.62, 0.78, n.y) * smoothstep(0.97, 0.88, n.y));
            }
            #endif
            // In the sun snow is a cool white, and all shade in it is blue.
            if (powder > 0.0 && powers.x < 1.0) albedo *= mix(vec3(1.0), mix(vec3(0.78, 0.93, 1.25), vec3(0.85, 1.0, 1.36), sunlit * smoothstep(0.0, 0.22, dot(n, sun))), powder);
            light = albedo * light + glow;
            #ifndef PLAIN
            if (sea > 0.0) {
                light = mix(light, shallows(way, texture(texture3, mat2(0.87, -0.5, 0.5, 0.87) * place.xz * 0.09 - vec2(time * 0.03, 0.0)).rg - 0.5), sea);
                gloss *= 1.0 - sea; damp *= 1.0 - sea; /* Wet grass below it does not shine. */
            }
            if (weather.w > 0.0 && far > 70.0 && n.y > 0.8) light = mirage(light, kind, way, far);
            #endif
            #ifdef PLAIN
            if (gloss > 0.3 || damp > 0.0) {
                float tower = kind == 2 ? isTower() : 0.0;
                vec3 seen = linear(skyAt(vec3(-way.x, 0.3, way.z), 4.0));
                // Under rain clouds no wet road is blue.
                seen = mix(seen, vec3(dot(seen, vec3(0.3, 0.5, 0.2))), extent.w);
                light = mix(light, seen / powers.z * mix(vec3(1.0), vec3(0.46, 0.54, 0.64), tower), 0.12 + 0.2 * damp + 0.2 * tower);
            }
            #else
            // On dry land only the film of the waves mirrors anything.
            if (kind == 4 && WET + SNOW == 0.0) {
                if (damp > 0.0) light = mix(light, filmed(way, n, grain, damp), damp * (0.05 + 0.8 * pow(1.0 - clamp(dot(-way, n), 0.0, 1.0), 5.0)));
            }
            else if (gloss + damp > 0.0) {
                vec3 back = reflect(way, n);
                float tower = kind == 2 ? isTower() * smoothstep(0.1, 0.85, gloss) : 0.0;
                // No pane hangs quite like its neighbour.
                if (tower > 0.0) back = normalize(back + (fract(hash(floor(uv)) * vec3(1.0, 37.7, 91.3)) - 0.5) * 0.035);
                float edge = pow(1.0 - clamp(dot(-way, n), 0.0, 1.0), 5.0);
                float lampsShine = max(smoothstep(1.1, 2.2, powers.x), damp) * smoothstep(-3.0, -0.6, above);
                if (lampsShine > 0.0 && n.y > 0.9) {
                    // By night asphalt shines faintly. Where no picture mirrors the lamps over a wet one, it does so where the mirrored ray meets their height;
                    // elsewhere that would be light without a lamp.
                    vec3 lamps = fromAbove(place.xz + back.xz / max(dot(back, n), 0.05) * (floorMirror.y > 0.0 ? 0.0 : 7.0 * min(damp * 5.0, 1.0))).rgb;
                    if (floorMirror.w == 1.0) lampsShine *= 1.0 - 0.8 * WET;
                    light += lamps * lamps * powers.x * lampsShine * (0.03 + 0.2 * edge + 0.04 * damp) * (0.5 + grain.r);
                }
                vec3 seen = linear(skyAt(vec3(back.x, abs(back.y) + 0.02, back.z), 2.0));
                // Low rays meet the houses opposite, not the sky.
                vec3 houses = (skyLight * 0.16 + sunLight * 0.05) * vec3(1.0, 0.94, 0.86);
                seen = kind == 2 ? opposite(back, n, houses, seen, far) : mix(houses, seen, smoothstep(0.02, 0.42, back.y));
                // A puddle is murky, and mirrors the trees round it before it mirrors the sky.
                if (kind == 5 && tarred < 0.5) seen *= mix(vec3(0.45, 0.44, 0.36), vec3(0.95, 0.88, 0.74), smoothstep(0.10, 0.55, back.y + 0.5 * (grain.g - 0.5)));
                // Tinted glass stays darker and bluer than the whitest sky.
                seen *= 1.3 / powers.z * mix(vec3(1.0), vec3(0.46, 0.60, 0.82), tower * max(smoothstep(0.25, 0.6, seen.r), smoothstep(0.0, 0.5, edge)));
                // Lacquer of parked cars.
                if (kind == 0 && gloss > 0.35) {
                    vec3 bent = gloss > 0.5 ? bulged(back, n, above - 0.75, 0.9) : back + vec3(0.0, above * 0.14, 0.0);
                    seen = lacquered(streetAt(bent, gloss > 0.5 ? 0.10 : 0.26), albedo);
                    if (gloss > 0.5) light *= polish(bent);
                    else seen *= 0.45; // Behind glass it is dark: as bright as lacquer it would be a grey slab.
                    gloss = max(gloss, 0.8);
                }
                seen += tower * sunLight * 5.0 * smoothstep(0.9975, 0.9993, dot(back, sun));
                light = mix(light, seen, gloss * (0.07 + 0.75 * edge) + (gloss > 0.6 ? 0.1 : 0.0) + tower * 0.34 * (1.0 - edge));
                // Rain falls into pools, and no mirror image in them is whole.
                float pool = 0.6 * smoothstep(0.4, 0.9, damp / max(WET, 0.01));
                // Grass and sand mirror nothing: a bright sky would stand in them as a pale ghost.
                vec4 below = kind > 3 && tarred < 0.5 && floorMirror.w == 1.0 ? vec4(0.0) : mirroredBelow(n, way, (grain.r - 0.5) * 0.012, pool);
                // By night what lies under the film of water stays as lit as it is.
                if (below.a > 0.0) {
                    light = mix(light, below.rgb, below.a * damp) + light * (0.55 * below.a * damp * min(powers.x, 1.0));
                    // Near by each drop draws a ring.
                    float close = damp * extent.w * smoothstep(15.0, 7.0, far);
                    if (close > 0.0) {
                        vec2 on = place.xz * 2.6, cell = floor(on);
                        float beat = time * 1.7 + 9.0 * hash(cell), age = fract(beat), chance = hash(cell + floor(beat));
                        float off = length(on - cell - 0.5 - 0.3 * vec2(cos(chance * 40.0), sin(chance * 40.0)) * chance) - 0.34 * age;
                        light += (0.7 * below.rgb + 0.25 * skyLight) * (close * step(0.45, chance) * (1.0 - age) * (0.8 * smoothstep(0.045, 0.0, abs(off)) - 0.2 * smoothstep(0.07, 0.0, abs(off + 0.07))));
                    }
                }
                else if (damp > 0.0) light = mix(light, filmed(way, n, grain, damp), damp * (0.05 + 0.8 * edge));
            }
            #endif
            if (kind == 2) light = dimmed(light, glow, n, far) * (1.0 - bars);
            result = solid(light, glow);
            // Pictures are graded warm, which would leave cream-coloured sand.
            result.rgb *= mix(vec3(1.0), vec3(0.985, 1.02, 1.075), powder * smoothstep(0.15, 0.45, sun.y) * smoothstep(1.0, 0.9, powers.x));
            // The town's haze glows before towers by night. Darker than the sky, they would leave their lit windows hanging in it.
            // So would their roofs and gardens.
            if (kind == 0 || kind == 2 && abs(what.y - 2.5) < 0.6)
                result.rgb += mix(airAway, vec3(0.10, 0.11, 0.20), clamp(way.y * 2.5, 0.0, 1.0)) * (0.6 * smoothstep(1.1, 1.6, powers.x) * (kind == 0 ? smoothstep(19.0, 24.0, above) : smoothstep(9.0, 22.0, above)))
                    * smoothstep(0.45, 0.1, max(result.r, result.g));
        }
        """;

    public const string Leaves = Light + """
        #ifdef SNOWY
        // Snow dusts what faces up, ever thinner towards the sides, so that leaves show through everywhere.
        float snowed(vec3 n, float up, float leaf) {
            // Low plants are white from above, down to where their sides begin.
            float low = smoothstep(3.0, 1.6, above), top = (0.04 + 0.36 * smoothstep(0.35, 1.0, above)) * low - 0.04;
            // It lies in pads, with green between them.
            float pads = texture(texture3, place.xz * 0.11 + place.yy * vec2(0.07, 0.05)).g - 0.5;
            return 0.94 * smoothstep(0.40, 0.72, 0.66 * n.y + 0.14 * up + 0.3 * (leaf - 0.5) + (1.1 - 0.8 * low) * pads + top);
        }
        #endif

        #ifdef CLEAR
        // What lies on a road is seen much shorter than it is wide: some points, one behind the other, keep its shape. Stones may melt into each other.
        vec4 lying() {
            vec2 size = vec2(textureSize(texture0, 0)), wide = dFdx(uv) * size, deep = dFdy(uv) * size;
            float x = dot(wide, wide), y = dot(deep, deep), fast = sqrt(max(max(x, y), 1.0)),
                points = what.w > 0.9 ? clamp(floor(fast * inversesqrt(max(min(x, y), 1.0)) + 0.4), 1.0, 3.0) : 1.0, blur = log2(fast / points) - (what.z == 0.25 ? 0.9 : 0.0); // Softer, the boughs of a bare crown would melt into a brown cloud.
            vec2 way = (x > y ? wide : deep) / (size * points);
            vec4 sum = vec4(0.0);
            for (float i = 0.5 - 0.5 * points; i < 0.5 * points; i += 1.0) {
                vec4 point = textureLod(texture0, uv + i * way, blur);
                sum += vec4(point.rgb * point.a, point.a);
            }
            return vec4(sum.rgb / max(sum.a, 0.001), sum.a / points);
        }
        #endif

        void main() {
            #ifdef CLEAR
            vec4 seen = lying();
            float there = seen.a;
            if (there < 0.02) discard;
            #else
            vec4 seen = texture(texture0, uv);
            float there = seen.a;
            #ifdef SNOWY
            // Twigs are finer than leaves, and shall not vanish a few steps away.
            bool own = what.z > 0.0 && what.z < 0.5;
            // Nor may far sides of a hedge, which have no holes.
            if (there < (own ? abs(what.z - 0.0012) < 0.0001 && what.y < 0.5 ? 0.15 : clamp(0.24 + 0.006 * distance(place, eye), 0.28, 0.46) : 0.4)) discard;
            #else
            if (there < 0.4) discard;
            #endif
            #endif
            // Other cards open as tufts do, and so does a whole crown that hides the player's car: leaf by leaf, the darkest first.
            float off = distance(place, eye), gone = above > 1.3 && what.y < 1.8 ? clamp((4.2 - off) / 2.2, 0.0, 1.0) : 0.0;
            #ifdef COPIES
            gone = max(gone, fract(what.x) * 2.125);
            #endif
            #ifdef CLEAR
            // Twigs are all as dark as each other, so they fade.
            there *= 1.0 - gone;
            if (there < 0.02) discard;
            #else
            if (gone > 0.01 && (gone > 0.9 || seen.g < gone)) discard;
            #endif
            // Leaves seen along their card would show as blades.
            vec3 face = normalize(cross(dFdx(place), dFdy(place)));
            float open = abs(what.y - 1.0) < 0.5 ? abs(dot(face, normalize(place - eye))) : 1.0;
            #ifdef SNOWY
            if (what.z > 0.0 && what.z < 0.1 && open < 0.40) discard; // White ones even sooner.
            #endif
            if (open < 0.22) discard;
            vec3 n = normalize(normal), albedo = linear(tint.rgb) * linear(seen.rgb) * 1.25;
            // Bars too close to be told apart.
            if (what.z > 0.5) albedo *= mix(0.04, 0.42, smoothstep(0.09, 0.26, fwidth(uv.x) * 64.0));
            #ifdef SNOWY
            // By day as cool as the snow on the ground.
            vec3 fallen = mix(vec3(0.54, 0.77, 1.25), vec3(0.70, 0.775, 0.89), smoothstep(0.9, 1.2, powers.x));
            // Summer's green has gone out of it: what keeps its leaves stands dark in all that white.
            albedo = mix(albedo, vec3(dot(albedo, vec3(0.3, 0.6, 0.1))) * vec3(0.98, 1.0, 0.92), 0.45);
            #ifdef CLEAR
            // Twigs without leaves are dark wood.
            if (what.z == 0.25) {
                albedo *= 0.62;
                // On far hills they melt into the woods.
                float remote = smoothstep(250.0, 600.0, off);
                albedo = mix(albedo, vec3(0.045, 0.056, 0.078), remote);
                there *= 1.0 - 0.45 * remote;
            }
            #else
            // Snow all round lights what grows in the shade.
            albedo = 0.62 * albedo + vec3(0.007, 0.013, 0.015);
            if (own) {
                // Their picture has snow in it, the only blue there is.
                float white = smoothstep(-0.02, 0.03, seen.b - 0.97 * seen.g);
                bool flank = abs(what.z - 0.0012) < 0.0001, capped = !flank && what.z > 0.00045 && what.z < 0.01;
                // It lies on what faces up, leaf by leaf and in patches; from below the same leaves are dark.
                float up = what.y > 1.5 ? n.y : -sign(dot(face, place - eye)) * face.y, patches = texture(texture3, place.xz * 0.31 + place.yy * vec2(0.23, 0.17)).g - 0.45;
                if (flank) {
                    // A clipped hedge bears its snow as a cushion, which hides its upper leaves. Its lowest ones are buried.
                    if (above < 0.17 + 0.25 * (0.62 - seen.g) || above > 0.77) discard;
                    albedo *= vec3(0.72, 0.60, 0.50);
                    white = 0.0;
                }
                // So does each bough of a pine, whose needles are only dusted: white tufts would stand alone before the sky.
                else if (capped && what.z > 0.0008) white = 0.5 * smoothstep(0.54, 1.06, n.y + 0.8 * (seen.g - 0.62) + 0.5 * patches);
                // On the boughs of a spruce it lies along their middle, and the twigs on both sides stay green.
                else if (capped && what.y > 1.5) white = 0.9 * smoothstep(0.55, 0.12, abs(fract(4.0 * uv.x) - 0.5) * 2.0 + 1.1 * (0.62 - seen.g) - 0.7 * patches) * smoothstep(0.2, 0.5, n.y);
                else if (what.y > 1.5) white = 0.92 * smoothstep(0.72, 0.96, n.y + 0.5 * (seen.g - 0.62) + 0.4 * patches);
                else if (capped) white = 0.62 * smoothstep(0.44, 0.98, 0.8 * n.y + seen.g - 0.62 + 0.32 * patches - 1.6 * max((place.y - eye.y) / off - 0.15, 0.0) - 1.5 * max(0.6 - open, 0.0)) * smoothstep(-0.12, 0.18, up);
                else if (what.z < 0.01) white = what.z > 0.0002 ? 0.6 * smoothstep(0.55, 0.85, n.y + 0.4 * (seen.g - 0.55) + 0.9 * patches) * smoothstep(0.0, 0.3, up) : 0.0;
                // It lies against the foot of what grows low.
                if (what.z != 0.25 && !flank) white = max(white, smoothstep(0.16, 0.02, above - 0.12 * patches - 0.14 * (seen.g - 0.6)));
                if (what.y > 1.5) n = normalize(n + vec3(0.0, 1.2 * white, 0.0));
                albedo = mix(albedo, fallen * (capped ? 0.66 + 0.36 * seen.g : 0.55 + 0.45 * seen.g), white);
                // The heart of a crown lies in the blue shade of all that snow.
                if (what.z < 0.0002) albedo = mix(albedo, vec3(0.019, 0.030, 0.036), 0.85);
            }
            #endif
            else if (what.y > -0.5) albedo = mix(albedo, fallen * (0.78 + 0.3 * seen.g), SNOW * snowed(n, -sign(dot(face, place - eye)) * face.y, seen.g));
            #endif
            // Words on a road are painted as its lines are.
            #ifdef CLEAR
            bool word = what.w > 0.9 && what.y < -0.5;
            #else
            const bool word = false;
            #endif
            // Rain darkens what grows as it does the ground below.
            albedo *= 1.0 - (word ? 0.35 : what.y < -0.5 ? 0.45 : 0.25) * WET;
            whiteness = whitenessOf(albedo) + (what.y > -0.5 ? 0.28 : 0.0); // A bush in the beam would glow before the dark field round it.
            tarred = 0.04 * WET; // Wet leaves shine in the headlights while the ground round them swallows their light.
            bool walked = false;
            #ifdef CLEAR
            // Setts on a pavement are lit as the slabs beside them.
            walked = abs(what.w - 0.6) < 0.05;
            if (what.w > 0.5) {
                // What is painted on a road is lit as the road is, and as worn.
                #ifndef PLAIN
                float stones = texture(texture3, place.xz * 0.57, -0.8).r;
                albedo *= 0.5 + 0.5 * texture(texture3, place.xz * 0.013).g + 0.5 * stones;
                // Paint wears off the tips of the stones, here more and there less. Pictured on the sheet, the same crumbs would lie on every letter.
                if (what.w > 0.9) there *= 1.0 - 0.55 * smoothstep(0.50, 0.72, seen.g)
                    * smoothstep(0.30, 0.17, stones + 0.7 * (texture(texture3, place.xz * 0.21).g - 0.45));
                #endif
                if (!word && !walked) albedo *= 1.0 - 0.45 * clamp(powers.x - 1.0, 0.0, 1.0) * (what.w > 0.9 ? smoothstep(0.25, 0.40, seen.g) : 1.0);
                whiteness = mix(0.06, whiteness, 0.4);
                tarred = float(!walked);
            }
            #endif
            // A low sun leaves the side of a crown that looks away from it in cool shade.
            float around_ = what.y < -0.5 ? 0.05 : mix(0.03, 0.4, smoothstep(0.15, 0.5, sun.y)), facing = dot(n, sun) * (1.0 - around_) + around_;
            facing = against(facing);
            leafy = what.y < -0.5 || walked ? 0.0 : 1.0;
            // Its own boughs throw only streaks on a crown: what lies in its shade is told by the form of its tufts.
            if (what.y > 1.5) sunwards = sun * clamp(0.9 * above, 1.1, 4.0);
            vec3 light = daylight(n, facing);
            // A crown is no wall: what shades it leaves it some of the sun, or one half of it would be black.
            if (what.y > -0.5) light += sunLight * (mix(0.10, 0.42, smoothstep(0.15, 0.5, sun.y)) * max(facing, 0.0) * (1.0 - sunlit));
            // Some of the sun comes through leaves.
            if (what.y > -0.5) light += sunLight * vec3(0.12, 0.14, 0.06) * mix(0.15 + 0.85 * sunlit, 1.0, smoothstep(0.15, 0.5, sun.y));
            // Before a low sun its rim is bright.
            float rim = 1.0 - abs(dot(n, place - eye)) / off;
            if (what.y > -0.5) light += sunLight * vec3(0.34, 0.24, 0.10) * (rim * rim * rim * max(dot(place - eye, sun), 0.0) / off * smoothstep(0.42, 0.16, sun.y));
            if (what.y > 1.5) {
                float low = smoothstep(0.5, 0.15, sun.y);
                // A golden sun leaves them green, and does not end between two leaves.
                light += sunLight * (0.30 * low * max(facing, 0.0) * (1.0 - sunlit));
                light *= mix(vec3(1.0), vec3(0.78, 0.96, 0.62), low * max(facing, 0.0));
                // Whoever looks up into a crown by day sees the sun through its leaves.
                light = mix(light, 1.9 * light + sunLight * vec3(0.66, 0.70, 0.20) + 0.6 * skyLight, smoothstep(0.45, -0.45, mix(n.y, min(n.y, dot(n, sun)), smoothstep(22.0, 9.0, off))) * smoothstep(0.3, 0.55, sun.y) * smoothstep(0.9, 0.3, powers.x));
                // By night the sky and wet leaves draw the upper side of each tuft, or a bush would be a dark lump.
                float night = smoothstep(0.9, 1.4, powers.x);
                light = mix(light, light * (0.55 + 0.9 * smoothstep(0.25, 0.85, seen.g)) + skyLight * vec3(0.7, 1.15, 1.25) * ((0.6 + 0.2 * WET) * smoothstep(0.0, 0.95, n.y) * smoothstep(0.35, 0.9, seen.g)), night);
            }
            // Boughs of spruces show by night, too: the sky lies on their tips.
            else if (abs(what.y - 0.5) < 0.3) light += skyLight * vec3(0.7, 1.15, 1.25) * ((1.2 + 0.6 * WET) * smoothstep(0.9, 1.4, powers.x) * smoothstep(0.35, 0.85, seen.g));
            vec3 c = what.y > 1.5 && powers.x < 1.2 ? mix(albedo, told(albedo, light), 0.25) : told(albedo, light);
            c = (word ? albedo : mix(c, inBeam(c, light), 0.35)) * light; // Grey leaves would look dead.
            #ifndef CLEAR
            if (what.y > -0.5 && sun.y < 0.5) {
                // Evening lies over all crowns alike: gold where the sun reaches, warm rims on the near ones, and the far ones are the calmest.
                float low = smoothstep(0.5, 0.15, sun.y), away = smoothstep(20.0, 140.0, off);
                c += albedo * low * (0.9 * skyLight + 0.5 * groundLight + sunLight * vec3(0.75, 0.55, 0.40) * (rim * rim * (1.0 - away) * smoothstep(-0.5, 0.8, dot(n, sun))));
                float bright = dot(c, vec3(0.35, 0.55, 0.10));
                c = mix(c, bright * vec3(1.22, 0.95, 0.24), 0.5 * low) / (1.0 + low * (1.9 + 2.9 * away) * bright);
            }
            #endif
            #ifdef CLEAR
            // What lies on a road sinks into the snow, and shows through a film of water.
            if (what.w > 0.5) there *= (1.0 - 0.9 * SNOW) * (1.0 - (word ? 0.1 : 0.65) * WET) * clamp((108.0 - off) * 0.04, 0.0, 1.0)
                * (1.0 - (what.w > 0.9 ? 0.75 * smoothstep(1.0, 1.4, powers.x) * smoothstep(0.34, 0.18, seen.g)
                    : 0.6 * clamp(powers.x - 1.0, 0.0, 1.0) * smoothstep(0.30, 0.15, seen.g))); // By night a dark stain or cover would look like a hole.
            result = vec4(finish(c), there);
            #elif defined(SKETCH)
            result = vec4(0.0);
            #else
            result = solid(c, vec3(0.0));
            // What grows on towers hangs in the haze of the town's lamps, as their walls do.
            result.rgb += vec3(0.075, 0.085, 0.15) * (smoothstep(19.0, 24.0, above) * smoothstep(1.1, 1.6, powers.x));
            #endif
        }
        """;
}
