using Quarv.Engine;

namespace Quarv;

/// <summary>How each change goes back to what is saved.</summary>
public sealed class CarCustomizationRemove
{
    static readonly Dictionary<string, Action<CarCustomizationPerformance>> tuning = new()
    {
        ["CarFrontSuspension"] = car => car.DefaultFrontSuspension(),
        ["CarRearSuspension"] = car => car.DefaultRearSuspension(),
        ["CarCamber"] = car => car.DefaultCamber(),
        ["CarSpacerFront"] = car => car.DefaultSpacerFront(),
        ["CarSpacerRear"] = car => car.DefaultSpacerRear(),
        ["CarJantSize"] = car => car.DefaultJantSize(),
    };

    static readonly Dictionary<string, Action<CarCustomizationMaterial>> paint = new()
    {
        ["CarBodyColor"] = car => car.Default_Color(),
        ["CarCaliberColor"] = car => car.Default_CaliberColor(),
        ["CarJantColor"] = car => car.Default_JantColor(),
        ["CarLightColor"] = car => car.Default_LightColor(),
        ["CarWindowColor"] = car => car.Default_WindowColor(),
        ["CarTireColor"] = car => car.Default_TireColor(),
        ["CarSpoilerColor"] = car => car.Default_SpoilerColor(),
        ["CarRingColor"] = car => car.Default_RingColor(),
        ["CarExhaustColor"] = car => car.Default_ExhaustColor(),
        ["CarRearLightColor"] = car => car.Default_RearLightColor(),
        ["CarNeon"] = car => car.Default_NeonColor(),
        ["FinishColor"] = car => car.Default_FinishColor(),
        ["JantFinishColor"] = car => car.Default_JantFinishColor(),
        ["SpoilerFinishColor"] = car => car.Default_SpoilerFinishColor(),
    };

    static readonly Dictionary<string, Action<CarCustomizationTools>> parts = new()
    {
        ["CarPlate"] = car => car.DefaultPlate(),
        ["CarPoliceLights"] = car => car.DefaultCakar(),
        ["CarJant"] = car => car.DefaultCarJant(),
        ["CarRing"] = car => car.DefaultCarRing(),
        ["CarHorn"] = car => car.DefaultCarHorn(),
        ["CarSpoiler"] = car => car.DefaultCarSpoiler(),
        ["CarRoof"] = car => car.DefaultCarRoof(),
        ["CarExhaust"] = car => car.DefaultCarExhaust(),
        ["CarWrap"] = car => car.DefaultCarWrap(),
        ["CarBodyKit"] = car => car.DefaultCarBodyKit(),
    };

    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;

    /// <summary>The row has left the cart already: what other rows have changed stays.</summary>
    public void RemovePart(string key, CartInfo info)
    {
        if (CarCustomizationMarketManager.Car?.Object is not { } car) return;
        try
        {
            if (tuning.TryGetValue(key, out var tuned)) tuned(car.Get<CarCustomizationPerformance>()!);
            if (paint.TryGetValue(key, out var painted)) painted(car.Get<CarCustomizationMaterial>()!);
            if (parts.TryGetValue(key, out var fitted)) fitted(car.Get<CarCustomizationTools>()!);
        }
        catch (Exception error)
        {
            Log.Error("Atölyede Parça Silme Kısmında Hata Var.", error);
        }
    }

    public void RemovePartAll() => Shop?.RemovePartAll();

    /// <summary>Leaves a gap in the car's list, so that the others keep their places until the purchase.</summary>
    public void RemovePartForDecal(string key, CartInfo info) => RemoveDecalCurrentProperty(info.specificName, info.decalCount);

    public void RemoveDecalCurrentProperty(string decalName, int id)
    {
        if (CarCustomizationMarketManager.Car is { } car && car.Worn.carCurrentSticker?.ElementAtOrDefault(id)?.decalName == decalName)
            car.Change(worn => worn.carCurrentSticker![id] = new());
    }
}
