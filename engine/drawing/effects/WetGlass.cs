using System.Numerics;

namespace Quarv.Engine;

/// <summary>Drops on a car's window, each of which holds a small picture of what lies outside. With speed they run back.</summary>
public sealed class WetGlass : ScreenPass
{
    const float Slowest = 0.01f, Fastest = 0.9f;

    float flow;

    public WetGlass() : base("""
        uniform vec4 water; // how much, how fast it runs back, how far it ran
        float dice(vec2 n) { return fract(sin(dot(n, vec2(12.9898, 78.233))) * 43758.5453); }

        // One sheet of drops, told anew for each tile of it. Every drop comes and dries in its own time.
        vec2 drops(vec2 p, float most, float ages) {
            vec2 tile = floor(p), within = p - tile;
            float own = dice(tile);
            if (own > 0.5) within.x = 1.0 - within.x;
            vec3 d = given(within);
            float life = fract(d.b * 7.3 + own * 5.1 + time * ages), here = step(fract(d.b * 23.7 + own * 3.3), most);
            vec2 n = (d.rg * 2.0 - 1.0) * here * smoothstep(0.0, 0.03, life) * (1.0 - smoothstep(0.7, 1.0, life));
            return own > 0.5 ? vec2(-n.x, n.y) : n;
        }

        vec3 pass(vec2 at) {
            if (far(at) < 1.25) return seen(at);
            vec2 shape = vec2(point.y / point.x, 1.0), p = (at - 0.5) * shape;
            // The road ahead stays clearer.
            float most = water.x * 0.6 * max(smoothstep(0.26, 0.66, length(p * vec2(0.6, 1.0))), 0.5);
            // The large ones are too heavy to stay.
            vec2 bend = drops(p * 2.6 + 7.3, most * 0.5, 0.05) + drops(p * vec2(1.4, 1.1) + vec2(3.1, time * 0.04), most * 0.3, 0.09);
            // Down a window it runs in strings.
            bend += drops(p * vec2(2.3, 0.9) + vec2(5.1, time * 0.11), water.x * 0.35, 0.0) * (1.0 - water.y);
            // Two sheets that grow towards the edges in turn, each gone before it begins anew.
            for (int i = 0; i < 2 && water.y > 0.0; i++) {
                float part = fract(water.z + float(i) * 0.5);
                bend += drops(p * mix(2.6, 1.3, part) + float(i) * 5.7 + floor(water.z + float(i) * 0.5) * 3.9, most * 0.3, 0.0)
                    * sin(part * 3.1416) * water.y;
            }
            float steep = dot(bend, bend);
            if (steep < 0.0004) return seen(at);
            vec3 c = seen(clamp(at - bend / shape * 0.10, 0.0, 1.0));
            return c * (1.0 - 0.2 * steep * steep) + 0.05 * max(0.0, dot(bend, vec2(-0.5, 0.8)));
        }
        """)
    {
        Picture = sheet;
        Order = 10;
    }

    /// <summary>From 0, dry, to 1.</summary>
    public float Amount { get; set { field = value; Set(); } }

    float speed;

    /// <summary>Lets the drops run back, from 0 for a car that stands to 1.</summary>
    public void Flow(float now, float seconds)
    {
        speed = now;
        flow = (flow + float.Lerp(Slowest, Fastest, now) * seconds) % 64;
        Set();
    }

    void Set() => Values["water"] = new(Amount, MathF.Min(1, speed * 2.5f), flow, 0);

    static readonly Pixels sheet = Paint();

    /// <summary>Which way each drop bends the light, and a number of its own.</summary>
    static Pixels Paint()
    {
        const int side = 256, most = 90;
        const float smallest = 3.5f, largest = 13;
        byte[] rgba = new byte[side * side * 4];
        for (int i = 0; i < side * side; i++) (rgba[i * 4], rgba[i * 4 + 1], rgba[i * 4 + 3]) = (128, 128, 255);
        var dice = new Random(11);
        List<(Vector2 Place, float Size)> drops = [];
        for (int tries = 0; tries < 4000 && drops.Count < most; tries++)
        {
            float size = float.Lerp(smallest, largest, MathF.Pow(dice.NextSingle(), 3));
            Vector2 place = new(Between(size), Between(size));
            if (drops.Exists(other => Vector2.Distance(other.Place, place) < other.Size + size + 3)) continue;
            drops.Add((place, size));
            float lean = dice.NextSingle() * MathF.Tau;
            byte number = (byte)dice.Next(1, 256);
            int reach = (int)(size * 1.3f) + 2;
            for (int y = -reach; y <= reach; y++)
                for (int x = -reach; x <= reach; x++)
                {
                    int at = (((int)place.Y + y) * side + (int)place.X + x) * 4;
                    if (at < 0 || at >= rgba.Length) continue;
                    // No drop is quite round.
                    Vector2 way = new Vector2(x, y) / size;
                    float wide = way.Length() * (1 + 0.13f * MathF.Sin(2 * MathF.Atan2(way.Y, way.X) + lean));
                    if (wide > 1.3f) continue;
                    rgba[at + 2] = number;
                    if (wide > 1) continue;
                    // It bends most near its rim, but the rim itself is soft.
                    way *= wide * MathF.Min(1, (1 - wide) / 0.4f);
                    (rgba[at], rgba[at + 1]) = ((byte)(128 + 127 * way.X), (byte)(128 + 127 * way.Y));
                }
        }
        return new(rgba, side, side);

        float Between(float size) => size * 1.3f + 3 + dice.NextSingle() * (side - 2 * (size * 1.3f + 3));
    }
}
