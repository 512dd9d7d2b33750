namespace Quarv;

public enum SpecialCarType
{
    Leaderboard, VXClub, Halloween, InviteCar, Venom, DailyReward, DriftPack, SpecialPack, SUV, YetiFreeCar, LunarPack, LunarFreeCar, Government,
    Special2020, VantorPassCar, VantorPassCar_2, VantorPassCar_3, VantorPassCar_4, VantorPassCar_5, VantorPassCar_6, VantorPassCar_7,
    VantorPassCar_8, VantorPassCar_9, VantorPassCar_10, VantorPassCar_12, VantorPassCar_13, VantorPassCar_14, VantorPassCar_15, VantorPassCar_16,
    VantorPassCar_17, VantorPassCar_18, VantorPassCar_19, VantorPassCar_20, VantorPassCar_21, VantorPassCar_24, VantorPassCar_31, VantorPassCar_37,
    Special2021, FindSnowman, LimitedEdition, Lottery,
}

/// <summary>Where a car comes from that is not simply sold, and whether it can be bought all the same.</summary>
public sealed record CarIsSpecial(SpecialCarType CarType, bool isBuyActive)
{
    static readonly Dictionary<string, CarIsSpecial> all = new()
    {
        ["supranew_hw"] = new(SpecialCarType.Halloween, true), ["taycan_hw"] = new(SpecialCarType.Halloween, true),
        ["s90s_hl"] = new(SpecialCarType.Halloween, true), ["evox"] = new(SpecialCarType.LunarPack, true), ["sf90"] = new(SpecialCarType.LunarPack, true),
        ["government_a6"] = new(SpecialCarType.Government, true), ["government_e63"] = new(SpecialCarType.Government, true),
        ["amggt_venom"] = new(SpecialCarType.Venom, true), ["snowmobile"] = new(SpecialCarType.FindSnowman, false),
        [GameConfigs.LimitedCarName] = new(SpecialCarType.LimitedEdition, false),
    };

    static CarIsSpecial()
    {
        foreach (string car in GameConfigs.VXClub) all[car] = new(SpecialCarType.VXClub, false);
        foreach (string car in LotteryController.LotteryCarsName) all[car] = new(SpecialCarType.Lottery, false);
        for (int i = 0; i < GameConfigs.VXPass.Count; i++) all[GameConfigs.VXPass[i]] = new(SpecialCarType.VantorPassCar + i, true);
    }

    /// <summary>None for all other cars.</summary>
    public static CarIsSpecial? Of(string car) => all.GetValueOrDefault(car);
}
