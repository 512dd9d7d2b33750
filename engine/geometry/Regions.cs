namespace Quarv.Engine;

public static class Regions
{
    /// <summary>The common inside of several regions, with corners rounded by the radius.</summary>
    public static float Both(float radius, params ReadOnlySpan<float> sides)
    {
        float worst = float.MinValue, sum = 0;
        foreach (float side in sides)
        {
            worst = MathF.Max(worst, side);
            float inner = MathF.Max(side + radius, 0);
            sum += inner * inner;
        }
        return worst < -radius ? worst : MathF.Sqrt(sum) - radius;
    }
}
