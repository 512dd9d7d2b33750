namespace Quarv;

public enum WorkShopCameraType
{
    Default, Paint, Wrap, Tune, Upgrade, BodyColor, JantColor, CaliperColor, LightColor, RightWrap, LeftWrap, FrontWrap, BackWrap, Plate, Jant,
    Neon, WindowTint, TireColor, HoodScope, Spoiler, RearLightColor, Exhaust, RingColor,
}

/// <summary>From where a part of the car is seen best.</summary>
/// <param name="Yaw">Degrees around the car: 0 from behind, 90 from its left, 180 from before.</param>
/// <param name="Away">Part of the distance from which the whole car is seen.</param>
/// <param name="Along">What stands in the middle: -1 the tail, 1 the nose.</param>
/// <param name="Height">Metres over the ground.</param>
public readonly record struct WorkShopCameraTypeInfo(float Yaw, float Pitch, float Away = 1, float Along = 0, float Height = 0.62f);
