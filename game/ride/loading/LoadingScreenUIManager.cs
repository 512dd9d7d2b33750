using Quarv.Engine;

namespace Quarv;

/// <summary>Shows the picture that was drawn for the next scene. The same target keeps its picture.</summary>
public sealed class LoadingScreenUIManager : Component
{
    public static readonly string[] bgSprites =
        ["loadingscreen_4", "loadingscreen", "loadingscreen_7", "loadingscreen_12", "loadingscreen_14", "loadingscreen_16", "loadingscreen_19",
            "loadingscreen_20", "loadingscreen_21"];

    const string Town = "loadingscreen_4", Coast = "loadingscreen", Pass = "loadingscreen_7", Desert = "loadingscreen_12", Snow = "loadingscreen_14",
        Rain = "loadingscreen_19", TownByDay = "loadingscreen_20", Meadows = "loadingscreen_21";

    /// <summary>Nobody looks forward to firs on his way into the desert.</summary>
    static string[] Fitting(string scene) => scene switch
    {
        Constants.MultiplayerSceneDay => [Coast],
        Constants.MultiplayerSceneNight or Constants.SFNight or Constants.UrbanCityNight => [Town],
        Constants.EldergateNight or Constants.Ravenport => [Rain],
        Constants.SFDay or Constants.UrbanCityDay or Constants.MetroCityMedium or Constants.NewCity2 => [TownByDay],
        Constants.CountryCityOpenWorldDay or Constants.EldergateDay => [Meadows],
        Constants.CountryCity or Constants.MountainTrackSummer06 or Constants.OffroadTrack_01 => [Pass],
        Constants.OffroadTrack_02 or Constants.DocksWinterNight => [Snow],
        Constants.OffroadDesert => [Desert],
        _ => bgSprites,
    };

    static readonly Random rand = new();
    static string next = "";

    public static string lastSP { get; private set; } = "";

    ImageBox? mainImage => Object.Get<ImageBox>();

    public static void RefreshLoadingBg(string nextScene)
    {
        if (nextScene == "" || nextScene == Constants.LoadingSc || nextScene == next) return;
        var fitting = Fitting(nextScene);
        (lastSP, next) = (fitting[rand.Next(fitting.Length)], nextScene);
        Log.Warning("[BG] new bg : " + lastSP);
    }

    protected override void OnEnabled()
    {
        if (lastSP != "") mainImage?.Art = ResourceHandler.Get<Artwork>(RT.CommonSpr, lastSP);
    }
}
