namespace Quarv.Engine;

public static partial class Shaders
{
    /// <summary>Cars, people and whatever else has finishes: clear coat, metal, glass, cloth, skin.</summary>
    public const string Finished = Light + Unshaded + """
        in vec3 rest; flat in vec3 glow; flat in int part; flat in vec3 middle, across; // of the whole thing, and the way to its right
        #ifdef DENTED
        in vec4 harm;
        #endif
        uniform vec4 wear; /* shift of the picture, whether it mirrors (2 without details; snow lies on what has more than 1, on all of it from 3 on), how much one sees of it if one looks through it; below 0 in dots */
        """ + Faces + Furs + Adornments + """

        /* What a surface mirrors. Plain pictures make do with the sky over a line of houses over the road. */
        vec3 surroundings(vec3 back, float blur) {
            #ifndef PLAIN
            // Where a surface bends quickly, a point mirrors many points of the picture around.
            return mirrorAt(back, max(blur * 7.0, log2(max(length(fwidth(back)) * 80.0, 1.0))));
            #endif
            vec3 sky = linear(skyAt(vec3(back.x, abs(back.y) + 0.02, back.z), 1.5 + blur * 8.0)) / powers.z;
            vec3 walls = (skyLight * 0.17 + sunLight * 0.05) * vec3(1.0, 0.94, 0.86), road = vec3(0.07) * skyLight;
            float soft = 0.06 + blur * 0.4;
            return mix(road, mix(walls, sky, smoothstep(0.3 - soft, 0.3 + soft, back.y)), smoothstep(-soft, soft, back.y));
        }

        #ifdef DENTED
        // Plates of crumpled metal: which way each is turned, and how far its edge is.
        vec3 creased(vec2 at) {
            vec2 cell = floor(at), turned = vec2(0.0);
            float first = 9.0, second = 9.0;
            for (int i = 0; i < 9; i++) {
                vec2 own = cell + vec2(i % 3, i / 3) - 1.0, dice = fract(sin(vec2(dot(own, vec2(12.99, 78.23)), dot(own, vec2(39.35, 11.14)))) * 4375.85);
                float off = length(at - own - 0.1 - 0.8 * dice);
                if (off < first) { second = first; first = off; turned = fract(dice * 7.3) - 0.5; }
                else second = min(second, off);
            }
            return vec3(turned, second - first);
        }
        #endif

        #ifndef FIGURE
        // So near to the eye the sun's picture of a car is too coarse for an edge: a soft one needs many looks.
        float throughPanes(vec3 n, float looks) {
            #ifdef PLAIN
            return 0.1;
            #else
            vec3 p = (movingSun * vec4(place + n * 0.04, 1.0)).xyz * 0.5 + 0.5;
            float sum = 0.0, wide = 0.085 * length(vec3(movingSun[0][0], movingSun[1][0], movingSun[2][0])), slack = 0.07 * length(vec3(movingSun[0][2], movingSun[1][2], movingSun[2][2]));
            vec2 turned = vec2(wide, 0.0);
            for (float i = 0.5; i < looks; i++) {
                turned = mat2(-0.7374, 0.6755, -0.6755, -0.7374) * turned;
                sum += step(p.z - slack, textureLod(movingShadow, p.xy + sqrt(i / looks) * turned, 0.0).r);
            }
            return smoothstep(0.0, looks, sum) * unhoused * step(powers.x, 1.2); /* The moon is too faint for patches. */
            #endif
        }
        #endif

        void main() {
            #if defined(FIGURE) && !defined(PLAIN)
            if (wear.w < 0.0 && dots() >= -wear.w) discard;
            #endif
            vec3 n = normalize(normal), way = normalize(place - eye), back = reflect(way, n);
            vec3 base = tint.rgb;
            float letter = 0.0;
            #ifdef IMPRINT
            vec4 ink = texture(texture0, uv);
            base *= linear(ink.rgb);
            const vec3 print = vec3(1.0);
            const bool trim = false;
            #elif !defined(FIGURE)
            vec2 on = wear.xy == vec2(0.0) ? uv : fract(uv + wear.xy);
            bool named = what.w > 8.5;
            vec3 print = named ? vec3(0.0) : what.w > 0.5 ? linear(texture(texture0, vec2(on.x, (on.y + what.w - 1.0) / 8.0), -0.6).rgb) : vec3(1.0);
            if (named) {
                // A name is read from a picture, whose edges stay smooth from afar; it throws a little shade on the paint below.
                vec2 drawn = texture(texture0, vec2(uv.x, (uv.y + what.w - 9.0) / 16.0), -0.5).rg;
                letter = drawn.r;
                base = mix(glow * (1.0 - 0.68 * drawn.g), (powers.x > 1.2 ? vec3(0.92) : base) * (1.0 - 0.34 * smoothstep(0.35, 0.75, uv.y)), letter); // Polished metal: sky above, road below. By night black ones would be lost.
            }
            else base *= print;
            // The trim of a cabin: dark in its corners, with a fine grain where it is soft.
            bool trim = uv.x < -7.9;
            if (trim) {
                base *= 9.0 + uv.x;
                #ifndef PLAIN
                vec3 looks = abs(cross(dFdx(rest), dFdy(rest)));
                vec2 on = looks.y > max(looks.x, looks.z) ? rest.xz : looks.x > looks.z ? rest.zy : rest.xy;
                if (what.x < 0.3) base *= 0.86 + 0.28 * textureLod(texture3, on * 4.5, 0.0).r;
                #endif
            }
            #else
            const vec3 print = vec3(1.0);
            #endif
            float mirrors = min(wear.z, 1.0), coat = what.x * mirrors, metal = what.y * mirrors, blur = wear.z > 1.5 ? 0.6 : what.z, cover = tint.a, wrap = 0.0;
            #ifdef FIGURE
            wrap = part == 0 ? 0.50 : 0.14;
            // Light that comes through skin leaves its shade warm.
            float shade = uv.x;
            #ifdef FACE
            if (part != 1) shade = max(shade, 0.9 * underArms(n));
            #endif
            base *= mix(vec3(1.0), part == 0 ? vec3(0.78, 0.69, 0.64) : part == 1 ? vec3(0.50, 0.42, 0.36) : vec3(0.26, 0.23, 0.25), shade);
            coat *= max(1.0 - uv.x, 0.0);
            #else
            float point = length(fwidth(rest));
            #ifdef DENTED
            // Where a hood stands up one sees the engine below it.
            float open = step(0.02, harm.z) * step(harm.z, 0.98) * smoothstep(0.004, 0.012, harm.w);
            if (open > 0.0 && harm.z < 0.9) discard;
            if (open > 0.0) { base *= 0.5; coat = 0.0; metal = 0.0; }
            if (harm.y > 0.5) {
                // Of a lamp some of the cover is left, before a dark hollow.
                vec3 shard = creased(vec2(rest.x + 0.7 * rest.z, rest.y) * 9.0);
                float wide = 9.0 * point, crack = smoothstep(max(0.05, wide), 0.0, shard.z) * smoothstep(0.6, 0.2, wide), hole = step(-0.12, shard.x);
                if (wear.w > 0.0) {
                    base = mix(vec3(0.02), vec3(0.42, 0.45, 0.48), crack);
                    cover = hole * 0.2 * crack + (1.0 - hole) * max(0.12, 0.8 * crack);
                    coat *= 1.0 - hole;
                }
                else if (base.r > 4.0 * base.g) { base = mix(base * (0.4 + crack), vec3(0.004), hole); coat *= 1.0 - hole; }
                else { base *= 0.04; coat *= 0.1; metal = 0.0; }
            }
            else if (harm.x > 0.0 && what.x > 0.5 && wear.w == 0.0) {
                // Where something rubbed along, the paint is dull in thin lines.
                vec2 on = vec2(rest.x + rest.z, rest.y + 0.06 * rest.x);
                float rubbed = texture(texture3, on * vec2(0.22, 7.0)).r * 0.6 + texture(texture3, on * vec2(0.5, 1.1)).g * 0.4,
                    bare = smoothstep(0.57, 0.63, rubbed) * smoothstep(0.3, 0.8, harm.x);
                base *= 1.0 - 0.2 * bare;
                coat *= 1.0 - 0.3 * bare;
            }
            #endif
            // Lacquer below the middle of a car sees the dark road, and dust lies on its sills.
            float pale = coat > 0.5 ? smoothstep(0.22, 0.5, dot(base, vec3(0.3, 0.6, 0.1))) : 0.0;
            if (coat > 0.5) base *= mix(0.58 - 0.24 * pale, 1.0, smoothstep(-0.62, 0.06 + 0.1 * pale, above)) * mix(vec3(1.0), vec3(0.66, 0.71, 0.79), pale); /* Nothing white is brighter than what it mirrors, and in the yellow sun it would be plaster. */
            // On pale paint one sees the form of a flank only by a crease, which takes light above and shade below.
            float crease = (above - 0.03) / 0.05;
            n = normalize(n + vec3(0.0, pale * 0.5 * crease * exp(-0.5 * crease * crease) * smoothstep(0.6, 0.25, abs(n.y)), 0.0));
            back = reflect(way, n);
            // The three shades of a groove melt into one, and that into the paint, before they are thinner than a point of the picture and break into dots.
            if (what.w < 0.0) {
                bool lit = what.w < -1.0;
                float gone = smoothstep(0.007, 0.018, point), thin = smoothstep(0.002, 0.005, point), share = lit ? -what.w : mix(-what.w, what.w * what.w * 0.8, pale); // In white paint a grey joint would be putty.
                base *= mix(mix(share, 0.38 - 0.06 * pale, thin), 1.0, gone);
                coat *= gone; metal *= gone;
            }
            #ifdef SNOWY
            if (wear.z > 1.1 && wear.w == 0.0 && cover > 0.99) {
                float lies = 0.0;
                if (wear.z > 2.5) {
                    // A thin, even layer on roof, hood and boot of what stands: paint shows through and round it, so that a car keeps its outline before white ground.
                    lies = 0.68 * SNOW * smoothstep(0.86, 0.98, n.y) * smoothstep(-0.2, 0.0, above);
                    base = mix(base, mix(vec3(0.38, 0.54, 0.92), vec3(0.43, 0.61, 1.02), smoothstep(0.3, 0.6, textureLod(texture3, rest.xz * 0.62, 1.5).g)), lies);
                }
                else if (what.x > 0.5) {
                    // The wind of the ride leaves a little powder on the middle of a roof. White all over, it would melt into the road behind.
                    float blown = textureLod(texture3, rest.xz * vec2(0.31, 0.07), 2.5).r;
                    lies = 0.4 * SNOW * smoothstep(0.2, 0.4, rest.y) * smoothstep(0.95, 0.995, n.y) * smoothstep(0.34, 0.62, blown);
                    base = mix(base, vec3(0.60, 0.665, 0.76), lies);
                }
                coat *= 1.0 - lies; metal *= 1.0 - lies;
            }
            #endif
            #endif
            #ifdef FACE
            if (part == 0) base = fingers(face(base, coat, n), coat);
            else if (part == 1) base = strands(base, n);
            else if (part != 13) base = cloth(base, what.w, n);
            #endif
            #ifdef FUR
            if (part == 14 || part == 21 || part == 1) {
                comb();
                n = brushed(n); base = part == 14 ? fur(base, n) : base * (0.55 + 0.9 * lock()); wrap = 0.15;
            }
            #endif
            #ifndef FIGURE
            // What closes a tail below has fins, whose edges take light from the road.
            if (what.x > 0.09 && what.x < 0.11 && rest.z < -1.4 && above < -0.29) {
                float fin = abs(fract(rest.x * 4.5 + 0.5) - 0.5) * 2.0, fine = fwidth(rest.x) * 9.0;
                base *= 1.0 + 1.2 * smoothstep(0.20 + fine, 0.12, fin) * smoothstep(-0.29, -0.35, above);
            }
            #endif
            float turned = dot(n, sun), facing = clamp(dot(-way, n), 0.0, 1.0);
            #ifdef FACE
            if (part > 1 && part != 13) base = draped(base, n.y, facing);
            #endif
            #ifndef FIGURE
            // A low sun throws shade behind every wave of a pale hood, and a flat horizon runs along them: it would be crumpled foil.
            float lid = pale * smoothstep(0.45, 0.80, n.y);
            turned = mix(turned, sun.y, 0.85 * lid * smoothstep(0.5, 0.3, sun.y));
            #endif
            #ifdef ADORNED
            base = adorned(base, n, way, facing);
            #endif
            float tone = dot(base, vec3(0.3, 0.6, 0.1));
            whiteness = 0.2 + 1.2 * tone;
            // Only whoever sits at the wheel has hands and dashboard so close before him.
            if (powers.x > 1.2 && weather.z <= 1.0) outdoors = mix(0.3, 1.0, smoothstep(1.1, 1.7, length(place - eye)));
            #ifdef FIGURE
            // Before a low sun the pale ground lights people from all sides: far away they would be black cut-outs. Where it shines on them, that would bleach their clothes.
            float remote = smoothstep(20.0, 60.0, length(place - eye)) * smoothstep(0.5, 0.2, sun.y) * step(powers.x, 1.2) * smoothstep(0.0, 0.6, dot(way, sun));
            wrap = mix(wrap, 0.8, remote);
            vec3 light = daylight(n, max((turned + wrap) / (1.0 + wrap), 0.0)) + remote * (0.35 * skyLight + 0.1 * sunLight);
            base *= 1.0 + remote * 0.04 / (tone + 0.04);
            #ifdef FACE
            if (part == 0) light = mix(onSkin(light, turned, n.y, facing), light, hairy);
            #ifndef PLAIN
            if (part == 0 && weather.z > 1.0) light *= besideLamp(n, way);
            #endif
            #endif
            #else
            // Before a low sun the edge of a far house's shadow would part a tail into a light and a dark half.
            if (coat > 0.5 && sun.y < 0.5) sunwards = 0.85 * vec3(middle.x - place.x, 0.0, middle.z - place.z);
            // Trim takes a little of the sun from everywhere, and more where it falls through the panes.
            vec3 light = daylight(n, trim ? 1e-5 : against((turned + wrap) / (1.0 + wrap)));
            if (trim) light += sunLight * (0.07 + max(turned, 0.0) * mix(0.13, 0.85, throughPanes(n, turned > 0.0 && powers.x < 1.2 ? 12.0 : 1.0)));
            // Rubber and what hangs below a car stay dark before a low sun. Grooves take the light of the paint around them.
            if (coat < 0.5 && what.w >= 0.0 && !trim && !(above > 0.0 && what.x > 0.05 && what.x < 0.07)) /* The walls of a cabin are seen through its windows. */
                light = mix(light, vec3(0.25 * dot(light, vec3(0.3, 0.6, 0.1))), 0.92 * smoothstep(0.09, 0.06, tone) * smoothstep(0.45, 0.25, sun.y) * smoothstep(1.2, 0.9, powers.x));
            #endif
            vec3 c = base * dusky(light, wear.z > 1.5 ? 0.45 : 0.8) * (1.0 - metal * 0.7);
            #if defined(FACE) || defined(FUR)
            c += base * (skyLight * 0.16 + sunLight * 0.06) * facing * (part == 0 ? 1.0 : 0.45); /* Whoever looks at somebody throws a little light on him. */
            #endif
            #ifdef FACE
            if (part == 0) c += sheen(n, way, light) * max(1.0 - uv.x, 0.0);
            #endif
            #ifdef FIGURE
            // Light hangs in the tips of fur, which draws an outline round every animal, also in the dusk.
            if (part == 14 || part == 15 || part == 21) c += (base + 0.03) * (skyLight * 0.5 + sunLight * 0.12) * (1.0 - facing) * (1.0 - facing);
            #endif
            #ifdef PLAIN
            const bool indoors = false;
            #else
            bool indoors = weather.z > 1.0; /* The lamps of a hall are there to be mirrored. */
            #endif
            #ifndef FIGURE
            bool lacquer = coat > 0.5 && wear.w == 0.0 && !indoors, pane = lacquer && cover < 0.99, sheet = lacquer && !pane;
            vec3 bent = sheet ? bulged(back, n, above, length(rest.xz * vec2(1.0, 0.5))) : back + vec3(0.0, (above + 0.75) * 0.14, 0.0);
            bent.y = mix(bent.y, max(bent.y, 0.34), lid * step(powers.x, 1.2));
            // Roofs and lids mirror only sky; on all else that begins with a sharp, bright line. Frames of lamps, black without metal, stay dark.
            float level = sheet ? smoothstep(0.6, 0.85, n.y) : 0.0;
            bent.y = mix(bent.y, max(bent.y, 0.10), level);
            // Along a street the sky is a strip between two rows of houses, which stand dark along both edges of a roof.
            float houses = level * smoothstep(0.14, 0.48, abs(dot(back, normalize(across))));
            float sharp = 0.01 + fwidth(bent.y), skyline = sheet ? smoothstep(-sharp, sharp, bent.y) * mix(1.0, powers.x > 1.2 ? 0.6 : 0.2, smoothstep(0.02, 0.42, bent.y))
                * smoothstep(-0.1, 0.1, metal) : 0.0;
            #endif
            #if !defined(FIGURE) && !defined(PLAIN)
            // Where sheet metal turns quickly, a thin line of sky stands on it.
            float fold = sheet && what.w == 0.0 ? smoothstep(0.10, 0.45, length(fwidth(normal))) * smoothstep(0.1, 0.6, n.y) * smoothstep(0.02, 0.008, point) : 0.0;
            #endif
            #if !defined(FIGURE) && !defined(PLAIN)
            // Paint is what it mirrors: in a hall two rows of lamps that run along the car, over a dark line where walls meet the floor.
            float rows = 0.0, candy = step(0.5, metal) * step(metal, 0.7);
            if (indoors && coat > 0.5 && wear.w == 0.0 && cover > 0.99) {
                float roof = smoothstep(0.55, 0.85, n.y), high = bulged(back, n, above, length(rest.xz * vec2(1.0, 0.5))).y, edge = abs(dot(back, normalize(across)));
                float fine = 0.55 + fwidth(high), wide = 0.02 + fwidth(edge); /* A sharp line would part a flank into two colours, and be a blot round a wheel arch. */
                rows = mix(smoothstep(-fine, fine, high) * smoothstep(0.50, 0.02, high), 0.6 * smoothstep(0.03 + wide, 0.03 - wide, abs(edge - 0.34)) * smoothstep(0.0, 0.3, back.y), roof);
                c *= mix(mix(0.65, 1.0, smoothstep(-fine, fine, high)), 0.85, roof);
            }
            #endif
            float strange = 0.0; /* How much of the mirror is of a street that is not seen from here. */
            #if !defined(PLAIN) && !defined(FIGURE)
            if (wear.z > 1.1 && coat > 0.5) strange = indoors ? clamp(2.0 - powers.x, 0.0, 0.65) : wear.z > 1.5 ? 1.0 : 0.65; /* The player's car still mirrors some of what is really there. */
            #endif
            #ifndef FIGURE
            float below = (bent.y + 0.07) / 0.05;
            if (lacquer) c *= mix(polish(bent) * (1.0 - (0.26 + 0.06 * pale) * exp(-below * below)), 1.0 + 1.2 * smoothstep(0.5, 0.25, sun.y), letter); // A dark line of houses. In the evening pale names stand before a pale sky.
            if (sheet) c *= 1.0 - 0.36 * houses;
            // The lamp of the number plate lights the maker's name above it.
            if (powers.x > 1.2 && !indoors) c += base * letter * vec3(0.62, 0.47, 0.30);
            #endif
            vec3 mirror = strange < 1.0 ? surroundings(back, 0.6) : vec3(0.0); /* Sharp, a street full of things looks like dents. */
            #if !defined(PLAIN) && !defined(FIGURE)
            if (strange > 0.0) mirror = mix(mirror, streetAt(bent + vec3(0.0, sheet ? 0.14 : 0.0, 0.0), (pane || wear.w > 0.0 ? 0.26 : 0.10) + length(fwidth(back)), smoothstep(0.8, 1.0, level) * smoothstep(0.16, 0.04, length(fwidth(normal)))), strange); /* Houses stand only some metres away. On a narrow edge streaks of lamps would be dashes. */
            #endif
            #ifdef FIGURE
            // In so small a glass a street is only a stain: sky over something dark tells more.
            if (part == 13) mirror = skyLight * mix(0.05, 0.62, smoothstep(-0.05, 0.75, back.y)) * smoothstep(-0.08, 0.02, back.y);
            c += base * metal * mirror * 1.5; /* A buckle is too small to tell how blurred. */
            #else
            vec3 bright = surroundings(back, coat > 0.5 && metal < 0.5 ? max(blur, 0.7) : blur); /* The same for metal in paint. */
            #ifndef PLAIN
            // In candy a street would be stains, and its light sky would bleach it.
            if (sheet && candy > 0.0) bright = mix(streetAt(bent, 0.3), vec3(0.5 * dot(skyLight, vec3(0.3, 0.5, 0.2))), 0.5);
            // A bumper of chrome shows a soft horizon and hardly a colour: lit road under a blue night would be two paints.
            if (lacquer && metal > 0.7) bright = mix(vec3(dot(mix(bright, streetAt(bent, 0.35), 0.75), vec3(0.3, 0.5, 0.2))), bright, 0.15);
            #endif
            // Chrome is what it mirrors: in a hall a dark floor that ends in a sharp line, pale walls above, and two rows of lamps under the roof.
            if (indoors) {
                float soft = 0.02 + blur, rows = smoothstep(0.05 + blur, 0.0, abs(abs(dot(back, vec3(0.35, 0.55, 0.0))) - 0.30)) * smoothstep(0.0, 0.3, back.y);
                float hall = mix(mix(0.45, 0.02, smoothstep(-0.7, 0.0, back.y)), mix(3.2, 0.5, smoothstep(0.0, 0.7, back.y)), smoothstep(-soft, soft, back.y + 0.04));
                bright = mix(bright + skyLight * 5.0 * rows, skyLight * (hall + 7.0 * rows), smoothstep(0.7, 1.0, metal));
                c *= 1.0 - 0.8 * smoothstep(0.7, 1.0, metal);
                c += 0.12 * metal * pow(1.0 - facing, 2.0) * bright;
            }
            c += base * metal * bright * 1.5;
            #endif
            // The moon draws a thin edge along whatever is lacquered; a broad one would be snow.
            if (coat > 0.5 && wear.w == 0.0 && powers.x > 1.2) c += sunLight * ((indoors ? 0.55 * pow(1.0 - facing, 2.0) : 0.25 * pow(1.0 - facing, 5.0)) * smoothstep(-0.3, 0.6, turned));
            float away = 1.0 - facing, edge = away * away * away * away * sqrt(away), mirrored = coat * (0.13 + 0.8 * edge);
            #ifdef FIGURE
            if (part == 13) mirrored += 0.3;
            mirrored = mirrored * (coat > 0.5 ? 0.7 : 0.3) + (part == 0 ? 0.08 : 0.035) * edge; /* Cloth and skin are lit from behind at their rims; visors and helmets are polished. */
            #else
            if (coat > 0.5) mirrored = coat * (0.13 + 0.06 * pale + 0.46 * skyline * smoothstep(-0.10, 0.08, tone) * (1.0 - 0.6 * smoothstep(0.25, 0.6, tone)) + 0.72 * edge + 0.10 * away * away); /* On pale paint only what is dark shows. */
            if (coat > 0.5 && indoors) mirrored += coat * (0.03 + 0.08 * edge + 0.12 * away * away);
            if (wear.z < 1.5 && wear.w == 0.0) mirrored = min(mirrored, 0.45); /* A bright front in the flank of the player's car would look like frost on it. */
            if (lacquer) {
                mirrored = (mirrored + 0.10 * level) * (1.0 - 0.7 * houses);
                mirror = lacquered(mirror, base);
                // Before a dark sky, too, the horizon outshines the paint below it.
                float dim = max(dot(mirror, vec3(0.3, 0.5, 0.2)), 0.001);
                mirror *= max(dim, (0.18 + 0.24 * smoothstep(0.0, 0.08, tone)) * skyline * step(powers.x, 1.2) / powers.z) / dim;
                c *= 1.0 + 0.5 * mirrored; /* The coat is clear: below it colours stay rich. */
            }
            // Grey walls on it would bleach it.
            else if (indoors && coat > 0.5 && wear.w == 0.0 && cover > 0.99) mirror = mix(vec3(1.0), (base + 0.002) / (max(base.r, max(base.g, base.b)) + 0.002), 0.85) * dot(mirror, vec3(0.3, 0.5, 0.2));
            else
            #endif
            mirror = mix(mirror, vec3(dot(mirror, vec3(0.3, 0.5, 0.2))), 0.65);
            if (wear.z > 1.5) mirror = min(mirror, vec3(0.8) / powers.z);
            // On glass that one looks through the sun would be a white ring round what lies behind.
            if (wear.w > 0.0) mirror = min(mirror, vec3(0.7) / powers.z);
            #if !defined(FIGURE) && !defined(PLAIN)
            // The sky lies on the upper part of a window; one looks through the glass of a lamp.
            if ((wear.w > 0.0 || pane) && cover > 0.1 && !indoors) {
                float high = mix(0.3, 1.0, smoothstep(0.30, 0.62, rest.y + 0.15 * abs(rest.x))) * smoothstep(0.0, 0.4, back.y);
                // A broad slanted shine tells glass from a hole, also before an empty back seat.
                mirrored += (0.12 + 0.12 * smoothstep(-0.6, 0.8, sin(4.5 * (rest.z + 0.8 * rest.y + 0.5 * rest.x)))) * high;
                mirror = mix(mirror, linear(mix(skyAt(vec3(back.x, back.y + 0.1, back.z), 6.5), vec3(0.45), 0.58)) / powers.z, high);
            }
            mirrored += 0.25 * fold;
            #endif
            #ifndef FIGURE
            // However flat one looks at a window, it stays dark glass: it would be a white board.
            if (coat > 0.5 && cover > 0.1 && cover < 0.99 && !indoors) mirrored = min(mirrored, 0.32);
            mirrored *= 1.0 - 0.85 * letter; /* Grey with sky, a name could not be read. */
            #endif
            c = mix(c, mirror, mirrored) + glow * print;
            #if !defined(FIGURE) && !defined(PLAIN)
            c += rows * mix(0.2, 1.0, smoothstep(0.005, 0.03, tone)) * (0.28 + 0.4 * edge) / powers.z * /* On black housings they would be grey plates. */
                mix(vec3(1.0), (base + 0.002) / (max(base.r, max(base.g, base.b)) + 0.002), 0.8 + 0.15 * candy);
            #endif
            // The sun itself; ledges in the shade of the roof must not flash. A low one would draw white scratches along every fold of the tail.
            float glint = coat > 0.5 && wear.w == 0.0 && turned > 0.0 && sun.y > 0.35 ? pow(max(dot(back, sun), 0.0), 420.0) : 0.0;
            if (glint > 0.005) c += sunLight * glint * 2.0 * sunlit;
            #if !defined(PLAIN) && !defined(FIGURE)
            if (floorMirror.w <= 0.0) {
                vec4 below = mirroredBelow(n, way, 0.0, 1.0);
                c = mix(c, below.rgb, below.a);
            }
            #endif
            #ifdef IMPRINT
            cover *= ink.a;
            mirrored = 0.0;
            #endif
            if (wear.w > 0.0) result = vec4(finish(c), wear.w * (cover < 1.0 ? clamp((cover > 0.1 ? (indoors ? 0.78 : 0.94) * cover : cover) /* By day whoever sits in the shade behind it would be a pale ghost. */ + mirrored, 0.0, 1.0) : 1.0));
            else {
                result = solid(c, glow * print);
                #if defined(FACE) && !defined(PLAIN)
                if (clean()) result.a = max(result.a, UNSHADED);
                #endif
            }
        }
        """;
}
