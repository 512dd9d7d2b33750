using Quarv.Engine;

namespace Quarv;

/// <summary>Shows the picture that was drawn for the next scene. The same target keeps its picture.</summary>
public sealed class LoadingScreenUIManager : Component
{
    public static readonly string[] bgSprites =
        ["loadingscreen_4", "loadingscreen", "loadingscreen_7", "loadingscreen_12", "loadingscreen_14", "loadingscreen_16", "loadingscreen_19"];

    static readonly Random rand = new();
    static string next = "";

    public static string lastSP { get; private set; } = "";

    ImageBox? mainImage => Object.Get<ImageBox>();

    public static void RefreshLoadingBg(string nextScene)
    {
        if (nextScene == "" || nextScene == Constants.LoadingSc || nextScene == next) return;
        // Nobody looks forward to firs on his way into the desert.
        (lastSP, next) = (nextScene == Constants.OffroadDesert ? "loadingscreen_12" : bgSprites[rand.Next(bgSprites.Length)], nextScene);
        Log.Warning("[BG] new bg : " + lastSP);
    }

    protected override void OnEnabled()
    {
        if (lastSP != "") mainImage?.Art = ResourceHandler.Get<Artwork>(RT.CommonSpr, lastSP);
    }
}
