using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Where the ride goes and who may come. The master changes it, the others see it.</summary>
sealed class RoomSettings : Widget
{
    readonly RLobbyGameSettings settings;

    public RoomSettings(RLobbyGameSettings settings)
    {
        this.settings = settings;
        Contains(Panel(Picture(), Live(() => Rooms.IsMaster, master => master ? Choices() : Facts())));
    }

    static RoomClient Client => RoomSession.Instance.Client;

    /// <summary>Leads to the pictures of all cities, and between day and night of this one.</summary>
    Widget Picture() => Overlay(
        new Button(Panes.Bare, 0, 0, new ImageBox(null, 10, 10).Always(picture => picture.Art = RoomWords.PictureOf(settings.currentWeather, settings.isNight)))
            { IsBodiless = true }.Named("MapPicture").Does(() =>
        {
            if (Rooms.IsMaster) Scenes.Find<MainMenu>()?.Open("Maps");
        }),
        At(0, 0, Live(() => DropDownMapSelects.IsNew(settings.currentWeather), isNew => isNew ? Badges(new Badge("New", 1, Colours.AccentText)) : Gap())),
        At(1, 0, IconButton(Icons.Moon, 54).Named("DayNight").Hinted("Day or night").Does(() =>
        {
            if (DayAndNightController.KnowsBoth(settings.currentWeather)) settings.SelectMap(settings.currentWeather, !settings.isNight);
            else if (DropDownMapSelects.OtherTime(settings.currentWeather) is { } other) settings.SelectMap(other);
        }).Always(time =>
        {
            bool possible = Rooms.IsMaster && (DayAndNightController.KnowsBoth(settings.currentWeather) || DropDownMapSelects.OtherTime(settings.currentWeather) is not null);
            (time.Interactable, time.Opacity) = (possible, possible ? 1 : 0);
        }))).High(200);

    Widget Choices()
    {
        var maps = DropDownMapSelects.maps;
        Choice map = new([.. maps.Select(map => DropDownMapSelects.NameOf(map))]),
            size = new([.. Enumerable.Range(1, DropDownMapSelects.maxPlayerDefault).Select(i => $"{i}")]);
        map.Does(i => settings.SelectMap(maps[i]));
        size.Starts(Client.Options.Size - 1).Does(i =>
        {
            settings.CheckMaxPlayerAndSet(i + 1);
            ShowSize(i + 1);
        });
        settings.AsksSize += () => Dialogs.Ask("A large room", "More than six cars in one street need fast machines and good connections.",
            QuietButton("Six are enough").Does(() =>
            {
                settings.ResetMaxPlayers();
                ShowSize(RLobbyGameSettings.UsualPlayers);
            }), ActionButton("Let them come").Does(settings.SetMaxPlayerCount));
        TextField name = new(Icons.Pencil, "Name of the room", RLobbyGameSettings.RoomName) { Limit = RLobbyGameSettings.LongestName },
            password = new(Icons.Lock, "No password") { Limit = RLobbyGameSettings.LongestPassword };
        settings.NameTaken += () => Dialogs.Ask("Another room has this name", "Choose one that your friends can tell apart.",
            ActionButton("All right").Does(() => name.Set(RLobbyGameSettings.RoomName)));
        Keep(name, settings.OnRoomNameChange);
        Keep(password, settings.OnPassChange);
        Switch police = new();
        police.Changed += _ => settings.SelectPolice();
        return Column(Space.S,
            Stepper(map).UpTo(2000).Named("Map").Always(_ => map.SetSilently(Array.IndexOf(maps, settings.currentWeather))),
            new Pages(() => RLobbyChat.MayWrite ? 0 : 1, name.Named("RoomName"), Title()), password.Named("RoomPassword"),
            Setting("Players at most", DropDown(size).Wide(110)),
            new Pages(() => RLobbyGameSettings.HasPolice(settings.currentWeather) ? 0 : -1,
                Setting("Police", police.Always(on => on.SetSilently(settings.isPolice)))));

        // All who are there stay.
        void ShowSize(int players) => size.SetSilently(Math.Max(players, Client.Players.Count) - 1);
    }

    /// <summary>What is written counts when the field is left.</summary>
    static void Keep(TextField field, Action<string> change)
    {
        field.Submitted += change;
        field.Left += () => change(field.Text);
    }

    Widget Facts() => Column(Space.S,
        Title(),
        Fact("City", () => DropDownMapSelects.NameOf(settings.currentWeather, settings.isNight)),
        Fact("Password", () => RLobbyGameSettings.IsLocked ? "Yes" : "No"),
        Fact("Police", () => settings.isPolice && RLobbyGameSettings.HasPolice(settings.currentWeather) ? "Yes" : "No"),
        Fact("Players at most", () => $"{Client.Options.Size}"));

    static Label Title() => Heading("").AsWritten().Always(name => name.Text = RLobbyGameSettings.RoomName);

    static Widget Fact(string name, Func<Phrase> value) => Setting(name, Strong("").Always(text => text.Text = value()));
}
