namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Ground on which hardly anything grows: stones, sand, dried clay, and rock wherever it is steep.</summary>
    const string Barren = """
        // Borders between the plates of dried clay: 0 on them.
        float plates(vec2 p) {
            vec2 cell = floor(p), in_ = p - cell;
            float near = 8.0, next = 8.0;
            for (int y = -1; y < 2; y++) for (int x = -1; x < 2; x++) {
                vec2 o = vec2(x, y), by = o + fract(hash(cell + o) * vec2(1.0, 57.3)) - in_;
                float d = dot(by, by);
                if (d < near) { next = near; near = d; } else next = min(next, d);
            }
            return sqrt(next) - sqrt(near);
        }

        // How much of a ledge that is too small for the shape of its rock is here.
        float shelf = 0.0;

        // From afar each bed has a colour and a sharp edge of its own, with a seam below it that tapers out, and clefts that narrow on their way down.
        vec3 bedded(vec3 c, float h, float along, float worn, float there) {
            float bed = 0.125 * h + 0.35 * sin(0.17 * h), row = floor(bed), up = bed - row, own = hash(vec2(row, 3.0)),
                across = 0.042 * along + 7.0 * own + 0.45 * sin(0.071 * along + 2.0 * row) + 0.5 * worn + 0.09 * sin(4.0 * up + row), column = floor(across), chance = hash(vec2(column, row)),
                thick = smoothstep(0.40, 0.58, worn + 0.24 * (own - 0.5));
            vec2 point = vec2(fwidth(along), fwidth(h)) + 0.01, off = vec2(min(across - column, column + 1.0 - across) / 0.042, up / 0.125),
                wide = vec2(1.5 * up * step(0.45, chance), 1.5 * thick) + 0.001, broad = max(wide, point),
                lines = clamp((0.5 * broad - abs(off - vec2(0.0, 0.5))) / point + 0.5, 0.0, 1.0) * wide / broad;
            c = mix(c, mix(vec3(0.34, 0.105, 0.050), vec3(0.56, 0.27, 0.135), hash(vec2(row, 11.0))), 0.6 * there);
            // Snow lies where the bed below stands out.
            float lain = 1.3 * smoothstep(0.34, 0.50, worn + 0.24 * (own - 0.5)), spread = max(lain, point.y);
            shelf = there * clamp((0.5 * spread - abs(off.y - 1.1 - 0.5 * lain)) / point.y + 0.5, 0.0, 1.0) * lain / spread;
            return c * (1.0 - there * max(0.42 * lines.x, 0.55 * lines.y));
        }

        // Beds of rock lie one over the other, warped a little; water has drawn dark streaks down their face. Lean is how far a place looks up or down.
        vec3 layered(vec3 n, vec4 grain, float wide, float far, out float high, out float lean) {
            float h = place.y + 0.010 * place.x - 0.006 * place.z + 15.0 * (wide - 0.5);
            // Seen along x and along z, and mixed where a wall turns.
            float turn = smoothstep(0.3, 0.7, n.x * n.x / max(n.x * n.x + n.z * n.z, 1e-4));
            vec4 beds = texture(texture3, vec2(h * 0.029, 0.31)), thin = texture(texture3, vec2(h * 0.081 + 0.0013 * (place.x + place.z), 0.77));
            float along = turn > 0.5 ? place.z : place.x;
            #ifdef PLAIN
            vec4 down = texture(texture3, vec2(along * 0.0113, h * 0.0021)), split = texture(texture3, vec2(along * 0.037, h * 0.0043 + 0.5)), rough = grain;
            #else
            vec4 down = mix(texture(texture3, vec2(place.x * 0.0113, h * 0.0021)), texture(texture3, vec2(place.z * 0.0113, h * 0.0021)), turn),
                split = mix(texture(texture3, vec2(place.x * 0.037, h * 0.0043 + 0.5)), texture(texture3, vec2(place.z * 0.037, h * 0.0043 + 0.5)), turn),
                rough = texture(texture3, vec2(along, 1.6 * h) * 0.083);
            #endif
            vec3 c = mix(vec3(0.33, 0.098, 0.046), vec3(0.50, 0.195, 0.088), smoothstep(0.34, 0.66, beds.g));
            c = mix(c, vec3(0.60, 0.325, 0.17), 0.42 * smoothstep(0.58, 0.76, beds.b));
            c = bedded(c, h, along, down.g, smoothstep(90.0, 260.0, far));
            // Here and there a crack runs down.
            float joint = 1.0 - 0.30 * smoothstep(0.035, 0.0, abs(split.g - 0.5)) * smoothstep(0.52, 0.62, down.b);
            // Near by each bed ends in a ledge: either it hangs over the one below, which lies in its shade, or it stands back, and light falls on the step. No ledge is the same for long.
            float count = 0.23 * h + 0.6 * down.g + 0.10 * rough.g, row = floor(count), up = count - row, point = fwidth(count) + 1e-4, from = up < 0.5 ? up : up - 1.0,
                edge = clamp(0.5 - from / point, 0.0, 1.0), own = hash(vec2(floor(count + 0.5), 5.0)), near = smoothstep(260.0, 90.0, far) * smoothstep(0.5, 0.1, point),
                thick = near * smoothstep(0.30, 0.58, 0.6 * split.b + 0.4 * down.r + 0.25 * (own - 0.5)),
                under = thick * step(0.35, own) * edge * (up > 0.5 ? smoothstep(0.72, 1.0, up) : 1.0), step_ = thick * step(own, 0.35) * (1.0 - edge) * smoothstep(0.10, 0.02, from);
            lean = 0.7 * step_ - 0.25 * under;
            float tone = (1.0 - 0.52 * under) * (1.0 + 0.16 * step_);
            #ifndef PLAIN
            // Frost has split it into blocks, each with a tone of its own.
            float across = 0.11 * along * (0.7 + 0.6 * hash(vec2(row, 3.0))) + 9.0 * hash(vec2(row, 7.0)) + 0.5 * down.g + 0.07 * rough.r, column = floor(across), chance = hash(vec2(column, row)), metre = fwidth(across) + 1e-4,
                gap = 0.012 * step(0.45, chance) * smoothstep(0.0, 0.5, chance > 0.7 ? up : 1.0 - up), broad = max(gap, metre);
            tone *= mix(1.0, mix(0.92, 1.07, chance), near) * (1.0 - 0.5 * near * clamp((0.5 * broad - min(across - column, column + 1.0 - across)) / metre + 0.5, 0.0, 1.0) * gap / broad);
            #endif
            high = (0.12 * down.g + 0.045 * rough.r + 0.04 * thin.g) * smoothstep(130.0, 40.0, far);
            return c * (0.80 + 0.38 * thin.r) * tone * (0.78 + 0.44 * rough.r) * mix(0.92, 1.04, smoothstep(0.28, 0.68, down.g)) * mix(joint, 0.95, smoothstep(120.0, 420.0, far)) * (0.88 + 0.24 * grain.r);
        }

        // How stony (1) or sandy (2) it is, and how much of it is clay.
        vec3 barren(vec3 own, vec2 soil, vec4 grain, vec4 broad, vec4 wide, float far, inout vec3 n) {
            float sand = clamp(soil.x - 1.0, 0.0, 1.0), clay = max(soil.y, 0.0);
            // On the ledges of a rock sand lies in patches: nothing there ends with a face of it.
            float steep = soil.y < 0.0 ? smoothstep(0.95, 0.80, n.y + 0.7 * (0.6 * broad.r + 0.4 * grain.g - 0.5)) : smoothstep(0.80, 0.62, n.y);
            float drift = smoothstep(0.38, 0.66, 0.72 * wide.g + 0.28 * broad.r);
            vec3 stony = own * mix(vec3(0.80, 0.68, 0.60), vec3(1.12, 1.06, 0.98), drift) * (0.63 + 0.32 * grain.r + 0.40 * broad.g);
            // Where the wind has taken all sand away stones lie close together, dark from the sun; elsewhere clay has dried pale.
            float bare = 0.75 * broad.b + 0.25 * grain.b + 0.3 * (wide.r - 0.5);
            stony *= mix(mix(vec3(0.74, 0.66, 0.63), vec3(1.0), smoothstep(0.33, 0.49, bare)), vec3(1.14, 1.17, 1.18), smoothstep(0.54, 0.72, bare));
            // Once a year water runs here in long bends: it leaves pale silt between dark banks.
            float bends = 0.011 * place.x, side = 0.037 * place.x + 1.0, steepness = 0.66 * cos(bends) + 0.81 * cos(side) + 0.25,
                wash = abs(mod(place.z + 60.0 * sin(bends) + 22.0 * sin(side) + 0.25 * place.x, 310.0) - 155.0) * inversesqrt(1.0 + steepness * steepness) + 2.4 * (broad.g - 0.5) + 1.2 * (grain.r - 0.5), blur = 0.02 * far;
            stony *= 1.0 - 0.34 * smoothstep(5.0 + blur, 3.0, wash);
            stony = mix(stony, own * vec3(1.16, 1.16, 1.12) * (0.82 + 0.26 * grain.g), 0.9 * smoothstep(2.9 + blur, 2.0, wash));
            float high = 0.0;
            #ifndef PLAIN
            if (far < 60.0) {
                // Pebbles and crumbs, with bare patches between.
                vec4 crumbs = texture(texture3, place.xz * 0.93), stones_ = texture(texture3, place.xz * 0.37);
                float there = smoothstep(60.0, 12.0, far), pebble = smoothstep(0.56, 0.64, crumbs.r) * smoothstep(0.44, 0.56, stones_.b);
                stony *= mix(1.0, (0.72 + 0.56 * crumbs.g) * mix(1.0, 0.84, pebble), there);
                high = 0.014 * there * (pebble + 0.5 * crumbs.g) * (1.0 - sand) * (1.0 - clay);
            }
            #endif
            // Wind has drawn long waves over a sea of sand, dark in their hollows.
            float swell = sand * sin(0.42 * place.x + 0.09 * place.z + 9.0 * wide.g + 2.5 * broad.r) * smoothstep(500.0, 120.0, far);
            vec3 c = mix(stony, own * (0.76 + 0.14 * grain.g + 0.16 * broad.g + 0.18 * wide.r + 0.045 * swell), sand);
            #ifndef PLAIN
            if (sand > 0.0 && far < 70.0) {
                // Ripples across the wind.
                float waves = sin(place.x * 13.0 + 3.0 * broad.g * 6.28 + 5.0 * grain.b + 0.8 * sin(place.z * 1.7)), there = sand * smoothstep(70.0, 15.0, far) * (1.0 - steep);
                c *= 1.0 + 0.07 * waves * there;
                high += 0.011 * waves * there;
            }
            #endif
            if (clay > 0.0) {
                vec3 bed = own * (0.80 + 0.22 * broad.g + 0.10 * grain.r) * mix(vec3(0.86, 0.80, 0.74), vec3(1.04), smoothstep(0.36, 0.60, wide.g));
                if (far < 90.0) {
                    float seam = plates(place.xz * 1.15 + 0.35 * grain.rg), blur = 0.03 + 0.012 * far;
                    bed *= mix(1.0, 0.50, smoothstep(0.05 + blur, 0.02, seam) * smoothstep(90.0, 25.0, far) / (1.0 + 0.02 * far));
                }
                c = mix(c, bed, clay);
            }
            if (steep > 0.0) {
                float rough, lean;
                c = mix(c, layered(n, grain, wide.g, far, rough, lean), steep);
                high += steep * rough;
                n = normalize(n + vec3(0.0, steep * lean, 0.0));
            }
            #ifndef PLAIN
            if (high != 0.0 && far < 260.0) n = normalize(n - rising(n, high * (1.0 - far / 260.0)));
            #endif
            return c;
        }

        """;
}
