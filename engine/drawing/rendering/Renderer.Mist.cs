using System.Numerics;

namespace Quarv.Engine;

/// <summary>Fog in torn banks, each a soft sheet that turns to the eye: nothing else in the picture has to know of it.</summary>
sealed partial class Renderer
{
    const int Banks = 72;

    /// <summary>Metres a second.</summary>
    const float Drift = 2.5f;

    void Add(Mist mist, in Lens lens)
    {
        var eye = lens.Sight.Eye;
        float drifted = (float)(Clock.Time * Drift / (2 * mist.Reach.X) % 1);
        for (int i = 0; i < Banks; i++)
        {
            // Steps of these lengths never meet, so banks lie scattered and yet even.
            float way = (i * 0.6180f + drifted) % 1, across = i * 0.7549f % 1 * 2 - 1, size = i * 0.5698f % 1;
            float half = mist.Reach.X * (0.07f + 0.12f * size), high = mist.High * (0.2f + 0.3f * (1 - size));
            Vector3 place = new(mist.Middle.X + (way * 2 - 1) * mist.Reach.X, high * 0.9f, mist.Middle.Y + across * mist.Reach.Y);
            var to = place - eye;
            float away = to.Length();
            // From above one sees how wide it lies.
            float tall = high + 0.3f * half * MathF.Abs(to.Y) / away;
            float cover = mist.Thick * MathF.Min(1, 6 * way) * MathF.Min(1, 1.7f * (1 - way)) * Math.Clamp(away / half - 0.3f, 0, 1) * Afloat(place, half);
            // Before the water and not half in it, where it would show an edge.
            float near = eye.Y > 0 && tall > place.Y ? eye.Y / (eye.Y - place.Y + tall) : 1;
            place = eye + to * near;
            if (cover <= 0.01f || !lens.Sees(place, half)) continue;
            bits.Add(new(new(place, tall * near), new(1, 1, 1, cover), new(lens.Right * (half - tall) * near, -MathF.PI / 2),
                new(i % AirSheet.Puffs, high, 0, 1)));
        }
    }

    const float HollowSide = 44, HollowsSeen = 260;

    /// <summary>How deep the land lies there, from 0 to 1, and how high.</summary>
    readonly Dictionary<(int, int), (float Deep, Vector3 Place)> hollows = [];

    /// <summary>Low mist, thickest where the land lies deeper than around; whoever drives into it sees it give way.</summary>
    void AddHollows(in Lens lens)
    {
        var eye = lens.Sight.Eye;
        int cells = (int)(HollowsSeen / HollowSide), x = (int)MathF.Floor(eye.X / HollowSide), z = (int)MathF.Floor(eye.Z / HollowSide);
        for (int a = x - cells; a <= x + cells; a++)
            for (int b = z - cells; b <= z + cells; b++)
            {
                if (!hollows.TryGetValue((a, b), out var hollow)) hollows[(a, b)] = hollow = Hollow(a, b);
                if (hollow.Deep == 0) continue;
                float away = Vector3.Distance(hollow.Place, eye),
                    // From above its sheets would stand on edge, and far away they stand one behind the other.
                    cover = look.Hollows * hollow.Deep * Math.Clamp(1.4f - MathF.Abs(eye.Y - hollow.Place.Y) / 18, 0, 1) * Math.Clamp((away - 22) / 40, 0, 1) * Math.Clamp((HollowsSeen - away) / 140, 0, 1);
                if (cover <= 0.01f || !lens.Sees(hollow.Place, HollowSide)) continue;
                // Low and thick, with thinner wisps above: no two end at the same height.
                for (int i = 0; i < 3; i++)
                {
                    float chance = (a * 7 + b * 13 + i * 5 & 15) / 15f, tall = 1.1f + 1.2f * i + 0.9f * chance, half = HollowSide * (0.46f - 0.08f * i + 0.1f * chance),
                        drift = 5 * MathF.Sin((float)(Clock.Time * 0.05 % MathF.Tau) + a * 1.7f + b + 2 * i);
                    var place = hollow.Place + new Vector3(drift + 14 * (chance - 0.5f), tall * 0.5f - 1.4f, 16 * (i - 1) * (0.5f + 0.5f * chance));
                    bits.Add(new(new(place, tall), new(1, 1, 1, cover / (1 + 0.9f * i)), new(lens.Right * (half - tall), -MathF.PI / 2), new((a + b + i & int.MaxValue) % AirSheet.Puffs, 5, 0, 1)));
                }
            }
    }

    (float, Vector3) Hollow(int a, int b)
    {
        const float deepest = 5;
        // Banks lie in company, with clear air between.
        if (MathF.Sin(a * 0.9f + 0.4f * b) + MathF.Sin(b * 1.1f - 0.5f * a) < -0.1f) return default;
        Vector2 middle = new((a + 0.5f + 0.3f * MathF.Sin(a * 12.9f + b * 78.2f)) * HollowSide, (b + 0.5f + 0.3f * MathF.Sin(a * 39.3f + b * 11.1f)) * HollowSide);
        var ground = sceneries[0].Model.Ground;
        float here = ground(middle), rim = 0;
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            rim += ground(middle + (i % 2 == 0 ? 70 : 220) * new Vector2(sin, cos)) / 12;
        }
        return (here < WaterLevel + 1 ? 0 : Math.Clamp(0.5f + (rim - here) / deepest, 0, 1), new(middle.X, here + 2, middle.Y));
    }

    /// <summary>How much of a bank lies over water: it thins out as it meets the land.</summary>
    float Afloat(Vector3 place, float half)
    {
        const float shore = 4, reach = 0.6f;
        if (sceneries.Count == 0) return 1;
        float sum = 0;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (-reach, 0), (reach, 0), (0, -reach), (0, reach)])
            sum += Math.Clamp(1 - (sceneries[0].Model.Ground(new(place.X + x * half, place.Z + z * half)) - WaterLevel) / shore, 0, 1);
        return MathF.Max(0, sum / 5 * 2 - 1);
    }
}
