using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Still water, all at one level: the sea down to the horizon, and lakes and rivers wherever the ground lies lower.</summary>
public sealed class Waters(Site site)
{
    const float Square = 64, Step = 8;

    /// <summary>Metres of the smallest piece, which only shores need, and how deep water is where nobody sees the ground.</summary>
    const float Finest = 24, Deep = 2.6f;

    /// <summary>How far land keeps the wind off.</summary>
    const float Lee = 70;

    /// <summary>How wide foam lies round what stands in the water.</summary>
    const float Foam = 1.8f;

    static readonly Facing water = new(Matter.Water, Facing.Rgb(0x1E5266));

    readonly WorldPlan plan = site.Plan;

    public void Build()
    {
        Wash();
        var sea = Sea();
        // The open sea ends where sight does: its own corners would bend the horizon.
        static float Open(float x) => MathF.Abs(x) >= Beyond.Farthest ? 8 * x : x;
        var half = plan.Size / 2;
        if (sea.High.X > sea.Low.X)
        {
            float[] across = Cuts(Open(sea.Low.X), Open(sea.High.X), half.X), along = Cuts(Open(sea.Low.Y), Open(sea.High.Y), half.Y);
            for (int row = 1; row < along.Length; row++)
                for (int column = 1; column < across.Length; column++) Surface(new(across[column - 1], along[row - 1]), new(across[column], along[row]));
        }
        for (float z = -half.Y; z < half.Y; z += Square)
            for (float x = -half.X; x < half.X; x += Square)
                if (!sea.Contains(new Vector2(x + 1, z + 1)) && IsWet(new(x, z))) Surface(new(x, z), new(x + Square, z + Square));
    }

    /// <summary>One piece down to the horizon would be so wide that its depth is wrong by a metre, and flat beaches would sink from afar.</summary>
    static float[] Cuts(float low, float high, float half)
    {
        const int parts = 8;
        float lee = half + 1.5f * Lee;
        return [low, .. Enumerable.Range(0, parts + 1).Select(i => half * (2f * i / parts - 1)).Prepend(-lee).Append(lee)
            .Where(at => at > low + 1 && at < high - 1), high];
    }

    /// <summary>Around all that lies beyond the borders or before a quay.</summary>
    Bounds Sea()
    {
        const float far = Beyond.Farthest;
        if (plan.Beyond.Sea.Length == 0) return default;
        var bounds = Bounds.Of([.. plan.Beyond.Sea.SelectMany(sea => sea), .. site.Network.Quays().SelectMany(q => (Vector2[])[q.A, q.B])]);
        return new(Vector2.Max(bounds.Low, new(-far)), Vector2.Min(bounds.High + new Vector2(5), new(far)));
    }

    bool IsWet(Vector2 low)
    {
        for (float x = 0; x <= Square; x += Step)
            for (float z = 0; z <= Square; z += Step)
                if (site.Network.Layout.IsWater(low + new Vector2(x, z))) return true;
        return false;
    }

    void Surface(Vector2 low, Vector2 high)
    {
        if (IsLand(low, high)) return;
        var middle = (low + high) / 2;
        float wide = MathF.Max(high.X - low.X, high.Y - low.Y);
        if (wide > Finest && IsShore(low, high, Step) || wide > 2 * Lee && IsShore(low - new Vector2(Lee), high + new Vector2(Lee), 2 * Step))
        {
            Surface(low, middle);
            Surface(middle, high);
            Surface(new(middle.X, low.Y), new(high.X, middle.Y));
            Surface(new(low.X, middle.Y), new(middle.X, high.Y));
            return;
        }
        Quad(site.Earth, low, new(high.X, low.Y), high, new(low.X, high.Y));
    }

    /// <summary>Whether all of it lies below dry land, where nobody sees it.</summary>
    bool IsLand(Vector2 low, Vector2 high)
    {
        Bounds world = new(-plan.Size / 2, plan.Size / 2);
        if (!world.Contains(low) || !world.Contains(high)) return false;
        for (float x = low.X; x <= high.X; x += Step)
            for (float z = low.Y; z <= high.Y; z += Step)
                if (DepthAt(new(x, z)) > -1) return false;
        return true;
    }

