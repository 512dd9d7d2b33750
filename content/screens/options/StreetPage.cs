using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What is met on the road.</summary>
sealed class StreetPage : OptionsTab
{
    public override string Name => "Street";

    public override Widget Build() => Scroll(Page(
        Toggle("People", "Walkers and animals on the streets", () => Save.IsOpenPublic, _ => Level?.ChangePublicState()),
        Toggle("Tyre smoke", "", () => Save.UseSmokeEffect, _ => Level?.ChangeSmokeState()),
        Toggle("Drops on the glass", "Rain, from your seat", () => RealisticRainDrop.IsWanted, _ => UIPropertiesSystem.RainOnOff())
            .Always(drops => (drops.Sealed, drops.Opacity) = UIPropertiesSystem.MayRain ? (false, 1) : (true, 0.5f)),
        Toggle("Driver", "Seen from your seat", () => Save.UseDriver, _ => Level?.ChangeDriverState())
            .Always(driver => (driver.Sealed, driver.Opacity) = LevelLoader.MayShowDriver ? (false, 1) : (true, 0.5f)),
        // Each ride begins with them: in the menu it would change nothing.
        Live(() => LevelLoader.oyunIciMi, rides => !rides ? Gap()
            : Toggle("Names of others", "Over the cars that you meet", () => Level?.showName ?? true, _ => Level?.OpenCloseOtherPlayerNames())),
        Toggle("Your name", "Over your own car", () => Save.ShowOnlineHolder, _ => Level?.ChangeMyTitle()),
        Toggle("Names as text", "Else numbers only", () => NameSyncer.NameTexts, on => NameSyncer.NameTexts = on),
        Toggle("Police", "Hunts you past its traps", () => Save.IsPolice, _ => Level?.ChangePoliceState()),
        Toggle("Drag races", "Others may ask you", () => DragRaceTest.dragRaceOptionsValue, _ => Level?.ChangeDragRaceRequest()),
        Toggle("Decals", "Stickers on all cars", () => Save.ShowDecals, _ => Level?.ChangeShowDecalsState()),
        Toggle("Snow", "In the winter months", () => LevelLoader.SnowOn, _ => Level?.ChangeSnow()),
        Toggle("Wet roads", "Slush that mirrors the lamps", () => LevelLoader.WetOn, _ => Level?.ChangeSnowWet())
            .Always(wet => (wet.Sealed, wet.Opacity) = (!LevelLoader.SnowOn, LevelLoader.SnowOn ? 1 : 0.5f))));
}
