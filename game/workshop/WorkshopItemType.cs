namespace Quarv;

public enum WorkshopItemType
{
    Jant, Decal, Spoiler, Horn, CarColor, Siren, CaliperColor, JantColor, Camber, CarSuspension,
    JantSize, WindowColor, Neon, LightColor, Roof, Exhaust, Wrap, CarBodyKit, Ring,
}