    bool IsShore(Vector2 low, Vector2 high, float step)
    {
        var half = plan.Size / 2;
        (low, high) = (Vector2.Max(low, -half), Vector2.Min(high, half));
        bool wet = false, shallow = false;
        for (float x = low.X; x <= high.X; x += step)
            for (float z = low.Y; z <= high.Y; z += step)
            {
                float deep = DepthAt(new(x, z));
                wet |= deep > 0;
                shallow |= deep < Deep;
                if (wet && shallow) return true;
            }
        return false;
    }

    /// <summary>Before a wall it is deep.</summary>
    float DepthAt(Vector2 at) => plan.IsLand(at) ? WorldPlan.WaterLevel - site.Network.Layout.Ground(at) : Deep;

    /// <summary>From 0 to 1; sand shines through some way out.</summary>
    float Shallow(Vector2 at) => Round(at, 13, p => 1 - DepthAt(p) / Deep);

    /// <summary>From 0 on the open sea to 1 on rivers and close to land.</summary>
    float Calm(Vector2 at) => MathF.Min(1, 1.6f * Round(at, Lee, p => IsDry(p) ? 1 : 0));

    bool IsDry(Vector2 at) => Vector2.Clamp(at, -plan.Size / 2, plan.Size / 2) == at && !site.Network.Layout.IsWater(at);

    static float Round(Vector2 at, float reach, Func<Vector2, float> share)
    {
        const int points = 8;
        float sum = 0;
        for (int i = 0; i < points; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / points);
            sum += Math.Clamp(share(at + reach * new Vector2(c, s)), 0, 1);
        }
        return sum / points;
    }

    /// <summary>Foam along quays.</summary>
    void Wash()
    {
        const float piece = 6;
        foreach (var (a, b, outwards) in site.Network.Quays())
        {
            int parts = (int)MathF.Ceiling(Vector2.Distance(a, b) / piece);
            for (int i = 0; i < parts; i++)
            {
                Vector2 p = Vector2.Lerp(a, b, i / (float)parts), q = Vector2.Lerp(a, b, (i + 1f) / parts), out_ = outwards * Foam;
                // A quay may end before its line does.
                if (new[] { p, (p + q) / 2, q }.All(at => site.Mesh.Ground(at - outwards) > WorldPlan.WaterLevel)) Wash(p, q, q + out_, p + out_);
            }
        }
    }

    /// <summary>Foam round a block that stands in the water.</summary>
    public void Wash(Vector2 middle, float heading, float width, float depth)
    {
        Vector2 forward = new(MathF.Sin(heading), MathF.Cos(heading)), right = new(forward.Y, -forward.X);
        Vector2 At(int corner, float foam) =>
            middle + (corner is 1 or 2 ? 1 : -1) * (width / 2 + foam) * right + (corner < 2 ? -1 : 1) * (depth / 2 + foam) * forward;
        for (int i = 0, next = 1; i < 4; next = (++i + 1) % 4) Wash(At(i, 0), At(next, 0), At(next, Foam), At(i, Foam));
    }

    void Wash(Vector2 wallFrom, Vector2 wallTo, Vector2 seaTo, Vector2 seaFrom) => Quad(site.Detail, wallTo, wallFrom, seaFrom, seaTo, 0.8f);

    /// <param name="foam">From 0 to 1, along the first side.</param>
    void Quad(CityMesh mesh, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float foam = 0)
    {
        float high = WorldPlan.WaterLevel + (foam > 0 ? 0.03f : 0);
        Vector2 T(Vector2 at) => new(Shallow(at), Calm(at));
        var thick = foam * Vector3.UnitY;
        mesh.Quad(CityMesh.Up(a, high), CityMesh.Up(b, high), CityMesh.Up(c, high), CityMesh.Up(d, high), thick, thick, default, default, water,
            T(a), T(b), T(c), T(d));
    }
}
