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
