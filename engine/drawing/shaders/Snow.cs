namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Snow on roads. Its height tells all else: its colour, its light, and where the road shows through.</summary>
    const string Ruts = """
        float powder = 0.0; // How much of a place is snow.
        float slush = 0.0;  // How wet it is where wheels have pressed it.

        #ifdef SNOWY
        // Edges in snow bend with them.
        float waves = 0.0;

        // Clumps: how high they stand, and how steeply they rise eastwards and northwards.
        vec3 clumps = vec3(0.0);
        vec3 clumped(vec2 at) {
            #ifdef PLAIN
            return vec3(0.0);
            #else
            const float step_ = 0.016, sharp = -1.0;
            float here = texture(texture3, at, sharp).g;
            return vec3(here - 0.5, 0.57 * (vec2(texture(texture3, at + vec2(step_, 0.0), sharp).g, texture(texture3, at + vec2(0.0, step_), sharp).g) - here) / step_);
            #endif
        }

        float heaped = 0.0, strewn = 0.0; // How much of what lies here was thrown up by wheels, and how many lumps lie about.

        // Two wheels roll through snow, given by its height and by how it rises across and along the road. They leave some of it, and push a ridge to both sides.
        vec3 rolled(vec3 snow, float off, vec2 way, float wide, float leave, float thrown, float blur) {
            float side = abs(off) - 0.78, from = abs(side) - wide, soft = 0.24 + blur, t = clamp((from + 0.5 * blur) / soft, 0.0, 1.0), q = clamp(from / 0.45, 0.0, 1.0);
            float kept = mix(leave, 1.0, t * t * (3.0 - 2.0 * t)), steep = (1.0 - leave) * 6.0 * t * (1.0 - t) / soft, ridge = from > 0.0 ? thrown * 15.0 * (1.0 - q) * (1.0 - 3.0 * q) : 0.0;
            heaped = max(heaped, 36.0 * thrown * smoothstep(0.9, 0.2, q) * t);
            strewn = max(strewn, 24.0 * thrown * smoothstep(0.75, 0.0, from) * smoothstep(-0.12, 0.06, from));
            return vec3(snow.x * kept + thrown * 6.7 * q * (1.0 - q) * (1.0 - q), snow.yz * kept + (snow.x * steep + ridge) * sign(off) * sign(side) * way);
        }

        // From the height of snow its colour: wet asphalt, slush, what wheels have thrown up, and clean snow.
        vec3 driven(vec3 asphalt_, float high, float lies, float clump, float bare, float blur, float grain) {
            float soft = 0.013 + 0.10 * blur; // It ends in slush: a sharp edge would be that of a strip.
            vec3 wet = mix(vec3(0.125, 0.135, 0.155) * (0.7 + 0.6 * grain), asphalt_ * vec3(0.42, 0.46, 0.53) + vec3(0.008, 0.010, 0.013), bare);
            vec3 c = mix(vec3(0.31, 0.33, 0.37), vec3(0.47, 0.50, 0.55), smoothstep(0.055, 0.095, lies)) * (1.0 + 0.22 * clump);
            c = mix(c, vec3(0.225, 0.22, 0.225), min(heaped, 1.0) * smoothstep(0.30, -0.45, clump - 0.9 * waves)) * (0.92 + 0.16 * grain);
            wet *= 0.8 + 0.5 * texture(texture3, uv.yx * vec2(0.07, 1.1)).g; // In streaks along the road.
            float cover = smoothstep(0.014 - soft, 0.014 + soft, high);
            slush = (1.0 - cover) * (0.4 + 0.6 * bare);
            return mix(wet, c, cover);
        }

        #ifndef PLAIN
        // Lumps that lie about, or prints of feet, at most one in each cell: which way their sides lean, how much of one is here, and how much its shadow.
        // Form is the least and the greatest size, how much longer they are than wide, and how far they are turned in all ways.
        vec4 lumps(vec2 at, vec2 sunwards, float many, vec4 form) {
            vec4 all = vec4(0.0);
            // Whatever is smaller than a point of the picture would flicker.
            float least = max(length(dFdx(at)), length(dFdy(at))), soft = 0.2 * least;
            vec2 shadow = sunwards * (0.7 / max(sun.y, 0.35));
            for (int i = 0; i < 4; i++) {
                vec2 cell = floor(at - 0.5) + vec2(i % 2, i / 2);
                float chance = hash(cell);
                if (chance >= many) continue;
                vec2 dice = fract(chance * vec2(77.3, 193.7)), off = at - cell - 0.3 - 0.4 * dice;
                float size = mix(form.x, form.y, pow(fract(chance * 417.1), 2.4)) * smoothstep(0.0, 0.15, many - chance) + 0.01;
                // No lump is quite round.
                float turn = form.w * dice.y;
                vec2 side = vec2(cos(turn), sin(turn));
                off += side * (dot(off, side) * (form.z - 1.0) + 1.7 * size * clumps.x);
                float away = length(off) / size, seen = smoothstep(0.18, 0.6, size / least), there = seen * smoothstep(1.0 + soft / size, 1.0 - soft / size, away);
                if (there > all.z) all.xyz = vec3(off / size * min(1.0, 0.9 / max(away, 0.01)), there);
                all.w = max(all.w, seen * smoothstep(1.1 + soft / size, 0.7 - soft / size, length(off + 0.6 * size * shadow) / size));
            }
            all.w *= 1.0 - all.z;
            return all;
        }
        #endif

        vec3 shaped(vec3 asphalt_, inout vec3 n, vec3 snow, float lumpy, float bare, float blur, float grain) {
            float clump = clamp(3.0 * clumps.x, -0.5, 0.5), high = snow.x + (0.012 + 0.035 * lumpy * smoothstep(0.0, 0.04, snow.x)) * clump;
            #ifndef PLAIN
            // Where it is thin it breaks into crumbs.
            high += 0.06 * (texture(texture3, place.xz * 1.7, -1.0).r - 0.5) * smoothstep(0.0, 0.012, snow.x) * smoothstep(0.04, 0.015, snow.x);
            #endif
            vec3 c = driven(asphalt_, high, snow.x, clump, bare, blur, grain);
            #ifndef PLAIN
            vec3 slope = rising(n, uv.x) * snow.y + rising(n, uv.y) * snow.z;
            slope.xz += clumps.yz * (0.02 + 0.05 * lumpy + 0.06 * min(heaped, 1.0));
            slope *= 2.0 * smoothstep(0.008, 0.016, high) / (1.0 + 40.0 * blur * blur);
            float near = smoothstep(45.0, 22.0, distance(place, eye));
            if (near > 0.0) {
                vec4 lump = lumps(place.xz * 5.5, sun.xz, clamp((0.8 * strewn + 0.45 * lumpy) * (0.15 + 1.7 * smoothstep(0.40, 0.68, texture(texture3, place.xz * 0.13).b)) - 0.3, 0.0, 0.95), vec4(0.06, 0.38, 1.6, 6.3)) * near;
                // Ploughs leave greater ones.
                if (lumpy > 0.9) {
                    vec4 great = lumps(place.zx * 2.6, sun.zx, clamp(1.6 * lumpy - 1.2, 0.0, 0.9), vec4(0.08, 0.42, 1.5, 6.3)) * near;
                    lump = vec4(mix(lump.xyz, great.yxz, great.z), max(lump.w, great.w));
                }
                c = mix(c * (1.0 - 0.45 * lump.w), 0.6 * c + vec3(0.238, 0.248, 0.265), lump.z);
                slope = mix(slope, vec3(-lump.x, 0.0, -lump.y) * 1.3, lump.z);
                slush *= 1.0 - lump.z;
            }
            n = normalize(n - slope * min(1.0, 1.2 / max(length(slope), 0.01)));
            #endif
            return c;
        }

        vec3 drifts(vec3 asphalt_, inout vec3 n, bool crossing, float grain, float broad) {
            float blur = fwidth(uv.x) + 0.3 * fwidth(uv.y), lumpy = 0.5, bare = smoothstep(0.42, 0.62, texture(texture3, uv * vec2(0.11, 0.024) + 0.3).b);
            vec3 snow = vec3(0.06, 0.0, 0.0);
            if (crossing) {
                if (what.y <= 0.5 && what.z > 0.0) {
                    // Wheels have churned it from all sides: most is slush, and no way is quite straight.
                    vec3 off, there = ways(armsHere(), what.z - abs(uv), off);
                    vec2 out_ = sign(uv), corner = what.z - abs(uv);
                    off += 0.9 * (textureLod(texture3, place.xz * 0.023, 3.0).gbr - 0.5);
                    snow.x = 0.045;
                    lumpy = 0.8;
                    snow = rolled(snow, off.z, -out_ * corner / max(length(corner), 0.01), 0.16, 1.0 - 0.62 * there.z, 0.0, blur);
                    snow = rolled(snow, off.y, vec2(0.0, out_.y), 0.20, 1.0 - 0.86 * there.y, 0.0, blur);
                    snow = rolled(snow, off.x, vec2(out_.x, 0.0), 0.22, 1.0 - 0.9 * there.x, 0.0, blur);
                }
                else snow.x = 0.075;
            }
            else {
                float forth = mod(floor(what.w), 8.0), back = mod(floor(what.w / 8.0), 8.0), flags = floor(what.w / 64.0);
                bool parking = mod(flags, 2.0) > 0.5;
                float middle = mod(flags, 16.0) > 7.5 ? 1.3 : 0.0, half_ = what.y - middle, side = parking ? 2.2 : 0.5;
                float lane = (2.0 * half_ - 2.0 * side) / max(forth + back, 1.0), lanes = lane * (forth + back), x = sign(uv.x) * max(abs(uv.x) - middle, 0.0) + half_ - side;
                float gutter = what.y - abs(uv.x), beside = max(-x, x - lanes);
                // Beside the lanes it lies as it fell, and the plough has left a bank of clumps at their edge.
                float bank = clamp(1.0 - abs(beside - (parking ? 0.08 : 0.25)) / 0.36, 0.0, 1.0), heap = 0.10 * smoothstep(0.30, 0.55, textureLod(texture3, place.xz * 0.019, 2.0).b);
                snow.x += 0.03 * smoothstep(-0.3, 0.2, beside) + heap * bank * bank * (3.0 - 2.0 * bank);
                snow.y += heap * 6.0 * bank * (1.0 - bank) / 0.36 * sign(uv.x) * sign((parking ? 0.08 : 0.25) - beside);
                // It rises to the kerb.
                float foot = 0.55 + 0.9 * waves - gutter, rise = clamp(foot / 0.2, 0.0, 1.0);
                snow.x += 0.3 * max(foot, 0.0);
                snow.y += 0.3 * rise * sign(uv.x);
                if (middle > 0.0) {
                    // And thinner to that of a planted middle.
                    float inner = 0.45 + 1.1 * waves - (abs(uv.x) - middle + 0.2);
                    snow.x += 0.2 * max(inner, 0.0);
                    snow.y -= 0.2 * clamp(inner / 0.2, 0.0, 1.0) * sign(uv.x);
                    rise = max(rise, clamp(inner / 0.2, 0.0, 1.0));
                }
                lumpy += 1.2 * max(bank, rise);
                float first = clamp(floor(x / lane), 0.0, forth + back - 1.0), at = x - (first + 0.5) * lane + 0.35 * (textureLod(texture3, place.xz * 0.0062 + first * 0.37, 4.0).g - 0.5) + 0.2 * waves;
                // Now and then somebody leaves the ruts, or his place at the kerb.
                float stray = at + 2.4 * (textureLod(texture3, vec2(uv.y * 0.0035, first * 0.37 + what.z * 0.013), 3.0).b - 0.5);
                snow = rolled(snow, stray, vec2(1.0, 0.0), 0.10, 0.5, 0.006, blur);
                if (parking) {
                    float along = uv.x > 0.0 ? uv.y : what.z - uv.y, part = mod(along, 12.0) / 11.0, t = clamp(part, 0.0, 1.0);
                    if (hash(vec2(floor(along / 12.0), what.z + sign(uv.x))) < 0.6)
                        snow = rolled(snow, gutter - mix(1.1, side + 0.5 * lane, t * t * (3.0 - 2.0 * t)), vec2(-sign(uv.x), 0.0), 0.10, 0.45, 0.008, blur);
                }
                // Here the road lies bare, and there a thin crust has stayed.
                float crust = 0.42 * smoothstep(0.40, 0.58, textureLod(texture3, vec2(uv.y * 0.014 + 0.3 * first, 0.7 + 0.1 * sign(at)), 1.0).g);
                snow = rolled(snow, at, vec2(1.0, 0.0), 0.17 + 0.22 * (broad - 0.4), crust, 0.028, blur);
            }
            return shaped(asphalt_, n, snow, lumpy, bare, blur, grain);
        }

        // Out of town roads and land are one piece. Tells how much of a place is road.
        vec3 ploughedOutside(vec3 asphalt_, inout vec3 n, float grain, float broad, out float ploughed) {
            float sort = mod(what.w, 4.0), loose = textureLod(texture3, place.xz * 0.017, 2.0).b - 0.5, rim = 0.5 * loose + 0.6 * waves;
            bool paved = sort < 0.5 || sort > 2.5;
            ploughed = 0.0;
            if (what.z <= 0.5) {
                ploughed = smoothstep(0.12, -0.18, uv.y + rim);
                return ploughed > 0.0 ? shaped(asphalt_, n, vec3(0.05, 0.0, 0.0), 0.4, 0.0, 0.0, grain) : vec3(0.0);
            }
            float blur = fwidth(uv.x) + 0.3 * fwidth(uv.y), beside = abs(uv.x) - what.y + rim, middle = sort > 2.5 ? 3.5 : 0.0;
            if (beside > 0.9) return vec3(0.0);
            float bend = 0.35 * (textureLod(texture3, place.xz * 0.0062 + 0.2 * sign(uv.x), 4.0).g - 0.5), way = paved ? sign(uv.x) * sign(abs(uv.x) - middle) : 1.0,
                at = (paved ? abs(abs(uv.x) - middle) - 1.65 : uv.x) + bend;
            // The plough has left a bank on both sides.
            float bank = paved ? clamp(1.0 - abs(beside - 0.1) / 0.5, 0.0, 1.0) : 0.0;
            vec3 snow = vec3(0.055 + 0.13 * bank * bank * (3.0 - 2.0 * bank), 0.13 * 6.0 * bank * (1.0 - bank) / 0.5 * sign(uv.x) * sign(0.1 - beside), 0.0);
            snow = rolled(snow, at + 2.0 * (textureLod(texture3, vec2(uv.y * 0.0035, what.z * 0.013 + 0.3 * sign(uv.x)), 3.0).b - 0.5), vec2(way, 0.0), 0.10, 0.5, 0.006, blur);
            snow = rolled(snow, at, vec2(way, 0.0), 0.19 + 0.12 * (broad - 0.4), 0.0, 0.026, blur);
            ploughed = paved ? smoothstep(0.75, 0.45, beside) : smoothstep(1.5, 1.2, abs(uv.x) + rim);
            vec3 land = n, c = shaped(asphalt_, n, snow, 0.4 + 0.9 * bank, (sort > 2.5 ? 0.6 : 0.3) * smoothstep(0.42, 0.62, broad), blur, grain);
            n = normalize(mix(land, n, ploughed));
            slush *= ploughed;
            return c;
        }
        #endif

        """;
}
