using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What several screens show of rooms and players.</summary>
static class RoomWords
{
    const float Small = 64;

    public static Artwork? PictureOf(IReadOnlyDictionary<string, object?> room) => PictureOf((Quarv.Weather)room.Get<int>(RoomKeys.Map), DayAndNightController.IsNight(room));

    public static Artwork? PictureOf(Quarv.Weather map, bool night = false) =>
        DropDownMapSelects.InfoOf(map) is { } info ? ResourceHandler.Get<Artwork>(RT.MultiplayerSpr, info.SceneName + (night ? MapScene.ByNight : "")) : null;

    /// <summary>The picture that a player has chosen for himself.</summary>
    public static ImageBox Face(Func<string> icon, float side) =>
        new ImageBox(null, side, side).Always(face => face.Art = ResourceHandler.Get<Artwork>(RT.IconSpr, icon()) ?? ResourceHandler.Get<Artwork>(RT.IconSpr, "0"));

    /// <summary>The same in rows of players: a click opens his card.</summary>
    public static Button Face(Func<string> icon, Func<string> idnumber, float side) =>
        new Button(Panes.Bare, 0, 0, side < Small ? new Drawing(side, side, (painter, box) => ProfileIcons.Draw(painter, box.Middle(side, side), icon())) : Face(icon, side)) { IsBodiless = true }.Named("Face").Does(() => FriendProfilePanel.ShowProfile(idnumber()));
}
