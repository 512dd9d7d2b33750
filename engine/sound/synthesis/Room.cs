namespace Quarv.Engine;

/// <summary>A reverb mixed under the sound itself.</summary>
public sealed class Room(float seconds, float amount, float brightness = 5000)
{
    readonly Reverb reverb = new(seconds, brightness);

    public (float Left, float Right) Next(float left, float right)
    {
        var (l, r) = reverb.Next(left, right);
        return (left + l * amount, right + r * amount);
    }
}
