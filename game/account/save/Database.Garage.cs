using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;

namespace Quarv;

public sealed partial class Database
{
    public const string StarterCar = "308";

    /// <summary>What car "f488" was called in old saves.</summary>
    public static string FormerIdOfF488 { get; set; } = "club_f488";

    static CarProperty StarterRecord() => new() { carName = StarterCar, carCurrentFuel = 10 };

    public string CurrentCar
    {
        get
        {
            string stored = Text("CurrentCar", StarterCar);
            if (stored != FormerIdOfF488) return stored;
            Set("CurrentCar", "f488");
            return "f488";
        }
        set => Set("CurrentCar", value);
    }

    public string[] Cars
    {
        get
        {
            string[] stored = Texts("Cars");
            string[] cars = stored;
            if (cars.Contains(FormerIdOfF488))
            {
                Log.Info("Database'de F448 Aracının İsmi Var. Değiştirilecek.");
                cars = [.. cars.Select(car => car == FormerIdOfF488 ? "f488" : car)];
            }
            if (!cars.Contains(StarterCar))
            {
                Log.Info("308 veriyok");
                cars = [.. cars, StarterCar];
            }
            if (cars != stored) Set("Cars", cars);
            return cars;
        }
        set => Set("Cars", [.. value.Where(car => !string.IsNullOrEmpty(car))]);
    }

    static readonly StoredRecords<CarProperty> carCustomizationInfos = new("CarCustomizationInfos");
    public Dictionary<string, CarProperty> CarCustomizationInfos
    {
        get
        {
            var records = carCustomizationInfos.Get();
            records.TryAdd(StarterCar, StarterRecord());
            if (records.Remove(FormerIdOfF488, out var former))
            {
                former.carName = "f488";
                records.TryAdd("f488", former);
                carCustomizationInfos.Set(records);
            }
            return records;
        }
        set => carCustomizationInfos.Set(value);
    }

    public string GarageStoreManager { get => Text("GarageStoreManager", "null"); set => Set("GarageStoreManager", value); }

    static readonly StoredValue<Dictionary<string, int>> mostUsedCar = new("mostUsedCar", () => []);
    public Dictionary<string, int> MostUsedCar { get => mostUsedCar.Get(); set => mostUsedCar.Set(value); }

    static readonly StoredValue<Dictionary<string, int>> testDriveInfos = new("TestDriveInfos", () => []);
    public Dictionary<string, int> TestDriveInfos { get => testDriveInfos.Get(); set => testDriveInfos.Set(value); }

    static readonly StoredValue<Dictionary<string, List<CarSaleData>>> carSaleHistory = new("CarSaleHistory", () => []);
    public Dictionary<string, List<CarSaleData>> CarSaleHistory { get => carSaleHistory.Get(); set => carSaleHistory.Set(value); }

    static readonly StoredValue<List<string>> favoriteCarsInGarage = new("FavoriteCarsInGarage", () => []);
    public List<string> FavoriteCarsInGarage { get => favoriteCarsInGarage.Get(); set => favoriteCarsInGarage.Set(value); }

    public string[] PurchasedCarColors { get => Texts("PurchasedCarColors", []); set => Set("PurchasedCarColors", value); }

    public int CarPowerParticle { get => Int("CarPowerParticle"); set => SetParticles("CarPowerParticle", value); }
    public int CarBrakeParticle { get => Int("CarBrakeParticle"); set => SetParticles("CarBrakeParticle", value); }
    public int CarGripParticle { get => Int("CarGripParticle"); set => SetParticles("CarGripParticle", value); }
    public int CarNitroParticle { get => Int("CarNitroParticle"); set => SetParticles("CarNitroParticle", value); }

    static void SetParticles(string key, int value)
    {
        Set(key, value);
        ParticleChanged.Raise();
    }

