using System.Globalization;

namespace Quarv;

/// <summary>What a player shows of himself to the others of a room.</summary>
public sealed class VxPlayerData
{
    public string icon = "", xp = "";
    public int carColorIndex, car, level;
    public CarProperty? carProperty;

    public VxPlayerData() { }

    public VxPlayerData(string icon, string xp, CarProperty prop, int level) =>
        (this.icon, this.xp, carProperty, this.level) = (icon, xp, prop, level);
    public VxPlayerData(string icon, string xp, CarProperty prop, int car, int level) : this(icon, xp, prop, level) => this.car = car;

    static Database Save => Database.Instance;

    /// <summary>The properties with which a player enters a free ride.</summary>
    public static Dictionary<string, object?> Card() => new(Signs())
    {
        ["data"] = Own(), ["issub"] = Save.Subscription, ["idnumber"] = Save.IdNumber, ["PlayerBadgeInfo"] = Save.PlayerBadgeData.ToJson(),
        ["characterCustomization"] = Clothes(),
    };

    /// <summary>What tags and maps show of him.</summary>
    public static Dictionary<string, object?> Signs()
    {
        var clan = ExternalDatabase.Instance;
        return new()
        {
            ["badgeId"] = Save.CurrentBadge, ["clanName"] = clan.clanName, ["clanIcon"] = clan.clanIcon,
            ["clanColor"] = string.Join('/', clan.clanColor.Select(part => part.ToString(CultureInfo.InvariantCulture))),
            ["carName"] = Save.CurrentCar,
        };
    }

    static string Own()
    {
        InAppPurchaseProcess.AddCarCustomizationInfo([Save.CurrentCar]);
        var look = StarterColour.Told(Save.CarCustomizationInfos[Save.CurrentCar], Save.CurrentCar, Save.IdNumber);
        return new VxPlayerData(Save.CurrentIcon, $"{Save.Xp}", look, GameConfigs.GetCarID(Save.CurrentCar),
            PlayerLevel.Instance?.CalculateLevel(Save.Xp) ?? 1).ToJson();
    }

    /// <summary>Only the character he plays, and only if it wears something.</summary>
    static string Clothes()
    {
        string current = Save.CharacterInfo.currentCharacter;
        return Save.CharacterCustomizationInfos.GetValueOrDefault(current) is { characterCurrentItems.Count: > 0 } worn
            ? new Dictionary<string, CharacterCustomizationInfo> { [current] = worn }.ToJson() : "null";
    }
}
