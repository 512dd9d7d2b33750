namespace Quarv.Engine;

/// <summary>A sawtooth whose edge is rounded by less than a sample, so that high notes do not buzz.</summary>
public struct SawWave(float start = 0)
{
    float phase = start;

    public float Next(float hertz)
    {
        float step = hertz / Source.Rate;
        phase += step;
        if (phase >= 1) phase--;
        float saw = 2 * phase - 1;
        if (phase < step)
        {
            float t = phase / step;
            return saw - (t + t - t * t - 1);
        }
        if (phase > 1 - step)
        {
            float t = (phase - 1) / step;
            return saw - (t * t + t + t + 1);
        }
        return saw;
    }
}
