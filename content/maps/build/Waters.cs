using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Still water, all at one level: the sea down to the horizon, and lakes and rivers wherever the ground lies lower.</summary>
public sealed class Waters(Site site)
{
    const float Square = 64, Step = 8;

    static readonly Facing water = new(Matter.Water, Facing.Rgb(0x1E5266));

    readonly WorldPlan plan = site.Plan;

    public void Build()
    {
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
        return [low, .. Enumerable.Range(0, parts + 1).Select(i => half * (2f * i / parts - 1)).Where(at => at > low + 1 && at < high - 1), high];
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
        Vector3 P(float x, float z) => new(x, WorldPlan.WaterLevel, z);
        site.Mesh.Quad(P(low.X, low.Y), P(high.X, low.Y), P(high.X, high.Y), P(low.X, high.Y), Vector3.UnitY, Vector3.UnitY, Vector3.UnitY,
            Vector3.UnitY, water);
    }
}
