namespace Quarv.Wire;

/// <summary>Keys of all cars, as saves and players exchange them.</summary>
public static class CarIds
{
    public static readonly string[] All =
    [
        "golf", "i20", "old car 1", "arteon", "fiat", "rcz", "civic", "m4", "m4_special", "old car 2", "CHR", "mercedes coupe", "subaru_special",
        "q7", "old_mustang", "mustang", "c180", "tesla", "urus", "camaro", "panamera", "760li", "gle", "x6", "range rover", "volvo", "escalade",
        "maybach", "rolls royce", "i8", "laferrari", "veneno", "aventador", "chiron", "challenger", "ferrari_f355", "pagani", "vxclub_divo", "f488",
        "vxclub_mustang", "vito", "300c", "amggt", "hummer", "rs6", "passat", "amggt_venom", "raptor", "mercedesx", "vxclub_cybertruck", "ranger",
        "x5", "velar", "ram", "720s", "a7", "gtr_tun", "m8", "c63", "m1", "m5", "rx7_tun", "supra", "government_a6", "government_e63", "vxclub_g63",
        "vxclub_limo", "sky_tun", "350z_rb", "m3e46_tun", "lancer", "c63bs", "amgs", "718", "911_rwb", "bent", "cent", "corv_tun", "fgt", "lc500_tun",
        "regera", "s15", "cher", "rs5", "f12", "q8", "m5e60", "typer", "charger", "impreza", "macan", "octavia", "s90_heat", "voiture", "togg",
        "tofas", "a8", "challhell", "niva", "rio", "priora", "w211", "2109", "e34", "w140", "doblo", "tourneocustom", "r8cabrio", "sonata",
        "ambulance_transit", "fire_merso", "police_mustang", "2107", "vosvos", "streamliner", "linea", "caddy", "s2000", "clio", "corsa", "rav4",
        "minicooper", "astonmartin", "jaguar", "a180", "insignia", "380sx", "dbs", "fenyr", "avtr", "egea", "scirocco", "auditt", "ls500", "wraith",
        "vulcan", "corolla", "cla", "f150", "meganesedan", "tiguan", "m36", "supranew", "911new", "taycan", "supranew_hw", "911new_hw", "taycan_hw",
        "amarok", "s90s", "viper", "918", "lfa", "agera", "400z", "xtrail", "cls", "bmw", "miata", "evox", "sf90", "bronco", "ftype", "m4new", "308",
        "lambo", "van", "bus", "truck", "culinan", "s680", "roadster", "s90s_hl", "velar_hlwn", "ae86", "lc300", "nsx", "meganegt", "gtr", "kseng",
        "quattro", "newoldmustang", "sky_tunff", "lancerff", "350z_rbff", "supraff", "cadillac", "f10", "clsamg", "f30", "jesko", "guilia", "etron",
        "snowmobile", "rav4n", "newrmcar", "ek9typer", "m5com", "911newrs", "golf8r", "e92m3", "new24car", "formulacar", "newrmcar39", "newrmcar21",
        "newrmcar37", "newrmcar12",
    ];
}
