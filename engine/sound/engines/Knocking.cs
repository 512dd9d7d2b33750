namespace Quarv.Engine;

/// <summary>The clatter of a diesel: each burn strikes the block, which rings briefly.</summary>
sealed class Knocking
{
    Resonator low = Resonator.At(850, 5), middle = Resonator.At(1450, 6), high = Resonator.At(2300, 6);
    Lowpass soft;
    float blow;

    public void Strike(float strength) => blow = strength;

    public float Next()
    {
        blow = blow * 0.97f + Fading.Least;
        float hit = soft.Next(blow, 0.5f);
        return low.Band(hit) * 1.4f + middle.Band(hit) + high.Band(hit) * 0.6f;
    }
}
