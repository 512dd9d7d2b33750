namespace Quarv.Engine;

/// <summary>What shining things mirror in place of the scene's own sky, while its object is shown.</summary>
public sealed class ReflectionProbe : ShownComponent<ReflectionProbe>
{
    public Look? Texture { get; set { field = value; Mirrored = Bright(); } }

    public float Intensity { get; set { field = value; Mirrored = Bright(); } } = 1;

    internal Look? Mirrored { get; private set; }

    Look? Bright() => Texture is not { } look ? null : look with
    {
        Zenith = look.Zenith * Intensity, Horizon = look.Horizon * Intensity, SunGlow = look.SunGlow * Intensity,
        CloudLit = look.CloudLit * Intensity, CloudShade = look.CloudShade * Intensity,
    };
}
