namespace Quarv.Engine;

/// <summary>Repeatable chance: the same seed gives the same sound on every machine.</summary>
public struct Noise(uint seed)
{
    uint state = seed * 2654435761 + 1;

    /// <summary>White noise, -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1 / 2147483648f);
    }

    public float Between(float low, float high) => low + (high - low) * (Next() + 1) * 0.5f;
    public int Pick(int count) => Math.Min((int)Between(0, count), count - 1);
    public bool Chance(float odds) => Between(0, 1) < odds;
}
