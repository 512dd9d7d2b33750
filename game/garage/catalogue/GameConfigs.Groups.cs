namespace Quarv;

public static partial class GameConfigs
{
    /// <summary>Club cars.</summary>
    public static readonly IReadOnlyList<string> VXClub =
    [
        "vxclub_divo", "vxclub_limo", "vxclub_mustang", "vxclub_g63", "vxclub_cybertruck",
    ];

    /// <summary>Electric cars.</summary>
    public static readonly IReadOnlyList<string> Elec =
    [
        "tesla", "taycan", "vxclub_cybertruck", "roadster", "etron",
    ];

    /// <summary>Season-pass cars.</summary>
    public static readonly IReadOnlyList<string> VXPass =
    [
        "auditt", "wraith", "cla", "m36", "911new_hw", "s90s", "lfa", "bmw", "miata", "ftype", "lambo", "s680", "lc500_tun", "velar_hlwn", "nsx",
        "gtr", "quattro", "lc300", "cadillac", "clsamg", "f30", "new24car",
    ];

    /// <summary>Cars with the HW badge.</summary>
    public static readonly IReadOnlyList<string> HWcars =
    [
        "supranew_hw", "taycan_hw", "911new_hw", "s90s_hl", "velar_hlwn",
    ];

    /// <summary>Cars with the L badge.</summary>
    public static readonly IReadOnlyList<string> Lcars =
    [
        "miata", "evox", "sf90", "gtr",
    ];

    /// <summary>Every player owns these from the first start.</summary>
    public static readonly IReadOnlyList<string> InAppPackCars =
    [
        "vxclub_divo", "vxclub_limo", "vxclub_mustang", "vxclub_g63", "vxclub_cybertruck", "s15", "c63bs", "350z_rb", "m5e60", "m4_special",
        "impreza", "old_mustang", "passat", "gle", "mercedesx", "ranger", "raptor", "camaro", "velar", "sky_tunff", "lancerff", "350z_rbff",
        "supraff",
    ];

    /// <summary>The dealer does not buy these back.</summary>
    public static readonly IReadOnlyList<string> NotSellCars =
    [
        "308", "350z_rb", "911new_hw", "auditt", "bmw", "c63bs", "camaro", "cla", "ftype", "gle", "i8", "impreza", "lambo", "lfa", "m36",
        "m4_special", "m5e60", "mercedesx", "miata", "old_mustang", "passat", "vxclub_cybertruck", "vxclub_divo", "vxclub_g63", "vxclub_limo",
        "vxclub_mustang", "ranger", "raptor", "s15", "s90s", "sonata", "typer", "velar", "veneno", "wraith", "xtrail", "s680", "lc500_tun",
        "meganegt", "velar_hlwn", "nsx", "gtr", "quattro", "lc300", "sky_tunff", "lancerff", "350z_rbff", "supraff", "cadillac", "clsamg", "f30",
        "supranew_hw", "taycan_hw", "s90s_hl", "snowmobile", "evox", "sf90", "etron", "rav4n", "laferrari", "fenyr", "new24car", "newrmcar39",
        "newrmcar21", "newrmcar37", "newrmcar12",
    ];

    /// <summary>Cars that the dealer labels as event cars.</summary>
    public static readonly IReadOnlyList<string> SellHWcars = [], SellLcars = [];

    public static bool CheckVxClub(string? name) => VXClub.Contains(name);
    public static bool CheckVxElec(string? name) => Elec.Contains(name);
    public static bool CheckVxPass(string? name) => VXPass.Contains(name);
    public static bool CheckHw(string? name) => HWcars.Contains(name);
    public static bool CheckL(string? name) => Lcars.Contains(name);
}
