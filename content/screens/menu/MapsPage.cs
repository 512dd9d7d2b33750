using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Every place that one can drive in, each with its hours.</summary>
sealed class MapsPage() : MenuPage("Where to?", Live(() => Canvas.Window.X > 1700 ? 3 : 2, columns =>
    Scroll(Grid(columns, [.. MapCatalogue.Scenes.GroupBy(scene => scene.Title).Select(hours => new MapPanel([.. hours.SelectMany(scene => scene.Hours)]))]))))
{
}

/// <summary>One place seen from above, with a button for each hour. Whoever points at an hour sees it.</summary>
sealed class MapPanel : Widget
{
    const float High = 420;
    const string Last = "LastCity";

    /// <summary>What leads to the cities in which people wait with errands.</summary>
    public const string Errands = "errands";

    static readonly (MapFeatures Of, Icon Icon, Phrase Name)[] offers =
        [(MapFeatures.DriverMissions, Icons.Parcel, "Errands"), (MapFeatures.Races, Icons.Flag, "Races"), (MapFeatures.Football, Icons.Target, "Football")];

    public MapPanel(MapScene[] hours)
    {
        Button[] ways = [.. hours.Select(Way)];
        MapScene Shown() => hours[Math.Max(0, Array.FindIndex(ways, way => way.IsOver || Focus.IsOn(way)))];
        bool HasErrands() => Shown().Features.HasFlag(MapFeatures.DriverMissions);
        // Races are driven with others.
        MapFeatures Offered() => Shown().Features & (MapFeatures.DriverMissions | MapFeatures.Football | (IsAlone && !Rooms.Inside ? 0 : MapFeatures.Races));
        Contains(new Button(Panes.Panel, 10, 10, Column(Space.S,
            Overlay(
                new ImageBox(null, 10, 10).Always(picture => picture.Art = ResourceHandler.Get<Artwork>(RT.MultiplayerSpr, Shown().PictureName)),
                Live(Offered, has => At(0, 0, Card(Panes.Bare, Space.S, Space.S, Row(Space.XS, [.. offers.Where(offer => has.HasFlag(offer.Of)).Select(offer =>
                    Card(Panes.Hud, Space.S, 6, Row(6, Picture(offer.Icon, 22, Colours.Gold), Small(offer.Name, Colours.Text))))]))))).Grow(),
            Card(Panes.Bare, Space.S, 0, Row(Space.S,
                [Column(2, Heading(hours[0].Title), Small("").Always(what => what.Text = Shown().Description)).Grow(), .. ways])),
            Gap(0))) { PressedSize = 0.98f }.High(High).Lit(HasErrands() ? Errands : null).Does(() => Choose(hours[0])));
    }

    static Button Way(MapScene scene) =>
        new Button(Panes.Light with { Corner = Corner.S }, Space.M, 0, Middle(Row(10, Picture(scene.Look.Stars > 0 ? Icons.Moon : Icons.Sun, 24), Strong(scene.Hour))))
            .High(54).Named(scene.PictureName).Does(() => Choose(scene));

    static void Choose(MapScene scene)
    {
        if (!Rooms.Inside)
        {
            Prefstore.SetString(Last, scene.PictureName);
            DriveIn(scene.Name, scene.IsOtherHour);
            return;
        }
        Scenes.Find<RLobbyGameSettings>()?.SelectMap(Constants.weatherStringCouple.First(map => map.Value == scene.Name).Key, scene.IsOtherHour);
        MenuPage.Top?.Close();
    }

    /// <summary>Where he has driven last.</summary>
    public static void DriveAgain() => DriveIn(LastDriven.Name, LastDriven.IsOtherHour);

    public static MapScene LastDriven
    {
        get
        {
            var hours = MapCatalogue.Scenes.SelectMany(scene => scene.Hours);
            return hours.FirstOrDefault(scene => scene.PictureName == Prefstore.GetString(Last)) ?? hours.First();
        }
    }

    /// <summary>There, with others, while he waits for a match.</summary>
    public static void DriveMeanwhile() => BackToCitySystem.BackToCity(TakeLast());

    /// <summary>For a ride with others, at the hour that he had.</summary>
    public static Quarv.Weather TakeLast()
    {
        DayAndNightController.WantsNight = LastDriven.IsOtherHour;
        return FreeRidePage.CityOf(LastDriven.Name);
    }

    /// <summary>Whoever comes from "Drive alone" is, whatever mode PLAY would begin.</summary>
    public static bool IsAlone => !Mode.Chosen.IsOnline || MenuRotationController.Instance?.openObjects is [.., { Name: "Career" }, _];

    /// <summary>With others or alone, as the player has chosen.</summary>
    public static void DriveIn(string scene, bool night = false)
    {
        DayAndNightController.WantsNight = night;
        // His room starts when its master says so.
        if (Rooms.Inside) MenuPage.Top?.Close();
        else if (!IsAlone) FreeRidePage.DriveIn(scene);
        else
        {
            LevelLaunch.FreeDrive();
            ApplicationKit.LoadScene(scene);
        }
    }
}