    static readonly StoredValue<Dictionary<WorkshopItemType, List<string>>> workshopGiftedItems = new("WorkshopGiftedItems", () => []);
    public Dictionary<WorkshopItemType, List<string>> WorkshopGiftedItems {
        get => workshopGiftedItems.Get(); set => workshopGiftedItems.Set(value); }

    /// <summary>Without a copy, for lists that ask in every frame.</summary>
    internal bool WasGiven(WorkshopItemType kind, string name) => workshopGiftedItems.Look()?.GetValueOrDefault(kind)?.Contains(name) == true;

    public string GarageCurrentWallpaperId
    {
        get => Text("GarageCurrentWallpaperId", "beton_c");
        set
        {
            if (value != GarageCurrentWallpaperId) DQManager.DailyQuestSubEventInvoke(DQSub.ChangeWall, 1);
            SetFilled("GarageCurrentWallpaperId", value);
        }
    }

    public string GarageCurrentLightColor {
        get => Text("GarageCurrentLightColor", "RGBA(1.000, 1.000, 1.000, 1.000)"); set => SetFilled("GarageCurrentLightColor", value); }

    static readonly StoredValue<List<string>> garageRedeemPassWallpapers = new("GarageRedeemPassWallpapers", () => []);
    public List<string> GarageRedeemPassWallpapers { get => garageRedeemPassWallpapers.Get(); set => garageRedeemPassWallpapers.Set(value); }

    static readonly StoredValue<List<string>> garageBuyedWallpapers = new("GarageBuyedWallpapers", () => ["beton_c"]);
    public List<string> GarageBuyedWallpapers { get => garageBuyedWallpapers.Get(); set => garageBuyedWallpapers.Set(value); }

    public bool GarageIsLightActive { get => Flag("GarageIsLightActive", true); set => Set("GarageIsLightActive", value); }

    public string CurrentIcon { get => Text("CurrentIcon", "0"); set => SetFilled("CurrentIcon", value); }
    public string[] Icons { get => Texts("Icons", "0", "1"); set => Set("Icons", value); }
    public string CurrentBadge { get => Text("CurrentBadge", "0"); set => SetFilled("CurrentBadge", value); }
    public string[] Badges { get => Texts("Badges", []); set => Set("Badges", value); }

    static readonly StoredValue<PlayerBadgeSaveData> playerBadgeData = new("PlayerBadgeData", () => []);
    public PlayerBadgeSaveData PlayerBadgeData { get => playerBadgeData.Get(); set => playerBadgeData.Set(value); }

    public string CurrentSteeringPedalId { get => Text("CurrentSteeringPedalId", "0"); set => SetFilled("CurrentSteeringPedalId", value); }
    public string[] ControlButtonsSteeringPedal {
        get => Texts("ControlButtonsSteeringPedal", []); set => Set("ControlButtonsSteeringPedal", value); }

    static readonly StoredValue<CharacterInfo> characterInfo = new("CharacterInfo", () => new("Character_0", ["Character_0"]));
    public CharacterInfo CharacterInfo { get => characterInfo.Get(); set => characterInfo.Set(value); }

    static readonly StoredValue<Dictionary<string, CharacterCustomizationInfo>> characterCustomizationInfos =
        new("CharacterCustomizationInfos", () => []);
    public Dictionary<string, CharacterCustomizationInfo> CharacterCustomizationInfos {
        get => characterCustomizationInfos.Get(); set => characterCustomizationInfos.Set(value); }

    static readonly StoredValue<List<string>> characterHouseInfo = new("CharacterHouseInfo", () => []);
    public List<string> CharacterHouseInfo { get => characterHouseInfo.Get(); set => characterHouseInfo.Set(value); }

    static readonly StoredValue<List<string>> characterRedeemPassDances = new("CharacterRedeemPassDances", () => []);
    public List<string> CharacterRedeemPassDances { get => characterRedeemPassDances.Get(); set => characterRedeemPassDances.Set(value); }
}
