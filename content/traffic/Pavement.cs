using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One side of a street in narrow lanes from the kerb to the houses, to find ways between all that stands there.</summary>
sealed class Pavement
{
    const float Step = 0.4f, Lane = 0.15f, FromKerb = 0.4f, FromHouses = 0.2f, FromEnds = 3;

    /// <summary>Somebody's own width, and with room for a step aside.</summary>
    const float Shoulders = 0.25f, Easy = 0.45f;

    /// <summary>What it costs to walk a metre beside one's line, to change to another lane, and to do so at once; beside cars, close to something, and through it.</summary>
    const float Beside = 1, Changes = 3, Turns = 12, NextToCars = 0.8f, Close = 4, Blocked = 100;

    const float CarsPass = 0.9f;

    /// <summary>How many lanes one changes within a step.</summary>
    const int Most = 2;

    static readonly float[] changes = [.. Enumerable.Range(0, Most + 1).Select(lanes => lanes * Lane * (Changes + Turns * lanes * Lane))];

    readonly float[,] costs;
    readonly float step;

    public Pavement(Footpath path, Obstacles obstacles)
    {
        Path = path;
        var strip = path.Strip;
        Wide = RoadSizes.PavementOf(strip.Edge.Kind);
        float length = MathF.Max(strip.Length - 2 * FromEnds, Step);
        int steps = (int)MathF.Ceiling(length / Step);
        step = length / steps;
        costs = new float[steps + 1, Math.Max(1, (int)((Wide - FromKerb - FromHouses) / Lane) + 1)];
        for (int i = 0; i <= steps; i++)
        {
            var near = obstacles.Near(At(Wide / 2), Wide / 2 + Easy);
            for (int lane = 0; lane < costs.GetLength(1); lane++)
            {
                float off = Off(lane);
                costs[i, lane] = (off < CarsPass ? NextToCars : 0) + (!Meets(0, Easy) ? 0 : Meets(0, Shoulders) || Meets(-0.5f, Shoulders) || Meets(0.5f, Shoulders) ? Blocked : Close);

                // Corners stand out between two steps, too.
                bool Meets(float steps, float room)
                {
                    if (near.Count == 0) return false;
                    var at = At(off, steps);
                    foreach (var thing in near)
                        if (Obstacles.Reaches(thing, at, room)) return true;
                    return false;
                }
            }

            Vector2 At(float off, float steps = 0) => strip.At(FromEnds + (i + steps) * step, (strip.HalfWidth + off) * path.Side).Position;
        }
    }

    public Footpath Path { get; }

    public float Wide { get; }

    static float Off(int lane) => FromKerb + lane * Lane;

    /// <summary>The best way along a line, in metres along the street and from its kerb: as much of it as leads past all that stands there.</summary>
    /// <param name="wanted">Metres from the kerb.</param>
    /// <param name="ends">Where it begins and ends, also from the kerb: at a door, or where one turns round.</param>
    public (float Along, float Off)[] Way(float wanted, float ends)
    {
        int steps = costs.GetLength(0), lanes = costs.GetLength(1);
        var all = new float[lanes];
        var came = new int[steps, lanes];
        var next = new float[lanes];
        for (int i = 0; i < steps; i++)
        {
            bool isEnd = i == 0 || i == steps - 1;
            for (int lane = 0; lane < lanes; lane++)
            {
                float best = i == 0 ? 0 : float.MaxValue;
                for (int before = Math.Max(0, lane - Most); i > 0 && before <= Math.Min(lanes - 1, lane + Most); before++)
                {
                    float cost = all[before] + changes[Math.Abs(before - lane)];
                    if (cost < best) (best, came[i, lane]) = (cost, before);
                }
                next[lane] = best + costs[i, lane] + (isEnd ? Blocked / Wide * MathF.Abs(Off(lane) - ends) : Beside * step * MathF.Abs(Off(lane) - wanted));
            }
            (all, next) = (next, all);
        }
        var way = new (float, float)[steps];
        int at = Array.IndexOf(all, all.Min()), from = 0, most = 0, free = 0;
        for (int i = steps - 1; i >= 0; at = came[i--, at])
        {
            way[i] = (FromEnds + i * step, Off(at));
            free = costs[i, at] < Blocked ? free + 1 : 0;
            if (free > most) (from, most) = (i, free);
        }
        return way[from..(from + most)];
    }

    /// <summary>Whether a way leads from one end to the other.</summary>
    public bool IsWhole((float Along, float Off)[] way) => way.Length == costs.GetLength(0);
}
