using static Quarv.PassGiftType;

namespace Quarv;

/// <summary>What a gift does.</summary>
/// <param name="IsHis">He has it already.</param>
/// <param name="Show">Lets the menu see it, once it is saved.</param>
sealed record PassThingWork(Func<bool> IsHis, Action Give, Action? Show = null);

/// <summary>Where the gifts of the season pass belong. Names come from the server, so each is looked up before anything happens.</summary>
static class PassThings
{
    static readonly Dictionary<PassGiftType, (WorkshopItemType Kind, string CartKey, string? Prize)> parts = new()
    {
        [jant] = (WorkshopItemType.Jant, "CarJant", null), [ring] = (WorkshopItemType.Ring, "CarRing", "JantRing_"),
        [horn] = (WorkshopItemType.Horn, "CarHorn", "Horn_"), [spoiler] = (WorkshopItemType.Spoiler, "CarSpoiler", null),
        [roof] = (WorkshopItemType.Roof, "CarRoof", null), [carwrap] = (WorkshopItemType.Wrap, "CarWrap", "Wrap_"),
    };

    static Database Save => Database.Instance;

    /// <summary>None when this game has no such thing.</summary>
    public static PassThingWork? Find(PassGiftBaseInfo gift)
    {
        string name = gift.giftName;
        if (parts.TryGetValue(gift.GiftType, out var part))
            return !int.TryParse(name, out int number) || WorkshopPrice.Of(part.CartKey, number) is null ? null
                : new(() => WorkshopItemGifter.CheckIfExists(part.Kind, name)
                        || part.Prize is { } prize && LotteryController.IsItemEarnedFromLottery(prize + name),
                    () => WorkshopItemGifter.GiftItem(part.Kind, name), gift.GiftType == carwrap ? PassGiftManager.WrapGiftClaimed.Raise : null);
        return gift.GiftType switch
        {
            car when GameConfigs.Cars.Contains(name) => new(() => Save.CarControl(name), () => GiveCar(name), ShowCar),
            sticker when WorkShopDecalPriceInfo.DecalPrice.TryGetValue(name, out var design) => new(() => WorkshopPrice.Of(design).Price == 0,
                () => WorkshopItemGifter.GiftItem(WorkshopItemType.Decal, name)),
            carbodykit when GameConfigs.Cars.Contains(name) => new(() => Save.CarControl(name) && (WorkshopItemGifter.CheckIfExists(WorkshopItemType.CarBodyKit, name)
                || Save.CarCustomizationInfos.GetValueOrDefault(name)?.carBodyKit >= 0), () => GiveWideCar(name), ShowCar),
            badge when name != "" => new(() => Save.CheckBadge(name), () => Save.AddBadge(name)),
            wheelUI when GameConfigs.GetSteeringID(name) >= 0 => new(() => Save.CheckControlButtonsSteeringPedal(name), () => Save.AddSteeringPedal(name)),
            profIcon when GameConfigs.GetIconID(name) >= 0 => new(() => Save.CheckIcon(name), () => Save.AddIcon(name)),
            gold when gift.goldcashCount > 0 => new(() => false, () => Save.Gold += gift.goldcashCount),
            cash when gift.goldcashCount > 0 => new(() => false, () => Save.Cash += gift.goldcashCount),
            particle when name is "break" or "grip" or "power" or "all" or "allx2" => new(() => false, () => PassGiftManager.GiveParticleGift(name)),
            garagewallpaper when GarageWallpaperPriceInfo.WallPapersPrices.ContainsKey(name) => new(() => GarageCustomizer.Owns(name),
                () => Save.GarageRedeemPassWallpapers = [.. Save.GarageRedeemPassWallpapers, name]),
            allcharactersemote when IsDance(name) => new(() => Save.CharacterRedeemPassDances.Contains(name),
                () => Save.CharacterRedeemPassDances = [.. Save.CharacterRedeemPassDances, name]),
            characteremote or charactertshirt or characteranditem => ForCharacter(gift),
            _ => null,
        };
    }

    static bool IsDance(string name) => CharacterEmotePriceInfo.CharacterEmotePrices.ContainsKey(name)
        || CharacterEmotePriceInfo.FemaleCharacterEmotePrices.ContainsKey(name);

    static void GiveCar(string name)
    {
        Save.CurrentCar = name;
        InAppPurchaseProcess.GrantCars([name]);
    }

    /// <summary>A wide body comes with its car, which wears it.</summary>
    static void GiveWideCar(string name)
    {
        WorkshopItemGifter.GiftItem(WorkshopItemType.CarBodyKit, name);
        GiveCar(name);
        var looks = Save.CarCustomizationInfos;
        if (!looks.TryGetValue(name, out var look)) looks[name] = look = new() { carName = name };
        look.carBodyKit = 1;
        Save.CarCustomizationInfos = looks;
    }

    static void ShowCar()
    {
        if (GarageManager.Instance is not { } garage) return;
        garage.garageStoreManager?.CarControl(true, [Save.CurrentCar]);
        garage.FirstCarSpawn(true, "");
    }

    /// <summary>Named by the character, a slash and the piece, which may be missing where the character himself comes.</summary>
    static PassThingWork? ForCharacter(PassGiftBaseInfo gift)
    {
        if (gift.giftName.Split('/') is not [var character, var item] || CharacterManager.GetCharacterPriceInfoByName(character) is null) return null;
        bool brings = gift.GiftType == characteranditem;
        if (!(brings && item == "") && ClothingItem.Of(character).All(piece => piece.Id != item)) return null;
        string slot = gift.GiftType == characteremote ? ClothesStore.Dance
            : character == "Character_11" || brings && character == "Character_13" ? "Body" : "CharacterBody";
        return new(() => (!brings || Save.CharacterInfo.buyedCharacters.Contains(character)) && (item == "" || HasPiece(character, item)), () =>
        {
            if (brings)
            {
                Save.CharacterInfo = CharacterManager.AddNewCharacterInfo(Save.CharacterInfo, character)!;
                PlatformSocialExtension.AchievementProgress(PlatformIds.NewIdentity, 100, false);
            }
            var all = Save.CharacterCustomizationInfos;
            if (!all.TryGetValue(character, out var record)) all[character] = record = new();
            if (!record.characterBuyedItems.TryGetValue(slot, out var owned)) record.characterBuyedItems[slot] = owned = [];
            if (item != "" && !owned.Contains(item)) owned.Add(item);
            Save.CharacterCustomizationInfos = all;
        }, brings ? () => CharacterSystem.Instance?.SpawnCharacter(character) : null);
    }

    static bool HasPiece(string character, string item) =>
        Save.CharacterCustomizationInfos.GetValueOrDefault(character)?.characterBuyedItems.Values.Any(owned => owned.Contains(item)) == true;
}
