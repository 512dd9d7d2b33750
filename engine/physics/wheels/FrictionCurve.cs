namespace Quarv.Engine;

/// <summary>
/// Grip as a share of the load, over slip: a steep rise to the extremum, then a gentle fall to what a sliding tyre keeps.
/// </summary>
public readonly record struct FrictionCurve(
    float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue, float Stiffness = 1)
{
    public float Most => ExtremumValue * Stiffness;

    /// <param name="slip">0 or more.</param>
    public float At(float slip)
    {
        if (slip >= AsymptoteSlip) return Stiffness * AsymptoteValue;
        if (slip <= ExtremumSlip)
        {
            // Most of the grip comes with the first third of the slip, as the first degrees of steering on a real tyre.
            float left = 1 - slip / ExtremumSlip;
            return Most * (1 - left * left * left);
        }
        float t = (slip - ExtremumSlip) / (AsymptoteSlip - ExtremumSlip);
        return Stiffness * (ExtremumValue + (AsymptoteValue - ExtremumValue) * t * t * (3 - 2 * t));
    }
}
