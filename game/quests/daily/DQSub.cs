namespace Quarv;

/// <summary>What quests of the day count.</summary>
public static class DQSub
{
    public const string BuyCar = "DQSub_ID1", BuyClassic = "DQSub_ID13", BuySuv = "DQSub_ID14", BuySuperSport = "DQSub_ID15";
    public const string UpgradeNitro = "DQSub_ID2", Upgrade = "DQSub_ID6", BestPower = "DQSub_ID8", BestBrakes = "DQSub_ID9";
    public const string BestGrip = "DQSub_ID10", BestNitro = "DQSub_ID11";
    public const string WearDecals = "DQSub_ID3", ChangeRims = "DQSub_ID4", Paint = "DQSub_ID12", FitSpoiler = "DQSub_ID25";
    public const string FitPoliceLights = "DQSub_ID26", FitNeon = "DQSub_ID27";
    public const string ChangeWall = "DQSub_ID5", ChangeSteeringWheel = "DQSub_ID33";
    public const string MoveCash = "DQSub_ID16", EarnCash = "DQSub_ID18", EarnExperience = "DQSub_ID47";
    public const string BuyTop = "DQSub_ID29", BuyHair = "DQSub_ID30", BuyBody = "DQSub_ID31", BuyHat = "DQSub_ID32";
    public const string ChangeCarOnTheRoad = "DQSub_ID34", GoIndoors = "DQSub_ID35", Reach400 = "DQSub_ID37", PhotographYourself = "DQSub_ID40";
    public const string BuyShop = "DQSub_ID38", EmptyTills = "DQSub_ID39";
    public const string SeeAmberFlats = "DQSub_ID19", SeeZaduByNight = "DQSub_ID20", SeeZevevada = "DQSub_ID21", SeeDocksInWinter = "DQSub_ID22";
    public const string SeeHighTrack = "DQSub_ID23", SeeThePass = "DQSub_ID24", SeeGreenValley = "DQSub_ID62";
    public const string DriveTimeAttack = "DQSub_ID41", WinDrift = "DQSub_ID42", WinSpeed = "DQSub_ID43", BringPassenger = "DQSub_ID44";
    public const string BringParcel = "DQSub_ID45";
    public const string BefriendSomebody = "DQSub_ID46", ClaimPassGift = "DQSub_ID49";
    public const string DriveRanked = "DQSub_ID50", WinRanked = "DQSub_ID52", RaceForParking = "DQSub_ID53", WinParking = "DQSub_ID55";
    public const string RaceThroughTraffic = "DQSub_ID56", EndTrafficRace = "DQSub_ID58", EnterArena = "DQSub_ID59", WinArena = "DQSub_ID61";
}
