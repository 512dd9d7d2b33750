using Quarv.Engine;

namespace Quarv;

/// <summary>Kinds of things that are found by a short name.</summary>
public enum RT
{
    IconSpr, CarSpr, Audio, EmoteSpr, InAppSpr, WatchEarnSpr, LevelsSpr, CommonSpr, UIBlueprints, Meshes, CarInteriorMesh, CarExteriorMesh, Material,
    CarMaterial, MultiplayerSpr, BadgeSpr, MinimapSpr, ClanIcons, FilterTexture, PassSprites, PassGifts, GarageWallSprites, Rim, Ring,
}

/// <summary>The folder of each kind, so that nobody else writes resource paths.</summary>
public static class ResourceHandler
{
    static readonly Dictionary<RT, string> paths = new()
    {
        [RT.IconSpr] = "Sprites/AvatarSprites/",
        [RT.CarSpr] = "Sprites/CarSprites/",
        [RT.Audio] = "Audios/",
        [RT.EmoteSpr] = "Sprites/EmoteSprites/",
        [RT.InAppSpr] = "Sprites/InApp/",
        [RT.WatchEarnSpr] = "Sprites/WatchEarn/",
        [RT.LevelsSpr] = "Sprites/Levels/",
        [RT.CommonSpr] = "Sprites/Common/",
        [RT.UIBlueprints] = "Blueprints/UIElements/",
        [RT.Meshes] = "Meshes/",
        [RT.CarInteriorMesh] = "Interiors/",
        [RT.CarExteriorMesh] = "Exteriors/",
        [RT.Material] = "Materials/",
        [RT.CarMaterial] = "Cars/",
        [RT.MultiplayerSpr] = "Sprites/Multiplayer/",
        [RT.BadgeSpr] = "Sprites/BadgeSprites/",
        [RT.MinimapSpr] = "Sprites/MinimapSprites/",
        [RT.ClanIcons] = "Sprites/ClanIconSprites/",
        [RT.FilterTexture] = "Filters/",
        [RT.PassSprites] = "Sprites/PassSprites/",
        [RT.PassGifts] = "Sprites/PassGifts/",
        [RT.GarageWallSprites] = "Sprites/GarageWallpapers/",
        [RT.Rim] = "Sprites/Workshop/rim/",
        [RT.Ring] = "Sprites/Workshop/ring/",
    };

    public static int IconCount => Count(RT.IconSpr);
    public static int EmoteCount => Count(RT.EmoteSpr);

    /// <summary>None when there is nothing of that type; the caller decides what that means.</summary>
    public static T? Get<T>(RT rType, string rname) where T : class
    {
        string path = paths[rType] + CheckIfIcon(rType, rname);
        return Assets.Has<T>(path) ? Assets.Load<T>(path) : null;
    }

    public static List<T> GetAll<T>(RT rType) where T : class => [.. Assets.All<T>(paths[rType])];

    /// <summary>Profile icons are stored from 1 on, but their ids begin with 0. Others may send what is none: they get the first.</summary>
    public static string CheckIfIcon(RT rType, string rname) =>
        rType != RT.IconSpr ? rname : int.TryParse(rname, out int id) && id != int.MaxValue ? $"{id + 1}" : "1";

    static int Count(RT rType) => Assets.Paths.Count(path => path.StartsWith(paths[rType], StringComparison.Ordinal));
}
