using Quarv.Engine;

namespace Quarv.Content;

/// The clip, and a loader that lets it end before it covers the window.
static class IntroScene
{
    public static void Build(Scene scene)
    {
        Widget clip = IntroClip.Film(), cover = new Cover();
        var place = scene.Add("Intro");
        place.Put(new Canvas(0, clip, cover).With(new kq_SceneLoader { RootUI = cover, FadeInSpeed = 1 / IntroClip.Length }));
        place.Add(new Intro { videoPlayer = (Film)clip });
    }
}
