using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What a car has or has not: each is switched on to see it, and bought once.</summary>
static class ExtrasPanel
{
    static CarCustomization? Car => CarCustomizationMarketManager.Car;
    static CarCustomizationTools? Parts => Car?.Object.Get<CarCustomizationTools>();

    public static Card Make()
    {
        if (Car is not { } car || Parts is not { } parts) return Panel(Heading("Extras"));
        var worn = car.Worn;
        return Panel(Heading("Extras"),
            VHC_MobileButtons.sirenCars.Contains(car.currentCarName) ? Setting("Light bar", Small("It has one")) : Extra("Light bar", "CarPoliceLights", worn.carPoliceLight == 1, car.currentCarProperty.carPoliceLight >= 0, on =>
            {
                parts.ChangedPoliceLight(on ? 1 : 0);
                if (car.currentCarProperty.carPoliceLight >= 0) return;
                if (on) parts.PoliceLightsBuyed();
                else TakeBack("CarPoliceLights");
            }),
            Extra("Underglow", "CarNeon", worn.carNeonIndex == 1, car.currentCarProperty.carNeonIndex >= 0,
                on => car.Object.Get<CarCustomizationMaterial>()?.ChangedNeonIndex(on ? 1 : 0)),
            parts.haveBodyKit && car.currentCarProperty.carBodyKit < 0 && PassLock.OfKit(car.currentCarName) is { } season
                ? Setting("Wide body", Button(PassLock.Note(season), Icons.Lock).Named("Wide body").Does(() => PassLock.Open(PassGiftType.carbodykit, car.currentCarName)))
                : parts.haveBodyKit ? Extra("Wide body", "CarBodyKit", worn.carBodyKit == 1, parts.OwnsBodyKit, on => parts.ChangedCarBodyKit(on ? 1 : 0))
                : Setting("Wide body", Small("There is none for this car")),
            car.extObject is null || worn.currentCarRoof >= 0 ? Gap()
                : Setting("Surfboards", Toggle(worn.currentExtOff == -1, on => parts.ChangedExtOff(on ? -1 : 0)))).Named("Extras");
    }

    static void TakeBack(string key)
    {
        if (CarCustomizationMarketManager.Instance is { } shop && shop.FindCartByName(key) is { } row) shop.RemoveCart(key, row);
    }

    static Widget Extra(string name, string key, bool on, bool owned, Action<bool> change) =>
        Row(Space.M, Text(name).Grow(), owned ? Gap() : CartWords.PriceOf(key), Toggle(on, change)).High(54).Named(name);

    static Switch Toggle(bool on, Action<bool> change)
    {
        Switch button = new(on);
        button.Changed += now => change(now);
        return button;
    }
}
