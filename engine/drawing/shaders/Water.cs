namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>The sea over a beach: sand below the film of a wave, and the water itself, meet in the same colour.</summary>
    const string Shallows = """
        // How far the sun is down, before lamps take its place.
        float sundown() { return smoothstep(0.45, 0.15, sun.y) * clamp(2.0 - powers.x, 0.0, 1.0); }
        const vec3 fire = vec3(0.45, 0.12, -0.08);
        vec3 shallows(vec3 way, vec2 chop) {
            vec3 deep = mix(vec3(0.062, 0.268, 0.250), vec3(0.100, 0.170, 0.165), sundown()) * (0.25 * sunLight * max(sun.y, 0.0) + skyLight) * (1.0 + 0.4 * chop.y), sky;
            if (floorMirror.w > 1.5) {
                vec4 m = textureLod(floorPicture, gl_FragCoord.xy / vec2(textureSize(floorPicture, 0)) * 0.5 + chop * vec2(0.06, 0.30) + vec2(0.0, 0.04), 2.6);
                sky = linear(m.rgb) / powers.z * (1.0 + m.a * 10.0);
            }
            else sky = linear(skyAt(normalize(vec3(way.x, 0.06 + abs(way.y) + 0.3 * chop.y, way.z)), 3.0)) / powers.z;
            return mix(deep, sky * (1.0 + sundown() * fire), 0.02 + 0.98 * pow(1.0 - min(abs(way.y), 1.0), 4.0));
        }

        """;

    /// <summary>The sea, lakes and rivers. The texture of a corner tells how shallow and how calm it is there, its normal how much foam floats on it.</summary>
    public const string Water = Light + Shallows + """
        // texture3 has waves here: which way they lean, how high they stand, and a soft field.
        // Two sizes of them, turned against each other, never come back as a pattern.
        const mat2 wind = mat2(0.91, 0.42, -0.42, 0.91), aside = mat2(0.87, -0.5, 0.5, 0.87);

        // Each light on the far bank stands on the water by night as a long streak, which the waves break into bars.
        vec3 lampsOn(vec3 way, vec2 slope, vec3 chop, float near, float far) {
            vec3 drawn = vec3(0.0);
            float bars = smoothstep(-0.16, 0.20, chop.z + 0.8 * dot(slope, normalize(way.xz)));
            #ifdef PLAIN
            // No picture mirrors it: the lamps along the bank are found from above.
            for (float off = 8.0; off < 110.0; off *= 1.7) {
                vec3 lamps = texture(texture2, (place.xz + way.xz * off) / extent.x + 0.5).rgb;
                drawn += lamps * lamps * max(lamps.r, lamps.b);
            }
            return drawn * (0.2 + 1.2 * bars);
            #else
            if (floorMirror.w < 0.5) return drawn;
            vec2 on = gl_FragCoord.xy / vec2(textureSize(floorPicture, 0)) * 0.5 + vec2(0.03 * slope.x, 0.0);
            // A sky that glows is no lamp.
            float sky = max(0.07, 1.3 * dot(linear(skyAt(normalize(vec3(way.x, 0.06, way.z)), 4.0)), vec3(0.3, 0.5, 0.2)));
            for (float i = 0.0; i < 9.0; i++) {
                vec4 part = textureLod(floorPicture, on + vec2(0.0, (i - 3.0) * 0.019), 2.0);
                vec3 c = linear(part.rgb);
                float bright = max(dot(c, vec3(0.3, 0.5, 0.2)) - sky, 0.0);
                drawn += c * (5.0 * bright + 3.0 * part.a) * (1.0 - 0.09 * i);
            }
            drawn = max(mix(vec3(dot(drawn, vec3(0.35, 0.45, 0.2))), drawn, 1.6), vec3(0.0));
            return drawn * (0.15 + 1.1 * bars) / powers.z;
            #endif
        }

        void main() {
            vec3 way = place - eye; float far = length(way); way /= far;
            vec2 at = wind * place.xz;
            float near = 1.0 / (1.0 + far * 0.02), gust = texture(texture3, at / vec2(1300.0, 610.0) + time * 0.001).a;
            // Read finer than they are seen, or all waves would melt into stripes from a few steps off.
            vec3 swell = texture(texture3, at / 71.0 - vec2(time * 0.016, 0.0), -1.6).rgb - 0.5,
                chop = texture(texture3, aside * at / 15.0 - vec2(time * 0.07, 0.0), -1.6).rgb - 0.5;
            float open = 1.0 - 0.65 * uv.y, high = swell.z + 0.5 * chop.z;
            // Crests are steep and troughs are wide.
            vec2 slope = (swell.xy * 0.8 * (1.0 + 2.0 * swell.z) + chop.xy * aside * 0.8 * (1.0 + 1.6 * chop.z))
                * (0.5 + gust) * open * (1.0 - 0.7 * smoothstep(0.75, 1.0, uv.x)) * wind;
            float crest = high + 0.35 * (gust - 0.5);
            #ifndef PLAIN
            // Close by even calm water has ripples.
            if (far < 60.0) {
                vec3 ripple = texture(texture3, at / 3.7 - vec2(time * 0.16, 0.0), -1.2).rgb - 0.5;
                vec3 fine = texture(texture3, aside * at / 1.3 - vec2(time * 0.25, 0.0)).xyz - 0.5;
                float close = near * smoothstep(60.0, 15.0, far);
                slope += (ripple.xy * (0.5 + ripple.z) + fine.xy * aside * 0.35) * close * wind;
                high += (0.5 * ripple.z + 0.25 * fine.z) * close;
            }
            #endif
            vec3 n = normalize(vec3(slope.x, 1.0, slope.y));
            float low = sundown();
            // Seen from afar, one looks at the sides of waves that face the eye: they mirror the sky higher up, and less of it.
            float rough = (0.17 + 0.09 * low) * (1.0 - near) * (0.4 + 1.2 * gust), flat_ = max(dot(-way, n), 0.0) + rough;
            vec3 back = reflect(way, n); back.y = abs(back.y) + rough;
            float edge = 0.02 + 0.98 * pow(1.0 - min(flat_, 1.0), 5.0);
            vec3 deep = mix(linear(tint.rgb), vec3(0.10, 0.40, 0.36), 0.8 * uv.x) * (0.25 * sunLight * max(sun.y, 0.0) + skyLight)
                * (0.8 + 0.4 * gust + 1.3 * open * (0.3 + 0.7 * sqrt(near)) * high);
            vec3 sky = linear(skyAt(normalize(back), 4.5 - 2.0 * near)) / powers.z, seen = sky;
            #ifndef PLAIN
            if (floorMirror.w > 1.5) {
                // Each wave draws what it mirrors out towards the eye, so thin things melt instead of breaking up.
                vec2 on = gl_FragCoord.xy / vec2(textureSize(floorPicture, 0)) * 0.5
                    + mix(slope, chop.xy * 0.3, near) * vec2(0.2, 0.5) * (0.25 + 0.75 * near);
                vec4 m = vec4(0.0);
                for (float i = -1.5; i < 2.0; i++) m += 0.25 * textureLod(floorPicture, on + vec2(0.0, i * (0.004 + 0.012 * near)), 2.6);
                seen = linear(m.rgb) / powers.z * (1.0 + m.a * 10.0);
                // From farther off, so many waves bring back nothing that is darker than the sky.
                const vec3 bright = vec3(0.3, 0.6, 0.1);
                seen = mix(sky, seen, max(1.0 / (1.0 + far * 0.008), smoothstep(0.9, 1.5, dot(seen, bright) / dot(sky, bright))));
            }
            #endif
            // In the evening one looks down into blue dusk: only the sides that mirror it have the fire of the sky.
            if (low > 0.0) deep = mix(deep, linear(skyAt(vec3(0.0, 1.0, 0.001), 6.0)) / powers.z * vec3(0.16, 0.24, 0.42) * (0.8 + 1.2 * high), 0.9 * low);
            seen *= 1.0 + low * fire;
            vec3 light = mix(deep, seen, min(edge, 0.85));
            #ifndef PLAIN
            float bank = smoothstep(0.6, 0.9, uv.x);
            if (bank > 0.0) light = mix(light, shallows(way, 0.5 * chop.xy), bank);
            #endif
            // The sun glints wherever a wave leans just right.
            vec3 half_ = normalize(sun - way);
            vec2 lean = half_.xz / max(half_.y, 0.05) - slope;
            float wide = mix(0.012, 0.003, near);
            light += sunLight * exp(-dot(lean, lean) / wide) * mix(0.008, 0.02, near) / wide * (0.5 + 0.5 * edge);
            if (powers.x > 1.2) light += lampsOn(way, slope, chop, near, far);
            // By night the glow over the town lies on all waves that lean away.
            if (powers.x > 1.2) light += linear(skyAt(normalize(vec3(way.x, 0.06, way.z)), 4.0)) / powers.z
                * clamp(0.24 + 1.7 * dot(slope, normalize(way.xz)), 0.0, 1.0);
            // Some of the highest crests break.
            float foam = 0.0, floats = max(normal.y, 0.35 * open * smoothstep(0.22, 0.36, crest) * smoothstep(400.0, 150.0, far));
            if (floats > 0.0) {
                vec3 bubbles = vec3(texture(texture3, at / 4.1 + 0.2 * slope).a, texture(texture3, at / 1.1).a, texture(texture3, at / 0.27).a);
                foam = smoothstep(0.0, 0.2, dot(bubbles, vec3(0.45, 0.4, 0.15)) + 0.4 * chop.z - 1.0 + 1.15 * floats);
                // Close by one sees the water between its bubbles.
                foam *= 1.0 - 0.8 * near * smoothstep(0.62, 0.42, 0.6 * bubbles.y + 0.4 * bubbles.z);
                light = mix(light, (0.4 + 0.6 * bubbles.z) * (sunLight * max(sun.y, 0.35) + skyLight), (normal.y > 0.0 ? 0.9 : 0.9 * bubbles.y) * foam);
            }
            #ifdef FLOATING
            if (foam < 0.3) discard;
            #endif
            result = solid(light, vec3(0.0));
        }
        """;
}
