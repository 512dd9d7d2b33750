using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What a day may ask for: something for this evening, for somebody in his first week. The number of a row says what it pays, and mostly also
/// what it counts. A mode brings its rows here.
/// </summary>
static class DailyQuests
{
    const string Workshop = "In the workshop", Garage = "In the showroom of your garage", Ring = "Stop in a ring in the city", Free = "In a free ride, not in single player";

    sealed record Quest(int Number, Phrase Text, string Where, int Steps, Icon Icon, int Counts = 0, Func<bool>? IsPossible = null);

    static readonly Quest[] quests =
    [
        new(1, "Bring a new car home", Garage, 1, Icons.Key, IsPossible: () => AreLeft()),
        new(13, "Bring a classic home", Garage, 1, Icons.Radio, IsPossible: () => AreLeft("CLASSIC")),
        new(14, "Buy a car for rough roads", Garage, 1, Icons.Suspension, IsPossible: () => AreLeft("SUV")),
        new(2, "Give a car more nitro", Workshop, 1, Icons.Nitro),
        new(3, "Drive out with three decals on your car", Workshop, 3, Icons.Decal),
        new(4, "Put new rims on a car", Workshop, 1, Icons.Rim),
        new(6, "Make a car better: power, brakes, grip or nitro", Workshop, 1, Icons.Workshop),
        new(12, "Paint a car", Workshop, 1, Icons.Paint),
        new(25, "Let a spoiler hold you down", Workshop, 1, Icons.Spoiler),
        new(27, "Light the road below your car with neon", Workshop, 1, Icons.Neon),
        new(16, $"Let {12_000:N0} cash pass through your hands", "Earned or spent, both count", 12_000, Icons.Cash),
        new(18, $"Earn {12_000:N0} cash", "Errands and levels pay well", 12_000, Icons.Cash),
        new(17, $"Earn {30_000:N0} cash in one day", "Errands and levels pay well", 30_000, Icons.Store, Counts: 18),
        new(47, $"Learn from the road: {3_000:N0} experience", "Every errand brings some", 3_000, Icons.Experience),
        new(48, $"The long evening: {12_000:N0} experience", "Every errand brings some", 12_000, Icons.Star, Counts: 47),
        new(40, "Take two pictures of yourself in the city", "On foot, with your phone", 2, Icons.Photo),
        new(41, "Race the clock three times", "Time attack, in single player", 3, Icons.Stopwatch),
        new(42, "Win a drift bet", Ring, 1, Icons.Slide),
        new(43, "Be faster than the city thinks", Ring, 1, Icons.Gauge),
        new(44, "Take two passengers where they want to go", Ring, 2, Icons.Taxi),
        new(45, "Deliver two parcels in time", Ring, 2, Icons.Parcel),
        new(50, "Drive two ranked races", "Ranked race, in the modes", 2, Icons.Flag),
        new(52, "Win a ranked race", "Ranked race, in the modes", 1, Icons.Trophy),
        new(53, "Race somebody for a parking bay, twice", "Parking race, with others", 2, Icons.Parking, IsPossible: Parking),
        new(55, "Win a parking race", "Parking race, with others", 1, Icons.Cone, IsPossible: Parking),
        new(56, "Race others through the traffic, twice", "Through the traffic, with others", 2, Icons.Lights, IsPossible: Traffic),
        new(58, "Come through the traffic to your reward", "Through the traffic, with others", 1, Icons.Medal, IsPossible: Traffic),
        new(59, "Enter the arena twice", "Arena, with others", 2, Icons.Target, IsPossible: Arena),
        new(61, "Win a round in the arena", "Arena, with others", 1, Icons.Crown, IsPossible: Arena),
        new(19, "Raise the red dust of Amber Flats", Free, 1, Icons.Sun),
        new(20, "See Zadu City by night", Free, 1, Icons.Moon),
        new(21, "Meet the yellow cabs of Zevevada City", "In a free ride by day, not in single player", 1, Icons.Building),
        new(22, "Slide over the snow of the Container Docks", Free, 1, Icons.Snow),
        new(23, "Climb the High Track", Free, 1, Icons.Up),
        new(24, "Count the hairpins of The Pass", Free, 1, Icons.Road),
        new(62, "Get lost in Green Valley", Free, 1, Icons.Wheat),
        new(49, "Claim a gift of the season pass", "It waits for you in the menu", 1, Icons.Gift, IsPossible: () => PassBaseInfos.Waiting > 0),
        new(33, "Take another steering wheel in your hands", "In the options, under Controls", 1, Icons.Wheel,
            IsPossible: () => GameConfigs.SteeringWheels.Any(SteeringWheelManager.IsOwned)),
        new(34, "Have another of your cars brought to you", Free, 1, Icons.Car),
        new(35, "Go indoors: a home, or a cup in the café", Free, 1, Icons.Cup),
    ];

    /// <summary>Cars that are for sale, and not his yet.</summary>
    static bool AreLeft(string? kind = null) => GameConfigs.Cars.Except(Database.Instance.Cars).Any(car => CarIsSpecial.Of(car) is not { isBuyActive: false }
        && (kind is null || CarInfoUIManager.GetCarBasicInfo(car, "Category") == kind));

    static bool Parking() => CanMeetIn(MatchmakingSystem.Parking);
    static bool Traffic() => CanMeetIn(MatchmakingSystem.Traffic);
    static bool Arena() => CanMeetIn(MatchmakingSystem.Arena);

    /// <summary>Who has never met anybody would look for a rival all day.</summary>
    static bool CanMeetIn(string queue) => Database.Instance.HasMetOthers && MatchmakingSystem.Check(queue);

    public static void Fill() => Assets.Add(DQDataAsset.Asset, () => new DQDataAsset
    {
        DailyQuestInfo = quests.ToDictionary(quest => $"DQ_ID{quest.Number}",
            quest => new DailyQuestSubInfo($"DQSub_ID{(quest.Counts > 0 ? quest.Counts : quest.Number)}", quest.Steps, quest.Text, quest.Where, quest.Icon, quest.IsPossible)),
    });
}
