namespace Quarv.Engine;

public static class Ease
{
    public static float Out(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);
}

/// <summary>A value that follows its target smoothly at any frame rate.</summary>
public struct Glide
{
    public float Value { get; private set; }

    public void Follow(float target, float seconds, float frame) =>
        Value += (target - Value) * (1 - MathF.Exp(-4 * frame / seconds));

    public void Jump(float target) => Value = target;
}
