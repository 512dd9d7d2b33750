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

    /// <summary>The properties with which a player enters a free ride.</summary>
    public static Dictionary<string, object?> Card()
    {
        var (save, clan) = (Database.Instance, ExternalDatabase.Instance);
        InAppPurchaseProcess.AddCarCustomizationInfo([save.CurrentCar]);
        var data = new VxPlayerData(save.CurrentIcon, $"{save.Xp}", save.CarCustomizationInfos[save.CurrentCar],
            GameConfigs.GetCarID(save.CurrentCar), PlayerLevel.Instance?.CalculateLevel(save.Xp) ?? 1);
        return new()
        {
            ["data"] = data.ToJson(), ["issub"] = false, ["badgeId"] = save.CurrentBadge, ["idnumber"] = save.IdNumber,
            ["clanName"] = clan.clanName, ["clanIcon"] = clan.clanIcon, ["clanColor"] = string.Join('/', clan.clanColor.Select(part => part.ToString(System.Globalization.CultureInfo.InvariantCulture))),
            ["carName"] = save.CurrentCar, ["PlayerBadgeInfo"] = save.PlayerBadgeData.ToJson(),
        };
    }
}
