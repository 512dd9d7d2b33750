namespace Quarv.Engine;

/// <summary>Where the rows of the sheet begin that are no fronts. Another row of fronts only moves the first of them.</summary>
public static class FrontSheet
{
    public const int Grounds = 12, Signs = Grounds + 1, Words = Signs + 2;
}

public static partial class Shaders
{
    static string FrontRows => $"#define GROUNDS {FrontSheet.Grounds}.0\n#define SIGNS {FrontSheet.Signs}.0\n#define WORDS {FrontSheet.Words}.0\n";

    /// <summary>Walls whose windows, doors, shops and signs come from a sheet of pictures, a cell for each window.</summary>
    const string Fronts = """
        float hash(vec2 p) { vec3 q = fract(vec3(p.xyx) * 0.1031); q += dot(q, q.yzx + 33.33); return fract((q.x + q.y) * q.z); }

        // A place of a cell, from 0 to 1 both ways; dx and dy are how fast the cells pass on the screen.
        vec4 cell(vec2 at, float variant, vec2 dx, vec2 dy) {
            vec2 size = vec2(256.0, what.y > WORDS - 0.5 ? 64.0 : 256.0), sheet = vec2(textureSize(texture0, 0)),
                corner = vec2(mod(variant, 8.0) * 256.0, what.y * 256.0 + floor(variant / 8.0) * size.y);
            dx *= size; dy *= size;
            // The long and the short side of what a point covers. On tilted pictures neither lies along a row of points.
            float x = dot(dx, dx), y = dot(dy, dy), both = dot(dx, dy), mean = 0.5 * (x + y), apart = sqrt(0.25 * (x - y) * (x - y) + both * both),
                fast = sqrt(max(mean + apart, 1.0)), span = min(fast, 48.0);
            at = vec2(at.x, 1.0 - at.y);
            #ifdef PLAIN
            vec2 margin = min(vec2(0.5), 0.5 * span / size);
            return textureLod(texture0, (corner + clamp(at, margin, 1.0 - margin) * size) / sheet, log2(span));
            #else
            // Seen at a slant, a wall passes much faster one way than the other: some sharp looks along that way make up one.
            float parts = clamp(floor(fast * inversesqrt(max(mean - apart, 1.0)) + 0.4), 1.0, 4.0);
            span /= parts;
            vec2 long_ = x > y ? dx * (0.5 * (x - y) + apart) + dy * both : dx * both + dy * (0.5 * (y - x) + apart),
                way = long_ * inversesqrt(max(dot(long_, long_), 1e-12)) * vec2(1.0, -1.0) * span / size, margin = min(vec2(0.5), 0.5 * span / size);
            float blur = log2(span);
            vec4 sum = vec4(0.0);
            for (float i = 0.5 - 0.5 * parts; i < 0.5 * parts; i += 1.0)
                sum += textureLod(texture0, (corner + clamp(at + i * way, margin, 1.0 - margin) * size) / sheet, blur);
            return sum / parts;
            #endif
        }

        vec3 accentOf(float seed) {
            float k = floor(fract(seed * 37.7) * 6.0);
            return k < 1.0 ? vec3(0.22, 0.42, 0.36) : k < 2.0 ? vec3(0.24, 0.38, 0.52) : k < 3.0 ? vec3(0.45, 0.27, 0.18) : k < 4.0
                ? vec3(0.36, 0.44, 0.30) : k < 5.0 ? vec3(0.62, 0.60, 0.55) : vec3(0.30, 0.20, 0.20);
        }

        // The house's second colour, the same in all pictures that carry its seed.
        vec3 accent() {
            float seed = fract(what.z);
            return accentOf(abs(seed - 0.5) < 0.495 ? seed : what.z);
        }

        // It stands where they are magenta. Goods and grounds keep theirs.
        vec3 painted(vec4 picture) {
            float key = max(0.0, min(picture.r, picture.b) - picture.g) * step(abs(what.y - 0.5 * GROUNDS), 0.5 * GROUNDS - 0.5);
            return linear(picture.rgb - vec3(key, 0.0, key) + accent() * key * 1.1);
        }

        float isTower() { return step(abs(what.y - 3.0), 0.5); }

        // How much of the light the bars of a tower keep from here. A picture of them would break into dashes where they are thinner than a point.
        float bars = 0.0;

        // With a low sun towers and offices are one mirror of the sky, in which few panes are lit yet.
        float sunset() { return smoothstep(0.45, 0.15, sun.y) * clamp(2.0 - powers.x, 0.0, 1.0); }
        float evening() { return step(abs(what.y - 2.5), 0.6) * sunset(); }

        // Against a sunset far houses are dark shapes, and only the side that it falls on has its colour.
        vec3 dimmed(vec3 light, vec3 glow, vec3 n, float far) {
            // A loop, which is left out where nothing is so far away.
            float low = far > 140.0 ? sunset() * smoothstep(140.0, 420.0, far) : 0.0;
            if (low > 0.0)
                light = glow + max(light - glow, vec3(0.0)) * mix(1.0, mix(mix(0.5, 0.36, isTower()), 1.2, smoothstep(-0.2, 0.6, dot(n, sun))), low);
            return light;
        }

        #ifndef PLAIN
        // The room behind a window: where the line of sight meets its walls, and how light it is there. Slope is metres aside and up for each metre inwards.
        vec3 room(vec2 from, vec2 size, vec2 slope, float seed, float lamp) {
            const float deep = 4.5;
            vec2 walls = mix(from, size - from, step(0.0, slope)) / max(abs(slope), vec2(1e-4));
            float far = min(deep, min(walls.x, walls.y)), dice = fract(seed * 53.7), half_ = deep * 0.55;
            vec3 hit = vec3(from + slope * far, far), wall = dice < 0.4 ? vec3(0.62, 0.50, 0.36) : dice < 0.7 ? vec3(0.40, 0.50, 0.52) : dice < 0.85
                ? vec3(0.50, 0.26, 0.20) : vec3(0.36, 0.44, 0.28), c = wall;
            vec2 part = hit.xy / size;
            // Offices have rows of lamps in their ceiling, or from below one would see a blank sheet.
            vec2 panel = abs(fract(hit.xz / vec2(1.5, 1.3)) - 0.5);
            float ceiling = mix(0.62, mix(0.2, 1.0, smoothstep(0.34, 0.30, panel.x) * smoothstep(0.16, 0.11, panel.y)), lamp * step(abs(what.y - 2.5), 0.6));
            if (far < deep) c = walls.x < walls.y ? wall * 0.8 : slope.y > 0.0 ? vec3(ceiling) : vec3(0.26, 0.17, 0.10);
            else if (abs(part.x - 0.2 - 0.5 * dice) < 0.13 && abs(part.y - 0.55) < 0.12) c = vec3(fract(seed * 91.3), 0.4, fract(seed * 23.1)) * 0.5;
            else if (abs(part.x - 0.85 + 0.6 * dice) < 0.14 && part.y < 0.62) c = vec3(0.20, 0.12, 0.07);
            // Something stands in the middle: a table, a sofa, a cupboard.
            vec2 thing = from + slope * half_;
            if (far > half_ && thing.y < 0.75 + 0.9 * step(0.7, dice) && abs(thing.x / size.x - 0.3 - 0.4 * fract(seed * 17.3)) < 0.2) {
                c = mix(vec3(0.16, 0.10, 0.06), vec3(0.12, 0.18, 0.22), fract(seed * 71.9));
                hit = vec3(thing, half_);
            }
            // A lamp hangs in the middle of every four metres.
            vec3 off = vec3(mod(hit.x, min(size.x, 4.4)) - 0.5 * min(size.x, 4.4), hit.y - size.y - 0.3, hit.z - deep * 0.5);
            return c * mix(0.5 * exp(-0.5 * hit.z), 1.5 / (1.0 + 0.16 * dot(off, off)), lamp);
        }
        #endif

        #ifndef PLAIN
        // What a pane mirrors: on the other side of the street stand houses of several heights, with windows of their own.
        vec3 opposite(vec3 back, vec3 n, vec3 houses, vec3 sky, float far) {
            // Towers of glass see others of their kind, farther away and with gaps between them.
            float tower = isTower();
            vec3 hit = back * (mix(24.0, 46.0, tower) / max(dot(back, n), 0.12));
            // Panes hang a little askew: with hard edges one would show a house and the next one sky.
            float soft = 0.3 + tower * (3.0 + 0.05 * length(hit));
            vec2 at = vec2(dot(place + hit, vec3(-n.z, 0.0, n.x)), above + hit.y);
            float wide = mix(13.0, 41.0, tower), house = floor(at.x / wide),
                roof = mix(15.0 + 10.0 * hash(vec2(house, 3.0)), (18.0 + 95.0 * hash(vec2(house, 5.0))) * smoothstep(0.02, 0.32, fract(at.x / wide)) * smoothstep(1.0, 0.9, fract(at.x / wide)) + 6.0, tower);
            vec2 window = at / vec2(2.9, 3.3), off = abs(fract(window) - 0.5);
            float glass = mix(smoothstep(0.24, 0.18, off.x), 1.0, tower) * smoothstep(0.32, 0.26, off.y) * step(4.2, at.y) * smoothstep(60.0, 25.0, far * (1.0 - 0.8 * tower));
            houses *= (0.75 + 0.6 * hash(vec2(house, 7.0))) * (1.0 - 0.15 * glass) * mix(vec3(1.0), vec3(0.46, 0.60, 0.78), tower);
            // From above one sees the sky in them rather than the street.
            houses = mix(houses, sky * vec3(0.5, 0.62, 0.8), tower * smoothstep(0.0, -0.5, back.y) * 0.55);
            float low = evening();
            houses = mix(houses, sky, 0.75 * low);
            houses += glass * step(hash(floor(window / vec2(1.0 + 4.0 * tower, 1.0))), 0.3) * (1.0 - low) * powers.y * vec3(0.12, 0.085, 0.05);
            return mix(mix(houses, sky, 0.35 * tower), sky, smoothstep(-soft, soft, at.y - roof));
        }
        #endif

        #ifdef SNOWY
        // Window boxes are taken in for the winter: each picture with one has a neighbour without.
        float unplanted(float variant) {
            float row = floor(what.y + 0.5);
            return row == 10.0 && variant == 1.0 ? 2.0 : row == 7.0 && variant == 3.0 || row == 8.0 && variant == 0.0 ? 4.0 : variant;
        }

        // On the ledge below a window snow lies as one smooth ridge with round ends: how much of it is here, and how far up in it.
        vec2 ridge(vec2 within, float variant, vec2 soft, float chance) {
            // Half its width, and how high the ledge is.
            float row = floor(what.y + 0.5);
            vec2 ledge = row == 10.0 ? vec2(variant == 3.0 || variant == 6.0 ? 0.345 : 0.245, 0.19)
                : row == 7.0 && variant != 2.0 && variant != 5.0 ? vec2(0.215, 0.27)
                : row == 8.0 && variant != 1.0 && variant != 3.0 && variant != 5.0 ? vec2(0.20, 0.328) : vec2(0.0);
            float off = (within.x - 0.5) / max(ledge.x, 0.01), lean = sin(2.2 * off + 6.3 * chance),
                high = 0.036 * pow(max(1.0 - off * off * off * off, 0.0), 0.4) * (0.85 + 0.25 * lean), up = within.y - ledge.y;
            return vec2(step(0.01, ledge.x) * step(abs(off), 1.0) * clamp((high - up) / soft.y + 0.5, 0.0, 1.0) * clamp(up / soft.y + 0.5, 0.0, 1.0), clamp(up / max(high, 0.001), 0.0, 1.0));
        }
        #endif

        float covers(vec2 at, vec2 size, vec2 soft) { vec2 c = clamp(min(at, size - at) / soft + 0.5, 0.0, 1.0); return c.x * c.y; }

        const vec2 FRONT = vec2(4.4, 4.2);

        // The wood round a shop's door and pane, worked out, so that its goods have the whole cell. In metres from the lower left corner; the last number is the house's own wall.
        vec4 joinery(vec2 at, vec2 soft, vec3 wood) {
            float front = covers(at - vec2(0.2, -1.0), vec2(4.0, 9.0), soft), board = smoothstep(-soft.y, soft.y, at.y - 3.28);
            vec3 c = wood * mix(1.0, 0.4, board);
            // A sill over a panel, and a plinth of stone.
            c *= 1.0 + 0.45 * covers(at - vec2(1.5, 0.52), vec2(2.56, 0.08), soft) - 0.4 * covers(at - vec2(1.5, 0.45), vec2(2.56, 0.07), soft)
                - 0.25 * (covers(at - vec2(1.75, 0.16), vec2(2.06, 0.24), soft) - covers(at - vec2(1.78, 0.16), vec2(2.0, 0.215), soft));
            c = mix(c, vec3(0.15, 0.14, 0.125), smoothstep(soft.y, -soft.y, at.y - 0.1));
            return vec4(mix(vec3(0.80, 0.77, 0.73), c, front), 1.0 - front);
        }

        // Colour and gloss of a wall, and what shines out of it.
        vec4 facade(vec3 wall, out vec3 glow, vec3 way, vec3 n, float far) {
            vec2 at = floor(uv), within = fract(uv), dx = dFdx(uv), dy = dFdy(uv);
            float chance = hash(at + what.z * 173.0), variant = what.z < 0.0 ? floor(-what.z - 0.99) : floor(chance * 7.999);
            // Rows 3 and 9 have three pictures; the first stands for all others, whose places shops have.
            if (what.z >= 0.0 && variant > 2.5 && abs(abs(what.y - 6.0) - 3.0) < 0.5) variant = 0.0;
            #ifdef SNOWY
            variant = unplanted(variant);
            #endif
            bool shop = what.y < 0.5;
            vec2 slope = vec2(dot(way, vec3(-n.z, 0.0, n.x)), way.y) / max(-dot(way, n), 0.08), metres = within * FRONT, soft = max(abs(dx), abs(dy)) * FRONT + 0.003,
                opening = vec2(2.42, 2.55), zoom = vec2(1.0), pane = within;
            float entry = 0.0, open_ = 0.0, inset = 0.0, handle = 0.0;
            // Loops, because machines that draw without a graphics card work through every branch, but leave loops.
            float others = shop ? 0.0 : 1.0;
            for (float once = others; once < 1.0; once += 1.0) {
                entry = step(metres.x, 1.5);
                if (entry > 0.5) opening = vec2(0.94, 2.62);
                pane = metres - (entry > 0.5 ? vec2(0.48, 0.50) : vec2(1.57, 0.60));
                open_ = covers(pane, opening, soft);
                #if !defined(PLAIN) && !defined(DISTANT)
                // Along the street one would see side walls alone: the line of sight turns into the room.
                slope *= inversesqrt(1.0 + 0.65 * dot(slope, slope)) * smoothstep(80.0, 50.0, far);
                #else
                slope = vec2(0.0);
                #endif
                pane += slope * 0.12;
                // A door ends lower than a pane, under a window of its own. Its handle sits on wood: on the glass it would be a stray bar.
                handle = entry * covers(pane - vec2(0.84, 0.62), vec2(0.03, 0.26), soft);
                inset = covers(pane - 0.045, opening - vec2(0.09 + 0.09 * entry, 0.09), soft) * open_ * (1.0 - entry * covers(pane - vec2(-9.0, 1.86), vec2(19.0, 0.10), soft)) * (1.0 - handle);
                zoom = FRONT / opening;
            }
            // Through the door one sees shelves farther inside.
            vec2 shown = shop ? (pane + slope * 0.25) / opening : within;
            if (entry > 0.5) { shown = vec2(0.3, 0.5) + shown * vec2(0.4, 0.5); zoom *= vec2(0.4, 0.5); }
            vec4 picture = cell(shown, variant, dx * zoom, dy * zoom);
            vec3 c = painted(picture), albedo = c * mix(wall, vec3(1.0), clamp(picture.a * 2.0, 0.0, 1.0));
            float front = 0.0, plate = 0.0;
            vec3 wood = vec3(0.0);
            // Between its panes a tower has bars, and a plate before each floor. What is thinner than a point is a point wide and as much fainter.
            if (isTower() > 0.0) {
                const vec3 thick = vec3(0.022, 0.018, 0.133);
                vec3 off = abs(fract(vec3(2.0 * uv.x, uv.yy - vec2(0.139, 0.0665)) + 0.5) - 0.5) * vec3(0.5, 1.0, 1.0),
                    point = vec2(length(vec2(dx.x, dy.x)), length(vec2(dx.y, dy.y))).xyy + 1e-5, broad = max(thick, point),
                    there = clamp((0.5 * broad - off) / point + 0.5, 0.0, 1.0) * thick / broad;
                bars = 0.78 * max(there.x, there.y);
                plate = there.z;
                albedo = mix(albedo, wall * vec3(0.195, 0.223, 0.246), plate);
            }
            for (float once = others; once < 1.0; once += 1.0) {
                front = picture.a * covers(shown, vec2(1.0), vec2(0.01)) * (1.0 - entry);
                wood = linear(accent());
                vec4 frame = joinery(metres, soft, wood);
                // The frame's inner sides: the lower one has light, the upper one none.
                vec3 reveal = mix(wood * (pane.y < 0.05 ? 1.3 : pane.y > opening.y - 0.05 ? 0.2 : 0.55), vec3(0.42, 0.32, 0.16), handle);
                albedo = mix(frame.rgb * mix(vec3(1.0), wall, frame.a), mix(reveal, c * 0.5, inset), open_);
                picture.a = mix(0.5 - 0.5 * frame.a, 1.0, inset);
            }
            // The ledge over the ground floor throws a shadow.
            albedo *= 1.0 - 0.5 * (step(what.y, 0.5) + step(abs(what.y - 8.0), 0.5)) * smoothstep(0.89, 0.95, within.y);
            #ifdef PLAIN
            albedo *= 0.84;
            #else
            // Weather leaves its traces on plaster: broad patches, streaks that run down, grime above the pavement.
            vec2 along = abs(n.y) > 0.5 ? place.xz : vec2(place.x + place.z, place.y);
            float bare = 1.0 - clamp(picture.a * 2.0, 0.0, 1.0), streaks = texture(texture3, along * vec2(0.31, 0.012)).g,
                fine = texture(texture3, along * 0.37).r;
            albedo *= 0.7 + 0.28 * texture(texture3, along * vec2(0.045, 0.027)).g;
            albedo *= 1.0 - bare * (0.16 * smoothstep(0.5, 0.75, streaks)
                + 0.22 * smoothstep(1.3, 0.0, above + streaks + abs(n.y) * 2.0) + 0.12 * (fine - 0.5));
            #endif
            #if !defined(PLAIN) && !defined(DISTANT)
            // Paving: some slabs were laid later than others, drinks were spilt, and gum is trodden flat.
            float worn = smoothstep(70.0, 25.0, far) * step(abs(what.y - GROUNDS), 0.5) * step(-2.5, what.z) * step(what.z, -0.5) * step(0.7, n.y);
            if (worn > 0.0) {
                float slab = hash(floor(uv * (5.0 + what.z)));
                vec4 spilt = textureLod(texture3, place.zx * 0.053, 1.0);
                vec2 spot = place.xz * 1.1, square = floor(spot);
                float gum = smoothstep(0.045, 0.03, length(spot - square - 0.15 - 0.7 * vec2(hash(square), hash(square + 7.0)))) * step(0.5, hash(square + 3.0));
                albedo *= mix(1.0, (0.93 + 0.12 * slab - 0.17 * step(0.96, slab)) * (1.0 - 0.4 * gum) * (1.0 - 0.24 * smoothstep(0.56, 0.7, 0.7 * spilt.g + 0.3 * fine)), worn);
            }
            #endif
            // Below nothing, the last number is the light of lamps at its foot, which fades on its way up.
            glow = albedo * vec3(1.0, 0.78, 0.5) * (max(-what.w, 0.0) * powers.x * (0.25 + 1.35 * exp2(-0.12 * max(above, 0.0))));
            // Old paint does not shine, and tubes do so by day, too.
            if (what.y > SIGNS - 0.5) { glow = albedo * (what.w < 0.0 ? 0.0 : what.w > 1.5 ? what.w * (0.35 + powers.y) : 0.7 * powers.y); return vec4(albedo, 0.0); }
            // From high up and from low down the sun would make pale plaster the brightest thing of every street.
            if (!shop && powers.x < 1.2 && abs(n.y) < 0.5) albedo *= 1.0 - 0.28 * smoothstep(0.28, 0.70, dot(albedo, vec3(0.3, 0.6, 0.1))) * max(smoothstep(0.35, 0.6, sun.y), smoothstep(0.4, 0.2, sun.y));

            // Each window has its own switch, but on some floors more people work late than on others.
            float offices = step(abs(what.y - 2.5), 0.6), between = isTower() * floor(max(what.w, 0.0)), host = hash(at + what.z * 91.0), late = mix(1.0, 0.35 + 1.3 * hash(vec2(at.y, what.z * 57.0)), offices), share = (what.w - between) * late * (1.0 - 0.62 * evening());
            float glass = clamp(picture.a * 4.0 - 2.0, 0.0, 1.0) * (1.0 - plate);
            // Offices have two panes in each cell. Several of them belong to one room, with one light; now and then somebody has drawn a blind or left a lamp on.
            vec2 panes = vec2(uv.x * (1.0 + offices), uv.y), part = fract(panes);
            float crew = host, own = host, passing = max(length(dx) * (1.0 + offices), length(dy));
            for (float once = 1.0 - offices; once < 1.0; once += 1.0) {
                float row = hash(vec2(at.y, what.z * 23.0)), alone = hash(floor(panes) + what.z * 71.0);
                crew = hash(vec2(floor((panes.x + 9.0 * row) / (3.0 + floor(5.0 * row))), at.y) + what.z * 43.0);
                own = alone < 0.14 ? fract(alone * 57.3) : crew;
            }
            float warm = fract(crew * 17.9);
            // Windows passingr than the points of the picture melt into an even shimmer.
            float lamp = mix(step(own, share), share, smoothstep(0.4, 1.1, passing)), inside = 1.0;
            // A flat yellow pane would look like paper: one sees a lamp under the ceiling, a blind, and that it is darker below.
            if (offices * lamp > 0.0) {
                float edge = passing + 0.01, blind = 0.95 - 0.55 * fract(own * 611.0) * step(0.5, fract(own * 97.0));
                inside = mix(0.42, 0.65 + 0.3 * part.y, smoothstep(-0.5, 0.5, (part.y - 0.4) / edge)) + 0.9 * covers(part - vec2(0.18, 0.78), vec2(0.64, 0.08), vec2(edge));
                inside = mix(mix(inside, 0.5, smoothstep(-0.5, 0.5, (part.y - blind) / edge)), 0.68, smoothstep(0.15, 0.5, passing));
            }
            vec3 light = lamp * mix(vec3(1.0, 0.62, 0.28), vec3(1.0, 0.86, 0.66), warm) * (0.4 + 0.6 * fract(crew * 39.1));
            // Whoever sells things shows them in their true colours.
            if (shop) light = lamp * vec3(1.0, 0.86, 0.66) * (0.5 + 0.7 * warm);
            // From afar many windows share a point, and the eye sees the lit ones.
            glow += glass * powers.y * light * inside * (shop ? 0.8 * c : 0.4 + 1.5 * c) * mix(vec3(1.0), vec3(1.8, 1.15, 0.5), evening()) * (1.0 + vec3(1.9, 1.3, 0.7) * smoothstep(180.0, 900.0, far));
            #if !defined(PLAIN) && !defined(DISTANT)
            float near = glass * smoothstep(80.0, 50.0, far) * step(abs(n.y), 0.3) * smoothstep(0.1, 0.25, -dot(way, n));
            // Behind a shop's goods are a floor, a wall with shelves, and its sides.
            for (float once = shop ? 0.0 : 9.0; once < near; once += 1.0) {
                float deep = 0.8 + 1.6 * entry;
                vec2 walls = mix(pane, opening - pane, step(0.0, slope)) / max(abs(slope), vec2(1e-4));
                float reach = min(deep, min(walls.x, walls.y));
                vec3 hit = vec3(pane + slope * reach, reach);
                bool ground = slope.y < 0.0 && walls.y <= reach, aside = walls.x <= reach;
                // Shelves go on along the sides, and inside the shop they reach the floor.
                vec2 there = clamp(vec2(aside ? 0.04 + hit.z / 2.42 : hit.x / 2.42 + 0.3 * entry, hit.y / 2.55), 0.0, 1.0);
                if (entry > 0.5 && there.y < 0.505) there.y += 0.392;
                there.y = ground ? 0.01 : max(there.y, 0.505);
                vec3 back = linear(cell(there, variant, dx * zoom, dy * zoom).rgb);
                back *= reach < deep && !ground ? (walls.x < walls.y ? 0.55 : 0.8) : 1.0;
                // Warm light falls from a lamp under the ceiling; what stands in front has its shade on what is behind.
                vec3 off = vec3(hit.x - 0.5 * opening.x, opening.y - 0.15 - hit.y, hit.z - 0.5);
                back *= (0.25 + 1.0 / (1.0 + 0.55 * dot(off, off))) * mix(0.55, 1.0, smoothstep(0.1, 1.3, hit.y + 0.8 * hit.z * float(ground)));
                vec3 seen = mix(back, c, front);
                // The frame shades the upper edge.
                seen *= mix(0.35, 1.0, smoothstep(0.0, 0.42, opening.y - pane.y)) * mix(0.7, 1.0, smoothstep(0.0, 0.2, pane.x));
                albedo = mix(albedo, seen * 0.38, near);
                // The sky lies on the pane as a broad slanting gleam, which passes as one does.
                float gleam = fract(0.21 * pane.x + 0.13 * pane.y - 0.35 * slope.x + 0.37 * at.x);
                glow = mix(glow, seen * light * max(1.15 * powers.y, 0.33) + skyLight * (0.045 * smoothstep(0.1, 0.3, gleam) * smoothstep(0.62, 0.5, gleam)), near);
            }
            for (float once = shop ? 9.0 : 0.0; once < near; once += 1.0) {
                const vec2 size = vec2(3.0, 3.3);
                // No deeper than a frame is wide: seen at a slant, each bar would stand there twice.
                vec2 there = within + clamp(slope * 0.09, -0.035, 0.035) / size;
                vec4 behind = cell(there, variant, dx, dy);
                vec3 seen = painted(behind);
                float frame = clamp(3.0 - behind.a * 4.0, 0.0, 1.0), open = 1.0 - clamp(behind.a * 8.0 - 7.0, 0.0, 1.0);
                vec3 inner = room(within * size, size, slope, host, lamp);
                // Under the ceiling it is lightest.
                vec3 lit = mix(seen * 1.2, inner, open) * light * powers.y * 1.3 * (1.0 - frame);
                lit *= (0.5 + 0.8 * within.y) * mix(vec3(1.0), vec3(2.0, 1.45, 0.8), evening());
                albedo = mix(albedo, mix(mix(seen * 0.45, inner * 0.5, open), seen * (0.8 - 0.5 * clamp(slope.y, -0.6, 0.6)), frame), near);
                glow = mix(glow, lit, near);
                glass *= 1.0 - frame * near;
            }
            #endif
            #ifdef SNOWY
            vec2 lies = ridge(within, variant, max(abs(dx), abs(dy)) + 0.002, host) * step(abs(n.y), 0.3) * SNOW;
            albedo = mix(albedo, mix(vec3(0.40, 0.49, 0.65), vec3(0.70, 0.76, 0.84), smoothstep(0.0, 0.75, lies.y)), lies.x);
            glass *= 1.0 - lies.x;
            glow *= 1.0 - lies.x;
            #endif
            // From afar the floors of a tower are one skin with its panes, not plates in a stack.
            float skin = step(abs(what.y - 2.5), 0.6) * smoothstep(90.0, 320.0, far) * mix(0.85, 0.95, isTower());
            bars *= 1.0 - skin;
            // A point on a plate's lower edge shares in the pane below, not in the lit room above.
            glow *= 1.0 - step(1e-4, plate) * step(within.y, 0.0665);
            // A shop's pane mirrors less, or by day one would see the street in it, not what is sold.
            vec4 front_ = vec4(mix(albedo, mix(wall * 0.6, vec3(0.06, 0.075, 0.09), isTower()), skin), mix(glass, mix(0.6, 0.86, isTower()), skin) * (shop ? 0.5 : 0.85));
            // A lit room outshines what its pane mirrors: half of each would be a scrap of pink paper.
            front_.a *= 1.0 - 0.8 * evening() * clamp(lamp, 0.0, 1.0);
            // Posts close a tower's corners, never thinner than a point: a mirror of the sky alone would melt into that.
            if (between > 0.0) {
                float point = length(vec2(dx.x, dy.x)), post = clamp((max(0.08, point) - min(uv.x, between - uv.x)) / point + 0.5, 0.0, 1.0);
                front_ = mix(front_, vec4(wall * 0.08, 0.0), post * mix(1.0, 0.5, smoothstep(250.0, 900.0, far)));
                glow *= 1.0 - post;
            }
            return front_;
        }

        """;
}
