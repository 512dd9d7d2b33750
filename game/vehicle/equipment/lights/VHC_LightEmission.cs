using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the lamp of a car's body shine as the light beside it does.</summary>
public sealed class VHC_LightEmission : Component
{
    /// <summary>Rear lamps of another colour: red, blue, green, purple.</summary>
    static readonly Vector3[] rearColours = [new(2.12f, 0, 0), new(0, 0.3f, 0.7f), new(0, 1.8f, 0), new(0.14f, 0, 0.14f)];

    /// <summary>The body that has the lamp, and which of its materials shines.</summary>
    public Visible? lightRenderer { get => field.Live(); set; }
    public int materialIndex;

    /// <summary>What it shines with at full power.</summary>
    public Vector3 emission = Vector3.One;

    /// <summary>How much brighter than a white one a coloured rear lamp is.</summary>
    public float customIntesity = 6.83f;

    VHC_Light? light { get => field.Live(); set; }
    CarCustomizationMaterial? paint { get => field.Live(); set; }
    Vector3? rest;
    (float Power, int Colour) shown = (-1, -1);

    protected override void OnStarted() => (light, paint) = (Object.Get<VHC_Light>(), Object.GetAbove<CarCustomizationMaterial>());

    protected override void OnLateFrame()
    {
        if (lightRenderer?.Finishes is not { } finishes || light is not { } lamp) return;
        int colour = paint?.upcurRearColor ?? -1;
        if ((lamp.Intensity, colour) == shown) return;
        rest ??= finishes.GlowOf(materialIndex);
        shown = (lamp.Intensity, colour);
        finishes.Glow(materialIndex, (IsRear(lamp) && colour >= 0 ? default : rest.Value) + Colour(lamp, colour) * lamp.Intensity);
    }

    static bool IsRear(VHC_Light lamp) => lamp.lightType is VHC_Light.LightType.ParkLight or VHC_Light.LightType.BrakeLight;

    Vector3 Colour(VHC_Light lamp, int colour) =>
        IsRear(lamp) && colour >= 0 && colour < rearColours.Length ? rearColours[colour] * customIntesity * emission.Length() / 6 : emission;
}
