using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Panels and pop-ups that open by name, and the rows that lists are made of.</summary>
static class ScreenCatalogue
{
    public static void Fill()
    {
        Theme.Apply();
        ProfileIcons.Fill();
        ClanEmblems.Fill();
        EmotePictures.Fill();
        BadgePictures.Fill();
        PriceQuestion.Fill();
        ClanPopupManager.Shows = info => Scenes.Find<Toasts>()?.Show(Icons.Clan, "Clan", info);
        IngamePlayers.Fill();
        SteeringSkins.Fill();
        GiftPictures.Fill();
        LotteryPrizes.Fill();
        DataRestore.Shows = GiftWords.Tell;
        Assets.Add("Data/MenuTypes", Seasons.Looks);
        Assets.Add("Data/Untranslated", () => new LanguageCrushList());
        Assets.Add("Blueprints/dailyRewardBut", DailyRewards.BuildDay);
        Assets.Add("Blueprints/ProfileView", PlayerPage.BuildOn);
        Assets.Add("Blueprints/ClanView", OtherClanPage.Open);
        Popup("Profile", () => new ProfilePage());
        Popup("Achievements", () => new AchievementsPage());
        Popup("Icons", () => new IconsPage());
        Popup("Leaderboards", () => new LeaderboardsPage());
        Popup("Gifts", () => new GiftsPage(GiftPanelSelection.freegift));
        Popup("RateUs", () => new GiftsPage(GiftPanelSelection.rateus));
        Popup("Friends", () => new FriendsPage());
        Popup("Clan", () => new ClanPage());
        Popup("ClanSettings", () => new ClanSettingsPage());
        Popup("ClanEmblem", () => new ClanEmblemPage());
        Popup("Options", () => new OptionsPage());
        Popup("Store", () => new StorePage());
        Popup("Garage", () => new GaragePage());
        Popup("Characters", () => new CharactersPage());
        Popup("Workshop", () => new WorkshopPage());
        Popup("Steering", () => new SteeringPage());
        Popup("Walls", () => new WallsPage());
        Popup("Modes", () => new ModesPage());
        Popup("Career", () => new CareerPage());
        Popup("Learn", () => new LearnPage());
        Popup("Test", () => new TestPage());
        Popup("Classic", () => new ClassicPage());
        Popup("Film", () => new FilmPage());
        Popup("Duel", () => new DuelPage());
        Popup("FreeRide", () => new FreeRidePage());
        Popup("Room", () => new RoomPage());
        Popup("ParkMeeting", () => new MeetingPage("Parking race", Scenes.Find<ParkMeetingHandler>()!));
        Popup("TrafficMeeting", () => new MeetingPage("Through the traffic", Scenes.Find<OTDrivingHandler>()!));
        Popup("Ranked", () => new RankedPage());
        Popup("RankedCars", () => new RankedCarsPage());
        Popup("Queue", () => new QueuePage());
        Popup("Maps", () => new MapsPage());
        Popup("Quests", () => new QuestsPage());
        Popup("Pass", () => new PassPage());
        Popup("Missions", () => new MissionsPage());
        Popup("Lottery", () => new LotteryPage());
    }

    static void Popup(string name, Func<Widget> build) => Assets.Add(QvBlueprintHandler.popupRootPath + name, place => build().BuildOn(place));
}
